export { CustomizationDeliveryEditScreen as default } from '@/features/customization/CustomizationScreens';
