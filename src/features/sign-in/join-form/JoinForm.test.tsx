/*
 * Tests the JoinForm exported by JoinOrSignInForm the way a guest uses it: by label and role, with
 * the real fields and validation. Each test calls renderForm, which sets the feature flag and the
 * fake order API before it renders, and then reads the outcome from the submit button's state and
 * the calls to the shared onPressJoin mock. The reCAPTCHA test plays the frame's part by sending
 * its messages to the window.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { JoinForm } from './JoinOrSignInForm';

jest.mock('@/domain/flags/useFeatureFlag');
// The loader still returns a promise, but gets the real tools through Jest instead of a dynamic
// import.
jest.mock('@/plinth/fields/phone-number/loadPhoneNumberTools', () => ({
  loadPhoneNumberTools: async () => jest.requireActual('@/plinth/fields/phone-number/phoneNumberTools'),
}));

jest.mock('@/common/settings/environment', () => ({
  ...jest.requireActual('@/common/settings/environment'),
  // With the environment's switch on, the shouldUseRecaptcha prop alone decides whether a test
  // goes through the check.
  checkIfRecaptchaEnabled: () => true,
}));

const onPressJoin = jest.fn();

type Options = Partial<ComponentProps<typeof JoinForm>> & { hasZipCode?: boolean };

async function renderForm({ hasZipCode = true, ...props }: Options = {}) {
  // This answers for whichever flag is asked about. It has to be set before the render, and is set
  // anew for each form because clearing mocks keeps their return values.
  jest.mocked(useFeatureFlag).mockReturnValue(hasZipCode);
  fakeOrderApi({});
  await renderInApp(
    <JoinForm
      predefinedEmail="ada@example.com"
      isLoading={false}
      onPressJoin={onPressJoin}
      onPressUseDifferentAccount={jest.fn()}
      {...props}
    />,
  );
}

/**
 * The async act lets validation, which ends in a promise, update the form before the next
 * expectation.
 */
const type = (label: string, value: string) =>
  act(async () => fireEvent.change(screen.getByLabelText(label), { target: { value } }));
const press = (role: string, name: string | RegExp) =>
  act(async () => fireEvent.click(screen.getByRole(role, { name })));
const getCreateButton = () => screen.getByRole('button', { name: 'Create account' });
/**
 * The state is read from aria-disabled, as a test of the native disabled attribute could miss it.
 */
const isReady = () => getCreateButton().getAttribute('aria-disabled') !== 'true';

/**
 * The keys are the fields' visible labels, so one table serves for both finding and filling the
 * fields.
 */
const answers = { 'First name': 'Ada', 'Last name': 'Berg', 'Phone number': '2125551234', 'Zip code': '10001' };

async function fillIn() {
  for (const [label, value] of Object.entries(answers)) await type(label, value);
  await press('checkbox', 'Terms and conditions');
}

beforeEach(() => jest.clearAllMocks());

it('creates the account once the form is complete', async () => {
  await renderForm();
  expect(document.activeElement).toBe(screen.getByRole('heading', { name: /^Welcome!/ }));
  for (const [label, value] of Object.entries(answers)) await type(label, value);
  expect(isReady()).toBe(false);
  await press('checkbox', 'Terms and conditions');
  expect(isReady()).toBe(true);
  // Each value breaks one rule: "212" is short of 10 digits, "10" is short of 5, and a single
  // blank has no visible character. Putting the good answer back must make the form ready again,
  // which shows that this field alone was blocking it.
  for (const [label, value] of Object.entries({ 'Phone number': '212', 'Zip code': '10', 'First name': ' ' })) {
    await type(label, value);
    expect(isReady()).toBe(false);
    await type(label, answers[label as keyof typeof answers]);
    expect(isReady()).toBe(true);
  }
  await press('button', 'Create account');
  // toEqual ignores keys whose value is undefined, so the birthday that was left out doesn't have
  // to be listed.
  expect(onPressJoin.mock.calls).toEqual([
    [
      {
        firstName: 'Ada',
        lastName: 'Berg',
        email: 'ada@example.com',
        phoneNumber: '2125551234',
        zipCode: '10001',
        terms: true,
        grecaptcha: expect.any(String),
      },
    ],
  ]);
});

it('sends from any field, with a birthday and without a zip code where none is asked for', async () => {
  await renderForm({ hasZipCode: false });
  await press('button', /Birthday/);
  // Submitting the picker without choosing anything takes its initial month and day, hence the
  // "01-01" below.
  await press('button', 'Submit');
  await press('checkbox', 'Terms and conditions');
  const { 'Zip code': _, ...rest } = answers;
  for (const [label, value] of Object.entries(rest)) await type(label, value);
  fireEvent.keyDown(screen.getByLabelText('Last name'), { key: 'Enter' });
  // The key press isn't wrapped in an async act, so the test waits until validation has finished
  // and the values have been sent.
  await waitFor(() => expect(onPressJoin).toHaveBeenCalledTimes(1));
  const [values] = onPressJoin.mock.lastCall ?? [];
  expect(values).toMatchObject({ birthday: '1752-01-01' });
  expect(values).not.toHaveProperty('zipCode');
});

it('waits for the check where there is one, and can ask it again', async () => {
  const logError = jest.spyOn(console, 'error').mockImplementation();
  await renderForm({ shouldUseRecaptcha: true });
  const { contentWindow } = screen.getByTitle<HTMLIFrameElement>('reCAPTCHA');
  // Stands in for the frame: the message carries the window's own origin and the frame as its
  // source. JSON.stringify drops captcha when it is undefined, so "LOAD" and "ERROR" carry the
  // event name alone.
  const check = (eventName: string, captcha?: string) => {
    const message = new MessageEvent('message', {
      data: JSON.stringify({ eventName, captcha }),
      origin: window.origin,
    });
    // jsdom doesn't accept a frame as a message's source, so it is set here.
    return act(async () => window.dispatchEvent(Object.defineProperty(message, 'source', { value: contentWindow })));
  };
  await fillIn();
  // All answers are valid here, so it is the check's loading that holds the button back.
  expect(isReady()).toBe(false);
  await check('LOAD');
  expect(isReady()).toBe(true);
  await press('button', 'Create account');
  await check('ERROR');
  logError.mockRestore();
  // A failed check must not create an account, and the second press has to start a new check with
  // the answers still in place.
  expect(onPressJoin).not.toHaveBeenCalled();
  await press('button', 'Create account');
  await check('VERIFIED', 'a person');
  expect(onPressJoin.mock.calls).toEqual([[expect.objectContaining({ firstName: 'Ada', grecaptcha: 'a person' })]]);
});

it('says below the box that the terms have to be agreed to', async () => {
  await renderForm();
  await press('checkbox', 'Terms and conditions');
  expect(screen.queryByText(/Please agree/)).toBeNull();
  await press('checkbox', 'Terms and conditions');
  expect(screen.getByText(/Please agree/)).toBeTruthy();
});

it('can be neither changed nor left while the account is being made', async () => {
  await renderForm({ isLoading: true });
  // getAllByRole throws when it finds nothing, so every() can't pass on an empty list.
  expect(screen.getAllByRole<HTMLInputElement>('textbox').every(({ readOnly, disabled }) => readOnly || disabled)).toBe(
    true,
  );
  expect(screen.getByText('Sign in with a different email').getAttribute('aria-disabled')).toBe('true');
});
