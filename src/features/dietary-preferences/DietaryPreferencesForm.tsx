/*
 * Renders the boxes to tick, the submit button and the texts that the account screen and the
 * menu's dialog share, and gathers those texts and icons. The form holds no state: ticks go to the
 * machine it is given, and the pending choices come back from there. Callers get the content from
 * the hook and pass it in, because they show its title themselves. An icon is found in two steps,
 * from restriction to name and from name to address.
 */
import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import type { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import type { Allergen } from '@/order-api/schemaTypes.generated';
import type { ContentAsset } from '@/services/content/ContentClient';

import { MenuDietaryPreferences } from './kit/MenuDietaryPreferences';

interface DietaryPreferencesFormProps {
  machine: ReturnType<typeof useDietaryPreferencesMachine>;
  content: ReturnType<typeof useDietaryPreferencesContent>;
  onConfirm: () => void;
}

/** All allergens or restrictions, to tick and confirm. The caller has to start the editing. */
export function DietaryPreferencesForm({ machine, content, onConfirm }: DietaryPreferencesFormProps) {
  const { isAllergensEnabled, pendingRestrictions, isUpdatingRemoteRestrictions } = machine;
  const { Description, ButtonsContainer, Button, ButtonsContainerV2, ButtonV2, SubmitButton, Notices } =
    MenuDietaryPreferences;

  // The machine decides which restrictions appear and in what order. One that is absent from the
  // pending choices counts as unticked. The boxes are disabled during an update, so the choices
  // can't change while they are being saved.
  const buttons = machine.sortedRestrictionsNames.map((restriction) => {
    const props = {
      restriction,
      isChecked: pendingRestrictions[restriction] ?? false,
      isLoading: machine.isFetchingCustomerPreferences,
      isDisabled: isUpdatingRemoteRestrictions,
      toggleRestriction: machine.toggleRestriction,
    };
    return isAllergensEnabled ? (
      <ButtonV2 key={restriction} {...props} icon={getIconForAllergen(restriction, content.icons)} />
    ) : (
      <Button key={restriction} {...props} />
    );
  });

  return (
    <>
      <Description>{content.subtitle}</Description>
      {isAllergensEnabled ? (
        <ButtonsContainerV2>{buttons}</ButtonsContainerV2>
      ) : (
        <ButtonsContainer>{buttons}</ButtonsContainer>
      )}
      <SubmitButton
        label={content.confirmCta}
        isLoading={isUpdatingRemoteRestrictions}
        isDisabled={!machine.hasUnsavedPreferences}
        onPress={onConfirm}
      />
      <Notices>{content.disclaimer}</Notices>
    </>
  );
}

/** The texts that the brand edits, and an icon for each allergen. */
interface DietaryPreferencesFields {
  title: string;
  subtitle: string;
  disclaimer: string;
  confirmCta: string;
  /**
   * Each icon field pairs with a name in iconNames, as iconTreeNuts does with treeNuts. The hook
   * below joins them by hand, so a new icon needs a line in all three places.
   */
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

/**
 * Undefined when the entry lacks the picture or its file, although the fields above are declared
 * as present.
 */
const getUrl = (asset: ContentAsset | undefined) => asset?.fields.file?.url;

/** The form's texts. The app has its own for each one that the entry lacks, and until the entry has arrived. */
export function useDietaryPreferencesContent() {
  const { formatMessage } = useIntl();
  const { data, fetching } = useContentfulContentTypeEntry<DietaryPreferencesFields>({
    contentType: 'dietaryPreferences',
  });
  const { fields = {} } = data ?? {};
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
  // The fallbacks use || rather than ??, so a text left empty in the entry is replaced too.
  // isLoading lets a caller wait for the entry: the account screen does, whereas the dialog shows
  // the fallbacks meanwhile.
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
    isLoading: fetching,
  };
}

/**
 * satisfies makes the compiler demand a name for each allergen of the API's schema, and as const
 * keeps the names literal for the type below.
 */
const iconNames = {
  CRUSTACEAN_SHELLFISH: 'crustaceanShellfish',
  EGGS: 'eggs',
  FISH: 'fish',
  MEAT: 'meat',
  MILK: 'milk',
  PEANUTS: 'peanuts',
  SESAME: 'sesame',
  SOYBEANS: 'soybeans',
  TREE_NUTS: 'treeNuts',
  WHEAT: 'wheat',
} as const satisfies Record<Allergen, string>;

/** Addresses of pictures. */
type DietaryPreferencesIcons = Partial<Record<(typeof iconNames)[Allergen], string>>;

/**
 * Keyed by plain strings, because restrictions that aren't allergens may be looked up as well.
 */
const namesByRestriction = new Map<string, keyof DietaryPreferencesIcons>(Object.entries(iconNames));

/** The icon of an allergen; undefined for a restriction that isn't one. */
export function getIconForAllergen(restriction: string, icons: DietaryPreferencesIcons): string | undefined {
  const name = namesByRestriction.get(restriction);
  // MILK leads to milk, and from there to the address taken from iconMilk. An allergen whose
  // picture is missing also gives undefined, and its chip is then drawn without an icon.
  return name && icons[name];
}
