export { ModalsLayout as default } from '@/shell/layouts/ScreenStacks';
