/*
 * Checks the column's maximum width and side padding in a narrow and a wide window. The width is
 * set before rendering; `removeSpacing` sets neither style, hence the empty strings.
 */
import { render, screen } from '@testing-library/react';

import { setWindowSize } from '../theme/setWindowSize';
import { Container } from './Container';

it.each([
  [390, {}, '100%', '16px'],
  [1920, {}, '1520px', '40px'],
  [1920, { size: 'medium', customSpacing: 0 }, '518px', '0px'],
  [1920, { removeSpacing: true }, '', ''],
] as const)('in a window %i wide with %j is at most %s wide', (width, props, maxWidth, paddingLeft) => {
  setWindowSize(width);
  render(<Container {...props} />);
  expect(screen.getByTestId('ot-container').style).toMatchObject({ maxWidth, paddingLeft });
});
