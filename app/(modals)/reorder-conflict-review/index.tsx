export { ReorderConflictReview as default } from '@/features/reorder/conflict-review/ReorderConflictReview';
