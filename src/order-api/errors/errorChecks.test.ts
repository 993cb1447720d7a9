import { CombinedError } from '@urql/core';

import { checkIfDidAuthError } from './errorChecks';

it.each([
  [{ message: 'Sorry. Please login to continue.' }, true],
  [{ message: 'please login to continue' }, false],
  [{ message: 'No', extensions: { code: 'UNAUTHENTICATED' } }, true],
  [{ message: 'No', extensions: { code: 'unauthenticated' } }, false],
  [{ message: 'No', extensions: { error: { name: 'TureenNotLoggedIn' } } }, true],
  [{ message: 'No', extensions: { error: null } }, false],
])('takes %j for a refused sign-in: %s', (error, isRefused) => {
  expect(checkIfDidAuthError(new CombinedError({ graphQLErrors: [{ message: 'Other' }, error] }))).toBe(isRefused);
});
