import { createServer } from 'vite';
import { startDemo } from '../demo/server.ts';
import { viteConfig } from '../vite.config.ts';

/** The back end with both apps from their sources: a saved file shows at once. */
const port = Number(process.env.PORT ?? 8080);
process.env.NODE_ENV = 'development';

const [androidtv, web] = await Promise.all(
  (['androidtv', 'web'] as const).map((target, index) =>
    createServer({
      ...viteConfig(target),
      configFile: false,
      appType: 'spa',
      server: { middlewareMode: true, hmr: { port: port + 1 + index } },
    }),
  ),
);

const { url } = await startDemo({
  port,
  host: process.env.HOST || undefined,
  pages: (request, response) => {
    const server = request.url?.startsWith('/web') ? web : androidtv;
    server?.middlewares(request, response, () => {
      response.statusCode = 404;
      response.end();
    });
  },
});
console.log(`\n  From the sources: ${url}/ and ${url}/web/\n`);
