import { useSelector } from '@xstate/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';
import { createActor, fromPromise } from 'xstate';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { noop } from '@/common/functions/functions';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useOrderFeedbackNotifications } from '@/domain/notifications/orderFeedbackNotifications';
import { useLocalOrderHistory } from '@/domain/orders/useInAppReview';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { checkIfPendingOrder } from '@/order-api/order-status/orderStatus';
import { askAnew, sendOnce } from '@/order-api/requests';
import type { FeedbackInput } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import {
  FeedbackOrderStatusDocument,
  type FeedbackOrderStatusQuery,
  type FeedbackQuestionsQuery,
  InStoreFeedbackStatusDocument,
  type InStoreFeedbackStatusQuery,
  SubmitFeedbackDocument,
  type SubmitFeedbackMutation,
  SubmitInStoreFeedbackDocument,
  type SubmitInStoreFeedbackMutation,
  useFeedbackOrderStatusQuery,
  useFeedbackQuestionsQuery,
  useInStoreFeedbackQuestionsQuery,
  useInStoreFeedbackStatusQuery,
} from './Feedback.generated';
import { type Answer, type Failure, type FinalAnswer, rateOrderMachine, type StarAnswer } from './rateOrderMachine';

/** The known details of the order, to remind the guest of it. */
export interface RatedOrder {
  orderId: string;
  /** Whether the order was made in a restaurant. Such orders have their own questions. */
  isInStore: boolean;
  products?: string | null;
  restaurant?: string | null;
  wantedTime?: string | null;
}

/** Whether an order can be rated. This is fetched again at each visit. */
export function useDerivedRateOrderStatus(orderId: string) {
  const hasInStoreOrders = useFeatureFlag('DEZO-4174-in-store-loyalty-orders-enabled');
  const options = { requestPolicy: 'network-only' } as const;
  const [status, readStatus] = useFeedbackOrderStatusQuery({ ...options, variables: { orderId }, pause: !orderId });
  // The order API tells the status only of the app's orders. This query is for in-store ones.
  const [inStore, readInStore] = useInStoreFeedbackStatusQuery({
    ...options,
    variables: { id: orderId },
    pause: !orderId || !hasInStoreOrders,
  });

  const inStoreOrder = hasInStoreOrders ? inStore.data?.inStoreLoyaltyOrder : undefined;
  const facts = { orderId, isInStore: Boolean(inStoreOrder) };
  const order = status.data?.orderStatus?.__typename === 'OrderStatus' ? status.data.orderStatus.order : undefined;
  const ratedOrder: RatedOrder = facts.isInStore
    ? { ...facts, wantedTime: inStoreOrder?.wantedTime }
    : { ...facts, products: order?.description, restaurant: order?.restaurant.name, wantedTime: order?.wantedTime };

  // When one of the two requests has failed, the order may be of that kind, so it isn't called invalid.
  const isUnknown = status.data?.orderStatus?.__typename !== 'OrderStatus' && !facts.isInStore;
  const hasFailed = status.error !== undefined || (hasInStoreOrders && inStore.error !== undefined);

  return {
    isFetching: status.fetching || inStore.fetching,
    hasFailed: isUnknown && hasFailed,
    retry() {
      readStatus(options);
      if (hasInStoreOrders) readInStore(options);
    },
    ...(inStoreOrder
      ? { isInvalidOrder: false, isPendingOrder: false, isRatedOrder: inStoreOrder.isPendingFeedback !== true }
      : deriveRateOrderStatus(status.data?.orderStatus)),
    order: ratedOrder,
  };
}

/** The reason why an order can't be rated, if there is one. */
function deriveRateOrderStatus(status: FeedbackOrderStatusQuery['orderStatus'] | undefined) {
  const known = status?.__typename === 'OrderStatus' ? status : undefined;
  const progress = known?.flattenedOrderStatus;
  return {
    isInvalidOrder: !known || progress === 'failed',
    isPendingOrder: checkIfPendingOrder(progress),
    isRatedOrder: progress === 'completed' && known?.order?.isPendingFeedback !== true,
  };
}

const messages = defineMessages({
  failure: { id: 'rateOrder.failure', defaultMessage: 'We were unable to submit your feedback. Please try again.' },
  outcomeUnknown: {
    id: 'rateOrder.outcomeUnknown',
    defaultMessage: 'We have not heard back about your feedback. Please try again in a moment.',
  },
  success: {
    id: 'rateOrder.success',
    defaultMessage: "Thank you! Your feedback means a lot. We're always hungry to improve your experience.",
  },
  hint: { id: 'rateOrder.hint', defaultMessage: 'Choose all that apply' },
  submit: { id: 'rateOrder.submit', defaultMessage: 'Submit' },
  error: { id: 'sw2Emc', defaultMessage: 'Something went wrong, try again in a few moments...' },
});

