export { GroupOrderSetupScreen as default } from '@/features/group-order/create/GroupOrderSetupScreen';
