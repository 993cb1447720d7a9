/*
 * Starts the real state machine with each of its actors replaced by a promise that the test
 * settles by hand. Each request that the machine makes joins a queue; answer and fail take the
 * oldest of a kind from it, settle it and wait until the machine has reacted. Calls of the
 * navigation and event actions are only noted by name. A test can begin with the opening steps, or
 * after them with a context of its own.
 */
import { Client } from 'urql';
import { createActor, fromPromise } from 'xstate';

import type { LocationSearchContext, LocationSearchInput } from '../machine/LocationSearchContext';
import { locationSearchActors } from '../machine/locationSearchActors';
import { locationSearchMachine } from '../machine/locationSearchMachine';

type ActorName = keyof typeof locationSearchActors;

interface Question {
  actor: ActorName;
  input: unknown;
  resolve: (output: unknown) => void;
  reject: (error: Error) => void;
}

interface Options {
  input?: Partial<LocationSearchInput>;
  /** Starts the search with this context, after its opening steps. */
  context?: Partial<LocationSearchContext>;
  isSignedIn?: boolean;
}

/**
 * One resting state for each part of the machine that runs in parallel.
 */
const atRest = {
  search: 'idle',
  recentAndNearby: 'loaded',
  opening: 'idle',
  delivery: { searching: 'idle' },
} as const;

/** Runs a search without a screen and without services. The test answers the requests and reads the actions. */
export function startLocationSearch({ input, context, isSignedIn = false }: Options = {}) {
  const questions: Question[] = [];
  const actions: string[] = [];

  // The promise stays pending until the test calls the resolve or reject that is stored with the
  // question.
  const ask = (actor: ActorName) =>
    fromPromise(({ input }) => new Promise((resolve, reject) => questions.push({ actor, input, resolve, reject })));
  const actorNames = Object.keys(locationSearchActors) as ActorName[];
  // Picks actions by name: onSearchByAreaError and navigateToLocation are replaced by a note,
  // while the others keep their own implementation, which the machine needs to update its context.
  const actionNames = Object.keys(locationSearchMachine.implementations.actions).filter((name) =>
    /^(on|navigate)[A-Z]/.test(name),
  );
  const machine = locationSearchMachine.provide({
    actors: Object.fromEntries(actorNames.map((name) => [name, ask(name)])) as typeof locationSearchActors,
    delays: { pauseInTyping: 0 },
    guards: { checkIfSignedIn: () => isSignedIn },
    actions: Object.fromEntries(actionNames.map((name) => [name, () => actions.push(name)])),
  });

  // Without exchanges it sends nothing. The input merely requires a client.
  const client = new Client({ url: 'http://order.example', exchanges: [], preferGetMethod: false });
  const allInput: LocationSearchInput = {
    client,
    shouldUseRadarForPickup: false,
    shouldUseRadarForDelivery: false,
    baseLocationRadiusConfig: { SMALLEST: 3, SMALL: 7, MEDIUM: 15, LARGE: 40, XLARGE: 200 },
    ...input,
  };
  // This actor is never started. It only computes the context that the machine derives from the
  // input, as a base for the test's changes.
  const first = createActor(machine, { input: allInput }).getSnapshot();
  // Without a context this is undefined, and the search goes through its opening steps.
  const snapshot = context && machine.resolveState({ value: atRest, context: { ...first.context, ...context } });
  const search = createActor(machine, { input: allInput, snapshot }).start();

  function take(actor: ActorName): Question {
    const index = questions.findIndex((question) => question.actor === actor);
    // Removes the question as well, so a second answer goes to the next request of that kind.
    const [question] = index < 0 ? [] : questions.splice(index, 1);
    if (!question) throw new Error(`Nobody waits for ${actor}.`);
    return question;
  }
  // A timer fires after the pending promise callbacks, so the machine has handled the result
  // before the test goes on.
  const settle = () => new Promise((resolve) => setTimeout(resolve));

  return {
    search,
    /** The actions that the search has called, in order. */
    actions,
    /** Lists the requests that wait for an answer, in order. */
    getWaiting: () => questions.map(({ actor }) => actor),
    /** Answers the oldest request of a kind, and gives its input. */
    async answer(actor: ActorName, output?: unknown) {
      const question = take(actor);
      question.resolve(output);
      await settle();
      return question.input;
    },
    async fail(actor: ActorName) {
      take(actor).reject(new Error('Lost'));
      await settle();
    },
  };
}
