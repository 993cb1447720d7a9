/*
 * Draws the whole header in the DOM and reads its computed styles at chosen scroll offsets, insets
 * and edges. The cases share one helper that renders the header and returns the styles of its
 * container and its content. The button space is checked directly on the padding function, without
 * rendering.
 */
import { render, screen } from '@testing-library/react';
import { makeMutable } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { CustomNavigationHeader } from './CustomNavigationHeader';
import { type CustomNavigationHeaderContainerProps, getRowPadding } from './CustomNavigationHeaderContainer';

const title = 'Your bag';

function readLooks({ topInset = 0, ...props }: CustomNavigationHeaderContainerProps & { topInset?: number }) {
  render(
    <SafeAreaInsetsContext value={{ top: topInset, right: 0, bottom: 0, left: 0 }}>
      <CustomNavigationHeader.Container testID="header" {...props}>
        <CustomNavigationHeader.Content testID="content" scrollOffsetSV={props.scrollOffsetSV}>
          <CustomNavigationHeader.Text>{title}</CustomNavigationHeader.Text>
        </CustomNavigationHeader.Content>
      </CustomNavigationHeader.Container>
    </SafeAreaInsetsContext>,
  );
  return {
    header: getComputedStyle(screen.getByTestId('header')),
    content: getComputedStyle(screen.getByTestId('content')),
  };
}

/**
 * Each pair holds the background and then the bottom border, in the default palette.
 */
const atRest = ['rgba(244, 243, 231, 0.04)', 'rgba(14, 21, 14, 0)'];
const scrolled = ['rgb(244, 243, 231)', 'rgb(14, 21, 14)'];

// With an inset of 24 the header is 72 + 24 = 96 px high. The colors are complete at 72, but the
// title fades in from 96 to 144, so 120 gives 0.5. Offsets outside a range, such as -30 or 300,
// stay at its ends.
it.each([
  [undefined, atRest, '0'],
  [-30, atRest, '0'],
  [72, scrolled, '0'],
  [120, scrolled, '0.5'],
  [300, scrolled, '1'],
])('changes with the content at an offset of %s', (offset, colors, titleOpacity) => {
  const scrollOffsetSV = offset === undefined ? undefined : makeMutable(offset);
  const { header, content } = readLooks({ scrollOffsetSV, topInset: 24 });
  expect([header.backgroundColor, header.borderBottomColor]).toEqual(colors);
  expect(content.opacity).toBe(titleOpacity);
});

it('does not change without a transition', () => {
  const { header } = readLooks({ transition: null, scrollOffsetSV: makeMutable(300) });
  expect([header.backgroundColor, header.borderBottomWidth]).toEqual(['rgb(248, 247, 240)', '0px']);
});

// The padding stops at 48 px, but the minimum height takes the full inset: 72 + 59 = 131. Without
// the top edge, neither counts the inset.
it.each([
  [['top'], '48px', '131px'],
  [[], '0px', '72px'],
  [null, '0px', '72px'],
] as const)('keeps its distance from a notch at the edges %j', (safeAreaEdges, paddingTop, minHeight) => {
  expect(readLooks({ safeAreaEdges, topInset: 59 }).header).toMatchObject({ paddingTop, minHeight });
});

it('lets presses through where it is empty', () => {
  const { header, content } = readLooks({});
  expect([header, content].map(({ pointerEvents }) => pointerEvents)).toEqual(['none', 'auto']);
});

// A reserved side gets 16 + 64 + 16 = 96 px, and a free one just the inner 16.
it.each([
  ['none', undefined],
  ['left', { paddingLeft: 96, paddingRight: 16 }],
  ['right', { paddingLeft: 16, paddingRight: 96 }],
  ['left-and-right', { paddingLeft: 96, paddingRight: 96 }],
] as const)('keeps space for buttons: %s', (reservedSpace, padding) => {
  expect(getRowPadding(64, reservedSpace)).toEqual(padding);
});
