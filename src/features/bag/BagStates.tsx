import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useReturn } from '@/device/useReturn';
import { Button } from '@/plinth/buttons';
import { IllusEmployeeBag, IllusEmpty_1 } from '@/plinth/illustrations';
import { FadeView, Image } from '@/plinth/images';
import { LoadingAnimation } from '@/plinth/loading';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

export function BagEmptyState({ onViewMenu }: { onViewMenu: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.notice}>
      <Image source={IllusEmployeeBag} alt="" contentFit="contain" style={styles.picture} />
      <DisplayText sizeMatch={['32']} style={styles.text}>
        {formatMessage({ id: 'y7nR7t', defaultMessage: 'Fill up your bag with the good stuff' })}
      </DisplayText>
      <Button size="large" onPress={() => onViewMenu()}>
        {formatMessage({ id: '8VIF3z', defaultMessage: 'View menu' })}
      </Button>
    </View>
  );
}

/** Is shown when the bag couldn't be read. The app tries again when the guest comes back or is online again. */
export function BagLoadFailure({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  useReturn(onRetry);
  return (
    <View style={styles.notice}>
      <Image source={IllusEmpty_1} alt="" contentFit="contain" style={styles.picture} />
      <BodyText sizeMatch={['24']} style={styles.text}>
        {formatMessage({
          id: 'bag.loadFailure',
          defaultMessage: "We can't reach your bag right now. Everything in it is safe.",
        })}
      </BodyText>
      <Button size="large" onPress={() => onRetry()}>
        {formatMessage({ id: 'bag.loadFailureRetry', defaultMessage: 'Try again' })}
      </Button>
    </View>
  );
}

interface BagLoadingStateProps {
  title?: string;
  body?: string;
  /** The label of the button that cancels a long wait. */
  cta?: string;
  isLoading: boolean;
  onPress: () => void;
}

export function BagLoadingState({ title, body, cta, isLoading, onPress }: BagLoadingStateProps) {
  return (
    <View style={styles.loading}>
      <View role="status" aria-live="polite" style={styles.middle}>
        {/* No message of the brand opens while something is busy. */}
        <View aria-busy style={styles.mark}>
          <LoadingAnimation testID="bag-loading-state" />
        </View>
        {title ? (
          <BodyText sizeMatch={['24']} style={[styles.text, styles.title]}>
            {title}
          </BodyText>
        ) : null}
        {body ? (
          <BodyText sizeMatch={['16']} style={styles.text}>
            {body}
          </BodyText>
        ) : null}
      </View>
      {cta ? (
        <Button size="large-wide" palette="kaleLightest" isLoading={isLoading} onPress={() => onPress()}>
          {cta}
        </Button>
      ) : null}
    </View>
  );
}

/** A veil over the bag while the bag is changing. The guest can still scroll below it. */
export function BagLoadingOpacity({ isLoading }: { isLoading: boolean }) {
  return <FadeView show={isLoading} style={styles.veil} />;
}

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing[6],
    paddingHorizontal: theme.spacing[12],
    paddingBottom: theme.spacing[18],
  },
  // On a turned phone, it leaves its space to the button.
  picture: { flexShrink: 1, width: 242, height: 242 },
  text: { textAlign: 'center' },
  title: { color: theme.colors.KALE },
  loading: { flex: 1, justifyContent: 'space-between', padding: theme.spacing[6] },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing[4] },
  mark: { height: 200 },
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.LIGHTEST,
    pointerEvents: 'none',
  },
});
