const MAGIC = [0x89, 0x42, 0x49, 0x46, 0x0d, 0x0a, 0x1a, 0x0a];
const HEADER_SIZE = 64;
const ENTRY_SIZE = 8;

type Preview = { start: number; picture: Blob };

/** A BIF file holds the small pictures of a whole video, each with the second that it begins at. */
export function readPreviews(file: ArrayBuffer): Preview[] {
  const view = new DataView(file);
  const isBif =
    file.byteLength >= HEADER_SIZE && MAGIC.every((byte, at) => view.getUint8(at) === byte);
  if (!isBif) throw new Error('The preview pictures are no BIF file');
  const count = view.getUint32(12, true);
  // 0 stands for whole seconds.
  const unit = (view.getUint32(16, true) || 1000) / 1000;
  return Array.from({ length: count }, (_, index) => {
    const entry = HEADER_SIZE + index * ENTRY_SIZE;
    const [from, to] = [view.getUint32(entry + 4, true), view.getUint32(entry + 12, true)];
    return {
      start: view.getUint32(entry, true) * unit,
      picture: new Blob([file.slice(from, to)], { type: 'image/jpeg' }),
    };
  });
}

/** What a video shows at a moment, for whoever looks for a place in it. */
export class PreviewPictures {
  #previews: Preview[];
  #shown?: { preview: Preview; url: string };

  constructor(file: ArrayBuffer) {
    this.#previews = readPreviews(file);
  }

  /** The address of the picture; good until the next one is asked for. */
  getUrl(seconds: number): string | undefined {
    const preview = this.#previews.findLast(({ start }) => start <= seconds);
    if (preview && preview !== this.#shown?.preview) {
      this.destroy();
      this.#shown = { preview, url: URL.createObjectURL(preview.picture) };
    }
    return preview && this.#shown?.url;
  }

  destroy() {
    if (this.#shown) URL.revokeObjectURL(this.#shown.url);
    this.#shown = undefined;
  }
}

/** The pictures of a file that is fetched first. */
export class Previews {
  #pictures?: PreviewPictures;
  readonly #loading = new AbortController();

  constructor(url: string) {
    fetch(url, { signal: this.#loading.signal })
      .then((answer) => (answer.ok ? answer.arrayBuffer() : Promise.reject(answer.status)))
      .then((file) => {
        this.#pictures = new PreviewPictures(file);
      })
      .catch((error) => {
        if (!this.#loading.signal.aborted) console.warn('No preview pictures', url, error);
      });
  }

  getUrl = (seconds: number) => this.#pictures?.getUrl(seconds);

  destroy() {
    this.#loading.abort();
    this.#pictures?.destroy();
  }
}
