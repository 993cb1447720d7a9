import { render } from '@testing-library/react';
import { createRef } from 'react';
import { type HostInstance, View } from 'react-native';

import { measureElement } from './measureElement';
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
