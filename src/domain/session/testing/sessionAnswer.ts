/** The order API's answer to the question whether a customer is signed in. */
export function sessionAnswer(isLoggedIn: boolean | null, csrf: string | null = 'first') {
  return { data: { session: { __typename: 'Session', csrf, isLoggedIn } } };
}
