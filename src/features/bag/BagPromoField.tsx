import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { Button } from '@/plinth/buttons';
import { TextFieldWithBackground } from '@/plinth/fields';
import { theme } from '@/plinth/theme';

interface BagPromoFieldProps {
  code: string;
  onChange: (code: string) => void;
  isLoading: boolean;
  isDisabled: boolean;
  onPress: (code: string) => void;
}

export function BagPromoField({ code, onChange, isLoading, isDisabled, onPress }: BagPromoFieldProps) {
  const { formatMessage } = useIntl();
  const prompt = formatMessage({ id: '5gBU0+', defaultMessage: 'Enter promo code' });
  const submit = () => {
    if (!isLoading && !isDisabled) onPress(code);
  };
  return (
    <View style={styles.row}>
      <TextFieldWithBackground
        value={code}
        onChangeText={onChange}
        onSubmitEditing={submit}
        disabled={isDisabled}
        placeholder={prompt}
        placeholderTextColor={theme.colors.CHARCOAL}
        accessibilityLabel={prompt}
        autoCapitalize="characters"
        autoCorrect={false}
        returnKeyType="done"
        hideNoticeSpace
        containerStyle={styles.field}
      />
      <Button
        size="large"
        disabled={isDisabled}
        isLoading={isLoading}
        accessibilityLabel={formatMessage({ id: '1iduKL', defaultMessage: 'Adds this promo code to your order' })}
        onPress={submit}
      >
        {formatMessage({ id: 'cAqtuw', defaultMessage: 'Add' })}
      </Button>
    </View>
  );
}

/** The frame around the bag's rewards and the field for a code. */
export function BagPromoRewardsContainer({ children }: { children: ReactNode }) {
  const { props } = useA11ySelector('bag.rewards.container');
  return (
    <View {...props} style={styles.container}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] },
  field: { flex: 1 },
  container: {
    gap: theme.spacing[4],
    marginHorizontal: -theme.spacing[4],
    paddingHorizontal: theme.spacing[4],
    paddingVertical: theme.spacing[6],
    borderBottomWidth: theme.spacing[2],
    borderBottomColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
});
