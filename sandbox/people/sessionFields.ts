/*
 * Answers the requests that read, open and end a session. The identity token yields an email
 * address, `people` finds or creates the customer for it, and the session is then tied to that
 * customer. A refusal is returned as a value, not thrown, and leaves the session as it was.
 */
import { refusal, validationError } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { customerView } from './customerView.ts';
import { readIdentityToken } from './identity.ts';
import { wrongProfile } from './wrongProfile.ts';

/**
 * Judges the token by the world's clock, not the system's. Callers treat null as an unconfirmed
 * identity.
 */
function identityOf({ identityToken, world }: ApiContext): string | null {
  return readIdentityToken(identityToken, world.clock.now());
}

export const sessionFields: RootFields = {
  session: (_, { session, world }) => {
    world.people.keep(session);
    return { csrf: session.csrf, isLoggedIn: session.customer !== null };
  },

  signIn: (_, context) => {
    const { people } = context.world;
    const email = identityOf(context);
    if (!email) return refusal('SignInFailed', 'We could not confirm who you are. Please sign in again.');
    const customer = people.customerByEmail(email);
    if (!customer) return refusal('CustomerNotFound', 'There is no account with this email address yet.');
    people.signIn(context.session, customer);
    return { __typename: 'SignInSuccess', customer: customerView(customer, context) };
  },

  createAccount: ({ input }, context) => {
    const { people } = context.world;
    const email = identityOf(context);
    // Both email errors share one key. Without an email the first message ends the expression, so
    // the lookup runs only for a confirmed address. `wrongProfile` has no `email` key that could
    // overwrite it.
    const error = validationError({
      email:
        (!email && 'We could not confirm who you are. Please sign in again.') ||
        (people.customerByEmail(email ?? '') !== undefined && 'There is an account with this email address already.'),
      ...wrongProfile(input),
    });
    // A missing email has already put a message into the errors; `!email` narrows the type for
    // `join`.
    if (error || !email) return error;
    const { firstName, lastName, phoneNumber, zipCode, birthday } = input;
    const details = { firstName, lastName, phoneNumber, zipCode: zipCode ?? '', birthday: birthday ?? null };
    const customer = people.join({ email, ...details });
    people.signIn(context.session, customer);
    return { __typename: 'CreateAccountSuccess', customer: customerView(customer, context) };
  },

  logout: ({ input }, { session, world }) => {
    const error = validationError({
      customerId:
        session.customer !== null && session.customer.id !== input.customerId && 'Somebody else is signed in.',
    });
    // `signOut` runs only when there is no error. Guests pass the check with any id, and the phone
    // goes on with the returned token.
    return error ?? { __typename: 'LogoutSuccess', csrf: world.people.signOut(session).csrf };
  },
};
