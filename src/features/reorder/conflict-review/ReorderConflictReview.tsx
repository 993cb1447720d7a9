/*
 * Takes the answer to a reorder and decides what the guest sees: the issue screen, NotOnMenu, a
 * loading screen or the list of conflicts. The answer lives in `response`, which starts with the
 * one the step was opened with. Copying the rest can set a new one, and the changed result runs
 * through useTakeResult, which opens the bag or shows a refusal. Both actions that touch the cart
 * share the lock `isCartBusy` and check after waiting whether the guest is still here.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import { useCart } from '@/domain/cart/useCart';
import { CART_FAILURE_ID, useNetworkErrorNotice } from '@/domain/cart/useChangeCart';
import { useRemoveLineItemFromCart } from '@/domain/cart/useRemoveLineItemFromCart';
import {
  checkIfCartMayGo,
  checkIfJoining,
  getReorderResult,
  type ReorderResult,
  useCopyToCart,
} from '@/domain/reorder/copying/useCopyToCart';
import { useCancelReorder, useFinishReorder } from '@/domain/reorder/steps/endReorder';
import { useActiveBagWarning, useChangeLocation } from '@/domain/reorder/steps/openStep';
import { useShowLateResult } from '@/domain/reorder/steps/useConflictReview';
import { useReorderTelemetry } from '@/domain/reorder/useReorderTelemetry';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { LoadingAnimation } from '@/plinth/loading';
import { ModalBodyText, ModalRow } from '@/plinth/modals';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { theme } from '@/plinth/theme';

import { IllustratedStep } from '../frame/IllustratedStep';
import { REORDER_NOTICES_ID } from '../frame/REORDER_NOTICES_ID';
import { ReorderIssue } from '../frame/ReorderIssue';
import { StepFrame } from '../frame/StepFrame';
import { useForgottenReorder, useOpenedReorder } from '../frame/useOpenedReorder';
import { reorderMessages } from '../reorderMessages';
import { ReorderConflictReviewContent } from './ReorderConflictReviewContent';
import { ReorderLocationLink } from './ReorderLocationLink';

/** The step that shows the order API's answer to a reorder. Without conflicts, the bag opens at once. */
export function ReorderConflictReview() {
  const { formatMessage } = useIntl();
  const checkIfStillHere = useCheckIfStillHere();
  const isForgotten = useForgottenReorder();
  const reorder = useOpenedReorder();
  const { restaurantName, deliveryAddressName, lineItemId } = reorder;
  // `reorder.response` is read on the first render alone; later answers come in through
  // `setResponse`.
  const [response, setResponse] = useState(reorder.response);
  const [isCopying, setIsCopying] = useState(false);
  const { cart, isFetchingCart, isCartEmpty } = useCart();
  const { removeLineItemFromCart } = useRemoveLineItemFromCart();
  const { viewMenuTelemetry } = useReorderTelemetry();
  const showNetworkErrorNotice = useNetworkErrorNotice();
  const { remove } = useNoticeBannersStackContext();
  const copyToCart = useCopyToCart();
  const warnOfActiveBag = useActiveBagWarning();
  const showLateResult = useShowLateResult();
  const changeLocation = useChangeLocation();
  const cancelReorder = useCancelReorder();
  const result = getReorderResult(response);
  useTakeResult(result);

  /** Set at once, since a second press may come before the next render. It would copy the dishes twice. */
  const isCartBusy = useRef(false);
  const copyTheRest = async () => {
    if (isCartBusy.current) return;
    isCartBusy.current = true;
    remove(CART_FAILURE_ID);
    setIsCopying(true);
    const answer = await copyToCart(reorder, {
      ignoreConflicts: true,
      onLateAnswer: (lateResponse) => showLateResult({ ...reorder, response: lateResponse }),
    });
    // After a success the lock stays on, as the bag is about to open and another press would copy
    // the dishes again. Any other answer frees it for a new try.
    isCartBusy.current = getReorderResult(answer.data)?.__typename === 'ReorderSuccess';
    // A guest who has left gets the answer through `showLateResult`, and this screen's state is
    // left alone.
    if (!checkIfStillHere()) {
      showLateResult({ ...reorder, response: answer.data });
      return;
    }
    setIsCopying(false);
    // A held-back copy comes first, as the guest has to decide about the active bag. A result of
    // any kind, further conflicts included, replaces the shown one. Without a result, the network
    // notice tells of the failure.
    if (answer.outcome === 'held-back') warnOfActiveBag({ ...reorder, knownCart: answer.cart });
    else if (getReorderResult(answer.data)) setResponse(answer.data);
    else showNetworkErrorNotice(answer, reorderMessages.outcomeUnknown);
  };
  const viewMenu = async () => {
    if (isCartBusy.current) return;
    isCartBusy.current = true;
    // The dishes make room for another menu, unless the reorder was refused, a single dish was to join them, or another
    // phone has added some.
    const isBagKept =
      cart &&
      !isCartEmpty &&
      (result?.__typename !== 'ReorderConflict' || checkIfJoining(cart, reorder) || !checkIfCartMayGo(cart, reorder));
    // After a ReorderConflict, a cart of three items that may go loses all three side by side, and
    // the menu waits for the last removal. A refused reorder leaves them in the bag.
    if (cart && !isBagKept) await Promise.all(cart.lineItems.map(({ id }) => removeLineItemFromCart(id)));
    isCartBusy.current = false;
    // Leaving during the removals must not send the guest to a menu.
    if (!checkIfStillHere()) return;
    viewMenuTelemetry();
    cancelReorder(isBagKept ? { dismissToBagMenu: true } : { dismissToSelectedMenu: true });
  };

  // Stands below the hooks, which React needs called in the same order on each render.
  if (isForgotten) return null;
  if (!result) return <ReorderIssue isAnswerLost={reorder.isAnswerLost} />;
  const conflicts = 'conflicts' in result ? result.conflicts : [];
  const isSuccess = result.__typename === 'ReorderSuccess';
  // A success without conflicts makes this true as well, which is why the check below asks for
  // `isSuccess` first.
  const isNothingAvailable =
    conflicts.length === 0 || (result.__typename === 'ReorderConflict' && result.isNothingAvailable);
  // The arrow functions keep a press event from reaching `cancelReorder` as its options.
  const content = {
    restaurantName,
    deliveryAddressName,
    shouldShowClearWarning: lineItemId !== '' && !isCartEmpty,
    cancelReorder: () => cancelReorder(),
    changeLocation: () => changeLocation(),
  };

  // Comes before the test for `isFetchingCart`, so the guest may already choose another location
  // while the cart loads, and just the menu button shows the wait.
  if (!isSuccess && isNothingAvailable) {
    return <NotOnMenu {...content} isLoadingMenu={isFetchingCart} viewMenu={viewMenu} />;
  }
  // On success the effect in useTakeResult opens the bag, and this fills the time until then.
  // While the cart is being fetched, the warning about its dishes can't be settled yet.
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
      lineItem={reorder.lineItem}
      isBlocked={checkIfBlocked(result)}
      isLoading={isCopying}
      finishReorder={copyTheRest}
    />
  );
}

