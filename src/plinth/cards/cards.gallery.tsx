/*
 * Shows one sample card in the states that a card can be given: pressable, selected, disabled,
 * plain, lively under the pointer, and recoloured. DishCard supplies the same picture and text
 * each time, so the specimens differ only in the props that they pass on to Card. CardsGallery
 * holds the one selected flag, and a press on a card comes back to it through the shared press
 * handler.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { Image } from '../images/Image';
import { pictureOf } from '../images/ImageSource';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { Card, type CardProps } from './Card';

export const title = 'Cards';

function DishCard(props: CardProps & { color?: string }) {
  // The text takes color, so it is split off here and the rest goes to Card. Card's style is set
  // after the spread, so a style passed in by a specimen has no effect.
  const { color, ...card } = props;
  return (
    <View style={styles.place}>
      <Card {...card} style={styles.card}>
        <Image source={pictureOf('copper-kettle')} alt="" style={styles.picture} />
        <BodyText size={4} style={color ? { color } : undefined}>
          Copper Kettle
        </BodyText>
      </Card>
    </View>
  );
}

export default function CardsGallery() {
  // The first and the last specimen read this same flag, so a press on either changes both. The
  // "selected" card stays selected whatever the flag says.
  const [isSelected, setIsSelected] = useState(false);
  const press = () => setIsSelected(!isSelected);
  return (
    <Specimens title="Card">
      <Specimen label="press it">
        <DishCard onPress={press} isSelected={isSelected} accessibilityLabel="Copper Kettle" />
      </Specimen>
      <Specimen label="selected">
        <DishCard onPress={press} isSelected />
      </Specimen>
      <Specimen label="disabled">
        <DishCard onPress={press} disabled />
      </Specimen>
      <Specimen label="only a ground">
        <DishCard />
      </Specimen>
      <Specimen label="answers to the pointer">
        <DishCard hasHoverState />
      </Specimen>
      <Specimen label="with colours of its own">
        <DishCard
          onPress={press}
          isSelected={isSelected}
          color={COLORS.LIME}
          backgroundColor={COLORS.KALE}
          backgroundColorHover={COLORS.KALE_HOVER}
          selectedBackgroundColor={COLORS.KALE}
          selectedBackgroundColorHover={COLORS.KALE_HOVER}
          selectedBorderColor={COLORS.LIME}
        />
      </Specimen>
    </Specimens>
  );
}

const styles = StyleSheet.create({
  place: { width: 160 },
  card: { gap: SIZES[2], padding: SIZES[3] },
  picture: { width: '100%', aspectRatio: 1 },
});
