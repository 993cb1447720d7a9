export { MenuTabLayout as default } from '@/shell/layouts/ScreenStacks';
