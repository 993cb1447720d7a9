import {
  BodyText,
  type BodyTextProps,
  DisplayText,
  type DisplayTextProps,
  LabelText,
  type LabelTextProps,
} from '../text/texts';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { ModalRow } from './ModalParts';
import { type ModalPalette, modalTextColors } from './modalLook';

export type ModalBodyTextProps = BodyTextProps & { palette?: ModalPalette };

/** `style` replaces the default style completely, including the space below. */
export function ModalBodyText({ palette = 'primary', style, ...props }: ModalBodyTextProps) {
  const { match } = useResponsive();
  const color = modalTextColors[palette];
  return (
    <ModalRow>
      <BodyText size={match([4, 3])} {...props} style={style ?? [{ paddingBottom: SIZES[6] }, color && { color }]} />
    </ModalRow>
  );
}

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
