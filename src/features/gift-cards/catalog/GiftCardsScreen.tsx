import { LinearGradient } from 'expo-linear-gradient';
import { useIsFocused, useRouter } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { PixelRatio, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useReturn } from '@/device/useReturn';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { type GiftCardDesignEntry, readGiftCardDesign, useGiftCardsContent } from '@/domain/gift-cards/giftCardContent';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry, useTrackEventOnFocus } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { Container } from '@/plinth/container';
import { useContainerSpacing } from '@/plinth/container/useContainerSpacing';
import { IllusDressing_1 } from '@/plinth/illustrations';
import { getContentfulImageUrl, Image } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { BodyText, DisplayText, LabelText } from '@/plinth/text';
import { ELEVATIONS, theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { ownLevels } from '@/plinth/theme/zIndex';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { AppFooter, Main, PageWrapperSafeAreaView } from '@/ui/page/PageWrapper';

import { GiftCardPicture } from '../GiftCardPicture';
import { GiftCardsSignedOutModal } from './GiftCardsSignedOutModal';

/** The screen that opens after the sign-in: the checkout of the chosen card, or the form to redeem one. */
type SignInTarget = `/gift/checkout/${string}` | '/add-gift-card' | '/account/gift-cards';

/** The designs on sale. */
export function GiftCardsScreen() {
  // The tab's screen stays when the guest leaves it. When they come back, it asks for what it doesn't have.
  const isFocused = useIsFocused();
  const { data, error, fetching, refetch } = useGiftCardsContent({ pause: !isFocused, showsLateAnswers: true });
  useReturn(refetch);
  const { isXS } = useResponsive().currentBreakpoint;
  const isLoggedIn = useIsLoggedIn();
  const hasAccountPage = useFeatureFlag('DEZO-4174-in-store-loyalty-orders-enabled');
  const router = useRouter();
  const { track } = useTelemetry();
  const [selectedCategoryId, setSelectedCategoryId] = useState<string>();
  const [signInTarget, setSignInTarget] = useState<SignInTarget>();
  const isLoading = fetching && !data.giftCardCategories;
  useTrackEventOnFocus({ name: 'gift.view.success' }, { skip: isLoading });

  if (isLoading) return <LoadingAnimation />;

  const open = (target: SignInTarget) => (isLoggedIn ? router.navigate(target) : setSignInTarget(target));
  const categories = (data.giftCardCategories ?? []).map(({ fields }) => fields);
  const shown = selectedCategoryId ? categories.filter(({ id }) => id === selectedCategoryId) : categories;
  return (
    <PageWrapperSafeAreaView edges={['top']} style={styles.page}>
      <Main style={styles.main}>
        {/* The categories stay visible while the guest scrolls. */}
        <ScrollView stickyHeaderIndices={shown.length > 0 ? [1] : []} contentContainerStyle={styles.content}>
          <GiftCardsScreenHeader
            {...data}
            opensDialog={!isLoggedIn}
            onSubheadingLinkPress={() => {
              track('gift.redeem_cta_tapped');
              open(isXS || !hasAccountPage ? '/add-gift-card' : '/account/gift-cards');
            }}
          />
          {shown.length > 0 && (
            <GiftCardsScreenCategoriesNav
              categories={categories}
              selectedCategoryId={selectedCategoryId}
              setSelectedCategoryId={setSelectedCategoryId}
            />
          )}
          {error && !data.giftCardCategories && <GiftCardsErrorView />}
          {shown.length > 0 && (
            <GiftCardsGrid
              cards={shown.flatMap(({ id = '', giftCards = [] }) => giftCards.map((entry) => ({ key: id, entry })))}
              onCardPress={(id) => open(`/gift/checkout/${encodeURIComponent(id)}`)}
            />
          )}
          {!isXS && <AppFooter />}
        </ScrollView>
      </Main>
      <GiftCardsSignedOutModal redirectTo={signInTarget} onClose={() => setSignInTarget(undefined)} />
    </PageWrapperSafeAreaView>
  );
}

interface HeaderProps {
  heading?: string;
  subheading?: string;
  subheadingLinkText?: string;
  opensDialog: boolean;
  onSubheadingLinkPress: () => void;
}

function GiftCardsScreenHeader({ opensDialog, onSubheadingLinkPress, ...texts }: HeaderProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const alignment = !isXS && styles.centred;
  return (
    <Container style={styles.header}>
      <DisplayText role="heading" aria-level={1} sizeMatch={['32', '48', '56']} style={alignment}>
        {texts.heading ?? formatMessage({ id: 'lgjC3/', defaultMessage: 'Send a gift' })}
      </DisplayText>
      <BodyText sizeMatch={['14', '18']} style={alignment}>
        {texts.subheading ?? formatMessage({ id: '7g7yL/', defaultMessage: 'Have a gift card?' })}{' '}
        <TextLink
          sizeMatch={['14', '18']}
          accessibilityRole={opensDialog ? 'button' : 'link'}
          accessibilityHasPopup={opensDialog}
          onPress={onSubheadingLinkPress}
        >
          {texts.subheadingLinkText ?? formatMessage({ id: 'NpoTHS', defaultMessage: 'Redeem now' })}
        </TextLink>
      </BodyText>
    </Container>
  );
}

interface CategoriesNavProps {
  categories: readonly { id?: string; category?: string }[];
  selectedCategoryId?: string;
  setSelectedCategoryId: (id: string | undefined) => void;
}

/** The filter by category. A second press on a category removes the filter. */
function GiftCardsScreenCategoriesNav({ categories, selectedCategoryId, setSelectedCategoryId }: CategoriesNavProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { match, currentBreakpoint } = useResponsive();
  const spacing = useContainerSpacing();
  return (
    <View {...useA11ySelector(A11Y_SELECTORS.GIFT_CARDS.FILTER).props} style={styles.nav}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[
          styles.filters,
          { paddingHorizontal: spacing, gap: match([theme.spacing[2], theme.spacing[4]]) },
          !currentBreakpoint.isXS && styles.middle,
        ]}
      >
        {categories.map(({ id, category = '' }) => {
          const isActive = id === selectedCategoryId;
          return (
            <Button
              key={id}
              palette={isActive ? 'primaryOutline' : 'muted'}
              size={match(['small', 'medium'] as const)}
              accessibilityLabel={formatMessage(
                { id: 'uZkHt6', defaultMessage: 'Select "{category}" category' },
                { category },
              )}
              aria-pressed={isActive}
              onPress={() => {
                track('gift.filter_tapped', { filterName: category });
                setSelectedCategoryId(isActive ? undefined : id);
              }}
            >
              <LabelText sizeMatch={['10', '14']}>{category}</LabelText>
            </Button>
          );
        })}
      </ScrollView>
      {/* The cards fade out below the bar. */}
      <LinearGradient colors={FADING} style={styles.fade} />
    </View>
  );
}

