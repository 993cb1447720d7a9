/*
 * Shows the ledger in two ways: from a list of entries, and put together from its members. Both
 * end with the same total entry, which the second one draws larger.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { SIZES } from '../theme/sizes';
import { Ledger, type LedgerEntry } from './Ledger';

export const title = 'Ledger';

/**
 * The entries cover the special cases. The two service fees share a name and get the keys "Service
 * fee 0" and "Service fee 1", `false` is dropped, and the two amounts of the reward are joined as
 * "−$5.00 + 120 points".
 */
const items: readonly (LedgerEntry | false)[] = [
  { label: 'Subtotal', amount: '$31.40' },
  { label: 'Tax', amount: '$2.79' },
  { label: 'Service fee', amount: '$1.95', helperText: 'Keeps the kitchen open for orders from the app.' },
  { label: 'Service fee', amount: '$0.50', helperText: 'Asked for by the city.' },
  {
    label: 'Delivery fee for small orders outside of the center',
    amount: '$4.95',
    helperText: 'Covers the courier. Orders from $40 go without it.',
  },
  false,
  { label: 'Tip', amount: '$99.00', isInvalid: true },
  { label: 'Harvest reward', amount: ['−$5.00', '120 points'], palette: 'success' },
];

/**
 * The sum is written by hand: 31.40 + 2.79 + 1.95 + 0.50 + 4.95 + 99.00 − 5.00 = 135.59. It has to
 * change along with the entries.
 */
const total: LedgerEntry = { label: 'Total', amount: '$135.59', bold: true, testID: 'ledger.total' };

/**
 * `Ledger` passes one `sizeMatch` to all its rows, so a total of another size needs the separate
 * members.
 */
export default function LedgerGallery() {
  return (
    <Specimens title="Ledger">
      <Specimen label="as a list" isWide>
        <Ledger items={[...items, total]} hasTopBorder style={styles.list} />
      </Specimen>
      <Specimen label="row by row, with a larger total" isWide>
        <View style={styles.list}>
          <Ledger.Container>
            <Ledger.Row label="Subtotal" amount="$31.40" sizeMatch={['14']} />
            <Ledger.Row label="Tax" amount="$2.79" sizeMatch={['14']} />
            <Ledger.Row {...total} sizeMatch={['22']} style={{ marginTop: SIZES[1] }} />
          </Ledger.Container>
        </View>
      </Specimen>
    </Specimens>
  );
}

const styles = StyleSheet.create({ list: { width: '100%', maxWidth: 480 } });
