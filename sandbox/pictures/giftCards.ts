/*
 * Composes gift cards as SVG text, 900 by 1200 units. Each design makes a sheet with its own
 * ground, adds its parts from back to front, since SVG paints in document order, and ends with
 * finish. The pieces on a sheet share one random source, started from the design's name, so adding
 * or moving a call can change how later pieces turn out. A whole dish comes through a callback
 * that the caller supplies.
 */
import { Canvas } from './canvas.ts';
import { drawingOf } from './drawings.ts';
import { type Point, pair, smooth } from './geometry.ts';
import { Random } from './random.ts';

/** A card is three wide and four high. */
const width = 900;
const height = 1200;

interface Piece {
  x: number;
  y: number;
  zoom?: number;
  /** In degrees. */
  turn?: number;
}

/** A sheet on which a design is put together from single ingredients, ribbons and paper. */
class Sheet extends Canvas {
  readonly rng: Random;

  constructor(name: string, ...ground: readonly string[]) {
    super(`gift-${name}`);
    this.rng = new Random(name);
    this.add(`<rect width="${width}" height="${height}" fill="${this.centred(...ground)}"/>`);
  }

  /** Adds one slice, leaf or berry. The light comes from the upper left only while the piece isn't turned far. */
  lay(ingredient: string, { x, y, zoom = 1, turn = 0 }: Piece): void {
    // SVG applies these from right to left, so the piece is scaled and turned about its own middle
    // before it moves to x and y.
    this.add(`<g transform="translate(${pair(x, y)}) rotate(${turn.toFixed(1)}) scale(${zoom.toFixed(2)})">`);
    // A radius of 18 keeps the heap tiny: for dill, with a gap of 58, the count comes to 0.33,
    // which pile raises to a single sprig.
    drawingOf(ingredient)?.(this, this.rng, { x: 0, y: 0, r: 18, angle: 0 });
    this.add('</g>');
  }

  ribbon(path: string, colour: string, breadth: number): void {
    this.line(path, '#2a1606', breadth, 0.22, [6, 10]);
    this.line(path, colour, breadth);
    // For a breadth of 30 the gleam is 4.8 wide and shifted 6.6 left and 3 up, which keeps it
    // inside the ribbon.
    this.line(path, '#ffffff', breadth * 0.16, 0.35, [-breadth * 0.22, -breadth * 0.1]);
  }

  /**
   * Outlines are given in multiples of size and mirrored by side. Both tails come before both
   * loops, and the knot last, so that it hides where the four meet. At size 74 a loop reaches
   * about 77 to its side.
   */
  bow(x: number, y: number, size: number, light: string, dark: string): void {
    const at = (outline: readonly Point[]) => smooth(outline.map(([px, py]): Point => [x + px * size, y + py * size]));
    for (const side of [-1, 1]) {
      const tail = at([
        [0, 0],
        [side * 0.34, 0.42],
        [side * 0.42, 1],
        [side * 0.58, 0.86],
        [side * 0.78, 0.9],
        [side * 0.56, 0.36],
      ]);
      this.shadow(tail, 9);
      this.fill(tail, this.lit(dark, light, dark));
    }
    for (const side of [-1, 1]) {
      const loop = at([
        [0, -0.04],
        [side * 0.46, -0.46],
        [side * 0.98, -0.4],
        [side * 1.04, 0.06],
        [side * 0.6, 0.26],
      ]);
      this.shadow(loop, 12);
      this.fill(loop, this.lit(light, light, dark));
      const fold = at([
        [side * 0.1, -0.05],
        [side * 0.5, -0.2],
        [side * 0.84, -0.18],
        [side * 0.8, 0.02],
        [side * 0.46, 0.1],
      ]);
      this.fill(fold, dark, 0.55);
    }
    const knot = at([
      [-0.17, -0.16],
      [0.17, -0.16],
      [0.19, 0.15],
      [-0.19, 0.15],
    ]);
    this.shadow(knot, 6);
    this.fill(knot, this.lit(light, dark));
  }

  finish(): string {
    return this.toSvg(width, height);
  }
}

