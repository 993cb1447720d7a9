/*
 * Fills the page with a picture, a heading and a short text when account data could not be loaded.
 * It keeps no state and retries nothing itself: a press on the button goes straight to the
 * function that the caller passes in.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { Button } from '@/plinth/buttons';
import { IllusDressing_1 } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { Main } from '@/ui/page/PageWrapper';

export function JoinOrSignInErrorView({ onTryAgainButtonPress }: { onTryAgainButtonPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Main style={styles.view}>
      <Image source={IllusDressing_1} contentFit="contain" style={styles.picture} />
      <DisplayText role="heading" aria-level={1} sizeMatch={['32']} style={styles.text}>
        {formatMessage({ id: 'R7+wNc', defaultMessage: 'Something went wrong' })}
      </DisplayText>
      <BodyText sizeMatch={['18']} style={styles.text}>
        {formatMessage({
          id: 'Z0YUrZ',
          defaultMessage: 'There was an error while getting your account data, please try later.',
        })}
      </BodyText>
      <Button size="large" style={styles.button} onPress={onTryAgainButtonPress}>
        {formatMessage({ id: 'AAmZGs', defaultMessage: 'Try again' })}
      </Button>
    </Main>
  );
}

/**
 * The view takes all the height it is given, so its content is centred on the whole page. The
 * picture is scaled to fit within its 200 by 200 box without being cropped.
 */
const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing[4], padding: theme.spacing[4] },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center' },
  button: { minWidth: 160 },
});
