/** A text as lower-case words joined by hyphens, for ids: "Jalapeño & Lime" gives "jalapeno-lime". */
export function slugify(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
}
