import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { BodyText, DisplayText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { HorizontalScrollRailCount } from './HorizontalScrollRailNav';

export type SectionHeaderProps = {
  heading: string;
  headingIcon?: IconName;
  subtitle?: string;
  subtitleStyle?: StyleProp<TextStyle>;
  /** Shown in a circle beside the heading. With 0, there is none. */
  count?: number;
  /** Stand at the right end of the row. */
  children?: ReactNode;
  variation?: 'body' | 'title' | 'display';
  withoutBorder?: boolean;
  /** The color of the texts; "light" is for dark backgrounds. */
  palette?: 'dark' | 'light';
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

const colors = { dark: COLORS.CHARCOAL, light: COLORS.WHITE } as const;

function Title({
  variation,
  ...props
}: Pick<SectionHeaderProps, 'variation' | 'children'> & { style: StyleProp<TextStyle> }) {
  if (variation === 'title') return <TitleText sizeMatch={['48']} {...props} />;
  if (variation === 'display') return <DisplayText sizeMatch={['32']} {...props} />;
  return <BodyText sizeMatch={['14']} {...props} />;
}

export function SectionHeader({
  heading,
  headingIcon,
  subtitle,
  subtitleStyle,
  count,
  children,
  variation = 'body',
  withoutBorder = false,
  palette = 'dark',
  style,
  titleStyle,
}: SectionHeaderProps) {
  const color = colors[palette];
  return (
    <>
      {/* The label keeps the controls out of the heading's name. */}
      <View
        role="heading"
        aria-level={2}
        aria-label={heading}
        style={[styles.row, !withoutBorder && styles.border, style]}
      >
        <View style={styles.start}>
          <View style={styles.title}>
            {headingIcon && <Icon name={headingIcon} color={COLORS.DARK_KALE} width={SIZES[6]} height={SIZES[6]} />}
            <Title variation={variation} style={[styles.titleText, { color }, titleStyle]}>
              {heading}
            </Title>
          </View>
          <HorizontalScrollRailCount count={count} />
        </View>
        {Children.count(children) > 0 && <View style={styles.end}>{children}</View>}
      </View>
      {subtitle ? <BodyText style={[styles.subtitle, { color }, subtitleStyle]}>{subtitle}</BodyText> : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  border: { paddingBottom: 6, borderBottomWidth: 1, borderBottomColor: COLORS.GRAY },
  start: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: SIZES[4] },
  title: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, maxWidth: '100%', gap: SIZES[2] },
  titleText: { flexShrink: 1 },
  end: { paddingLeft: SIZES[4] },
  subtitle: { paddingTop: SIZES[4] },
});
