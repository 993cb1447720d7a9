/** In a browser such parts find the page by themselves. */
export { Fragment as PortalLayer } from 'react';
