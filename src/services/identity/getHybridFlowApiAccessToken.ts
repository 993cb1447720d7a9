import { config } from './config';
import { storedSecrets } from './storedSecrets';

export async function getHybridFlowApiAccessToken(): Promise<string | undefined> {
  return (await storedSecrets.read(config.hybridFlowAccessTokenStorageKey)) ?? undefined;
}
