/** What a pressable reports about itself; only where there is a pointer does it know about hovering. */
export type UiEventState = { pressed?: boolean; hovered?: boolean | null };

/** A hovered button looks pressed already. Where hovering is reported, it alone decides. */
export function isPressy({ hovered, pressed }: UiEventState): boolean {
  return hovered ?? pressed ?? false;
}
