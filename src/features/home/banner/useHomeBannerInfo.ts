/*
 * Chooses the one banner that the home screen shows, and writes its text. `useHomeBannerInfo`
 * gathers the translated texts, the login, the promotion and the navigation, and hands them with
 * the latest order to `chooseHomeBanner`. That function uses no hooks and returns at the first
 * case that fits: sign-up for guests, then rating, lateness, the order's time or progress, and
 * last the promotion. The marks in the texts survive translation and are filled in only when a
 * case needs them.
 */
import { format } from 'date-fns/format';
import { defineMessages, useIntl } from 'react-intl';

import { getReadableTime, getStartAndEndDates } from '@/common/dates/orderTimes';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useCustomerData } from '@/domain/customer/customer';
import { useMomoSurveyUrl } from '@/domain/orders/orderSurvey';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useResponsive } from '@/plinth/theme';

import { type HomeNavigation, useHomeNavigation } from '../useHomeNavigation';
import type { LastOrderInfo } from './lastOrder';

/** A short text, with a link or a button. */
export interface HomeBannerInfo {
  /**
   * May hold a line break: on phones, an order for a later day has its status and its time on
   * separate lines.
   */
  message: string;
  cta: string;
  /**
   * Navigates, except for a promotion, where it only reports the tap and the link navigates.
   */
  onPress: () => void;
  /** The link of a promotion. Other banners use `onPress`. */
  deepLink?: string;
}

/** The app replaces "#eta" and "#date" after the text is translated. */
export const homeBannerMessages = defineMessages({
  bannerSignUpMessage: { id: 'home.banner.signUp', defaultMessage: 'Sign up for perks' },
  bannerSignUpCta: { id: 'home.banner.signUpCta', defaultMessage: 'Log in or join' },
  bannerOrderNotTrackableMessage: { id: 'home.banner.notTrackable', defaultMessage: 'Order ETA #eta' },
  bannerTomorrow: { id: 'home.banner.tomorrow', defaultMessage: 'tomorrow' },
  bannerEta: { id: 'home.banner.eta', defaultMessage: 'ETA #eta •' },
  bannerEtaOnDate: { id: 'home.banner.etaOnDate', defaultMessage: 'ETA #date • #eta' },
  bannerOrderReceivedMessage: { id: 'home.banner.received', defaultMessage: 'Order received' },
  bannerOrderPreparingMessage: { id: 'home.banner.preparing', defaultMessage: 'Preparing order' },
  bannerOrderReadyForCourierMessage: { id: 'home.banner.readyForCourier', defaultMessage: 'Ready for courier' },
  bannerOrderDeliveringMessage: { id: 'home.banner.delivering', defaultMessage: 'Delivering order' },
  bannerOrderCompletedMessage: { id: 'home.banner.completed', defaultMessage: 'Order complete' },
  bannerOrderLateMessage: { id: 'home.banner.late', defaultMessage: 'Sorry, your order is running late' },
  bannerOrderCancelledMessage: { id: 'home.banner.canceled', defaultMessage: 'Sorry, your order was canceled' },
  bannerOrderCta: { id: 'home.banner.orderCta', defaultMessage: 'View order' },
  bannerRateMessage: { id: 'home.banner.rate', defaultMessage: 'Let us know how we did' },
  bannerRateCta: { id: 'home.banner.rateCta', defaultMessage: 'Rate order' },
});

type HomeBannerTexts = Readonly<Record<keyof typeof homeBannerMessages, string>>;

/**
 * The keys are also the list of statuses that the app can describe, since `chooseHomeBanner` looks
 * an order's status up here. A status without an entry gets the banner that only tells the time.
 */
const statusTexts = {
  received: 'bannerOrderReceivedMessage',
  preparing: 'bannerOrderPreparingMessage',
  readyForCourier: 'bannerOrderReadyForCourierMessage',
  delivering: 'bannerOrderDeliveringMessage',
  completed: 'bannerOrderCompletedMessage',
  failed: 'bannerOrderCancelledMessage',
} as const;

/** The order's time: the exact minute, or the time window of a delivery. */
export function getTimeToInterpolate({ orderType, orderTime }: Pick<LastOrderInfo, 'orderType' | 'orderTime'>): string {
  if (!orderTime) return '';
  if (orderType !== 'DELIVERY') return getReadableTime(orderTime);
  const { startDate, endDate } = getStartAndEndDates(orderTime);
  // Compares two booleans: whether each end is before noon. In the same half of the day, only the
  // end gets its am or pm, as in "1:05 - 1:15pm"; across noon both do, as in "11:55am - 12:05pm".
  const isSameHalf = startDate.getHours() < 12 === endDate.getHours() < 12;
  return `${isSameHalf ? format(startDate, 'h:mm') : getReadableTime(startDate)} - ${getReadableTime(endDate)}`;
}

