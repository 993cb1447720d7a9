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

it('keeps the caller going when the storage is full', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('Quota exceeded');
  });
  setStoredText('flavour', 'sour');
  expect(getStoredText('flavour')).toBeNull();
  expect(warn).toHaveBeenCalledTimes(1);
});
