/*
 * Sends GraphQL documents straight to the order API's executor, with no HTTP server in between, so
 * that tests can act as a customer. `ask` carries each request, and `addDish` and `cart` are built
 * on it. The session follows from `csrf`, so whoever signs in under that token is the customer of
 * the later calls.
 */
import { Rules } from '../control/rules.ts';
import { menuIngredient } from '../kitchen/menuIngredients.ts';
import { executeApiRequest } from '../order-api/execute.ts';
import { newCsrfToken } from '../people/csrfToken.ts';
import { createWorld } from '../world.ts';

export const ingredients = (...slugs: string[]) =>
  slugs.map((slug) => ({ ingredientId: menuIngredient(slug, 'whole').baseIngredientId }));

export interface CartAnswer {
  id: string;
  orderType: string;
  lineItems: { id: string; quantity: number; perItemCost: number; ingredients: { id: string }[] }[];
  ledger: { subtotal: number; tax: number; feesTotal: number };
}

/** A phone that talks to an order API of its own, where it is a Wednesday at noon in New York. */
export class TestApi {
  readonly world = createWorld();
  csrf = newCsrfToken();
  identityToken = '';

  constructor() {
    // March 4 is before daylight saving time, so New York is five hours behind: 17:00 UTC is 12:00
    // there.
    this.world.clock.set(new Date('2026-03-04T17:00:00Z'));
  }

  /** Sends a document, and returns the answer of its first field. */
  async ask<Answer = { __typename: string }>(query: string, variables: Record<string, unknown> = {}): Promise<Answer> {
    const { world, csrf, identityToken } = this;
    const context = { world, session: world.people.sessionFor(csrf), identityToken, origin: 'http://sandbox' };
    const { data, errors } = await executeApiRequest({ query, variables }, context, new Rules());
    // Only the first error is thrown, even when part of the data has arrived.
    if (errors?.[0]) throw errors[0];
    return Object.values(data ?? {})[0] as Answer;
  }

  addDish(productId: string, asked = {}) {
    // `asked` comes last in the input, so it can replace each of these defaults.
    const unchanged = { quantity: 1, additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
    return this.ask('mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }', {
      input: { ...unchanged, productId, ...asked },
    });
  }

  cart(): Promise<CartAnswer | null> {
    return this.ask(`{
      cart {
        id
        orderType
        lineItems { id quantity perItemCost ingredients { id } }
        ledger { subtotal tax feesTotal }
      }
    }`);
  }
}
