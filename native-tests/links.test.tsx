import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { setStoredText } from '@/device/storage/storage';
import { readSentEvents } from '@/services/outside/sentEvents';

import { tellSandbox } from '../e2e/sandbox';
import { open, press, see, signIn } from './phone';

const push = (url: string) => tellSandbox({ push: { title: 'News', url, tapped: true } });

it('follows a push message into the running app, and one that starts it', async () => {
  await open('/');
  await see('Order now');
  await push('https://order.ostrel.example/locations');
  await see('Gramercy');
  await push('/hudson-square/menu');
  await open('/');
  await see('Orchard Frost');
});

it('closes a dish that is being changed when a push message opens a screen, but not for another site', async () => {
  const openURL = jest.mocked(Linking.openURL).mockClear();
  await open('/hudson-square/north-pier-101');
  await press('button', 'Add Cherry Tomatoes');
  await push('https://news.example/peas');
  await waitFor(() => expect(openURL).toHaveBeenCalledWith('https://news.example/peas'));
  await act(async () => {});
  screen.getAllByText('Cherry Tomatoes');
  await push('/locations');
  await see('Gramercy');
  expect(screen.queryAllByText('Cherry Tomatoes', { includeHiddenElements: true })).toHaveLength(0);
});

it('follows a link that reaches the running app, and reports it without its secrets', async () => {
  const listen = jest.mocked(Linking.addEventListener).mockClear();
  await open('/');
  await see('Order now');
  const url = 'ostrel-order://locations?code=secret&from=mail';
  await act(async () => {
    for (const [, hear] of listen.mock.calls) hear({ url });
  });
  await see('Gramercy');
  const reports = readSentEvents().filter(({ details }) => details[0] === 'deep_link_opened');
  expect(reports.map(({ details }) => details[1])).toEqual([
    { url: 'ostrel-order://locations?code=[hidden]&from=mail' },
  ]);
});

it("leaves the chat's calls, messages and new windows to other apps", async () => {
  // Android's answer for every kind that the app's manifest doesn't list.
  jest.mocked(Linking.canOpenURL).mockResolvedValue(false);
  const openURL = jest.mocked(Linking.openURL).mockClear();
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'permanent-sierra-enabled': true }));
  await open('/chat');
  const page = await screen.findByTestId('sierra');
  for (const url of ['https://chat.example/faq', 'mailto:help@ostrel.example', 'tel:+12125550100']) {
    await fireEvent(page, 'shouldStartLoadWithRequest', { nativeEvent: { url, lockIdentifier: 1 } });
  }
  await fireEvent(page, 'openWindow', { nativeEvent: { targetUrl: 'https://ostrel.example/terms' } });
  const opened = ['mailto:help@ostrel.example', 'tel:+12125550100', 'https://ostrel.example/terms'];
  expect(openURL.mock.calls.flat()).toEqual(opened);
});

it('claims the points of a forgotten scan', async () => {
  await tellSandbox({ clock: '2026-03-04T12:00:00-05:00' });
  await signIn();
  await open('/forgot-to-scan');
  await press('button', 'Get started');
  const facts = { 'Zip code': '60607', 'Order ID': '62003', 'Purchase date': '03032026', 'Order total': '1999' };
  for (const [label, text] of Object.entries(facts)) {
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  await press('button', 'Requests points for this order');
  await see('Points were added to your account.');
});

it('shows a receipt, and claims its points', async () => {
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'dezo-4664-enable-receipt-screen': true }));
  await signIn();
  await open('/receipt/r1');
  await see('Sunday Chicken');
  await press('button', 'Claim order');
  await see('Points were awarded to your account');
});

it('starts a group order and shows its link', async () => {
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'DEZO-5355-order-group-ordering-enabled': true }));
  await signIn();
  await open('/group-ordering/create');
  await see('Your name, shown to your group');
  await fireEvent.changeText(screen.getByLabelText('Group order name'), 'Lunch');
  await press('button', 'Choose location');
  await press('button', 'Location result for Hudson Square');
  await see('Pickup location');
  await press('button', 'Send invites');
  await see(/\/g\/\w+$/);
  await press('button', 'Email');
  await press('button', 'Done');
  await see('Fill up your bag with the good stuff');
});
