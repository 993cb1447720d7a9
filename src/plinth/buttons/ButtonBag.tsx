import { ELEVATIONS } from '../theme/elevations';
import { BagIcon } from './BagIcon';
import { Button, type ButtonProps } from './Button';

export type ButtonBagProps = ButtonProps & { bagCount?: number };

/** Floats above a screen while something is in the bag. */
export function ButtonBag({ bagCount, style, ...props }: ButtonBagProps) {
  if (!bagCount) return null;
  return (
    <Button
      palette="lime"
      {...props}
      rightElement={() => <BagIcon bagCount={bagCount} />}
      style={[ELEVATIONS[12], style]}
    />
  );
}
