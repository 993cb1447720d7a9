import { useRadioKeys } from '../focus/useRadioKeys';
import { HStack, type HStackProps } from '../stacks/HStack';
import { SIZES } from '../theme/sizes';

/** A group of radio items. The caller decides which one is selected. */
export function RadioGroup(props: HStackProps) {
  return <HStack ref={useRadioKeys()} role="radiogroup" gap={SIZES[3]} {...props} />;
}
