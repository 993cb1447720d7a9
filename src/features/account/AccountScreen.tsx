import { StyleSheet, View } from 'react-native';

import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { Container } from '@/plinth/container';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { useHasBeen } from '@/ui/page/useHasBeen';

import { AccountMenu } from './AccountMenu';
import { useSignOutEverywhere } from './AccountMenuSignOutItem';
import { ProfileScreen } from './profile/ProfileScreen';

/** The first screen of the account tab: on phones the menu, and on wider screens the first page beside the menu. */
export function AccountScreen() {
  const { isXS } = useResponsive().currentBreakpoint;
  const isLoggedIn = useIsLoggedIn();
  const isProfileShown = isLoggedIn && !isXS;
  const wasProfileShown = useHasBeen(isProfileShown);
  const { signOutDialog, ...signOut } = useSignOutEverywhere();
  if (useIsLoggingIn()) return <LoadingAnimation />;
  return (
    <>
      {/* While the menu shows on a turned phone, the profile keeps what was typed. */}
      {isLoggedIn && wasProfileShown && (
        <View style={isProfileShown ? styles.profile : styles.hidden}>
          <ProfileScreen />
        </View>
      )}
      {!isProfileShown && (
        <PageWrapper safeAreaEdges={['top']} style={styles.ground}>
          <Container size="medium" style={styles.menu}>
            <AccountMenu {...signOut} />
          </Container>
        </PageWrapper>
      )}
      {signOutDialog}
    </>
  );
}

const styles = StyleSheet.create({
  profile: { flex: 1 },
  hidden: { display: 'none' },
  ground: { backgroundColor: theme.colors.APP_BACKGROUND },
  menu: { paddingVertical: theme.spacing[8] },
});
