export { NotFoundViewV2 as default } from '@/ui/not-found/NotFoundViewV2';
