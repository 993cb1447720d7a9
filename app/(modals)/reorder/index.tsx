export { ReorderModal as default } from '@/features/reorder/order-again/ReorderScreen';
