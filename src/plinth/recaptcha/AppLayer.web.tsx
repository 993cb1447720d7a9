export { PageLayer as AppLayer } from '../modals/PageLayer';
