import { fireEvent, render, screen } from '@testing-library/react';
import { useRef } from 'react';
import { type HostInstance, Platform, View } from 'react-native';

import { useBrowserEventListener } from './useBrowserEventListener';

type Props = { onKey: (origin: string) => void; disabled?: boolean };

function Picker({ onKey, disabled }: Props) {
  const picker = useRef<HostInstance>(null);
  useBrowserEventListener(window, 'keydown', ({ key }) => onKey(`window ${key}`), undefined, disabled);
  useBrowserEventListener(picker, 'keydown', ({ key }) => onKey(`picker ${key}`), undefined, disabled);
  return <View ref={picker} aria-label="Quantity" />;
}

const pressEnter = () => fireEvent.keyDown(screen.getByLabelText('Quantity'), { key: 'Enter' });

afterEach(() => jest.restoreAllMocks());

it('hears the window and an element with the newest handler, until it is disabled or gone', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const { rerender, unmount } = render(<Picker onKey={first} />);
  rerender(<Picker onKey={second} />);
  pressEnter();
  expect(first).not.toHaveBeenCalled();
  expect(second.mock.calls).toEqual([['picker Enter'], ['window Enter']]);

  rerender(<Picker onKey={second} disabled />);
  pressEnter();
  rerender(<Picker onKey={second} />);
  unmount();
  fireEvent.keyDown(window, { key: 'Enter' });
  expect(second).toHaveBeenCalledTimes(2);
});

it('does nothing on the phone', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const onKey = jest.fn();
  render(<Picker onKey={onKey} />);
  pressEnter();
  expect(onKey).not.toHaveBeenCalled();
});
