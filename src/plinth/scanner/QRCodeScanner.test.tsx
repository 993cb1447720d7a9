/*
 * Checks the scanner against a mocked qr/dom.js, so no real camera or frame loop runs. Each test
 * mounts the component while the camera request is pending, then settles that request through
 * `answer` and looks at what the two callbacks and `camera.stop` have received.
 */
import { act, render } from '@testing-library/react';
import { frameLoop, rearCamera } from 'qr/dom.js';

import { QRCodeScanner } from './QRCodeScanner';

jest.mock('qr/dom.js', () => ({ QRCanvas: jest.fn(), rearCamera: jest.fn(), frameLoop: jest.fn() }));

const camera = { readFrame: async () => 'PROMO-25', stop: jest.fn() };
const onRequestPermissionResponse = jest.fn();
const onScanSuccess = jest.fn();

/**
 * Settles the current test's camera request. Since `beforeEach` makes a new promise, a test can
 * unmount before or after the answer.
 */
let answer: Record<'grant' | 'refuse', () => Promise<void>>;

beforeEach(() => {
  // The mocks are shared by all tests, so counts such as the single `stop` call need this reset.
  jest.clearAllMocks();
  const { promise, resolve, reject } = Promise.withResolvers();
  answer = { grant: () => act(async () => resolve(camera)), refuse: () => act(async () => reject(new Error())) };
  jest.mocked<(player: HTMLVideoElement) => unknown>(rearCamera).mockReturnValue(promise);
  jest.mocked(frameLoop).mockReturnValue(() => {});
});

const open = () => render(<QRCodeScanner {...{ onRequestPermissionResponse, onScanSuccess }} />);

it('reports the grant and every reading, and lets go of the camera', async () => {
  const { unmount } = open();
  expect(onRequestPermissionResponse).not.toHaveBeenCalled();
  await answer.grant();
  expect(onRequestPermissionResponse.mock.calls).toEqual([[true]]);
  // The mocked loop never runs its callback, so the test takes it from the last call and plays two
  // frames by hand.
  const [readFrame] = jest.mocked(frameLoop).mock.lastCall ?? [];
  for (const time of [1, 2]) await act(async () => readFrame?.(time));
  expect(onScanSuccess.mock.calls).toEqual([['PROMO-25'], ['PROMO-25']]);
  unmount();
  expect(camera.stop).toHaveBeenCalledTimes(1);
});

it('lets go of a camera that comes too late', async () => {
  // Unmounting aborts first, so the late camera is stopped once and no grant is reported.
  open().unmount();
  await answer.grant();
  expect([camera.stop.mock.calls.length, onRequestPermissionResponse.mock.calls]).toEqual([1, []]);
});

it('says nothing about a refusal', async () => {
  open();
  await answer.refuse();
  expect([onRequestPermissionResponse, onScanSuccess].flatMap(({ mock }) => mock.calls)).toEqual([]);
});
