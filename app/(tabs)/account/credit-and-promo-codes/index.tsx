export { CreditAndPromoCodesScreen as default } from '@/features/account/credit/CreditAndPromoCodesScreen';
