export { CustomizationScreen as default } from '@/features/customization/CustomizationScreens';
