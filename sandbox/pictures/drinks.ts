import { Canvas } from './canvas.ts';
import { deeper, lighter } from './colour.ts';
import { citrus, type Floating, ice, peach, raspberry, some } from './floating.ts';
import { type Point, points } from './geometry.ts';
import { Random } from './random.ts';

interface DrinkLook {
  colour: string;
  /** From the surface down; ice fills up whatever is left. The first that is no ice sits on the rim, too. */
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

const plain: DrinkLook = { colour: '#e3c06a', floating: [ice, ice, lemon] };

/** Sides that come together a little towards the ground. */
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

/** A tall glass from the side, beside which a plate is as large as it should be. From above it would pass for a bowl. */
export function drawDrink(slug: string): string {
  const canvas = new Canvas(slug);
  const rng = new Random(slug);
  const { colour, floating, sparkling } = drinks[slug] ?? plain;
  const put = (what: Floating, [x, y]: Point, size: number) => {
    canvas.add(`<g transform="translate(${x} ${y}) scale(${size})">`);
    what(canvas, rng, 0, 0, colour);
    canvas.add('</g>');
  };
  const [garnish] = floating.filter((what) => what !== ice);

  // Light that went through the drink colours the shadow of the glass.
  canvas.oval(560, 846, 250, canvas.haze(deeper(colour, 0.4), 0.6, 0.3), 34);
  canvas.fill(outline, canvas.lit('#ffffff', '#eef3f0', '#d3ddd9'), 0.75);
  canvas.fill(content, canvas.lit(lighter(colour, 0.3), colour, deeper(colour, 0.16)));
  canvas.inside(content, () => {
    places.forEach((place, i) => {
      put(floating[i] ?? ice, place, 0.56);
    });
    if (sparkling) bubbles(canvas, rng);
  });
  // What lies in a drink takes on its colour.
  canvas.fill(content, canvas.lit(colour, lighter(colour, 0.2), deeper(colour, 0.2)), 0.22);
  canvas.oval(500, 292, 179, canvas.lit(lighter(colour, 0.6), lighter(colour, 0.25), colour), 24);

  canvas.line('M300 180A200 30 0 0 1 700 180A200 30 0 0 1 300 180z', '#c3cfca', 9, 0.9);
  canvas.line('M300 180A200 30 0 0 1 700 180A200 30 0 0 1 300 180z', '#ffffff', 5);
  if (garnish) put(garnish, [664, 172], 0.58);
  // Reflections on the wall of the glass.
  canvas.line('M344 330L374 740', '#ffffff', 15, 0.6);
  canvas.line('M652 420L634 700', '#ffffff', 8, 0.45);
  canvas.line('M372 838H628', '#ffffff', 7, 0.8);
  return canvas.toSvg(1000, 1000);
}
