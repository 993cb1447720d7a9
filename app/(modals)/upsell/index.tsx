export { UpsellScreen as default } from '@/features/upsells/UpsellScreen';
