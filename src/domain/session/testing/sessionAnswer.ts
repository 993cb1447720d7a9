/** The order API's answer to who holds the phone. */
export function sessionAnswer(isLoggedIn: boolean | null, csrf: string | null = 'first') {
  return { data: { session: { __typename: 'Session', csrf, isLoggedIn } } };
}
