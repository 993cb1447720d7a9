import { Canvas } from './canvas.ts';
import { deeper, lighter } from './colour.ts';
import { drawingOf } from './drawings.ts';
import { type Point, pair, placed, ring, rounded, smooth } from './geometry.ts';
import { Random } from './random.ts';
import { disc } from './shapes/disc.ts';
import { piece } from './shapes/piece.ts';

interface DrinkLook {
  colour: string;
  /** Slices that float on top: rim and flesh. */
  slice?: readonly [string, string];
  /** Something else that floats on top. */
  garnish?: string;
  berries?: boolean;
  peach?: boolean;
  bubbles?: boolean;
}

const lemon = ['#f3cf2c', '#fbe88a'] as const;
const lime = ['#6ea32c', '#cfe48a'] as const;
const orange = ['#f08a1a', '#fdb851'] as const;

const drinks: Readonly<Record<string, DrinkLook>> = {
  'hibiscus-cooler': { colour: '#b3123c', slice: orange, garnish: 'mint' },
  'cloudy-lemonade': { colour: '#f9e98c', slice: lemon },
  'cucumber-lime-water': { colour: '#dcebd0', slice: lime, garnish: 'cucumber' },
  'iced-green-tea': { colour: '#b9c050', garnish: 'mint' },
  'peach-black-tea': { colour: '#b05a1c', peach: true },
  'raspberry-fizz': { colour: '#dc3a5e', berries: true, bubbles: true, garnish: 'mint' },
  'sparkling-water': { colour: '#d5e6ea', slice: lemon, bubbles: true },
};

function citrus(canvas: Canvas, rng: Random, x: number, y: number, [rim, flesh]: readonly [string, string]): void {
  disc(canvas, rng, x, y, {
    size: 152,
    rim,
    rimWidth: 0.07,
    flesh: ['#fffbe6', lighter(flesh, 0.3), flesh, flesh, '#fffbe6'],
    detail: (cx, cy, angle, size) => {
      let spokes = '';
      for (let i = 0; i < 9; i++) {
        const [cos, sin] = [Math.cos(angle + i * 0.698), Math.sin(angle + i * 0.698)];
        spokes += `M${pair(cx, cy)}l${pair(cos * size * 0.86, sin * size * 0.86)}`;
      }
      canvas.line(spokes, '#fffbe6', 6, 0.95);
    },
  });
}

function ice(canvas: Canvas, rng: Random, x: number, y: number, colour: string): void {
  const size = 122 * rng.vary(0.1);
  const angle = rng.turn();
  const shape: Point[] = [
    [-1, -1],
    [1, -0.95],
    [0.96, 1],
    [-1, 0.96],
  ];
  const path = (scale: number) => rounded(placed(shape, x, y, angle, size * scale), 24);
  canvas.fill(path(1.03), deeper(colour, 0.25), 0.35);
  canvas.fill(path(1), canvas.lit('#ffffff', lighter(colour, 0.5), lighter(colour, 0.2)), 0.62);
  canvas.fill(path(0.72), canvas.lit(lighter(colour, 0.15), '#ffffff'), 0.4);
  const [a, b, c] = placed(
    [
      [-0.82, 0.5],
      [-0.84, -0.82],
      [0.5, -0.84],
    ],
    x,
    y,
    angle,
    size,
  );
  if (a && b && c) canvas.line(`M${pair(...a)}L${pair(...b)}L${pair(...c)}`, '#ffffff', 7, 0.75);
}

