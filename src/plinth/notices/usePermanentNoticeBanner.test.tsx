/*
 * Checks the hook that ties a notice to a condition. Each step renders it again with other props
 * and reads the provider's stack, so the steps build on each other.
 */
import { act, renderHook } from '@testing-library/react';

import { NoticeBannersStackProvider, useNoticeBannersStack } from './NoticeBannersStackProvider';
import { usePermanentNoticeBanner } from './usePermanentNoticeBanner';

it('shows one notice for an id, as long as there is something to say', () => {
  const { result, rerender } = renderHook(
    ({ show, text }) => {
      // Two callers with the same id stand for two parts of a page that report the same thing.
      // Only one notice may result.
      const { dismiss } = usePermanentNoticeBanner(show, text, 'late');
      usePermanentNoticeBanner(show, text, 'late');
      return { dismiss, notices: useNoticeBannersStack() };
    },
    { wrapper: NoticeBannersStackProvider, initialProps: { show: false, text: 'Late' } },
  );
  const getTexts = () => result.current.notices.map(({ text }) => text);
  expect(getTexts()).toEqual([]);
  rerender({ show: true, text: 'Late' });
  expect(result.current.notices).toMatchObject([{ id: 'late', palette: 'success', autoHideTimeout: 'never' }]);
  rerender({ show: true, text: 'Later' });
  expect(getTexts()).toEqual(['Later']);
  act(() => result.current.dismiss('late'));
  expect(getTexts()).toEqual([]);
  // The changed text brings the dismissed notice back, and `show` turning false removes it.
  rerender({ show: true, text: 'Late' });
  rerender({ show: false, text: 'Late' });
  expect(getTexts()).toEqual([]);
});
