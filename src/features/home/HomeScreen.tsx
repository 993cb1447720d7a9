import { useIsFocused } from 'expo-router';
import { StatusBar, type StatusBarStyle } from 'expo-status-bar';
import { lazy, Suspense, useEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useOtaOnScreenFocus } from '@/domain/app-updates/OtaMachineProvider';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { usePostOrder } from '@/domain/orders/usePostOrder';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { HomeLoyaltyModals } from '@/features/loyalty/HomeLoyaltyModals';
import { theme, useResponsive } from '@/plinth/theme';
import { useBraze } from '@/services/messaging/braze';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { HomeScreenBanner } from './banner/HomeScreenBanner';
import { useHomeLastOrderStatus } from './banner/lastOrder';
import { getHomeContent, type HomeSection } from './content/getHomeContent';
import type { HomeContent } from './content/HomeContent';
import { heroThemes } from './content/heroThemes';
import mainHomeHeroImageSM from './content/pictures/ot-salad-sm.jpg';
import mainHomeHeroImageXS from './content/pictures/ot-salad-xs.jpg';
import { Home } from './kit/Home';
import { loadRecentOrdersRail } from './loadRecentOrdersRail';
import { useHomeNavigation } from './useHomeNavigation';

export function HomeScreen() {
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  const { logCustomEvent } = useBraze();
  useOtaOnScreenFocus();

  useEffect(() => {
    if (isFocused) logCustomEvent('home.viewed', { isLoggedIn });
  }, [isFocused, isLoggedIn, logCustomEvent]);

  return (
    <>
      <HomeScreenContent />
      <HomeLoyaltyModals />
    </>
  );
}

export function HomeScreenContent() {
  const { track } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;
  const { homeContent, isFetchingHomeContent, hasPlacedOrder } = useHomeContent();
  // Each visit brings the banner up to date.
  useHomeLastOrderStatus('cache-and-network');
  if (isFetchingHomeContent) return <LoadingAnimation />;

  const ctaPressed = () => track('home.hero.cta_tapped');
  const bagPressed = () => track('home.bag.cta_tapped');
  return isXS ? (
    <HomeScreenContentXS homeContent={homeContent} ctaPressed={ctaPressed} bagPressed={bagPressed} />
  ) : (
    <HomeScreenContentSM homeContent={homeContent} hasPlacedOrder={hasPlacedOrder} ctaPressed={ctaPressed} />
  );
}

type HomeEntry = Record<'loggedOut' | 'preOrder' | 'postOrder', HomeSection>;

/** What the brand says to this guest now: to a stranger, to a customer, or to one who has just ordered. */
export function useHomeContent() {
  const isAlternative = useFeatureFlag('DEZO-4917-order-alternative-home-content-enabled');
  const { data, fetching } = useContentfulContentTypeEntry<HomeEntry>({
    contentType: isAlternative ? 'orderHomeAlternativeV2Container' : 'orderHomeV2Container',
    // The sections, and the pictures in them.
    include: 2,
  });
  const fallback = useFallbackHomeContent();
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();
  const { hasPlacedOrder, isPostOrder, isLoadingPostOrder } = usePostOrder('cache-first');

  const signedInMoment = isPostOrder ? 'postOrder' : 'preOrder';
  const moment = isLoggedIn ? signedInMoment : 'loggedOut';
  return {
    homeContent: getHomeContent(data?.fields[moment], fallback),
    isFetchingHomeContent: fetching || isLoadingPostOrder || isLoggingIn,
    hasPlacedOrder,
  };
}

/** Stands in for whatever the brand has not written. */
function useFallbackHomeContent(): HomeContent {
  const { formatMessage } = useIntl();
  const imageText = formatMessage({
    id: 'home.hero.image',
    defaultMessage: 'An Ostrel bowl with its ingredients floating above it, against a deep green background.',
  });
  return {
    eyebrowText: formatMessage({ id: 'home.hero.eyebrow', defaultMessage: 'Fan favorite' }),
    heroText: formatMessage({ id: 'home.hero.headline', defaultMessage: 'The Meadow Bowl' }),
    infoText: '',
    ctaText: formatMessage({ id: 'home.hero.order', defaultMessage: 'Order now' }),
    ctaLoyalty: formatMessage({ id: 'home.loyalty', defaultMessage: 'New! DI Roruvud' }),
    ctaDeepLink: '/menu',
    themeXS: 'light',
    eyebrowTextColorXS: heroThemes.light.text,
    heroTextColorXS: heroThemes.light.text,
    infoTextColorXS: heroThemes.light.text,
    eyebrowTextColorSM: theme.colors.DARK_KALE,
    heroTextColorSM: theme.colors.DARK_KALE,
    infoTextColorSM: theme.colors.DARK_KALE,
    mainImageXS: mainHomeHeroImageXS,
    mainImageA11yXS: imageText,
    mainImageSM: mainHomeHeroImageSM,
    mainImageA11ySM: imageText,
  };
}

