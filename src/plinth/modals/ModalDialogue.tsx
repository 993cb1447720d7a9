/*
 * Builds a complete dialog from plain strings: an optional close button that stays in place, and
 * below it a scrolling area with image, tag, headline, subhead, body and the caller's children, in
 * that order. Each text that is missing or empty leaves out its whole part. On a phone the image
 * stands above the texts, on wider screens beside them.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TagLabel } from '../buttons/TagLabel';
import { useInsets } from '../headers/useInsets';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { Modal, type ModalProps } from './Modal';
import { ModalFloatingCloseBtn } from './ModalFloatingCloseBtn';
import { ModalImage, type ModalImageProps, ModalRow } from './ModalParts';
import { ModalBodyText, ModalHeadline, ModalSubhead } from './ModalTexts';
import { useModalBottomSpacingStyle } from './useModalBottomSpacingStyle';

export type ModalDialogueProps = ModalProps & {
  /**
   * Also names the dialog for screen readers, unless the caller passes an `accessibilityLabel`.
   */
  headline?: string;
  subhead?: string;
  body?: string;
  tag?: string;
  imageSrc?: ModalImageProps['imageUrl'];
  /** Adds space at the end, for content without a `Modal.Footer`. */
  withBottomPadding?: boolean;
  /** Shows a close button. This needs `onRequestClose`, too. */
  withCloseBtn?: boolean;
  children?: ReactNode;
};

/** A short message or question. The caller adds the buttons. */
export function ModalDialogue({
  size = 'medium',
  headline,
  subhead,
  body,
  tag,
  imageSrc,
  palette,
  withBottomPadding = false,
  withCloseBtn = true,
  onRequestClose,
  children,
  ...props
}: ModalDialogueProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { top } = useInsets();
  const bottomSpacing = useModalBottomSpacingStyle();
  // Without a handler the button could do nothing, so it is left out even if `withCloseBtn` is
  // true.
  const hasCloseBtn = withCloseBtn && onRequestClose !== undefined;
  const edge = isXS ? SIZES[4] : SIZES[6];
  // Only a full dialog on a phone gets the top inset added, as it can reach under the system's
  // bar. With an inset of 40 its button sits at `edge` + 40, any other at `edge`. The margin of 0
  // cancels the button's own, which would add to these distances.
  const closeBtnPlace = { margin: 0, top: isXS && size === 'full' ? edge + top : edge, right: edge };
  // The floating button takes up no room in the layout, so the scroll view starts lower when there
  // is one.
  return (
    <Modal accessibilityLabel={headline} {...props} size={size} palette={palette} onRequestClose={onRequestClose}>
      {hasCloseBtn && (
        <ModalFloatingCloseBtn palette={palette} onPress={() => onRequestClose()} style={closeBtnPlace} />
      )}
      <ScrollView
        style={{ marginTop: hasCloseBtn ? SIZES[16] : SIZES[6] }}
        contentContainerStyle={[!isXS && styles.row, withBottomPadding && bottomSpacing]}
      >
        {imageSrc ? (
          <ModalImage imageUrl={imageSrc} style={isXS ? { marginBottom: SIZES[6] } : { marginLeft: SIZES[6] }} />
        ) : null}
        <View style={!isXS && styles.texts}>
          {tag ? (
            <ModalRow style={styles.tag}>
              <TagLabel palette="kiwi" size={3}>
                {tag}
              </TagLabel>
            </ModalRow>
          ) : null}
          {headline ? (
            <ModalHeadline palette={palette} style={!subhead && { marginBottom: SIZES[4] }}>
              {headline}
            </ModalHeadline>
          ) : null}
          {subhead ? <ModalSubhead palette={palette}>{subhead}</ModalSubhead> : null}
          {body ? <ModalBodyText palette={palette}>{body}</ModalBodyText> : null}
          {children}
        </View>
      </ScrollView>
    </Modal>
  );
}

/**
 * `texts` takes the width that the image leaves in the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  texts: { flex: 1 },
  tag: { alignItems: 'flex-start', paddingBottom: SIZES[4] },
});
