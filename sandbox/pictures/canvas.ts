import { lighter } from './colour.ts';
import { type Point, type Spot, short } from './geometry.ts';
import type { Random } from './random.ts';

const shadowColour = '#2a1606';

const fading = (offset: number, colour: string, opacity: number): string =>
  `<stop offset="${offset.toFixed(2)}" stop-color="${colour}" stop-opacity="${opacity.toFixed(3)}"/>`;

/** Collects the shapes of one picture, and every gradient only once. */
export class Canvas {
  private readonly prefix: string;
  private readonly definitions = new Map<string, string>();
  private readonly shapes: (string | { path: string; look: string })[] = [];

  constructor(prefix: string) {
    this.prefix = prefix;
  }

  add(markup: string): void {
    this.shapes.push(markup);
  }

  /** Adds `markup` to the definitions under a new name. `ID` in the markup stands for that name. */
  define(markup: string): string {
    let id = this.definitions.get(markup);
    if (!id) {
      id = `${this.prefix}-${this.definitions.size.toString(36)}`;
      this.definitions.set(markup, id);
    }
    return id;
  }

  /** Colours from the lit upper left to the lower right. */
  lit(...colours: readonly string[]): string {
    return this.gradient('linearGradient', 'x1=".15" y1=".08" x2=".85" y2=".95"', colours);
  }

  /** Colours from the lit spot of something round to its far edge. */
  round(...colours: readonly string[]): string {
    return this.gradient('radialGradient', 'cx=".46" cy=".44" r=".62" fx=".34" fy=".28"', colours);
  }

  /** Colours from the middle outwards. */
  centred(...colours: readonly string[]): string {
    return this.gradient('radialGradient', 'r=".5"', colours);
  }

  /** Colours along a line of the picture itself, for pieces whose colouring turns with them. */
  along(from: Point, to: Point, ...colours: readonly string[]): string {
    const [x1, y1, x2, y2] = [...from, ...to].map(Math.round);
    const ends = `x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`;
    return this.gradient('linearGradient', `gradientUnits="userSpaceOnUse" ${ends}`, colours);
  }

  /** Adds uneven browning, in soft patches of `size`. `cover` tells how much of the spot is browned. */
  browned(rng: Random, path: string, spot: Spot, colour: string, cover: number, size: number): void {
    this.inside(path, () => {
      const count = Math.round((spot.r / size) ** 2 * cover * 1.5);
      const paint = this.haze(colour, 0.6);
      for (let i = 0; i < count; i++) {
        const [turn, reach] = [rng.turn(), spot.r * Math.sqrt(rng.next())];
        const [x, y] = [spot.x + Math.cos(turn) * reach, spot.y + Math.sin(turn) * reach];
        this.oval(x, y, size * rng.between(0.7, 1.7), paint);
      }
    });
  }

  /** Draws what `draw` adds larger, around the middle of the square. */
  zoomed(factor: number, draw: () => void): void {
    const shift = (500 * (1 - factor)).toFixed(1);
    this.add(`<g transform="translate(${shift} ${shift}) scale(${factor})">`);
    draw();
    this.add('</g>');
  }

  /** Draws what `draw` adds only inside `path`. */
  inside(path: string, draw: () => void): void {
    const id = this.define(`<clipPath id="ID"><path d="${path}"/></clipPath>`);
    this.add(`<g clip-path="url(#${id})">`);
    draw();
    this.add('</g>');
  }

  /** A colour that fades to nothing, for glows, and for shadows that would take too long to blur. */
  haze(colour: string, opacity: number, solid = 0): string {
    const steps = [
      [0, 1],
      [0.35, 0.68],
      [0.7, 0.2],
      [1, 0],
    ] as const;
    const stops = steps.map(([at, share]) => fading(solid + (1 - solid) * at, colour, share * opacity));
    return `url(#${this.define(`<radialGradient id="ID">${stops.join('')}</radialGradient>`)})`;
  }

  /** Adds the shadow right under a piece. Large shadows have more layers, which replace a slow blur. */
  shadow(path: string, depth: number, strength = 0.3): void {
    const layers = depth > 10 ? [2.1, 1.3, 0.6] : depth > 5 ? [1.7, 0.7] : [1];
    for (const reach of layers) {
      const shift = `translate(${short(depth * reach * 0.6)} ${short(depth * reach)})`;
      const opacity = (strength * (layers.length > 1 ? 1.15 / layers.length : 0.85)).toFixed(2);
      this.path(path, `fill="${shadowColour}" fill-opacity="${opacity}" transform="${shift}"`);
    }
  }

