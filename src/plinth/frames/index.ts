export { HostedFrame } from './HostedFrame';
export type { HostedFrameHandle, HostedFrameMessageEvent, HostedFrameProps } from './HostedFrameProps';
