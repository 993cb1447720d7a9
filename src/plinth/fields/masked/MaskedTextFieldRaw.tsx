import { StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

import { TagAlert, type TagAlertPalette } from '../../tags/TagAlert';
import { getAdjustedFontFamilyStyles } from '../../text/getAdjustedFontFamilyStyles';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { BODY } from '../../theme/typeScales';
import { useUniqueNativeID } from '../../theme/useUniqueNativeID';
import { MaskingInput, type MaskingInputProps } from './MaskingInput';

export type MaskedTextFieldProps = MaskingInputProps & {
  notice?: string;
  noticePalette?: TagAlertPalette;
  /** Only said to assistive technology; the notice says it to the others. */
  invalid?: boolean;
};

export function MaskedTextFieldRaw({ notice, noticePalette, invalid, style, ...props }: MaskedTextFieldProps) {
  const noticeID = useUniqueNativeID('text-field-banner');
  return (
    <View>
      <MaskingInput
        {...webOnlyProps({ 'aria-invalid': invalid, 'aria-errormessage': invalid && notice ? noticeID : undefined })}
        placeholderTextColor={COLORS.CHARCOAL}
        {...props}
        style={[styles.input, focusRing, style]}
      />
      {/* Always there, so that a screen reader notices what appears in it. */}
      <View aria-live="polite">
        {notice ? (
          <View id={noticeID} style={styles.notice}>
            <TagAlert palette={noticePalette}>{notice}</TagAlert>
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  input: {
    ...getAdjustedFontFamilyStyles(BODY[16]),
    paddingVertical: SIZES[4],
    paddingHorizontal: SIZES[3],
    borderRadius: RADIUS.medium,
    borderBottomWidth: 0,
    color: COLORS.TEXT_COLOR,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  notice: { paddingTop: SIZES[2] },
});
