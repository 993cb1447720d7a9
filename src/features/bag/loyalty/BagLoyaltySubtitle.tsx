import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/** The text under the header, when there is no row of rewards that has it as a heading. */
export function BagLoyaltySubtitle({ subtitle }: { subtitle: string }) {
  return (
    <BodyText sizeMatch={['14']} style={{ color: theme.colors.CHARCOAL }}>
      {subtitle}
    </BodyText>
  );
}
