export { FavoritesScreen as default } from '@/features/orders/favorites/FavoritesScreen';
