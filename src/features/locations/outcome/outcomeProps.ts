import type { LocationSearchViewProps } from '../LocationSearchViewProps';

export interface NoStoreProps {
  address?: string;
  onStartOver: () => void;
  onOrderPickup: () => void;
}

export interface OutcomeProps extends LocationSearchViewProps {
  /** Keeps what lies at the bottom of a phone's screen clear of the system's bar. */
  withSafeAreaInsets?: boolean;
}
