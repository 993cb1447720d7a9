export { AddGiftCardScreen as default } from '@/features/gift-cards/account/AddGiftCardScreen';
