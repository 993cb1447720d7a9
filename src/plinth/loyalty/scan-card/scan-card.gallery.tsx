/*
 * Shows the scan card in three typical uses, each put together from the same parts in a different
 * order or choice. The first has a code and a button, which split the free height between them.
 * The second has a button alone and the third a code alone, so there a single part takes all of
 * it.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../../gallery/Specimens';
import IllusCredit_2 from '../../illustrations/pictures/Illus-Credit_2.png';
import { ScanCard } from './ScanCard';

export const title = 'Scan card';

/**
 * On the olive premium ground, the title and the text each name a palette of their own, because
 * the container passes none down.
 */
export default function ScanCardGallery() {
  return (
    <Specimens title="Scan card">
      <Specimen label="a balance to pay with">
        <View style={styles.place}>
          <ScanCard.Container>
            <ScanCard.CardBalance cardName="Gift card" balance="$35.00" />
            <ScanCard.QrCode value="ostrel:5512" />
            <ScanCard.Cta onPress={() => {}}>Add to wallet</ScanCard.Cta>
          </ScanCard.Container>
        </View>
      </Specimen>
      <Specimen label="nothing to scan yet">
        <View style={styles.place}>
          <ScanCard.Container palette="cucumber">
            <ScanCard.Title>Pay in our restaurants</ScanCard.Title>
            <ScanCard.Illustration source={IllusCredit_2} />
            <ScanCard.Text>Add a card once, then show your code at the counter.</ScanCard.Text>
            <ScanCard.Cta onPress={() => {}}>Add a card</ScanCard.Cta>
          </ScanCard.Container>
        </View>
      </Specimen>
      <Specimen label="premium">
        <View style={styles.place}>
          <ScanCard.Container palette="premium">
            <ScanCard.Title palette="oatmeal">Scan to earn points</ScanCard.Title>
            <ScanCard.Text palette="neutral">Show this code before you pay.</ScanCard.Text>
            <ScanCard.QrCode value="ostrel:7" />
          </ScanCard.Container>
        </View>
      </Specimen>
    </Specimens>
  );
}

/**
 * The minimum height leaves the cards taller than their content; without it, the automatic margins
 * would have no free height to show.
 */
const styles = StyleSheet.create({ place: { width: 326, minHeight: 520 } });