/** The word for each number of stars. Without stars, the line is empty but keeps its height. */
const ratingTitles: Readonly<Record<number, MessageDescriptor>> = {
  1: { id: 'rateOrder.stars1', defaultMessage: 'Awful' },
  2: { id: 'rateOrder.stars2', defaultMessage: 'Bad' },
  3: { id: 'rateOrder.stars3', defaultMessage: 'Disappointing' },
  4: { id: 'rateOrder.stars4', defaultMessage: 'Pretty good, but...' },
  5: { id: 'rateOrder.stars5', defaultMessage: 'Perfection' },
};

/** The subtitles, by which of these are known: products, restaurant, time. */
const subtitles: Readonly<Record<string, MessageDescriptor>> = {
  PRT: {
    id: 'rateOrder.subtitleFull',
    defaultMessage: '{products} from {restaurant} on {wanted_time, date, medium} at {wanted_time, time, short}',
  },
  PR: { id: 'rateOrder.subtitleNoTime', defaultMessage: '{products} from {restaurant}' },
  PT: {
    id: 'rateOrder.subtitleNoRestaurant',
    defaultMessage: '{products} on {wanted_time, date, medium} at {wanted_time, time, short}',
  },
  RT: {
    id: 'rateOrder.subtitleNoProducts',
    defaultMessage: 'From {restaurant} on {wanted_time, date, medium} at {wanted_time, time, short}',
  },
  P: { id: 'rateOrder.subtitleOnlyProducts', defaultMessage: '{products}' },
  T: {
    id: 'rateOrder.subtitleOnlyTime',
    defaultMessage: 'On {wanted_time, date, medium} at {wanted_time, time, short}',
  },
  R: { id: 'rateOrder.subtitleOnlyRestaurant', defaultMessage: 'From {restaurant}' },
};

/** Tells the guest which order they are rating. */
function useOrderReminder({ products, restaurant, wantedTime }: RatedOrder): string {
  const { formatMessage } = useIntl();
  const time = wantedTime ? ignoreTimezone(wantedTime) : undefined;
  const key = `${products ? 'P' : ''}${restaurant ? 'R' : ''}${time ? 'T' : ''}`;
  const message = subtitles[key];
  return message ? formatMessage(message, { products, restaurant, wanted_time: time }) : '';
}

type Questions = FeedbackQuestionsQuery['feedbackQuestions'];

const findQuestion = (questions: Questions | undefined, slug: string) =>
  questions?.find((question) => question.slug?.includes(slug));

/** Whether the order API has the complete rating; undefined when unknown. The answer updates other screens, too. */
async function readIsRated(client: Client, { orderId, isInStore }: RatedOrder): Promise<boolean | undefined> {
  if (isInStore) {
    const question = { variables: { id: orderId } };
    const { data, error } = await askAnew<InStoreFeedbackStatusQuery>(client, InStoreFeedbackStatusDocument, question);
    const inStoreOrder = error ? undefined : data?.inStoreLoyaltyOrder;
    return inStoreOrder ? inStoreOrder.isPendingFeedback !== true : undefined;
  }
  const question = { variables: { orderId } };
  const { data, error } = await askAnew<FeedbackOrderStatusQuery>(client, FeedbackOrderStatusDocument, question);
  return error ? undefined : deriveRateOrderStatus(data?.orderStatus).isRatedOrder;
}

/** Gives a function that sends one answer. It returns a failure unless the order API has confirmed the answer. */
function useFeedbackSubmission(order: RatedOrder) {
  const { orderId, isInStore } = order;
  const client = useClient();
  return async ({ questionId, responseIds }: Answer, isFeedbackComplete: boolean): Promise<Failure | undefined> => {
    const input: FeedbackInput = { id: orderId, isFeedbackComplete, questionId, responseIds: [...responseIds] };
    const { outcome, data, error } = await sendOnce<SubmitFeedbackMutation | SubmitInStoreFeedbackMutation, boolean>(
      client,
      isInStore ? SubmitInStoreFeedbackDocument : SubmitFeedbackDocument,
      { input },
      {
        checkAnswer: isFeedbackSuccessful,
        // The order API can't tell whether it has the stars. If need be, they are sent again with the final answer.
        doubt: isFeedbackComplete
          ? { ask: () => readIsRated(client, order), hasHappened: (isRated) => isRated, doubtsRefusal: true }
          : undefined,
      },
    );
    if (outcome !== 'done') {
      const reason = getApiError(error, data) ?? 'The order API has not taken the feedback.';
      return { reason, isUnknown: outcome === 'unknown' };
    }
    // The home screen or the order's page may be open below, and would otherwise still ask for the rating.
    if (isFeedbackComplete) void readIsRated(client, order);
  };
}

function isFeedbackSuccessful(data: SubmitFeedbackMutation | SubmitInStoreFeedbackMutation): boolean {
  const result = 'submitInStoreFeedback' in data ? data.submitInStoreFeedback : data.submitFeedback;
  return result?.success === true;
}

/** Only guests who give at least this many stars are asked for a review in the app store. */
const GOOD_RATING = 4;

/** By then the page has closed. Notices that are shown on it close with it. */
const THANKS_DELAY_MS = 500;

