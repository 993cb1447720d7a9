/*
 * Checks where a notice banner appears between bars, dialogs and the window's edges, and that it
 * appears only once. Since nothing has a real layout here, each fake bar or dialog carries its box
 * as a test id, and a mocked `getBoundingClientRect` reads the box back from there. The table test
 * renders its screens through `show`, which also pushes the notice, and then compares the banner's
 * padding, shift and right edge. The last test uses the real `Modal` instead.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { NavigationContext } from 'expo-router/react-navigation';
import { type ComponentProps, type PropsWithChildren, useRef } from 'react';
import { type HostInstance, View } from 'react-native';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useKeptInView, useNoticeBannersStackContext } from '@/plinth/notices';
import { DialogFrame } from '@/plinth/notices/noticeRoom';
import { theme } from '@/plinth/theme';
import { setWindowSize } from '@/plinth/theme/setWindowSize';

import { Modal } from '../modal/Modal';
import { AppProviders } from '../testing/AppProviders';
import { NoticeBannersOverlay } from './NoticeBannersOverlay';

const NOTICE_HEIGHT = 70;
/**
 * `show` sets this before it renders, because the mock below reads it at each measurement.
 */
let windowWidth: number;

/** jsdom computes no layout. Elements named after their box get that one; otherwise only the overlay has a size. */
beforeEach(() => {
  fakeOrderApi({});
  // This must be a `function`, not an arrow function: `this` is the element being measured.
  jest.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    // The overlay has no box of its own, so its z-index identifies it. It is 800 high, which is
    // the screen's height in all the boxes below.
    const ownHeight = getComputedStyle(this).zIndex === String(theme.zIndex.overModal) ? 800 : NOTICE_HEIGHT;
    // The test id "16 670 358 60" becomes x 16, y 670, width 358 and height 60. An element without
    // a test id starts at 0, 0 and is as wide as the window.
    const [x = 0, y = 0, width = windowWidth, height = ownHeight] =
      this.getAttribute('data-testid')?.split(' ').map(Number) ?? [];
    return new DOMRect(x, y, width, height);
  });
});
// The spy sits on the prototype that all elements share, so it must go after each test.
afterEach(() => jest.restoreAllMocks());

type Box = [x: number, y: number, width: number, height: number];

/**
 * Stands for a header, tab bar or button that notices must not cover: `useKeptInView` gives the
 * ref that registers it.
 */
function Bar({ box }: { box: Box }) {
  return (
    <View ref={useKeptInView()} testID={box.join(' ')}>
      <View />
    </View>
  );
}

type DialogProps = PropsWithChildren<{ box: Box; isUp?: boolean; coversAll?: boolean }>;

/**
 * Stands for a dialog or sheet. The box belongs to the outer view, which `DialogFrame` gets as its
 * panel; bars among the children are inside the frame.
 */
function Dialog({ box, isUp = true, coversAll, children }: DialogProps) {
  const panel = useRef<HostInstance>(null);
  return (
    <View ref={panel} testID={box.join(' ')}>
      <DialogFrame view={panel} isUp={isUp} coversAll={coversAll}>
        <View />
        {children}
      </DialogFrame>
    </View>
  );
}

/**
 * A navigation whose screen isn't in front. The cast hides that it has only `isFocused`, so
 * calling any other method on it would fail.
 */
const covered = { isFocused: () => false } as ComponentProps<typeof NavigationContext>['value'];

/**
 * The notice never hides by itself, so it is still there when a test looks. The button's label
 * differs from the notice's text, so that `getByText` with that text doesn't match the button.
 */
function Push({ text }: { text: string }) {
  const { push } = useNoticeBannersStackContext();
  return (
    <button type="button" onClick={() => push({ text, palette: 'success', autoHideTimeout: 'never' })}>
      {`Tell ${text}`}
    </button>
  );
}

async function show(width: number, screens: React.ReactNode) {
  windowWidth = width;
  // The size is set before rendering, so that the first render already has the right breakpoint.
  setWindowSize(width);
  render(
    <AppProviders insets={{ top: 24, bottom: 34 }}>
      {screens}
      <NoticeBannersOverlay />
      <Push text="Saved" />
    </AppProviders>,
  );
  // The async `act` waits for the updates that follow the click, so the notice has been placed
  // when the test goes on.
  await act(async () => fireEvent.click(screen.getByText('Tell Saved')));
}

const tabBar: Box = [0, 740, 390, 60];
const button: Box = [16, 670, 358, 60];
const header: Box = [0, 0, 1280, 64];

