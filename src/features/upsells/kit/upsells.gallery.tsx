import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { noop } from '@/common/functions/functions';
import { Specimen, Specimens } from '@/plinth/gallery/Specimens';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { UpsellActionButton, UpsellCustomCategoryImage, UpsellOptionsHeader, UpsellSeeMore } from './upsellParts';

export const title = 'Extras: parts in reserve';

const texts = { heading: 'Drinks', note: 'for your bowl' };
const extras = ['Cucumber Mint Water', 'Hibiscus Iced Tea', 'Ginger Lemonade', 'Sparkling Grapefruit'];

export default function UpsellsGallery() {
  const [count, setCount] = useState(2);
  return (
    <Specimens title="Around a list of extras">
      <Specimen label="UpsellOptionsHeader, UpsellSeeMore" isWide>
        <View style={styles.column}>
          <UpsellOptionsHeader size="md">
            <DisplayText sizeMatch={['24']}>{texts.heading}</DisplayText>
            <BodyText>{texts.note}</BodyText>
          </UpsellOptionsHeader>
          {extras.slice(0, count).map((name) => (
            <BodyText key={name} sizeMatch={['18']} style={styles.extra}>
              {name}
            </BodyText>
          ))}
          {count < extras.length && <UpsellSeeMore onPress={() => setCount(extras.length)} />}
        </View>
      </Specimen>
      <Specimen label="UpsellActionButton">
        <View style={styles.column}>
          <UpsellActionButton variant="continue" palette="primary" onPress={noop} />
          <UpsellActionButton onPress={noop} />
        </View>
      </Specimen>
      <Specimen label="UpsellCustomCategoryImage">
        <UpsellCustomCategoryImage lineItemName="Your Bowl" />
      </Specimen>
    </Specimens>
  );
}

const styles = StyleSheet.create({
  column: { width: 420, maxWidth: '100%', gap: theme.spacing[2] },
  extra: { paddingVertical: theme.spacing[2] },
});
