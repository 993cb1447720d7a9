import { renderHook } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';

import { useBagContent } from './useBagContent';

jest.mock('@/domain/content/contentEntries', () => ({ useContentfulContentTypeEntry: jest.fn() }));

function readTexts(fields?: object) {
  jest.mocked(useContentfulContentTypeEntry).mockReturnValue({ data: fields && { fields } } as never);
  const { result } = renderHook(useBagContent, {
    wrapper: ({ children }) => (
      <IntlProvider locale="en-US" defaultLocale="en-US">
        {children}
      </IntlProvider>
    ),
  });
  return result.current;
}

it('has a default for each text that the brand has not written; an empty text counts as written', () => {
  const own = readTexts();
  expect(own).toMatchObject({ viewMenuCta: 'Menu', postRedirectBody: '', rewardExpirationDate: undefined });
  expect(own.deliveryDisclosure).toMatch(/^Delivery has a \{minimum} minimum .* \{fee} delivery fee/);
  expect(own.timeslotUnavailableWarning).toMatch(/to \{current} \(previously \{previous}\)/);

  const fields = { viewMenuCta: '', loadingTitle: null, deliveryDisclosure: 'Old', deliveryDisclosureV2: 'From {fee}' };
  expect(readTexts(fields)).toEqual({ ...own, viewMenuCta: '', deliveryDisclosure: 'From {fee}' });
});
