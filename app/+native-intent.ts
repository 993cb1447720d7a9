export { redirectSystemPath } from '@/services/identity/redirects';
