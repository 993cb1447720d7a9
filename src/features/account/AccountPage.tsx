import type { ComponentProps, PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View, type ViewProps } from 'react-native';

import type { A11ySelectorResult } from '@/common/accessibility/a11ySelectors';
import { Container } from '@/plinth/container';
import { MobileHeader } from '@/plinth/headers';
import { LoadingPlaceholder } from '@/plinth/loading';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { AccountSignedOutMessage } from '@/ui/signed-out/AccountSignedOutMessage';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { AccountMenu } from './AccountMenu';
import { useSignOutEverywhere } from './AccountMenuSignOutItem';
import { type AccountScreenId, accountPages } from './AccountPrimaryMenu';

type AccountScreenContainerProps = PropsWithChildren<{
  screen: AccountScreenId;
  testID?: string;
  /** On phones, removes the margins, so that the content reaches the screen's edges. */
  removeSpacing?: boolean;
  dataSet?: A11ySelectorResult['props']['dataSet'];
}>;

/** A page of the account. On wider screens the account menu stands beside it; a guest is asked to sign in. */
export function AccountScreenContainer(props: AccountScreenContainerProps) {
  return (
    <SignedInOnly signedOutView={AccountSignedOutMessage}>
      <AccountPage {...props} />
    </SignedInOnly>
  );
}

function AccountPage({ screen, testID, removeSpacing, dataSet, children }: AccountScreenContainerProps) {
  const { match, currentBreakpoint } = useResponsive();
  const { isXS } = currentBreakpoint;
  const { signOutDialog, ...signOut } = useSignOutEverywhere();
  return (
    <PageWrapper
      testID={testID}
      showsVerticalScrollIndicator={false}
      withHeaderTitle
      withoutFooter={isXS}
      // Otherwise the first press on a form's button would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      style={styles.ground}
    >
      <Container
        {...(isXS ? { removeSpacing } : { customSpacing: 0 })}
        style={isXS ? styles.page : styles.columns}
        wrapperStyle={styles.page}
      >
        {!isXS && (
          <View style={[styles.menu, { width: match([0, 280, 320]) }]}>
            <AccountMenu screen={screen} {...signOut} />
          </View>
        )}
        <View
          {...(dataSet && { dataSet })}
          style={isXS ? styles.page : [styles.content, { paddingHorizontal: match([0, 40, 40, 80]) }]}
        >
          {children}
        </View>
      </Container>
      {signOutDialog}
    </PageWrapper>
  );
}

/** A section of a page. */
export function AccountScreenSection({ style, ...props }: ViewProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View testID="account.screen-section" {...props} style={[styles.section, !isXS && styles.wideSection, style]} />
  );
}

type TitleProps = { title: string; testID?: string };

type AccountScreenTitleProps = TitleProps & {
  /** With "COMPACT", only phones show the title, because on wider screens the menu beside the page already shows it. */
  visibility?: 'ALWAYS' | 'COMPACT';
};

export function AccountScreenTitle({ title, testID, visibility = 'ALWAYS' }: AccountScreenTitleProps) {
  const { match, currentBreakpoint } = useResponsive();
  if (currentBreakpoint.isXS) return <MobileHeader title={title} testID={testID} />;
  if (visibility === 'COMPACT') return null;
  return (
    <DisplayText testID={testID} role="heading" aria-level={1} size={match([4, 4, 3] as const)} style={styles.title}>
      {title}
    </DisplayText>
  );
}

export function AccountScreenSectionTitle({ title, testID }: TitleProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (!isXS) return <AccountScreenTitle title={title} testID={testID} />;
  return (
    <View style={styles.sectionTitle}>
      <BodyText testID={testID} style={styles.sectionTitleText}>
        {title}
      </BodyText>
    </View>
  );
}

/** A group of related content. On wider screens, it has a frame. */
export function AccountScreenBorderedSection({ style, ...props }: ViewProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <View testID="account.bordered-section" {...props} style={[!isXS && styles.frame, style]} />;
}

type SkeletonProps = ComponentProps<typeof LoadingPlaceholder>;

export function SkeletonLoadingHeaderXS(props: SkeletonProps) {
  return <LoadingPlaceholder palette="quinoa" rowHeight={32} style={styles.header} {...props} />;
}

export function SkeletonLoadingContent(props: SkeletonProps) {
  return <LoadingPlaceholder palette="quinoa" {...props} />;
}

export function SkeletonLoadingContentSM(props: SkeletonProps) {
  return <LoadingPlaceholder palette="quinoa" rowHeight={64} style={styles.row} {...props} />;
}

export function SkeletonLoadingContentLG(props: SkeletonProps) {
  return <LoadingPlaceholder palette="quinoa" rowHeight={128} style={styles.row} {...props} />;
}

/** The placeholder while the favorites load. */
export function AccountFavoritesLoading() {
  return (
    <>
      <SkeletonLoadingContentLG />
      <SkeletonLoadingContentLG />
      <SkeletonLoadingContentLG />
      <SkeletonLoadingContentLG />
    </>
  );
}

/** The placeholder while the payment methods load. */
export function AccountPaymentGiftCardLoading() {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <AccountScreenContainer screen="payment-and-gift-cards">
      <AccountScreenTitle title={formatMessage(accountPages['payment-and-gift-cards'].label)} visibility="COMPACT" />
      <AccountScreenSection>
        <SkeletonLoadingHeaderXS />
        <SkeletonLoadingContentSM />
        <SkeletonLoadingContentSM />
        <SkeletonLoadingHeaderXS />
        {!isXS && <SkeletonLoadingContentLG />}
        <SkeletonLoadingContentSM />
        {isXS ? <SkeletonLoadingContentSM /> : <SkeletonLoadingContentLG />}
      </AccountScreenSection>
    </AccountScreenContainer>
  );
}

const { DARK_KALE, GRAY, APP_BACKGROUND } = theme.colors;

const styles = StyleSheet.create({
  ground: { backgroundColor: APP_BACKGROUND },
  page: { flexGrow: 1 },
  columns: { flexGrow: 1, flexDirection: 'row', minHeight: 700 },
  menu: {
    paddingHorizontal: theme.spacing[10],
    paddingVertical: theme.spacing[12],
    borderRightWidth: 1,
    borderRightColor: DARK_KALE,
  },
  content: { flex: 1, paddingTop: theme.spacing[12] },
  section: { flexGrow: 1 },
  wideSection: {
    width: '100%',
    maxWidth: 664,
    marginBottom: theme.spacing[10],
    borderRadius: theme.radius.large,
    backgroundColor: APP_BACKGROUND,
  },
  title: { marginBottom: theme.spacing[4] },
  sectionTitle: { width: '100%', paddingBottom: theme.spacing[4], borderBottomWidth: 1, borderBottomColor: DARK_KALE },
  sectionTitleText: { fontSize: 16 },
  frame: { padding: theme.spacing[6], borderWidth: 1, borderColor: GRAY, borderRadius: theme.radius.large },
  header: { marginVertical: theme.spacing[2] },
  row: { marginBottom: theme.spacing[2] },
});
