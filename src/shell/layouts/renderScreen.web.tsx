import { useIsFocused } from 'expo-router';
import { type ReactNode, useRef, useState } from 'react';
import { type HostInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useCloseRequest } from '@/plinth/focus/useCloseRequest';
import { ModalBackdrop } from '@/plinth/modals/ModalBackdrop';
import { CONTENT_WITHOUT_BG_STYLES } from '@/ui/headers/screenOptions';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { MissingScreen } from '@/ui/loading/MissingScreen';

interface Props {
  children: ReactNode;
  options?: { contentStyle?: StyleProp<ViewStyle> };
}

/** For navigators' `screenLayout`: shows a loading mark while a screen's script is loading. */
export const renderScreen = ({ children, options }: Props) => (
  <>
    <LoadingMark isDialog={options?.contentStyle === CONTENT_WITHOUT_BG_STYLES} />
    {children}
  </>
);

/** The router draws nothing meanwhile. The page's style sheet hides the mark once the screen draws something. */
function LoadingMark({ isDialog }: { isDialog: boolean }) {
  const [hasRoom, setHasRoom] = useState(false);
  const isShown = useIsFocused() && hasRoom;
  const mark = useRef<HostInstance>(null);
  const close = useNavigateBack();
  // The page below can't be used, so the mark already looks and closes as the dialog will.
  const isOverPage = isDialog && isShown;
  useCloseRequest(mark, isOverPage, close, { closesOnBack: false });
  return (
    <View
      ref={mark}
      role="status"
      {...whileEmpty}
      style={styles.screen}
      onLayout={({ nativeEvent }) => setHasRoom(nativeEvent.layout.height > 0)}
    >
      <LoadingAnimation />
      {isOverPage && (
        <View style={StyleSheet.absoluteFill}>
          <ModalBackdrop onPress={close} />
        </View>
      )}
      {isShown && <MissingScreen />}
    </View>
  );
}

const whileEmpty = webOnlyProps({ dataSet: { shown: 'while-empty' } });
const styles = StyleSheet.create({ screen: { flex: 1 } });
