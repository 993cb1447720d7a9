/** A picture as the content service links it. */
export type ContentAsset = { fields?: { file?: { url?: string } } };
