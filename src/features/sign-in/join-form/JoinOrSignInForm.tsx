import { StyleSheet, View } from 'react-native';

import { JoinForm } from './JoinForm';
import type { JoinValues } from './useSubmitJoinForm';

type Props = {
  /** As the identity provider confirmed it. */
  email?: string;
  isLoading: boolean;
  onSubmit: (values: JoinValues) => void;
  onSignInUsingDifferentAccount: () => void;
};

/** The join form as the last step of a sign-in. */
export function JoinOrSignInForm({ email, isLoading, onSubmit, onSignInUsingDifferentAccount }: Props) {
  return (
    <View style={styles.view}>
      <JoinForm
        predefinedEmail={email}
        isLoading={isLoading}
        onPressJoin={onSubmit}
        onPressUseDifferentAccount={onSignInUsingDifferentAccount}
      />
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
