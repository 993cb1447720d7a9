import { redactSecrets } from '../logger/redactSecrets';

/** An address may carry another one in its query, encoded: that to go on to after the sign-in. */
const start = '(?:[?&#]|%(?:25)*(?:3F|26|23))';
const equals = '(?:=|%(?:25)*3D)';

/** What the identity provider and the payment vendor send along when they lead back to the app. */
const secretParams = '(?:giftCardId|code|state|[\\w-]*(?:secret|token|password)[\\w-]*)';

const secretParam = new RegExp(`(${start}${secretParams}${equals})[^&#\\s"']*`, 'gi');

const giftCardPath =
  /((?:add-gift-card|redeem-gift-card|gift-cards|gift(?:\/|%(?:25)*2F)redeem)(?:\/|%(?:25)*2F))[^/?#\s"']+/gi;

/**
 * For every text that leaves the app, as to analytics. It may be an address or hold some: who has the link to a gift
 * card can spend the card. The card's part becomes the name that it has in the routes.
 */
export function hideSecrets(text: string): string {
  return text.replace(giftCardPath, '$1[giftCardId]').replace(secretParam, '$1[hidden]');
}

/** A copy of the record in which no text, however deep it stands, and no field gives a secret away. */
export function hideSecretsIn<Value>(record: Value): Value {
  return redactSecrets(record, hideSecrets) as Value;
}
