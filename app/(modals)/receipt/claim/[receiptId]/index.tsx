export { ReceiptClaimScreen as default } from '@/features/in-store/receipt/ReceiptClaimScreen';
