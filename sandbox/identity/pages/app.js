/** The phone's app shows these pages in a web view, its browser build in a frame. */
const webView = window.ReactNativeWebView;
const appOrigin = document.referrer && new URL(document.referrer).origin;

/** Outside the app, the page stands alone in the browser. It gives its result to the app by a link. */
export const isInApp = Boolean(webView) || window.parent !== window;

export function tellApp(type, fields) {
  const message = JSON.stringify({ type, ...fields });
  if (webView) webView.postMessage(message);
  else if (isInApp) window.parent.postMessage(message, appOrigin);
}

export function listenToApp(type, listener) {
  window.addEventListener('message', ({ data, source, origin }) => {
    const isApp = webView ? !source : source === window.parent && origin === appOrigin;
    if (isInApp && isApp && JSON.parse(data).type === type) listener();
  });
}
