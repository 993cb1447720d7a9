import { progressOf } from '../orders/progressOf.ts';
import { newCsrfToken } from '../people/csrfToken.ts';
import type { Customer } from '../people/customer.ts';
import type { World } from '../world.ts';

export interface ChatMessage {
  from: 'guest' | 'support';
  text: string;
}

interface Conversation {
  customer?: Customer;
  messages: ChatMessage[];
}

const progressTexts = {
  received: 'is with the kitchen, which begins soon',
  preparing: 'is being made right now',
  readyForCourier: 'is ready and waits for its courier',
  delivering: 'is on its way',
  completed: 'is done',
  failed: 'didn’t reach the kitchen, and you were not charged',
} as const;

/** The support's conversations. The cookie of the page that shows a conversation identifies it. */
export class SupportChat {
  readonly #customers = new Map<string, Customer>();
  readonly #conversations = new Map<string, Conversation>();

  issueToken(customer: Customer): string {
    const token = newCsrfToken();
    this.#customers.set(token, customer);
    return token;
  }

  /** Continues a conversation where it was. With a customer's token, the support knows their name from then on. */
  open(id: string, token?: string): Conversation {
    const conversation = this.#conversations.get(id) ?? { messages: [] };
    const customer = token === undefined ? undefined : this.#customers.get(token);
    conversation.customer ??= customer;
    if (conversation.messages.length === 0) {
      const name = conversation.customer?.firstName;
      conversation.messages.push({ from: 'support', text: `Hi${name ? ` ${name}` : ''}! How can we help?` });
    }
    this.#conversations.set(id, conversation);
    return conversation;
  }

  say(id: string, text: string, world: World): readonly ChatMessage[] {
    const { customer, messages } = this.open(id);
    messages.push({ from: 'guest', text }, { from: 'support', text: answerTo(text, customer, world) });
    return messages;
  }
}

function answerTo(text: string, customer: Customer | undefined, { orders, clock }: World): string {
  if (!/order|food|delivery|courier|late|where/i.test(text)) {
    return 'Thank you for telling us. Somebody from our team reads this, and writes back within the hour.';
  }
  if (!customer) return 'Please sign in, so that we can look up your order.';
  const [order] = orders.placedBy(customer);
  if (!order) return 'We see no order of yours yet.';
  return `Your latest order, number ${order.id}, ${progressTexts[progressOf(order.placement, clock.now()).progress]}.`;
}
