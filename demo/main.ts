import { startDemo } from './server.ts';

const port = Number(process.env.PORT ?? 8080);

try {
  const { url } = await startDemo({ port });
  console.log(`
  Parvel! TV is on:

    ${url}/        as on Android TV
    ${url}/web/    as on a web television

  Arrows move, Enter selects, Escape goes back. Ctrl+C switches off.
`);
} catch (error) {
  const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(
    isTaken
      ? `Port ${port} is taken: close what uses it, or choose another with PORT=8081 npm start.`
      : error,
  );
  process.exit(1);
}
