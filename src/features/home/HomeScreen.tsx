/*
 * Decides what the home screen says and in which layout it says it. The last order and the session
 * choose a section of the brand's content, the app's own texts fill its gaps, and the result goes
 * to a narrow or a wide layout. Nothing but a loading animation shows until the content, the
 * session and the way to a group order are settled. The last order is read once and shared by the
 * choice of content and the banner. The layouts report presses through callbacks, while the
 * address of the main button travels with the content.
 */
import { useIsFocused, useRouter } from 'expo-router';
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
import { recentOrdersBand } from '@/features/reorder/order-again/recentOrdersBand';
import { theme, useResponsive } from '@/plinth/theme';
import { useBraze } from '@/services/messaging/BrazeProvider';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { HomeScreenBanner } from './banner/HomeScreenBanner';
import { type LastOrderInfo, useHomeLastOrderStatus } from './banner/lastOrder';
import { getHomeContent, type HomeSection } from './content/getHomeContent';
import type { HomeContent } from './content/HomeContent';
import { heroThemes } from './content/heroThemes';
import mainHomeHeroImageSM from './content/pictures/ot-salad-sm.jpg';
import mainHomeHeroImageXS from './content/pictures/ot-salad-xs.jpg';
import { Home } from './kit/Home';
import { HomeLoyaltyButton } from './kit/HomeLoyaltyButton';
import { loadGroupOrderIntroModal } from './loadGroupOrderIntroModal';
import { loadRecentOrdersRail } from './loadRecentOrdersRail';
import { useGroupOrderEntryPoint } from './useGroupOrderEntryPoint';
import { useHomeNavigation, useOpenChatFromHomeScreen } from './useHomeNavigation';

/**
 * Holds what belongs to a visit rather than to the content: the hooks for updates and for opening
 * the chat, the view event and the loyalty modals beside the content.
 */
