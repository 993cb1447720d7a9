export { LocationsScreen as default } from '@/features/locations/LocationsScreen';
