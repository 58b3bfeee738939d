import { createServer, type ViteDevServer } from 'vite';
import { serve } from '../demo/serve.ts';
import { viteConfig } from '../vite.config.ts';

/** The back end with both apps from their sources: a saved file shows at once. */
process.env.NODE_ENV = 'development';

const { server } = await serve({
  pages: async (request, response) => {
    if (request.url?.startsWith('/older')) {
      response.statusCode = 404;
      response.end('Older televisions need a build: "npm start" makes and serves it.');
      return;
    }
    const app = (await apps)[request.url?.startsWith('/web') ? 1 : 0];
    app?.middlewares(request, response, () => {
      response.statusCode = 404;
      response.end();
    });
  },
});

const apps: Promise<ViteDevServer[]> = Promise.all(
  (['androidtv', 'web'] as const).map((target) =>
    createServer({
      ...viteConfig(target),
      configFile: false,
      appType: 'spa',
      // News of saved files come over the app's own port.
      server: { middlewareMode: true, hmr: { server } },
    }),
  ),
);
