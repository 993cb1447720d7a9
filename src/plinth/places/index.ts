export { AddressOrder, type AddressOrderProps, AddressTypes } from './AddressOrder';
export { LocationCard, type LocationCardProps } from './LocationCard';
