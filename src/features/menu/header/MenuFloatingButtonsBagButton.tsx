import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { BagIcon, type ButtonProps } from '@/plinth/buttons';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';

export type MenuFloatingButtonsBagButtonProps = Omit<ButtonProps, 'children' | 'rightElement'> & {
  lineItemsCount: number;
};

/** The way to the bag from a phone's menu. */
export function MenuFloatingButtonsBagButton({ lineItemsCount, ...props }: MenuFloatingButtonsBagButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <FloatingButtons.Container anchor="full" style={styles.container}>
      <FloatingButtons.Default size="large" {...props} rightElement={() => <BagIcon bagCount={lineItemsCount} />}>
        {formatMessage({ id: 'CAWyZe', defaultMessage: 'View bag' })}
      </FloatingButtons.Default>
    </FloatingButtons.Container>
  );
}

const styles = StyleSheet.create({ container: { alignItems: 'flex-end' } });
