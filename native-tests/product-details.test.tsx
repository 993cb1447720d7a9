import { setStoredText } from '@/device/storage/storage';

import { open, press, see } from './phone';

it("leads from a dish's card to the page about it, and from there into the bag", async () => {
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'DEZO-4497-order-product-details-page-enabled': true }));
  await open('/hudson-square/menu?category=sides');
  await press('button', 'Navigate to "Blistered Broccoli" details screen');
  await see('What makes it good');
  await press('button', 'Add to bag');
  await see('1x Blistered Broccoli added to your bag!');
});
