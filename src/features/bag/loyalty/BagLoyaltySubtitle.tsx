import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/** Stands under the header, where no row of rewards has it as its heading. */
export function BagLoyaltySubtitle({ subtitle }: { subtitle: string }) {
  return (
    <BodyText sizeMatch={['14']} style={{ color: theme.colors.CHARCOAL }}>
      {subtitle}
    </BodyText>
  );
}
