export { GiftCardConfirmationScreen as default } from '@/features/gift-cards/confirmation/GiftCardConfirmationScreen';
