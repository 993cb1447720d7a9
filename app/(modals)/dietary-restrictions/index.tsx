export { AccountDietaryRestrictionsScreen as default } from '@/features/dietary-preferences/AccountDietaryRestrictionsScreen';
