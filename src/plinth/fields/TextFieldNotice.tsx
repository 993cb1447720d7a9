import { StyleSheet, View } from 'react-native';

import { TagAlert, type TagAlertProps } from '../tags/TagAlert';
import { SIZES } from '../theme/sizes';

export type TextFieldNoticeProps = TagAlertProps & { nativeID: string };

/** Keeps its room while there is nothing to say, so that a notice moves nothing. */
export function TextFieldNotice({ nativeID, palette = 'neutral', children, ...props }: TextFieldNoticeProps) {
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

const styles = StyleSheet.create({ noticeWrapper: { paddingTop: SIZES[2], minHeight: SIZES[6] } });
