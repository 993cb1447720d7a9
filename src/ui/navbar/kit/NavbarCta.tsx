import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

export type NavbarCtaProps = {
  testID: string;
  'aria-label': string;
  onPress: () => void;
};

type Props = NavbarCtaProps & { children: (state: { hovered?: boolean }) => ReactNode };

/** With this distance, an icon of 24 px takes touches like one of 44 px. */
const REACH = 10;

/** One destination of the bar. It takes touches all around itself without moving its neighbours. */
export function NavbarCta({ children, ...props }: Props) {
  return (
    <Pressable {...props} role="button" style={[styles.target, focusRing]}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: { padding: REACH, margin: -REACH, alignItems: 'center', borderRadius: theme.radius.medium },
});
