import { addHttpsProtocolToURL } from './addHttpsProtocolToURL';

/** Films come as they were uploaded: the content service resizes pictures only. */
export const getContentfulVideoUrl = addHttpsProtocolToURL;
