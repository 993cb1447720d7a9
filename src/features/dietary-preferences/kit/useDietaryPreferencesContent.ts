import { useIntl } from 'react-intl';

import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

import type { DietaryPreferencesIcons } from './getIconForAllergen';

/** The texts that the brand edits, and an icon for each allergen. */
export interface DietaryPreferencesFields {
  title: string;
  subtitle: string;
  disclaimer: string;
  confirmCta: string;
  iconCrustaceanShellfish: ContentAsset;
  iconMilk: ContentAsset;
  iconEggs: ContentAsset;
  iconFish: ContentAsset;
  iconMeat: ContentAsset;
  iconSoybeans: ContentAsset;
  iconPeanuts: ContentAsset;
  iconTreeNuts: ContentAsset;
  iconSesame: ContentAsset;
  iconWheat: ContentAsset;
}

const getUrl = (asset: ContentAsset | undefined) => asset?.fields.file?.url;

/** What is missing from the entry, or all while there is none, is said in the app's own words. */
export function useDietaryPreferencesContent(fields: ContentEntry<DietaryPreferencesFields>['fields'] = {}) {
  const { formatMessage } = useIntl();
  const icons: DietaryPreferencesIcons = {
    crustaceanShellfish: getUrl(fields.iconCrustaceanShellfish),
    milk: getUrl(fields.iconMilk),
    eggs: getUrl(fields.iconEggs),
    fish: getUrl(fields.iconFish),
    meat: getUrl(fields.iconMeat),
    soybeans: getUrl(fields.iconSoybeans),
    peanuts: getUrl(fields.iconPeanuts),
    treeNuts: getUrl(fields.iconTreeNuts),
    sesame: getUrl(fields.iconSesame),
    wheat: getUrl(fields.iconWheat),
  };
  return {
    title: fields.title || formatMessage({ id: 'd4cu6A', defaultMessage: 'Allergen info and dietary preferences' }),
    subtitle:
      fields.subtitle ||
      formatMessage({
        id: 'V+imkv',
        defaultMessage:
          "Select the items you can't or don't want to eat. Items that contain these properties will be flagged.*",
      }),
    disclaimer:
      fields.disclaimer ||
      formatMessage({
        id: 'R4WsLD',
        defaultMessage:
          '* At Ostrel we use all major allergens in our kitchens, so we cannot guarantee that our food is completely free of any allergen. If you have a severe allergy, we recommend not ordering from our restaurant. Please note that your online dietary preferences are not communicated to our in-store teams.',
      }),
    confirmCta: fields.confirmCta || formatMessage({ id: 'BOchtG', defaultMessage: 'Confirm preferences' }),
    icons,
  };
}
