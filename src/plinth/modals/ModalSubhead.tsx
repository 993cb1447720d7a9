import { LabelText, type LabelTextProps } from '../text/LabelText';
import { SIZES } from '../theme/sizes';
import { ModalRow } from './ModalRow';
import { type ModalPalette, modalTextColors } from './modalPalettes';

export type ModalSubheadProps = LabelTextProps & { palette?: ModalPalette };

export function ModalSubhead({ palette = 'primary', style, ...props }: ModalSubheadProps) {
  const color = modalTextColors[palette];
  return (
    <ModalRow>
      <LabelText
        size={2}
        {...props}
        style={style ?? [{ marginBottom: SIZES[4], textTransform: 'uppercase' }, color && { color }]}
      />
    </ModalRow>
  );
}
