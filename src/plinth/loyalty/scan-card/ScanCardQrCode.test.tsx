import { render, screen } from '@testing-library/react';

import { ScanCardQrCode } from './ScanCard';

// The drawing library imports this module by a path that only the bundler can resolve.
jest.mock('@react-native/assets-registry/registry', () => ({}), { virtual: true });

it.each([
  ['no text', ''],
  ['a text that is too long', 'x'.repeat(5000)],
])('leaves the screen standing when %s is given', (_case, value) => {
  jest.spyOn(console, 'error').mockImplementation();
  render(<ScanCardQrCode value={value} />);
  expect(screen.getByRole('img', { name: 'QR code' })).toBeTruthy();
});
