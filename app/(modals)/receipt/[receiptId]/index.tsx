export { ReceiptScreen as default } from '@/features/in-store/receipt/ReceiptScreen';
