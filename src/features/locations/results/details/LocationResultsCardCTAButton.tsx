/*
 * Gives the ways to reach a location one common look: a small secondary button with an icon before
 * its label.
 */
import { Button } from '@/plinth/buttons';
import type { IconName } from '@/plinth/icons';

export interface LocationResultsCardCTAButtonProps {
  label: string;
  iconName: IconName;
  onPress: () => void;
}

export function LocationResultsCardCTAButton({ label, iconName, onPress }: LocationResultsCardCTAButtonProps) {
  return (
    <Button size="small" palette="secondary" leftIcon={iconName} onPress={onPress}>
      {label}
    </Button>
  );
}
