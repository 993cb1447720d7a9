/*
 * Renders pictures in the DOM and fires load and error events by hand, since no file is really
 * fetched. It covers which address a fallback draws and when the loading cover goes.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { FallbackImage } from './FallbackImage';
import { Image } from './Image';

/**
 * Throws unless exactly one picture is found. An img with an empty alt loses this role, so each
 * case gives a label.
 */
const getPicture = () => screen.getByRole<HTMLImageElement>('img');

describe('a picture with a fallback', () => {
  const common = { 'aria-label': 'Harvest bowl', defaultImage: '/empty.png' };

  it('shows the default one after a failure, and gives the next dish its own chance', () => {
    const { rerender } = render(<FallbackImage {...common} baseUrl="/bowl.png" />);
    fireEvent.error(getPicture());
    expect(getPicture().src).toMatch('/empty.png');

    // The component stays mounted, so the failure of the bowl must not count against the soup.
    rerender(<FallbackImage {...common} baseUrl="/soup.png" />);
    expect(getPicture().src).toMatch('/soup.png');
  });

  // Where both services have options, those of the content service win.
  it.each([
    ['without an address', { baseUrl: '' }, '/empty.png'],
    [
      'from the content service',
      { contentfulOptions: { w: 60 }, cloudinaryConfig: { width: 50 } },
      '/bowl.png?q=70&w=60',
    ],
    ['from the image service', { cloudinaryConfig: { width: 50 } }, 'https://a.example/bowl.png?w=50'],
  ])('draws the right one %s', (_, props, address) => {
    render(<FallbackImage {...common} baseUrl="https://a.example/bowl.png" {...props} />);
    expect(getPicture().src).toContain(address);
  });

  it('draws nothing after a failure without a default one', () => {
    render(<FallbackImage alt="Harvest bowl" baseUrl="/bowl.png" />);
    fireEvent.error(getPicture());
    expect(screen.queryByRole('img')).toBeNull();
  });
});

it.each(['load', 'error'] as const)('uncovers a picture after its first %s, for good', (event) => {
  const onLoadEnd = jest.fn();
  const drawImage = (source: string) => (
    <Image alt="Harvest bowl" withLoadingSkeleton source={source} onLoadEnd={onLoadEnd} testID="picture" />
  );
  const { container, rerender } = render(drawImage('/bowl.png'));
  // Counts the picture and its cover, which are siblings in one box.
  const countLayers = () => container.firstElementChild?.childElementCount;
  expect(countLayers()).toBe(2);

  fireEvent[event](getPicture());
  expect(countLayers()).toBe(1);
  expect(onLoadEnd).toHaveBeenCalledTimes(1);

  // No event is fired for the soup, yet the cover stays away.
  rerender(drawImage('/soup.png'));
  expect(countLayers()).toBe(1);
});
