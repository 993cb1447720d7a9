export { AddressOrder, type AddressOrderProps } from './AddressOrder';
export { AddressTypes } from './AddressTypes';
export { LocationCard, type LocationCardProps } from './LocationCard';