/** A tumbler from above: we look down on the ice and whatever floats between it. */
export function drawDrink(slug: string): string {
  const canvas = new Canvas(slug);
  const rng = new Random(slug);
  const look = drinks[slug] ?? { colour: '#e3c06a', slice: lemon };
  const { colour } = look;
  const circle = (r: number, fill: string, extra = '') =>
    canvas.add(`<circle cx="500" cy="500" r="${r}" fill="${fill}"${extra}/>`);
  // Light that went through the drink colours the shadow of the glass.
  canvas.add(`<circle cx="508" cy="516" r="482" fill="${canvas.haze(deeper(colour, 0.45), 0.6, 0.84)}"/>`);
  circle(446, canvas.lit('#ffffff', lighter(colour, 0.55), '#cfd8d6'));
  circle(424, canvas.lit(deeper(colour, 0.3), lighter(colour, 0.25), '#ffffff'));
  circle(402, canvas.round(lighter(colour, 0.35), colour, colour, deeper(colour, 0.24)));
  canvas.add(`<circle cx="620" cy="640" r="300" fill="${canvas.haze(lighter(colour, 0.5), 0.55)}"/>`);
  const places: Point[] = [
    [-150, -130],
    [150, -150],
    [150, 150],
    [-150, 160],
  ];
  const spots = placed(places, 500, 500, rng.spread(0.5));
  ice(canvas, rng, 500 + rng.spread(30), 500 + rng.spread(30), colour);
  spots.forEach(([x, y], i) => {
    if (i !== 2 || !look.slice) ice(canvas, rng, x, y, colour);
  });
  const [first, , third, fourth] = spots;
  if (look.slice && third) citrus(canvas, rng, ...third, look.slice);
  if (look.slice && first && !look.garnish) citrus(canvas, rng, first[0] - 20, first[1] - 20, look.slice);
  if (look.peach) {
    for (const [x, y, angle] of [
      [400, 400, -0.6],
      [560, 540, 0.2],
      [420, 640, 0.9],
    ] as const) {
      piece(canvas, rng, x, y, angle, {
        shape: [
          [-1, 0.1],
          [-0.62, -0.34],
          [0, -0.52],
          [0.62, -0.34],
          [1, 0.1],
          [0.5, 0.16],
          [0, 0.08],
          [-0.5, 0.16],
        ],
        size: 160,
        colours: ['#fbb03c'],
        detail: (at, _colour, size) => {
          canvas.line(
            smooth(
              at([
                [-0.94, 0.06],
                [-0.62, -0.34],
                [0, -0.52],
                [0.62, -0.34],
                [0.94, 0.06],
              ]),
              false,
            ),
            '#d9482a',
            size * 0.09,
            0.9,
          );
          canvas.line(
            smooth(
              at([
                [-0.46, 0.12],
                [0, 0.05],
                [0.46, 0.12],
              ]),
              false,
            ),
            '#d8381e',
            size * 0.1,
            0.7,
          );
          canvas.line(
            smooth(
              at([
                [-0.5, -0.16],
                [0, -0.28],
                [0.4, -0.2],
              ]),
              false,
            ),
            '#ffe2a0',
            size * 0.07,
            0.7,
          );
        },
      });
    }
  }
  if (look.berries) {
    for (const [x, y] of [
      [610, 560],
      [440, 690],
      [360, 420],
      [560, 330],
    ] as const) {
      piece(canvas, rng, x, y, rng.turn(), {
        shape: ring(rng, 1, 0.86, 0.03, 9),
        size: 78,
        colours: ['#d81f4a', '#c4143e'],
        detail: (at, tint, size) => {
          const beads = [0, 1, 2, 3, 4, 5, 6, 7, 8].map(
            (i): Point => [Math.cos(i * 0.698) * 0.66, Math.sin(i * 0.698) * 0.56],
          );
          const dots = at([...beads, [0.2, 0.05], [-0.2, -0.05]])
            .map((p) => `M${pair(...p)}h.1`)
            .join('');
          canvas.line(dots, deeper(tint, 0.3), size * 0.42, 0.8, [2, 3]);
          canvas.line(dots, lighter(tint, 0.15), size * 0.34);
          canvas.line(dots, '#ffd5dc', size * 0.09, 0.8, [-5, -6]);
        },
      });
    }
  }
  if (look.garnish && first && fourth) {
    const [x, y] = look.garnish === 'mint' ? fourth : first;
    canvas.add(`<g transform="translate(${pair(x, y)}) scale(2.7)">`);
    drawingOf(look.garnish)?.(canvas, rng, { x: 0, y: 0, r: look.garnish === 'mint' ? 44 : 24, angle: 0.4 });
    canvas.add('</g>');
  }
  if (look.bubbles) {
    for (let i = 0; i < 46; i++) {
      const [angle, reach, r] = [rng.turn(), 380 * Math.sqrt(rng.next()), rng.between(4, 13)];
      const [x, y] = [500 + Math.cos(angle) * reach, 500 + Math.sin(angle) * reach];
      canvas.add(
        `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${r.toFixed(1)}" fill="#fff" fill-opacity=".28" stroke="#fff" stroke-opacity=".7" stroke-width="2"/>`,
      );
    }
  }
  // Reflections on the rim of the glass.
  canvas.line('M176 300A382 382 0 0 1 330 152', '#ffffff', 16, 0.85);
  canvas.line('M128 420A382 382 0 0 1 142 372', '#ffffff', 12, 0.75);
  canvas.line('M846 690A392 392 0 0 1 700 846', '#ffffff', 9, 0.6);
  return canvas.toSvg(1000, 1000);
}
