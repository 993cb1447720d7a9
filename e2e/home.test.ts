import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';

test('the first screen shows what the brand wants to sell', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(/Sunshine/);
  await expect(page.getByRole('link', { name: 'Order now' })).toBeInViewport({ ratio: 1 });
  const dish = page.getByRole('img', { name: /^Seared salmon/ });
  await expect(dish).toHaveCSS('opacity', '1');
  await expect(dish).toBeInViewport({ ratio: 0.4 });
});

test('nothing lies on the way to the menu on a turned phone', async ({ page }) => {
  await page.setViewportSize({ width: 640, height: 400 });
  await page.goto('/');
  const checkIfFree = (link: HTMLElement) => {
    const { x, y, width, height } = link.getBoundingClientRect();
    return link.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  };
  await expect(page.getByRole('link', { name: 'Loyalty home page' })).toBeVisible();
  expect(await page.getByRole('link', { name: 'Order now' }).evaluate(checkIfFree)).toBe(true);
});

test('it has food of its own while the content service is down', async ({ page }) => {
  await page.route('**/content/spaces/**', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('The Meadow Bowl');
  await expect(page.getByRole('img', { name: /^An Ostrel bowl/ })).toHaveCSS('opacity', '1');
});

test('a push message leads to what it is about, in the open app and when it opens the app', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('link', { name: 'Order now' })).toBeVisible();
  await tellSandbox({ push: { title: 'Double points today', url: '/rewards', tapped: true } });
  await expect(page).toHaveURL('/rewards');

  await page.goto('about:blank');
  await tellSandbox({ push: { title: 'Say it with a bowl', url: '/gift', tapped: true } });
  await page.goto('/');
  await expect(page).toHaveURL('/gift');
});
