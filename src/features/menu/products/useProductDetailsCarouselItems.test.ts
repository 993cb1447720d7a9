import { renderHook } from '@testing-library/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

import { useProductDetailsCarouselItems } from './useProductDetailsCarouselItems';

jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

const media = (contentType: string, title?: string) => ({
  fields: { imageVideo: { fields: { title, description: 'A hand tosses it', file: { url: '/toss', contentType } } } },
});
const carousel = [media('video/mp4'), media('image/webp', 'From above')];

it.each([
  ['BASE_IMAGE_FIRST', ['image Soup', 'video A hand tosses it', 'image From above']],
  ['BASE_IMAGE_LAST', ['video A hand tosses it', 'image From above', 'image Soup']],
  ['HIDE_BASE_IMAGE', ['video A hand tosses it', 'image From above']],
  ['something new', ['image Soup', 'video A hand tosses it', 'image From above']],
])('orders the slides for the variation %s', (variation, slides) => {
  jest.mocked(useFeatureFlag).mockReturnValue(variation);
  const read = (dish: object) =>
    renderHook(() => useProductDetailsCarouselItems({ productAssetUrl: '/soup', productName: 'Soup', ...dish })).result
      .current.carouselItems;
  expect(read({ carousel }).map(({ type, alt }) => `${type} ${alt}`)).toEqual(slides);
  expect(read({})).toEqual([]);
  // A dish without a picture has no blank slide.
  expect(read({ carousel, productAssetUrl: undefined })).toHaveLength(2);
});
