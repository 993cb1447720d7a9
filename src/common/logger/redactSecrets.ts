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

/** That a secret is missing is worth knowing and gives nothing away. */
function checkIfTellsNothing(value: unknown): boolean {
  return value === undefined || value === null || value === '' || typeof value === 'boolean';
}

function redactFields(source: object, target: object, copies: Map<object, object>): void {
  for (const [name, value] of Object.entries(source)) {
    const isSecret = secretName.test(name) && !checkIfTellsNothing(value);
    Object.assign(target, { [name]: isSecret ? REDACTED : redact(value, copies) });
  }
}

/** The copies made so far keep a record that holds itself from being followed for ever. */
function redact(value: unknown, copies: Map<object, object>): unknown {
  if (typeof value === 'string') return value.replace(secretInText, `$1$2${REDACTED}`);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;

  const known = copies.get(value);
  if (known) return known;

  if (value instanceof Error) {
    const copy = new Error(String(redact(value.message, copies)));
    copies.set(value, copy);
    copy.name = value.name;
    copy.stack = value.stack && String(redact(value.stack, copies));
    if (value.cause !== undefined) copy.cause = redact(value.cause, copies);
    redactFields(value, copy, copies);
    return copy;
  }

  const copy = Array.isArray(value) ? [] : {};
  copies.set(value, copy);
  redactFields(value, copy, copies);
  return copy;
}

/** A copy of the value that is safe to write down: whatever is named like a credential is left out. */
export function redactSecrets(value: unknown): unknown {
  try {
    return redact(value, new Map());
  } catch {
    return '[unreadable]';
  }
}
