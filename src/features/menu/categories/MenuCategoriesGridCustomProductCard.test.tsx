/*
 * Checks the custom product card with and without content from the content service: the button's
 * label, the tag that the content is asked for by, and where a press leads. A dish that has run
 * out must leave the guest on the page.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { MenuCategoriesGridCustomProductCard } from './MenuCategoriesGrid';

// Only the content hook is replaced; the module's other exports stay real.
jest.mock('@/domain/content/contentEntries', () => ({
  ...jest.requireActual('@/domain/content/contentEntries'),
  useContentfulContentTypeEntry: jest.fn(),
}));

/**
 * The route renders `Menu` without props, so each case sets these before rendering.
 */
let customType: 'BOWL' | 'PLATE' | null;
let outOfStock: boolean;

const Menu = () => (
  <MenuCategoriesGridCustomProductCard
    product={{ slug: 'your-own', customType, outOfStock }}
    generateHref={(slug) => `/seaport/${slug}`}
  />
);

it.each([
  [null, false, undefined, 'Get Started', 'cyo_bowl', '/seaport/your-own'],
  ['PLATE' as const, true, { buttonLabel: 'Build a plate' }, 'Build a plate', 'cyo_plate', '/'],
])('invites to a dish of type %s (run out: %s) with the content %j', async (...row) => {
  const [type, hasRunOut, fields, label, tag, path] = row;
  [customType, outOfStock] = [type, hasRunOut];
  // With `fields` undefined, `data` is undefined too, which brings up the built-in texts such as
  // "Get Started".
  const entry = { data: fields && { fields }, error: undefined, fetching: false };
  jest.mocked(useContentfulContentTypeEntry).mockReturnValue(entry);
  fakeOrderApi({});
  await renderRoutes({ index: Menu, '[restaurantSlug]/[productSlug]': () => null }, '/');
  await act(async () => fireEvent.click(screen.getByRole('button', { name: label })));
  expect(window.location.pathname).toBe(path);
  expect(useContentfulContentTypeEntry).toHaveBeenCalledWith({ contentType: 'productBannerCard', tags: [tag] });
});
