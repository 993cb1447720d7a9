import { Component, type ComponentType, type ErrorInfo, type PropsWithChildren } from 'react';

type Props = PropsWithChildren<{
  onError: (error: unknown, info: ErrorInfo) => void;
  FallbackComponent: ComponentType<{ error: unknown }>;
}>;

type State = { caught?: { error: unknown } };

/** Catches what its children throw while they are drawn. Only a class can. */
export class ErrorCatcher extends Component<Props, State> {
  override state: State = {};

  static getDerivedStateFromError(error: unknown): State {
    return { caught: { error } };
  }

  override componentDidCatch(error: unknown, info: ErrorInfo): void {
    this.props.onError(error, info);
  }

  override render() {
    const { FallbackComponent, children } = this.props;
    return this.state.caught ? <FallbackComponent error={this.state.caught.error} /> : children;
  }
}
