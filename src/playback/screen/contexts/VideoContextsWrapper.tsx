/*
 * Puts the children inside both providers; the props, children included, go to the inner one,
 * which loads the chapters.
 */
import type { ComponentProps } from 'react';
import { AnnotationsContextProvider } from './AnnotationsContext';
import { VideoContextNativeProvider } from './VideoContextNative';

export const VideoContextsWrapper = (props: ComponentProps<typeof AnnotationsContextProvider>) => (
  <VideoContextNativeProvider>
    <AnnotationsContextProvider {...props} />
  </VideoContextNativeProvider>
);
