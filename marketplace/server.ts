/*
 * Builds the marketplace's HTTP server: one Fastify instance wired to one in-memory state,
 * returned without listening. A request first gets its CORS headers, then its body is parsed, and
 * below `/api/:locale` it is tied to a shop and an account before the route handler runs. Errors
 * end in one handler that gives them a common body, and string answers get their money translated
 * for the shop on the way out.
 */
import Fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { ApiFailure, buildNotFound } from './apiFailure';
import { SHOPS, translateMoney } from './data/countries';
import { registerAddressRoutes } from './routes/addresses';
import { registerBasketRoutes } from './routes/basket';
import { registerBrowseRoutes } from './routes/browse';
import { registerCampaignRoutes } from './routes/campaigns';
import { registerCertificateRoutes } from './routes/certificates';
import { registerCheckoutRoutes } from './routes/checkout';
import { registerCmsRoutes } from './routes/cms';
import { registerConfigurationRoutes } from './routes/configuration';
import { registerCrashReportRoutes } from './routes/crashReports';
import { registerCreditRoutes } from './routes/credits';
import { registerImageRoutes } from './routes/images';
import { registerInboxRoutes } from './routes/inbox';
import { registerMessageRoutes } from './routes/messages';
import { registerOrderRoutes } from './routes/orders';
import { registerPageRoutes } from './routes/pages';
import { registerPasswordPage } from './routes/passwordPage';
import { registerPaymentRoutes } from './routes/payments';
import { registerProductRoutes } from './routes/product';
import { registerProfileRoutes } from './routes/profile';
import { registerRemoteConfigRoutes } from './routes/remoteConfig';
import { registerReturnRoutes } from './routes/returns';
import { registerSellBackRoutes } from './routes/sellBack';
import { registerSellRequestRoutes } from './routes/sellRequests';
import { registerShortLinkRoutes } from './routes/shortLinks';
import { registerTrialMemberRoutes } from './routes/trialMembers';
import { registerVisualSearchRoutes } from './routes/visualSearch';
import { registerWishlistRoutes } from './routes/wishlist';
import { MarketplaceState } from './state';

/**
 * A browser refuses a cross-origin request whose custom headers are not listed here, so a new one
 * has to be added.
 */
const ALLOWED_HEADERS =
  'authorization, content-type, accept, locale, tz, platform, ' +
  'bugsnag-api-key, bugsnag-payload-version, bugsnag-sent-at, bugsnag-integrity';
const ALLOWED_METHODS = 'GET, POST, PUT, DELETE, OPTIONS';

type RouteGroup = (api: FastifyInstance, state: MarketplaceState) => void;

/**
 * These are registered below `/api/:locale`, where `identify` has set `request.shop` and
 * `request.account` before a handler runs.
 */
const API_ROUTES: RouteGroup[] = [
  registerAddressRoutes,
  registerBasketRoutes,
  registerBrowseRoutes,
  registerCampaignRoutes,
  registerCertificateRoutes,
  registerCheckoutRoutes,
  registerCmsRoutes,
  registerConfigurationRoutes,
  registerCreditRoutes,
  registerInboxRoutes,
  registerMessageRoutes,
  registerOrderRoutes,
  registerProductRoutes,
  registerProfileRoutes,
  registerReturnRoutes,
  registerSellBackRoutes,
  registerSellRequestRoutes,
  registerWishlistRoutes,
];

/**
 * Lowercasing lets `/api/SG` find the shop `sg`. The `onSend` hook needs this lookup too, as an
 * answer may be sent before `identify` has set `request.shop`.
 */
function findShop({ params }: FastifyRequest) {
  return SHOPS.get((params as { locale?: string } | null)?.locale?.toLowerCase() ?? '');
}

/** Finds out for whom and in which shop a request is answered. */
function identify(request: FastifyRequest, state: MarketplaceState) {
  const shop = findShop(request);
  if (!shop) {
    throw buildNotFound('This shop');
  }
  request.shop = shop;

  const token = /^bearer\s+(\S+)$/i.exec(request.headers.authorization ?? '')?.[1];
  // No bearer token means a fresh visitor, which is not stored. A token that was sent must resolve
  // to an account, or the request ends in 401.
  const account = token ? state.findByToken(token, shop) : state.createVisitor(shop);
  if (!account) {
    throw new ApiFailure(401, 'Unauthorized', 'Please sign in again.');
  }
  // A visitor follows the shop of the latest request, while a member keeps the locale that
  // `getHomeShop` reads.
  if (!account.isMember) {
    account.locale = shop.locale;
  }
  request.account = account;
}

