import { IconLink, type IconName } from '@/plinth/icons';
import { theme } from '@/plinth/theme';

type Props = { accessibilityLabel: string; iconName: IconName; iconSize?: number; color: string; onPress: () => void };

const SIZE = theme.spacing[12];

/** A round button on the picture. */
export function HomeHeroCta({ iconName, iconSize = 32, ...props }: Props) {
  return <IconLink {...props} name={iconName} palette="cream" iconSize={iconSize} width={SIZE} height={SIZE} />;
}
