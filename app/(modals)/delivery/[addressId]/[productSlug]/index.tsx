export { CustomizationDeliveryScreen as default } from '@/features/customization/CustomizationScreens';
