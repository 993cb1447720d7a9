export { GiftCardsScreen as default } from '@/features/gift-cards/catalog/GiftCardsScreen';
