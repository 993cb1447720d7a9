import { createStandInFlags } from './flagService';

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
