import { useIsFocused, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useHasLoggedOut } from '@/domain/session/authState';
import { useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { IllusStoreOpening } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { PageWrapper } from '../page/PageWrapper';
import { useHasBeen } from '../page/useHasBeen';
import { useOnMount } from '../page/useOnMount';

/** The account's pages for a guest. */
export function AccountSignedOutMessage(props: SignedOutViewProps) {
  useTrackSignedOutView();
  return <SignedOutView {...props} />;
}

/**
 * Reports that a guest sees the account: not a page that only lies below the visible one. After a sign-out, that has
 * already been reported.
 */
export function useTrackSignedOutView(): void {
  const isSeen = useHasBeen(useIsFocused());
  useTrackEventEffect({ name: 'account.logged_out_view', skip: useHasLoggedOut() || !isSeen });
}

type SignedOutViewProps = SignedOutViewContentProps & { onMount?: () => void; withoutFooter?: boolean };

/** The content that a guest sees on a page for customers. */
export function SignedOutView({ onMount, withoutFooter, ...content }: SignedOutViewProps) {
  useOnMount(onMount);

  return (
    <PageWrapper safeAreaEdges={['top']} withoutFooter={withoutFooter}>
      <View testID="signed-out-view" style={styles.page}>
        <SignedOutViewContent {...content} />
      </View>
    </PageWrapper>
  );
}

type SignedOutViewContentProps = {
  title?: string;
  /** The path of the screen that opens after the sign-in; the home screen by default. */
  redirectTo?: string;
  /** Is called before the sign-in opens, for example to close a dialog. */
  onJoinOrSignInaBtnPress?: () => void;
};

/** Invites a guest to sign in. */
export function SignedOutViewContent({ title, redirectTo, onJoinOrSignInaBtnPress }: SignedOutViewContentProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();

  const openSignIn = () => {
    onJoinOrSignInaBtnPress?.();
    router.navigate({ pathname: '/(auth)/join-or-sign-in', ...(redirectTo && { params: { redirect: redirectTo } }) });
  };

  return (
    <View style={styles.content}>
      <Image source={IllusStoreOpening} contentFit="contain" style={styles.picture} />
      <TitleText size={5} role="heading" aria-level={1} style={styles.title}>
        {title ?? formatMessage({ id: 'ZlUiuc', defaultMessage: 'Welcome to Ostrel' })}
      </TitleText>
      <View style={styles.row}>
        <Button size="large" onPress={openSignIn}>
          {formatMessage({ id: 'ccaXyV', defaultMessage: 'Join or sign in' })}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, justifyContent: 'center', gap: theme.spacing[6], padding: theme.spacing[4] },
  picture: { width: 240, height: 240, alignSelf: 'center' },
  title: { textAlign: 'center' },
  row: { width: '100%', maxWidth: 340, alignSelf: 'center' },
});
