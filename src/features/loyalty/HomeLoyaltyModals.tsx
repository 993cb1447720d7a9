import { useIsFocused } from 'expo-router';
import { lazy, Suspense, useState } from 'react';

import { useLoyaltyOffers } from '@/domain/loyalty/offersModal';
import {
  useLogLoyaltyOnboardingModalEvents,
  useOnOnboardingModalShow,
  useTrackLoyaltyOnboardingModal,
} from '@/domain/loyalty/onboardingMessage';
import { usePostPurchaseModalState } from '@/domain/loyalty/postPurchaseModalMachine';

import { loadLoyaltyOffersModal, loadLoyaltyPostPurchaseModal } from './loadHomeModals';

const LoyaltyOffersModal = lazy(async () => ({ default: (await loadLoyaltyOffersModal()).LoyaltyOffersModal }));
const LoyaltyPostPurchaseModal = lazy(async () => ({
  default: (await loadLoyaltyPostPurchaseModal()).LoyaltyPostPurchaseModal,
}));

/** What the loyalty programme has to say on the home screen. Each dialog is loaded when it first comes up. */
export function HomeLoyaltyModals() {
  const { isOffersModalEnabled, isShowingOffersModal, filteredOffers, hideOffersModal } = useLoyaltyOffers();
  const { isVisible, hideModal } = usePostPurchaseModalState();
  // The order is placed while the bag still lies over this screen. What takes that away would close the thanks, too.
  const isThanking = useIsFocused() && isVisible;
  const wasOffersModalShown = useHasBeen(isShowingOffersModal);
  const wasPostPurchaseModalShown = useHasBeen(isThanking);

  // The message for new members comes before both.
  useOnOnboardingModalShow({
    onModalShow() {
      hideOffersModal();
      setTimeout(hideModal);
    },
  });
  useTrackLoyaltyOnboardingModal();
  useLogLoyaltyOnboardingModalEvents();

  return (
    <Suspense>
      {isOffersModalEnabled && wasOffersModalShown && (
        <LoyaltyOffersModal offers={filteredOffers} visible={isShowingOffersModal} hideOffersModal={hideOffersModal} />
      )}
      {wasPostPurchaseModalShown && <LoyaltyPostPurchaseModal visible={isThanking} />}
    </Suspense>
  );
}

function useHasBeen(isTrue: boolean): boolean {
  const [hasBeen, setHasBeen] = useState(isTrue);
  if (isTrue && !hasBeen) setHasBeen(true);
  return hasBeen || isTrue;
}
