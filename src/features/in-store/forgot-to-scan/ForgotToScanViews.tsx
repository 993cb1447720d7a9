import { Fragment, type PropsWithChildren, type ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { CustomNavigationHeader } from '@/plinth/headers';
import { Icon } from '@/plinth/icons';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage, Image } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { SUPPORT_TAG } from './useForgotToScanContent';

interface FormContainerProps {
  image?: string;
  imageA11y?: string;
}

/** One column on phones; wider screens show a picture beside it. */
export function ForgotToScanFormContainer({ image, imageA11y, children }: PropsWithChildren<FormContainerProps>) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View style={[styles.half, !isXS && styles.halves]}>
      {!isXS && (
        <View style={styles.half}>
          <FallbackImage
            baseUrl={image}
            contentfulOptions={{ fm: 'webp', q: 70 }}
            defaultImage={IllusEmpty_2}
            alt={imageA11y ?? ''}
            contentFit={image ? 'cover' : 'contain'}
            style={StyleSheet.absoluteFill}
          />
        </View>
      )}
      <View style={styles.half}>
        <PageWrapper withoutFooter safeAreaEdges={['right', 'bottom', 'left']} keyboardShouldPersistTaps="handled">
          <View style={[styles.column, !isXS && styles.wideColumn]}>{children}</View>
        </PageWrapper>
      </View>
    </View>
  );
}

interface HeaderProps {
  goBack?: () => void;
  /** While a claim is being sent, the guest can't go back and send another one. */
  isBusy: boolean;
  onClose: () => void;
}

export function ForgotToScanHeader({ goBack, isBusy, onClose }: HeaderProps) {
  const { formatMessage } = useIntl();
  return (
    <View role="banner">
      <CustomNavigationHeader.Container safeAreaEdges={['top']}>
        {goBack && (
          <CustomNavigationHeader.Button.Left
            name="IconArrowLeft"
            accessibilityLabel={formatMessage({ id: 'x7dwJG', defaultMessage: 'Go back' })}
            disabled={isBusy}
            onPress={goBack}
          />
        )}
        <CustomNavigationHeader.Text>
          {formatMessage({ id: 'ONH0Ft', defaultMessage: 'Request Points' })}
        </CustomNavigationHeader.Text>
        <CustomNavigationHeader.Button.Right
          name="IconClose"
          accessibilityLabel={formatMessage({ id: 'aYWSX8', defaultMessage: 'Close' })}
          onPress={onClose}
        />
      </CustomNavigationHeader.Container>
    </View>
  );
}

/** Texts at the top and buttons at the bottom; on wider screens, both in the middle. */
function Stage({ actions, children }: PropsWithChildren<{ actions: ReactNode }>) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View style={[styles.stage, { justifyContent: isXS ? 'space-between' : 'center' }]}>
      <View style={styles.group}>{children}</View>
      <View style={styles.group}>{actions}</View>
    </View>
  );
}

function Title({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    // On phones, the header holds the first heading.
    <BodyText role="heading" aria-level={isXS ? 2 : 1} sizeMatch={['24']} style={styles.centered}>
      {children}
    </BodyText>
  );
}

interface LandingProps {
  title: string;
  subtitle: string;
  faqLink: string;
  onGetStartedPressed: () => void;
  onFaqPressed: () => void;
}

export function ForgotToScanLanding({ title, subtitle, faqLink, onGetStartedPressed, onFaqPressed }: LandingProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const invitation = (
    <>
      <Icon name="IconOtRewardKaleFill" width={67} height={67} />
      <Title>{title}</Title>
      <BodyText sizeMatch={['16']} style={styles.centered}>
        {subtitle}
      </BodyText>
    </>
  );
  // On wider screens, the form is beside this, so no button is needed.
  if (!isXS) return <View style={styles.group}>{invitation}</View>;
  const actions = (
    <>
      <Button size="large-wide" onPress={onGetStartedPressed}>
        {formatMessage({ id: 'O9NyoZ', defaultMessage: 'Get started' })}
      </Button>
      <ForgotToScanFaqLink link={faqLink} onPress={onFaqPressed} />
    </>
  );
  return (
    <Stage actions={actions}>
      <View style={styles.room} />
      {invitation}
    </Stage>
  );
}