export function HomeScreen() {
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  const { logCustomEvent } = useBraze();
  useOtaOnScreenFocus();
  useOpenChatFromHomeScreen();

  // Logs a view whenever the screen gains focus, and again if the login state changes while it is
  // focused. Without the focus check, a change of login would count as a view while another screen
  // lies on top.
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

/**
 * React's lazy expects a module with a default export, so the named component is wrapped in one.
 * The code loads when the component is first rendered.
 */
const GroupOrderIntroModal = lazy(async () => ({ default: (await loadGroupOrderIntroModal()).GroupOrderIntroModal }));

export function HomeScreenContent() {
  const { track } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;
  const lastOrder = useHomeLastOrderStatus();
  const { homeContent, isFetchingHomeContent, hasPlacedOrder } = useHomeContent(lastOrder);
  const groupOrder = useGroupOrderEntryPoint();
  // This return must stay below the hooks, since React needs the same hooks on each render.
  if (isFetchingHomeContent || groupOrder.isLoading) return <LoadingAnimation />;

  // The props that both layouts share. Each layout adds one of its own: the bag's callback on
  // phones, hasPlacedOrder on wider screens.
  const content = {
    homeContent,
    lastOrder,
    // Just tracks the press; the way to go comes from ctaDeepLink in the content.
    ctaPressed: () => track('home.hero.cta_tapped'),
    secondaryCtaLabel: groupOrder.label,
    secondaryCtaPressed: groupOrder.open,
    shouldRenderSecondaryCta: groupOrder.isEnabled,
  };
  // The introduction is rendered only while groupOrder.intro is set. Its Suspense has no fallback,
  // so the home screen stays in view, with nothing added, while the code loads.
  return (
    <>
      {isXS ? (
        <HomeScreenContentXS {...content} bagPressed={() => track('home.bag.cta_tapped')} />
      ) : (
        <HomeScreenContentSM {...content} hasPlacedOrder={hasPlacedOrder} />
      )}
      <Suspense>{groupOrder.intro && <GroupOrderIntroModal {...groupOrder.intro} />}</Suspense>
    </>
  );
}

/**
 * One content entry carries a section for each of the three moments, so a change of moment picks
 * another section of the same entry.
 */
type HomeEntry = Record<'loggedOut' | 'preOrder' | 'postOrder', HomeSection>;

/** The home screen's content for this guest: a stranger, a customer, or a customer who has just ordered. */
export function useHomeContent({ orderId, orderStatus }: LastOrderInfo) {
  // The flag swaps the content type alone; both types are read through the same three fields.
  const isAlternative = useFeatureFlag('DEZO-4917-order-alternative-home-content-enabled');
  const { data, fetching } = useContentfulContentTypeEntry<HomeEntry>({
    contentType: isAlternative ? 'orderHomeAlternativeV2Container' : 'orderHomeV2Container',
    // This also loads the sections, and their pictures.
    include: 2,
  });
  const fallback = useFallbackHomeContent();
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();
  // Passes the id on only if that order failed. The id matters because usePostOrder can then leave
  // out this very order: after a canceled order '1' the guest is greeted as before ordering, while
  // a canceled order '0' doesn't undo a newer order '1'.
  const canceledOrderId = orderStatus === 'failed' ? orderId : undefined;
  const { hasPlacedOrder, isPostOrder, isLoadingPostOrder } = usePostOrder('cache-first', canceledOrderId);

  // Being logged out wins over everything else: even if isPostOrder is true, a guest without a
  // session gets 'loggedOut'.
  const signedInMoment = isPostOrder ? 'postOrder' : 'preOrder';
  const moment = isLoggedIn ? signedInMoment : 'loggedOut';
  // If loading failed, data is undefined and getHomeContent receives no section, just the
  // fallback. A login in progress counts as loading, or a returning customer would briefly see the
  // stranger's greeting.
  return {
    homeContent: getHomeContent(data?.fields[moment], fallback),
    isFetchingHomeContent: fetching || isLoadingPostOrder || isLoggingIn,
    hasPlacedOrder,
  };
}

/** The app's own content, for everything that the brand hasn't written. */
function useFallbackHomeContent(): HomeContent {
  const { formatMessage } = useIntl();
  const imageText = formatMessage({
    id: 'home.hero.image',
    defaultMessage: 'An Ostrel bowl with its ingredients floating above it, against a deep green background.',
  });
  // Each field has a usable value except infoText, whose empty string makes both layouts leave
  // that line out. The '/menu' address keeps the main button working when no content arrives. On
  // phones the text colors come from the light theme, matching themeXS, as the text lies on the
  // picture.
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

/**
 * What both layouts need. The three fields for the second button travel together, and the layouts
 * gather them into secondaryCta with a rest pattern, so a field added here and not named there
 * ends up in that object too.
 */
interface Props {
  homeContent: HomeContent;
  lastOrder: LastOrderInfo;
  ctaPressed: () => void;
  secondaryCtaLabel: string;
  secondaryCtaPressed: () => void;
  shouldRenderSecondaryCta: boolean;
}

/**
 * Loaded on first render, which happens only on wide screens and for guests who have placed an
 * order, so others don't fetch this code.
 */
const RecentOrdersRail = lazy(async () => ({ default: (await loadRecentOrdersRail()).RecentOrdersRail }));

/** The home screen on wider screens: texts on the left, the picture on the right, the last dishes below. */
export function HomeScreenContentSM({
  homeContent,
  lastOrder,
  hasPlacedOrder,
  ctaPressed,
  ...secondaryCta
}: Props & { hasPlacedOrder: boolean }) {
  const container = useA11ySelector(A11Y_SELECTORS.HOME.CONTAINER);
  const textContent = useA11ySelector(A11Y_SELECTORS.HOME.HERO.TEXT_CONTENT);
  const image = useA11ySelector(A11Y_SELECTORS.HOME.HERO.IMG);

  // The ground behind the picture follows themeXS here too, with 'light' where the content names
  // no theme. While the recent orders load, an empty View with the band's style stands in for
  // them. The second button gets no deepLink, so its callback has to do the navigating.
  return (
    <PageWrapper {...container.props}>
      <HomeScreenBanner lastOrder={lastOrder} />
      <Home.ContainerSM>
        <Home.ColumnLeftSM {...textContent.props}>
          <Home.EyebrowText text={homeContent.eyebrowText} fontColor={homeContent.eyebrowTextColorSM} />
          <Home.HeroText text={homeContent.heroText} fontColor={homeContent.heroTextColorSM} />
          {homeContent.infoText !== '' && (
            <Home.InfoText text={homeContent.infoText} fontColor={homeContent.infoTextColorSM} />
          )}
          <Home.HeaderCtas>
            <Home.HeaderCta deepLink={homeContent.ctaDeepLink} onPressCta={ctaPressed}>
              {homeContent.ctaText}
            </Home.HeaderCta>
            {secondaryCta.shouldRenderSecondaryCta && (
              <Home.HeaderCta isQuiet palette="outline" onPressCta={secondaryCta.secondaryCtaPressed}>
                {secondaryCta.secondaryCtaLabel}
              </Home.HeaderCta>
            )}
          </Home.HeaderCtas>
        </Home.ColumnLeftSM>
        <Home.HeroImageSM
          {...image.props}
          imageUrl={homeContent.mainImageSM}
          imageA11yLabel={homeContent.mainImageA11ySM}
          groundColor={heroThemes[homeContent.themeXS ?? 'light'].ground}
        />
      </Home.ContainerSM>
      {hasPlacedOrder && (
        <Suspense fallback={<View style={recentOrdersBand} />}>
          <RecentOrdersRail />
        </Suspense>
      )}
    </PageWrapper>
  );
}

/** The home screen on phones, with the texts on the picture. */
export function HomeScreenContentXS({
  homeContent,
  lastOrder,
  ctaPressed,
  bagPressed,
  ...secondaryCta
}: Props & { bagPressed: () => void }) {
  const router = useRouter();
  const { track } = useTelemetry();
  const isLoggedIn = useIsLoggedIn();
  const container = useA11ySelector(A11Y_SELECTORS.HOME.CONTAINER);
  const textContent = useA11ySelector(A11Y_SELECTORS.HOME.HERO.TEXT_CONTENT);
  const image = useA11ySelector(A11Y_SELECTORS.HOME.HERO.IMG);
  // One theme sets the ground, the icons, both button palettes and the status bar, so that they
  // suit the same picture.
  const look = heroThemes[homeContent.themeXS ?? 'light'];
  const { navigateToAccount, navigateToLoyalty } = useHomeNavigation();
  useStatusBarStyle(look.statusBar);
  // Handed to the header only for logged-in guests; others get undefined in place of a handler.
  const openScanner = () => {
    router.navigate('/scan-at-checkout');
    track('home.scan.cta_tapped');
  };

  // The floating buttons and the banner come after the picture and outside its container, so they
  // aren't part of the hero's content. The bag's callback tracks the press.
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
            <Home.HeaderXS
              iconColor={look.text}
              onPressAccount={navigateToAccount}
              onPressScan={isLoggedIn ? openScanner : undefined}
            >
              <Home.EyebrowText text={homeContent.eyebrowText} fontColor={homeContent.eyebrowTextColorXS} />
              <Home.HeroText text={homeContent.heroText} fontColor={homeContent.heroTextColorXS} />
              {homeContent.infoText !== '' && (
                <Home.InfoText text={homeContent.infoText} fontColor={homeContent.infoTextColorXS} />
              )}
              <Home.HeaderCtas>
                <Home.HeaderCta palette={look.button} deepLink={homeContent.ctaDeepLink} onPressCta={ctaPressed}>
                  {homeContent.ctaText}
                </Home.HeaderCta>
                {secondaryCta.shouldRenderSecondaryCta && (
                  <Home.HeaderCta isQuiet palette={look.outlineButton} onPressCta={secondaryCta.secondaryCtaPressed}>
                    {secondaryCta.secondaryCtaLabel}
                  </Home.HeaderCta>
                )}
              </Home.HeaderCtas>
            </Home.HeaderXS>
          </Home.ContentWrapperXS>
        </Home.HeroImageXS>
      </Home.ContainerXS>
      <FloatingButtons.Container anchor="full" style={styles.floating}>
        <Home.FloatingButtons>
          <HomeLoyaltyButton fallbackMessage={homeContent.ctaLoyalty} onPress={navigateToLoyalty} />
          <FloatingButtons.Bag showMessage={false} onPress={bagPressed} />
        </Home.FloatingButtons>
        <HomeScreenBanner lastOrder={lastOrder} />
      </FloatingButtons.Container>
    </>
  );
}

/** Keeps the clock and the battery readable while a screen's own background reaches behind them. */
function useStatusBarStyle(style: StatusBarStyle): void {
  // The status bar is shared by the whole app, and a screen lower in the stack can stay mounted,
  // so focus rather than mounting decides who may set it.
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    StatusBar.setStyle(style);
    // Runs on losing focus, on unmounting and before a new style is applied. A change from one
    // style to another therefore passes through 'dark' and ends with the new one.
    return () => StatusBar.setStyle('dark');
  }, [isFocused, style]);
}

// The banner runs from edge to edge, below the buttons.
const styles = StyleSheet.create({
  floating: { padding: 0, gap: 0 },
});
