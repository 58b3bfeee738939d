import type { ReactNode, Ref, SyntheticEvent } from 'react';
import type { ViewProps as NativeViewProps } from 'react-native';
import { View as WebView } from 'react-native-web';
import { hasTrap, type TVProps, trapData } from './tvProps';

type Handler = (event: SyntheticEvent) => void;

/** What a view takes in the browser, where its host is an element of the page. */
export type ViewProps = Pick<NativeViewProps, 'children' | 'style' | 'testID'> &
  TVProps & {
    ref?: Ref<HTMLElement>;
    'aria-disabled'?: boolean;
    onBlur?: Handler;
    onFocus?: Handler;
    onClick?: Handler;
    onContextMenu?: Handler;
    onPointerDown?: Handler;
    onPointerUp?: Handler;
  };

const drawView = WebView as unknown as (props: ViewProps) => ReactNode;

/** The browser's own view, called in place: only one that keeps focus in does anything more. */
export const View = (props: ViewProps): ReactNode =>
  drawView(hasTrap(props) ? { ...props, dataSet: trapData(props) } : props);
View.displayName = 'View';
