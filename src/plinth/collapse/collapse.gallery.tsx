/*
 * Shows the collapsible and its caret in the gallery. The first group opens the details in three
 * ways: by the ready-made summary, by a bare summary container and by a button. The second group
 * shows the caret alone, collapsed, expanded, and with a colour and stroke of its own.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { CollapseIndicatorIcon } from './CollapseIndicatorIcon';
import { Collapsible } from './Collapsible';

export const title = 'Collapse';

const buttonLabel = 'View details';
const answer =
  'You earn points with every order, in the app and in our restaurants. They turn into rewards as soon as you have enough of them.';

export default function CollapseGallery() {
  // The second example uses `Summary.Container`, because `Summary` would add a caret of its own
  // and put all children into one column. In the third, the details stand before the button, so
  // the text opens above it.
  return (
    <>
      <Specimens title="Collapsible">
        <Specimen label="summary with its caret" isWide>
          <Collapsible>
            <Collapsible.Summary>
              <BodyText size={2}>How do I earn points?</BodyText>
            </Collapsible.Summary>
            <Collapsible.Details style={styles.details}>
              <BodyText>{answer}</BodyText>
            </Collapsible.Details>
          </Collapsible>
        </Specimen>
        <Specimen label="summary that places the caret itself" isWide>
          <Collapsible>
            <Collapsible.Summary.Container style={styles.card} expandedStyle={styles.openCard}>
              <BodyText style={styles.grow}>Three benefits in bloom</BodyText>
              <Collapsible.Icon iconName="IconCaretDown" iconStrokeWidth={1.5} style={styles.centred} />
            </Collapsible.Summary.Container>
            <Collapsible.Details style={styles.details}>
              <BodyText>A free side every month, early access to seasonal bowls and a birthday treat.</BodyText>
            </Collapsible.Details>
          </Collapsible>
        </Specimen>
        <Specimen label="opened by a button" isWide>
          <Collapsible>
            <Collapsible.Details>
              <BodyText>$5.00 from a gift card, $2.50 for your trouble on Monday.</BodyText>
            </Collapsible.Details>
            <Collapsible.Button palette="secondary" containerProps={styles.button}>
              {buttonLabel}
            </Collapsible.Button>
          </Collapsible>
        </Specimen>
      </Specimens>
      <Specimens title="Caret">
        <Specimen label="collapsed">
          <CollapseIndicatorIcon collapsed />
        </Specimen>
        <Specimen label="expanded">
          <CollapseIndicatorIcon />
        </Specimen>
        <Specimen label="bold, in colour">
          <View>
            <CollapseIndicatorIcon collapsed iconColor={COLORS.CAUTION} iconStrokeWidth={2} />
          </View>
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * `openCard` is laid over `card` while the details are open: it squares the two lower corners and
 * leaves the upper ones round. The space above the text is a padding, as that is part of the
 * height the details measure; a margin would not be counted.
 */
const styles = StyleSheet.create({
  details: { paddingTop: SIZES[2] },
  card: { padding: SIZES[4], borderWidth: 1, borderColor: COLORS.GRAY, borderRadius: RADIUS.medium },
  openCard: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  grow: { flex: 1 },
  centred: { alignSelf: 'center' },
  button: { alignItems: 'center', paddingTop: SIZES[4] },
});
