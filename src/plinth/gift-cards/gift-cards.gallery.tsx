/*
 * Shows the balance card in its states and a list of bought gift cards, all with fixed data. Each
 * order is put together from the parts of the order card, which share no state: the link and the
 * container are siblings in one view per order.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import IllusCredit_1 from '../illustrations/pictures/Illus-Credit_1.png';
import IllusCredit_2 from '../illustrations/pictures/Illus-Credit_2.png';
import { VStack } from '../stacks/VStack';
import { SIZES } from '../theme/sizes';
import { BalanceCard } from './BalanceCard';
import { GiftCardOrderCard } from './order-card/GiftCardOrderCard';

export const title = 'Gift cards';

/**
 * The second order has a very long name and a larger amount, which shows how the two columns share
 * a narrow row. `id` is the React key as well as a visible text.
 */
const orders = [
  { id: '5512', recipient: 'Ada', amount: '$25.00', date: '11/04/2025' },
  { id: '5498', recipient: 'Bartholomew Featherstonehaugh-Cholmondeley', amount: '$1,250.00', date: '10/28/2025' },
];

export default function GiftCardsGallery() {
  // Within an order, the link must come first: it is absolute and fills the view around it, and
  // the container is then painted over it but lets presses through. The link holds no text, so
  // `accessibilityLabel` gives it a name, such as "Order 5512". The loading card gets an empty
  // balance, as its placeholder is shown instead.
  return (
    <>
      <Specimens title="Balance">
        <Specimen label="credit">
          <BalanceCard title="Total credit" balance="$12.50" illustrationSource={IllusCredit_1} />
        </Specimen>
        <Specimen label="a lot of it">
          <BalanceCard title="Gift card total" balance="$12,345.67" illustrationSource={IllusCredit_2} />
        </Specimen>
        <Specimen label="loading">
          <BalanceCard title="Total credit" balance="" illustrationSource={IllusCredit_1} isLoading />
        </Specimen>
      </Specimens>
      <Specimens title="Orders">
        <Specimen label="each row is a link" isWide>
          <VStack gap={SIZES[10]} hasDivider style={styles.list}>
            {orders.map(({ id, recipient, amount, date }) => (
              <View key={id}>
                <GiftCardOrderCard.Link href="/gallery" accessibilityLabel={`Order ${id}`} />
                <GiftCardOrderCard.Container>
                  <GiftCardOrderCard.Icon />
                  <GiftCardOrderCard.ContentContainer>
                    <GiftCardOrderCard.Text isBold>Gift card order</GiftCardOrderCard.Text>
                    <GiftCardOrderCard.Text>To {recipient}</GiftCardOrderCard.Text>
                    <GiftCardOrderCard.Text>Via email</GiftCardOrderCard.Text>
                  </GiftCardOrderCard.ContentContainer>
                  <GiftCardOrderCard.ExtraDetailsContainer>
                    <GiftCardOrderCard.Text isBold>{amount}</GiftCardOrderCard.Text>
                    <GiftCardOrderCard.Text>{id}</GiftCardOrderCard.Text>
                    <GiftCardOrderCard.Text>{date}</GiftCardOrderCard.Text>
                  </GiftCardOrderCard.ExtraDetailsContainer>
                </GiftCardOrderCard.Container>
              </View>
            ))}
          </VStack>
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * Keeps the two columns of a row from drifting far apart on a wide page.
 */
const styles = StyleSheet.create({ list: { maxWidth: 640 } });
