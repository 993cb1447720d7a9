import { Canvas } from './canvas.ts';
import { deeper, lighter } from './colour.ts';
import { citrus, type Floating, ice, peach, raspberry, some } from './floating.ts';
import { placed, points } from './geometry.ts';
import { Random } from './random.ts';

interface DrinkLook {
  colour: string;
  /** Clockwise from the upper left; ice fills up whatever is left. */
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

function bubbles(canvas: Canvas, rng: Random): void {
  for (let i = 0; i < 50; i++) {
    const [angle, reach, r] = [rng.turn(), 380 * Math.sqrt(rng.next()), rng.between(4, 13)];
    const [x, y] = [500 + Math.cos(angle) * reach, 500 + Math.sin(angle) * reach];
    canvas.oval(x, y, r, canvas.lit('#ffffff', '#e6f0f0'));
    canvas.oval(x + 1, y + 1, r * 0.78, canvas.haze('#7f9aa0', 0.5));
  }
}

/** A tumbler from above: we look down on the ice and whatever floats between it. */
export function drawDrink(slug: string): string {
  const canvas = new Canvas(slug);
  const rng = new Random(slug);
  const { colour, floating, sparkling } = drinks[slug] ?? plain;
  // Light that went through the drink colours the shadow of the glass.
  canvas.oval(508, 516, 482, canvas.haze(deeper(colour, 0.45), 0.6, 0.84));
  canvas.oval(500, 500, 446, canvas.lit('#ffffff', lighter(colour, 0.55), '#cfd8d6'));
  canvas.oval(500, 500, 424, canvas.lit(deeper(colour, 0.3), lighter(colour, 0.25), '#ffffff'));
  canvas.oval(500, 500, 402, canvas.round(lighter(colour, 0.35), colour, colour, deeper(colour, 0.24)));
  canvas.oval(620, 640, 300, canvas.haze(lighter(colour, 0.5), 0.55));

  const places = placed(points('-165 -140, 150 -165, 160 150, -140 165, 10 0'), 500, 500, rng.spread(0.4));
  const put = (what: Floating, i: number) => {
    const [x, y] = places[i] ?? [500, 500];
    what(canvas, rng, x, y, colour);
  };
  // Ice lies deeper than anything else.
  places.forEach((_, i) => {
    if ((floating[i] ?? ice) === ice) put(ice, i);
  });
  floating.forEach((what, i) => {
    if (what !== ice) put(what, i);
  });
  if (sparkling) bubbles(canvas, rng);

  // Reflections on the rim of the glass.
  canvas.line('M176 300A382 382 0 0 1 330 152', '#ffffff', 16, 0.85);
  canvas.line('M128 420A382 382 0 0 1 142 372', '#ffffff', 12, 0.75);
  canvas.line('M846 690A392 392 0 0 1 700 846', '#ffffff', 9, 0.6);
  return canvas.toSvg(1000, 1000);
}
