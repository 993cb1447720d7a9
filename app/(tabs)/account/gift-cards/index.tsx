export { AccountGiftCardsScreen as default } from '@/features/gift-cards/account/AccountGiftCardsScreen';
