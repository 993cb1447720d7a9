/*
 * Renders an offer's title as a level three heading, whose role, level and size a caller can
 * override through the props.
 */
import { StyleSheet } from 'react-native';

import { TitleText, type TitleTextProps } from '../../text/TitleText';
import { COLORS } from '../../theme/colors';

export function LoyaltyOfferCardTitle({ style, ...props }: TitleTextProps) {
  return <TitleText role="heading" aria-level={3} sizeMatch={['24']} {...props} style={[styles.title, style]} />;
}

const styles = StyleSheet.create({ title: { paddingVertical: 2, color: COLORS.CREAM } });
