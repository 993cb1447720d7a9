import { Phone } from '../../native-tests/bundles/phone/Phone.ts';

export interface PhoneStart {
  modules: number;
  megabytes: number;
}

/** Starts a phone's bundle in Node, and tells how much of its script runs before a text appears. */
export async function measurePhoneStart(folder: string, text: string, sandboxPort: number): Promise<PhoneStart> {
  const phone = new Phone({ folder, settings: { GRAPHQL_ENDPOINT: `http://localhost:${sandboxPort}/graphql` } });
  await phone.see(text);
  const lengths: number[] = [...phone.side.evaluated.values()];
  phone.stop();
  return { modules: lengths.length, megabytes: lengths.reduce((sum, length) => sum + length, 0) / 1024 / 1024 };
}
