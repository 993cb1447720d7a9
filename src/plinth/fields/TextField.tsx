/*
 * Builds the text field from a floating label, the input, its controls, a notice and a helper
 * text. The typed text is handled by `useTextFieldHelpers`: the input and the controls call its
 * handlers, and its `formattedValue` and `hasContent` come back into the render. Hover and focus
 * are kept here and, with the content, decide where the label stands and how the border looks.
 * Phones and browsers differ in how a press on the row reaches the input and how the surrounding
 * texts are tied to it.
 */
import { type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextInputInstance, View, type ViewStyle } from 'react-native';

import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';
import { useSpokenChanges } from '@/device/useSpokenChanges';

import { useKeyboardAvoiderScroll } from '../keyboard/keyboardAvoider';
import { useKeptInView } from '../notices/noticeRoom';
import { TagAlert, type TagAlertProps } from '../tags/TagAlert';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { usePressableState } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import type { LabelOffset } from './calculatedFloatingLabelPosition';
import { TextFieldControls } from './TextFieldControls';
import { TextFieldFloatingLabel } from './TextFieldFloatingLabel';
import { TextFieldHelperText } from './TextFieldHelperText';
import { TextFieldInput } from './TextFieldInput';
import type { TextFieldProps } from './TextFieldProps';
import { FLOATING_LABEL_OFFSET } from './textFieldConstants';
import { useTextFieldHelpers } from './useTextFieldHelpers';

/**
 * `defaultValue` is taken out of `props`, since these are spread into the input, which already
 * gets a `value` and must not have both.
 */
export function TextField({ ref, defaultValue, ...props }: TextFieldProps) {
  const { label, labelOffset, textPrepend, notice, disabled = false, multiline = false } = props;
  const isInvalid = props.invalid === true;

  const inputRef = useRef<TextInputInstance>(null);
  // The field needs a ref of its own for focusing and for the helpers, so the caller's ref is
  // pointed at the same input.
  useImperativeHandle(ref, () => inputRef.current as TextInputInstance);

  const labelID = useUniqueNativeID('text-field-label');
  const helperTextID = useUniqueNativeID('text-field-helper-text');
  const noticeID = useUniqueNativeID('text-field-notice');
  useSpokenChanges(notice);

  const helpers = useTextFieldHelpers({ ...props, inputRef, defaultValue });
  const { shouldShowPassword, toggleShouldShowPassword } = usePasswordHelpers();
  const { isHovered, isFocused, setIsFocused } = useHoverAndFocusState(inputRef);
  // `avoiderRef` sits on the outermost view, so both hooks work with the whole field, notice and
  // helper text included, and not with the input alone.
  const { avoiderRef } = useKeyboardAvoiderScroll(isFocused);
  useKeptInView(isFocused, undefined, avoiderRef);

  // Text or focus alone is enough to make the label float and to show `textPrepend`, so an empty
  // field at rest has no lone `$` beside its label.
  const isFieldActive = helpers.hasContent || isFocused;
  const conditionalStyles = useConditionalStyles({
    isActive: isHovered || isFocused,
    isMultiline: multiline,
    isDisabled: disabled,
    isInvalid,
    hasFloatingLabel: Boolean(label),
    labelOffset,
  });

  // Order matters in the input's props. What stands before `{...props}`, such as `onKeyPress`, is
  // a default that the caller can replace. What stands after it, such as `value` and
  // `onChangeText`, stays under the field's control, so the caller's `onFocus` and `onBlur` have
  // to be called from the field's own handlers.
  return (
    <View
      ref={avoiderRef}
      testID={props.containerTestID ?? 'ot-text-field-container'}
      style={[conditionalStyles.container, props.containerStyle]}
    >
      <View
        {...getRowPressProps(inputRef)}
        style={[conditionalStyles.wrapper, isFocused && focusOutline, props.wrapperStyle]}
      >
        <TextFieldFloatingLabel
          label={label}
          labelOffset={labelOffset}
          labelStyle={props.labelStyle}
          isFieldActive={isFieldActive}
          nativeID={labelID}
          sizeMatch={props.labelSizeMatch}
        />
        {textPrepend && isFieldActive ? (
          <View style={styles.prependContainer}>
            <BodyText sizeMatch={['16']} style={styles.prepend}>
              {textPrepend}
            </BodyText>
          </View>
        ) : null}
        <TextFieldInput
          testID="ot-text-field"
          onSubmitEditing={helpers.handleSubmit}
          // With several lines, the enter key adds a line. Where it submits, the input calls `onSubmitEditing`.
          onKeyPress={multiline ? undefined : helpers.handleEnterKey}
          {...props}
          {...getAccessibilityLinks(props, { labelID, helperTextID, noticeID, isInvalid })}
          inputRef={inputRef}
          value={helpers.formattedValue}
          secureTextEntry={props.secureTextEntry && !shouldShowPassword}
          onChangeText={helpers.handleTextChange}
          onFocus={(event) => {
            setIsFocused(true);
            props.onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            props.onBlur?.(event);
          }}
        />
        <TextFieldControls
          {...props}
          state={{
            hasContent: helpers.hasContent,
            isDisabled: disabled,
            canSubmit: props.onSubmit !== undefined,
            hasClearEffect: props.onClear !== undefined,
            shouldShowPassword,
            onClear: helpers.clearText,
            onTogglePassword: toggleShouldShowPassword,
            onSubmit: helpers.handleSubmit,
          }}
        />
      </View>
      {/* This view is always there, since a screen reader only notices changes inside an existing one. */}
      <View aria-live="polite">
        {notice || !props.hideNoticeSpace ? (
          <TextFieldNotice nativeID={noticeID} palette={isInvalid ? 'caution' : props.noticePalette}>
            {notice}
          </TextFieldNotice>
        ) : null}
      </View>
      <TextFieldHelperText id={helperTextID}>{props.helperText}</TextFieldHelperText>
    </View>
  );
}