function registerBodyParsers(server: FastifyInstance) {
  // An empty body with a JSON header (DELETE, POST without content) counts as no body.
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, body, done) => {
    try {
      done(null, body === '' ? null : JSON.parse(String(body)));
    } catch {
      done(new ApiFailure(400, 'InvalidJson', 'The request could not be read.'));
    }
  });
  // The last of repeated fields wins: `a=1&a=2` becomes `{ a: '2' }`.
  server.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, body, done) => done(null, Object.fromEntries(new URLSearchParams(String(body)))),
  );
  // Text fields only: nobody sends files here.
  server.addContentTypeParser(
    'multipart/form-data',
    { parseAs: 'string' },
    (_request, body, done) => {
      // Skips the rest of the part's headers up to the blank line, then takes everything before
      // the next line break followed by two dashes. A part with `name="code"`, a blank line and
      // `A1` gives `{ code: 'A1' }`; the `s` flag lets a value span lines.
      const fields = String(body).matchAll(
        / name="([^"]*)"[^\r]*\r\n(?:[^\r]+\r\n)*\r\n(.*?)\r\n--/gs,
      );
      done(null, Object.fromEntries([...fields].map(([, name, value]) => [name, value])));
    },
  );
}

/** A marketplace of its own, with its own state: nothing listens until `listen` is called. */
export function buildServer(): FastifyInstance {
  const server = Fastify({ routerOptions: { maxParamLength: 500 } });
  const state = new MarketplaceState();

  server.addHook('onRequest', (request, reply, done) => {
    reply.headers({
      'access-control-allow-origin': '*',
      'access-control-allow-methods': ALLOWED_METHODS,
      'access-control-allow-headers': ALLOWED_HEADERS,
      'access-control-expose-headers': 'x-holdingpage',
      'access-control-max-age': '600',
    });
    // A preflight ends here: `done` is not called, so neither body parsing nor `identify` follows.
    if (request.method === 'OPTIONS') {
      reply.code(204).send();
    } else {
      done();
    }
  });

  server.addHook('onSend', (request, _reply, payload, done) => {
    const shop = findShop(request);
    // Buffers and streams pass unchanged, as do answers whose URL names no known shop.
    done(null, shop && typeof payload === 'string' ? translateMoney(payload, shop) : payload);
  });

  registerBodyParsers(server);
  server.setErrorHandler((error, _request, reply) => {
    if (error instanceof ApiFailure) {
      return reply.code(error.status).send(error.body);
    }
    // Fastify's own errors carry a status, such as 413 for a body that is too large; a plain
    // `Error` has none and becomes 500. Only 500 and above are logged.
    const { statusCode = 500, message } = error as { statusCode?: number; message: string };
    if (statusCode >= 500) {
      console.error(error);
    }
    const failure = new ApiFailure(statusCode, 'Error', message);
    return reply.code(statusCode).send(failure.body);
  });
  server.setNotFoundHandler((request, reply) =>
    reply.code(404).send(buildNotFound(request.url.split('?')[0]!).body),
  );

  server.register(
    (api, _options, done) => {
      // Runs after body parsing, so unreadable JSON is answered with 400 before the token is
      // looked at. Being added to `api`, the hook does not apply to the routes registered on
      // `server` below.
      api.addHook('preHandler', (request, _reply, next) => {
        identify(request, state);
        next();
      });
      API_ROUTES.forEach((register) => register(api, state));
      done();
    },
    { prefix: '/api/:locale' },
  );
  registerCrashReportRoutes(server);
  registerImageRoutes(server);
  registerRemoteConfigRoutes(server);
  registerPaymentRoutes(server, state);
  registerPageRoutes(server);
  registerPasswordPage(server);
  registerVisualSearchRoutes(server);
  registerShortLinkRoutes(server);
  registerTrialMemberRoutes(server, state);
  return server;
}
