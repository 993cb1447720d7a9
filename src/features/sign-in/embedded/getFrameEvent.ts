import type { JoinOrSignInEvent } from './joinOrSignInSetup';

export type FrameMessage = Readonly<Record<string, unknown>>;

const readText = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** What a message of the sign-in page means to the machine; nothing for one that it doesn't know. */
export function getFrameEvent(message: FrameMessage): JoinOrSignInEvent | undefined {
  const { type } = message;
  const email = readText(message.email);
  const apiAccessToken = readText(message.apiAccessToken);
  switch (type) {
    case 'EMAIL_ADDRESS_LOADED':
    case 'LOG_IN':
    case 'VERIFY_CODE':
      return { type };
    case 'VERIFICATION_CODE_LOADED':
      return { type, email };
    case 'TOKEN_RECEIVED':
      return apiAccessToken
        ? { type, apiAccessToken, apiRefreshToken: readText(message.apiRefreshToken), email }
        : undefined;
    case 'AUTH_ERROR':
      return { type, data: message.reason };
    case 'ERROR':
    case 'SUCCESS':
      return { type, text: readText(message.text) };
    case 'ERROR_INLINE':
      // The page shows the text itself.
      return { type: 'ERROR' };
    case 'DEBUG_INFO':
      return { type, data: message };
  }
}
