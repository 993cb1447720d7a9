/** One name for the screen reader out of a control's own name and what it stands for. */
export function getSpokenLabel(...parts: readonly (string | undefined)[]): string {
  return parts.filter(Boolean).join(', ');
}
