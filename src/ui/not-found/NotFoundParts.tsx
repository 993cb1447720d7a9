/*
 * Draws the content of a page that doesn't exist. NotFoundContent puts the parts in order and
 * passes the optional props through unchanged, so each default lives in the part that draws it.
 * The button is the only part with behaviour: it calls the caller's handler or goes home.
 */
import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { Button } from '@/plinth/buttons';
import { IllusDressing_1 } from '@/plinth/illustrations';
import { Image, type ImageSource } from '@/plinth/images';
import { BodyText, type BodyTextProps, DisplayText, type DisplayTextProps } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/**
 * Exported for a container around the content. It fills a taller parent and centres what is
 * inside, but still grows when the content is taller than that.
 */
export const { notFoundContent } = StyleSheet.create({
  notFoundContent: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[4],
    paddingVertical: theme.spacing[8],
  },
});

/**
 * All props are optional, so the view works without any.
 */
export type NotFoundViewProps = {
  illustration?: ImageSource;
  title?: string;
  description?: string;
  btnLabel?: string;
  withoutCta?: boolean;
  /** Replaces the default, which opens the home screen. */
  onBtnPress?: () => void;
  /**
   * NotFoundContent doesn't accept this one: it has no mount effect that could call it.
   */
  onMount?: () => void;
};

type Props = Omit<NotFoundViewProps, 'onMount'>;

/**
 * Returns siblings without a container, so that the parent's alignment applies to each part
 * directly.
 */
export function NotFoundContent({ illustration, title, description, btnLabel, withoutCta = false, onBtnPress }: Props) {
  return (
    <>
      <NotFoundViewImage illustration={illustration} />
      <NotFoundViewTitle title={title} />
      <NotFoundViewDescription description={description} />
      {!withoutCta && <NotFoundViewCta btnLabel={btnLabel} onBtnPress={onBtnPress} />}
    </>
  );
}

/**
 * Takes the size type from DisplayText, so the two can't drift apart.
 */
type NotFoundViewTitleProps = Pick<DisplayTextProps, 'sizeMatch'> & { title?: string; alignment?: 'center' | 'left' };

export function NotFoundViewTitle({
  title,
  alignment = 'center',
  sizeMatch = ['24', '32', '40', '40'],
}: NotFoundViewTitleProps) {
  // Only a missing title gets the default; an empty string is kept and gives an empty heading. The
  // heading has level 1, as the title of the page.
  const { formatMessage } = useIntl();
  return (
    <DisplayText role="heading" aria-level={1} sizeMatch={sizeMatch} style={[styles.title, { textAlign: alignment }]}>
      {title ?? formatMessage({ id: 'BnnUyl', defaultMessage: 'Oops! Nothing to see here.' })}
    </DisplayText>
  );
}

type NotFoundViewDescriptionProps = Pick<BodyTextProps, 'sizeMatch'> & {
  description?: string;
  alignment?: 'center' | 'left';
};

export function NotFoundViewDescription({
  description,
  alignment = 'center',
  sizeMatch = ['16'],
}: NotFoundViewDescriptionProps) {
  // As with the title, an empty string suppresses the default text. A sizeMatch from the caller
  // replaces the default list as a whole.
  const { formatMessage } = useIntl();
  return (
    <BodyText sizeMatch={sizeMatch} style={[styles.column, { textAlign: alignment }]}>
      {description ??
        formatMessage({
          id: 'k972Uv',
          defaultMessage: 'We ran into an issue. Let’s get you back to the good stuff.',
        })}
    </BodyText>
  );
}

/**
 * The picture is fitted into a square of 200 px without cropping, whatever its proportions.
 */
export function NotFoundViewImage({ illustration = IllusDressing_1 }: { illustration?: ImageSource }) {
  return <Image source={illustration} contentFit="contain" style={styles.picture} />;
}

type NotFoundViewCtaProps = { btnLabel?: string; onBtnPress?: () => void };

/**
 * The caller's handler replaces the way home and doesn't run in addition to it. Otherwise
 * dismissTo goes back to an existing home screen, or replaces the current screen if there is none,
 * so that the missing page doesn't stay in the history above it.
 */
export function NotFoundViewCta({ btnLabel, onBtnPress }: NotFoundViewCtaProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  return (
    <View style={styles.frame}>
      <Button
        testID="not-found-view.btn"
        size="large"
        style={styles.button}
        onPress={() => (onBtnPress ? onBtnPress() : router.dismissTo('/'))}
      >
        {btnLabel ?? formatMessage({ id: 'UHRCml', defaultMessage: 'Return home' })}
      </Button>
    </View>
  );
}

/**
 * The balanced wrapping is for the web only; the maximum width keeps the lines of the description
 * short on wide screens.
 */
const styles = StyleSheet.create({
  title: { marginVertical: theme.spacing[4], ...webOnlyStyles({ textWrap: 'balance' }) },
  column: { maxWidth: 560, ...webOnlyStyles({ textWrap: 'balance' }) },
  picture: { width: 200, height: 200 },
  frame: { marginTop: theme.spacing[8] },
  button: { minWidth: 193 },
});
