import { readEntries } from './contentClients';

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

it('takes a page without entries for an empty one', () => {
  expect(readEntries({})).toEqual([]);
});
