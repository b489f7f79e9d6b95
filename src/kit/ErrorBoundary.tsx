import { Component, createContext, type ReactNode } from 'react';
import { ErrorBlock } from './ErrorBlock';

type OnError = (error: unknown) => void;

/** Called with each error in rendering, anywhere in a root view. */
export const ErrorListener = createContext<OnError | undefined>(undefined);

type Props = {
  children: ReactNode;
  /** Called by the retry, before the children are rendered again. */
  onRetry?: () => void;
  /** Replaces the error block. */
  fallback?: (retry: () => void) => ReactNode;
};

/** Shows the error block if its children fail to render. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  static override contextType = ErrorListener;
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    (this.context as OnError | undefined)?.(error);
  }

  private retry = () => {
    this.props.onRetry?.();
    this.setState({ hasFailed: false });
  };

  override render() {
    const { children, fallback } = this.props;
    if (!this.state.hasFailed) return children;
    return fallback?.(this.retry) ?? <ErrorBlock text="发生错误" onRetry={this.retry} backgroundColor="white" />;
  }
}
