export { CreditDetailsScreen as default } from '@/features/account/credit/CreditDetailsScreen';
