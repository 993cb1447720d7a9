import { StyleSheet } from 'react-native';

import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { Container } from '@/plinth/container';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { AccountMenu } from './AccountMenu';
import { ProfileScreen } from './profile/ProfileScreen';

/** The first screen of the account tab: on phones the menu, and on wider screens the first page beside the menu. */
export function AccountScreen() {
  const { isXS } = useResponsive().currentBreakpoint;
  const isLoggedIn = useIsLoggedIn();
  if (useIsLoggingIn()) return <LoadingAnimation />;
  if (isLoggedIn && !isXS) return <ProfileScreen />;
  return (
    <PageWrapper safeAreaEdges={['top']} style={styles.ground}>
      <Container size="medium" style={styles.menu}>
        <AccountMenu />
      </Container>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: theme.colors.APP_BACKGROUND },
  menu: { paddingVertical: theme.spacing[8] },
});
