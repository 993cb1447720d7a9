import { StyleSheet, View } from 'react-native';

import { PageWrapper } from '../page/PageWrapper';
import { useOnMount } from '../page/useOnMount';
import { SignedOutViewContent, type SignedOutViewContentProps } from './SignedOutViewContent';

export type SignedOutViewProps = SignedOutViewContentProps & { onMount?: () => void; withoutFooter?: boolean };

/** What a page for customers shows a guest. */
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

const styles = StyleSheet.create({ page: { flexGrow: 1 } });
