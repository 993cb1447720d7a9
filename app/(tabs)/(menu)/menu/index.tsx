export { MenuWithoutSlug as default } from '@/features/menu/MenuWithoutSlug';
