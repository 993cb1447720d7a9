import { removeStoredText } from '@/device/storage/storage';

const mockKeychain = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, text: string) => void mockKeychain.set(key, text),
  deleteItemAsync: async (key: string) => void mockKeychain.delete(key),
}));

/** By the bare name, Jest would find the browser's file. */
const { secureStorage } = jest.requireActual<typeof import('./secureStorage')>('./secureStorage.ts');

it('does not take what an earlier installation left on the phone', async () => {
  await secureStorage.write('KEY', 'hush');
  expect(await secureStorage.read('KEY')).toBe('hush');

  removeStoredText('KEY_IS_STORED');
  expect(mockKeychain.get('KEY')).toBe('hush');
  expect(await secureStorage.read('KEY')).toBeNull();
});
