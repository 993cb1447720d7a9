import { useIntl } from 'react-intl';

import { webOnlyProps } from '@/device/platform/platform';
import { useLoyaltyAvailablePoints, useLoyaltyPremiumStatus } from '@/domain/loyalty/loyaltyProfile';
import { Icon } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';

interface HomeLoyaltyButtonProps {
  /** The label for a guest, and for a customer without points. */
  fallbackMessage: string;
  onPress: () => void;
}

/** The button to the rewards, with the customer's points. */
export function HomeLoyaltyButton({ fallbackMessage, onPress }: HomeLoyaltyButtonProps) {
  const { formatMessage, formatNumber } = useIntl();
  const { isPremium } = useLoyaltyPremiumStatus();
  const points = useLoyaltyAvailablePoints() ?? 0;
  const text =
    points > 0
      ? formatMessage({ id: 'PBE9NK', defaultMessage: '{points} points' }, { points: formatNumber(points) })
      : fallbackMessage;

  return (
    <FloatingButtons.Default
      palette="oatmeal"
      size="large"
      role="link"
      accessibilityLabel={formatMessage({ id: 'home.loyalty.label', defaultMessage: 'Loyalty home page' })}
      onPress={onPress}
      style={{ paddingHorizontal: theme.spacing[3] }}
      // The badge keeps its own colors, unlike other buttons' icons. So it can't be passed as an icon's name.
      rightElement={() => (
        <>
          <Icon
            name={isPremium ? 'IconOtRewardBlackFill' : 'IconOtRewardSweetCornBlackOutline'}
            width={32}
            height={32}
            // With forced colors, `public/index.html` gives an icon a single one. That would hide the letters on yellow.
            {...webOnlyProps({ 'data-picture': isPremium ? undefined : true })}
          />
          <BodyText sizeMatch={['16']} bold style={{ flexShrink: 1, marginLeft: theme.spacing[2] }}>
            {text}
          </BodyText>
        </>
      )}
    />
  );
}
