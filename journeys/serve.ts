// Serves a web build of the app and the marketplace that it was built for, for the journeys and
// the benchmark: tsx journeys/serve.ts FOLDER PORT [FOLDER PORT …]
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';
import { buildServer } from '../marketplace/server';
import { MARKETPLACE_PORT } from './ports';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.txt': 'text/plain',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

/** Addresses of no file are links into the app, and scripts are compressed, as on a real host. */
function serveBuild(folder: string, port: number) {
  const scripts = new Map<string, Buffer>();
  const readScript = (file: string) => {
    const body = scripts.get(file) ?? gzipSync(readFileSync(join(folder, file)));
    scripts.set(file, body);
    return body;
  };
  createServer((request, response) => {
    const path = normalize(decodeURIComponent((request.url ?? '/').split('?')[0]));
    const file = extname(path) ? path : '/index.html';
    try {
      const isScript = extname(file) === '.js';
      const body = isScript ? readScript(file) : readFileSync(join(folder, file));
      response.writeHead(200, {
        'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
        ...(isScript && { 'Content-Encoding': 'gzip' }),
        // The names of built files carry a hash of their content.
        ...(/^\/(_expo|assets)\//.test(file) && { 'Cache-Control': 'max-age=31536000, immutable' }),
      });
      response.end(body);
    } catch {
      response.writeHead(404).end();
    }
  }).listen(port);
}

const builds = process.argv.slice(2);
for (let index = 0; index < builds.length; index += 2) {
  serveBuild(builds[index], Number(builds[index + 1]));
}
void buildServer().listen({ port: MARKETPLACE_PORT, host: '127.0.0.1' });
