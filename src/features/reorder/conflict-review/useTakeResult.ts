import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';

import type { ReorderResult } from '@/domain/reorder/copying/ReorderResponse';
import { useFinishReorder } from '@/domain/reorder/steps/useFinishReorder';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { REORDER_NOTICES_ID } from '../frame/REORDER_NOTICES_ID';
import { reorderMessages } from '../reorderMessages';
import { checkIfBlocked } from './checkIfBlocked';

/** Takes the guest to the bag as soon as it has moved, or tells why the restaurant doesn't take it. */
export function useTakeResult(result: ReorderResult | undefined): void {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  const finishReorder = useFinishReorder();

  const take = useEffectEvent((answer: ReorderResult) => {
    if (answer.__typename === 'ReorderSuccess') {
      if (!answer.isMixingSupported) {
        push({ text: formatMessage(reorderMessages.reorderConflictsMixingUnsupported), palette: 'neutral' });
      }
      finishReorder(answer.cart);
    } else if (checkIfBlocked(answer)) {
      const id = REORDER_NOTICES_ID;
      push({ id, targetId: id, text: answer.message, palette: 'caution', autoHideTimeout: 'never' });
    }
  });

  useEffect(() => {
    if (!result) return;
    take(result);
    // What one restaurant said must not stand beside the answer of the next.
    return () => remove(REORDER_NOTICES_ID);
  }, [result, remove]);
}
