/*
 * Draws the text on a key. Its color comes from the table shared with the icons and is dark by
 * default.
 */
import type { PropsWithChildren } from 'react';

import { DisplayText } from '../../text/DisplayText';
import { type KeyPalette, keyColors } from './keyColors';

export type PinPromptKeypadButtonLabelProps = PropsWithChildren<{ palette?: KeyPalette }>;

export function PinPromptKeypadButtonLabel({ palette = 'dark', children }: PinPromptKeypadButtonLabelProps) {
  return (
    <DisplayText sizeMatch={['40']} style={{ color: keyColors[palette] }}>
      {children}
    </DisplayText>
  );
}
