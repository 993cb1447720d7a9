/*
 * Renders a button with the light palette unless told otherwise, and wraps it in a growing view
 * when it should share its row with others.
 */
import { StyleSheet, View } from 'react-native';

import { Button, type ButtonProps } from '../../buttons/Button';

export type LoyaltyOfferCardButtonProps = ButtonProps & {
  /** Fills the row, which several of them share. */
  fluid?: boolean;
};

export function LoyaltyOfferCardButton({ fluid = false, ...props }: LoyaltyOfferCardButtonProps) {
  const button = <Button palette="light" {...props} />;
  return fluid ? <View style={styles.fluid}>{button}</View> : button;
}

const styles = StyleSheet.create({ fluid: { flex: 1 } });
