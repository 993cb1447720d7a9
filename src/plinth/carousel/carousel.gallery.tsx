/*
 * Shows the carousel with different slide counts and settings, filled with sample dishes. Example
 * cuts the list to the wanted count and passes the other props to Carousel. Where the dots are
 * hidden, it adds its own Back and Next buttons, which turn the slides through the carousel's ref.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/text';

import { Button } from '../buttons/Button';
import { Specimen, Specimens } from '../gallery/Specimens';
import { Image } from '../images/Image';
import { pictureOf } from '../images/ImageSource';
import { TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { Carousel, type CarouselCommands, type CarouselProps } from './Carousel';

export const title = 'Carousel';

/**
 * The count of an Example can't usefully exceed this list, because slice stops at its end. Each
 * name also serves as the key, so it must be unique.
 */
const dishes = ['Copper Kettle', 'Harbor Rice', 'Good Neighbor', 'Night Market', 'Quiet Forest', 'Saffron Lane'];

function Example({ count, ...props }: { count: number } & Partial<CarouselProps>) {
  // Empty until the carousel has mounted, hence the optional calls in the buttons.
  const carousel = useRef<CarouselCommands>(null);
  return (
    <View style={styles.example}>
      <Carousel {...props} carouselRef={carousel} navControlAccessibilityLabel="Go to dish">
        {dishes.slice(0, count).map((dish) => (
          <View key={dish} style={styles.slide}>
            <Image source={pictureOf(slugify(dish))} style={styles.picture} />
            <TitleText sizeMatch={['24']}>{dish}</TitleText>
            <Button size="small">Add</Button>
          </View>
        ))}
      </Carousel>
      {props.hideDots && (
        <View style={styles.buttons}>
          <Button palette="muted" leftIcon="IconArrowLeft" onPress={() => carousel.current?.goToPrevSlide()}>
            Back
          </Button>
          <Button palette="muted" rightIcon="IconArrowRight" onPress={() => carousel.current?.goToNextSlide()}>
            Next
          </Button>
        </View>
      )}
    </View>
  );
}

/**
 * The counts are chosen by what they bring out: six slides exceed the limit for pressable dots,
 * and a single one is drawn without dots or swipe area. The first specimen has 16 px of padding on
 * each side and a gap of 8, so at a width of 358 its slides lie 358 - 40 = 318 px apart.
 */
export default function CarouselGallery() {
  return (
    <Specimens title="Swipe, or use the arrow keys">
      <Specimen label="neighbours in view">
        <Example count={4} gap={8} stagePadding={16} />
      </Specimen>
      <Specimen label="starts with the third, doesn't shrink">
        <Example count={3} initialSlideIndex={2} transitionEffect="none" layout="compact" />
      </Specimen>
      <Specimen label="many">
        <Example count={6} />
      </Specimen>
      <Specimen label="turned from outside">
        <Example count={3} hideDots />
      </Specimen>
      <Specimen label="one">
        <Example count={1} />
      </Specimen>
    </Specimens>
  );
}

const styles = StyleSheet.create({
  example: { width: 358, maxWidth: '100%' },
  slide: {
    alignItems: 'center',
    gap: SIZES[3],
    padding: SIZES[5],
    borderRadius: RADIUS.large,
    backgroundColor: COLORS.WHITE,
  },
  picture: { width: 200, height: 200 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: SIZES[4] },
});
