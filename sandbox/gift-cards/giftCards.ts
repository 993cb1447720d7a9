import { subDays } from 'date-fns';

import type { Clock } from '../clock.ts';
import type { Ids } from '../ids.ts';
import type { Customer } from '../people/customer.ts';

export interface GiftCard {
  number: string;
  regCode: string;
  /** Cents. */
  balance: number;
  /** The card belongs to the account of a customer who isn't in this sandbox. */
  isTaken?: true;
}

/** A purchase, with the fields of the order API's inputs. */
export interface GiftCardPurchase {
  balance: number;
  assetId: string;
  senderName?: string | null;
  recipientName?: string | null;
  recipientEmail?: string | null;
  message?: string | null;
  deliveryMethods: string[];
  isAsap: boolean;
  deliveryDateTime?: string | null;
}

export interface GiftCardOrder extends GiftCardPurchase {
  id: string;
  customer: Customer;
  purchasedAt: Date;
  card: GiftCard;
  /** The token in the link to the card. */
  token: string;
  isMailed: boolean;
}

/** The e-mail that the order API would send to the person who gets the card. */
export interface GiftCardMail {
  to: string;
  text: string;
  link: string;
}

/** Gift cards that were bought elsewhere. One already belongs to an account, and one is empty. */
const cardsFromElsewhere: readonly GiftCard[] = [
  { number: '7000250011112222', regCode: '1234', balance: 2500 },
  { number: '7000500011112222', regCode: '1234', balance: 5000 },
  { number: '7000999911112222', regCode: '1234', balance: 1500, isTaken: true },
  { number: '7000000011112222', regCode: '1234', balance: 0 },
];

const dollars = (cents: number) => `$${(cents / 100).toFixed(2)}`;

/** `npm start` serves the app there. */
const appAddress = process.env.APP_URL || `http://localhost:${process.env.PORT || 8081}`;

/** Holds all gift cards, with their buyers and receivers. */
export class GiftCards {
  readonly mails: GiftCardMail[] = [];
  readonly #clock: Clock;
  readonly #ids: Ids;
  readonly #orders: GiftCardOrder[] = [];
  readonly #withPast = new Set<Customer>();

  constructor(clock: Clock, ids: Ids) {
    this.#clock = clock;
    this.#ids = ids;
  }

  find(number: string): GiftCard | undefined {
    return [...cardsFromElsewhere, ...this.#orders.map(({ card }) => card)].find((card) => card.number === number);
  }

  findByToken(token: string): GiftCardOrder | undefined {
    return this.#orders.find((order) => order.token === token);
  }

  /** The customer's gift card orders, the newest first. */
  ordersOf(customer: Customer): GiftCardOrder[] {
    if (customer.key === 'regular' && !this.#withPast.has(customer)) {
      this.#withPast.add(customer);
      const past = { ...thanks, id: '60901', senderName: customer.firstName };
      this.#orders.unshift(this.#makeOrder(past, customer, subDays(this.#clock.now(), 16)));
    }
    return this.#orders.filter((order) => order.customer === customer).reverse();
  }

  place(id: string, purchase: GiftCardPurchase, customer: Customer): GiftCardOrder {
    const order = this.#makeOrder({ ...purchase, id }, customer, this.#clock.now());
    this.#orders.push(order);
    return order;
  }

  /** Prints each gift card's e-mail once its time has come. */
  sendMails(): void {
    for (const order of this.#orders) {
      const { isMailed, recipientEmail, purchasedAt, deliveryDateTime, deliveryMethods } = order;
      const sendAt = deliveryDateTime ? new Date(deliveryDateTime) : purchasedAt;
      if (isMailed || !recipientEmail || !deliveryMethods.includes('EMAIL') || sendAt > this.#clock.now()) continue;
      order.isMailed = true;
      const mail = {
        to: recipientEmail,
        text: [
          `${order.recipientName}, ${order.senderName} sends you a gift card of ${dollars(order.balance)}.`,
          ...(order.message ? [`“${order.message}”`] : []),
        ].join('\n'),
        link: new URL(`/gift/redeem/${order.token}`, appAddress).href,
      };
      this.mails.push(mail);
      console.log(`\nMail to ${mail.to}\n${mail.text}\n${mail.link}\n`);
    }
  }

  #makeOrder(purchase: GiftCardPurchase & { id: string }, customer: Customer, purchasedAt: Date): GiftCardOrder {
    const serial = this.#ids.next();
    return {
      ...purchase,
      customer,
      purchasedAt,
      card: {
        number: `7100${serial.padStart(12, '0')}`,
        regCode: String((Number(serial) * 7919) % 10_000).padStart(4, '0'),
        balance: purchase.balance,
      },
      token: `gift-${serial}`,
      isMailed: false,
    };
  }
}

const thanks: GiftCardPurchase = {
  balance: 2500,
  assetId: 'herb-bouquet',
  recipientName: 'Theo',
  message: 'Thank you for watering the plants!',
  deliveryMethods: ['MESSAGE'],
  isAsap: true,
};
