/*
 * Connects the app's cart documents to the sandbox's order API within the test's own process. An
 * operation sent through the fake API is turned back into query text and executed against the
 * sandbox's world, so that cart tests meet its behavior instead of canned answers.
 */
import { formatDocument, stringifyDocument } from '@urql/core';
import type { DocumentNode } from 'graphql';

import { CartDocument } from '@/order-api/documents/Cart.generated';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { Rules } from '../../../../sandbox/control/rules';
import { executeApiRequest } from '../../../../sandbox/order-api/execute';
import { TestApi } from '../../../../sandbox/orders/testApi';
import {
  AddLineItemToCartDocument,
  EditLineItemInCartDocument,
  RemoveFromCartDocument,
} from '../CartMutations.generated';

/** Opens a guest's cart with the sandbox's rules, on a Wednesday at noon in New York. */
export function openSandboxApi() {
  const sandbox = new TestApi();
  const rules = new Rules();
  // Makes a handler for one document. It is returned too, so that a test can answer further
  // documents from the same world.
  const answer =
    (document: DocumentNode) =>
    ({ variables }: { variables: Record<string, unknown> }) => {
      // Read anew for each request, so a session or identity token that changes on the sandbox
      // counts from the next request on.
      const { world, csrf, identityToken } = sandbox;
      const context = { world, session: world.people.sessionFor(csrf), identityToken, origin: 'http://sandbox' };
      // formatDocument adds __typename to the selections, which the app needs to tell the members
      // of a result union apart.
      return executeApiRequest({ query: stringifyDocument(formatDocument(document)), variables }, context, rules);
    };
  const api = fakeOrderApi({
    Cart: answer(CartDocument),
    AddLineItemToCart: answer(AddLineItemToCartDocument),
    EditLineItemInCart: answer(EditLineItemInCartDocument),
    RemoveFromCart: answer(RemoveFromCartDocument),
  });
  return { ...api, sandbox, rules, answer };
}
