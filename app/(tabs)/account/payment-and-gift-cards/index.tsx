export { PaymentAndGiftCardsScreen as default } from '@/features/account/PaymentsScreens';
