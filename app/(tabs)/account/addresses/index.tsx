export { AddressesScreen as default } from '@/features/addresses/AddressesScreen';
