/*
 * Builds complete SVG pictures for a few dishes, chosen by their slug. Soups differ in colours and
 * toppings and share one routine; cookies have their own. Both make a fresh canvas and a random
 * source from the slug, paint the vessel first and then work upwards, since later paint covers
 * earlier paint. The soup goes from surface to cream, oil, toppings and pepper, and the cookie
 * from body to browning, chunks and flakes.
 */
import { Canvas } from './canvas.ts';
import { deeper, lighter } from './colour.ts';
import { drawingOf } from './drawings.ts';
import { type Point, pair, pile, placed, ring, smooth } from './geometry.ts';
import { Random } from './random.ts';
import { chunk } from './shapes/chunk.ts';
import { bowl, plate } from './shapes/vessel.ts';

interface SoupLook {
  colour: string;
  cream: string;
  toppings: readonly string[];
}

const soups: Readonly<Record<string, SoupLook>> = {
  'slow-tomato-soup': { colour: '#dc4a1e', cream: '#fdf3dc', toppings: ['basil', 'sourdough-croutons'] },
  'ginger-squash-soup': { colour: '#f0a024', cream: '#fff3d0', toppings: ['pumpkin-seeds', 'cilantro'] },
};

function soup(slug: string, look: SoupLook): string {
  const canvas = new Canvas(slug);
  const rng = new Random(slug);
  bowl(canvas, '#e9e2d2');
  const { colour } = look;
  // Two half circles, because an SVG arc that ends where it starts draws nothing. The radius of
  // 392 leaves 44 of the bowl's inner disc of 436 visible as wall.
  const surface = 'M500 108A392 392 0 0 1 500 892A392 392 0 0 1 500 108z';
  canvas.fill(surface, canvas.round(lighter(colour, 0.16), colour, deeper(colour, 0.1), deeper(colour, 0.3)));
  canvas.line(surface, lighter(colour, 0.5), 4, 0.5);
  const swirl: Point[] = Array.from({ length: 20 }, (_, i) => {
    // Turns 0.62 radians per point while the reach shrinks by 12.5. The 20 points make almost two
    // rounds, from 285 down to 47.5 from the centre.
    const [turn, reach] = [i * 0.62 + 0.6, 285 - i * 12.5];
    return [500 + Math.cos(turn) * reach, 500 + Math.sin(turn) * reach];
  });
  const path = smooth(swirl, false);
  canvas.line(path, deeper(colour, 0.2), 27, 0.35, [3, 5]);
  canvas.line(path, look.cream, 21, 0.6);
  canvas.line(path, look.cream, 13);
  // Light on a thick, still surface.
  canvas.oval(380, 290, 190, canvas.haze('#fff4da', 0.34), 140);
  let oil = '';
  for (let i = 0; i < 26; i++) {
    const [turn, reach] = [rng.turn(), rng.between(120, 345)];
    oil += smooth(
      placed(
        ring(rng, rng.between(5, 17), rng.between(5, 14), 0.1, 6),
        500 + Math.cos(turn) * reach,
        500 + Math.sin(turn) * reach,
        turn,
      ),
    );
  }
  canvas.fill(oil, lighter(colour, 0.4), 0.5);
  canvas.zoomed(1.75, () => {
    look.toppings.forEach((topping, i) => {
      // A topping without a drawing is skipped. The next topping lies 44 further right and 22
      // lower, so the first is centred on 478, 500 and the second on 522, 522, and their areas
      // overlap.
      drawingOf(topping)?.(canvas, rng, { x: 478 + i * 44, y: 500 + i * 22, r: 62, angle: 0 });
    });
  });
  let pepper = '';
  for (const [x, y] of pile(rng, { x: 500, y: 500, r: 330, angle: 0 }, 52)) pepper += `M${pair(x, y)}l2 2`;
  canvas.line(pepper, '#3c1d0c', 5, 0.7);
  return canvas.toSvg(1000, 1000);
}

function cookie(slug: string): string {
  const canvas = new Canvas(slug);
  const rng = new Random(slug);
  plate(canvas, '#efe9dc');
  const shape = ring(rng, 292, 286, 0.022, 13);
  // One random ring serves the shadow, underside, body and browning, so their edges match; a new
  // ring for each would not line up.
  const at = (scale: number, dx = 0, dy = 0) => smooth(placed(shape, 500 + dx, 500 + dy, 0, scale));
  canvas.shadow(at(1), 26, 0.4);
  // The underside is moved by 4 and 10 and painted before the body, so it shows as a dark edge at
  // the lower right.
  canvas.fill(at(1, 4, 10), '#8a5220');
  canvas.fill(at(1), canvas.round('#edc07c', '#dca055', '#c5823a', '#9a5a22'));
  canvas.browned(rng, at(0.97), { x: 500, y: 500, r: 290, angle: 0 }, '#b06c28', 0.6, 52);
  canvas.browned(rng, at(0.97), { x: 500, y: 500, r: 270, angle: 0 }, '#f7d79c', 0.4, 22);
  for (const [x, y] of pile(rng, { x: 500, y: 500, r: 225, angle: 0 }, 108)) {
    // The melted puddle is wider than the chunk that goes on top of it, so a dark stain remains
    // around the chunk.
    const puddle = smooth(placed(ring(rng, 50, 40, 0.12, 8), x, y, rng.turn()));
    canvas.fill(puddle, '#6b3514', 0.5);
    chunk(canvas, rng, x, y, {
      size: 40,
      colours: ['#4a2412', '#3c1c0e'],
      rough: 0.24,
      height: 0.14,
      corners: 5,
      shine: 0.3,
    });
  }
  for (const [x, y] of pile(rng, { x: 500, y: 500, r: 235, angle: 0 }, 56)) {
    // About four in ten of the places stay empty, which breaks up the even spacing.
    if (rng.chance(0.6)) chunk(canvas, rng, x, y, { size: 9, colours: ['#ffffff'], height: 0.3 });
  }
  return canvas.toSvg(1000, 1000);
}

/** Draws the sides that have no recipe; undefined for any other dish. */
export function drawSpecial(slug: string): string | undefined {
  // The soup table is asked first. After that, any slug that ends in "cookie" gets the cookie, so
  // a new one needs no entry here.
  const look = soups[slug];
  if (look) return soup(slug, look);
  return slug.endsWith('cookie') ? cookie(slug) : undefined;
}
