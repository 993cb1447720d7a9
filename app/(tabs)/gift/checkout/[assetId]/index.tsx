export { GiftCardCheckoutScreen as default } from '@/features/gift-cards/checkout/GiftCardCheckoutScreen';
