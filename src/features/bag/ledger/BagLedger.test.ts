/*
 * Checks the rows of the price as plain data, without rendering anything. `read` fills in neutral
 * costs, so a test names just what it is about, and puts the total after the other rows.
 * `listAmounts` then reduces each row to its label and its formatted amount.
 */
import { createIntl } from 'react-intl';

import { makeLedger } from '@/domain/bag/testing/bagFixtures';

import { getLedgerEntries } from './BagLedger';

const intl = createIntl({ locale: 'en-US', defaultLocale: 'en-US' });

const charge = (name: string, amount: number, description: string | null = null) => ({
  __typename: 'LedgerItem' as const,
  id: null,
  name,
  amount,
  description,
});

/**
 * Taken from the function's second parameter, as the module doesn't export the type.
 */
type Costs = Parameters<typeof getLedgerEntries>[1];

function read(costs: Partial<Costs>) {
  const { entries, total } = getLedgerEntries(intl, {
    tip: 0,
    maxTipAmount: 1000,
    availableCredit: 0,
    shouldUseCredit: false,
    ...costs,
  });
  return [...entries, total];
}

const listAmounts = (costs: Partial<Costs>) => read(costs).map(({ label, amount }) => `${label} ${amount}`);

it('lists all rows from the subtotal to the total', () => {
  const ledger = makeLedger({
    subtotal: 1000,
    tax: 90,
    feesTotal: 60,
    fees: [charge('Bag fee', 30), charge('Bag fee', 30), charge('Courier', 0)],
    discountsTotal: 200,
    discounts: [charge('Free Side', 200)],
  });
  // 1000 + 90 + 60 + 150 - 200 leaves 1100 cents, so just 1100 of the 5000 in credit are used. The
  // courier's charge of 0 gets no row, while two equal bag fees keep one each.
  expect(listAmounts({ ledger, tip: 150, availableCredit: 5000, shouldUseCredit: true })).toEqual([
    'Subtotal $10.00',
    'Tax $0.90',
    'Bag fee $0.30',
    'Bag fee $0.30',
    'Tip $1.50',
    'Free Side -$2.00',
    'Credit -$11.00',
    'Total $0.00',
  ]);
  // Credit that the guest has not chosen to use changes nothing: 1000 + 90 + 60 - 200 is 950.
  expect(listAmounts({ ledger, availableCredit: 5000 }).slice(-2)).toEqual(['Free Side -$2.00', 'Total $9.50']);
  expect(listAmounts({})).toEqual(['Subtotal $0.00', 'Tax $0.00', 'Total $0.00']);
});

it('marks a tip that is too high, and explains discounts', () => {
  const ledger = makeLedger({ subtotal: 1000, discounts: [charge('Free Side', 100, 'Its own')] });
  const invalid = read({ ledger, tip: 200, maxTipAmount: 150 }).filter(({ isInvalid }) => isInvalid);
  expect(invalid.map(({ label }) => label)).toEqual(['Tip', 'Total']);
  expect(read({ ledger }).find(({ label }) => label === 'Free Side')?.helperText).toBe('Its own');
  const explained = read({ ledger, discountInfo: 'Before taxes.' }).find(({ label }) => label === 'Free Side');
  expect(explained?.helperText).toBe('Before taxes.');
});
