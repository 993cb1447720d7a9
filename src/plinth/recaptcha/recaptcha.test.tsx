import { act, fireEvent, render, screen } from '@testing-library/react';

import { ReCaptcha } from './ReCaptcha';
import { useReCaptcha } from './useReCaptchaHelpers';

type Page = Window & {
  grecaptcha: Record<'render' | 'execute' | 'reset' | 'getResponse', jest.Mock>;
  onLoad: () => void;
  setInterval: typeof setInterval;
  clearInterval: typeof clearInterval;
};

type WidgetOptions = Record<'callback' | 'error-callback' | 'expired-callback', (token?: string) => void>;

const onVerify = jest.fn();
const onError = jest.fn();

function SignUp() {
  const { reCaptchaRef, reCaptchaMachine } = useReCaptcha({ isEnabled: true });
  const [state] = reCaptchaMachine;
  return (
    <>
      <button
        type="submit"
        disabled={state.matches('loading')}
        aria-busy={state.matches('executing')}
        onClick={() => reCaptchaRef.current?.executeRecaptcha()}
      >
        Sign up
      </button>
      <ReCaptcha ref={reCaptchaRef} machine={reCaptchaMachine} onVerify={onVerify} onError={onError} />
    </>
  );
}

const getSubmit = () => screen.getByText<HTMLButtonElement>('Sign up');
const getFrame = () => document.querySelector('iframe') as HTMLIFrameElement;
const getPage = () => getFrame().contentWindow as unknown as Page;
const isBusy = () => getSubmit().getAttribute('aria-busy') === 'true';
const isChallengeSeen = () => getFrame().closest('[aria-hidden="true"]') === null;

function say(data: string, source: unknown = getPage(), origin = window.origin) {
  // jsdom doesn't accept a frame as a message's source, so it is set here.
  const event = Object.defineProperty(new MessageEvent('message', { data, origin }), 'source', { value: source });
  act(() => window.dispatchEvent(event));
}

function loadService(): WidgetOptions {
  const page = getPage();
  page.grecaptcha = { render: jest.fn(() => 0), execute: jest.fn(), reset: jest.fn(), getResponse: jest.fn(() => '') };
  page.onLoad();
  return page.grecaptcha.render.mock.calls[0][1];
}

function setChallengeOpacity(opacity: string) {
  const { document: page } = getPage();
  page.body.insertAdjacentHTML(
    'beforeend',
    '<div id="challenge"><div></div><div><iframe src="https://www.google.com/recaptcha/api2/bframe?k=1"></iframe></div></div>',
  );
  Object.assign(page.getElementById('challenge')?.style ?? {}, { opacity });
}

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(window, 'postMessage').mockImplementation((data) => say(data));
  render(<SignUp />);
  Object.assign(getPage(), { setInterval, clearInterval });
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('holds the form up until it has loaded, and hands over the token', () => {
  expect(getSubmit().disabled).toBe(true);
  const widget = loadService();
  expect(getSubmit().disabled).toBe(false);
  fireEvent.click(getSubmit());
  expect(isBusy()).toBe(true);
  widget.callback('token');
  expect(onVerify.mock.calls).toEqual([['token']]);
  wait(2000);
  expect(onError).not.toHaveBeenCalled();
});

describe('while a challenge is shown', () => {
  let widget: WidgetOptions;

  beforeEach(() => {
    widget = loadService();
    fireEvent.click(getSubmit());
    expect(isChallengeSeen()).toBe(false);
    setChallengeOpacity('1');
    wait(500);
    expect(isChallengeSeen()).toBe(true);
  });

  it('goes when the challenge is solved', () => {
    widget.callback('token');
    expect(isChallengeSeen()).toBe(false);
    expect(onVerify).toHaveBeenCalledWith('token');
  });

  it.each<[string, () => void]>([
    ['the person gives up', () => fireEvent.click(screen.getByRole('button', { name: 'Close dialog' }))],
    ['the person presses Escape', () => fireEvent.keyDown(document.body, { key: 'Escape' })],
    ['the service fails', () => widget['error-callback']()],
    ['the answer expires', () => widget['expired-callback']()],
    [
      'the service takes the challenge away',
      () => {
        getPage().document.getElementById('challenge')?.remove();
        wait(1000);
      },
    ],
  ])('ends with an error when %s', (_case, end) => {
    end();
    expect(isChallengeSeen()).toBe(false);
    expect(isBusy()).toBe(false);
    expect(onError).toHaveBeenCalledTimes(1);
    wait(5000);
    expect(onError).toHaveBeenCalledTimes(1);
  });
});

it('frees the form when the service cannot be reached, and tries again with the next check', () => {
  const findScripts = () => getPage().document.querySelectorAll('script[src*="/recaptcha/api.js"]');
  fireEvent.error(findScripts()[0] as Element);
  expect(onError).toHaveBeenCalledTimes(1);
  expect(getSubmit().disabled).toBe(false);
  fireEvent.click(getSubmit());
  expect(findScripts()).toHaveLength(2);
  loadService();
  expect(getPage().grecaptcha.execute).toHaveBeenCalledTimes(1);
  expect(isBusy()).toBe(true);
});

it('believes only its own page', () => {
  const verified = JSON.stringify({ eventName: 'VERIFIED', captcha: 'forged' });
  say(verified, window);
  say(verified, getPage(), 'https://www.google.com');
  say('not JSON');
  say(JSON.stringify({ eventName: 'constructor' }));
  say('null');
  expect(onVerify).not.toHaveBeenCalled();
  say(verified);
  expect(onVerify).toHaveBeenCalledTimes(1);
});
