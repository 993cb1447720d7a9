/*
 * Shows a card's name with its balance in larger type below, both centred.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { TitleText } from '../../text/TitleText';
import { SIZES } from '../../theme/sizes';

export type ScanCardBalanceProps = {
  cardName: string;
  /** As it is to be shown. */
  balance: string;
};

/**
 * The balance is printed as it comes; the currency sign and decimals must already be in the text.
 */
export function ScanCardBalance({ cardName, balance }: ScanCardBalanceProps) {
  return (
    <View style={styles.block}>
      <BodyText sizeMatch={['24']} style={styles.name}>
        {cardName}
      </BodyText>
      <TitleText sizeMatch={['40']} style={styles.balance}>
        {balance}
      </TitleText>
    </View>
  );
}

/**
 * The space lies below the block, so the next part needs no margin for it.
 */
const styles = StyleSheet.create({
  block: { marginBottom: SIZES[12] },
  name: { marginBottom: SIZES[3], textAlign: 'center' },
  balance: { textAlign: 'center' },
});