  fill(path: string, paint: string, opacity = 1): void {
    this.path(path, `fill="${paint}"${opacity < 1 ? ` fill-opacity="${opacity}"` : ''}`);
  }

  oval(x: number, y: number, rx: number, paint: string, ry = rx): void {
    const size = ry === rx ? `r="${short(rx)}"` : `rx="${short(rx)}" ry="${short(ry)}"`;
    this.add(`<${ry === rx ? 'circle' : 'ellipse'} cx="${short(x)}" cy="${short(y)}" ${size} fill="${paint}"/>`);
  }

  line(path: string, colour: string, width: number, opacity = 1, shift?: readonly [number, number]): void {
    const ends = width > 2.2 ? ' stroke-linecap="round" stroke-linejoin="round"' : '';
    const soft = opacity < 1 ? ` stroke-opacity="${opacity}"` : '';
    const moved = shift ? ` transform="translate(${short(shift[0])} ${short(shift[1])})"` : '';
    this.path(path, `fill="none" stroke="${colour}" stroke-width="${short(width)}"${ends}${soft}${moved}`);
  }

  /** Draws a thread with its shadow and the light along it. */
  thread(path: string, colour: string, width: number, shine = 0.4): void {
    this.line(path, shadowColour, width * 1.15, 0.26, [width * 0.25, width * 0.45]);
    this.line(path, colour, width);
    if (shine) this.line(path, lighter(colour, 0.6), width * 0.34, shine, [-width * 0.15, -width * 0.18]);
  }

  /** Adds a soft dark area below a heap, so that it seems to lie on what is under it. */
  seat(x: number, y: number, r: number, strength = 0.42): void {
    const paint = this.haze(shadowColour, strength, 0.55);
    this.oval(x + 8, y + 13, r * 1.22, paint);
  }

  /** Gives a flat bed of small things the volume of a heap: light from the upper left, shade on the far side. */
  mound({ x, y, r }: Spot): void {
    const glow = this.haze('#fff6da', 0.4);
    this.oval(x - r * 0.3, y - r * 0.34, r * 0.72, glow);
    const stops = fading(0.62, '#4a2408', 0) + fading(1, '#4a2408', 0.26);
    const shade = this.define(`<radialGradient id="ID" cx=".4" cy=".38" r=".64">${stops}</radialGradient>`);
    this.oval(x, y, r * 0.99, `url(#${shade})`);
  }

  /** Light from the upper left over something large, and shade on its far side; both fade out before its edge. */
  modelled({ x, y, r }: Spot, strength: number): void {
    const glow = this.haze('#fff2c4', strength * 0.4);
    const shade = this.haze(shadowColour, strength);
    this.oval(x - r * 0.36, y - r * 0.4, r * 0.8, glow);
    this.oval(x + r * 0.42, y + r * 0.48, r * 0.74, shade);
  }

  toSvg(width: number, height: number): string {
    const uses = new Map<string, number>();
    for (const shape of this.shapes) {
      if (typeof shape !== 'string') uses.set(shape.path, (uses.get(shape.path) ?? 0) + 1);
    }
    // A piece, its shadow and its shine have the same outline, which is written only once.
    const outlines = new Map<string, string>();
    const drawn = this.shapes.map((shape) => {
      if (typeof shape === 'string') return shape;
      const { path, look } = shape;
      if ((uses.get(path) ?? 0) < 2 || path.length < 60) return `<path d="${path}" ${look}/>`;
      const id = outlines.get(path) ?? `${this.prefix}_${outlines.size.toString(36)}`;
      outlines.set(path, id);
      return `<use href="#${id}" ${look}/>`;
    });
    const definitions = [...this.definitions].map(([markup, id]) => markup.replace('ID', id));
    for (const [path, id] of outlines) definitions.push(`<path id="${id}" d="${path}"/>`);
    const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
    const body = `<defs>${definitions.join('')}</defs>${drawn.join('')}`;
    return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${body}</svg>`;
  }

  private path(path: string, look: string): void {
    this.shapes.push({ path, look });
  }

  private gradient(kind: string, direction: string, colours: readonly string[]): string {
    const last = Math.max(1, colours.length - 1);
    const stops = colours.map((colour, i) => `<stop offset="${(i / last).toFixed(2)}" stop-color="${colour}"/>`);
    return `url(#${this.define(`<${kind} id="ID" ${direction}>${stops.join('')}</${kind}>`)})`;
  }
}
