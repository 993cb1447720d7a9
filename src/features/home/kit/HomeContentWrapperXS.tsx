import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Container, type ContainerProps } from '@/plinth/container';
import { theme } from '@/plinth/theme';

const { 2: bottom, 3: belowNotch, 6: belowEdge } = theme.spacing;

/** The texts' column. Below a notch there is air already. */
export function HomeContentWrapperXS(props: ContainerProps) {
  const { top } = useSafeAreaInsets();
  return <Container {...props} style={{ paddingTop: top > 0 ? belowNotch : belowEdge, paddingBottom: bottom }} />;
}
