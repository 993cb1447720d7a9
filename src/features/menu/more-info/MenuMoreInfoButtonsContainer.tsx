import { HStack, type HStackProps } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

export function MenuMoreInfoButtonsContainer(props: HStackProps) {
  return <HStack itemsPerRow={2} gap={theme.spacing[4]} {...props} />;
}