/** Draws slices as balloons on strings. */
function balloons(): string {
  const sheet = new Sheet('balloons', '#f4fafa', '#d6e9e9', '#c3dcdf');
  const hand: Point = [450, 1010];
  const slices = [
    ['lemon', 250, 330, 1.95],
    ['cucumber', 655, 300, 1.95],
    ['radish', 452, 200, 2.3],
    ['radish', 180, 580, 2.1],
    ['orange-segments', 460, 480, 2.6],
    ['cucumber', 318, 640, 1.35],
    ['lemon', 735, 560, 1.8],
    ['orange-segments', 610, 690, 1.35],
  ] as const;
  // Strings start at the middle of their slices, so they are all drawn before the first slice and
  // disappear beneath.
  for (const [, x, y, zoom] of slices) {
    const [handX, handY] = hand;
    // The string leaves straight downwards, and its second handle keeps a tenth of the sideways
    // distance to the hand: for a slice at 250 that is 430. So the strings come together gently
    // instead of at sharp angles.
    const string = `M${pair(x, y)}C${pair(x, y + 60 * zoom + 130)} ${pair(handX + (x - handX) * 0.1, 840)} ${pair(handX, handY)}`;
    sheet.line(string, '#00473c', 3.2, 0.75);
  }
  for (const [slice, x, y, zoom] of slices) sheet.lay(slice, { x, y, zoom });
  sheet.line(`M${pair(...hand)}c-12 50 18 80 -4 130`, '#00473c', 3.2, 0.75);
  // Covers the point where the strings meet, so its place must stay equal to hand.
  sheet.bow(450, 1010, 74, '#ff7a4d', '#d8401f');
  return sheet.finish();
}

/** Whether a point lies in a heart that reaches some 1.2 from its middle. */
const checkIfInHeart = (x: number, y: number) => (x * x + y * y - 1) ** 3 < x * x * y ** 3;

function heart(): string {
  const sheet = new Sheet('heart', '#fdeee5', '#f9dfce', '#f2cbb8');
  const size = 318;
  const [rowHeight, gap] = [50, 58];
  for (let row = -8; row <= 8; row += 1) {
    for (let column = -7; column <= 7; column += 1) {
      // Odd rows move by half a gap, 29 units. For row -7 the remainder is -1, which counts as
      // true as well.
      const [x, y] = [(column + (row % 2 ? 0.5 : 0)) * gap, row * rowHeight];
      // The formula has y pointing up while the sheet has it pointing down, hence the minus.
      // Skipped places draw no random numbers.
      if (!checkIfInHeart(x / size, -y / size)) continue;
      const turn = sheet.rng.between(-35, 35);
      sheet.lay('strawberries', { x: 450 + x, y: 575 + y, zoom: sheet.rng.between(1.25, 1.5), turn });
    }
  }
  for (const [x, y, turn] of [
    [215, 905, -30],
    [705, 880, 40],
    [450, 225, 0],
  ] as const) {
    sheet.lay('mint', { x, y, zoom: 1.7, turn });
    sheet.lay('pomegranate', { x: x + 52, y: y + 26, zoom: 1.2, turn });
  }
  return sheet.finish();
}

/** Herbs and radish blossoms in a paper cone. */
function herbBouquet(): string {
  const sheet = new Sheet('herb-bouquet', '#fbf7e6', '#f1e7cf', '#e6d8b9');
  const paper: Point[] = [
    [215, 610],
    [450, 690],
    [685, 610],
    [500, 1090],
    [400, 1090],
  ];
  const back = smooth([
    [175, 560],
    [450, 470],
    [725, 560],
    [505, 1060],
    [395, 1060],
  ]);
  sheet.shadow(back, 16);
  sheet.fill(back, sheet.lit('#c79f6a', '#a97d48'));
  const herbs = ['dill', 'arugula', 'basil', 'mint', 'cilantro'] as const;
  for (const [reach, count, zoom] of [
    [500, 9, 2],
    [390, 8, 1.9],
    [270, 7, 1.7],
  ] as const) {
    for (let step = 0; step < count; step += 1) {
      // Leans from -0.75 to 0.75 radians, so count must be above 1. The farthest fan comes first
      // and nearer herbs overlap it.
      const lean = (step / (count - 1) - 0.5) * 1.5;
      const [x, y] = [450 + Math.sin(lean) * reach, 760 - Math.cos(lean) * reach];
      // Steps of 2 through five herbs visit each one before any repeats, and count shifts the
      // start: 9 begins with cilantro, 8 with mint.
      sheet.lay(herbs[(step * 2 + count) % herbs.length] ?? 'dill', { x, y, zoom, turn: (lean * 180) / Math.PI });
    }
  }
  for (const [x, y, zoom] of [
    [300, 360, 1.5],
    [470, 270, 1.7],
    [630, 390, 1.45],
    [400, 480, 1.6],
    [560, 540, 1.35],
  ] as const) {
    for (let petal = 0; petal < 6; petal += 1) {
      const angle = (petal / 6) * Math.PI * 2;
      sheet.lay('radish', {
        x: x + Math.cos(angle) * 30 * zoom,
        y: y + Math.sin(angle) * 30 * zoom,
        zoom: zoom * 0.55,
      });
    }
    sheet.lay('lemon', { x, y, zoom: zoom * 0.34 });
  }
  // The front of the cone waits until now, so that it covers the lower ends of the herbs.
  const front = smooth(paper);
  sheet.shadow(front, 12);
  sheet.fill(front, sheet.lit('#e3c08c', '#cfa568', '#b98d52'));
  sheet.ribbon('M362 905C420 935 480 935 538 905', '#00473c', 30);
  sheet.bow(450, 925, 92, '#2d8a68', '#00473c');
  return sheet.finish();
}

