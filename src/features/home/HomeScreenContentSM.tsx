/*
 * Lays out the home content for wider screens from its props, without state or loading of its own.
 * The texts and the picture come from the SM fields of the content, and a press on the button is
 * reported through ctaPressed, while its address comes from the content.
 */
import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import { PageWrapper } from '@/ui/page/PageWrapper';

import type { HomeContent } from './content/HomeContent';
import { heroThemes } from './content/heroThemes';
import { Home } from './kit/Home';

type Props = { homeContent: HomeContent; ctaPressed: () => void };

/** The home of wider screens: texts on the left, the picture on the right. */
export function HomeScreenContentSM({ homeContent, ctaPressed }: Props) {
  const container = useA11ySelector(A11Y_SELECTORS.HOME.CONTAINER);
  const textContent = useA11ySelector(A11Y_SELECTORS.HOME.HERO.TEXT_CONTENT);
  const image = useA11ySelector(A11Y_SELECTORS.HOME.HERO.IMG);

  // An empty infoText is left out entirely, so no blank line remains between headline and button.
  // The ground color has no SM field: it follows themeXS, and 'light' stands in when that is null
  // or undefined.
  return (
    <PageWrapper {...container.props}>
      <Home.ContainerSM>
        <Home.ColumnLeftSM {...textContent.props}>
          <Home.EyebrowText text={homeContent.eyebrowText} fontColor={homeContent.eyebrowTextColorSM} />
          <Home.HeroText text={homeContent.heroText} fontColor={homeContent.heroTextColorSM} />
          {homeContent.infoText !== '' && (
            <Home.InfoText text={homeContent.infoText} fontColor={homeContent.infoTextColorSM} />
          )}
          <Home.HeaderCta deepLink={homeContent.ctaDeepLink} onPressCta={ctaPressed}>
            {homeContent.ctaText}
          </Home.HeaderCta>
        </Home.ColumnLeftSM>
        <Home.HeroImageSM
          {...image.props}
          imageUrl={homeContent.mainImageSM}
          imageA11yLabel={homeContent.mainImageA11ySM}
          groundColor={heroThemes[homeContent.themeXS ?? 'light'].ground}
        />
      </Home.ContainerSM>
    </PageWrapper>
  );
}
