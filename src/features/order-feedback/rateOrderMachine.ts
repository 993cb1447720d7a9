import { assign, fromPromise, or, setup } from 'xstate';

import { noop } from '@/common/functions/functions';

/** An answer to one question. */
export interface Answer {
  questionId: string;
  responseIds: readonly string[];
}

export interface StarAnswer extends Answer {
  rating: number;
}

export interface FinalAnswer extends StarAnswer {
  /** The texts of the chosen cards. */
  selectedChips: readonly string[];
}

interface RateOrderContext {
  /** 1 to 5 stars; 0 before the first tap. */
  rating: number;
  /** In the order in which the guest chose them. */
  selectedResponseIds: readonly string[];
  /** The last tap on a star, until the order API has it. */
  unsavedStars?: StarAnswer;
  /** A tap on a star whose request has failed. It is sent again before the final answer. */
  lostStars?: StarAnswer;
  /** The final rating, from the press on the button until its outcome is known. */
  finalAnswer?: FinalAnswer;
}

type RateOrderEvent =
  | { type: 'RATE'; answer: StarAnswer }
  | { type: 'SELECT'; responseId: string; isSelected: boolean }
  | { type: 'SUBMIT'; answer: FinalAnswer };

/** Why an answer counts as not sent. */
export interface Failure {
  reason: string;
  /** Whether the answer got lost, so that the order API may have the rating. */
  isUnknown: boolean;
}

/** The result of a request. A failure is part of it, so the promise never rejects. */
type Sending<Sent> = { answer: Sent; failure?: Failure };

/** Only for the compiler: a state that sends an answer always has one. */
const noAnswer: FinalAnswer = { rating: 0, questionId: '', responseIds: [], selectedChips: [] };

const notProvided = () => Promise.reject(new Error('Not provided.'));

/**
 * Collects a guest's rating of one order. Answers are sent one after the other, so that the last tap counts; of several
 * taps during a request, only the last is sent. While the final answer is being sent, the guest can't change anything.
 */
export const rateOrderMachine = setup({
  types: { context: {} as RateOrderContext, events: {} as RateOrderEvent },
  actors: {
    saveStars: fromPromise<Sending<StarAnswer>, StarAnswer>(notProvided),
    submit: fromPromise<Sending<FinalAnswer>, FinalAnswer>(notProvided),
  },
  guards: {
    checkIfOpen: ({ context }) => context.finalAnswer === undefined,
  },
  actions: {
    onSuccess: noop,
    onFailure: (_, _params?: Failure) => {},
  },
}).createMachine({
  id: 'rate-order',
  context: { rating: 0, selectedResponseIds: [] },
  initial: 'idle',
  on: {
    RATE: {
      guard: 'checkIfOpen',
      actions: assign(({ context: { rating, selectedResponseIds }, event: { answer } }) => ({
        rating: answer.rating,
        // Five stars have their own question, so a change to or from them clears the answers.
        selectedResponseIds: (rating === 5) === (answer.rating === 5) ? selectedResponseIds : [],
        unsavedStars: answer,
        lostStars: undefined,
      })),
    },
    SELECT: {
      guard: 'checkIfOpen',
      actions: assign(({ context, event: { responseId, isSelected } }) => {
        const others = context.selectedResponseIds.filter((id) => id !== responseId);
        return { selectedResponseIds: isSelected ? [...others, responseId] : others };
      }),
    },
    SUBMIT: {
      guard: 'checkIfOpen',
      actions: assign(({ context: { unsavedStars, lostStars }, event }) => ({
        finalAnswer: event.answer,
        unsavedStars: unsavedStars ?? lostStars,
        lostStars: undefined,
      })),
    },
  },
  states: {
    idle: {
      always: [
        { guard: ({ context }) => context.unsavedStars !== undefined, target: 'savingStars' },
        { guard: ({ context }) => context.finalAnswer !== undefined, target: 'submitting' },
      ],
    },
    savingStars: {
      invoke: {
        src: 'saveStars',
        input: ({ context }) => context.unsavedStars ?? noAnswer,
        onDone: [
          // The guest has tapped another star during the request, so that one has to be sent, too.
          { guard: ({ context, event }) => context.unsavedStars !== event.output.answer, target: 'idle' },
          {
            guard: ({ event }) => event.output.failure === undefined,
            target: 'idle',
            actions: assign({ unsavedStars: undefined }),
          },
          {
            // Refused stars would only be refused again. They don't hold up the final answer.
            guard: or(['checkIfOpen', ({ event }) => event.output.failure?.isUnknown === false]),
            target: 'idle',
            actions: assign(({ event }) => ({ unsavedStars: undefined, lostStars: event.output.answer })),
          },
          {
            target: 'idle',
            actions: [
              { type: 'onFailure', params: ({ event }) => event.output.failure },
              assign(({ event }) => ({
                unsavedStars: undefined,
                lostStars: event.output.answer,
                finalAnswer: undefined,
              })),
            ],
          },
        ],
      },
    },
    submitting: {
      invoke: {
        src: 'submit',
        input: ({ context }) => context.finalAnswer ?? noAnswer,
        onDone: [
          {
            guard: ({ event }) => event.output.failure === undefined,
            target: 'submitted',
            actions: 'onSuccess',
          },
          {
            target: 'idle',
            actions: [
              { type: 'onFailure', params: ({ event }) => event.output.failure },
              assign({ finalAnswer: undefined }),
            ],
          },
        ],
      },
    },
    submitted: { type: 'final' },
  },
});
