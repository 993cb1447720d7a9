import { act, renderHook } from '@testing-library/react';

import { getStoredText, removeStoredText, setStoredText, storage, useAsyncStorage } from './storage';

beforeEach(() => storage.clearAll());
afterEach(() => jest.restoreAllMocks());

it('stores a text and follows what others write under its key', async () => {
  const { result } = renderHook(() => useAsyncStorage('flavour'));
  expect(result.current[0]).toBeNull();

  act(() => result.current[1]('sweet'));
  expect(result.current[0]).toBe('sweet');
  expect(getStoredText('flavour')).toBe('sweet');

  act(() => setStoredText('flavour', ''));
  expect(result.current[0]).toBe('');
  expect(await result.current[2]()).toBe('');

  act(() => removeStoredText('flavour'));
  expect(result.current[0]).toBeNull();
});

it('remembers a text that the storage has no room for, until another window stores one', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const setItem = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('Quota exceeded');
  });
  setStoredText('flavour', 'sour');
  expect(getStoredText('flavour')).toBe('sour');
  expect(warn).toHaveBeenCalledTimes(1);
  setItem.mockRestore();
  localStorage.setItem('ostrel-order\\flavour', 'salty');
  expect(getStoredText('flavour')).toBe('salty');
});

it.each([
  ['is missing', () => jest.spyOn(window, 'localStorage', 'get').mockReturnValue(null as never)],
  [
    'refuses everything',
    () => {
      for (const method of ['getItem', 'setItem', 'removeItem'] as const) {
        jest.spyOn(Storage.prototype, method).mockImplementation(() => {
          throw new Error('Damaged');
        });
      }
    },
  ],
])('remembers texts until the app closes when the browser’s storage %s', (_, refuse) => {
  jest.spyOn(console, 'warn').mockImplementation();
  refuse();
  setStoredText('flavour', 'bitter');
  expect(getStoredText('flavour')).toBe('bitter');
  removeStoredText('flavour');
  expect(getStoredText('flavour')).toBeNull();
});
