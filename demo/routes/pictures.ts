import { Hono } from 'hono';
import { refuse } from '../answers.ts';
import { picturesNeeded } from '../catalogue/index.ts';
import type { Demo } from '../context.ts';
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

const KEPT_DRAWINGS = 3000;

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

/** Draws every picture when it is first asked for, in the shape asked for. */
export const pictureRoutes = (_demo: Demo): Hono => {
  const app = new Hono();
  const drawings = new Map<string, string>();

  app.get('/:store{images|images-dev|vod-images}/:size/:kind/:file', (c) => {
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
    // Drawn once for its shape; the browser scales lines without loss.
    const ratio = Math.round((wanted.width / wanted.height) * 20) / 20;
    const name = `${key} ${ratio}`;
    let drawing = drawings.get(name);
    if (!drawing) {
      if (drawings.size >= KEPT_DRAWINGS) drawings.clear();
      drawing = draw(subject, { width: Math.round(shape.height * ratio), height: shape.height });
      drawings.set(name, drawing);
    }
    const scaled = drawing.replace(
      /width="[\d.]+" height="[\d.]+"/,
      `width="${wanted.width}" height="${wanted.height}"`,
    );
    return c.body(scaled, 200, {
      'content-type': 'image/svg+xml',
      'cache-control': 'public, max-age=86400',
      'access-control-allow-origin': '*',
    });
  });
  return app;
};
