/*
 * Puts a button before each dialog, so that it can be opened and closed at will. An Opener holds
 * whether its dialog is visible and hands this to a render function together with a way to close
 * it, so the dialogs don't affect each other. Choices made in a dialog have no effect here beyond
 * closing it.
 */
import { type ReactNode, useState } from 'react';

import { Button } from '@/plinth/buttons';
import { Specimens } from '@/plinth/gallery/Specimens';

import { CustomizationConfirmExitModal } from '../modals/CustomizationConfirmExitModal';
import { CustomizationOutOfStockModalV2 } from './CustomizationOutOfStockModalV2';
import { galleryChoices } from './galleryChoices';

export const title = 'Dishes: dialogs in reserve';

interface OpenerProps {
  label: string;
  /**
   * A function rather than an element, because the dialog needs state that lives in the Opener. It
   * also runs while the dialog is closed, with isVisible set to false.
   */
  children: (dialog: { isVisible: boolean; close: () => void }) => ReactNode;
}

function Opener({ label, children }: OpenerProps) {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <Button palette="muted" onPress={() => setIsVisible(true)}>
        {label}
      </Button>
      {children({ isVisible, close: () => setIsVisible(false) })}
    </>
  );
}

/**
 * One name needs no separator in the heading, while three need both the comma and the "and".
 */
const outOfStock = [
  { label: 'One ingredient is out', count: 1 },
  { label: 'Three ingredients are out', count: 3 },
];

export default function DishDialogsGallery() {
  return (
    <>
      <Specimens title="The recipe lacks something">
        {outOfStock.map(({ label, count }) => (
          <Opener key={label} label={label}>
            {({ isVisible, close }) => (
              <CustomizationOutOfStockModalV2
                isVisible={isVisible}
                outOfStockIngredients={galleryChoices.slice(0, count)}
                productName="Copper Kettle"
                onChooseNewIngredientPress={() => undefined}
                onRequestClose={close}
              />
            )}
          </Opener>
        ))}
      </Specimens>
      <Specimens title="Leaving a changed dish">
        <Opener label="The large question">
          {({ isVisible, close }) => (
            <CustomizationConfirmExitModal
              isVisible={isVisible}
              size="lg"
              target="menu"
              onConfirm={close}
              onCancel={close}
            />
          )}
        </Opener>
      </Specimens>
    </>
  );
}
