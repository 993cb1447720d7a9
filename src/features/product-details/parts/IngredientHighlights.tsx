/*
 * Draws a list of ingredients, each with a round picture, a name and small tags for its
 * highlights. The screen width turns the layout around twice: wide screens put the ingredients in
 * a wrapping row with the picture above the texts, while narrower ones stack them with the picture
 * beside the texts. Both the requested picture and the drawn one take their size from the same
 * constant.
 */
import { StyleSheet, View } from 'react-native';

import { ContentfulImage } from '@/plinth/images';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import type { IngredientHighlight } from '../data/useProductDetailsContent';

interface IngredientHighlightsProps {
  /**
   * Entries may be incomplete: a missing name becomes an empty text, missing highlights give no
   * tags, and without a file URL the picture is left out. The name is also the React key, so names
   * must differ within one list, as must the highlights of one ingredient.
   */
  ingredients: readonly Partial<IngredientHighlight>[];
}

/** The dish's best ingredients: side by side where there is room, else below each other. */
export function IngredientHighlights({ ingredients }: IngredientHighlightsProps) {
  const { match, minWidth } = useResponsive();
  const { isLG } = minWidth;
  return (
    <View role="list" style={[styles.list, isLG && styles.wideList]}>
      {ingredients.map(({ name = '', image, highlights = [] }) => (
        <View key={name} role="listitem" style={[styles.ingredient, !isLG && styles.row]}>
          {image?.fields.file?.url ? (
            <ContentfulImage baseUrl={image.fields.file.url} options={pictureSize} alt={name} style={styles.picture} />
          ) : null}
          <View style={[styles.texts, match([null, styles.narrowTexts])]}>
            <BodyText sizeMatch={['18']} style={styles.text}>
              {name}
            </BodyText>
            <View style={styles.tags}>
              {highlights.map((highlight) => (
                <View key={highlight} style={styles.tag}>
                  <BodyText sizeMatch={['12']} maxFontSizeMultiplier={1.2} style={styles.text}>
                    {highlight}
                  </BodyText>
                </View>
              ))}
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * As the border radius too, this is more than half the side (66.5), which makes the square a
 * circle.
 */
const SIZE = 133;

const pictureSize = { w: SIZE, h: SIZE, fit: 'fill' } as const;

/**
 * The picture keeps its fixed size while the texts may shrink, so a long name wraps beside it.
 */
const styles = StyleSheet.create({
  list: { alignItems: 'flex-start', gap: theme.spacing[10] },
  wideList: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[15] },
  ingredient: { maxWidth: '100%', gap: theme.spacing[4] },
  row: { flexDirection: 'row' },
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE, borderWidth: 1, borderColor: theme.colors.KALE },
  texts: { flexShrink: 1, gap: theme.spacing[4] },
  narrowTexts: { maxWidth: 200 },
  text: { color: theme.colors.KALE },
  tags: { alignItems: 'flex-start', gap: theme.spacing[2] },
  tag: {
    paddingVertical: theme.spacing[1],
    paddingHorizontal: theme.spacing[2],
    borderRadius: theme.radius.xlarge,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
});
