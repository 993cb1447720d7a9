import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { type CustomizationModification, readDishChoices } from '@/domain/customization/rules/modifications';
import { testDish } from '@/domain/customization/testing/testDish';
import { DressingWeight } from '@/order-api/schemaTypes.generated';
import { Specimen, Specimens } from '@/plinth/gallery/Specimens';
import { getGalleryIngredient } from '@/plinth/ingredients/gallery/galleryIngredients';
import { theme } from '@/plinth/theme';

import type { IngredientSenders } from '../grid/CustomizationIngredientItem';
import {
  CustomizationActiveIngredient,
  CustomizationActiveIngredientsList,
  CustomizationActiveIngredientsStack,
  CustomizationBannerImage,
} from './ActiveIngredient';
import { CustomizationIngredientRow } from './CustomizationIngredientRow';
import {
  CustomizationDetailsBreadToggle,
  CustomizationDetailsDressingPortion,
  CustomizationDetailsDressingWeight,
  CustomizationDetailsTitle,
} from './firstDressingControls';
import {
  CustomizationButton,
  CustomizationFooterContainer,
  CustomizationFooterImage,
  CustomizationFooterText,
  CustomizationSectionSubtitle,
} from './footer';

export const title = 'Dishes: parts in reserve';

const slugs = ['lemon-tahini', 'basil-pesto', 'avocado', 'roasted-peppers', 'farro'] as const;
const { allModificationsMap } = readDishChoices(
  testDish({ dressings: { kind: 'DRESSING', choices: Object.fromEntries(slugs.map((slug) => [slug, {}])) } }),
);
const choices = slugs.flatMap((slug): CustomizationModification[] => {
  const { name, picture } = getGalleryIngredient(slug);
  const choice = allModificationsMap.get(slug);
  return choice
    ? [{ ...choice, ingredient: { ...choice.ingredient, name, asset: { __typename: 'Asset', url: picture } } }]
    : [];
});
const [tahini, pesto, avocado, peppers, farro] = choices;

function Rows() {
  const [quantities, setQuantities] = useState<Readonly<Record<string, number>>>({ avocado: 2 });
  const change = (id: string, getNext: (quantity: number) => number) =>
    setQuantities((known) => ({ ...known, [id]: Math.max(0, getNext(known[id] ?? 0)) }));
  const senders: IngredientSenders = {
    onIncrement(id) {
      change(id, (quantity) => quantity + 1);
      return true;
    },
    onDecrement: (id) => change(id, (quantity) => quantity - 1),
    onToggleSplitPortion: (id) => change(id, (quantity) => (quantity ? 0 : 1)),
  };
  const facts = [
    { one: tahini, isUpsellPricingEnabled: true, upsellPrice: 125 },
    { one: avocado, kind: 'TOPPING' as const },
    { one: peppers, kind: 'TOPPING' as const, isOutOfStock: true },
    { one: farro, kind: 'BASE' as const, isSplitPortion: true, notice: 'Contains wheat' },
  ];
  return facts.map(
    ({ one, ...fact }) =>
      one && (
        <CustomizationIngredientRow
          key={one.id}
          id={one.ingredient.id}
          name={one.ingredient.name}
          assetUrl={one.ingredient.asset.url}
          kind="DRESSING"
          isOutOfStock={false}
          quantity={quantities[one.ingredient.id] ?? 0}
          maxPortionsForGroup={4}
          senders={senders}
          onRemove={(id) => change(id, () => 0)}
          {...fact}
        />
      ),
  );
}

const { Container, ContentContainer, Image, Title, RemoveButton, PlusIcon, AddMoreTitle } =
  CustomizationActiveIngredient;

function ChosenIngredients() {
  const [removed, setRemoved] = useState<readonly string[]>([]);
  const lists = [
    { name: 'Toppings', quantity: 3, chosen: [avocado, peppers] },
    { name: 'Bases', isHalfPortion: true, chosen: [farro] },
  ].map(({ name: group, chosen, ...portion }) => (
    <CustomizationActiveIngredientsList key={group}>
      {chosen.map(
        (one) =>
          one &&
          !removed.includes(one.id) && (
            <Container key={one.id}>
              <ContentContainer>
                <Image url={one.ingredient.asset.url} alt="" />
                <Title ingredientName={one.ingredient.name} {...portion} />
              </ContentContainer>
              <RemoveButton
                ingredientId={one.id}
                accessibilityLabel={`Remove ${one.ingredient.name}`}
                onPress={(id) => setRemoved([...removed, id])}
              />
            </Container>
          ),
      )}
      <Container>
        <PlusIcon />
        <AddMoreTitle groupDisplayName={group} />
      </Container>
    </CustomizationActiveIngredientsList>
  ));
  return <CustomizationActiveIngredientsStack>{lists}</CustomizationActiveIngredientsStack>;
}

function Dressings() {
  const [portions, setPortions] = useState(2);
  const [weight, setWeight] = useState<DressingWeight>(DressingWeight.Medium);
  const [hasBread, setHasBread] = useState(false);
  if (!tahini || !pesto) return null;
  const details = [
    { id: tahini.ingredient.id, portionsNumber: portions },
    { id: pesto.ingredient.id, portionsNumber: 1, weight },
  ];
  const control = { activeDressingsDetails: details, isDisabled: false };
  return (
    <>
      <CustomizationDetailsTitle dressingMode="onTheSide" />
      <CustomizationDetailsDressingPortion
        {...control}
        ingredientModification={tahini}
        maxPortions={4}
        remainingPortions={3 - portions}
        setDressingPortion={(_, next) => setPortions(next)}
      />
      <CustomizationDetailsDressingWeight
        {...control}
        ingredientModification={pesto}
        setDressingWeight={(_, next) => setWeight(next)}
      />
      <CustomizationDetailsBreadToggle
        breadCalories={180}
        isActive={hasBread}
        isDisabled={false}
        onChange={(value) => setHasBread(value === 'yes')}
      />
    </>
  );
}

const texts = { footer: 'Your bowl has 4 ingredients', action: 'Continue', subtitle: 'What is in it' };

export default function CustomizationGallery() {
  return (
    <>
      <Specimens title="Ingredients as a list">
        <View style={styles.column}>
          <Rows />
        </View>
      </Specimens>
      <Specimens title="Chosen ingredients as rows">
        <View style={styles.column}>
          <CustomizationSectionSubtitle>{texts.subtitle}</CustomizationSectionSubtitle>
          <ChosenIngredients />
        </View>
      </Specimens>
      <Specimens title="Dressings and bread">
        <View style={styles.column}>
          <Dressings />
        </View>
      </Specimens>
      <Specimens title="Picture and footer">
        <Specimen label="without a picture of the brand's" isWide>
          <View style={styles.banner}>
            <CustomizationBannerImage alt="Three bowls" />
          </View>
        </Specimen>
        <Specimen label="footer, for wide screens" isWide>
          <ScrollView horizontal contentContainerStyle={styles.footer}>
            <CustomizationFooterContainer>
              <CustomizationFooterImage alt="Your bowl" />
              <CustomizationFooterText text={texts.footer} highlights={['4 ingredients']} />
              <CustomizationButton palette="primary">{texts.action}</CustomizationButton>
            </CustomizationFooterContainer>
          </ScrollView>
        </Specimen>
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({
  column: { width: 420, maxWidth: '100%', gap: theme.spacing[4] },
  banner: { height: 280 },
  footer: { width: 720, paddingTop: theme.spacing[20], flexDirection: 'column', backgroundColor: theme.colors.OATMEAL },
});
