import { createRecorder } from '@/services/outside/recorder';

/** Loads the pixel. Nothing waits for it. */
export const addSnapPixelScript: () => Promise<void> = createRecorder('Snap')('loadScript');
