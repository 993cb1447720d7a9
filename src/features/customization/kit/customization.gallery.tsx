/*
 * Presents parts of the dish customization with sample ingredients, as small examples that can be
 * operated. The interactive examples hold their own state and feed it back to the parts as props,
 * so a press affects only the example it belongs to, and the changes are gone after unmounting.
 * The ingredients come from galleryChoices, and each example copes with an entry that is absent.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { CustomizationModification } from '@/domain/customization/rules/modifications';
import { DressingWeight } from '@/order-api/schemaTypes.generated';
import { Specimen, Specimens } from '@/plinth/gallery/Specimens';
import { theme } from '@/plinth/theme';

import { ProductBannerDesktop, ProductBannerMobile } from '../details/DressingProductImage';
import { CustomizationNutritionCalculator } from '../frame/CustomizationNutritionCalculator';
import type { IngredientSenders } from '../grid/CustomizationIngredientItem';
import { CustomizationIngredientsGridNavItem } from '../grid/CustomizationIngredientsGrid';
import {
  CustomizationActiveIngredient,
  CustomizationActiveIngredientsList,
  CustomizationActiveIngredientsStack,
  CustomizationBannerImage,
} from './ActiveIngredient';
import { CustomizationIngredientRow } from './CustomizationIngredientRow';
import { CustomizationSelectedIngredient } from './CustomizationSelectedIngredient';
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
import { galleryChoices } from './galleryChoices';

export const title = 'Dishes: parts in reserve';

/**
 * Taken by position, so another order in galleryChoices would put other ingredients under these
 * names.
 */
const [tahini, pesto, avocado, peppers, farro] = galleryChoices;

