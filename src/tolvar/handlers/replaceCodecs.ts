/** Codecs that a manifest names, each with the one to use in its place. */
export type CodecReplacements = readonly (readonly [string, string])[];

export const replaceCodecs = (manifest: string, replacements: CodecReplacements) =>
  manifest.replace(/\bcodecs="[^"]*"/gi, (codecs) =>
    replacements.reduce((text, [from, to]) => text.replaceAll(from, to), codecs),
  );
