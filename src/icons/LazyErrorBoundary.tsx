import { Component, type ReactNode } from 'react';

type Props = { children: ReactNode; fallback?: ReactNode };
type State = { failed: boolean };

/**
 * Draws its fallback, if any, in place of content that failed, and tries again when it is given
 * content anew. React itself reports what was caught.
 */
export class LazyErrorBoundary extends Component<Props, State> {
  state: State = { failed: false };

  static getDerivedStateFromError(): State {
    return { failed: true };
  }

  componentDidUpdate(previousProps: Props, previousState: State) {
    // Only a draw from above brings new children: the boundary's own redraws must not retry for ever.
    const isDrawnAnew = previousProps.children !== this.props.children;
    if (previousState.failed && this.state.failed && isDrawnAnew) this.setState({ failed: false });
  }

  render() {
    return this.state.failed ? this.props.fallback : this.props.children;
  }
}
