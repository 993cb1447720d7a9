import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { IconLink } from '@/plinth/icons';
import { LoadingPlaceholder } from '@/plinth/loading';
import { Modal } from '@/plinth/modals';
import { BodyText } from '@/plinth/text';
import { COLORS } from '@/plinth/theme';
import { SIZES } from '@/plinth/theme/sizes';

import type { SavedCardsProps } from '../PaymentVendor';
import { CardForm } from './CardForm';
import { OptionRow } from './OptionRow';
import { getMethodIcon, listCards, removeCard, saveCard, type VendorCard } from './vendorRequests';

const messages = {
  title: { id: 'payments.cards.title', defaultMessage: 'Your cards' },
  close: { id: 'payments.cards.close', defaultMessage: 'Close your cards' },
  none: { id: 'payments.cards.none', defaultMessage: 'You have no saved cards yet.' },
  add: { id: 'payments.cards.add', defaultMessage: 'Add a card' },
  save: { id: 'payments.cards.save', defaultMessage: 'Save card' },
  use: { id: 'payments.cards.use', defaultMessage: 'Use this card' },
  remove: { id: 'payments.cards.remove', defaultMessage: 'Remove' },
  removeCard: { id: 'payments.cards.removeCard', defaultMessage: 'Remove {card}' },
  failed: { id: 'payments.cards.failed', defaultMessage: 'That did not work. Please try again.' },
  EXPIRED: { id: 'payments.expired', defaultMessage: 'Expired' },
  NEARING: { id: 'payments.expiresSoon', defaultMessage: 'Expires soon' },
} as const;

/** The customer's cards: choose the one that usually pays, add one, remove one. */
export function SavedCards({ setupIntentSecret, customerSessionClientSecret, onResult }: SavedCardsProps) {
  const { formatMessage } = useIntl();
  const [cards, setCards] = useState<readonly VendorCard[]>();
  const [chosenId, setChosenId] = useState<string>();
  /** The id of the card whose button was pressed once. The second press removes it. */
  const [removedId, setRemovedId] = useState<string>();
  const [isAdding, setIsAdding] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  // When an answer got lost, the list of cards shows whether the change has happened.
  const save = async (id: string) => {
    try {
      return await saveCard(setupIntentSecret, id);
    } catch (error) {
      const { cards: known } = await listCards(customerSessionClientSecret);
      const card = known.find((candidate) => candidate.id === id);
      if (!card) throw error;
      return { card };
    }
  };
  const remove = async (id: string) => {
    try {
      return await removeCard(customerSessionClientSecret, id);
    } catch (error) {
      const answer = await listCards(customerSessionClientSecret);
      if (answer.cards.some((card) => card.id === id)) throw error;
      return answer;
    }
  };
  const show = async (work: Promise<{ cards: readonly VendorCard[] }>) => {
    setHasFailed(false);
    try {
      const answer = await work;
      setCards(answer.cards);
    } catch {
      setHasFailed(true);
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cards are read once for each customer session
  useEffect(() => {
    show(listCards(customerSessionClientSecret));
  }, [customerSessionClientSecret]);

  const defaultId = cards?.find(({ isDefault }) => isDefault)?.id;
  const currentId = chosenId ?? defaultId;

  return (
    <Modal visible size="medium" accessibilityLabel={formatMessage(messages.title)} onRequestClose={() => onResult()}>
      <Modal.Header accessibilityLabel={formatMessage(messages.close)} onClose={() => onResult()}>
        {formatMessage(messages.title)}
      </Modal.Header>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {!cards && !hasFailed && <LoadingPlaceholder rows={2} rowHeight={SIZES[14]} />}
        {cards?.length === 0 && !isAdding && <BodyText>{formatMessage(messages.none)}</BodyText>}
        {cards?.map((card) => (
          <OptionRow
            key={card.id}
            icon={getMethodIcon(card)}
            label={card.label}
            hint={card.expirationState === 'OK' ? undefined : formatMessage(messages[card.expirationState])}
            isDisabled={card.expirationState === 'EXPIRED'}
            isChosen={card.id === currentId}
            onPress={() => setChosenId(card.id)}
            action={
              card.id === removedId ? (
                <View>
                  <Button
                    size="small"
                    palette="caution"
                    accessibilityLabel={formatMessage(messages.removeCard, { card: card.label })}
                    onPress={() => show(remove(card.id))}
                  >
                    {formatMessage(messages.remove)}
                  </Button>
                  <DoublePressGuard />
                </View>
              ) : (
                <IconLink
                  name="IconRemove"
                  color={COLORS.CHARCOAL}
                  accessibilityLabel={formatMessage(messages.removeCard, { card: card.label })}
                  onPress={() => setRemovedId(card.id)}
                />
              )
            }
          />
        ))}
        <OptionRow
          icon="IconCreditCard"
          label={formatMessage(messages.add)}
          isExpanded={isAdding}
          onPress={() => setIsAdding(!isAdding)}
        />
        {isAdding && (
          <View style={styles.card}>
            <CardForm
              buttonText={formatMessage(messages.save)}
              onCard={async ({ id }) => {
                const answer = await save(id);
                if ('error' in answer) return answer.error;
                setIsAdding(false);
                setChosenId(answer.card.id);
                await show(listCards(customerSessionClientSecret));
                return undefined;
              }}
            />
          </View>
        )}
        {hasFailed && (
          <BodyText role="alert" style={styles.error}>
            {formatMessage(messages.failed)}
          </BodyText>
        )}
        {cards && <DoublePressGuard key={cards.map(({ id }) => id).join()} />}
      </ScrollView>
      {!isAdding && (
        <Modal.Footer>
          <Button size="large" disabled={!currentId} onPress={() => onResult(currentId)}>
            {formatMessage(messages.use)}
          </Button>
        </Modal.Footer>
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: { gap: SIZES[1], paddingHorizontal: SIZES[4], paddingBottom: SIZES[6] },
  card: { paddingTop: SIZES[2], paddingHorizontal: SIZES[3], paddingBottom: SIZES[6] },
  error: { color: COLORS.CAUTION },
});
