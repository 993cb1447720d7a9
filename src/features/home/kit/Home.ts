import { HomeColumnLeftSM } from './HomeColumnLeftSM';
import { HomeContainerSM } from './HomeContainerSM';
import { HomeContainerXS } from './HomeContainerXS';
import { HomeContentWrapperXS } from './HomeContentWrapperXS';
import { HomeEyebrowText } from './HomeEyebrowText';
import { HomeHeaderCta } from './HomeHeaderCta';
import { HomeHeaderXS } from './HomeHeaderXS';
import { HomeHeroImageSM } from './HomeHeroImageSM';
import { HomeHeroImageXS } from './HomeHeroImageXS';
import { HomeHeroText } from './HomeHeroText';
import { HomeInfoText } from './HomeInfoText';

/** What the home screen is made of. These parts draw; they know neither the customer nor the content. */
export const Home = {
  ContainerXS: HomeContainerXS,
  ContentWrapperXS: HomeContentWrapperXS,
  HeaderXS: HomeHeaderXS,
  HeroImageXS: HomeHeroImageXS,
  ContainerSM: HomeContainerSM,
  ColumnLeftSM: HomeColumnLeftSM,
  HeroImageSM: HomeHeroImageSM,
  EyebrowText: HomeEyebrowText,
  HeroText: HomeHeroText,
  InfoText: HomeInfoText,
  HeaderCta: HomeHeaderCta,
};
