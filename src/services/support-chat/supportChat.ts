import { getEnvVars } from '@/common/settings/getEnvVars';
import { getPhoneSystem } from '@/device/platform/platform';
import { deleteCookie } from '@/device/web-views/deleteCookie';
import { getSandboxUrl } from '@/services/outside/requests';

/** The page on which guests talk with the support. Its company runs it; without a key, the sandbox does. */
export const chatPageUrl = getEnvVars().SIERRA_EMBEDDED_CHATBOT_URL || getSandboxUrl('/chat/').href;

/** The messages from the page. One text may contain several. */
interface ChatPageNews {
  log?: unknown;
  error?: unknown;
  /** The page asks for the customer's data. */
  ready?: unknown;
  /** The page can be opened. */
  loaded?: unknown;
  opened?: unknown;
  closed?: unknown;
}

export function readChatPageNews(text: string): ChatPageNews {
  if (!text) return {};
  try {
    const news: unknown = JSON.parse(text);
    return typeof news === 'object' && news !== null ? news : {};
  } catch {
    return { error: 'Failed to parse JSON message.' };
  }
}

interface Visitor {
  customerId?: string;
  /** A secret: with this token, a stranger could speak for the customer. */
  authToken?: string;
}

export const chatPageOrders = {
  initialize: ({ customerId, authToken }: Visitor) =>
    JSON.stringify({ type: 'INITIALIZE', customerId, authToken, platform: getPhoneSystem() }),
  open: () => JSON.stringify({ type: 'OPEN' }),
};

/** Deletes the cookie by which the page recognizes a conversation. */
export function forgetConversation(): Promise<void> {
  return deleteCookie('sierra-chat-session', chatPageUrl);
}