export function ForgotToScanFaqLink({ link, onPress }: { link: string; onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <BodyText sizeMatch={['16']} style={styles.centered}>
      {formatMessage({ id: 'JiOn55', defaultMessage: 'See' })}{' '}
      <TextLink
        sizeMatch={['16']}
        href={link}
        accessibilityLabel={formatMessage({ id: 'FH1aeg', defaultMessage: 'Open FAQ' })}
        onPress={onPress}
      >
        {formatMessage({ id: 'wR9c5s', defaultMessage: 'DI Roruvud FAQ' })}
      </TextLink>{' '}
      {formatMessage({ id: 'vyots1', defaultMessage: 'to learn more.' })}
    </BodyText>
  );
}

export function ForgotToScanSuccess(props: { onViewPointsHistory: () => void; onBack: () => void }) {
  const { formatMessage } = useIntl();
  const actions = (
    <>
      <Button palette="kaleLightest" size="large-wide" onPress={props.onViewPointsHistory}>
        {formatMessage({ id: 'HcXS6Z', defaultMessage: 'View your points history' })}
      </Button>
      <TextLink sizeMatch={['16']} style={styles.link} onPress={props.onBack}>
        {formatMessage({ id: 'OoV3hp', defaultMessage: 'Back to home' })}
      </TextLink>
    </>
  );
  return (
    <Stage actions={actions}>
      <Icon name="IconOtRewardKaleFill" width={67} height={67} />
      <Title>{formatMessage({ id: 'nt3oha', defaultMessage: 'Your request was successful!' })}</Title>
      <BodyText sizeMatch={['16']} style={styles.centered}>
        {formatMessage({ id: '8sISFH', defaultMessage: 'Points were added to your account.' })}
      </BodyText>
    </Stage>
  );
}

const errorTitles = {
  refused: { id: '8Jxf4s', defaultMessage: 'We could not place this request.' },
  unanswered: { id: 'forgotToScan.outcomeUnknownTitle', defaultMessage: 'We have not heard back about your points.' },
};

interface ErrorProps {
  error: string;
  /** Whether the answer got lost, so that the guest may have the points anyway. */
  isUnanswered: boolean;
  onSupport: () => void;
  onClose: () => void;
  /** Goes back to try again, where that makes sense. */
  onBack?: () => void;
}

export function ForgotToScanError({ error, isUnanswered, onSupport, onClose, onBack }: ErrorProps) {
  const { formatMessage } = useIntl();
  const actions = (
    <>
      <Button palette="kaleLightest" size="large-wide" onPress={onClose}>
        {formatMessage({ id: 'M3xcrU', defaultMessage: 'Close' })}
      </Button>
      {onBack && (
        <TextLink sizeMatch={['16']} style={styles.link} onPress={onBack}>
          {formatMessage({ id: 'RH1n6o', defaultMessage: 'Submit another request' })}
        </TextLink>
      )}
    </>
  );
  return (
    <Stage actions={actions}>
      <Image source={IllusEmpty_2} alt="" contentFit="contain" style={styles.picture} />
      <Title>{formatMessage(errorTitles[isUnanswered ? 'unanswered' : 'refused'])}</Title>
      <BodyText sizeMatch={['16']} style={styles.centered}>
        {error.split(SUPPORT_TAG).map((part, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text keep their order
          <Fragment key={index}>
            {index > 0 && (
              <TextLink sizeMatch={['16']} onPress={onSupport}>
                {formatMessage({ id: 'pStuUz', defaultMessage: 'contact support' })}
              </TextLink>
            )}
            {part}
          </Fragment>
        ))}
      </BodyText>
    </Stage>
  );
}

const { spacing } = theme;

const styles = StyleSheet.create({
  column: { flexGrow: 1, padding: spacing[6] },
  wideColumn: { alignSelf: 'center', justifyContent: 'center', gap: spacing[8], width: '100%', maxWidth: 480 },
  half: { flex: 1 },
  halves: { flexDirection: 'row' },
  stage: { flexGrow: 1, gap: spacing[8] },
  group: { alignItems: 'center', gap: spacing[4] },
  centered: { textAlign: 'center' },
  room: { height: spacing[10] },
  link: { textAlign: 'center' },
  picture: { width: 200, height: 200 },
});
