/*
 * Tries out a hosted frame in both directions. A text that the page posts goes into state and from
 * there into the label, while the button sends a greeting through the frame's handle.
 */
import { useRef, useState } from 'react';

import { Button } from '../buttons/Button';
import { Specimen, Specimens } from '../gallery/Specimens';
import { pictureOf } from '../images/ImageSource';
import { HostedFrame } from './HostedFrame';
import type { HostedFrameHandle } from './HostedFrameProps';

export const title = 'Frames';

const source = { uri: pictureOf('orchard-frost') };

export default function FramesGallery() {
  // Null until the frame has mounted, so the button's handler calls it with `?.`.
  const frame = useRef<HostedFrameHandle>(null);
  const [latestText, setLatestText] = useState('nothing yet');
  return (
    <Specimens title="Hosted frame">
      <Specimen label={`The page said: ${latestText}`} isWide>
        <HostedFrame
          ref={frame}
          frameId="gallery-frame"
          title="A dish"
          source={source}
          frameHeight={240}
          onMessage={({ nativeEvent }) => setLatestText(nativeEvent.data)}
        />
      </Specimen>
      <Button palette="muted" onPress={() => frame.current?.postMessage('Hello')}>
        Say hello
      </Button>
    </Specimens>
  );
}
