import { noop } from '@/common/functions/functions';

/** What the phone's player and the browser's have in common. */
interface FilmPlayer {
  loop: boolean;
  currentTime: number;
  play: () => unknown;
  pause: () => void;
}

const LONGEST_LOOP_MS = 60_000;

/** Plays a film from its beginning, again and again. After a minute, the pass that is running is the last. */
export function playFilm(player: FilmPlayer): () => void {
  player.currentTime = 0;
  // A browser turns a film down that is stopped before it has begun.
  Promise.resolve(player.play()).catch(noop);
  const timer = setTimeout(() => {
    player.loop = false;
  }, LONGEST_LOOP_MS);
  return () => {
    clearTimeout(timer);
    player.loop = true;
    player.pause();
  };
}
