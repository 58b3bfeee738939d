/*
 * Wraps the default loader of hls.js so that codec names in text answers are exchanged before the
 * engine parses them.
 */
import Hls, { type LoaderCallbacks, type LoaderContext } from 'hls.js';
import { type CodecReplacements, replaceCodecs } from '../replaceCodecs';

/** A playlist loader for devices that refuse codecs which they can play under another name. */
export function loaderReplacing(replacements: CodecReplacements) {
  const Loader = Hls.DefaultConfig.loader;
  return class extends Loader {
    override load(
      context: LoaderContext,
      config: Parameters<InstanceType<typeof Loader>['load']>[1],
      callbacks: LoaderCallbacks<LoaderContext>,
    ) {
      super.load(context, config, {
        ...callbacks,
        // Answers that aren't text pass unchanged. The answer is copied, not altered, and the
        // remaining arguments go on as they came.
        onSuccess: (response, ...rest) => {
          const data =
            typeof response.data === 'string'
              ? replaceCodecs(response.data, replacements)
              : response.data;
          callbacks.onSuccess({ ...response, data }, ...rest);
        },
      });
    }
  };
}
