import { render } from '@testing-library/react';
import { createRef } from 'react';
import { Dimensions, type HostInstance, Platform, View } from 'react-native';

import { measureElement, measureElementInWindow } from './measureElement';
import { measureLayoutPosition } from './measureLayoutPosition';

it('finds a view in its scrolled parent', async () => {
  const parent = createRef<HostInstance>();
  const child = createRef<HostInstance>();
  render(
    <View ref={parent}>
      <View ref={child} />
    </View>,
  );
  jest.spyOn(parent.current as HostInstance, 'getBoundingClientRect').mockReturnValue(new DOMRect(10, 50, 300, 400));
  jest.spyOn(child.current as HostInstance, 'getBoundingClientRect').mockReturnValue(new DOMRect(26, 20, 100, 40));
  Object.assign(parent.current ?? {}, { scrollTop: 200 });
  expect(await measureLayoutPosition(parent, child)).toEqual({ x: 16, y: 170 });
});

it('refuses to measure what is not on screen', async () => {
  const nothing = { current: null };
  await expect(measureElement(nothing)).rejects.toThrow('Missing element reference.');
  await expect(measureLayoutPosition(nothing, nothing)).rejects.toThrow('Missing parent or child reference.');
});

it.each([
  ['an iPhone', 'ios', 160],
  ['an Android phone', 'android', 100],
] as const)('counts from the top of the screen in a sheet of %s', (_, os, y) => {
  jest.replaceProperty(Platform, 'OS', os);
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 390, height: 844, scale: 3, fontScale: 1 });
  const sheet = {
    tagName: 'RN:RNSModalScreen',
    parentElement: null,
    getBoundingClientRect: () => new DOMRect(0, 0, 390, 784),
  };
  const page = { tagName: 'RN:View', parentElement: sheet };
  const field = { parentElement: page, getBoundingClientRect: () => new DOMRect(20, 100, 350, 50) };
  expect(measureElementInWindow({ current: field as unknown as HostInstance })).toEqual({
    x: 20,
    y,
    width: 350,
    height: 50,
  });
  jest.restoreAllMocks();
});
