export { Ledger, type LedgerEntry, type LedgerProps } from './Ledger';
export { LedgerContainer, type LedgerContainerProps } from './LedgerContainer';
export { LedgerLabelText, type LedgerLabelTextProps } from './LedgerLabelText';
export { LedgerRow, type LedgerRowProps } from './LedgerRow';
export { LedgerRowLabel, type LedgerRowLabelProps } from './LedgerRowLabel';
