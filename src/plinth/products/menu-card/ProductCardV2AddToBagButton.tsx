/*
 * Draws the card's add button with a preset palette and size, which callers can override.
 */
import { Button, type ButtonProps } from '../../buttons/Button';

export function ProductCardV2AddToBagButton(props: ButtonProps) {
  return <Button palette="spinachMuted" size="large" {...props} />;
}