/** The order's progress, and its time. */
function getActiveOrderMessage(lastOrder: LastOrderInfo, texts: HomeBannerTexts, isXS: boolean): string {
  // `chooseHomeBanner` calls this only with a status, so the default just takes undefined out of
  // the type.
  const { orderStatus = 'failed', orderTime, daysAhead } = lastOrder;
  const status = texts[statusTexts[orderStatus]];
  if (orderStatus === 'failed' || !orderTime) return status;
  const eta = getTimeToInterpolate(lastOrder);
  // Without a date for today, and also for an order of an earlier day that is still under way,
  // where `daysAhead` is below 1.
  if (daysAhead < 1) return `${texts.bannerEta.replaceAll('#eta', eta)} ${status}`;
  const date = daysAhead === 1 ? texts.bannerTomorrow : format(orderTime, 'M/d');
  const datedEta = texts.bannerEtaOnDate.replaceAll('#eta', eta).replaceAll('#date', date);
  // For noon tomorrow, a phone shows "Order received" above "ETA tomorrow • 12:00pm"; a wider
  // screen puts both on one line with a dot between them.
  return `${status}${isXS ? ' \n' : ' • '}${datedEta}`;
}

interface Situation {
  texts: HomeBannerTexts;
  navigation: HomeNavigation;
  lastOrder: LastOrderInfo;
  /** The brand's current promotion, if it has one. */
  promotion?: HomeBannerInfo;
  isLoggedIn: boolean;
  isXS: boolean;
}

/** Chooses the most important banner; undefined when there is none. */
export function chooseHomeBanner({
  texts,
  navigation,
  lastOrder,
  promotion,
  isLoggedIn,
  isXS,
}: Situation): HomeBannerInfo | undefined {
  const { orderStatus, orderTime, isRecent } = lastOrder;
  // Guests leave here in either case, so they don't see a promotion.
  if (!isLoggedIn) {
    if (!isXS) return undefined;
    return { message: texts.bannerSignUpMessage, cta: texts.bannerSignUpCta, onPress: navigation.navigateToSignIn };
  }
  if (lastOrder.isPendingFeedback) {
    return { message: texts.bannerRateMessage, cta: texts.bannerRateCta, onPress: navigation.navigateToRateOrder };
  }
  const aboutOrder = (message: string) => ({
    message,
    cta: texts.bannerOrderCta,
    onPress: navigation.navigateToOrderStatus,
  });
  // Comes before the check for tracking, so an order that can't be tracked is still reported as
  // late.
  if (lastOrder.isLate) return aboutOrder(texts.bannerOrderLateMessage);
  // An app that is older than the order's status can't describe it, so the banner only tells the time.
  const isFollowed = lastOrder.isTrackable && (!orderStatus || orderStatus in statusTexts);
  // An untrackable order for 12:30pm reads "Order ETA 12:30pm". A canceled one is left to the case
  // below, because a time would suggest that it is still coming.
  if (isRecent && orderTime && !isFollowed && orderStatus !== 'failed') {
    return aboutOrder(texts.bannerOrderNotTrackableMessage.replaceAll('#eta', getTimeToInterpolate(lastOrder)));
  }
  // A completed order keeps its banner while it is recent and unrated. Once rated, it makes room
  // for the promotion.
  const isDone = orderStatus === 'completed' && lastOrder.isRated;
  if (isRecent && orderTime && orderStatus && !isDone) {
    return aboutOrder(getActiveOrderMessage(lastOrder, texts, isXS));
  }
  return promotion;
}

/** The home screen's current banner. */
export function useHomeBannerInfo(lastOrder: LastOrderInfo): HomeBannerInfo | undefined {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;
  const isLoggedIn = useIsLoggedIn();
  const { customer } = useCustomerData();
  const { data, fetching } = useContentfulContentTypeEntry<Record<'message' | 'cta' | 'deepLink', string>>({
    contentType: 'homeBanner',
  });
  const { orderId, orderTime, orderType, restaurantEntityId } = lastOrder;
  // Guests pass no customer. An order type that `surveyTypes` doesn't list, such as PICKUP, is
  // sent as "pickup".
  const surveyUrl = useMomoSurveyUrl(isLoggedIn ? customer : undefined, {
    orderId,
    orderTime: orderTime?.toISOString(),
    orderType: surveyTypes.get(orderType) ?? 'pickup',
    restaurantEntityId,
  });
  // The last hook here. The return below must stay after the hooks, because React needs the same
  // ones in every render.
  const navigation = useHomeNavigation(orderId, surveyUrl);
  // Else a promotion would flash up before the news of the order. Guests see neither.
  if (isLoggedIn && (lastOrder.isLoadingLastOrder || fetching)) return undefined;

  const { message, cta, deepLink } = data?.fields ?? {};
  // Needs all three fields, and an empty one counts as missing. Without a link, `HomeBanner` would
  // draw a button that only reports taps.
  const promotion = message && cta && deepLink ? { message, cta, deepLink } : undefined;
  const onPress = () => {
    track('home.banner.cta_tapped', { destination: deepLink });
    track('home.promo.cta_tapped');
  };
  // Formatted without values, so "#eta" and "#date" stay in the texts for `chooseHomeBanner` to
  // replace.
  const entries = Object.entries(homeBannerMessages).map(([key, text]) => [key, formatMessage(text)]);
  return chooseHomeBanner({
    texts: Object.fromEntries(entries),
    navigation,
    lastOrder,
    promotion: promotion && { ...promotion, onPress },
    isLoggedIn,
    isXS,
  });
}

/**
 * Read only when the hook runs, by which time the module has loaded, so it can stand below the
 * hook.
 */
const surveyTypes = new Map([
  ['DELIVERY', 'delivery'],
  ['IN_STORE', 'in-store'],
]);
