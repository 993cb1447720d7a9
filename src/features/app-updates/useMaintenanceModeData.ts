import { useIntl } from 'react-intl';
import { useContentfulContentTypeEntry } from '@/domain/content/useContentfulContentTypeEntry';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import type { ImageSource } from '@/plinth/images';
import type { ContentAsset } from '@/services/content/ContentClient';

type Fields = { body: string; illustration: ContentAsset };

type MaintenanceModeData = {
  body: string;
  illustration: ImageSource;
  isLoadingContentfulData: boolean;
  contentfulError?: Error;
};

export function useMaintenanceModeData(): MaintenanceModeData {
  const { formatMessage } = useIntl();
  const { data, fetching, error } = useContentfulContentTypeEntry<Fields>({ contentType: 'maintenanceScreen' });
  const uri = data?.fields.illustration?.fields.file?.url;
  return {
    body:
      data?.fields.body ??
      formatMessage({ id: 'Yx/yFI', defaultMessage: "Apologies, we're down for maintenance right now." }),
    illustration: uri ? { uri } : IllusEmpty_2,
    isLoadingContentfulData: fetching,
    contentfulError: error,
  };
}
