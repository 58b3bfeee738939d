import { Hono } from 'hono';
import sharp from 'sharp';
import { refuse } from '../answers.ts';
import { picturesNeeded } from '../catalogue/index.ts';
import { draw, SHAPES, type Subject } from '../pictures/compose.ts';

const subjects = new Map<string, Subject>(
  picturesNeeded.map((subject) => [`${subject.kind}/${subject.id}`, subject]),
);

/** Pictures of the service itself rather than of something to watch. */
const own: Record<string, string> = {
  'background/splash': 'harbour dusk',
  'background/landing': 'island night',
  'background/banner': 'city dusk',
  'cover/placeholder': 'sky night',
  'poster/placeholder': 'sky night',
};

/** Drawn as lines, sharp at any size. The rest is sent as a photo would be, which a television paints much faster. */
const isLineArt = (kind: string) => ['icon', 'title', 'logo', 'channel', 'crest'].includes(kind);

type Picture = { type: string; content: string | Uint8Array<ArrayBuffer> };

const KEPT_PICTURES = 3000;

/** For all services of this process: tests start one each. */
const pictures = new Map<string, Promise<Picture>>();

/** The sides that a size such as "320x180", "AUTOx48" or "640x360-webp" asks for. */
function readSize(size: string, shape: { width: number; height: number }) {
  const [, w, h] = /^(\d+|AUTO)x(\d+|AUTO)(?:-\w+)?$/.exec(size) ?? [];
  const ratio = shape.width / shape.height;
  const limit = (side: string) => Math.min(Math.max(Number(side), 1), 4096);
  if (w && h && w !== 'AUTO' && h !== 'AUTO') return { width: limit(w), height: limit(h) };
  if (w && w !== 'AUTO') return { width: limit(w), height: Math.round(limit(w) / ratio) };
  if (h && h !== 'AUTO') return { width: Math.round(limit(h) * ratio), height: limit(h) };
  return shape;
}

async function paint(subject: Subject, size: { width: number; height: number }): Promise<Picture> {
  // Composed in the shape of its kind, then scaled: a picture shows the same at every size.
  const { height } = SHAPES[subject.kind] ?? size;
  const width = Math.round(height * (Math.round((size.width / size.height) * 20) / 20));
  const drawing = draw(subject, { width, height }).replace(
    /width="[\d.]+" height="[\d.]+"/,
    `width="${size.width}" height="${size.height}"`,
  );
  if (isLineArt(subject.kind)) return { type: 'image/svg+xml', content: drawing };
  const photo = await sharp(Buffer.from(drawing)).jpeg({ quality: 85 }).toBuffer();
  return { type: 'image/jpeg', content: new Uint8Array(photo) };
}

/** Draws every picture when it is first asked for, in the size asked for. */
export const pictureRoutes = (): Hono => {
  const app = new Hono();

  app.get('/:store{images|images-dev|vod-images}/:size/:kind/:file', async (c) => {
    const { size, kind, file } = c.req.param();
    const id = file.replace(/\.\w+$/, '');
    const shape = SHAPES[kind];
    if (!shape || id === 'missing') return refuse(404, 'noContentAvailable');
    const key = `${kind}/${id}`;
    const subject = subjects.get(key) ?? {
      kind,
      id,
      title: id.replaceAll('-', ' '),
      genre: '',
      mood: own[key] ?? 'sky dusk',
    };
    const wanted = readSize(size, shape);
    const name = `${key} ${wanted.width}x${wanted.height}`;
    let picture = pictures.get(name);
    if (!picture) {
      if (pictures.size >= KEPT_PICTURES) pictures.clear();
      picture = paint(subject, wanted);
      pictures.set(name, picture);
    }
    const { type, content } = await picture;
    return c.body(content, 200, {
      'content-type': type,
      'cache-control': 'public, max-age=86400',
      'access-control-allow-origin': '*',
    });
  });
  return app;
};
