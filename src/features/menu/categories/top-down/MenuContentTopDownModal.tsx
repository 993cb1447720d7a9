import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';

import { channelMessages } from '@/domain/store/channelMessages';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { getIosModalPresentationConfig, Modal } from '@/plinth/modals';

import { MenuTopDownList, type MenuTopDownListProps } from './MenuTopDownList';
import { useTrackAssetsLoad } from './useTrackAssetsLoad';

interface MenuContentTopDownModalProps extends MenuTopDownListProps {
  isVisible: boolean;
  hideModal: () => void;
  /** Scrolls the menu to what has this target id. */
  onCategoryPress: (targetId: string) => void;
  /** The dishes that the customer had before, if the menu shows them. */
  recentOrdersTargetId?: string;
}

/** Covers a phone's menu with the list of its categories. */
export function MenuContentTopDownModal({
  isVisible,
  hideModal,
  onCategoryPress,
  recentOrdersTargetId,
  ...list
}: MenuContentTopDownModalProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const isFocused = useIsFocused();
  const { track } = useTelemetry();
  const { trackAssetLoad } = useTrackAssetsLoad(list);
  // With what a menu begins is there at once, and slides in only when it is opened again.
  const [isBeginning, setIsBeginning] = useState(isVisible);
  if (isBeginning && !isVisible) setIsBeginning(false);
  const leave = useEffectEvent(hideModal);
  useEffect(() => {
    if (!isFocused) leave();
  }, [isFocused]);

  const close = () => {
    hideModal();
    track('menu.top-down-categories.close-button-press');
  };
  const goBack = () => {
    hideModal();
    track('menu.top-down-categories.back-button-press');
    if (router.canGoBack()) router.back();
    else router.navigate('/locations');
  };
  const openCategory = (slug: string) => {
    onCategoryPress(slug);
    hideModal();
    const categoryIndex = list.categories.findIndex((category) => category.slug === slug);
    const categoryName = list.categories[categoryIndex]?.name;
    track('menu.top-down-categories.category-press', { categoryName, categoryIndex });
  };
  const openRecentOrders = () => {
    hideModal();
    track('menu.top-down-categories.navigate-to-reorder-button-press');
    if (recentOrdersTargetId) onCategoryPress(recentOrdersTargetId);
    else router.navigate('/reorder');
  };

  const { orderChannel, locationName } = list;
  const title = formatMessage(channelMessages.title, { order_channel: orderChannel, location: locationName });
  return (
    <Modal
      visible={isVisible && isFocused}
      size="full"
      fitHeight
      accessibilityLabel={title}
      animationType={isBeginning ? 'none' : undefined}
      {...getIosModalPresentationConfig()}
      onRequestClose={close}
    >
      <MenuTopDownList
        {...list}
        onBack={goBack}
        onClose={close}
        onRecentOrdersPress={openRecentOrders}
        onCategoryPress={openCategory}
        onPictureLoad={trackAssetLoad}
      />
    </Modal>
  );
}
