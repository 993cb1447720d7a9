import type { ComponentType, ReactNode, Ref } from 'react';
import { type HostInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

import { HighlightWords } from '../links/HighlightWords';
import { useResponsive } from '../theme/useResponsive';
import { NOTICE_BANNER_PADDING, type NoticeBannerPadding } from './noticeBannerStyles';

export type NoticeBannerStripProps = {
  text?: string;
  /** Browsers read the text out when it appears. */
  isReadOut?: boolean;
  /** The parts of the text that are drawn bold. */
  highlights?: readonly string[];
  /** Comes before the text, and may be as wide as the banner. */
  ContentComponent?: ComponentType;
  padding?: NoticeBannerPadding;
  ref?: Ref<HostInstance>;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  /** The content after the text. */
  children?: ReactNode;
};

/** The coloured strip with its message. */
export function NoticeBannerStrip({
  text,
  isReadOut = true,
  highlights,
  ContentComponent,
  padding: { top, right, bottom, left } = NOTICE_BANNER_PADDING,
  ref,
  testID,
  style,
  children,
}: NoticeBannerStripProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const padding = { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left };
  return (
    <View ref={ref} testID={testID} style={[styles.strip, !isXS && styles.wideStrip, padding, style]}>
      <View style={[styles.content, !ContentComponent && styles.textOnly]}>
        {ContentComponent && <ContentComponent />}
        {text ? (
          <HighlightWords
            text={text}
            highlights={highlights}
            size={isXS ? 5 : 3}
            accessibilityRole={isReadOut ? 'alert' : undefined}
            // It still counts as a message, so that a screen reader's list of the page's regions has it.
            {...(!isReadOut && webOnlyProps({ role: 'status', 'aria-live': 'off' }))}
            style={!isXS && styles.wideText}
          />
        ) : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  wideStrip: { justifyContent: 'center' },
  content: { flex: 1 },
  textOnly: { maxWidth: 600 },
  wideText: { textAlign: 'center' },
});
