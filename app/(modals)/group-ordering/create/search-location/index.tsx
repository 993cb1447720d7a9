export { GroupOrderSearchLocationScreen as default } from '@/features/group-order/create/GroupOrderSearchLocationScreen';
