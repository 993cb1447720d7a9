import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Button } from '../buttons/Button';
import { Modal } from '../modals/Modal';
import { ModalDialogue } from '../modals/ModalDialogue';
import { getSpokenLabel } from '../pickers/options';
import { VStack, type VStackProps } from '../stacks/VStack';
import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/pressables';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { WithTooltip } from '../tooltips/WithTooltip';

type SharedProps = Pick<LedgerRowProps, 'helperTextModalDismissLabel' | 'helperTextToggleA11yLabel' | 'sizeMatch'>;

export type LedgerEntry = Omit<LedgerRowProps, keyof SharedProps>;

export type LedgerProps = Omit<LedgerContainerProps, 'children'> &
  SharedProps & {
    /** The rows. A missing one may be `false`, so that callers can write conditions. */
    items: readonly (LedgerEntry | false | null | undefined)[];
  };

function EntriesLedger({
  items,
  helperTextModalDismissLabel,
  helperTextToggleA11yLabel,
  sizeMatch,
  ...props
}: LedgerProps) {
  const entries = items.filter((item) => item !== false && item != null);
  return (
    <LedgerContainer {...props}>
      {entries.map((entry, index) => {
        // Two fees may have the same name. The key must not change with rows above, as an explanation may be open.
        const namesakes = entries.slice(0, index).filter(({ label }) => label === entry.label).length;
        return (
          <LedgerRow
            key={`${entry.label} ${namesakes}`}
            {...entry}
            {...{ helperTextModalDismissLabel, helperTextToggleA11yLabel, sizeMatch }}
          />
        );
      })}
    </LedgerContainer>
  );
}

/** The costs of a bag or an order, row by row. Use its members to build a list in which one row is different. */
export const Ledger = Object.assign(EntriesLedger, {
  Container: LedgerContainer,
  Row: LedgerRow,
  RowLabel: LedgerRowLabel,
  LabelText: LedgerLabelText,
});

export type LedgerContainerProps = VStackProps & { hasTopBorder?: boolean };

export function LedgerContainer({ hasTopBorder = false, style, ...props }: LedgerContainerProps) {
  return <VStack gap={SIZES[2]} {...props} style={[styles.list, hasTopBorder && styles.border, style]} />;
}

export type LedgerRowProps = Omit<LedgerRowLabelProps, 'children'> &
  Pick<LedgerLabelTextProps, 'palette' | 'bold' | 'sizeMatch'> & {
    /** The amount as a formatted text. Several texts are joined, such as money and points. */
    amount: string | readonly string[];
    /** Marks an error, unless a palette is given. */
    isInvalid?: boolean;
    /** The test id of the amount. */
    testID?: string;
    style?: StyleProp<ViewStyle>;
  };

export function LedgerRow({
  label,
  amount,
  isInvalid = false,
  palette = isInvalid ? 'caution' : 'standard',
  bold,
  sizeMatch,
  testID,
  style,
  ...help
}: LedgerRowProps) {
  const look = { palette, bold, sizeMatch };
  return (
    <View style={[styles.row, style]}>
      <View style={styles.label}>
        <LedgerRowLabel {...help} label={label}>
          <LedgerLabelText {...look} label={label} helperText={help.helperText} />
        </LedgerRowLabel>
      </View>
      <View style={styles.amount}>
        <LedgerLabelText {...look} label={[amount].flat().join(' + ')} alignment="right" testID={testID} />
      </View>
    </View>
  );
}

const ledgerPalettes = {
  success: { color: COLORS.SUCCESS },
  standard: { color: COLORS.TEXT_COLOR },
  caution: { color: COLORS.CAUTION },
} as const;

type LedgerPalette = keyof typeof ledgerPalettes;

export type LedgerLabelTextProps = Omit<BodyTextProps, 'children' | 'style'> & {
  label: string;
  /** Underlines the label, to show that there is an explanation. */
  helperText?: string;
  palette?: LedgerPalette;
  alignment?: 'left' | 'right';
  style?: StyleProp<ViewStyle>;
};

export function LedgerLabelText({
  label,
  helperText,
  palette = 'standard',
  alignment = 'left',
  style,
  ...props
}: LedgerLabelTextProps) {
  return (
    <View style={[styles.box, style]}>
      <BodyText
        size={4}
        numberOfLines={1}
        underline={Boolean(helperText)}
        {...props}
        style={[ledgerPalettes[palette], alignment === 'right' && styles.right]}
      >
        {label}
      </BodyText>
    </View>
  );
}

export type LedgerRowLabelProps = {
  label: string;
  /** Makes the label a button that shows this text. */
  helperText?: string;
  /** The label of the button that closes the text on a phone. */
  helperTextModalDismissLabel?: string;
  /** Added to the label's name for the screen reader. */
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
  const { isXS } = useResponsive().currentBreakpoint;
  if (!helperText) return children;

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

type LedgerHelpDialogueProps = {
  headline: string;
  body: string;
  toggleLabel: string;
  dismissLabel: string;
  children: ReactNode;
};

const LINE_HEIGHT = 18;

/** Makes its children a button that opens an explanation. */
function LedgerHelpDialogue({ headline, body, toggleLabel, dismissLabel, children }: LedgerHelpDialogueProps) {
  const [isShown, setIsShown] = useState(false);
  const toggle = () => setIsShown(!isShown);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={toggleLabel}
        onPress={toggle}
        style={({ pressed }) => [styles.toggle, getTouchReach(LINE_HEIGHT), pressed && styles.pressed]}
      >
        {children}
      </Pressable>
      <ModalDialogue visible={isShown} size="medium" headline={headline} body={body} onRequestClose={toggle}>
        <Modal.Footer withoutTopBorder>
          <Button size="large" onPress={toggle}>
            {dismissLabel}
          </Button>
        </Modal.Footer>
      </ModalDialogue>
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: SIZES[6], paddingBottom: SIZES[4] },
  border: { borderTopWidth: 1, borderTopColor: COLORS.TEXT_COLOR },
  row: { flexDirection: 'row', gap: SIZES[2] },
  label: { flex: 1, flexDirection: 'row' },
  // A long name wraps, so that the amount is always fully visible.
  amount: { flexShrink: 0, maxWidth: '100%' },
  box: { flexShrink: 1 },
  right: { textAlign: 'right' },
  toggle: { flexGrow: 1, flexShrink: 1, ...focusRing },
  pressed: { opacity: 0.6 },
});
