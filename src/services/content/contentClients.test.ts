import { answerContent } from '../../../sandbox/content/answerContent';
import { contentClients, createContentfulClient, readEntries } from './contentClients';

const fetch = jest.fn<Promise<unknown>, [url: string, init: RequestInit]>();
globalThis.fetch = fetch as never;

it('reads the sandbox while there is no content space', async () => {
  fetch.mockImplementation(async (address) => {
    let body = '';
    await answerContent(new URL(address), { writeHead: () => {}, end: (text: string) => (body = text) } as never);
    return { ok: true, json: async () => JSON.parse(body) };
  });
  const [entry] = await contentClients.delivery.getEntries({ content_type: 'global', limit: 1 });
  const url = 'http://localhost:4001/content/pictures/brand-icon.svg';
  expect(entry).toMatchObject({ fields: { brandIcon: { fields: { file: { url } } } } });
  expect(await contentClients.delivery.getEntries({ content_type: 'global', 'fields.id': 'other' })).toEqual([]);
});

it('asks the space for what is given, with its token', async () => {
  fetch.mockResolvedValue({ ok: false, status: 401 });
  const host = new URL('https://content.example');
  const client = createContentfulClient({ host, space: 'ostrel', environment: 'master', accessToken: 'key' });
  const query = { content_type: 'bag', limit: undefined, 'fields.id': 'a&b' };
  await expect(client.getEntries(query)).rejects.toThrow('content.example answered with 401');
  expect(fetch).toHaveBeenLastCalledWith(
    'https://content.example/spaces/ostrel/environments/master/entries?content_type=bag&fields.id=a%26b',
    expect.objectContaining({ headers: { authorization: 'Bearer key' } }),
  );
});

const link = (id: string, linkType = 'Entry') => ({ sys: { type: 'Link', linkType, id } });
const entry = (id: string, fields: object) => ({ sys: { type: 'Entry', id }, fields });

const page = {
  items: [entry('footer', { name: 'Footer', sections: [link('help'), link('unpublished')], icon: link('gone') })],
  includes: {
    Entry: [
      entry('help', { name: 'Help', links: [link('faq')] }),
      entry('faq', { label: 'FAQ', section: link('help') }),
    ],
    Asset: [{ sys: { type: 'Asset', id: 'faq' }, fields: { title: 'Not the entry of this id' } }],
  },
};

it.each([
  [1, { name: 'Help', links: [] }],
  [2, { name: 'Help', links: [{ fields: { label: 'FAQ' } }] }],
])('puts what an entry links to in its place, %i links deep', (depth, help) => {
  expect(readEntries(page, depth)).toEqual([{ fields: { name: 'Footer', sections: [{ fields: help }] } }]);
});

it('leaves out what is null, also in linked entries and in lists', () => {
  const items = [entry('bag', { links: null, notice: link('notice'), names: ['Bag', null] })];
  const includes = { Entry: [entry('notice', { text: null, size: 0 })] };
  const [bag] = readEntries({ items, includes });
  expect(bag).toStrictEqual({ fields: { notice: { fields: { size: 0 } }, names: ['Bag'] } });
});

it('takes a page without entries for an empty one', () => {
  expect(readEntries({})).toEqual([]);
});
