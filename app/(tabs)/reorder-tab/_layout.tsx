export { SlotTabLayout as default } from '@/shell/layouts/ScreenStacks';
