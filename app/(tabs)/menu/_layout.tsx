export { MenuDirectLinkLayout as default } from '@/shell/layouts/ScreenStacks';
