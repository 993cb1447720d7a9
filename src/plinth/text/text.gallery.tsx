import { Specimen, Specimens } from '../gallery/Specimens';
import { DecorativeText } from './DecorativeText';
import { BodyText, DisplayText, DisplayWideText, LabelText, TitleText } from './texts';

export const title = 'Text';

const titleSizes = [0, 1, 2, 3, 4, 5, 6, 7] as const;
const bodySizes = [1, 2, 3, 4, 5] as const;
const displaySizes = [1, 2, 3, 4] as const;
const wideSizes = [1, 2, 3] as const;

export default function TextGallery() {
  return (
    <>
      <Specimens title="Titles">
        {titleSizes.map((size) => (
          <Specimen key={size} label={`size ${size}`} isWide>
            <TitleText size={size}>Harvest bowl</TitleText>
          </Specimen>
        ))}
        <Specimen label="bold" isWide>
          <TitleText size={4} bold>
            Warm autumn squash
          </TitleText>
        </Specimen>
      </Specimens>
      <Specimens title="Body">
        {bodySizes.map((size) => (
          <Specimen key={size} label={`size ${size}`} isWide>
            <BodyText size={size}>
              Roasted sweet potato, wild rice and shredded kale with toasted almonds, goat cheese and a{' '}
              <BodyText size={size} bold>
                balsamic vinaigrette
              </BodyText>
              .
            </BodyText>
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="Display">
        {displaySizes.map((size) => (
          <Specimen key={size} label={`size ${size}`} isWide>
            <DisplayText size={size}>Order 4127</DisplayText>
          </Specimen>
        ))}
        {wideSizes.map((size) => (
          <Specimen key={size} label={`wide, size ${size}`} isWide>
            <DisplayWideText size={size}>Ready at 12:40</DisplayWideText>
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="Labels">
        <Specimen label="size 1">
          <LabelText size={1}>New this week</LabelText>
        </Specimen>
        <Specimen label="size 2">
          <LabelText size={2}>Seasonal</LabelText>
        </Specimen>
        <Specimen label="size 3">
          <LabelText size={3}>Spicy</LabelText>
        </Specimen>
        <Specimen label="18 px, as written">
          <LabelText sizeMatch={['18']}>Pickup</LabelText>
        </Specimen>
      </Specimens>
      <Specimens title="Decorative">
        <Specimen label="regular">
          <DecorativeText>Made by hand</DecorativeText>
        </Specimen>
        <Specimen label="italic">
          <DecorativeText italic>Made by hand</DecorativeText>
        </Specimen>
        <Specimen label="bold">
          <DecorativeText bold>Made by hand</DecorativeText>
        </Specimen>
        <Specimen label="bold, italic, underlined">
          <DecorativeText bold italic underline>
            Made by hand
          </DecorativeText>
        </Specimen>
      </Specimens>
    </>
  );
}