/** Only a row with a background shows this outline, as its style sets the width. Others show the focus by a line. */
const focusOutline = webOnlyStyles({ outlineStyle: 'solid' });

/**
 * A password starts hidden on each mount. The toggle works from the latest state, so two quick
 * calls cancel each other out.
 */
export function usePasswordHelpers() {
  const [shouldShowPassword, setShouldShowPassword] = useState(false);
  return { shouldShowPassword, toggleShouldShowPassword: () => setShouldShowPassword((isShown) => !isShown) };
}

/** `isFocused` comes from the input's own events, as phones have no others. */
export function useHoverAndFocusState(inputRef: RefObject<unknown>) {
  const { isHovered } = usePressableState(inputRef);
  const [isFocused, setIsFocused] = useState(false);
  return { isHovered, isFocused, setIsFocused };
}

/** Makes a press anywhere on the row focus the field, and not only one on its line of text. */
function getRowPressProps(inputRef: RefObject<TextInputInstance | null>): object {
  // The ref is read at the press and not when the props are built, as it is still empty during the
  // first render.
  const focus = () => inputRef.current?.focus();
  if (Platform.OS !== 'web') {
    // Claiming the touch at its start is what makes its release arrive here. `hitSlop` also counts
    // presses up to 3 px above or below the row.
    return { hitSlop: { top: 3, bottom: 3 }, onStartShouldSetResponder: () => true, onResponderRelease: focus };
  }
  return {
    // In browsers, the responder's events would take a drag for a press, too.
    onClick: focus,
    // Without this, a press beside the text would first take the focus away, and a form would validate the field.
    onMouseDown: (event: MouseEvent) => {
      // A press on the input itself keeps its default, by which the browser places the caret and
      // starts a selection.
      if (event.target !== inputRef.current) event.preventDefault();
    },
  };
}

type TextFieldNoticeProps = TagAlertProps & { nativeID: string };

/** A notice below the field. Its space stays while it is empty, so that a new notice moves nothing. */
export function TextFieldNotice({ nativeID, palette = 'neutral', children, ...props }: TextFieldNoticeProps) {
  // The outer view carries the ID even without a notice, so links from the input have an element
  // to point to, and its `minHeight` holds the space.
  return (
    <View id={nativeID} style={styles.noticeWrapper}>
      {children ? (
        <TagAlert palette={palette} {...props}>
          {children}
        </TagAlert>
      ) : null}
    </View>
  );
}

type Links = Pick<
  TextFieldProps,
  | 'label'
  | 'accessibilityLabel'
  | 'accessibilityLabelledBy'
  | 'accessibilityDescribedBy'
  | 'accessibilityErrorMessage'
  | 'accessibilityInvalid'
  | 'helperText'
  | 'notice'
>;

type Identifiers = { labelID: string; helperTextID: string; noticeID: string; isInvalid: boolean };

