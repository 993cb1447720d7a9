import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { logger } from '@/common/logger/logger';
import { Icon } from '@/plinth/icons';
import { LoadingPlaceholder } from '@/plinth/loading';
import { SwingingView } from '@/plinth/motion/SwingingView';
import { useKeptInView } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { useIsScreenLow } from '@/plinth/theme/useIsScreenLow';

import { codePalettes, type ScanToPayPalette, titlePalettes } from './scanToPayLook';

interface CodeProps {
  title: string;
  palette: ScanToPayPalette;
  hexagonSize: number;
}

interface ScanToPayQrCodeProps extends CodeProps {
  /** The token that the code holds, unchanged. */
  qrCode: string;
  qrCodeSize: number;
}

export function ScanToPayQrCode({ title, palette, qrCode, hexagonSize, qrCodeSize }: ScanToPayQrCodeProps) {
  const { formatMessage } = useIntl();
  const { ground, squares } = codePalettes[palette];
  const code = useKeptInView();
  return (
    <View style={[styles.column, useIsScreenLow() && styles.lowColumn]}>
      <Title palette={palette}>{title}</Title>
      <View
        ref={code}
        accessible
        role="img"
        aria-label={formatMessage({ id: 'scanToPay.code', defaultMessage: 'QR code for the register' })}
        style={[styles.hexagon, { width: hexagonSize, height: hexagonSize }]}
      >
        <View style={StyleSheet.absoluteFill}>
          <Icon name="IconHexagonQRCode" width={hexagonSize} height={hexagonSize} color={ground} />
        </View>
        <View style={styles.code}>
          <QRCode
            value={qrCode}
            size={qrCodeSize}
            ecl="L"
            color={squares}
            backgroundColor={ground}
            // The log must not contain the token, since it lets its reader pay.
            onError={() => logger.error('The code for the register can’t be drawn')}
          />
        </View>
      </View>
    </View>
  );
}

interface ScanToPayLoadingStateProps extends CodeProps {
  /** Whether the code's size is still unknown. */
  isLoadingSize: boolean;
  /** Whether there will be a card below the code. */
  hasBottomCard: boolean;
}

/** Keeps the code's place, so that nothing moves when the code appears. */
export function ScanToPayLoadingState(props: ScanToPayLoadingStateProps) {
  const { title, palette, hexagonSize, isLoadingSize, hasBottomCard } = props;
  return (
    <>
      <View style={[styles.column, useIsScreenLow() && styles.lowColumn]}>
        <Title palette={palette}>{title}</Title>
        {!isLoadingSize && (
          <SwingingView swing={pulse}>
            <Icon name="IconHexagonQRCode" width={hexagonSize} height={hexagonSize} color={pulseColors[palette]} />
          </SwingingView>
        )}
      </View>
      {hasBottomCard && (
        <LoadingPlaceholder
          rowHeight={150}
          borderRadius={theme.radius.large}
          palette={placeholderPalettes[palette]}
          style={styles.bottom}
        />
      )}
    </>
  );
}

/** Keeps the place of the footer's two buttons. */
export function ScanToPayFooterPlaceholder({ palette }: { palette: ScanToPayPalette }) {
  return (
    <LoadingPlaceholder
      columns={2}
      rowHeight={48}
      borderRadius={48}
      palette={placeholderPalettes[palette]}
      style={styles.filling}
    />
  );
}

function Title({ palette, children }: { palette: ScanToPayPalette; children: string }) {
  return (
    <BodyText role="heading" aria-level={1} sizeMatch={['22']} style={[styles.title, titlePalettes[palette]]}>
      {children}
    </BodyText>
  );
}

const placeholderPalettes = { cream: 'darkGray', 'dark-kale': 'darkestGray' } as const;

const { spacing } = theme;

/** A faint hexagon where the code will appear. */
const pulseColors = { cream: 'rgba(14, 21, 14, 0.05)', 'dark-kale': 'rgba(255, 255, 255, 0.5)' };

/** Fades out and in again within 2250 ms, slowly near the start. */
const pulse = { from: { opacity: 1 }, to: { opacity: 0 }, duration: 1125, curve: [0.12, 0, 0.39, 0] } as const;

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: spacing[10], paddingTop: spacing[6] },
  // The code comes first.
  lowColumn: { flexDirection: 'column-reverse', gap: spacing[2], paddingTop: 0 },
  title: { textAlign: 'center' },
  hexagon: { alignItems: 'center', justifyContent: 'center', padding: spacing[4] },
  // This keeps the code above the hexagon, which is positioned absolutely.
  code: { zIndex: 1 },
  bottom: { marginTop: 'auto' },
  filling: { flex: 1 },
});
