import { BodyText, type BodyTextProps } from '../text/BodyText';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { ModalRow } from './ModalRow';

const ownStyle = { paddingBottom: SIZES[6] };

export function ModalBodyText(props: BodyTextProps) {
  const { match } = useResponsive();
  return (
    <ModalRow>
      <BodyText size={match([4, 3])} style={ownStyle} {...props} />
    </ModalRow>
  );
}
