/** Statements that the app runs in the page. */
export const executeCaptcha = () => 'window.executeCaptcha(); true;';
export const resetCaptcha = () => 'window.resetCaptcha(); true;';
