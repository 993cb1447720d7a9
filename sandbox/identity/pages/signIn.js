/*
 * Runs the sign-in page's two steps, address and code, of which one shows at a time. onSubmit
 * gives both forms the same course: tell the app, ask the provider, then show the error or go on.
 * At the end, the tokens go to the surrounding app as a message; a page that stands alone repeats
 * its own request, now with the cookie.
 */
import { isInApp, listenToApp, tellApp } from './app.js';

const find = (selector) => document.querySelector(selector);
const emailStep = find('#email-step');
const codeStep = find('#code-step');
const email = find('#email');

/**
 * Empties the code field on the way in either direction, so an old code never meets a new address.
 * The input can take the focus only after its step is no longer hidden.
 */
function show(step) {
  codeStep.reset();
  showError(codeStep, '');
  emailStep.hidden = step !== emailStep;
  codeStep.hidden = step !== codeStep;
  step.querySelector('input').focus();
}

function showError(step, text) {
  const field = step.querySelector('input');
  step.querySelector('.error').textContent = text;
  field.setAttribute('aria-invalid', String(text !== ''));
  if (text) field.focus();
}

/**
 * Doesn't reject when the network fails or the answer isn't JSON: it returns the same errors shape
 * that callers check for. Both fields go along in either step, and send-code uses only the
 * address.
 */
async function ask(path) {
  try {
    const response = await fetch(path, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ email: email.value, code: find('#code').value }),
    });
    return await response.json();
  } catch {
    return { errors: [{ message: 'Something went wrong, try again in a few moments.' }] };
  }
}

function onSubmit(step, { path, message, goOn }) {
  step.addEventListener('submit', async (event) => {
    event.preventDefault();
    const button = step.querySelector('button');
    // Prevents a second submission while the first is under way, which matters because a code
    // works once.
    button.disabled = true;
    showError(step, '');
    tellApp(message);
    const answer = await ask(path);
    button.disabled = false;
    if (answer.errors) {
      showError(step, answer.errors[0].message);
      tellApp('ERROR_INLINE');
    } else goOn(answer);
  });
}

onSubmit(emailStep, {
  path: '/identity/send-code',
  message: 'LOG_IN',
  goOn() {
    find('#address').textContent = email.value;
    show(codeStep);
    tellApp('VERIFICATION_CODE_LOADED', { email: email.value });
  },
});

onSubmit(codeStep, {
  path: '/identity/check-code',
  message: 'VERIFY_CODE',
  goOn(tokens) {
    if (isInApp) {
      const { access_token: apiAccessToken, refresh_token: apiRefreshToken } = tokens;
      tellApp('TOKEN_RECEIVED', { apiAccessToken, apiRefreshToken, email: tokens.email });
      return;
    }
    // The provider knows the browser now: the same request leads on to the app, unless it insists on asking.
    const request = new URL(window.location);
    request.searchParams.delete('prompt');
    // Replaces the history entry, so the back button doesn't lead to the used form.
    window.location.replace(request);
  },
});

/**
 * Runs for the page's own button and for the app's message alike. Success and failure both appear
 * in the status line, so an older error at the field is cleared.
 */
async function sendNewCode() {
  const { errors } = await ask('/identity/send-code');
  const text = errors ? errors[0].message : 'A new code is on its way.';
  showError(codeStep, '');
  find('#status').textContent = text;
  tellApp(errors ? 'ERROR' : 'SUCCESS', { text });
}
find('#resend').addEventListener('click', sendNewCode);
listenToApp('SEND_NEW_VERIFICATION_CODE', sendNewCode);

find('#other-email').addEventListener('click', () => {
  show(emailStep);
  tellApp('EMAIL_ADDRESS_LOADED');
});

document.documentElement.classList.toggle('framed', isInApp);
// An observer also reports once when it starts, so the app learns the first height without a
// resize.
new ResizeObserver(() => tellApp('BODY_HEIGHT_CHANGE', { height: document.body.offsetHeight })).observe(document.body);
if (!isInApp) email.focus();
tellApp('EMAIL_ADDRESS_LOADED');