/** Opens the bag after a successful reorder. If the restaurant refused it, a notice tells the guest why. */
function useTakeResult(result: ReorderResult | undefined): void {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  const finishReorder = useFinishReorder();

  // As an effect event it sees the current functions without making them dependencies. Otherwise a
  // new `finishReorder` could run the effect again and finish the same reorder twice.
  const take = useEffectEvent((answer: ReorderResult) => {
    if (answer.__typename === 'ReorderSuccess') {
      // This notice doesn't carry the step's id, so the cleanup below doesn't remove it when the
      // bag opens.
      if (!answer.isMixingSupported) {
        push({ text: formatMessage(reorderMessages.reorderConflictsMixingUnsupported), palette: 'neutral' });
      }
      finishReorder(answer.cart);
    } else if (checkIfBlocked(answer)) {
      // The notice never hides by itself, so the effect's cleanup needs this id to take it away.
      const id = REORDER_NOTICES_ID;
      push({ id, targetId: id, text: answer.message, palette: 'caution', autoHideTimeout: 'never' });
    }
  });

  useEffect(() => {
    if (!result) return;
    take(result);
    // The notice about one restaurant must not stay beside the answer of the next one.
    return () => remove(REORDER_NOTICES_ID);
  }, [result, remove]);
}

interface NotOnMenuProps {
  restaurantName: string;
  /** Empty unless the reorder is a delivery. */
  deliveryAddressName: string;
  /** Whether the cart is being emptied. */
  isLoadingMenu: boolean;
  shouldShowClearWarning: boolean;
  cancelReorder: () => void;
  changeLocation: () => void;
  /**
   * May empty the cart first, so the step can stay on screen for a while after the press.
   */
  viewMenu: () => void;
}

/** Is shown when the restaurant has none of the dishes. The guest can choose another place, or start a new order. */
export function NotOnMenu({
  restaurantName,
  deliveryAddressName,
  isLoadingMenu,
  shouldShowClearWarning,
  cancelReorder,
  changeLocation,
  viewMenu,
}: NotOnMenuProps) {
  const { formatMessage } = useIntl();
  return (
    <IllustratedStep
      testID="reorder-not-on-menu"
      illustration={IllusEmpty_2}
      headline={formatMessage(reorderMessages.reorderConflictsNotOnMenuHeadline)}
      actions={[
        {
          label: formatMessage(reorderMessages.reorderChangeLocation),
          testID: 'reorder.change-location',
          onPress: changeLocation,
        },
        {
          label: formatMessage(reorderMessages.reorderViewMenu),
          testID: 'reorder.view-menu',
          isLoading: isLoadingMenu,
          onPress: viewMenu,
        },
      ]}
      shouldShowClearWarning={shouldShowClearWarning}
      onClose={cancelReorder}
      onDismiss={cancelReorder}
    >
      <ModalRow style={{ marginBottom: theme.spacing[4] }}>
        <ReorderLocationLink {...{ restaurantName, deliveryAddressName }} />
      </ModalRow>
      <ModalBodyText>{formatMessage(reorderMessages.reorderConflictsNotOnMenuNotice)}</ModalBodyText>
    </IllustratedStep>
  );
}

/**
 * The one list behind both the type and the runtime check: a name added here extends the two
 * together.
 */
const blockedTypes = [
  'CanNotReorder',
  'RestaurantMaxQuantityExceeded',
  'RestaurantMaxDeliveryQuantityExceeded',
] as const;

type BlockedResult = Extract<ReorderResult, { __typename: (typeof blockedTypes)[number] }>;

/** Whether the restaurant refuses the whole reorder. */
function checkIfBlocked(result: ReorderResult): result is BlockedResult {
  // `includes` would not accept a `__typename` outside the list's literal types, so the entries
  // are compared one by one.
  return blockedTypes.some((type) => type === result.__typename);
}
