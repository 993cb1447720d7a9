export { BagScreen as default } from '@/features/bag/BagScreen';