const FADING = [theme.colors.APP_BACKGROUND, theme.colors.OPACITY.CREAM.TRANSPARENT] as const;

interface GridProps {
  /** A design with several categories is listed once in each, so the keys differ. */
  cards: readonly { key: string; entry: GiftCardDesignEntry }[];
  onCardPress: (assetId: string) => void;
}

function GiftCardsGrid({ cards, onCardPress }: GridProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { match } = useResponsive();
  const width = PixelRatio.get() === 1 ? 400 : 800;
  const itemsPerRow = match([1, 2, 3]);
  return (
    <Container>
      <View
        {...useA11ySelector(A11Y_SELECTORS.GIFT_CARDS.CARDS_GRID).props}
        style={[styles.grid, { margin: -match([8, 16]) }, cards.length < 3 && styles.middle]}
      >
        {cards.map(({ key, entry }) => {
          const { id = '' } = entry.fields;
          const design = readGiftCardDesign(entry);
          if (!design) return null;
          const { title = '' } = design;
          return (
            <View key={`${key} ${id}`} style={{ width: `${100 / itemsPerRow}%`, padding: match([8, 16]) }}>
              <Pressable
                role="button"
                aria-label={formatMessage(
                  { id: 'jjmWsk', defaultMessage: 'Select "{gift_card}" gift card' },
                  { gift_card: title },
                )}
                style={({ pressed }) => [styles.card, focusRing, pressed && styles.pressed]}
                onPress={() => {
                  track('gift.skin_tapped', { skinID: id, skinURL: getContentfulImageUrl(design.url, { w: width }) });
                  onCardPress(id);
                }}
              >
                <GiftCardPicture design={design} width={width} />
              </Pressable>
            </View>
          );
        })}
      </View>
    </Container>
  );
}

function GiftCardsErrorView() {
  const { formatMessage } = useIntl();
  return (
    <Container style={styles.error}>
      <Image source={IllusDressing_1} contentFit="contain" style={styles.illustration} />
      <DisplayText role="heading" aria-level={2} sizeMatch={['32']} style={styles.centred}>
        {formatMessage({ id: 'ArlOX6', defaultMessage: 'Something went wrong' })}
      </DisplayText>
      <BodyText sizeMatch={['18']} style={styles.centred}>
        {formatMessage({
          id: 'NMt30J',
          defaultMessage: 'There was an error while getting gift cards, please try later.',
        })}
      </BodyText>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  main: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: theme.spacing[10] },
  header: { gap: theme.spacing[2], paddingVertical: theme.spacing[6] },
  centred: { textAlign: 'center' },
  nav: { zIndex: 1, marginBottom: theme.spacing[4], backgroundColor: theme.colors.APP_BACKGROUND },
  fade: { position: 'absolute', top: '100%', left: 0, right: 0, height: theme.spacing[4], pointerEvents: 'none' },
  filters: { minWidth: '100%', paddingVertical: theme.spacing[3] },
  middle: { justifyContent: 'center' },
  grid: { ...ownLevels, flexDirection: 'row', flexWrap: 'wrap' },
  card: { borderRadius: theme.radius.xlarge, ...ELEVATIONS[3] },
  pressed: { opacity: 0.8 },
  error: { alignItems: 'center', gap: theme.spacing[4], paddingVertical: theme.spacing[10] },
  illustration: { width: 200, height: 200 },
});
