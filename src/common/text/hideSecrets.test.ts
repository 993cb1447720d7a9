import { hideSecrets } from './hideSecrets';

const card = 'NjAxOTpQSU4%3D';

it.each([
  [`/add-gift-card/${card}`, '/add-gift-card/[giftCardId]'],
  [`/redeem-gift-card/${card}?from=mail`, '/redeem-gift-card/[giftCardId]?from=mail'],
  [`/account/gift-cards/${card}`, '/account/gift-cards/[giftCardId]'],
  [`https://order.ostrel.example/gift/redeem/${card}#top`, 'https://order.ostrel.example/gift/redeem/[giftCardId]#top'],
  [
    `ostrel-order://add-gift-card?x=1&giftCardId=${card}&y=2`,
    'ostrel-order://add-gift-card?x=1&giftCardId=[hidden]&y=2',
  ],
  [`/join-or-sign-in?redirect=%2Fgift%2Fredeem%2F${card}`, '/join-or-sign-in?redirect=%2Fgift%2Fredeem%2F[giftCardId]'],
  [
    `/join-or-sign-in?redirect=%2Fadd-gift-card%3FgiftCardId%3D${card}`,
    '/join-or-sign-in?redirect=%2Fadd-gift-card%3FgiftCardId%3D[hidden]',
  ],
  [
    'https://order.ostrel.example/sign-in?state=a.b&code=eyJ0&from=mail',
    'https://order.ostrel.example/sign-in?state=[hidden]&code=[hidden]&from=mail',
  ],
  [
    '/bag?payment_intent=pi_1&payment_intent_client_secret=pi_1_secret_2',
    '/bag?payment_intent=pi_1&payment_intent_client_secret=[hidden]',
  ],
  [
    `"/gift/redeem/${card}" failed at /add-gift-card?giftCardId=${card} in 3 s`,
    '"/gift/redeem/[giftCardId]" failed at /add-gift-card?giftCardId=[hidden] in 3 s',
  ],
  ['https://order.ostrel.example/g/XK4T?from=chat', 'https://order.ostrel.example/g/[joinCode]?from=chat'],
  ['/group-ordering/share?joinCode=XK4T', '/group-ordering/share?joinCode=[hidden]'],
  ['/receipt/r77', '/receipt/[receiptId]'],
  ['/join-or-sign-in?redirect=%2Freceipt%2Fclaim%2Fr77', '/join-or-sign-in?redirect=%2Freceipt%2Fclaim%2F[receiptId]'],
  ['Refused "authorization: Bearer abc" at /menu', 'Refused "authorization: Bearer [redacted]" at /menu'],
  ['/gift/confirmation/77', '/gift/confirmation/77'],
  ['/add-gift-card', '/add-gift-card'],
])('tells of %s as %s', (address, expected) => {
  expect(hideSecrets(address)).toBe(expected);
});

it('finds them anywhere in a record', () => {
  const report = { error: new Error(`No card at /gift/redeem/${card}`), steps: [{ url: `/add-gift-card/${card}` }] };
  const hidden = hideSecrets({ ...report, csrfToken: card, orderId: 'o1' });
  expect(hidden).toMatchObject({ error: { message: 'No card at /gift/redeem/[giftCardId]' }, orderId: 'o1' });
  expect(JSON.stringify([hidden, hidden.error.stack])).not.toContain('NjAx');
});
