import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';

import { GlobalAppStateProvider } from '@/domain/app-state/globalAppState';

import { useCartMachine, useInitCartMachine } from './useCartMachine';

function Machines({ children }: PropsWithChildren) {
  const cartMachineRef = useInitCartMachine();
  return <GlobalAppStateProvider machines={{ cartMachineRef }}>{children}</GlobalAppStateProvider>;
}

it('keeps the controls locked until the last change has settled, also one that fails', async () => {
  const { result } = renderHook(useCartMachine, { wrapper: Machines });
  const isLocked = () => result.current.shouldDisableCartControls;
  const [first, second] = [Promise.withResolvers<string>(), Promise.withResolvers<string>()];
  const remove = ({ promise }: typeof first) => result.current.executeCartMutation(() => promise, 'remove-line-item');

  await act(async () => {
    const answers = [remove(first), remove(second)];
    first.reject(new Error('Lost'));
    await expect(answers[0]).rejects.toThrow('Lost');
  });
  expect(isLocked()).toBe(true);
  expect(result.current.pendingCartMutations).toEqual(['remove-line-item']);

  await act(async () => second.resolve('removed'));
  expect(isLocked()).toBe(false);
});

it('counts how often each bag was looked at', () => {
  const { result } = renderHook(useCartMachine, { wrapper: Machines });
  for (const cartId of ['1', '2', '1']) act(() => result.current.registerCartView(cartId));
  expect(result.current.cartViewCounts).toEqual({ 1: 2, 2: 1 });
});
