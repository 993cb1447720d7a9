export {
  Ledger,
  LedgerContainer,
  type LedgerContainerProps,
  type LedgerEntry,
  LedgerLabelText,
  type LedgerLabelTextProps,
  type LedgerProps,
  LedgerRow,
  LedgerRowLabel,
  type LedgerRowLabelProps,
  type LedgerRowProps,
} from './Ledger';
