/** What a pressable reports about its state. Only devices with a pointer report `hovered`. */
export type UiEventState = { pressed?: boolean; hovered?: boolean | null };

/** Whether the button looks pressed. A hovered one already does, so where hovering is reported, it alone decides. */
export function isPressy({ hovered, pressed }: UiEventState): boolean {
  return hovered ?? pressed ?? false;
}
