import { useRadioKeys } from '../focus/useRadioKeys';
import { HStack, type HStackProps } from '../stacks/HStack';
import { SIZES } from '../theme/sizes';

/** Lays out radio items, of which one can be selected. Which one is up to its owner. */
export function RadioGroup(props: HStackProps) {
  return <HStack ref={useRadioKeys()} role="radiogroup" gap={SIZES[3]} {...props} />;
}
