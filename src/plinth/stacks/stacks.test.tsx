/*
 * Renders both stacks to the DOM and checks their roles and inline styles: how children are
 * counted, which gap applies without a given one, and where dividers go.
 */
import { render, screen } from '@testing-library/react';
import { Fragment } from 'react';

import { BodyText } from '../text/texts';
import { setWindowSize } from '../theme/setWindowSize';
import { HStack } from './HStack';
import { VStack } from './VStack';

const dishes = ['Soup', 'Bowl', 'Salad'].map((dish) => <BodyText key={dish}>{dish}</BodyText>);

// Three dishes, the same three in a fragment, and the bread make 7 items; false makes none. The
// fragment's key prefixes its children's keys, which keeps the repeated dishes apart. Four per row
// gives 25%, and the gap of -8 is raised to 0.
it('makes one item of each visible child, however they are grouped', () => {
  render(
    <HStack testID="stack" itemsPerRow={4} gap={-8}>
      {dishes}
      {false}
      <Fragment key="more">
        {dishes}
        <BodyText>Bread</BodyText>
      </Fragment>
    </HStack>,
  );
  const items = screen.getAllByRole('listitem');
  expect(items).toHaveLength(7);
  expect(items[0]?.style).toMatchObject({ width: '25%', paddingLeft: '0px' });
  expect(screen.getByTestId('stack')).toBe(screen.getByRole('list'));
});

it.each([
  [390, '16px'],
  [720, '24px'],
])('keeps items apart by the gutter of a window %i wide', (width, gutter) => {
  // Set before rendering, since the stack reads the breakpoint as it renders. With no gap given,
  // gap and padding are both the whole gutter.
  setWindowSize(width);
  render(<VStack hasDivider>{dishes}</VStack>);
  const [first] = screen.getAllByRole('listitem');
  expect([screen.getByRole('list').style.gap, first?.style.paddingBottom]).toEqual([gutter, gutter]);
});

it('puts a line in the middle of each gap, and none below the last item', () => {
  render(
    <VStack gap={16} hasDivider accessibilityRole="radiogroup" testID="stack">
      {dishes}
    </VStack>,
  );
  // The caller's role removes the list roles, so the items are found as the group's children.
  const group = screen.getByRole('radiogroup');
  const items = Array.from(group.children, (item) => (item instanceof HTMLElement ? item.style : undefined));
  expect(group.style.gap).toBe('8px');
  expect(items.map((style) => style?.paddingBottom)).toEqual(['8px', '8px', '']);
  expect(items.map((style) => style?.borderBottomWidth)).toEqual(['1px', '1px', '']);
});
