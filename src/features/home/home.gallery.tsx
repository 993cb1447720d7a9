/*
 * Shows the footer row of the phone's home with its reorder button. Here a press only raises a
 * counter next to it, so that the handler can be seen to work without any navigation.
 */
import { useState } from 'react';

import { Specimen, Specimens } from '@/plinth/gallery/Specimens';
import { BodyText } from '@/plinth/text';

import { HomeFooterXS, HomeReorderButton } from './kit/HomeFooterXS';

export const title = 'Home: parts in reserve';

export default function HomeGallery() {
  const [count, setCount] = useState(0);
  return (
    <Specimens title="The foot of the phone's home">
      <Specimen label="HomeFooterXS, HomeReorderButton" isWide>
        <HomeFooterXS marginBottom={0}>
          <BodyText>{`Ordered again: ${count}`}</BodyText>
          <HomeReorderButton onPress={() => setCount(count + 1)} />
        </HomeFooterXS>
      </Specimen>
    </Specimens>
  );
}
