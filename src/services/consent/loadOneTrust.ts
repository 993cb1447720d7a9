import { createRecorder } from '@/services/outside/listeningServices';

/** Loads the consent manager, which asks guests what the app may tell others about them. Nothing waits for it. */
export const loadOneTrust: () => Promise<void> = createRecorder('OneTrust')('load');
