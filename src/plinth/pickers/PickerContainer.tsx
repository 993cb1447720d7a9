import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { Button } from '../buttons/Button';
import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { ModalDialogue } from '../modals/ModalDialogue';
import { ModalFooter, ModalRow } from '../modals/ModalParts';
import { BodyText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getAriaState, getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useIsScreenLow } from '../theme/useIsScreenLow';
import { useResponsive } from '../theme/useResponsive';
import { getSpokenLabel } from './options';

/** The props of a picker that its caller sets. */
export type PickerFrameProps = Pick<PickerTriggerProps, 'label' | 'variation' | 'accessibilityLabel' | 'disabled'> & {
  /** The dialog's title; by default the label. */
  modalTitle?: string;
  submitBtnLabel?: string;
  triggerIconLeft?: IconName;
  triggerIconRight?: IconName;
  boldTriggerText?: boolean;
};

export type PickerContainerProps = PickerFrameProps & {
  /** The id of the dialog's title, by which the wheels refer to it as their description. */
  labelNativeID?: string;
  selectedOptionLabel?: string;
  /** False while no valid option is selected. */
  canSubmit?: boolean;
  onSubmitBtnPress: () => void;
  onDismiss: () => void;
  /** The wheels. They exist only while the dialogue is open. */
  children: ReactNode;
};

export function PickerContainer({
  label,
  modalTitle = label,
  labelNativeID,
  selectedOptionLabel,
  submitBtnLabel,
  variation,
  accessibilityLabel,
  disabled,
  triggerIconLeft,
  triggerIconRight,
  boldTriggerText,
  canSubmit,
  onSubmitBtnPress,
  onDismiss,
  children,
}: PickerContainerProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <PickerTrigger
        label={label}
        accessibilityLabel={accessibilityLabel}
        disabled={disabled}
        selectedOption={selectedOptionLabel}
        expanded={isOpen}
        variation={variation}
        iconLeft={triggerIconLeft}
        iconRight={triggerIconRight}
        bold={boldTriggerText}
        onPress={() => setIsOpen(true)}
      />
      <PickerModalDialogue
        show={isOpen}
        label={modalTitle}
        labelNativeID={labelNativeID}
        submitBtnLabel={submitBtnLabel}
        canSubmit={canSubmit}
        onSubmit={() => {
          onSubmitBtnPress();
          setIsOpen(false);
        }}
        onDismiss={() => {
          onDismiss();
          setIsOpen(false);
        }}
      >
        {children}
      </PickerModalDialogue>
    </View>
  );
}

type PickerModalDialogueProps = {
  show: boolean;
  /** The title. */
  label?: string;
  labelNativeID?: string;
  submitBtnLabel?: string;
  canSubmit?: boolean;
  onSubmit: () => void;
  onDismiss: () => void;
  children: ReactNode;
};

export function PickerModalDialogue({
  show,
  label,
  labelNativeID,
  submitBtnLabel = 'Submit',
  canSubmit = true,
  onSubmit,
  onDismiss,
  children,
}: PickerModalDialogueProps) {
  const isLow = useIsScreenLow();
  return (
    <ModalDialogue
      visible={show}
      accessibilityLabel={label}
      containerStyle={isLow && styles.lowDialogue}
      onRequestClose={onDismiss}
    >
      <ModalRow>
        {label ? (
          <TitleText size={6} id={labelNativeID} role="heading" aria-level={2} style={styles.title}>
            {label}
          </TitleText>
        ) : null}
        {children}
      </ModalRow>
      <ModalFooter style={styles.footer}>
        <Button size="large" disabled={!canSubmit} onPress={onSubmit}>
          {submitBtnLabel}
        </Button>
      </ModalFooter>
    </ModalDialogue>
  );
}

type PickerTriggerProps = {
  /** Shown above the trigger. */
  label?: string;
  accessibilityLabel?: string;
  /** The text of the chosen option. */
  selectedOption?: string;
  expanded?: boolean;
  variation?: 'standard' | 'box';
  iconLeft?: IconName;
  /** Replaces the arrow. */
  iconRight?: IconName;
  /** By default the text is bold in a plain row and regular in a box. */
  bold?: boolean;
  disabled?: boolean;
  onPress?: () => void;
};

const ICON_SIZE = 18;

/** The row that opens a picker. */
export function PickerTrigger({
  label,
  accessibilityLabel,
  selectedOption,
  expanded = false,
  variation = 'standard',
  iconLeft,
  iconRight,
  bold = variation === 'standard',
  disabled = false,
  onPress,
}: PickerTriggerProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const isBox = variation === 'box';
  return (
    <View>
      {label ? (
        <BodyText size={4} style={isBox && styles.boxLabel}>
          {label}
        </BodyText>
      ) : null}
      <Pressable
        role="button"
        accessibilityLabel={getSpokenLabel(accessibilityLabel, selectedOption)}
        {...getAriaState({ expanded, disabled })}
        disabled={disabled}
        onPress={onPress}
        style={[
          focusRing,
          styles.pressable,
          getTouchReach(isBox ? SIZES[8] : SIZES[6]),
          isBox ? boxRing : rowRing,
          disabled && styles.disabled,
        ]}
      >
        <View style={[styles.row, isBox && styles.box]}>
          {iconLeft && <Icon name={iconLeft} width={ICON_SIZE} height={ICON_SIZE} />}
          <BodyText size={4} bold={bold} style={styles.text}>
            {selectedOption}
          </BodyText>
          <View style={styles.icon}>
            {iconRight || !isXS ? (
              <Icon name={iconRight ?? 'IconCaretDown'} width={ICON_SIZE} height={ICON_SIZE} color={COLORS.CHARCOAL} />
            ) : (
              <View style={styles.caret}>
                <Icon name="IconCaretRight" width={SIZES[6]} height={SIZES[6]} color={COLORS.CHARCOAL} />
              </View>
            )}
          </View>
        </View>
      </Pressable>
    </View>
  );
}

// The focus ring is drawn around the visible part, because the touch area also covers the label.
const boxRing = webOnlyStyles({ outlineOffset: -6 });

/** A row without a box begins with its first letter, so the ring needs space at the sides. */
const rowRing = {
  paddingHorizontal: SIZES[4],
  marginHorizontal: -SIZES[4],
  ...webOnlyStyles({ outlineOffset: -12 }),
};

const styles = StyleSheet.create({
  lowDialogue: { paddingTop: SIZES[4] },
  // On a turned phone, the button stays in view: a swipe turns the wheels, and doesn't scroll to it.
  footer: { backgroundColor: COLORS.APP_BACKGROUND, ...webOnlyStyles({ position: 'sticky', bottom: 0 }) },
  title: { paddingBottom: SIZES[2] },
  boxLabel: { paddingBottom: SIZES[2] },
  pressable: { borderRadius: RADIUS.small },
  disabled: { opacity: 0.4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SIZES[4], minHeight: SIZES[6] },
  box: {
    minHeight: SIZES[8],
    paddingHorizontal: SIZES[2],
    borderWidth: 1,
    borderColor: COLORS.GRAY,
    borderRadius: RADIUS.small,
  },
  text: { flex: 1 },
  icon: { pointerEvents: 'none' },
  caret: { marginRight: -SIZES[2] },
});