// Shifts are distances from the screen's edge. The button starts at 670, so the notice moves up by
// 800 - 670 = 130, and its bottom padding drops from 58 to 24 because the inset of 34 is no longer
// needed. Beside the dialog at x 182, `right` is 844 - 182 = 662: the gap of 40 between header and
// dialog is too low for a notice of 70. The button in the middle leaves 400 on its left and 394 on
// its right, so the left wins. For the part at x 900, `right` stays at 0 instead of becoming -56.
it.each<[string, number, React.ReactNode, { bottom?: string; top?: string; move?: string; right?: string }]>([
  ['at the bottom of a phone, above its own bar', 390, null, { bottom: '58px' }],
  [
    'above all that floats at the bottom of a phone',
    390,
    [<Bar key="1" box={button} />, <Bar key="2" box={tabBar} />],
    { bottom: '24px', move: 'translateY(-130px)' },
  ],
  ['below the header', 1280, <Bar key="1" box={header} />, { top: '32px', move: 'translateY(64px)' }],
  [
    'where a covered screen has its header',
    1280,
    <NavigationContext key="1" value={covered}>
      <Bar box={header} />
    </NavigationContext>,
    { move: '' },
  ],
  [
    'over what a sheet covers, and above the sheet',
    390,
    [
      <Bar key="1" box={tabBar} />,
      <Dialog key="2" box={[0, 300, 390, 500]}>
        <Bar box={[0, 700, 390, 100]} />
      </Dialog>,
    ],
    { move: 'translateY(-500px)' },
  ],
  [
    'where a closed sheet keeps a button',
    390,
    <Dialog key="1" isUp={false} box={[0, 300, 390, 500]}>
      <Bar box={button} />
      <Bar box={tabBar} />
    </Dialog>,
    { move: '' },
  ],
  ['beside a drawer', 1280, <Dialog key="1" box={[800, 0, 480, 800]} coversAll={false} />, { right: '480px' }],
  [
    'on a low screen below the header, beside a dialog',
    844,
    [<Bar key="1" box={[0, 0, 844, 64]} />, <Dialog key="2" box={[182, 104, 480, 696]} coversAll={false} />],
    { move: 'translateY(64px)', right: '662px' },
  ],
  [
    'to the left of a button that lies in the middle',
    844,
    [<Bar key="1" box={[0, 0, 844, 360]} />, <Bar key="2" box={[400, 400, 50, 390]} />],
    { move: 'translateY(360px)', right: '444px' },
  ],
  [
    'no wider than the window, beside a part that lies outside',
    844,
    [<Bar key="1" box={[0, 0, 844, 360]} />, <Bar key="2" box={[900, 400, 50, 390]} />],
    { move: 'translateY(360px)', right: '0px' },
  ],
  [
    'beside the controls of a dialog that fills a low screen',
    844,
    <Dialog key="1" box={[78, 0, 688, 800]}>
      <Bar box={[392, 80, 374, 640]} />
    </Dialog>,
    { move: 'translateY(80px)', right: '452px' },
  ],
  [
    'at the bottom of a dialog that fills the screen, above its button',
    390,
    <Dialog key="1" box={[0, 0, 390, 800]}>
      <Bar box={tabBar} />
    </Dialog>,
    { move: 'translateY(-60px)' },
  ],
  [
    'at the very bottom of a list that covers the tab bar',
    390,
    [<Bar key="1" box={tabBar} />, <Dialog key="2" box={[0, 0, 390, 800]} />],
    { bottom: '58px', move: '' },
  ],
])('shows a notice %s', async (_, width, screens, expected) => {
  await show(width, screens);
  const banner = screen.getByTestId('ot-notice-banner');
  // The position is set inline by the overlay, so the nearest ancestor with an inline `right` is
  // the element that is moved.
  const place = banner.closest<HTMLElement>('[style*="right"]');
  const { paddingTop: top, paddingBottom: bottom } = getComputedStyle(banner);
  // `toMatchObject` compares only what a row lists. An empty `move` means that the notice stays at
  // its edge.
  expect({ top, bottom, move: place?.style.transform, right: place?.style.right }).toMatchObject(expected);
});

it('shows a notice once: in the dialog, and on the screen when that has closed', async () => {
  const renderDialog = (isOpen: boolean) => (
    <AppProviders>
      <NoticeBannersOverlay />
      <Modal visible={isOpen}>
        <Push text="Copied" />
      </Modal>
    </AppProviders>
  );
  const { rerender } = render(renderDialog(true));
  await act(async () => fireEvent.click(screen.getByText('Tell Copied')));
  // `getByText` throws when it finds more than one match, so this line also proves that the
  // overlay behind the dialog doesn't show the notice a second time.
  expect(screen.getByText('Copied').closest('[role="dialog"]')).toBeTruthy();
  // The same tree renders again with the dialog closed, so the notice itself must survive and
  // change its place.
  await act(async () => rerender(renderDialog(false)));
  expect(screen.getByText('Copied').closest('[role="dialog"]')).toBeNull();
});
