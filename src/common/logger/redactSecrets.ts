const SECRET_NAME = '(?:token|secret|csrf|password|authori[sz]ation|cookie)[\\w-]*';
const secretName = new RegExp(SECRET_NAME, 'i');
/**
 * A secret inside a text: `token=…` as in addresses, `"token":"…"` as in JSON, `token: …` and `Bearer …` as in headers,
 * and whatever looks like an identity token.
 */
const secretInText = new RegExp(
  [
    `(${SECRET_NAME}(?:=|:\\s*)(?:bearer\\s+)?|bearer\\s+)[^"&\\s]+`,
    `(${SECRET_NAME}\\\\*"\\s*:\\s*\\\\*")[^"\\\\]+`,
    '\\beyJ[\\w-]+\\.[\\w-]+\\.[\\w-]*',
  ].join('|'),
  'gi',
);

const REDACTED = '[redacted]';

/** Whether a value is empty. Then the log may show it: a missing secret is worth knowing, and reveals nothing. */
function checkIfTellsNothing(value: unknown): boolean {
  return value === undefined || value === null || value === '' || typeof value === 'boolean';
}

interface Redaction {
  cleanText(text: string): string;
  /** Those made so far keep a record that holds itself from being followed for ever. */
  copies: Map<object, object>;
}

function redactFields(source: object, target: object, redaction: Redaction): void {
  for (const [name, value] of Object.entries(source)) {
    const isSecret = secretName.test(name) && !checkIfTellsNothing(value);
    Object.assign(target, { [name]: isSecret ? REDACTED : redact(value, redaction) });
  }
}

function redact(value: unknown, redaction: Redaction): unknown {
  const { cleanText, copies } = redaction;
  if (typeof value === 'string') return cleanText(value.replace(secretInText, `$1$2${REDACTED}`));
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;

  const known = copies.get(value);
  if (known) return known;

  if (value instanceof Error) {
    const copy = new Error(String(redact(value.message, redaction)));
    copies.set(value, copy);
    copy.name = value.name;
    copy.stack = value.stack && String(redact(value.stack, redaction));
    if (value.cause !== undefined) copy.cause = redact(value.cause, redaction);
    redactFields(value, copy, redaction);
    return copy;
  }

  const copy = Array.isArray(value) ? [] : {};
  copies.set(value, copy);
  redactFields(value, copy, redaction);
  return copy;
}

/**
 * A copy of the value that is safe to write down: whatever is named like a credential is left out. `cleanText` can take
 * more out of its texts, however deep they stand.
 */
export function redactSecrets(value: unknown, cleanText = (text: string) => text): unknown {
  try {
    return redact(value, { cleanText, copies: new Map() });
  } catch {
    return '[unreadable]';
  }
}
