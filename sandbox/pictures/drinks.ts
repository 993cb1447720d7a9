/*
 * Draws a drink in a tall glass seen from the side. A table gives the colour of a drink and the
 * things that float in it, which are functions that paint themselves around a given point. The
 * glass is built from back to front: shadow, wall, liquid, floating pieces, a tint over them, the
 * surface, the rim, a garnish and reflections. This order gives the depth, and the pieces share
 * one generator, so their order also affects their random shapes.
 */
import { Canvas } from './canvas.ts';
import { deeper, lighter } from './colour.ts';
import { drawingOf } from './drawings.ts';
import { type Point, pair, placed, points, ring, rounded, smooth } from './geometry.ts';
import { Random } from './random.ts';
import { disc } from './shapes/disc.ts';
import { piece } from './shapes/piece.ts';

/** Something that floats in a drink of the given colour. */
type Floating = (canvas: Canvas, rng: Random, x: number, y: number, colour: string) => void;

const ice: Floating = (canvas, rng, x, y, colour) => {
  const size = 122 * rng.vary(0.1);
  const angle = rng.turn();
  // Builds the same turned square at different scales, so the dark edge, the body and the bright
  // core stay parallel.
  const path = (scale: number) =>
    rounded(placed(points('-1 -1, 1 -.95, .96 1, -1 .96'), x, y, angle, size * scale), 24);
  canvas.fill(path(1.03), deeper(colour, 0.25), 0.35);
  canvas.fill(path(1), canvas.lit('#ffffff', lighter(colour, 0.5), lighter(colour, 0.2)), 0.62);
  canvas.fill(path(0.72), canvas.lit(lighter(colour, 0.15), '#ffffff'), 0.4);
  const edge = placed(points('-.82 .5, -.84 -.82, .5 -.84'), x, y, angle, size);
  canvas.line(edge.map((point, i) => `${i ? 'L' : 'M'}${pair(...point)}`).join(''), '#ffffff', 7, 0.75);
};

/**
 * Makes a painter for a slice from the colours of its rim and flesh. It ignores the colour of the
 * drink, unlike ice, which is tinted by it.
 */
function citrus(rim: string, flesh: string): Floating {
  return (canvas, rng, x, y) =>
    disc(canvas, rng, x, y, {
      size: 152,
      rim,
      rimWidth: 0.07,
      flesh: ['#fffbe6', lighter(flesh, 0.3), flesh, flesh, '#fffbe6'],
      detail: (cx, cy, angle, size) => {
        let spokes = '';
        // Nine spokes, 0.698 radians or about 40 degrees apart, go once round the slice. They stop
        // at 0.86 of its size, short of the rim.
        for (let i = 0; i < 9; i++) {
          const [cos, sin] = [Math.cos(angle + i * 0.698), Math.sin(angle + i * 0.698)];
          spokes += `M${pair(cx, cy)}l${pair(cos * size * 0.86, sin * size * 0.86)}`;
        }
        canvas.line(spokes, '#fffbe6', 6, 0.95);
      },
    });
}

/** Takes a little of an ingredient that already has a drawing. */
function some(slug: string, r: number): Floating {
  // Ingredient drawings are made for the scale of a dish, so the group moves the origin to the
  // target and enlarges them 2.7 times. The radius is counted before that: 44 comes out at about
  // 119. The closing tag must follow even if the slug has no drawing, or the rest of the picture
  // would land inside the group.
  return (canvas, rng, x, y) => {
    canvas.add(`<g transform="translate(${pair(x, y)}) scale(2.7)">`);
    drawingOf(slug)?.(canvas, rng, { x: 0, y: 0, r, angle: 0.4 });
    canvas.add('</g>');
  };
}

const peach: Floating = (canvas, rng, x, y) =>
  piece(canvas, rng, x, y, rng.spread(0.9), {
    shape: points('-1 .1, -.62 -.34, 0 -.52, .62 -.34, 1 .1, .5 .16, 0 .08, -.5 .16'),
    size: 160,
    colours: ['#fbb03c'],
    // Points passed through at use the same units as the shape, so these strokes follow its
    // outline: -.94 .06 lies just inside the tip at -1 .1.
    detail: (at, _colour, size) => {
      const stroke = (text: string, colour: string, width: number) =>
        canvas.line(smooth(at(points(text)), false), colour, size * width, 0.8);
      stroke('-.94 .06, -.62 -.34, 0 -.52, .62 -.34, .94 .06', '#d9482a', 0.09);
      stroke('-.46 .12, 0 .05, .46 .12', '#d8381e', 0.1);
      stroke('-.5 -.16, 0 -.28, .4 -.2', '#ffe2a0', 0.07);
    },
  });

const raspberry: Floating = (canvas, rng, x, y) =>
  piece(canvas, rng, x, y, rng.turn(), {
    shape: ring(rng, 1, 0.86, 0.03, 9),
    size: 84,
    colours: ['#d81f4a', '#c4143e'],
    // Draws the beads as strokes just 0.1 long, so their size comes from the line width. The same
    // dots are painted three times, ever thinner: at a size of 84 the widths are about 35, 29 and
    // 8, for shade, flesh and shine.
    detail: (at, tint, size) => {
      const rim = Array.from({ length: 9 }, (_, i): Point => [Math.cos(i * 0.698) * 0.66, Math.sin(i * 0.698) * 0.56]);
      const beads = at([...rim, [0.2, 0.05], [-0.2, -0.05]]);
      const dots = beads.map((bead) => `M${pair(...bead)}h.1`).join('');
      canvas.line(dots, deeper(tint, 0.3), size * 0.42, 0.8, [2, 3]);
      canvas.line(dots, lighter(tint, 0.15), size * 0.34);
      canvas.line(dots, '#ffd5dc', size * 0.09, 0.8, [-5, -6]);
    },
  });

