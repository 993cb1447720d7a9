import { DisplayText, type DisplayTextProps } from '../text/DisplayText';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { ModalRow } from './ModalRow';
import { type ModalPalette, modalTextColors } from './modalPalettes';

export type ModalHeadlineProps = DisplayTextProps & { palette?: ModalPalette };

export function ModalHeadline({ palette = 'primary', style, ...props }: ModalHeadlineProps) {
  const { match } = useResponsive();
  const color = modalTextColors[palette];
  return (
    <ModalRow>
      <DisplayText
        role="heading"
        aria-level={2}
        size={match([4, 3])}
        {...props}
        style={[{ marginBottom: SIZES[2] }, style, color && { color }]}
      />
    </ModalRow>
  );
}
