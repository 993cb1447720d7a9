export { tryToOpenUrl as openWebPage } from '@/device/links/tryToOpenUrl';