interface DrinkLook {
  colour: string;
  /** What floats in the drink, from the surface down. Ice fills up the rest. The first fruit also sits on the rim. */
  floating: readonly Floating[];
  sparkling?: boolean;
}

const lemon = citrus('#f3cf2c', '#fbe88a');
const lime = citrus('#6ea32c', '#cfe48a');
const orange = citrus('#f08a1a', '#fdb851');
const mint = some('mint', 44);
const cucumber = some('cucumber', 24);

const drinks: Readonly<Record<string, DrinkLook>> = {
  'hibiscus-cooler': { colour: '#b3123c', floating: [ice, ice, orange, mint] },
  'cloudy-lemonade': { colour: '#f9e98c', floating: [lemon, ice, lemon] },
  'cucumber-lime-water': { colour: '#dcebd0', floating: [cucumber, ice, lime, cucumber] },
  'iced-green-tea': { colour: '#b9c050', floating: [ice, ice, lime, mint] },
  'peach-black-tea': { colour: '#b05a1c', floating: [peach, ice, peach, peach] },
  'raspberry-fizz': { colour: '#dc3a5e', floating: [raspberry, ice, raspberry, mint, raspberry], sparkling: true },
  'sparkling-water': { colour: '#d5e6ea', floating: [lemon, ice, lemon], sparkling: true },
};

/**
 * Stands in for a slug that is missing from the table, so that an unknown drink still gets a
 * picture.
 */
const plain: DrinkLook = { colour: '#e3c06a', floating: [ice, ice, lemon] };

/** The glass is a little narrower at its foot. */
const outline = 'M300 180L344 824Q347 852 376 852H624Q653 852 656 824L700 180Q500 216 300 180z';
const content = 'M321 292L357 796Q359 820 384 820H616Q641 820 643 796L679 292Q500 324 321 292z';

/** Where ice and fruit show, from the surface down. */
const places: readonly Point[] = points('425 362, 575 372, 500 490, 592 598, 420 620');

function bubbles(canvas: Canvas, rng: Random): void {
  for (let i = 0; i < 46; i++) {
    const [x, y, r] = [rng.between(350, 650), rng.between(310, 800), rng.between(2.5, 7)];
    canvas.oval(x, y, r, canvas.lit('#ffffff', '#dfeaea'));
    canvas.oval(x + 1, y + 1, r * 0.7, canvas.haze('#7f9aa0', 0.4));
  }
}

/** Draws a tall glass from the side, at its true size beside a plate. From above it would look like a bowl. */
export function drawDrink(slug: string): string {
  const canvas = new Canvas(slug);
  const rng = new Random(slug);
  const { colour, floating, sparkling } = drinks[slug] ?? plain;
  // Moves and scales the group first, then lets the piece paint around 0, 0. The piece can thus
  // keep its own measures wherever it is used.
  const put = (what: Floating, [x, y]: Point, size: number) => {
    canvas.add(`<g transform="translate(${x} ${y}) scale(${size})">`);
    what(canvas, rng, 0, 0, colour);
    canvas.add('</g>');
  };
  // Compares by identity, so ice must stay one shared function. Ice, ice, orange, mint gives
  // orange; a drink with nothing but ice leaves the rim bare.
  const [garnish] = floating.filter((what) => what !== ice);

  // Light that went through the drink colours the shadow of the glass.
  canvas.oval(560, 846, 250, canvas.haze(deeper(colour, 0.4), 0.6, 0.3), 34);
  canvas.fill(outline, canvas.lit('#ffffff', '#eef3f0', '#d3ddd9'), 0.75);
  canvas.fill(content, canvas.lit(lighter(colour, 0.3), colour, deeper(colour, 0.16)));
  canvas.inside(content, () => {
    places.forEach((place, i) => {
      // There are five places. A list of three gets ice in the last two, and entries beyond the
      // fifth are not shown.
      put(floating[i] ?? ice, place, 0.56);
    });
    if (sparkling) bubbles(canvas, rng);
  });
  // Ice and fruit take on the colour of the drink.
  canvas.fill(content, canvas.lit(colour, lighter(colour, 0.2), deeper(colour, 0.2)), 0.22);
  // The surface comes after the tint and hides the tops of pieces that reach above it.
  canvas.oval(500, 292, 179, canvas.lit(lighter(colour, 0.6), lighter(colour, 0.25), colour), 24);

  canvas.line('M300 180A200 30 0 0 1 700 180A200 30 0 0 1 300 180z', '#c3cfca', 9, 0.9);
  canvas.line('M300 180A200 30 0 0 1 700 180A200 30 0 0 1 300 180z', '#ffffff', 5);
  // Painted after the rim, so that the fruit sits over the edge of the glass. It is a second,
  // freshly drawn piece with random details of its own, not a copy of the floating one.
  if (garnish) put(garnish, [664, 172], 0.58);
  // Reflections on the wall of the glass.
  canvas.line('M344 330L374 740', '#ffffff', 15, 0.6);
  canvas.line('M652 420L634 700', '#ffffff', 8, 0.45);
  canvas.line('M372 838H628', '#ffffff', 7, 0.8);
  return canvas.toSvg(1000, 1000);
}
