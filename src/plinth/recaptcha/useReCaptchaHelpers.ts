import { useMachine } from '@xstate/react';
import { type RefObject, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { createMachine } from 'xstate';

import { includes } from '@/common/lists/lists';
import { logger } from '@/common/logger/logger';

import type { EmbeddedPageHandle } from '../embedded-page/EmbeddedPageProps';
import { generateReCaptchaWebSource } from './generateReCaptchaWebSource';
import { RECAPTCHA_CONFIG, RECAPTCHA_EVENTS, type ReCaptchaEvent } from './recaptchaSettings';

/** Statements that the app runs in the page. */
export const executeCaptcha = () => 'window.executeCaptcha(); true;';

export const resetCaptcha = () => 'window.resetCaptcha(); true;';

export const reCaptchaLogger = logger.extend('RECAPTCHA');

export type ReCaptchaHandle = { executeRecaptcha: () => void; resetRecaptcha: () => void };

export type ReCaptchaProps = {
  /** Starts and resets the check. */
  ref?: RefObject<ReCaptchaHandle | null>;
  languageCode?: string;
  machine?: ReCaptchaMachine;
  onVerify: (token: string) => void;
  /** Also called when the guest closes the challenge, lets it expire, or has no connection. */
  onError?: () => void;
};

type Message = { eventName: ReCaptchaEvent; captcha?: unknown };

function isMessage(value: unknown): value is Message {
  return (
    typeof value === 'object' &&
    value !== null &&
    'eventName' in value &&
    includes(Object.values(RECAPTCHA_EVENTS), value.eventName)
  );
}

function readMessage(data: string): Message | undefined {
  try {
    const message: unknown = JSON.parse(data);
    return isMessage(message) ? message : undefined;
  } catch {
    return undefined;
  }
}

export function useReCaptchaHelpers({ ref, languageCode = 'en', machine, onVerify, onError }: ReCaptchaProps) {
  const webViewRef = useRef<EmbeddedPageHandle>(null);
  const [shouldShowChallenge, setShouldShowChallenge] = useState(false);
  const send = machine?.[1];
  // `useMemo` is needed here, and not only for speed: a new object would load the page again.
  const webViewSource = useMemo(
    () => ({ html: generateReCaptchaWebSource(languageCode), baseUrl: RECAPTCHA_CONFIG.domain }),
    [languageCode],
  );

  const fail = () => {
    setShouldShowChallenge(false);
    reCaptchaLogger.error('An error occurred while executing ReCaptcha');
    send?.({ type: 'ERROR' });
    onError?.();
  };

  const handleWebViewMessages = (data: string) => {
    const message = readMessage(data);
    switch (message?.eventName) {
      case RECAPTCHA_EVENTS.LOAD:
        send?.({ type: 'LOAD' });
        break;
      case RECAPTCHA_EVENTS.CHALLENGE:
        setShouldShowChallenge(true);
        break;
      case RECAPTCHA_EVENTS.ERROR:
        fail();
        break;
      case RECAPTCHA_EVENTS.VERIFIED:
        setShouldShowChallenge(false);
        onVerify(typeof message.captcha === 'string' ? message.captcha : '');
    }
  };

  /** The page has to reset the challenge, too, since the app no longer waits for its token. */
  const abandonChallenge = () => {
    webViewRef.current?.injectJavaScript(resetCaptcha());
    fail();
  };

  useImperativeHandle(ref, () => ({
    executeRecaptcha: () => {
      send?.({ type: 'EXECUTE' });
      webViewRef.current?.injectJavaScript(executeCaptcha());
    },
    resetRecaptcha: () => {
      send?.({ type: 'RESET' });
      webViewRef.current?.injectJavaScript(resetCaptcha());
    },
  }));

  return { handleWebViewMessages, abandonChallenge, shouldShowChallenge, webViewSource, webViewRef };
}

const machineWithCheck = createReCaptchaMachine({ isEnabled: true });

const machineWithoutCheck = createReCaptchaMachine({ isEnabled: false });

/** The form's part of the check. Pass both values to `ReCaptcha`. */
export function useReCaptcha({ isEnabled }: { isEnabled: boolean }) {
  const reCaptchaRef = useRef<ReCaptchaHandle>(null);
  // Both machines run. If one hook switched between them, the new machine would take over the old one's state.
  const withCheck = useMachine(machineWithCheck);
  const withoutCheck = useMachine(machineWithoutCheck);
  return { reCaptchaRef, reCaptchaMachine: isEnabled ? withCheck : withoutCheck };
}

export type ReCaptchaMachine = ReturnType<typeof useReCaptcha>['reCaptchaMachine'];

type ReCaptchaMachineEvent = { type: 'LOAD' | 'EXECUTE' | 'RESET' | 'ERROR' };

/** Tells a form when to wait for the check. When the check is off, the form never waits for it to load. */
export function createReCaptchaMachine({ isEnabled }: { isEnabled: boolean }) {
  return createMachine({
    id: 'recaptcha',
    types: { events: {} as ReCaptchaMachineEvent },
    initial: isEnabled ? 'loading' : 'ready',
    states: {
      // When the check fails to load, the form can continue. The next check loads it again.
      loading: { on: { LOAD: 'ready', ERROR: 'ready', EXECUTE: 'executing' } },
      ready: { on: { EXECUTE: 'executing' } },
      executing: { on: { RESET: 'ready', ERROR: 'ready' } },
    },
  });
}
