/*
 * Paints the round things that food lies in or on. The bowl, plate and board are centred on 500,
 * 500 and start with a soft dark ground, while the pot goes wherever its spot says. Each is a
 * stack of discs from large to small, so the order of the calls matters: a larger disc painted
 * later would hide the ones before it. In the glazed ones the inner discs run from dark to light,
 * opposite to the outer ones, which makes the middle look sunken.
 */
import type { Canvas } from '../canvas.ts';
import { deeper, lighter } from '../colour.ts';
import { pair, type Spot } from '../geometry.ts';

/**
 * The extra text follows the closing quote of the fill directly, so it has to begin with a space.
 */
const circle = (r: number, fill: string, extra = '') => `<circle cx="500" cy="500" r="${r}" fill="${fill}"${extra}/>`;

function ground(canvas: Canvas, r: number): void {
  const paint = canvas.haze('#2a2010', 0.5, 0.86);
  canvas.oval(506, 514, r * 1.05, paint);
}

/** Draws a deep bowl. The food lies within a radius of about 410. */
export function bowl(canvas: Canvas, glaze: string): void {
  ground(canvas, 460);
  canvas.add(circle(460, canvas.lit(lighter(glaze, 0.3), glaze, deeper(glaze, 0.26))));
  canvas.add(circle(452, canvas.lit(lighter(glaze, 0.9), lighter(glaze, 0.4), deeper(glaze, 0.06))));
  // The wall near the light lies in the shadow of the rim; the far wall catches the light.
  canvas.add(circle(436, canvas.lit(deeper(glaze, 0.3), deeper(glaze, 0.14), lighter(glaze, 0.5))));
}

export function plate(canvas: Canvas, glaze: string): void {
  ground(canvas, 460);
  canvas.add(circle(460, canvas.lit(lighter(glaze, 0.5), glaze, deeper(glaze, 0.2))));
  canvas.add(circle(454, canvas.lit(lighter(glaze, 0.9), lighter(glaze, 0.3), deeper(glaze, 0.05))));
  canvas.add(circle(402, canvas.lit(deeper(glaze, 0.16), glaze, lighter(glaze, 0.8))));
  canvas.add(circle(394, canvas.lit(deeper(glaze, 0.04), lighter(glaze, 0.3), lighter(glaze, 0.5))));
}

/** A round wooden board. */
export function board(canvas: Canvas): void {
  ground(canvas, 460);
  canvas.add(circle(460, canvas.lit('#b98250', '#9a6638', '#6f4422'), ' transform="translate(3 6)"'));
  canvas.add(circle(457, canvas.lit('#e3b880', '#d3a268', '#bd8a50')));
  let grain = '';
  for (let y = 70; y < 940; y += 17) {
    // Half the chord of a circle of radius 447 at this height, so the grain ends inside the
    // board's 457 disc. The rows run from 70 to 937, at most 437 from the centre, which keeps the
    // root real. At 70 it is about 122.
    const half = Math.sqrt(447 ** 2 - (y - 500) ** 2);
    // Moves the two control points in opposite directions by up to 13, which bends the line while
    // its ends stay on the chord.
    const sway = Math.sin(y * 0.021) * 13;
    const [from, to] = [pair(500 - half, y), pair(500 + half, y)];
    grain += `M${from}C${pair(400 - sway, y + sway)} ${pair(600 + sway, y - sway)} ${to}`;
  }
  canvas.line(grain, '#8f5a2c', 3.5, 0.26);
  canvas.line(grain, '#fbe0b4', 2, 0.35, [0, 6]);
  canvas.add(`<circle cx="500" cy="500" r="452" fill="none" stroke="#f3d3a4" stroke-width="4" stroke-opacity=".5"/>`);
}

/** A small dish that stands among other things. */
export function pot(canvas: Canvas, { x, y, r }: Spot): void {
  canvas.seat(x, y, r * 0.98, 0.5);
  const glaze = '#8fa297';
  // Shares of the radius, largest first: a radius of 60 gives 60, 58.2 and 54.6, and the thin
  // rings left over form the rim.
  for (const [share, paint] of [
    [1, canvas.lit(lighter(glaze, 0.5), glaze, deeper(glaze, 0.3))],
    [0.97, canvas.lit(lighter(glaze, 0.8), lighter(glaze, 0.3), glaze)],
    [0.91, canvas.lit(deeper(glaze, 0.35), glaze, lighter(glaze, 0.4))],
  ] as const) {
    canvas.oval(x, y, r * share, paint);
  }
}
