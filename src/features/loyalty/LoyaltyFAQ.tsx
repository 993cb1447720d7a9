import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { Button } from '@/plinth/buttons';
import { Collapsible } from '@/plinth/collapse';
import { VStack } from '@/plinth/stacks';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { LoyaltyHomeBand } from './LoyaltyHomeBand';

const { colors, spacing } = theme;

const entryColors = {
  'dark-kale': { question: colors.DARK_KALE, answer: colors.CHARCOAL },
  kale: { question: colors.KALE, answer: colors.CHARCOAL },
  cream: { question: colors.CREAM, answer: colors.CREAM },
} as const;

export interface FAQ {
  title: string;
  description: string;
}

interface LoyaltyFAQEntryProps {
  entry: FAQ;
  palette?: keyof typeof entryColors;
  /** Called with true when the answer opens. */
  onChange?: (isExpanded: boolean) => void;
}

/** A question that opens to show its answer. */
export function LoyaltyFAQEntry({ entry, palette = 'dark-kale', onChange }: LoyaltyFAQEntryProps) {
  const { question, answer } = entryColors[palette];
  return (
    <Collapsible onChange={onChange} style={styles.entry}>
      <Collapsible.Summary.Container>
        <BodyText sizeMatch={['18']} style={[styles.question, { color: question }]}>
          {entry.title}
        </BodyText>
        <Collapsible.Icon iconName="IconCaretDown" iconColor={question} iconStrokeWidth={1.5} style={styles.caret} />
      </Collapsible.Summary.Container>
      <Collapsible.Details>
        <BodyText sizeMatch={['16']} style={[styles.answer, { color: answer }]}>
          {entry.description}
        </BodyText>
      </Collapsible.Details>
    </Collapsible>
  );
}

interface LoyaltyFAQProps extends Pick<LoyaltyFAQEntryProps, 'palette' | 'onChange'> {
  entries: readonly FAQ[];
}

export function LoyaltyFAQ({ entries, palette = 'dark-kale', onChange }: LoyaltyFAQProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.block}>
      <DisplayText role="heading" aria-level={2} sizeMatch={['32']} style={{ color: entryColors[palette].question }}>
        {formatMessage({ id: 'E5ntKO', defaultMessage: 'FAQ' })}
      </DisplayText>
      <VStack hasDivider gap={0}>
        {entries.map((entry) => (
          <LoyaltyFAQEntry key={entry.title} {...{ entry, palette, onChange }} />
        ))}
      </VStack>
    </View>
  );
}

interface LoyaltyHomeFAQProps {
  entries: readonly FAQ[];
  isPremium: boolean;
  title: string;
  subtitle: string;
  /** Each of these two functions adds its button. */
  showHowItWorksModal?: () => void;
  onForgotToScan?: () => void;
}

/** The questions at the end of the rewards tab. */
export function LoyaltyHomeFAQ({
  entries,
  isPremium,
  title,
  subtitle,
  showHowItWorksModal,
  onForgotToScan,
}: LoyaltyHomeFAQProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { props } = useA11ySelector(A11Y_SELECTORS.LOYALTY.FAQ.CONTAINER);
  const textColor = { color: isPremium ? colors.WHITE : colors.KALE };
  const button = {
    size: isXS ? 'large' : 'large-wide',
    palette: isPremium ? 'cream' : 'kale',
    style: styles.button,
  } as const;
  return (
    <LoyaltyHomeBand
      {...props}
      style={isPremium ? styles.dark : styles.light}
      contentStyle={!isXS && { paddingVertical: spacing[16] }}
    >
      <View style={isXS ? styles.column : styles.row}>
        <View style={[styles.header, !isXS && styles.wideHeader]}>
          <DisplayText role="heading" aria-level={2} sizeMatch={['32', '40']} style={textColor}>
            {title}
          </DisplayText>
          <BodyText sizeMatch={['16', '18']} style={textColor}>
            {subtitle}
          </BodyText>
        </View>
        <VStack hasDivider gap={0} style={!isXS && styles.half}>
          {entries.map((entry) => (
            <LoyaltyFAQEntry key={entry.title} entry={entry} palette={isPremium ? 'cream' : 'kale'} />
          ))}
        </VStack>
      </View>
      {(showHowItWorksModal || onForgotToScan) && (
        <View style={styles.footer}>
          {showHowItWorksModal && (
            <Button {...button} onPress={showHowItWorksModal}>
              {formatMessage({ id: '9FIRVh', defaultMessage: 'How it works' })}
            </Button>
          )}
          {onForgotToScan && (
            <Button {...button} onPress={onForgotToScan}>
              {formatMessage({ id: 'R5XJlW', defaultMessage: 'Forgot to scan?' })}
            </Button>
          )}
        </View>
      )}
    </LoyaltyHomeBand>
  );
}

const styles = StyleSheet.create({
  entry: { paddingVertical: spacing[6] },
  question: { flex: 1 },
  caret: { alignSelf: 'center' },
  answer: { paddingTop: spacing[2] },
  block: { gap: spacing[4], paddingHorizontal: spacing[6] },
  light: { backgroundColor: colors.CUCUMBER },
  dark: {
    backgroundColor: colors.BLACK,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.WHITE,
  },
  column: { gap: spacing[6] },
  row: { flexDirection: 'row', gap: spacing[10] },
  half: { flex: 1 },
  header: { gap: spacing[4] },
  // Stands level with the first question.
  wideHeader: { flex: 1, paddingVertical: spacing[6] },
  footer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing[4], marginTop: spacing[6] },
  button: { minWidth: 160 },
});
