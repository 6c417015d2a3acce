import type { FastifyInstance } from 'fastify';

const MOST_REPORTS = 100;

/** Takes what the crash reporter's client sends, and shows the latest reports at the same address. */
export function registerCrashReportRoutes(server: FastifyInstance) {
  let reports: unknown[] = [];
  server.post('/crash-reports', (request, reply) => {
    reports = [...reports, request.body].slice(-MOST_REPORTS);
    return reply.code(202).send();
  });
  server.post('/crash-reports/sessions', (_request, reply) => reply.code(202).send());
  server.get('/crash-reports', () => reports);
}
