import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/useContentfulContentTypeEntry';
import type { CustomProductType } from '@/order-api/schemaTypes.generated';
import type { ButtonPalette } from '@/plinth/buttons';
import { getContentfulImageUrl } from '@/plinth/images';
import { useResponsive } from '@/plinth/theme';
import type { ContentAsset } from '@/services/content/ContentClient';

interface BannerTexts {
  heading?: string;
  body?: string;
  buttonLabel?: string;
  buttonPalette?: ButtonPalette;
  textColor?: string;
  backgroundOverlayColor?: string;
}

interface BannerFields extends BannerTexts {
  backgroundImage?: ContentAsset;
}

/** What invites guests to put a bowl or a plate together themselves: the brand's banner, or else a plain one. */
export function useCustomProductContent(
  customProductType: CustomProductType | null | undefined,
): BannerTexts & { backgroundImage?: string } {
  const { formatMessage } = useIntl();
  const width = useResponsive().match([720, 1024, 1440]);
  const { data } = useContentfulContentTypeEntry<BannerFields>({
    contentType: 'productBannerCard',
    tags: [`cyo_${customProductType ?? 'BOWL'}`.toLowerCase()],
  });
  if (!data) {
    return {
      heading: formatMessage({ id: 'dcJ1Im', defaultMessage: 'Create your own' }),
      body: formatMessage({
        id: 'ERr5+N',
        defaultMessage: 'Be your own chef and build your perfect salad, bowl or plate.',
      }),
      buttonLabel: formatMessage({ id: 'R/cTwU', defaultMessage: 'Get Started' }),
    };
  }
  const { backgroundImage, ...texts } = data.fields;
  const picture = backgroundImage?.fields.file?.url;
  const size = { fit: 'fill', q: 80, w: width, h: width / 2 };
  return { ...texts, backgroundImage: picture && getContentfulImageUrl(picture, size) };
}
