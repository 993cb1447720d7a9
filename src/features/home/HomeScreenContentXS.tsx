/*
 * Lays out the phone's home screen: a hero picture with the header, the texts and the order button
 * on it, and a bag button that floats outside the page's container. The theme named in
 * `homeContent` picks one look, which colors the header icon, the button, the ground behind the
 * picture and the status bar together. The colors of the texts come from `homeContent` itself, so
 * both have to suit the same picture.
 */
import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import { FloatingButtons } from '@/ui/floating-buttons/FloatingButtons';

import type { HomeContent } from './content/HomeContent';
import { heroThemes } from './content/heroThemes';
import { Home } from './kit/Home';
import { useHomeNavigation } from './useHomeNavigation';
import { useStatusBarStyle } from './useStatusBarStyle';

type Props = { homeContent: HomeContent; ctaPressed: () => void; bagPressed: () => void };

/** The phone's home: the texts stand on the picture. */
export function HomeScreenContentXS({ homeContent, ctaPressed, bagPressed }: Props) {
  const container = useA11ySelector(A11Y_SELECTORS.HOME.CONTAINER);
  const textContent = useA11ySelector(A11Y_SELECTORS.HOME.HERO.TEXT_CONTENT);
  const image = useA11ySelector(A11Y_SELECTORS.HOME.HERO.IMG);
  // Content without a theme gets the light look: a cream header icon, a kale ground and a light
  // status bar. An unknown theme name has become undefined in `getHomeContent` before it gets
  // here.
  const look = heroThemes[homeContent.themeXS ?? 'light'];
  const { navigateToAccount } = useHomeNavigation();
  useStatusBarStyle(look.statusBar);

  return (
    <>
      <Home.ContainerXS {...container.props}>
        <Home.HeroImageXS
          {...image.props}
          imageUrl={homeContent.mainImageXS}
          imageA11yLabel={homeContent.mainImageA11yXS}
          groundColor={look.ground}
        >
          <Home.ContentWrapperXS {...textContent.props}>
            <Home.HeaderXS iconColor={look.text} onPressAccount={navigateToAccount}>
              <Home.EyebrowText text={homeContent.eyebrowText} fontColor={homeContent.eyebrowTextColorXS} />
              <Home.HeroText text={homeContent.heroText} fontColor={homeContent.heroTextColorXS} />
              {homeContent.infoText !== '' && (
                <Home.InfoText text={homeContent.infoText} fontColor={homeContent.infoTextColorXS} />
              )}
              <Home.HeaderCta palette={look.button} deepLink={homeContent.ctaDeepLink} onPressCta={ctaPressed}>
                {homeContent.ctaText}
              </Home.HeaderCta>
            </Home.HeaderXS>
          </Home.ContentWrapperXS>
        </Home.HeroImageXS>
      </Home.ContainerXS>
      <FloatingButtons.Container>
        <FloatingButtons.Bag showMessage={false} onPress={bagPressed} />
      </FloatingButtons.Container>
    </>
  );
}
