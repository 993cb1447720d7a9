import { Platform } from 'react-native';

import { getMajorPlatformVersion, getMinorPlatformVersion, webOnlyProps, webOnlyStyles } from './platform';

afterEach(() => jest.restoreAllMocks());

it.each([
  [34, 34, null],
  ['17.2.1', 17, 2],
  [undefined, null, null],
])('reads the version %j', (Version, major, minor) => {
  expect([getMajorPlatformVersion({ Version }), getMinorPlatformVersion({ Version })]).toEqual([major, minor]);
});

it('gives web-only styles and properties to the browser, and none to the phone', () => {
  const readAll = () => [webOnlyStyles({ cursor: 'pointer' }), webOnlyProps({ tabIndex: 0 })];
  expect(readAll()).toEqual([{ cursor: 'pointer' }, { tabIndex: 0 }]);
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(readAll()).toEqual([{}, {}]);
});
