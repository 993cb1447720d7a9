type ContentEntry<Fields> = { data?: { fields?: Partial<Fields> }; fetching: boolean; error?: Error };

/** The newest entry of a content type. The app has no content service yet: the coded texts stand for all of them. */
export function useContentfulContentTypeEntry<Fields>(_: { contentType: string }): ContentEntry<Fields> {
  return { fetching: false };
}
