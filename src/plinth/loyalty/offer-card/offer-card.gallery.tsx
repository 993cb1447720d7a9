/*
 * Shows the parts of the offer card put together as a caller would do it: two compact cards, a
 * standard one, and a tag with a label. The data is fixed, and the percentages of the bars are
 * written by hand to agree with the steps and hurdles beside them. The only state is in `Details`,
 * which each of the three full cards uses to open its terms.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../../gallery/Specimens';
import { pictureOf } from '../../images/ImageSource';
import { LoyaltyOfferCard as Offer } from './LoyaltyOfferCard';

export const title = 'Offer card';

/**
 * Names a mail address and a web page, so that the modal has something to turn into links.
 */
const terms =
  'One offer for each guest. Orders through other services do not count; write to help@ostrel.example or see https://ostrel.example/help.';

/**
 * Gives one full, one partly filled and one empty segment: 30 of 30 is 100 per cent, 12 of 40 is
 * 30, and 0 of 50 is 0. Together that is 42 of 120, the 35 per cent that the specimen passes for
 * the whole bar.
 */
const hurdles = [
  { progress: 30, goal: 30, outcome: 50 },
  { progress: 12, goal: 40, outcome: 100 },
  { progress: 0, goal: 50, outcome: 250 },
];

/**
 * Keeps the pressable text and its modal together in a fragment, without a view around them, so
 * the pair can stand in a footer or in the middle of a sentence, as in the standard card.
 */
function Details() {
  // Each rendered `Details` has its own flag, so opening the terms of one card leaves the others
  // closed.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Offer.PressableText onPress={() => setIsOpen(true)}>Details</Offer.PressableText>
      <Offer.DetailsModal
        isVisible={isOpen}
        title="Five lunches, one on us"
        expirationDate="2025-12-31"
        expirationDatePrefix="Until"
        text={terms}
        accessibilityLabel="Terms"
        onRequestClose={() => setIsOpen(false)}
      />
    </>
  );
}

/**
 * Step 2 of 5 goes with 40 per cent, and the labels fall under the second and the fifth step.
 * Cards without a `source` show the bundled pictures. The standard card sets `size` on each part
 * separately, because the container does not get one to hand down, and its title replaces the
 * default `sizeMatch`.
 */
export default function OfferCardGallery() {
  return (
    <Specimens title="Offer card">
      <Specimen label="compact, in steps">
        <View style={styles.compact}>
          <Offer.Container>
            <Offer.Image />
            <Offer.FloatingLabel>You completed 2x</Offer.FloatingLabel>
            <Offer.ContentContainer>
              <Offer.Title>Five lunches, one on us</Offer.Title>
              <Offer.Text>Order five bowls before three in the afternoon. Ends 12/31.</Offer.Text>
              <Offer.ProgressBar.Container>
                <Offer.ProgressBar.Step
                  steps={5}
                  currentStep={2}
                  labels={[undefined, '50', undefined, undefined, '250']}
                  percentageCompleted={40}
                  accessibilityLabel="Offer completion progress is 40%"
                />
              </Offer.ProgressBar.Container>
            </Offer.ContentContainer>
            <Offer.Footer>
              <Details />
              <Offer.Button size="xsmall" palette="white">
                2 of 5 orders
              </Offer.Button>
            </Offer.Footer>
          </Offer.Container>
        </View>
      </Specimen>
      <Specimen label="compact, over hurdles, with a long title">
        <View style={styles.compact}>
          <Offer.Container>
            <Offer.Image source={pictureOf('copper-kettle')} />
            <Offer.ContentContainer>
              <Offer.Title>Spend a little more every week of the harvest season and earn more points</Offer.Title>
              <Offer.Text>Each step pays out at once.</Offer.Text>
              <Offer.ProgressBar.Container>
                <Offer.ProgressBar.HurdleSpend
                  hurdles={hurdles}
                  percentageCompleted={35}
                  accessibilityLabel="Offer completion progress is 35%"
                />
              </Offer.ProgressBar.Container>
            </Offer.ContentContainer>
            <Offer.Footer>
              <Details />
              <Offer.Button>Start</Offer.Button>
            </Offer.Footer>
          </Offer.Container>
        </View>
      </Specimen>
      <Specimen label="standard" isWide>
        <View style={styles.standard}>
          <Offer.Container rounded={false}>
            <Offer.Image size="large" />
            <Offer.ContentContainer size="large">
              <Offer.Tag palette="forest">$12 to go</Offer.Tag>
              <Offer.Title sizeMatch={['32']}>Spend $40, get 100 points</Offer.Title>
              <Offer.Text>
                With every order until the end of the month. <Details />.
              </Offer.Text>
              <Offer.ProgressBar.Container size="large">
                <Offer.ProgressBar.Spend
                  percentageCompleted={70}
                  accessibilityLabel="Offer completion progress is 70%"
                />
              </Offer.ProgressBar.Container>
            </Offer.ContentContainer>
            <Offer.Footer size="medium">
              <Offer.Button fluid size="large">
                Start
              </Offer.Button>
              <Offer.Button fluid size="large" palette="white">
                Order now
              </Offer.Button>
            </Offer.Footer>
          </Offer.Container>
        </View>
      </Specimen>
      <Specimen label="tag and label">
        <Offer.Container>
          <Offer.ContentContainer>
            <Offer.Tag>New!</Offer.Tag>
            <Offer.Label>Started</Offer.Label>
          </Offer.ContentContainer>
        </Offer.Container>
      </Specimen>
    </Specimens>
  );
}

/**
 * A compact card is 343 wide but shrinks with a narrower parent; the standard one only has an
 * upper limit.
 */
const styles = StyleSheet.create({ compact: { width: 343, maxWidth: '100%' }, standard: { maxWidth: 584 } });
