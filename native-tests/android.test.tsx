/** Tests what Android does differently from browsers and iPhones. */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import CameraManager from 'expo-camera/build/ExpoCameraManager';
import { ExpoRoot } from 'expo-router';
import { createRef } from 'react';
import { AppState, Dimensions, Keyboard, StyleSheet, Text, View } from 'react-native';

import { noop } from '@/common/functions/functions';
import { BagHeaderLink } from '@/features/bag/BagHeader';
import { Image } from '@/plinth/images';
import { useKeyboardAvoiderPadding } from '@/plinth/keyboard';
import { AnimatedDialog, AnimatedDialogView } from '@/plinth/modals/animated-dialog';
import { NutritionDialog } from '@/plinth/nutrition/NutritionDialog';
import { QRCodeScanner } from '@/plinth/scanner';
import { BodyText } from '@/plinth/text';
import { FirewallPage } from '@/ui/firewall/FirewallPage';

type Element = ReturnType<typeof screen.getByText>;

const getElevation = ({ props }: Element): number => StyleSheet.flatten(props.style)?.elevation ?? 0;

function Sheet() {
  return (
    <AnimatedDialog show>
      <AnimatedDialogView>
        <Text>12:40</Text>
      </AnimatedDialogView>
    </AnimatedDialog>
  );
}

function Pill() {
  return (
    <NutritionDialog isShown onTogglePress={noop} toggleA11yLabel="Close" dialogA11yLabel="Nutrition">
      <Text>635 Cal</Text>
    </NutritionDialog>
  );
}

it.each([
  ['12:40', Sheet],
  ['635 Cal', Pill],
])('draws no background with a shadow over "%s"', async (text, Screen) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const routes = { keys: () => ['./index.tsx'], resolve: (file: string) => file, id: text };
  await render(<ExpoRoot context={Object.assign(() => ({ default: Screen }), routes)} />);
  for (let part: Element | null = screen.getByText(text); part?.parent; part = part.parent) {
    const layers = part.parent.children.filter((child) => typeof child !== 'string');
    expect(getElevation(part)).toBe(Math.max(...layers.map(getElevation)));
  }
});

it('reads out a text that changes', async () => {
  await render(<BodyText aria-live="polite">2</BodyText>);
  expect(screen.getByText('2')).toHaveProp('accessibilityLiveRegion', 'polite');
});

it('lets a screen reader find a word that can be pressed', async () => {
  await render(
    <BodyText>
      from{' '}
      <BagHeaderLink accessibilityLabel="Change location" onPress={noop}>
        Hudson Square
      </BagHeaderLink>
    </BodyText>,
  );
  expect(screen.getByText('Hudson Square')).toHaveProp('accessibilityRole', 'link');
});

it('gives the picture on a card no stop of its own', async () => {
  await render(<Image source="https://pictures.example/kale.webp" alt="Kale" />);
  expect(screen.getByLabelText('Kale')).toHaveProp('accessible', false);
});

function Page() {
  return <View testID="page" style={useKeyboardAvoiderPadding().keyboardPadding} />;
}

it("makes room for the keyboard and the system's bar below it", async () => {
  const screenY = Dimensions.get('window').height - 348;
  jest.spyOn(Keyboard, 'metrics').mockReturnValue({ screenX: 0, screenY, width: 390, height: 300 });
  await render(<Page />);
  expect(screen.getByTestId('page')).toHaveStyle({ paddingBottom: 348 });
});

it("takes the firewall's token only from its own page", async () => {
  const onMessage = jest.fn();
  await render(<FirewallPage ref={createRef()} baseUrl="https://api.example" onMessage={onMessage} />);
  for (const site of ['elsewhere', 'api']) {
    const message = { data: JSON.stringify({ token: site }), url: `https://${site}.example/` };
    await fireEvent(screen.root?.children[0] as Element, 'message', { nativeEvent: message });
  }
  expect(onMessage.mock.calls).toEqual([[{ token: 'api' }]]);
});

it("shows the camera to a guest who has allowed it in the phone's settings", async () => {
  const report = jest.fn();
  await render(<QRCodeScanner onRequestPermissionResponse={report} onScanSuccess={noop} />);
  expect(report).not.toHaveBeenCalled();
  Object.assign(CameraManager, { getCameraPermissionsAsync: async () => ({ granted: true }) });
  Object.assign(AppState, { currentState: 'active' });
  for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) await act(async () => hear('active'));
  expect(report.mock.calls).toEqual([[true]]);
});
