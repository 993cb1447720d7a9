/** The names of Matroska's elements, as far as a silent film needs them. */
const ids = {
  header: 0x1a45dfa3,
  docType: 0x4282,
  segment: 0x18538067,
  info: 0x1549a966,
  nanosecondsPerTick: 0x2ad7b1,
  duration: 0x4489,
  writingApp: 0x5741,
  muxingApp: 0x4d80,
  tracks: 0x1654ae6b,
  track: 0xae,
  trackNumber: 0xd7,
  trackId: 0x73c5,
  trackType: 0x83,
  codec: 0x86,
  video: 0xe0,
  width: 0xb0,
  height: 0xba,
  cluster: 0x1f43b675,
  clusterTime: 0xe7,
  block: 0xa3,
  cues: 0x1c53bb6b,
  cuePoint: 0xbb,
  cueTime: 0xb3,
  cueTrackPositions: 0xb7,
  cueTrack: 0xf7,
  cueClusterPosition: 0xf1,
} as const;

function writeNumber(value: number): Buffer {
  const hex = value.toString(16);
  return Buffer.from(hex.padStart(hex.length + (hex.length % 2), '0'), 'hex');
}

function element(name: keyof typeof ids, content: number | string | Buffer | Buffer[]): Buffer {
  const parts = Array.isArray(content)
    ? content
    : [typeof content === 'number' ? writeNumber(content) : Buffer.from(content)];
  const length = parts.reduce((sum, part) => sum + part.length, 0);
  const size = Buffer.alloc(8);
  size.writeBigUInt64BE(BigInt(length) | (1n << 56n));
  return Buffer.concat([writeNumber(ids[name]), size, ...parts]);
}

/** A WebP picture without transparency holds a complete VP8 frame. This takes it out. */
function unwrap(picture: Buffer): Buffer {
  if (picture.toString('latin1', 12, 16) !== 'VP8 ') throw new Error('Only plain, lossy WebP pictures make a film.');
  return picture.subarray(20, 20 + picture.readUInt32LE(16));
}

interface Film {
  width: number;
  height: number;
  framesPerSecond: number;
}

/** Makes a silent film of WebP pictures. Each frame is a whole picture, so the file is larger than a usual film. */
export function packWebm(pictures: readonly Buffer[], { width, height, framesPerSecond }: Film): Buffer {
  const duration = Buffer.alloc(8);
  duration.writeDoubleBE((1000 * pictures.length) / framesPerSecond);
  const info = element('info', [
    element('nanosecondsPerTick', 1_000_000),
    element('duration', duration),
    element('muxingApp', 'sandbox'),
    element('writingApp', 'sandbox'),
  ]);
  const track = [
    element('trackNumber', 1),
    element('trackId', 1),
    element('trackType', 1),
    element('codec', 'V_VP8'),
    element('video', [element('width', width), element('height', height)]),
  ];
  const parts = [info, element('tracks', [element('track', track)])];

  const cues: Buffer[] = [];
  let position = parts.reduce((sum, part) => sum + part.length, 0);
  for (let first = 0; first < pictures.length; first += framesPerSecond) {
    const time = (1000 * first) / framesPerSecond;
    const blocks = pictures.slice(first, first + framesPerSecond).map((picture, index) => {
      const start = Buffer.from([0x81, 0, 0, 0x80]);
      start.writeInt16BE(Math.round((1000 * index) / framesPerSecond), 1);
      return element('block', [start, unwrap(picture)]);
    });
    const cluster = element('cluster', [element('clusterTime', time), ...blocks]);
    const place = [element('cueTrack', 1), element('cueClusterPosition', position)];
    cues.push(element('cuePoint', [element('cueTime', time), element('cueTrackPositions', place)]));
    parts.push(cluster);
    position += cluster.length;
  }
  return Buffer.concat([
    element('header', [element('docType', 'webm')]),
    element('segment', [...parts, element('cues', cues)]),
  ]);
}
