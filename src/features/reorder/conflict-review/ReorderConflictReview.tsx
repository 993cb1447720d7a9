import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useCart } from '@/domain/cart/useCart';
import { useNetworkErrorNotice } from '@/domain/cart/useNetworkErrorNotice';
import { useRemoveLineItemFromCart } from '@/domain/cart/useRemoveLineItemFromCart';
import { getReorderResult } from '@/domain/reorder/copying/getReorderResult';
import { useCopyToBag } from '@/domain/reorder/copying/useCopyToBag';
import { useCancelReorder } from '@/domain/reorder/steps/useCancelReorder';
import { useChangeLocation } from '@/domain/reorder/steps/useChangeLocation';
import { useReorderTelemetry } from '@/domain/reorder/useReorderTelemetry';
import { LoadingAnimation } from '@/plinth/loading';

import { ReorderIssue } from '../frame/ReorderIssue';
import { StepFrame } from '../frame/StepFrame';
import { useOpenedReorder } from '../frame/useOpenedReorder';
import { reorderMessages } from '../reorderMessages';
import { checkIfBlocked } from './checkIfBlocked';
import { NotOnMenu } from './NotOnMenu';
import { ReorderConflictReviewContent } from './ReorderConflictReviewContent';
import { useTakeResult } from './useTakeResult';

/** The step that shows what the order API says to a reorder. Without objections it ends in the bag. */
export function ReorderConflictReview() {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const reorder = useOpenedReorder();
  const { restaurantName, deliveryAddressName, lineItemId } = reorder;
  const [response, setResponse] = useState(reorder.response);
  const [isCopying, setIsCopying] = useState(false);
  const { cart, isFetchingCart, isCartEmpty } = useCart();
  const { removeLineItemFromCart } = useRemoveLineItemFromCart();
  const { viewMenuTelemetry } = useReorderTelemetry();
  const showNetworkErrorNotice = useNetworkErrorNotice();
  const copyToBag = useCopyToBag();
  const changeLocation = useChangeLocation();
  const cancelReorder = useCancelReorder();
  const result = getReorderResult(response);
  useTakeResult(result);

  const copyTheRest = async () => {
    setIsCopying(true);
    const answer = await copyToBag(reorder, { ignoreConflicts: true });
    // The guest may have left the step meanwhile.
    if (!navigation.isFocused()) return;
    setIsCopying(false);
    if (getReorderResult(answer.data)) setResponse(answer.data);
    else showNetworkErrorNotice(answer);
  };
  const viewMenu = async () => {
    await Promise.all((cart?.lineItems ?? []).map(({ id }) => removeLineItemFromCart(id)));
    if (!navigation.isFocused()) return;
    viewMenuTelemetry();
    cancelReorder({ dismissToSelectedMenu: true });
  };

  if (!result) return <ReorderIssue />;
  const conflicts = 'conflicts' in result ? result.conflicts : [];
  const isSuccess = result.__typename === 'ReorderSuccess';
  const isNothingAvailable =
    conflicts.length === 0 || (result.__typename === 'ReorderConflict' && result.isNothingAvailable);
  const content = {
    restaurantName,
    deliveryAddressName,
    cancelReorder: () => cancelReorder(),
    changeLocation: () => changeLocation(),
  };

  if (!isSuccess && isNothingAvailable) {
    return <NotOnMenu {...content} isLoadingMenu={isFetchingCart} viewMenu={viewMenu} />;
  }
  if (isSuccess || isFetchingCart) {
    return (
      <StepFrame label={formatMessage(reorderMessages.reorderContinueToBag)} onClose={content.cancelReorder}>
        <LoadingAnimation />
      </StepFrame>
    );
  }
  return (
    <ReorderConflictReviewContent
      {...content}
      conflicts={conflicts}
      isBlocked={checkIfBlocked(result)}
      isLoading={isCopying}
      shouldShowClearWarning={lineItemId !== '' && !isCartEmpty}
      finishReorder={copyTheRest}
    />
  );
}
