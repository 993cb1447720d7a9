import { COLORS } from '../theme/colors';
import { RECAPTCHA_CONFIG, RECAPTCHA_EVENTS, RECAPTCHA_SERVICE } from './recaptchaSettings';

const { LOAD, CHALLENGE, VERIFIED, ERROR } = RECAPTCHA_EVENTS;

/** How long the challenge takes to appear and to go, in ms. */
const FADE_TIME = 500;

const styles = `
  body { background: ${COLORS.OATMEAL}; }
  div { background-color: unset !important; border: unset !important; }
  .grecaptcha-badge { display: none; }
  iframe {
    position: fixed; top: 50%; left: 50%; transform: translate(-50%, -50%);
    box-shadow: 0 0 20px rgba(0, 0, 0, 0.1);
  }
`;

function getScript(languageCode: string): string {
  const serviceAddress = `${RECAPTCHA_SERVICE}/recaptcha/api.js?onload=onLoad&render=explicit&hl=${encodeURIComponent(languageCode)}`;
  return `
(() => {
  let widget;
  let isLoading = false;
  let isExecuting = false;
  let watcher;

  const post = (eventName, payload) => {
    const message = JSON.stringify({ eventName, ...payload });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
    else window.parent.postMessage(message, window.origin);
  };

  const stop = () => {
    isExecuting = false;
    clearInterval(watcher);
  };

  const fail = () => {
    stop();
    post('${ERROR}');
  };

  const verify = (captcha) => {
    stop();
    post('${VERIFIED}', { captcha });
  };

  // Checks regularly whether the challenge is visible, as the service reports neither its opening nor its expiry.
  const watchChallenge = () => {
    let isShown = false;
    let missedLooks = 0;
    clearInterval(watcher);
    watcher = setInterval(() => {
      const frame = document.querySelector('iframe[src^="${RECAPTCHA_SERVICE}/recaptcha/api2/bframe"]');
      const wrapper = frame?.parentElement?.parentElement;
      const isVisible = wrapper?.style.opacity === '1';
      missedLooks = isVisible ? 0 : missedLooks + 1;
      if (isVisible && !isShown) {
        isShown = true;
        // Otherwise a tap beside the challenge would close it.
        Object.assign(wrapper.firstElementChild.style, { pointerEvents: 'none', backgroundColor: 'transparent' });
        post('${CHALLENGE}');
      }
      // A solved challenge disappears, too, and its token may take a moment, so one missing look is no failure.
      if (isShown && missedLooks > 1) fail();
    }, ${FADE_TIME});
  };

  const loadService = () => {
    isLoading = true;
    const script = document.createElement('script');
    script.src = '${serviceAddress}';
    script.onerror = () => {
      isLoading = false;
      fail();
    };
    document.head.append(script);
  };

  window.executeCaptcha = async () => {
    isExecuting = true;
    if (widget === undefined) {
      if (!isLoading) loadService();
      return;
    }
    try {
      if (grecaptcha.getResponse(widget)) await grecaptcha.reset(widget);
      watchChallenge();
      await grecaptcha.execute(widget);
    } catch {
      fail();
    }
  };

  window.resetCaptcha = () => {
    stop();
    if (widget !== undefined) grecaptcha.reset?.(widget);
  };

  window.onLoad = () => {
    isLoading = false;
    try {
      widget = grecaptcha.render('recaptcha', {
        sitekey: ${JSON.stringify(RECAPTCHA_CONFIG.siteKey)},
        size: 'invisible',
        callback: verify,
        'error-callback': fail,
        // After the check, the app has the token, and its expiry doesn't matter: the next check gets a new one.
        'expired-callback': () => isExecuting && fail(),
      });
    } catch {
      return fail();
    }
    post('${LOAD}');
    if (isExecuting) executeCaptcha();
  };

  loadService();
})();
`;
}

/** The page that the check runs in. */
export function generateReCaptchaWebSource(languageCode = 'en'): string {
  return `<!doctype html>
<html>
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
    <style>${styles}</style>
  </head>
  <body>
    <div class="container"><div id="recaptcha"></div></div>
    <script>${getScript(languageCode)}</script>
  </body>
</html>`;
}
