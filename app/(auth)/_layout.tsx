export { AuthLayout as default } from '@/shell/layouts/ScreenStacks';
