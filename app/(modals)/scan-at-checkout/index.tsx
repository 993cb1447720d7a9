export { ScanAtCheckoutScreen as default } from '@/features/in-store/scan-to-pay/ScanAtCheckoutScreen';