/** Ties the input to the texts around it, for assistive technology; the caller's own links go first. */
function getAccessibilityLinks(given: Links, { labelID, helperTextID, noticeID, isInvalid }: Identifiers) {
  // One of the two texts is enough to link both IDs, as an empty or absent notice adds nothing to
  // the description.
  const hasDescription = Boolean(given.helperText || given.notice);
  // A `label` of `Email` names a web input through `labelID`. An `accessibilityLabel` drops that
  // link, because browsers prefer `aria-labelledby` and would pass over the caller's wording.
  return {
    // An iPhone doesn't support links between elements, so the input itself gets the label.
    accessibilityLabel: given.accessibilityLabel ?? (Platform.OS === 'ios' ? given.label : undefined),
    accessibilityLabelledBy: given.accessibilityLabel ? undefined : (given.accessibilityLabelledBy ?? labelID),
    ...webOnlyProps({
      'aria-describedby':
        given.accessibilityDescribedBy ?? (hasDescription ? `${helperTextID} ${noticeID}` : undefined),
      'aria-errormessage': given.accessibilityErrorMessage ?? (isInvalid ? noticeID : undefined),
      'aria-invalid': given.accessibilityInvalid ?? isInvalid,
    }),
  };
}

type FieldState = {
  isActive: boolean;
  isMultiline: boolean;
  isDisabled: boolean;
  isInvalid: boolean;
  hasFloatingLabel: boolean;
  /**
   * A number also enlarges the container's top padding; an object leaves that padding as it is.
   */
  labelOffset?: number | LabelOffset;
};

export function useConditionalStyles({
  isActive,
  isMultiline,
  isDisabled,
  isInvalid,
  hasFloatingLabel,
  labelOffset,
}: FieldState): Readonly<Record<'container' | 'wrapper', StyleProp<ViewStyle>>> {
  // Later entries win, so an invalid field stays marked while focused, and a disabled one looks
  // disabled even when invalid. A single line has just a bottom border, so its states set
  // `borderBottomColor`; a multiline box needs `borderColor` for the other sides, too. A
  // `labelOffset` of 10 gives a top padding of `FLOATING_LABEL_OFFSET + 10`, which replaces the
  // plain one and applies without a label as well.
  return {
    container: [
      hasFloatingLabel && styles.containerWithLabel,
      typeof labelOffset === 'number' && { paddingTop: FLOATING_LABEL_OFFSET + labelOffset },
    ],
    wrapper: [
      styles.wrapper,
      webWrapper,
      isMultiline && styles.multilineWrapper,
      isActive && styles.wrapperActive,
      isInvalid && styles.wrapperInvalid,
      isDisabled && styles.wrapperDisabled,
      isMultiline && isActive && styles.multilineWrapperActive,
      isMultiline && isInvalid && styles.multilineWrapperInvalid,
      isMultiline && isDisabled && styles.multilineWrapperDisabled,
    ],
  };
}

const webWrapper = webOnlyStyles({ cursor: 'text', outlineWidth: 0, transition: TRANSITIONS.presets.colors });

/**
 * `borderBottomColor` goes before the general `borderColor`, whatever their order. A multiline box
 * therefore takes its bottom edge from the single-line state styles and its other edges from the
 * multiline ones, and the two sets have to keep the same colours.
 */
const styles = StyleSheet.create({
  prependContainer: { justifyContent: 'center' },
  prepend: { minWidth: 0, flexShrink: 1, color: COLORS.TEXT_COLOR },
  noticeWrapper: { paddingTop: SIZES[2], minHeight: SIZES[6] },
  containerWithLabel: { paddingTop: FLOATING_LABEL_OFFSET },
  wrapper: {
    position: 'relative',
    width: '100%',
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: COLORS.GRAY,
  },
  multilineWrapper: { borderWidth: 1, borderColor: COLORS.GRAY, borderRadius: RADIUS.small, padding: SIZES[2] },
  wrapperActive: { borderBottomColor: COLORS.TEXT_COLOR },
  wrapperInvalid: { borderBottomColor: COLORS.CAUTION },
  wrapperDisabled: { borderBottomColor: COLORS.GRAY, borderStyle: 'dashed', opacity: 1 },
  multilineWrapperActive: { borderColor: COLORS.TEXT_COLOR },
  multilineWrapperInvalid: { borderColor: COLORS.CAUTION },
  multilineWrapperDisabled: { borderColor: COLORS.GRAY },
});
