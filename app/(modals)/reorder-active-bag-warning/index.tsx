export { ReorderActiveBagWarning as default } from '@/features/reorder/active-bag-warning/ReorderActiveBagWarning';