/**
 * Runs the machine independently of the page. So a guest who submits and leaves at once still gets the rating sent, and
 * learns of a failure.
 */
function useRateOrderMachine(order: RatedOrder) {
  const { orderId } = order;
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();
  const { updateLocalOrderHistory } = useLocalOrderHistory();
  const { cancelScheduledOrderFeedbackNotification } = useOrderFeedbackNotifications();
  const send = useFeedbackSubmission(order);

  async function saveStars(answer: StarAnswer) {
    const failure = await send(answer, false);
    if (failure === undefined) {
      updateLocalOrderHistory({ orderId, hasLowRating: answer.rating < GOOD_RATING });
      cancelScheduledOrderFeedbackNotification(orderId).catch(noop);
    }
    return { answer, failure };
  }

  async function submit(answer: FinalAnswer) {
    const failure = await send(answer, true);
    if (failure === undefined) {
      track('rate_order.success', { rating: answer.rating, selectedChips: answer.selectedChips });
      setTimeout(() => push({ text: formatMessage(messages.success), palette: 'success' }), THANKS_DELAY_MS);
    }
    return { answer, failure };
  }

  const [actorRef] = useState(() => {
    const machine = rateOrderMachine.provide({
      actors: {
        saveStars: fromPromise(({ input }) => saveStars(input)),
        submit: fromPromise(({ input }) => submit(input)),
      },
      actions: {
        onFailure: (_, failure) => {
          const text = formatMessage(failure?.isUnknown ? messages.outcomeUnknown : messages.failure);
          track('rate_order.failure', { userError: text, systemError: failure?.reason });
          push({ id: 'rate-order.failure', text, palette: 'caution', autoHideTimeout: 2000 }, true);
        },
      },
    });
    return createActor(machine).start();
  });
  return actorRef;
}

/** The texts and functions of the page on which the guest rates an order. */
export function useRateOrder(order: RatedOrder) {
  const { formatMessage } = useIntl();
  const variables = { orderId: order.orderId };
  const [appQuestions, readAppQuestions] = useFeedbackQuestionsQuery({ variables, pause: order.isInStore });
  const [inStoreQuestions, readInStoreQuestions] = useInStoreFeedbackQuestionsQuery({
    variables,
    pause: !order.isInStore,
  });
  const { fetching, stale, error } = order.isInStore ? inStoreQuestions : appQuestions;
  const answer = order.isInStore
    ? inStoreQuestions.data?.inStoreFeedbackQuestions
    : appQuestions.data?.feedbackQuestions;
  // When a later answer brings none, the questions stay, as the guest is answering them.
  const [questions, setQuestions] = useState(answer);
  if (answer && answer !== questions) setQuestions(answer);

  const actorRef = useRateOrderMachine(order);
  const { rating, selectedResponseIds, finalAnswer } = useSelector(actorRef, ({ context }) => context);
  const isSubmitted = useSelector(actorRef, (state) => state.matches('submitted'));
  const [hoverRating, setHoverRating] = useState(0);
  const dismiss = useEffectEvent(useNavigateBack());
  useTrackEffect('rate_order.view');
  useEffect(() => {
    if (isSubmitted) dismiss();
  }, [isSubmitted]);

  const starsQuestion = findQuestion(questions, 'order-satisfaction');
  const followUp = findQuestion(questions, rating === 5 ? 'whatsup-positive' : 'whatsup-negative');
  const cards = (followUp?.responses ?? []).map(({ id, text }) => ({
    id,
    label: text,
    selected: selectedResponseIds.includes(id),
  }));
  const ratingTitle = ratingTitles[hoverRating || rating];

  return {
    loading: !starsQuestion && (fetching || stale),
    hasFailed: error !== undefined && !starsQuestion,
    retry: () => (order.isInStore ? readInStoreQuestions : readAppQuestions)({ requestPolicy: 'network-only' }),
    submitting: finalAnswer !== undefined,
    landingTitle: starsQuestion?.text || formatMessage(messages.error),
    landingSubtitle: useOrderReminder(order),
    ratingTitle: ratingTitle ? formatMessage(ratingTitle) : ' ',
    ratingSubtitle: followUp?.text ?? '',
    ratingHint: formatMessage(messages.hint),
    ratingCta: formatMessage(messages.submit),
    cards,
    rating,
    handleRating(value: number) {
      const response = starsQuestion?.responses?.find(({ text }) => Number(text) === value);
      const answer = { rating: value, questionId: starsQuestion?.id ?? '', responseIds: [response?.id ?? ''] };
      actorRef.send({ type: 'RATE', answer });
    },
    handleHoverRating: setHoverRating,
    handleCardSelection: (responseId: string, isSelected: boolean) =>
      actorRef.send({ type: 'SELECT', responseId, isSelected }),
    handleSubmit() {
      const selectedChips = cards.filter(({ selected }) => selected).map(({ label }) => label);
      const answer = { rating, questionId: followUp?.id ?? '', responseIds: selectedResponseIds, selectedChips };
      actorRef.send({ type: 'SUBMIT', answer });
    },
  };
}
