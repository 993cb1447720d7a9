export { ReorderTab as default } from '@/features/reorder/order-again/ReorderScreen';
