import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Container, type ContainerProps } from '@/plinth/container';
import { theme } from '@/plinth/theme';

/** Below a notch, the texts need a little more air than below a straight edge. */
export function HomeContentWrapperXS(props: ContainerProps) {
  const { top } = useSafeAreaInsets();
  const paddingTop = theme.spacing[6] + Math.min(top, theme.spacing[3]);
  return <Container {...props} style={{ paddingTop, paddingBottom: theme.spacing[2] }} />;
}