function Rows() {
  // Keyed by the ingredient's id. Ids without an entry count as 0, so only "avocado" begins with
  // portions.
  const [quantities, setQuantities] = useState<Readonly<Record<string, number>>>({ avocado: 2 });
  // The update works on the latest known quantities, so calls made before the next render add up:
  // two increments from 2 give 4. Math.max stops at 0, where a decrement would otherwise give -1.
  const change = (id: string, getNext: (quantity: number) => number) =>
    setQuantities((known) => ({ ...known, [id]: Math.max(0, getNext(known[id] ?? 0)) }));
  // This example accepts every increment and answers true, without comparing the quantity to the
  // group's limit.
  const senders: IngredientSenders = {
    onIncrement(id) {
      change(id, (quantity) => quantity + 1);
      return true;
    },
    onDecrement: (id) => change(id, (quantity) => quantity - 1),
    // A split portion is either there or not: 0 becomes 1, and any other quantity becomes 0.
    onToggleSplitPortion: (id) => change(id, (quantity) => (quantity ? 0 : 1)),
  };
  // Chosen to bring out different forms of the row: the first stays a dressing and gets a toggle
  // and a price, the second a stepper, the third only the label for missing stock, and the fourth
  // a toggle because of its split portion.
  const facts = [
    { one: tahini, isUpsellPricingEnabled: true, upsellPrice: 125 },
    { one: avocado, kind: 'TOPPING' as const },
    { one: peppers, kind: 'TOPPING' as const, isOutOfStock: true },
    { one: farro, kind: 'BASE' as const, isSplitPortion: true, notice: 'Contains wheat' },
  ];
  // The spread of each entry's facts has to stay behind the defaults, or "DRESSING" and
  // isOutOfStock={false} would overwrite what the entries say.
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
  // Holds ids of modifications, not of their ingredients. The remove button below is given one.id
  // for that reason, as the same id is looked up here.
  const [removed, setRemoved] = useState<readonly string[]>([]);
  // What remains in portion goes to every title of the group, so the toppings read "3x" and the
  // name, and the base "Half" and the name. The row with the plus stands outside the inner map and
  // stays when all ingredients are removed.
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

function Chips() {
  // An absent entry becomes an empty array, which flatMap drops, so the state holds only real
  // modifications.
  const [chosen, setChosen] = useState(() => [avocado, peppers].flatMap((one) => one ?? []));
  // This is an ingredient's id, unlike the modification's id that serves as the key below.
  const [activeId, setActiveId] = useState<string>();
  // Finds the chip by object identity, which works because the chips hand back the very objects
  // from this state. Only the changed one is copied. Decreasing a quantity of 1 gives 0, and the
  // filter then removes the chip.
  const changeBy = (step: number) => (changed: CustomizationModification) =>
    setChosen(
      chosen
        .map((one) => (one === changed ? { ...one, quantity: one.quantity + step } : one))
        .filter(({ quantity }) => quantity > 0),
    );
  return chosen.map((one) => (
    <CustomizationSelectedIngredient
      key={one.id}
      ingredientModification={one}
      isActive={one.ingredient.id === activeId}
      isDisabled={false}
      dietaryRestrictions=""
      setActiveId={setActiveId}
      onIncreaseQuantity={changeBy(1)}
      onDecreaseQuantity={changeBy(-1)}
      onRemove={(removed) => setChosen(chosen.filter((one) => one !== removed))}
    />
  ));
}

function Kinds() {
  // Stores whatever the pressed button reports, and compares it with the kind, which is also the
  // button's targetId.
  const [activeId, setActiveId] = useState('bases');
  return ['bases', 'toppings', 'dressings'].map((kind) => (
    <CustomizationIngredientsGridNavItem
      key={kind}
      targetId={kind}
      ingredientKindName={kind}
      isActive={kind === activeId}
      onPress={setActiveId}
    />
  ));
}

function Dressings() {
  const [portions, setPortions] = useState(2);
  const [weight, setWeight] = useState<DressingWeight>(DressingWeight.Medium);
  const [hasBread, setHasBread] = useState(false);
  // Has to stay below the hooks, since React needs the same hooks in the same order on every
  // render.
  if (!tahini || !pesto) return null;
  // Both controls get the whole list and look up their own entry, so these ids must be those of
  // the ingredients. The list is rebuilt from the state on each render, which is how a selection
  // becomes visible.
  const details = [
    { id: tahini.ingredient.id, portionsNumber: portions },
    { id: pesto.ingredient.id, portionsNumber: 1, weight },
  ];
  const control = { activeDressingsDetails: details, isDisabled: false };
  // The example assumes 3 portions in total for remainingPortions: the initial 2 leave 1, and
  // choosing 3 leaves 0.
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

/**
 * Evaluated when the module loads, so the optional access keeps an absent avocado from breaking
 * the import of the whole gallery.
 */
const pictured = { imgSrc: avocado?.ingredient.asset.url, imgAriaLabel: avocado?.ingredient.name };

/**
 * The footer's text has to contain "4 ingredients", which is passed separately as its highlight.
 */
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
      <Specimens title="Chosen ingredients as chips">
        <View style={styles.column}>
          <Chips />
        </View>
      </Specimens>
      <Specimens title="Kinds of ingredients as buttons">
        <Kinds />
      </Specimens>
      <Specimens title="What is in it, in numbers">
        <View style={styles.column}>
          <CustomizationNutritionCalculator.Static
            calories={460}
            activeModifications={galleryChoices}
            mixedDressingDetails={[]}
          />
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
        <Specimen label="the dish, on narrow and on wide screens" isWide>
          <View style={styles.banner}>
            <ProductBannerMobile {...pictured} />
            <ProductBannerDesktop {...pictured} />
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

/**
 * The banner needs a height here because the picture inside fills its parent. The footer keeps a
 * width of 720 within a horizontal ScrollView, so that its wide layout can be scrolled on a phone.
 * Its "column" replaces the row direction of such a ScrollView and lets the footer stretch across
 * that width.
 */
const styles = StyleSheet.create({
  column: { width: 420, maxWidth: '100%', gap: theme.spacing[4] },
  banner: { height: 280 },
  footer: { width: 720, paddingTop: theme.spacing[20], flexDirection: 'column', backgroundColor: theme.colors.OATMEAL },
});
