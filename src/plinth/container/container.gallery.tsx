/*
 * Shows the page column in several sizes and spacings, one specimen for each entry of `examples`.
 * Row, column and content have different backgrounds, so that the maximum width and the padding at
 * the sides can be seen.
 */
import { StyleSheet } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { Container, type ContainerProps } from './Container';

export const title = 'Container';

/**
 * Each entry also becomes its own label and React key, so no two may be equal. `removeSpacing`
 * drops the maximum width along with the padding.
 */
const examples: readonly ContainerProps[] = [
  { size: 'large' },
  { size: 'medium' },
  { size: 'medium', customSpacing: 0 },
  { size: 'medium', removeSpacing: true },
];

export default function ContainerGallery() {
  return (
    <Specimens title="Container">
      {examples.map((props) => (
        <Specimen key={JSON.stringify(props)} label={JSON.stringify(props)} isWide>
          <Container {...props} wrapperStyle={styles.row} style={styles.column}>
            <BodyText style={styles.content}>Roasted sweet potato, apples, wild rice, shredded kale</BodyText>
          </Container>
        </Specimen>
      ))}
    </Specimens>
  );
}

const styles = StyleSheet.create({
  row: { backgroundColor: COLORS.LINEN },
  column: { backgroundColor: COLORS.CUCUMBER },
  content: { backgroundColor: COLORS.WHITE },
});
