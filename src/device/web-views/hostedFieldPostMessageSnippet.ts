/**
 * For pages that the app shows in a web view or a frame: gives them `postMessage(payload)`, which reaches the app from
 * either. The page doesn't know which site frames it, so any may listen: payloads carry no secrets.
 */
export const hostedFieldPostMessageSnippet = `
(() => {
  // Taken before it is replaced below: a page in no frame is its own parent.
  const postToParent = window.parent.postMessage.bind(window.parent);
  window.postMessage = (payload) => {
    const app = window.ReactNativeWebView;
    const message = JSON.stringify({ ...payload, fromHostedFrame: !app });
    if (app) app.postMessage(message);
    else postToParent(message, '*');
  };
})();
`;
