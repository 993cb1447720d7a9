/*
 * Embeds the identity provider's page and lays a placeholder over it while a step is loading. The
 * ref and the message handler pass straight through to the hosted frame, so the parent can both
 * post to the page and hear from it.
 */
import type { Ref } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { HostedFrame, type HostedFrameHandle, type HostedFrameProps } from '@/plinth/frames';
import { config } from '@/services/identity/config';
import { getAzureAuthEmbeddedFrameUrl } from '@/services/identity/getAzureAuthEmbeddedFrameUrl';

import { JoinOrSignInLoadingPlaceholder } from './JoinOrSignInLoadingPlaceholder';

/**
 * Built once for the module, so each render hands the frame the same object rather than a new
 * source.
 */
const source = { uri: getAzureAuthEmbeddedFrameUrl() };
const allowedHosts = [config.tenantHost];

type Props = Pick<HostedFrameProps, 'frameHeight' | 'onMessage'> & {
  ref: Ref<HostedFrameHandle>;
  isLoading: boolean;
};

/** The identity provider's page. It is there unseen until it tells its height. */
export function JoinOrSignInFrame({ isLoading, frameHeight, ...props }: Props) {
  const { formatMessage } = useIntl();
  // A height of 0 means that none is known yet. At 240 this is false, which adds no style, and the
  // frame height applies.
  const unseen = frameHeight === 0 && styles.unseen;
  return (
    <View style={styles.box}>
      {isLoading && <JoinOrSignInLoadingPlaceholder />}
      <HostedFrame
        {...props}
        frameId="azure-auth-frame"
        title={formatMessage({ id: 'u5cEfo', defaultMessage: 'Sign in or create an account' })}
        source={source}
        allowedHosts={allowedHosts}
        frameHeight={frameHeight}
        scrolling="no"
        scalesPageToFit={false}
        setBuiltInZoomControls={false}
        style={unseen}
        containerStyle={unseen}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 180 },
  // A page without any height would not load everywhere.
  unseen: { height: 1, opacity: 0 },
});
