import type { RefObject } from 'react';
import type { TextInputInstance } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

/** The whole row is the field for a thumb or a pointer, not only the line of text in it. */
export function getRowPressProps(inputRef: RefObject<TextInputInstance | null>): object {
  return {
    hitSlop: { top: 3, bottom: 3 },
    onStartShouldSetResponder: () => true,
    onResponderRelease: () => inputRef.current?.focus(),
    ...webOnlyProps({
      // A press beside the text, as on a control, would take the focus away first, and forms check a field then.
      onMouseDown: (event: MouseEvent) => {
        if (event.target !== inputRef.current) event.preventDefault();
      },
    }),
  };
}
