/*
 * Shows a full-size modal with the menu's categories, and reports to telemetry what the guest does
 * there. The parent owns the visibility: each handler asks it to hide the modal, then scrolls the
 * menu or navigates where needed. The modal component keeps the state that must outlast one
 * opening, such as the pictures still awaited, while the inner list is mounted anew and gets its
 * actions as callbacks.
 */
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import type { ScrollViewInstance } from 'react-native';
import { useAnimatedRef, useScrollOffset } from 'react-native-reanimated';

import { useIsLoggedIn } from '@/domain/session/authState';
import { channelMessages, type OrderChannel } from '@/domain/store/channelMessages';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { getIosModalPresentationConfig, Modal } from '@/plinth/modals';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';

import { MenuContentNavigationHeader } from '../../header/MenuContentNavigationHeader';
import type { ListedCategory } from '../ListedCategory';
import { MenuTopDownCategories } from './MenuTopDownCategories';

interface MenuContentTopDownModalProps extends MenuTopDownListProps {
  isVisible: boolean;
  hideModal: () => void;
  /** Scrolls the menu to the element with this target id. */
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
  // The hook is called here and not in the list, so its record of loaded pictures survives closing
  // and reopening.
  const { trackAssetLoad } = useTrackAssetsLoad(list);
  // When the menu opens with this list, the list is there at once. It slides in only when the guest opens it again.
  const [isBeginning, setIsBeginning] = useState(isVisible);
  // Setting state while rendering makes React render again at once. The flag never returns to
  // true, so this can't loop, and later openings use the modal's default animation.
  if (isBeginning && !isVisible) setIsBeginning(false);
  // The effect event calls the latest `hideModal` without making it a dependency, so a new
  // function from the parent doesn't run the effect again.
  const leave = useEffectEvent(hideModal);
  // Losing focus also resets the parent's state. Otherwise the modal would reappear when the guest
  // returns to this screen.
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
    // A menu opened directly, for example from a link, may have no screen to go back to.
    if (router.canGoBack()) router.back();
    else router.navigate('/locations');
  };
  // The slug serves both as the scroll target and as the key for the lookup. For an unknown slug,
  // telemetry gets index -1 and no name.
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
    // Scrolls within the menu when it has a section for earlier dishes, and otherwise leaves for
    // the reorder screen.
    if (recentOrdersTargetId) onCategoryPress(recentOrdersTargetId);
    else router.navigate('/reorder');
  };

  const { orderChannel, locationName } = list;
  const title = formatMessage(channelMessages.title, { order_channel: orderChannel, location: locationName });
  // `visible` also checks the focus, so the modal hides in the very render that loses it, before
  // the effect has told the parent.
  return (
    <Modal
      visible={isVisible && isFocused}
      size="full"
      fitHeight
      accessibilityLabel={title}
      animationType={isBeginning ? 'none' : undefined}
      {...getIosModalPresentationConfig()}
      closesOnBack={false}
      onRequestClose={close}
    >
      {/* Without this overlay, the list would cover the notices of the screen before. */}
      <NoticeBannersOverlay />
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

interface Category {
  id: string;
  products: readonly { asset?: { url?: string | null } | null }[];
}

/** Reports once that all categories' pictures have loaded. A category without a picture isn't waited for. */
export function useTrackAssetsLoad({ categories }: { categories: readonly Category[] }) {
  const { track } = useTelemetry();
  // Stays undefined until the first picture loads, which tells "not started" from an emptied set.
  const awaitedIds = useRef<Set<string>>(undefined);
  return {
    // Takes the id off the awaited set and reports when that empties it. With categories a, b and
    // c, of which b has no picture, the set starts as {a, c}: a leaves one, c leaves none and
    // reports. If c loads again, `delete` returns false and nothing is sent. The set is built
    // once, so categories that arrive later aren't awaited.
    trackAssetLoad(categoryId: string) {
      awaitedIds.current ??= new Set(categories.filter(({ products }) => products[0]?.asset?.url).map(({ id }) => id));
      if (awaitedIds.current.delete(categoryId) && awaitedIds.current.size === 0) {
        track('menu.top-down-categories.assets-loaded');
      }
    },
  };
}

interface MenuTopDownListProps {
  orderChannel: OrderChannel;
  locationName: string;
  categories: readonly ListedCategory[];
  /** By category id. */
  categoriesBadges: Readonly<Record<string, string>>;
}

interface Actions {
  onBack: () => void;
  onClose: () => void;
  onRecentOrdersPress: () => void;
  onCategoryPress: (slug: string) => void;
  onPictureLoad: (categoryId: string) => void;
}

const { Container, RecentOrdersButton, Item } = MenuTopDownCategories;

/** The list's content. It is mounted only while the list is open. */
function MenuTopDownList({
  orderChannel,
  locationName,
  categories,
  categoriesBadges,
  onBack,
  onClose,
  onRecentOrdersPress,
  onCategoryPress,
  onPictureLoad,
}: MenuTopDownListProps & Actions) {
  const isLoggedIn = useIsLoggedIn();
  // The ref links the scroll view to the header: the offset is read from the list below and passed
  // up to the header as a shared value.
  const list = useAnimatedRef<ScrollViewInstance>();
  const scrollOffsetSV = useScrollOffset(list);
  useTrackEffect('menu.top-down-categories.view');
  return (
    <>
      <MenuContentNavigationHeader
        testID="menu-content.top-down-categories-modal.navigation-header"
        orderChannel={orderChannel}
        locationName={locationName}
        safeAreaEdges={['top']}
        scrollOffsetSV={scrollOffsetSV}
        onBackBtnPressOverride={onBack}
        onCloseBtnPressOverride={onClose}
      />
      <Container ref={list}>
        {isLoggedIn && <RecentOrdersButton onPress={onRecentOrdersPress} />}
        {categories.map(({ id, slug, name, description, isCustom, products }) => {
          // The first product's picture stands for the category. `useTrackAssetsLoad` picks its
          // awaited ids by the same rule, so change both together, or the report may never come.
          // The image reports the category's id, as that set holds ids, while the pressable passes
          // the slug.
          const pictureUrl = products[0]?.asset?.url;
          return (
            <Item.Pressable key={id} categoryId={slug} onPress={onCategoryPress}>
              {pictureUrl ? (
                <Item.Image source={pictureUrl} categoryId={id} isCustomCategory={isCustom} onLoad={onPictureLoad} />
              ) : null}
              <Item.DetailsContainer>
                <Item.Title badge={categoriesBadges[id]}>{name}</Item.Title>
                {description ? <Item.Description>{description}</Item.Description> : null}
              </Item.DetailsContainer>
            </Item.Pressable>
          );
        })}
      </Container>
    </>
  );
}
