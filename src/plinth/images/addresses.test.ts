/*
 * Checks the addresses that the helpers build for both picture services, and how a source is
 * completed and picked for a screen. The pixel ratio is the one outside input, so tests that
 * depend on a certain value set it through a spy.
 */
import { PixelRatio } from 'react-native';

import { getContentfulImageSources } from './ContentfulImage';
import { getImageForCurrentScreen, withHttpsProtocol } from './Image';
import { getCloudinaryUrl, getContentfulImageUrl } from './imageUrls';

/**
 * The helpers read the ratio at each call, so it can be set after they are imported.
 */
const setPixelRatio = (ratio: number) => jest.spyOn(PixelRatio, 'get').mockReturnValue(ratio);

// Without this, the ratio of 2.6 would last into the later cases and turn their w=343 into w=686.
afterEach(() => jest.restoreAllMocks());

describe('the content service', () => {
  // Only numeric sizes are scaled: 342.5 at scale 2 gives 685, while the string '100' stays. Scale
  // 3 is capped at 2, so a radius of 8 becomes 16.
  it.each([
    ['//images.example/a.png', undefined, 1, 'https://images.example/a.png?q=70'],
    ['/a.png', { fit: 'fill', w: 720, h: 360, q: 80 }, 1, '/a.png?q=80&fit=fill&w=720&h=360'],
    ['/a.png', { fm: 'webp', q: 70, w: 342.5, fit: 'scale' }, 2, '/a.png?q=70&fm=webp&w=685&fit=scale'],
    ['/a.png', { w: '100', r: 8, bg: 'fff' }, 3, '/a.png?q=70&w=100&r=16&bg=rgb:fff'],
    ['/a.png?w=343', undefined, 1, '/a.png?w=343&q=70'],
  ])('addresses %s with %j at scale %d', (url, options, scale, address) => {
    expect(getContentfulImageUrl(url, options, scale)).toBe(address);
  });

  it('offers one variant per pixel ratio only where the options set a size', () => {
    // Without a size, even a largest scale of 3 gives a single record.
    expect(getContentfulImageSources('/a.png', { fm: 'webp' }, 3)).toEqual({ uri: '/a.png?q=70&fm=webp' });
    expect(getContentfulImageSources('/a.png', { w: 100 })).toEqual([
      { uri: '/a.png?q=70&w=100', scale: 1 },
      { uri: '/a.png?q=70&w=200', scale: 2 },
    ]);
  });
});

describe('the image service', () => {
  const picture = 'https://res.cloudinary.com/ostrel/image/upload/v7/menu/bowl.png';
  const steps = [{ crop: 'crop', height: 0.6, width: 0.4, x: 0.25, y: 0.25 }, { width: 343 }] as const;

  it('gets the steps in order, in the pixels of the screen', () => {
    // 2.6 rounds up to 3 and is capped at 2, so 343 becomes 686. The shares up to 1 stay as they
    // are.
    setPixelRatio(2.6);
    expect(getCloudinaryUrl(picture, steps)).toBe(
      'https://res.cloudinary.com/ostrel/image/upload/c_crop,h_0.6,w_0.4,x_0.25,y_0.25/w_686/f_webp,q_auto/v7/menu/bowl.png',
    );
  });

  // The last width above 1 counts, so the share 0.4 is passed over for 343. A height alone adds
  // nothing.
  it.each([
    ['http://localhost:4001/bowl.webp', steps, 'http://localhost:4001/bowl.webp?w=343'],
    ['//pictures.example/bowl.webp?v=2', { crop: 'scale', width: 230 }, '//pictures.example/bowl.webp?v=2&w=230'],
    ['https://pictures.example/bowl.webp', { height: 190 }, 'https://pictures.example/bowl.webp'],
    ['data:image/png;base64,AAAA', steps, 'data:image/png;base64,AAAA'],
  ] as const)('leaves %s as it is, but for the width', (url, config, address) => {
    expect(getCloudinaryUrl(url, config)).toBe(address);
  });
});

// 0 is falsy and counts as no source, while 7 passes through.
it.each([
  ['', undefined],
  [0, undefined],
  [7, 7],
  ['//a.png', 'https://a.png'],
  [
    { uri: '//a.png', width: 3 },
    { uri: 'https://a.png', width: 3 },
  ],
  [
    ['//a.png', '/b.png'],
    ['https://a.png', '/b.png'],
  ],
])('completes the source %j', (source, completed) => {
  expect(withHttpsProtocol(source)).toEqual(completed);
});

// 1.5 rounds up to the second variant; 3 has none of its own and takes the last.
it.each([
  [1, 'small'],
  [1.5, 'large'],
  [3, 'large'],
])('picks the variant for a pixel ratio of %d', (ratio, variant) => {
  setPixelRatio(ratio);
  expect(getImageForCurrentScreen(['small', 'large'])).toBe(variant);
  expect(getImageForCurrentScreen([])).toBeUndefined();
});
