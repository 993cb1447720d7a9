import { Button, type ButtonProps } from '@/plinth/buttons';
import { theme } from '@/plinth/theme';

/** Floats above what scrolls beneath it. */
export function FloatingButton({ style, ...props }: ButtonProps) {
  return <Button palette="lime" {...props} style={[theme.elevations[12], style]} />;
}
