/**
 * For pages that the app shows in a web view or a frame: gives them `postMessage(payload)`, which reaches the app from
 * either. The page doesn't know which site frames it, so any may listen: payloads carry no secrets.
 */
export const hostedFieldPostMessageSnippet = `
(() => {
  // This is read before the line below replaces it, as a page outside a frame is its own parent.
  const postToParent = window.parent.postMessage.bind(window.parent);
  window.postMessage = (payload) => {
    const app = window.ReactNativeWebView;
    const message = JSON.stringify({ ...payload, fromHostedFrame: !app });
    if (app) app.postMessage(message);
    else postToParent(message, '*');
  };
})();
`;
