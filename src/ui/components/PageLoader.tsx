import type { ComponentProps } from 'react';
import { useEmptyPage } from '../../navigation/emptyPage';
import { Loader } from './Loader';

/** In place of all that a page is going to show. */
export function PageLoader(props: ComponentProps<typeof Loader>) {
  useEmptyPage();
  return <Loader {...props} />;
}
