import { renderHook, waitFor } from '@testing-library/react';

import { getAppsFlyerAppDownloadLink } from '@/services/attribution/getAppsFlyerAppDownloadLink';
import { removeContentfulCache } from '@/services/content/contentCache';
import { contentClients } from '@/services/content/contentClients';

import { useOrganizationLinksAccountMenuContentfulData } from './useOrganizationLinksAccountMenuContentfulData';
import { useOrganizationLinksFooterContentfulData } from './useOrganizationLinksFooterContentfulData';

jest.mock('@/services/attribution/getAppsFlyerAppDownloadLink');

const link = (id: string, url = '/page') => ({ fields: { id, label: id, url } });
const section = (name: string, links: object[], conditionalLinks?: object[]) => ({
  fields: { name, links, conditionalLinks },
});

const getEntries = jest.spyOn(contentClients.delivery, 'getEntries');

beforeEach(() => {
  removeContentfulCache();
  getEntries.mockClear();
  jest.mocked(getAppsFlyerAppDownloadLink).mockReturnValue('/advertised');
});

const firstLabels = ({ sections }: ReturnType<typeof useOrganizationLinksFooterContentfulData>) =>
  sections.map(({ links }) => links[0]?.label);

it.each([
  ['is out of reach', () => Promise.reject(new Error('Lost'))],
  ['has no entry', async () => []],
  ['has an entry without a section', async () => [{ fields: { sections: [] } }]],
])('shows the coded links when the content service %s', async (_, answer) => {
  getEntries.mockImplementation(answer);
  const { result } = renderHook(() => ({
    footer: useOrganizationLinksFooterContentfulData(),
    menu: useOrganizationLinksAccountMenuContentfulData(),
  }));
  const check = () => {
    expect(firstLabels(result.current.footer)).toEqual(['ostrel.example', 'Instagram', 'Privacy Policy', 'iOS']);
    expect(result.current.menu.links.map(({ label, url }) => [label, url])).toEqual([
      ['Terms', 'https://ostrel.example/terms'],
      ['Privacy policy', 'https://ostrel.example/privacy-policy'],
      ['Your privacy choices', 'https://ostrel.example/privacy-policy/ca-data-opt-out'],
    ]);
  };
  check();
  await waitFor(() => expect(getEntries).toHaveBeenCalledTimes(2));
  check();
});

it('shows the edited links, and names the advertisement only where the app is downloaded', async () => {
  const links = [link('faq'), link('IOS_APP_DOWNLOAD_LINK')];
  getEntries.mockResolvedValue([{ fields: { sections: [section('App', links, links)] } }]);
  const { result } = renderHook(useOrganizationLinksFooterContentfulData);
  await waitFor(() => expect(firstLabels(result.current)).toEqual(['faq']));
  const urls = (shown?: { url: string }[]) => shown?.map(({ url }) => url);
  expect(urls(result.current.sections[0]?.links)).toEqual(['/page', '/advertised']);
  expect(urls(result.current.sections[0]?.conditionalLinks)).toEqual(['/page', '/page']);
});

it('finds the account menu among the sections', async () => {
  getEntries.mockResolvedValue([section('Account menu', []), section('Account Menu', [link('terms')])]);
  const { result } = renderHook(useOrganizationLinksAccountMenuContentfulData);
  await waitFor(() => expect(result.current.links).toEqual([{ id: 'terms', label: 'terms', url: '/page' }]));
});
