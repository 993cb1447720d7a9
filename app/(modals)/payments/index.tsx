export { PaymentsScreen as default } from '@/features/account/PaymentsScreens';
