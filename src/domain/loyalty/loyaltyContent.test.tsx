/*
 * Tests how the brand's loyalty texts are merged with the app's own, and which subtitle announces
 * the next reward. A helper stands in for the content service: it wraps plain fields as entries,
 * sends them through the real reader of entries, and returns what the hook makes of them. The
 * later tests combine these texts with the real calculation of the next reward.
 */
import { renderHook } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { readEntries } from '@/services/content/contentClients';

import { useLoyaltyPremiumStatus, useNextUnlockableReward } from './loyaltyProfile';
import { getUnlockableRewardsSubtitle, useLoyaltyContent } from './useLoyaltyContent';

jest.mock('@/domain/content/contentEntries', () => ({ useContentfulContentTypeEntry: jest.fn() }));
// The rest of the module stays real, because the last test needs its calculation of the next
// reward. Members count as not premium unless a test says otherwise.
jest.mock('./loyaltyProfile', () => ({
  ...jest.requireActual('./loyaltyProfile'),
  useLoyaltyPremiumStatus: jest.fn(() => ({ isPremium: false })),
}));

type Entries = Partial<Record<string, object>>;

/**
 * The keys are content types, each with the fields of its single entry. A type that isn't listed
 * has no items, as if the brand had written nothing.
 */
function readContent(entries: Entries = {}, options?: Parameters<typeof useLoyaltyContent>[0]) {
  jest.mocked(useContentfulContentTypeEntry).mockImplementation(({ contentType, include }) => {
    const fields = entries[contentType];
    const items = fields ? [{ sys: { type: 'Entry', id: contentType }, fields }] : [];
    return { data: readEntries({ items, includes }, include)[0], fetching: false } as never;
  });
  const { result } = renderHook(() => useLoyaltyContent(options), {
    wrapper: ({ children }) => (
      <IntlProvider locale="en-US" defaultLocale="en-US">
        {children}
      </IntlProvider>
    ),
  });
  return result.current;
}

/**
 * A linked entry with its fields already in place, for tests that don't depend on resolving links.
 */
const link = (title?: string, description?: string) => ({ fields: { title, description } });

/**
 * A bare reference, which has to be looked up by type and id among the included items.
 */
const linkTo = (id: string, linkType: string) => ({ sys: { type: 'Link', linkType, id } });
/**
 * Two steps lead to the picture: the entry 'scan' refers to the asset 'code', and that holds the
 * file's address.
 */
const includes = {
  Entry: [
    {
      sys: { type: 'Entry', id: 'scan' },
      fields: { title: 'Scan', description: 'At the checkout', image: linkTo('code', 'Asset') },
    },
  ],
  Asset: [{ sys: { type: 'Asset', id: 'code' }, fields: { file: { url: '//pictures/code.webp' } } }],
};

it('says everything in words of its own until the brand has written some', () => {
  const own = readContent({}, { availablePoints: 1250 });
  expect(own.bagHeaderRecurringUser).toBe('You have 1,250 points');
  expect(own.homeHowItWorksSM.map(({ title }) => title)).toEqual([
    'Earn points',
    'Redeem rewards',
    'Look out for offers',
  ]);

  // Covers three rules at once: a field in 'loyalty2' beats the same one in 'loyalty', a text
  // under the older field name still arrives under the new one, and an empty text isn't replaced
  // by the app's.
  const loyalty = { faqTitleXs: 'Old', bagLoggedOutImageMessage: 'Free crisps', bagHeaderNewUser: '' };
  expect(readContent({ loyalty, loyalty2: { faqTitleXs: 'New' } })).toMatchObject({
    faqTitleXs: 'New',
    bagHeaderLoggedOutImageMessage: 'Free crisps',
    bagHeaderNewUser: '',
  });
});

it('leaves out what is half written', () => {
  // A step needs both title and description, so 'Wait' is dropped. A benefit needs a whole number
  // or 'Pending' as its description: '500' becomes 500, while 'soon', '2.5' and a missing one are
  // left out.
  const content = readContent({
    loyalty: {
      homeHowItWorksSM: [link('Scan', 'At the checkout'), link('Wait')],
      homeProgressBenefits: [link('A', '500'), link('B', 'Pending'), link('C', 'soon'), link('D', '2.5'), link('E')],
    },
  });
  expect(content.homeHowItWorksSM).toEqual([{ title: 'Scan', description: 'At the checkout', image: undefined }]);
  expect(content.homeProgressBenefits).toEqual([
    { title: 'A', maxPoints: 500, isPendingBenefit: false },
    { title: 'B', maxPoints: undefined, isPendingBenefit: true },
  ]);
});

it('shows the pictures of what the brand links to', () => {
  const { homeHowItWorksSM } = readContent({ loyalty: { homeHowItWorksSM: [linkTo('scan', 'Entry')] } });
  expect(homeHowItWorksSM[0]?.image).toBe('//pictures/code.webp');
});

it("never gives premium members the others' questions", () => {
  // Holds for a single call, so the tests after it are back to members without premium.
  jest.mocked(useLoyaltyPremiumStatus).mockReturnValueOnce({ isPremium: true } as never);
  expect(readContent({ loyalty: { faqLoyaltyHome: [link('Why?', 'Because.')] } }).faqLoyaltyHome).toEqual([]);
});

const ladder = [
  { id: '1', points: 100, name: 'Free Drink' },
  { id: '2', points: 1600, name: 'Free Side' },
];

// With 100 points the first reward is reached and the next costs 1600, which leaves 1500. The
// reward's name is put in lower case within the sentence. At 1600 nothing is left to unlock.
it.each([
  [0, undefined, 'Place your first order to unlock'],
  [100, undefined, 'A free side is only 1500 pts away!'],
  [100, 'Only (points) pts to (name)', 'Only 1500 pts to free side'],
  [1600, undefined, "It's time to spend your points!"],
])('tells a customer with %s points what is next', (availablePoints, template, subtitle) => {
  const texts = readContent({ loyalty: { unlockableRewardsSubtitleDefault: template } });
  // Called outside of any component, which works only as long as this function uses no React hooks
  // itself.
  const nextReward = useNextUnlockableReward(availablePoints, ladder);
  expect(getUnlockableRewardsSubtitle({ ...texts, availablePoints, nextReward })).toBe(subtitle);
});
