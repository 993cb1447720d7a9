export { GroupOrderJoinScreen as default } from '@/features/group-order/join/GroupOrderJoinScreen';
