import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { ButtonBag } from '@/plinth/buttons';
import { theme, useResponsive } from '@/plinth/theme';

import { useBagCount } from '../bag-count/useBagCount';

type Props = {
  /** Without its text, the button is a round one. */
  showMessage?: boolean;
  /** Runs before the bag opens. */
  onPress?: () => void;
};

/** The way to the bag where no navigation bar shows it, as long as there is something in it. */
export function BagFloatingButton({ showMessage = true, onPress }: Props) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { isXS } = useResponsive().currentBreakpoint;
  const { bagCount } = useBagCount();
  if (!isXS) return null;

  const title = formatMessage({ id: 'ACXz3R', defaultMessage: 'View bag' });
  const openBag = () => {
    onPress?.();
    router.navigate('/bag');
  };

  return (
    <ButtonBag
      testID="bag.access"
      size="large"
      accessibilityLabel={`${title}, ${bagCount}`}
      bagCount={bagCount}
      onPress={openBag}
      {...(!showMessage && { style: styles.compact })}
    >
      {showMessage ? title : undefined}
    </ButtonBag>
  );
}

const styles = StyleSheet.create({
  compact: { width: 48, height: 48, paddingLeft: theme.spacing[2], paddingRight: theme.spacing[3] },
});
