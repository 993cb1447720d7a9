/*
 * Draws an icon button of equal width and height, whose palette and measures are fixed, while the
 * caller chooses icon, color, label and handler.
 */
import { IconLink, type IconName } from '@/plinth/icons';
import { theme } from '@/plinth/theme';

type Props = { accessibilityLabel: string; iconName: IconName; color: string; onPress: () => void };

const { 8: iconSize, 12: size } = theme.spacing;

/** A round button on the picture. */
export function HomeHeroCta({ iconName, ...props }: Props) {
  return <IconLink {...props} name={iconName} palette="cream" iconSize={iconSize} width={size} height={size} />;
}
