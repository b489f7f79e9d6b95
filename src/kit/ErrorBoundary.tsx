import { Component, type ReactNode } from 'react';
import { ErrorBlock } from './ErrorBlock';

type Props = {
  children: ReactNode;
  onError?: (error: unknown) => void;
  /** What the retry does before the children are drawn again. */
  onRetry?: () => void;
};

/** Shows the error block where its children fail to draw. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    this.props.onError?.(error);
  }

  private retry = () => {
    this.props.onRetry?.();
    this.setState({ hasFailed: false });
  };

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <ErrorBlock text="发生错误" onRetry={this.retry} backgroundColor="white" />;
  }
}
