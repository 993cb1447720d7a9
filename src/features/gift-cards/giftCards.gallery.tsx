import { Specimen, Specimens } from '@/plinth/gallery/Specimens';

import { GiftCardAccountSection } from './account/GiftCardAccountSection';

export const title = 'Gift cards: parts in reserve';

export default function GiftCardsGallery() {
  return (
    <Specimens title="On a page about all ways to pay">
      <Specimen label="GiftCardAccountSection" isWide>
        <GiftCardAccountSection />
      </Specimen>
    </Specimens>
  );
}
