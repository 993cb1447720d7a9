import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BodyText } from '../../../text/BodyText';
import { COLORS } from '../../../theme/colors';
import { SIZES } from '../../../theme/sizes';

export type ProgressLabelAlignment = 'right-center' | 'right';

export type LoyaltyOfferCardProgressNodeLabelProps = {
  /** "right-center" stands in the middle under the segment's right end, "right" ends there. */
  alignment: ProgressLabelAlignment;
  children: ReactNode;
};

const WIDTH = SIZES[20];

export function LoyaltyOfferCardProgressNodeLabel({ alignment, children }: LoyaltyOfferCardProgressNodeLabelProps) {
  return (
    <BodyText
      sizeMatch={['12']}
      numberOfLines={1}
      style={[styles.label, alignment === 'right-center' && styles.centred]}
    >
      {children}
    </BodyText>
  );
}

const styles = StyleSheet.create({
  // A segment may be narrower than its label.
  label: { alignSelf: 'flex-end', width: WIDTH, marginTop: SIZES[1], textAlign: 'right', color: COLORS.CREAM },
  centred: { marginRight: -WIDTH / 2, textAlign: 'center' },
});
