import { LedgerContainer, type LedgerContainerProps } from './LedgerContainer';
import { LedgerLabelText } from './LedgerLabelText';
import { LedgerRow, type LedgerRowProps } from './LedgerRow';
import { LedgerRowLabel } from './LedgerRowLabel';

type SharedProps = Pick<LedgerRowProps, 'helperTextModalDismissLabel' | 'helperTextToggleA11yLabel' | 'sizeMatch'>;

export type LedgerEntry = Omit<LedgerRowProps, keyof SharedProps>;

export type LedgerProps = Omit<LedgerContainerProps, 'children'> &
  SharedProps & {
    /** Rows that are not there may be written as conditions. */
    items: readonly (LedgerEntry | false | null | undefined)[];
  };

function EntriesLedger({
  items,
  helperTextModalDismissLabel,
  helperTextToggleA11yLabel,
  sizeMatch,
  ...props
}: LedgerProps) {
  const entries = items.filter((item) => item !== false && item != null);
  return (
    <LedgerContainer {...props}>
      {entries.map((entry, index) => {
        // Two fees may have one name. A row keeps its key when others come before it: its explanation may be open.
        const namesakes = entries.slice(0, index).filter(({ label }) => label === entry.label).length;
        return (
          <LedgerRow
            key={`${entry.label} ${namesakes}`}
            {...entry}
            {...{ helperTextModalDismissLabel, helperTextToggleA11yLabel, sizeMatch }}
          />
        );
      })}
    </LedgerContainer>
  );
}

/** What a bag or an order costs, row by row. Its members build a list of which one row differs. */
export const Ledger = Object.assign(EntriesLedger, {
  Container: LedgerContainer,
  Row: LedgerRow,
  RowLabel: LedgerRowLabel,
  LabelText: LedgerLabelText,
});
