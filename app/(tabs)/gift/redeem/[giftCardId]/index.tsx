export { GiftCardRedemptionScreen as default } from '@/features/gift-cards/redemption/GiftCardRedemptionScreen';
