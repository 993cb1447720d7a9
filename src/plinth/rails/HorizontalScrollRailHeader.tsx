import { View } from 'react-native';

import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { HorizontalScrollRailNav, type HorizontalScrollRailNavProps } from './HorizontalScrollRailNav';
import { SectionHeader, type SectionHeaderProps } from './SectionHeader';

export type HorizontalScrollRailHeaderProps = HorizontalScrollRailNavProps &
  Pick<SectionHeaderProps, 'headingIcon' | 'subtitle' | 'titleStyle'> & {
    heading?: string;
    headerVariation?: SectionHeaderProps['variation'];
    withoutHeaderBorder?: boolean;
    /** Beside the heading or before the arrows. Without it the count is not shown. */
    countPosition?: 'left' | 'right';
    /** Below the header, in px. */
    headerBottomSpacing?: number;
  };

export function HorizontalScrollRailHeader({
  heading = '',
  headingIcon,
  subtitle,
  titleStyle,
  headerVariation,
  withoutHeaderBorder,
  count,
  countPosition,
  headerPalette,
  headerBottomSpacing = SIZES[4],
  ...nav
}: HorizontalScrollRailHeaderProps) {
  return (
    <View style={{ marginBottom: headerBottomSpacing }}>
      <SectionHeader
        {...{ heading, headingIcon, subtitle, titleStyle }}
        subtitleStyle={{ color: COLORS.CHARCOAL }}
        variation={headerVariation}
        withoutBorder={withoutHeaderBorder}
        palette={headerPalette}
        count={countPosition === 'left' ? count : 0}
      >
        <HorizontalScrollRailNav {...nav} headerPalette={headerPalette} count={countPosition === 'right' ? count : 0} />
      </SectionHeader>
    </View>
  );
}
