/*
 * Checks the markup that `MobileHeader`, `ProgressBar` and `ShadowDivider` render to the DOM: test
 * ids, the picture of a completed step and the gradient's colors.
 */
import { render, screen } from '@testing-library/react';

import { MobileHeader } from './MobileHeader';
import { ProgressBar } from './ProgressBar';
import { ShadowDivider } from './ShadowDivider';

// The title and subtitle get ids only when the header is given one, derived from it by a suffix.
// `titleTestID` replaces the title's id alone.
it.each([
  [{}, ['ot-mobile-header']],
  [{ testID: 'credits' }, ['credits', 'credits.title', 'credits.subtitle']],
  [{ testID: 'credits', titleTestID: 'heading' }, ['credits', 'heading', 'credits.subtitle']],
])('sets the test ids of a mobile header with %j', (ids, expected) => {
  const { container } = render(<MobileHeader title="Credits" subtitle="Taken off your next order" {...ids} />);
  const elements = container.querySelectorAll('[data-testid]');
  expect(Array.from(elements, (element) => element.getAttribute('data-testid'))).toEqual(expected);
});

it('marks the completed steps with the picture, if there is one', () => {
  const nodes = [
    { id: 'received', label: 'Received', completed: true },
    { id: 'preparing', label: 'Preparing', completed: false },
  ];
  render(<ProgressBar nodes={nodes} iconSrc="//pictures.example/leaf.png" iconAlt="Done" />);
  // `getByRole` throws on a second match, so this also proves that the open step has no picture.
  const picture = screen.getByRole('img', { name: 'Done' });
  expect(screen.getByTestId('ot-progress-bar-node-received').contains(picture)).toBe(true);
});

it('fades a shadow to a nearly transparent tone of its own color', () => {
  const { container } = render(<ShadowDivider orientation="up" color="#f8f7f0" />);
  // The hex pairs f8, f7 and f0 are 248, 247 and 240.
  expect(container.innerHTML).toContain('linear-gradient(to top, #f8f7f0, rgba(248, 247, 240, 0.05))');
});
