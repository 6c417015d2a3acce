/*
 * Answers GET /remote-config.json by handing the request straight to readRemoteConfig.
 */
import type { FastifyInstance } from 'fastify';
import { readRemoteConfig } from '../remoteConfig';

export function registerRemoteConfigRoutes(server: FastifyInstance) {
  server.get('/remote-config.json', readRemoteConfig);
}
