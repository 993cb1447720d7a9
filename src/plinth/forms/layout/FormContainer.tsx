import { type ComponentProps, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Container } from '../../container/Container';
import { IconLink } from '../../icons/IconLink';
import { ReCaptcha } from '../../recaptcha/ReCaptcha';
import type { ReCaptchaProps } from '../../recaptcha/useReCaptchaHelpers';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';
import { FormScrollContext } from '../binding/bindControl';

export type FormContainerProps = Omit<ComponentProps<typeof ScrollView>, 'style' | 'contentContainerStyle'> & {
  /** The style of the scrolled content. */
  style?: StyleProp<ViewStyle>;
  /** The style of the scroll view itself. */
  contentStyle?: StyleProp<ViewStyle>;
  /** Lets the content reach the edges, however wide the page is. */
  removeSpacing?: boolean;
  /** Adds a close button on phones. */
  onClose?: () => void;
  /** Together with `onRecaptchaVerify`, this adds the reCAPTCHA check. The form starts the check by this ref. */
  reCaptchaRef?: ReCaptchaProps['ref'];
  reCaptchaMachine?: ReCaptchaProps['machine'];
  onRecaptchaVerify?: ReCaptchaProps['onVerify'];
  onRecaptchaError?: ReCaptchaProps['onError'];
};

/** The page of a form. */
export function FormContainer({
  style,
  contentStyle,
  removeSpacing = false,
  onClose,
  reCaptchaRef,
  reCaptchaMachine,
  onRecaptchaVerify,
  onRecaptchaError,
  children,
  ref,
  ...props
}: FormContainerProps) {
  const scrollView = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scrollView.current as ScrollViewInstance);
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <ScrollView
      // Otherwise the first press on the submit button would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      {...props}
      ref={scrollView}
      style={[styles.page, !isXS && styles.widePage, contentStyle]}
      contentContainerStyle={[styles.content, !isXS && styles.centred, style]}
    >
      {isXS && onClose && (
        <Container style={styles.closeRow}>
          <IconLink name="IconClose" accessibilityLabel="Close" onPress={() => onClose()} />
        </Container>
      )}
      <Container size="medium" removeSpacing={removeSpacing}>
        <FormScrollContext value={scrollView}>{children}</FormScrollContext>
      </Container>
      {reCaptchaRef && onRecaptchaVerify && (
        <View>
          <ReCaptcha
            ref={reCaptchaRef}
            machine={reCaptchaMachine}
            onVerify={onRecaptchaVerify}
            onError={onRecaptchaError}
          />
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.APP_BACKGROUND },
  widePage: { paddingVertical: SIZES[20] },
  content: { flexGrow: 1, paddingBottom: SIZES[6] },
  centred: { justifyContent: 'center' },
  closeRow: { justifyContent: 'center', alignItems: 'flex-end', minHeight: SIZES[12], marginBottom: SIZES[4] },
});
