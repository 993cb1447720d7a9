import { useIsFocused } from 'expo-router';
import { lazy, Suspense } from 'react';

import { useLoyaltyOffers } from '@/domain/loyalty/offersModal';
import {
  useLogLoyaltyOnboardingModalEvents,
  useOnOnboardingModalShow,
  useTrackLoyaltyOnboardingModal,
} from '@/domain/loyalty/onboardingMessage';
import { usePostPurchaseModalState } from '@/domain/loyalty/postPurchaseModalMachine';
import { useHasBeen } from '@/ui/page/useHasBeen';

import { loadLoyaltyOffersModal, loadLoyaltyPostPurchaseModal } from './loadHomeModals';

const LoyaltyOffersModal = lazy(async () => ({ default: (await loadLoyaltyOffersModal()).LoyaltyOffersModal }));
const LoyaltyPostPurchaseModal = lazy(async () => ({
  default: (await loadLoyaltyPostPurchaseModal()).LoyaltyPostPurchaseModal,
}));

/** The loyalty programme's dialogs on the home screen. Each one is loaded when it first opens. */
export function HomeLoyaltyModals() {
  const { isOffersModalEnabled, isShowingOffersModal, filteredOffers, hideOffersModal } = useLoyaltyOffers();
  const { isVisible, hideModal } = usePostPurchaseModalState();
  // When the order is placed, the bag still covers this screen. Closing the bag would close the thanks, too.
  const isThanking = useIsFocused() && isVisible;
  const wasOffersModalShown = useHasBeen(isShowingOffersModal);
  const wasPostPurchaseModalShown = useHasBeen(isThanking);

  // The welcome message for new members closes both dialogs.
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
