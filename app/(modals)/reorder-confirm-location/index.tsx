export { ReorderConfirmLocation as default } from '@/features/reorder/confirm-location/ReorderConfirmLocation';
