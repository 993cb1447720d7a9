import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { Specimen, Specimens } from '@/plinth/gallery/Specimens';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

import { BagLoyaltySubtitle } from './loyalty/BagLoyaltySubtitle';
import { useOrderPlaybackCta } from './playback/useOrderPlaybackCta';

export const title = 'Bag: parts in reserve';

const texts = { action: 'Think again', rewards: 'Choose a reward for this order' };

function FillingButton({ onPress }: { onPress: () => void }) {
  const { ctaRef, handleOnLayout, backgroundAnimatedStyle } = useOrderPlaybackCta({
    fadeIn: 500,
    animationDuration: 3000,
  });
  return (
    <Pressable
      ref={ctaRef}
      role="button"
      onLayout={handleOnLayout}
      onPress={onPress}
      style={[styles.button, focusRing]}
    >
      <Animated.View style={[styles.fill, backgroundAnimatedStyle]} />
      <BodyText sizeMatch={['18']}>{texts.action}</BodyText>
    </Pressable>
  );
}

export default function BagGallery() {
  const [attempt, setAttempt] = useState(0);
  return (
    <>
      <Specimens title="While an order can still be held back">
        <Specimen label="useOrderPlaybackCta: a press begins anew">
          <FillingButton key={attempt} onPress={() => setAttempt(attempt + 1)} />
        </Specimen>
      </Specimens>
      <Specimens title="Above rewards">
        <BagLoyaltySubtitle subtitle={texts.rewards} />
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 280,
    height: theme.spacing[16],
    overflow: 'hidden',
    borderRadius: theme.radius['3xLarge'],
    backgroundColor: theme.colors.CUCUMBER,
  },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: theme.colors.LIME },
});
