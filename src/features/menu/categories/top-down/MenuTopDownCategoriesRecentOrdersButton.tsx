import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { Button, type ButtonProps } from '@/plinth/buttons';

export function MenuTopDownCategoriesRecentOrdersButton({ style, ...props }: Omit<ButtonProps, 'children'>) {
  const { formatMessage } = useIntl();
  const label = { id: 'XwJ0Hi', defaultMessage: 'Navigate to "Recent orders + favorites"' };
  return (
    <Button
      palette="kaleLightest"
      size="medium"
      accessibilityLabel={formatMessage(label)}
      {...props}
      style={[styles.middle, style]}
    >
      {formatMessage({ id: 'QGbSWw', defaultMessage: 'Recent orders + favorites' })}
    </Button>
  );
}

const styles = StyleSheet.create({ middle: { alignSelf: 'center' } });
