import { Platform } from 'react-native';

import { noop } from '@/common/functions/functions';

import { createLaunchDarklyFlags, createStandInFlags, type FlagService } from './flagService';

const service = createStandInFlags({
  everyone: { rail: 'all', banner: true },
  guests: { rail: 'guests' },
  customers: { rail: 'customers' },
  people: { 'ada@ostrel.example': { rail: 'ada' }, c7: { rail: 'seven' } },
});

it.each([
  [{}, 'guests'],
  [{ id: 'c1', email: 'bo@ostrel.example' }, 'customers'],
  [{ id: 'c2', email: 'ada@ostrel.example' }, 'ada'],
  [{ id: 'c7' }, 'seven'],
])('serves %j the values of the narrowest group', async (context, rail) => {
  const onChange = jest.fn();
  const unsubscribe = service.subscribe(onChange);
  await service.identify(context);
  unsubscribe();
  await service.identify({});
  expect(onChange).toHaveBeenCalledTimes(1);

  await service.identify(context);
  expect(service.getFlags()).toEqual({ rail, banner: true });
});

describe('with the company’s own client', () => {
  /** The people whose flags were asked for, each with a function that answers. */
  let requests: [person: string, answer: (rail: string) => Promise<void>][];

  /** Plays the connection over which the company sends flags. */
  class FakeRequest {
    static readonly LOADING = 3;
    readonly readyState = 3;
    readonly status = 200;
    responseText = '';
    person = '';
    onprogress = noop;
    setRequestHeader = noop;
    abort = noop;
    open(_method: string, url: string): void {
      this.person = JSON.parse(Buffer.from(url.split('/').at(-1) ?? '', 'base64url').toString()).email ?? 'guest';
    }
    send(): void {
      const answer = async (rail: string) => {
        this.responseText += `event: put\ndata: ${JSON.stringify({ rail: { value: rail } })}\n\n`;
        this.onprogress();
        await jest.advanceTimersByTimeAsync(0);
      };
      requests.push([this.person, answer]);
    }
  }

  async function openClient(mobileKey: string) {
    Object.assign(Platform, { constants: {} });
    const { AutoEnvAttributes, ReactNativeLDClient } = jest.requireActual<
      typeof import('@launchdarkly/react-native-client-sdk')
    >('@launchdarkly/react-native-client-sdk');
    const storage = { get: async () => null, set: async () => {}, clear: async () => {} };
    const logger = { error: noop, warn: noop, info: noop, debug: noop };
    return new ReactNativeLDClient(mobileKey, AutoEnvAttributes.Disabled, { storage, logger, sendEvents: false });
  }

  const ada = { id: 'c1', email: 'ada' };
  const bo = { id: 'c2', email: 'bo' };
  const { XMLHttpRequest } = globalThis;

  beforeEach(() => {
    jest.useFakeTimers();
    requests = [];
    Object.assign(globalThis, { XMLHttpRequest: FakeRequest });
  });

  afterEach(() => {
    jest.useRealTimers();
    Object.assign(globalThis, { XMLHttpRequest });
  });

  /** Returns the outcome, which is there after two seconds at the latest. */
  async function identify(service: FlagService, person: object, rail?: string) {
    const outcome = Promise.allSettled([service.identify(person), service.identify(person)]);
    await jest.advanceTimersByTimeAsync(10);
    if (rail) await requests.at(-1)?.[1](rail);
    else await jest.advanceTimersByTimeAsync(2000);
    return (await outcome)[0].status;
  }

  it('asks once for each person and follows what the service changes', async () => {
    const service = createLaunchDarklyFlags('key', openClient);
    expect(await identify(service, {}, 'guests')).toBe('fulfilled');
    expect(service.getFlags()).toEqual({ rail: 'guests' });
    await identify(service, ada, 'ada');
    expect(requests.map(([person]) => person)).toEqual(['guest', 'ada']);

    const onChange = jest.fn();
    service.subscribe(onChange);
    await requests[1]?.[1]('all');
    expect(onChange).toHaveBeenCalledTimes(1);
    expect(service.getFlags()).toEqual({ rail: 'all' });
  });

  it('serves nobody the last person’s flags when the service is silent, and takes late ones', async () => {
    const service = createLaunchDarklyFlags('key', openClient);
    await identify(service, ada, 'ada');
    expect(await identify(service, {})).toBe('rejected');
    expect(service.getFlags()).toEqual({});

    await identify(service, bo);
    for (const [person, answer] of requests) await answer(`late for ${person}`);
    expect(service.getFlags()).toEqual({ rail: 'late for bo' });
  });
});

it.each([
  ['the sandbox', true, undefined],
  ['a real order API', undefined, 'https://api.ostrel.example/graphql'],
])('beside %s, serves the debug menu: %s', (_, isServed, GRAPHQL_ENDPOINT) => {
  jest.isolateModules(() => {
    jest.doMock('@/common/settings/getEnvVars', () => ({ getEnvVars: () => ({ GRAPHQL_ENDPOINT }) }));
    const { flagService } = jest.requireActual<typeof import('./flagService')>('./flagService');
    expect(flagService.getFlags()['permanent-debug-menu-enabled']).toBe(isServed);
  });
});
