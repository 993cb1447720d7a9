import { playFilm } from './playFilm';

it('loops for a minute from each start, and then stops', () => {
  jest.useFakeTimers();
  const player = { loop: true, currentTime: 3, play: jest.fn(), pause: jest.fn() };
  const leave = playFilm(player);
  expect([player.currentTime, player.play.mock.calls.length]).toEqual([0, 1]);
  jest.advanceTimersByTime(59_999);
  leave();
  expect([player.loop, player.pause.mock.calls.length]).toEqual([true, 1]);

  playFilm(player);
  jest.advanceTimersByTime(59_999);
  expect(player.loop).toBe(true);
  jest.advanceTimersByTime(1);
  expect([player.loop, player.pause.mock.calls.length]).toEqual([false, 1]);
});
