import { StyleSheet } from 'react-native';

import { Button } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

interface MenuMoreInfoButtonProps {
  label: string;
  onPress: () => void;
}

export function MenuMoreInfoButton({ label, onPress }: MenuMoreInfoButtonProps) {
  return (
    <Button palette="kaleLightest" size="large" onPress={onPress}>
      <BodyText sizeMatch={['18']} style={styles.label}>
        {label}
      </BodyText>
    </Button>
  );
}

const styles = StyleSheet.create({ label: { color: theme.colors.KALE } });
