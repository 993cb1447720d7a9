export { LoyaltyHomeScreen as default } from '@/features/loyalty/LoyaltyHomeScreen';
