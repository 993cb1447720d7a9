import type { Page } from 'playwright/test';

import { expect, test } from './test.ts';
import { beginSession, findUnderFinger, setFlags } from './visitor.ts';

const press = (name: string | RegExp) => async (page: Page) => {
  await page.getByRole('button', { name, exact: true }).last().click();
};
const openBag = [press('Continue to bag')];
const openCheckout = [...openBag, press('Continue to checkout')];

const addDish = 'mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }';
const unchanged = { additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
const northPier = { productId: 'north-pier-101', quantity: 1, ...unchanged };

/**
 * Each kind of screen: its address, what shows that it is there, and the way on from it. Everything that can be pressed,
 * filled or paid there has to stay in reach while there is a notice.
 */
const screens: readonly [address: string, sign: string | RegExp, steps?: readonly ((page: Page) => Promise<void>)[]][] =
  [
    ['/hudson-square/menu', 'Order again'],
    ['/hudson-square/north-pier-101', 'Spring Mix'],
    ['/product-details/blistered-broccoli', 'Broccoli with charred tips'],
    ['/bag', 'Subtotal', openBag],
    ['/bag', 'Place order', openCheckout],
    [
      '/bag',
      'Card number',
      [...openCheckout, press(/^(Change payment method|Select payment option)/), press('New card')],
    ],
    ['/order-status/60025', 'Contact us'],
    ['/feedback/60025', /How was/],
    ['/account/info', 'First name'],
    ['/account/orders', 'See more orders'],
    ['/account/addresses', 'Add new address'],
    ['/account/addresses', 'Edit Address', [(page) => page.getByRole('link', { name: 'Select home address' }).click()]],
    ['/redeem-gift-card', 'Redeem gift card'],
    ['/credit/add', 'Enter promo code'],
    ['/group-ordering/create', 'Send invites'],
    ['/', 'Three in a month'],
    ['/fort-greene/menu', 'Confirm pickup location'],
    ['/reorder', 'Order again'],
    ['/group-ordering/create/search-location', 'Hudson Square'],
    ['/gift', 'Send a gift'],
    ['/locations', 'Hudson Square'],
    ['/locations', 'Order now', [press(/^Open location details/)]],
    ['/locations?orderChannel=delivery', '48 Per', [(page) => page.getByRole('textbox').last().fill('48 Per')]],
    ['/chat', 'Sierra Chat'],
    ['/scan-at-checkout', 'Scan Only'],
  ];

/** Two lines on a turned phone. */
const longNotices: Readonly<Record<string, string>> = {
  '/group-ordering/create':
    'We have not heard back about your group order. Please look at your bag before you try again, as it may still come.',
  '/': 'We have not heard back about this offer. Please look at your rewards before you try again, as it may have started.',
};

/** Shows one as any part of the app would. React keeps what the app's parts share beside the page's root. */
async function showNotice(page: Page, text: string): Promise<void> {
  await page.evaluate((text) => {
    interface Fiber {
      memoizedProps?: { value?: { push?: (notice: object) => void; clear?: () => void; disable?: unknown } };
      child?: Fiber;
      sibling?: Fiber;
    }
    const root = document.querySelector('#root') as unknown as Record<string, Fiber>;
    const fibers = Object.keys(root).flatMap((key) => (key.startsWith('__reactContainer') ? [root[key]] : []));
    for (const fiber of fibers) {
      const notices = fiber?.memoizedProps?.value;
      if (notices?.push && notices.disable) {
        notices.clear?.();
        notices.push({ text, palette: 'success', autoHideTimeout: 'never' });
        return;
      }
      if (fiber) fibers.push(fiber.child, fiber.sibling);
    }
  }, text);
  await expect(page.getByTestId('ot-notice-banner')).toBeVisible();
}

/** What lies with its middle under the notice, wherever its page is scrolled to. */
const findHidden = (page: Page) =>
  page.evaluate(() => {
    // On its way in, it lies elsewhere.
    for (const animation of document.getAnimations()) {
      if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
    }
    const controls =
      'button, a[href], input, textarea, iframe, [role=button], [role=tab], header h1, [data-testid="ledger.total"], ' +
      '[aria-label="QR code for the register"]';
    const notice = document.querySelector('[data-testid="ot-notice-banner"]');
    const checkIfHidden = (element: Element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const pile = document.elementsFromPoint(x + width / 2, y + height / 2);
      const first = pile.findIndex((other) => !notice?.contains(other) && !other.contains(notice));
      return first > 0 && Boolean(pile[first] && element.contains(pile[first]));
    };
    return [...document.querySelectorAll(controls)]
      .filter((element) => !notice?.contains(element) && checkIfHidden(element))
      .filter((element) =>
        (['start', 'center', 'end'] as const).every((block) => {
          element.scrollIntoView({ block, behavior: 'instant' });
          return checkIfHidden(element);
        }),
      )
      .map((element) => element.getAttribute('aria-label') ?? element.textContent ?? element.outerHTML);
  });

for (const [address, sign, steps = []] of screens) {
  test(`a notice hides nothing that one needs at ${address} with "${sign}"`, async ({ context }, { project }) => {
    // The page of the other journeys is scanned at its end.
    const page = await context.newPage();
    await setFlags(page, {
      'DEZO-4497-order-product-details-page-enabled': true,
      'DEZO-5095-order-reorder-rail-on-menu-enabled': true,
      'DEZO-5355-order-group-ordering-enabled': true,
      'permanent-sierra-enabled': true,
    });
    const ask = await beginSession(page, 'regular');
    await ask(addDish, { input: northPier });
    await page.goto(address);
    for (const step of steps) await step(page);
    await expect(page.getByText(sign).or(page.getByTitle(sign)).last()).toBeAttached();
    // A phone may be turned, and a small one still has the phone's layout then.
    const turned = [
      { width: 844, height: 390 },
      { width: 667, height: 375 },
    ];
    const sizes = [page.viewportSize(), ...(project.name === 'phone' ? turned : [])];
    for (const size of sizes) {
      if (size) await page.setViewportSize(size);
      await showNotice(page, longNotices[address] ?? 'Something to know.');
      await expect.poll(() => findHidden(page)).toEqual([]);
    }
  });
}

test('a second press on "Close" adds no dish that lies below the notice', async ({ page }) => {
  await page.goto('/hudson-square/menu?category=sides');
  await expect(page.getByRole('button', { name: 'Add 1 Blistered Broccoli to your bag' })).toBeVisible();
  await showNotice(page, 'Something to know.');
  const close = page.getByTestId('ot-notice-banner').getByRole('button', { name: 'Close' });
  // The notice has come in when it can be pressed.
  await close.click({ trial: true });
  const { reached } = await findUnderFinger(close);
  await close.click();
  expect(await reached).toBeNull();
});
