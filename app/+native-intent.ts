export { redirectSystemPath } from '@/services/identity/redirectSystemPath';
