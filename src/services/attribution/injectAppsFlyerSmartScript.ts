import { createRecorder } from '@/services/outside/createRecorder';

/** Loads the script that notes by which advertisement a guest came. Nothing waits for it. */
export const injectAppsFlyerSmartScript: () => Promise<void> = createRecorder('AppsFlyer')('loadSmartScript');
