import { StyleSheet } from 'react-native';

import { useIsLoggingIn } from '@/domain/session/authState';
import { Container } from '@/plinth/container';
import { theme } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { AccountMenu } from './AccountMenu';

/** What the account's tab opens with. */
export function AccountScreen() {
  if (useIsLoggingIn()) return <LoadingAnimation />;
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
