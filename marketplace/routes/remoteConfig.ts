import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { FastifyInstance } from 'fastify';

const FILE = join(__dirname, '..', 'remote-config.json');

/** Read at every request: a test or a developer changes the file, and the next start sees it. */
export function registerRemoteConfigRoutes(server: FastifyInstance) {
  server.get('/remote-config.json', async () => JSON.parse(await readFile(FILE, 'utf8')));
}
