export { CustomizationEditScreen as default } from '@/features/customization/CustomizationScreens';
