import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { logger } from '@/common/logger/logger';
import { useCustomer } from '@/domain/customer/customer';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { useCloseRequest } from '@/plinth/focus/useCloseRequest';
import { HostedFrame, type HostedFrameHandle, type HostedFrameMessageEvent } from '@/plinth/frames';
import { useInsets } from '@/plinth/headers/useInsets';
import { IconLink } from '@/plinth/icons';
import { useKeyboardListener } from '@/plinth/keyboard';
import { LoadingPlaceholder } from '@/plinth/loading';
import { ModalBackdrop } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';
import { chatPageOrders, chatPageUrl, readChatPageNews } from '@/services/support-chat/supportChat';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import { useChatTokenQuery } from './ChatToken.generated';

/** The chat with the support, over the page from which the guest opened it. */
export function ChatScreen() {
  const isEnabled = useFeatureFlag('permanent-sierra-enabled');
  const navigateBack = useNavigateBack();
  if (!isEnabled) return <NotFoundView />;
  return (
    <View style={styles.screen}>
      <ModalBackdrop onPress={navigateBack} />
      <SierraHostedFrame onClose={navigateBack} />
    </View>
  );
}

const log = logger.extend('Sierra');

logger.disable('Sierra');

interface SierraHostedFrameProps {
  onClose: () => void;
}

function SierraHostedFrame({ onClose }: SierraHostedFrameProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { top, bottom } = useInsets();
  const { openKeyboardHeight } = useKeyboardListener();
  const panel = useRef<HostInstance>(null);
  const frame = useRef<HostedFrameHandle>(null);
  const [isOpened, setIsOpened] = useState(false);
  const { customer } = useCustomer();
  const { token, isLoading, hasFailed } = useChatToken();
  useCloseRequest(panel, true, onClose, { closesOnBack: false });

  const handleMessage = ({ nativeEvent }: HostedFrameMessageEvent) => {
    const news = readChatPageNews(nativeEvent.data);
    if (news.log) log.info(news.log);
    if (news.error) log.error(news.error);
    if (news.ready) {
      frame.current?.postMessage(chatPageOrders.initialize({ customerId: customer.id, authToken: token }));
    }
    if (news.loaded) frame.current?.postMessage(chatPageOrders.open());
    if (news.opened) setIsOpened(true);
    if (news.closed) onClose();
  };

  const title = formatMessage({ id: 'chat.title', defaultMessage: 'Sierra Chat' });
  return (
    <View
      ref={panel}
      role="dialog"
      aria-modal
      aria-label={title}
      style={[isXS ? styles.page : styles.panel, { paddingTop: top, paddingBottom: openKeyboardHeight || bottom }]}
    >
      {!isLoading && !hasFailed && (
        <HostedFrame
          ref={frame}
          frameId="sierra"
          title={title}
          frameHeight="100%"
          source={{ uri: chatPageUrl }}
          thirdPartyCookiesEnabled
          onMessage={handleMessage}
          containerStyle={[styles.frame, !isOpened && styles.unseen]}
        />
      )}
      {hasFailed && <SierraErrorMessage />}
      {!isOpened && !hasFailed && <SierraLoadingIndicator />}
      {/* Once the chat is open, its page has its own close button. */}
      {(!isOpened || hasFailed) && (
        <IconLink
          name="IconClose"
          iconSize={24}
          accessibilityLabel={formatMessage({ id: 'chat.close', defaultMessage: 'Close Chat' })}
          onPress={() => onClose()}
          style={[styles.close, { top: top + theme.spacing[2] }]}
        />
      )}
    </View>
  );
}

/** The token by which the chat's page recognises the customer. As a secret, it is fetched each time the chat opens. */
function useChatToken() {
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();
  const [isKnown, setIsKnown] = useState(false);
  // An open chat keeps its token. A newer one would come with a new page, without the message that is being typed.
  const pause = !isLoggedIn || isKnown;
  const [{ data, error, fetching, stale }] = useChatTokenQuery({ requestPolicy: 'network-only', pause });
  const hasAnswer = isLoggedIn && (isKnown || (data !== undefined && !error && !fetching && !stale));
  if (hasAnswer !== isKnown) setIsKnown(hasAnswer);
  const token = isLoggedIn ? data?.chatToken?.token : undefined;
  return { token, isLoading: isLoggingIn || fetching || stale, hasFailed: isLoggedIn && Boolean(error) };
}

/** A placeholder that looks like a chat. */
function SierraLoadingIndicator() {
  return (
    <View style={styles.cover}>
      <LoadingPlaceholder rowHeight={60} borderRadius={0} />
      <View style={styles.messages}>
        <LoadingPlaceholder rows={5} rowHeight={[30, 50, 30, 70, 40]} gridGapY={theme.spacing[2]} />
      </View>
      <LoadingPlaceholder rowHeight={60} borderRadius={0} />
    </View>
  );
}

function SierraErrorMessage() {
  return (
    <View style={[styles.cover, styles.failure]}>
      <NotFoundView.Title sizeMatch={['32']} />
      <NotFoundView.Image />
      <NotFoundView.Description />
    </View>
  );
}

const { WHITE } = theme.colors;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...StyleSheet.absoluteFill, zIndex: theme.zIndex.modal, backgroundColor: WHITE },
  panel: {
    position: 'absolute',
    right: theme.spacing[4],
    bottom: theme.spacing[4],
    width: 375,
    height: 625,
    maxHeight: '95%',
    zIndex: theme.zIndex.modal,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: WHITE,
    ...theme.elevations[2],
  },
  frame: { flex: 1 },
  unseen: { opacity: 0 },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', gap: theme.spacing[1], backgroundColor: WHITE },
  messages: { flex: 1, justifyContent: 'flex-end', padding: theme.spacing[2] },
  failure: { alignItems: 'center', justifyContent: 'center', gap: theme.spacing[4], padding: theme.spacing[8] },
  close: { position: 'absolute', right: theme.spacing[2], zIndex: theme.zIndex.tooltip },
});
