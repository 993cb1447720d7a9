export { ForgotToScanScreen as default } from '@/features/in-store/forgot-to-scan/ForgotToScanScreen';
