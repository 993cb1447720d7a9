import { NoticeBannersStack } from '@/plinth/notices';

export const REORDER_NOTICES_ID = 'reorder-conflicts';

/** Where a step shows why a restaurant doesn't take the reorder. */
export function ReorderNotices() {
  return <NoticeBannersStack targetId={REORDER_NOTICES_ID} pointerEvents="box-none" />;
}
