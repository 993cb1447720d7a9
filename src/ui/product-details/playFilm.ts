import { noop } from '@/common/functions/functions';

/** The functions that the players of phones and browsers share. */
interface FilmPlayer {
  loop: boolean;
  currentTime: number;
  play: () => unknown;
  pause: () => void;
}

const LONGEST_LOOP_MS = 60_000;

/** Plays a film from its beginning, in a loop. After a minute, it stops at its end. */
export function playFilm(player: FilmPlayer): () => void {
  player.currentTime = 0;
  // In a browser, `play` rejects when the film is stopped before it has started.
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
