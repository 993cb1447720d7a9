/*
 * Shows the checkbox for the terms with its linked text and, below them, the error that the caller
 * passes in. The box is bound to the form's "terms" value through control, so this component keeps
 * no state of its own. The caller reads the message from the form's errors and hands it back as
 * errorMessage.
 */
import type { Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { organizationPages } from '@/domain/content/organization-links/organizationPages';
import { Form } from '@/plinth/forms';
import { TextLink } from '@/plinth/links';
import { TagAlert } from '@/plinth/tags';
import { BodyText, TextSpace } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import type { JoinFormValues } from './useJoinForm';

type Props = {
  control: Control<JoinFormValues>;
  /**
   * Only "required" is needed, since react-hook-form treats an unticked box as a missing answer.
   */
  rules: { required: string };
  errorMessage?: string;
};

/**
 * One array for the text and its links, created once so that it stays the same between renders.
 */
const sizeMatch = ['14'] as const;
/**
 * Each path is appended directly, as in home followed by "terms/", so this value has to end in a
 * slash.
 */
const { home } = organizationPages;

/** A box to tick. It stands beside the text, whose links must not tick it. */
export function TermsAndConditions({ control, rules, errorMessage }: Props) {
  const { formatMessage } = useIntl();
  // The box has its own accessibility label because the text beside it isn't tied to it. The live
  // region stays mounted without an error, so that screen readers notice when a message is put
  // into it.
  return (
    <View style={styles.group}>
      <View style={styles.row}>
        <Form.Checkbox
          name="terms"
          control={control}
          rules={rules}
          testID="check-terms"
          accessibilityLabel={formatMessage({ id: 'IVcS71', defaultMessage: 'Terms and conditions' })}
        />
        <BodyText sizeMatch={sizeMatch} style={styles.text}>
          {formatMessage({ id: 'ScGalb', defaultMessage: "I agree to Ostrel's" })}
          <TextSpace />
          <TextLink sizeMatch={sizeMatch} href={`${home}terms/`} testID="link-terms-of-use">
            {formatMessage({ id: 'DhxcwE', defaultMessage: 'terms of use' })}
          </TextLink>
          <TextSpace />
          {formatMessage({ id: '6YClj2', defaultMessage: 'and' })}
          <TextSpace />
          <TextLink sizeMatch={sizeMatch} href={`${home}privacy-policy/`} testID="link-privacy-policy">
            {formatMessage({ id: 'BdwPqS', defaultMessage: 'privacy policy' })}
          </TextLink>
          {formatMessage({
            id: 'kZUZ+5',
            defaultMessage: ', and to my enrollment in ot rewards as provided in the',
          })}
          <TextSpace />
          <TextLink sizeMatch={sizeMatch} href={`${home}rewards-agreement`} testID="link-loyalty-terms">
            {formatMessage({ id: 'MG8brQ', defaultMessage: 'terms' })}
          </TextLink>
          {formatMessage({ id: 'mY7aUL', defaultMessage: '.' })}
        </BodyText>
      </View>
      <View aria-live="polite">{errorMessage && <TagAlert palette="caution">{errorMessage}</TagAlert>}</View>
    </View>
  );
}

/**
 * flex: 1 lets the text fill the rest of the row and wrap there instead of pushing past its edge.
 */
const styles = StyleSheet.create({
  group: { gap: theme.spacing[2] },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  text: { flex: 1 },
});
