export { CreditAddScreen as default } from '@/features/account/credit/CreditAddScreen';
