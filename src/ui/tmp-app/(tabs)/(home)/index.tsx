export { default } from '../../../tmp-pieces';
