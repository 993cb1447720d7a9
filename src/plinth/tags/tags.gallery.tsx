/*
 * Shows TagAlert in each listed palette at both sizes, ten specimens in all, and then a notice too
 * long for one line.
 */
import { Specimen, Specimens } from '../gallery/Specimens';
import { TagAlert } from './TagAlert';

export const title = 'Tag alerts';

const examples = {
  success: 'Your promo code is applied',
  notice: 'Order by 11:30 for lunch delivery',
  neutral: 'Prices may differ between restaurants',
  caution: 'Enter a valid phone number',
  cautionDark: 'The avocado is almost sold out',
} as const;

const longNotice =
  "We couldn't apply this gift card. Check the sixteen digits on its back, or ask our team in any restaurant for help.";

/**
 * Sets the order of the specimens. It is a list of its own, so a palette added to TagAlert appears
 * only once it is added here and to examples.
 */
const palettes = ['success', 'notice', 'neutral', 'caution', 'cautionDark'] as const;

export default function TagsGallery() {
  // The long notice passes no size and so gets the default, small.
  return (
    <>
      {(['small', 'medium'] as const).map((size) => (
        <Specimens key={size} title={size === 'small' ? 'Small' : 'Medium'}>
          {palettes.map((palette) => (
            <Specimen key={palette} label={palette}>
              <TagAlert palette={palette} size={size}>
                {examples[palette]}
              </TagAlert>
            </Specimen>
          ))}
        </Specimens>
      ))}
      <Specimens title="Longer than its line">
        <Specimen label="caution, small" isWide>
          <TagAlert palette="caution">{longNotice}</TagAlert>
        </Specimen>
      </Specimens>
    </>
  );
}
