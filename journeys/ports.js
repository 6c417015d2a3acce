// The ports of test runs, apart from those of `npm start`. TEST_PORT moves them, so that several
// checkouts can be tested at once.
const MARKETPLACE_PORT = Number(process.env.TEST_PORT ?? 4100);
const APP_PORT = MARKETPLACE_PORT + 1;

exports.MARKETPLACE_PORT = MARKETPLACE_PORT;
exports.APP_PORT = APP_PORT;
exports.MARKETPLACE = `http://localhost:${MARKETPLACE_PORT}`;
exports.APP = `http://localhost:${APP_PORT}`;
