export { ReorderChangeLocation as default } from '@/features/reorder/change-location/ReorderChangeLocation';
