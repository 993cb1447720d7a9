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

it('asks once for each person and follows what the service changes', async () => {
  let served = { rail: 'guests' };
  const client = { on: jest.fn(), identify: jest.fn(async () => {}), allFlags: () => served, track: jest.fn() };
  const service = createLaunchDarklyFlags('key', async () => client);
  await Promise.all([service.identify({}), service.identify({})]);
  await service.identify({ id: 'c1', email: 'ada@ostrel.example' });
  expect(client.identify.mock.calls).toEqual([
    [{ kind: 'user', anonymous: true }],
    [{ kind: 'user', key: 'c1', email: 'ada@ostrel.example' }],
  ]);
  expect(service.getFlags()).toEqual({ rail: 'guests' });

  const onChange = jest.fn();
  service.subscribe(onChange);
  served = { rail: 'all' };
  const [event, hearOfChange] = client.on.mock.calls[0];
  hearOfChange();
  expect([event, onChange.mock.calls.length, service.getFlags()]).toEqual(['change', 1, served]);
});