type Props = { homeContent: HomeContent; ctaPressed: () => void };

const RecentOrdersRail = lazy(async () => ({ default: (await loadRecentOrdersRail()).RecentOrdersRail }));

/** The home of wider screens: texts on the left, the picture on the right, and below them what the customer had last. */
export function HomeScreenContentSM({ homeContent, hasPlacedOrder, ctaPressed }: Props & { hasPlacedOrder: boolean }) {
  const container = useA11ySelector(A11Y_SELECTORS.HOME.CONTAINER);
  const textContent = useA11ySelector(A11Y_SELECTORS.HOME.HERO.TEXT_CONTENT);
  const image = useA11ySelector(A11Y_SELECTORS.HOME.HERO.IMG);

  return (
    <PageWrapper {...container.props}>
      <HomeScreenBanner />
      <Home.ContainerSM>
        <Home.ColumnLeftSM {...textContent.props}>
          <Home.EyebrowText text={homeContent.eyebrowText} fontColor={homeContent.eyebrowTextColorSM} />
          <Home.HeroText text={homeContent.heroText} fontColor={homeContent.heroTextColorSM} />
          {homeContent.infoText !== '' && (
            <Home.InfoText text={homeContent.infoText} fontColor={homeContent.infoTextColorSM} />
          )}
          <Home.HeaderCta deepLink={homeContent.ctaDeepLink} onPressCta={ctaPressed}>
            {homeContent.ctaText}
          </Home.HeaderCta>
        </Home.ColumnLeftSM>
        <Home.HeroImageSM
          {...image.props}
          imageUrl={homeContent.mainImageSM}
          imageA11yLabel={homeContent.mainImageA11ySM}
          groundColor={heroThemes[homeContent.themeXS ?? 'light'].ground}
        />
      </Home.ContainerSM>
      {hasPlacedOrder && (
        <Suspense>
          <RecentOrdersRail />
        </Suspense>
      )}
    </PageWrapper>
  );
}

type HomeScreenContentXSProps = { homeContent: HomeContent; ctaPressed: () => void; bagPressed: () => void };

/** The phone's home: the texts stand on the picture. */
export function HomeScreenContentXS({ homeContent, ctaPressed, bagPressed }: HomeScreenContentXSProps) {
  const container = useA11ySelector(A11Y_SELECTORS.HOME.CONTAINER);
  const textContent = useA11ySelector(A11Y_SELECTORS.HOME.HERO.TEXT_CONTENT);
  const image = useA11ySelector(A11Y_SELECTORS.HOME.HERO.IMG);
  const look = heroThemes[homeContent.themeXS ?? 'light'];
  const { navigateToAccount } = useHomeNavigation();
  useStatusBarStyle(look.statusBar);

  return (
    <>
      <Home.ContainerXS {...container.props}>
        <Home.HeroImageXS
          {...image.props}
          imageUrl={homeContent.mainImageXS}
          imageA11yLabel={homeContent.mainImageA11yXS}
          groundColor={look.ground}
        >
          <Home.ContentWrapperXS {...textContent.props}>
            <Home.HeaderXS iconColor={look.text} onPressAccount={navigateToAccount}>
              <Home.EyebrowText text={homeContent.eyebrowText} fontColor={homeContent.eyebrowTextColorXS} />
              <Home.HeroText text={homeContent.heroText} fontColor={homeContent.heroTextColorXS} />
              {homeContent.infoText !== '' && (
                <Home.InfoText text={homeContent.infoText} fontColor={homeContent.infoTextColorXS} />
              )}
              <Home.HeaderCta palette={look.button} deepLink={homeContent.ctaDeepLink} onPressCta={ctaPressed}>
                {homeContent.ctaText}
              </Home.HeaderCta>
            </Home.HeaderXS>
          </Home.ContentWrapperXS>
        </Home.HeroImageXS>
      </Home.ContainerXS>
      <FloatingButtons.Container anchor="full" style={styles.floating}>
        <View style={styles.buttons}>
          <FloatingButtons.Bag showMessage={false} onPress={bagPressed} />
        </View>
        <HomeScreenBanner />
      </FloatingButtons.Container>
    </>
  );
}

/** Keeps the clock and the battery legible while a screen with a ground of its own reaches up behind them. */
function useStatusBarStyle(style: StatusBarStyle): void {
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    StatusBar.setStyle(style);
    return () => StatusBar.setStyle('dark');
  }, [isFocused, style]);
}

// The banner runs from edge to edge, below the buttons.
const styles = StyleSheet.create({
  floating: { padding: 0, gap: 0 },
  buttons: { alignItems: 'flex-end', padding: theme.spacing[4], pointerEvents: 'box-none' },
});
