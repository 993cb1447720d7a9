import { createLaunchDarklyFlags } from './flagService';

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
