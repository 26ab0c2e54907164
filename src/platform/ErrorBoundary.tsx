import { Component, type ReactNode } from 'react';

export interface BoundaryProps {
  children: ReactNode;
  /** `retry` renders the children again. */
  fallback: (retry: () => void) => ReactNode;
}

interface Props extends BoundaryProps {
  onError: (error: unknown) => void;
}

interface State {
  hasFailed: boolean;
  content: ReactNode;
}

export class ErrorBoundary extends Component<Props, State> {
  override state = { hasFailed: false, content: this.props.children };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  /** Tries again when the children change. */
  static getDerivedStateFromProps({ children }: Props, { content }: State) {
    return children === content ? null : { hasFailed: false, content: children };
  }

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  override render() {
    const { children, fallback } = this.props;
    return this.state.hasFailed ? fallback(() => this.setState({ hasFailed: false })) : children;
  }
}
