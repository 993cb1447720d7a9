/*
 * Shows the picture components side by side: drawn from each service, while loading or failing, in
 * a fixed shape and fading. The samples come from the sandbox through pictureOf, so the page needs
 * that server to show more than covers and defaults. Apart from the switch for the fading text,
 * the page keeps no state of its own.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { AspectRatioImage, AspectRatioImageBackground } from './AspectRatioImage';
import { BrandIcon } from './BrandIcon';
import { ContentfulImage } from './ContentfulImage';
import { FadeView } from './FadeView';
import { CloudinaryImage, FallbackImage } from './FallbackImage';
import { Image } from './Image';
import { pictureOf } from './ImageSource';

export const title = 'Images';

/**
 * Built when the module loads, so the endpoint setting must be a valid address by then, or the
 * import throws. These addresses have no upload path, so getCloudinaryUrl adds only a width to
 * them and no steps.
 */
const bowl = pictureOf('orchard-frost');
const plate = pictureOf('hearthside-steak-plate');

export default function ImagesGallery() {
  // Drives only the fading specimen; the button flips it.
  const [isShown, setIsShown] = useState(true);
  // The loading specimen relies on its null source: in the browser no img is mounted for it, so no
  // event comes to lift the cover. The failing ones rely on the sandbox having no picture called
  // sold-out. Pictures with a skeleton stand in a View of their own, because the skeleton's box
  // takes its full size from its parent.
  return (
    <>
      <Specimens title="From the services">
        <Specimen label="image service, 240 wide">
          <CloudinaryImage baseUrl={bowl} config={{ width: 240 }} alt="Orchard frost" style={styles.dish} />
        </Specimen>
        <Specimen label="content service, covers its box">
          <ContentfulImage baseUrl={plate} options={{ w: 160, h: 240 }} alt="Steak plate" style={styles.tall} />
        </Specimen>
        <Specimen label="in one colour">
          <Image source={bowl} tintColor={COLORS.AVOCADO} contentFit="contain" alt="Bowl" style={styles.small} />
        </Specimen>
        <Specimen label="in place of an icon">
          <BrandIcon src={bowl} alt="Bowl" />
        </Specimen>
      </Specimens>
      <Specimens title="While it loads, and if it doesn't">
        <Specimen label="loading">
          <View style={styles.small}>
            <Image source={null} withLoadingSkeleton style={[styles.small, styles.round]} />
          </View>
        </Specimen>
        <Specimen label="loaded">
          <View style={styles.small}>
            <Image source={bowl} withLoadingSkeleton alt="Orchard frost" style={[styles.small, styles.round]} />
          </View>
        </Specimen>
        <Specimen label="failed, with a default">
          <FallbackImage baseUrl={pictureOf('sold-out')} defaultImage={plate} alt="Steak plate" style={styles.small} />
        </Specimen>
        <Specimen label="failed, without one">
          <Image source={pictureOf('sold-out')} alt="Sold out" style={[styles.small, styles.ground]} />
        </Specimen>
      </Specimens>
      <Specimens title="In a given shape">
        <Specimen label="3 to 4, at the width it is given">
          <View style={styles.card}>
            <AspectRatioImage
              source={plate}
              aspectRatioX={3}
              aspectRatioY={4}
              borderRadius={RADIUS.xlarge}
              aria-label="Steak plate"
              containerStyle={styles.ground}
            />
          </View>
        </Specimen>
        <Specimen label="behind other things">
          <View style={styles.tall}>
            <AspectRatioImageBackground source={bowl}>
              <BodyText style={styles.caption}>Winter menu</BodyText>
            </AspectRatioImageBackground>
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Fading">
        <Specimen label="takes no room once it is gone">
          <Button size="small" palette="muted" onPress={() => setIsShown(!isShown)}>
            {isShown ? 'Hide' : 'Show'}
          </Button>
          <FadeView show={isShown}>
            <BodyText>Back in season</BodyText>
          </FadeView>
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * Keep dish and tall in step with the sizes requested above: 240 wide, and 160 by 240. The card
 * sets only a width, as the height follows from the ratio: 200 wide at 3 to 4 is about 267 high.
 */
const styles = StyleSheet.create({
  dish: { width: 240, height: 240 },
  tall: { width: 160, height: 240 },
  small: { width: 120, height: 120 },
  card: { width: 200 },
  round: { borderRadius: RADIUS.large },
  ground: { backgroundColor: COLORS.WHITE },
  caption: { alignSelf: 'flex-start', margin: SIZES[2], padding: SIZES[2], backgroundColor: COLORS.WHITE },
});
