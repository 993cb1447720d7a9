/*
 * Decides how a label offers its explanation. Without a text the children are returned as they
 * are; with one, they become the trigger of a dialog on the smallest breakpoint and of a tooltip
 * on wider screens. Both get the same name for the screen reader.
 */
import type { ReactNode } from 'react';

import { getSpokenLabel } from '../pickers/getSpokenLabel';
import { useResponsive } from '../theme/useResponsive';
import { WithTooltip } from '../tooltips/WithTooltip';
import { LedgerHelpDialogue } from './LedgerHelpDialogue';

export type LedgerRowLabelProps = {
  label: string;
  /** Makes the label a button that shows this text. */
  helperText?: string;
  /** Of the button that closes the text on a phone. */
  helperTextModalDismissLabel?: string;
  /** Follows the label's own name. */
  helperTextToggleA11yLabel?: string;
  children: ReactNode;
};

export function LedgerRowLabel({
  label,
  helperText,
  helperTextModalDismissLabel = 'Got it',
  helperTextToggleA11yLabel = 'Toggle helper text',
  children,
}: LedgerRowLabelProps) {
  // This hook has to stay above the early return, since React needs the same hooks in every
  // render, even if `helperText` comes or goes.
  const { isXS } = useResponsive().currentBreakpoint;
  // An empty text counts as none, so no button appears that would open an empty explanation.
  if (!helperText) return children;

  // For "Service fee" and the default text, the name is "Service fee, Toggle helper text".
  const toggleLabel = getSpokenLabel(label, helperTextToggleA11yLabel);
  if (!isXS) {
    return (
      <WithTooltip text={helperText} placement="right" triggerMode="hover" toggleAccessibilityLabel={toggleLabel}>
        {children}
      </WithTooltip>
    );
  }
  return (
    <LedgerHelpDialogue
      headline={label}
      body={helperText}
      toggleLabel={toggleLabel}
      dismissLabel={helperTextModalDismissLabel}
    >
      {children}
    </LedgerHelpDialogue>
  );
}
