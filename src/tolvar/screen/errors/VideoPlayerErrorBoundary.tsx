/*
 * Catches errors thrown while the player's tree renders and shows the fallback for the fatal
 * types. An error passes through two steps: the state is derived first, then the report is sent
 * and its id stored. Both buttons go back to NO_ERROR, which renders the children again.
 */
import { PureComponent, type ReactNode } from 'react';
import { sendError } from '../../../core/log/crashReporting';
import { tryAgain } from '../../../device/tryAgain';
import { ErrorTypes } from '../../player/enums';
import { VideoPlayerErrorFallback } from './VideoPlayerErrorFallback';

const FATAL_TYPES: unknown[] = [ErrorTypes.SOURCE_ERROR, ErrorTypes.TOTAL_FAILURE];

/** Whether the player can't go on. */
const isFatalPlayerError = (error: unknown): boolean =>
  FATAL_TYPES.includes((error as { type?: unknown } | null)?.type);

type Props = {
  children: ReactNode;
  onGoBackAfterFatalError: () => void;
};

type State = {
  hasFatalErrorHappened: boolean;
  error: unknown;
  /** By which our reports know the error. */
  uniqueErrorId: string | null;
};

const NO_ERROR: State = { hasFatalErrorHappened: false, error: null, uniqueErrorId: null };

/** The player throws what it can't go on after; the viewer may try again or leave. */
export class VideoPlayerErrorBoundary extends PureComponent<Props, State> {
  override state = NO_ERROR;

  /**
   * React calls this while rendering, so it must stay free of side effects. An error of another
   * type leaves the flag false, and render returns the children.
   */
  static getDerivedStateFromError = (error: unknown): State => ({
    hasFatalErrorHappened: isFatalPlayerError(error),
    error,
    uniqueErrorId: null,
  });

  /**
   * Runs after the fallback is committed, so the id is null at first and filled in by a second
   * render.
   */
  override componentDidCatch(error: unknown) {
    if (isFatalPlayerError(error)) this.setState({ uniqueErrorId: sendError(error) });
  }

  #tryAgain = () => tryAgain(() => this.setState(NO_ERROR));

  #goBack = () => {
    this.setState(NO_ERROR);
    this.props.onGoBackAfterFatalError();
  };

  override render() {
    const { hasFatalErrorHappened, uniqueErrorId } = this.state;
    if (!hasFatalErrorHappened) return this.props.children;
    return (
      <VideoPlayerErrorFallback
        uniqueErrorId={uniqueErrorId}
        onTryAgain={this.#tryAgain}
        onGoBack={this.#goBack}
      />
    );
  }
}
