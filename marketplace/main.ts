/*
 * Starts the server on all network interfaces; a failed start sets exit code 1.
 */
import { buildServer } from './server';

/**
 * PORT wins over MARKETPLACE_PORT.
 */
const port = Number(process.env.PORT ?? process.env.MARKETPLACE_PORT ?? 4000);

buildServer()
  .listen({ port, host: '0.0.0.0' })
  .then(() => console.log(`The marketplace is open at http://localhost:${port}`))
  .catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
