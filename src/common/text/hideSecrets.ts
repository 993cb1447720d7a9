import { redactSecrets } from '../logger/redactSecrets';

/** An address may carry another one in its query, encoded: that to go on to after the sign-in. */
const start = '(?:[?&#]|%(?:25)*(?:3F|26|23))';
const equals = '(?:=|%(?:25)*3D)';

/** What the identity provider and the payment vendor send along when they lead back to the app, and codes of its own. */
const secretParams = '(?:giftCardId|receiptId|state|[\\w-]*(?:code|secret|token|password)[\\w-]*)';

const secretParam = new RegExp(`(${start}${secretParams}${equals})[^&#\\s"']*`, 'gi');

const slash = '(?:/|%(?:25)*2F)';

/** The addresses that end with a secret, by the name that it has in the routes. */
const secretPaths = Object.entries({
  giftCardId: `(?:add-gift-card|redeem-gift-card|gift-cards|gift${slash}redeem)`,
  joinCode: `${slash}g`,
  receiptId: `${slash}receipt(?:${slash}claim)?`,
}).map(([name, path]) => ({ name, pattern: new RegExp(`(${path}${slash})[^/?#\\s"']+`, 'gi') }));

function hideSecretsOfLinks(text: string): string {
  const cleanText = text.replace(secretParam, '$1[hidden]');
  return secretPaths.reduce((clean, { name, pattern }) => clean.replace(pattern, `$1[${name}]`), cleanText);
}

/**
 * For everything that leaves the app, as to analytics: a copy of the text or record in which nothing, however deep it
 * stands, gives a secret away. Links have some, too: who has one can spend the gift card, join the group order or take
 * the points of the receipt.
 */
export function hideSecrets<Value>(value: Value): Value {
  return redactSecrets(value, hideSecretsOfLinks) as Value;
}
