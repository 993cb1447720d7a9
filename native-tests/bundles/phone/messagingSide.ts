interface Surroundings {
  platform: 'android' | 'ios';
  /** Has the SDK's JavaScript hear of an event. */
  tell: (event: string, data: object) => void;
  /** The push whose tap has opened the app. */
  push?: object;
}

type Answer = (error: string | null, result?: unknown) => void;

/** The native side of the messaging service's SDK. It answers as the sources do that the package brings for each phone. */
export function createMessagingSide({ platform, tell, push }: Surroundings) {
  let customer: string | undefined;
  const answers = {
    initialize() {
      if (push) tell('pushNotificationEvent', push);
    },
    getInitialPushPayload: (answer: Answer) => answer(null, platform === 'ios' ? '' : (push ?? null)),
    changeUser(id: string) {
      customer = id;
    },
    getUserId: (answer: Answer) => (customer ? answer(null, customer) : answer('User ID not found.')),
    wipeData() {
      customer = undefined;
    },
  };
  const calls: string[] = [];
  const module = new Proxy(answers as Record<string, (...details: never[]) => void>, {
    get:
      (own, name: string) =>
      (...details: never[]) => {
        calls.push(`${name} ${JSON.stringify(details)}`);
        own[name]?.(...details);
      },
  });
  return { module, /** What the SDK's JavaScript has asked for, in its order. */ calls };
}
