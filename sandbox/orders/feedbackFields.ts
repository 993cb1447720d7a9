/*
 * Offers the rating questions for app orders and for restaurant visits, and takes the answers to
 * them. Both submit mutations look up the order among those of the signed-in customer and pass it
 * to rate with the matching questions. A refusal here is a plain success: false, not a thrown
 * error. What stays of a finished rating is the isRated mark on the placement.
 */
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import type { PlacedOrder } from './order.ts';
import { progressOf } from './progressOf.ts';

interface Answer {
  id: string;
  questionId: string;
  responseIds: readonly string[];
  isFeedbackComplete: boolean;
}

type Question = [slug: string, text: string, answers: readonly string[]];

/**
 * Builds ids from the place, the slug and the position of the answer, counted from 1: four stars
 * for the app is app-order-satisfaction-4. The place keeps the two sets apart, as they share their
 * slugs. Reordering the answers would change what an id means.
 */
const questionsAbout = (place: string, questions: readonly Question[]) =>
  questions.map(([slug, text, answers]) => {
    const id = `${place}-${slug}`;
    return {
      id,
      slug: id,
      text,
      responses: answers.map((answer, index) => ({ id: `${id}-${index + 1}`, text: answer })),
    };
  });

const stars = ['1', '2', '3', '4', '5'];

const appQuestions = questionsAbout('app', [
  ['order-satisfaction', 'How was your order?', stars],
  [
    'whatsup-positive',
    'What did you love?',
    ['Great taste', 'Fresh ingredients', 'Right on time', 'Good portions', 'Friendly team', 'Packed with care'],
  ],
  [
    'whatsup-negative',
    'What could be better?',
    ['Missing item', 'Wrong item', 'Running late', 'Taste', 'Portion size', 'Packaging'],
  ],
]);

const inStoreQuestions = questionsAbout('restaurant', [
  ['order-satisfaction', 'How was your visit?', stars],
  ['whatsup-positive', 'What did you love?', ['Great taste', 'Short line', 'Friendly team', 'Clean tables']],
  ['whatsup-negative', 'What could be better?', ['Taste', 'Long line', 'Portion size', 'Cleanliness']],
]);

/** Saves a rating. Guests can rate only an order that has reached them, and a later answer replaces an earlier one. */
function rate(order: PlacedOrder | undefined, answer: Answer, questions: typeof appQuestions, { world }: ApiContext) {
  const { questionId, responseIds, isFeedbackComplete } = answer;
  const asked = questions.find(({ id }) => id === questionId);
  // An empty list passes too, so a question can be sent without any answer chosen.
  const isKnown = responseIds.every((id) => asked?.responses.some((response) => response.id === id));
  // An app that got no question sends an empty id.
  const isFitting = questionId === '' || (asked !== undefined && isKnown);
  // An order that wasn't found makes this undefined, which is refused below like one still on its
  // way.
  const hasArrived = order && progressOf(order.placement, world.clock.now()).progress === 'completed';
  if (!hasArrived || !isFitting) return { success: false };
  // An unfinished answer succeeds as well but leaves the order unrated.
  if (isFeedbackComplete) order.placement.isRated = true;
  return { success: true };
}

export const feedbackFields: RootFields = {
  feedbackQuestions: () => appQuestions,
  inStoreFeedbackQuestions: () => inStoreQuestions,

  submitFeedback: ({ input }, context) => {
    // Searching the customer's own orders means that the id of somebody else's order finds
    // nothing.
    const order = context.world.orders.placedBy(signedInCustomer(context)).find(({ id }) => id === input.id);
    return rate(order, input, appQuestions, context);
  },

  submitInStoreFeedback: ({ input }, context) => {
    // Visits come from a list of their own, so the id of an app order isn't looked for here.
    const order = context.world.orders.inStoreOf(signedInCustomer(context)).find(({ id }) => id === input.id);
    return rate(order, input, inStoreQuestions, context);
  },
};
