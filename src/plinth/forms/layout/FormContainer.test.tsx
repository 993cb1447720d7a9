/*
 * Checks which optional parts the form's page renders: the cross by the window's width, and the
 * reCAPTCHA by its props.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { setWindowSize } from '../../theme/setWindowSize';
import { FormContainer } from './FormContainer';

it.each([
  ['a phone', 390, 1],
  ['a wide window', 1024, 0],
])('has a cross only on a phone: %s', (_case, width, count) => {
  setWindowSize(width);
  const onClose = jest.fn();
  render(<FormContainer onClose={onClose} />);
  // Where there is no cross the loop presses nothing, so one count checks both its absence and its
  // effect.
  for (const cross of screen.queryAllByRole('button', { name: 'Close' })) fireEvent.click(cross);
  expect(onClose).toHaveBeenCalledTimes(count);
});

it.each([
  ['with', () => {}, 1],
  ['without', undefined, 0],
])('loads the check only for a form %s an answer to it', (_case, onRecaptchaVerify, count) => {
  // The ref is given in both cases, so only the missing handler keeps the iframe away.
  render(<FormContainer reCaptchaRef={{ current: null }} onRecaptchaVerify={onRecaptchaVerify} />);
  expect(document.querySelectorAll('iframe')).toHaveLength(count);
});