/** A flower with a slice of orange for its heart. */
function sunflower(): string {
  const sheet = new Sheet('sunflower', '#00594b', '#00473c', '#00332b');
  sheet.line('M450 620C470 820 420 960 455 1230', '#5d9a52', 24);
  sheet.line('M446 620C466 820 416 960 451 1230', '#a9d08a', 6, 0.6);
  for (const [x, y, turn] of [
    [330, 930, 35],
    [570, 1010, 205],
  ] as const) {
    sheet.lay('baby-spinach', { x, y, zoom: 2.2, turn });
  }
  for (const [ring, count, zoom] of [
    [300, 22, 2.5],
    [235, 18, 2.3],
  ] as const) {
    for (let step = 0; step < count; step += 1) {
      const angle = ((step + (ring > 250 ? 0.5 : 0)) / count) * Math.PI * 2;
      const [x, y] = [450 + Math.cos(angle) * ring, 470 + Math.sin(angle) * ring];
      sheet.lay('lemon', { x, y, zoom: zoom * 0.42 });
    }
  }
  for (let step = 0; step < 24; step += 1) {
    const angle = (step / 24) * Math.PI * 2;
    sheet.lay('pumpkin-seeds', { x: 450 + Math.cos(angle) * 170, y: 470 + Math.sin(angle) * 170, zoom: 1.5 });
  }
  // At zoom 2.7 a slice of size 58 has a radius of about 157, just inside the seeds' circle of
  // 170.
  sheet.lay('orange-segments', { x: 450, y: 470, zoom: 2.7 });
  return sheet.finish();
}

function wreath(): string {
  const sheet = new Sheet('wreath', '#fffdf6', '#f4f3e7', '#e4e2d0');
  const greens = ['mint', 'dill', 'basil', 'mint', 'cilantro'] as const;
  for (const [ring, count] of [
    [318, 30],
    [255, 24],
    [290, 26],
  ] as const) {
    for (let step = 0; step < count; step += 1) {
      const angle = (step / count) * Math.PI * 2;
      const [x, y] = [450 + Math.cos(angle) * ring, 540 + Math.sin(angle) * ring];
      // Adding 90 degrees lays each sprig along the circle instead of pointing outwards.
      sheet.lay(greens[step % greens.length] ?? 'mint', { x, y, zoom: 1.6, turn: (angle * 180) / Math.PI + 90 });
    }
  }
  for (let step = 0; step < 9; step += 1) {
    // The nine places start at 30 degrees and lie 40 apart, so none falls at 90, the bottom, where
    // the bow goes. Steps 1, 4 and 7 get oranges.
    const angle = ((step + 0.75) / 9) * Math.PI * 2;
    const [x, y] = [450 + Math.cos(angle) * 288, 540 + Math.sin(angle) * 288];
    if (step % 3 === 1) sheet.lay('orange-segments', { x, y, zoom: 1.15 });
    else for (const shift of [-24, 24]) sheet.lay('pomegranate', { x: x + shift, y: y - shift / 2, zoom: 1.4 });
  }
  sheet.bow(450, 850, 150, '#d2274b', '#8f1236');
  return sheet.finish();
}

/** A bowl, wrapped as a gift. */
function wrappedBowl(drawDish: (slug: string) => string | undefined): string {
  const sheet = new Sheet('wrapped-bowl', '#eaf6b0', '#e6ff55', '#cfe84a');
  sheet.oval(480, 650, 440, sheet.haze('#33400a', 0.5, 0.7));
  // Brings the middle of a dish from 500 500 to 450 600, where the ribbons cross and the bow sits.
  // Another shift or scale means moving those and the circle below too.
  sheet.add(`<g transform="translate(20 170) scale(.86)">${drawDish('market-street-chop')}</g>`);
  sheet.inside('M58 598a394 394 0 1 0 788 0a394 394 0 1 0 -788 0z', () => {
    sheet.ribbon('M450 150V1050', '#f7f5ec', 54);
    sheet.ribbon('M0 600H900', '#f7f5ec', 54);
  });
  sheet.bow(450, 600, 170, '#fffdf4', '#d9d4bd');
  return sheet.finish();
}

/**
 * Every design is called with drawDish, though only the wrapped bowl takes it; functions with
 * fewer parameters fit the type.
 */
const designs: Readonly<Record<string, (drawDish: (slug: string) => string | undefined) => string>> = {
  balloons,
  heart,
  'herb-bouquet': herbBouquet,
  sunflower,
  wreath,
  'wrapped-bowl': wrappedBowl,
};

export const giftCardDesigns = Object.keys(designs);

export const drawGiftCard = (slug: string, drawDish: (slug: string) => string | undefined) => designs[slug]?.(drawDish);
