/*
 * Shows the dish page's label as a specimen in the gallery.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '@/plinth/gallery/Specimens';
import { theme } from '@/plinth/theme';

import { ProductDetailsLabel } from './parts/texts';

export const title = 'Dish pages: parts in reserve';

export default function ProductDetailsGallery() {
  return (
    <Specimens title="On a dark ground">
      <Specimen label="ProductDetailsLabel">
        <View style={styles.ground}>
          <ProductDetailsLabel>Seasonal</ProductDetailsLabel>
        </View>
      </Specimen>
    </Specimens>
  );
}

/**
 * The label has white text on a see-through white ground, so it needs something dark behind it to
 * be readable.
 */
const styles = StyleSheet.create({ ground: { padding: theme.spacing[6], backgroundColor: theme.colors.KALE } });
