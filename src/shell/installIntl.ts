/** The plural rules of English, the language of all messages. The polyfills would add half a megabyte of script. */
class EnglishPluralRules {
  private readonly type?: string;

  constructor(_locale?: string, options?: Intl.PluralRulesOptions) {
    this.type = options?.type;
  }

  select(number: number): Intl.LDMLPluralRule {
    const count = Math.abs(number);
    if (this.type !== 'ordinal') return count === 1 ? 'one' : 'other';
    const isTeen = Math.floor((count % 100) / 10) === 1;
    return (!isTeen && ordinals[count % 10]) || 'other';
  }
}

/** For 1st, 2nd and 3rd. */
const ordinals: Partial<Record<number, Intl.LDMLPluralRule>> = { 1: 'one', 2: 'two', 3: 'few' };

// The phone's engine lacks `PluralRules`.
if (!('PluralRules' in Intl)) Object.assign(Intl, { PluralRules: EnglishPluralRules });
