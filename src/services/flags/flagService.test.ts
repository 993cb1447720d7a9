import { createLaunchDarklyFlags, createStandInFlags } from './flagService';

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

const createClient = (allFlags: () => object) => ({
  on: jest.fn(),
  identify: jest.fn(async () => {}),
  allFlags,
  track: jest.fn(),
  close: jest.fn(async () => {}),
});

it('asks once for each person and follows what the service changes', async () => {
  let served = { rail: 'guests' };
  const client = createClient(() => served);
  const service = createLaunchDarklyFlags('key', async () => client);
  await Promise.all([service.identify({}), service.identify({})]);
  await service.identify({ id: 'c1', email: 'ada@ostrel.example' });
  expect(client.identify.mock.calls).toEqual([
    [{ kind: 'user', anonymous: true }, { timeout: 2 }],
    [{ kind: 'user', key: 'c1', email: 'ada@ostrel.example' }, { timeout: 2 }],
  ]);
  expect(service.getFlags()).toEqual({ rail: 'guests' });

  const onChange = jest.fn();
  service.subscribe(onChange);
  served = { rail: 'all' };
  const [event, hearOfChange] = client.on.mock.calls[0];
  hearOfChange();
  expect([event, onChange.mock.calls.length, service.getFlags()]).toEqual(['change', 1, served]);
});

it('takes late flags after a failure, but asks for the next person with a new client', async () => {
  const stuck = createClient(() => ({ rail: 'guests' }));
  stuck.identify.mockRejectedValue(new Error('identify timed out'));
  const clients = [stuck, createClient(() => ({ rail: 'customers' }))];
  const service = createLaunchDarklyFlags('key', async () => clients.shift() ?? stuck);
  const [failure] = await Promise.allSettled([service.identify({})]);
  expect(failure.status).toBe('rejected');
  const [, hearOfChange] = stuck.on.mock.calls[0];
  hearOfChange();
  expect(service.getFlags()).toEqual({ rail: 'guests' });

  await service.identify({ id: 'c1' });
  expect(stuck.close).toHaveBeenCalled();
  hearOfChange();
  expect(service.getFlags()).toEqual({ rail: 'customers' });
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
