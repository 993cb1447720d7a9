import { createRecorder } from '@/services/outside/listeningServices';

/** Loads the consent manager, which asks guests what data the app may share. The app doesn't wait for it. */
export const loadOneTrust: () => Promise<void> = createRecorder('OneTrust')('load');
