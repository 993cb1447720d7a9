export { NotFoundView as default } from '@/ui/not-found/NotFoundView';
