export { GroupOrderShareScreen as default } from '@/features/group-order/share/GroupOrderShareScreen';
