import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { Icon } from '../icons/Icon';
import { BodyText } from '../text/texts';
import { SIZES } from '../theme/sizes';
import { WithTooltip, type WithTooltipProps } from './WithTooltip';

export const title = 'Tooltips';

const examples: readonly (WithTooltipProps & { label: string })[] = [
  { label: 'top', placement: 'top', text: 'Taxes follow the address of the restaurant.' },
  { label: 'right', placement: 'right', text: 'Covers the courier and the packaging.' },
  { label: 'bottom', placement: 'bottom', text: 'Contains tree nuts' },
  { label: 'left', placement: 'left', text: 'Your dietary preferences leave out: dairy, shellfish.' },
  { label: 'goes by itself after 3 s', autoDismissTimeout: 3000, text: 'Saved' },
];

export default function TooltipsGallery() {
  return (
    <Specimens title="Press the icon">
      {examples.map(({ label, ...props }) => (
        <Specimen key={label} label={label}>
          <View style={styles.row}>
            <BodyText>Service fee</BodyText>
            <WithTooltip toggleAccessibilityLabel={`About the service fee, ${label}`} {...props}>
              <Icon name="IconInfo" width={SIZES[5]} height={SIZES[5]} />
            </WithTooltip>
          </View>
        </Specimen>
      ))}
    </Specimens>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SIZES[2], minWidth: 200, paddingVertical: SIZES[3] },
});
