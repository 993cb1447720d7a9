/**
 * The contract shared by both no-store layouts, which makes them interchangeable.
 */
export interface NoStoreProps {
  address?: string;
  onStartOver: () => void;
  onOrderPickup: () => void;
}
