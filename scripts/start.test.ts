/*
 * Occupies one port, runs the start script as a process of its own and reads from its error output
 * which port it complains about and which it proposes.
 */
import { execFile } from 'node:child_process';
import { type AddressInfo, createServer } from 'node:net';
import { join } from 'node:path';

test.each(['APP_PORT', 'MARKETPLACE_PORT'])(
  'nothing starts while another program uses the %s, and free ports are named',
  async (name) => {
    const other = createServer();
    await new Promise<void>((resolve) => other.listen(0, 'localhost', resolve));
    // Listening on 0 let the system pick a free port; here it is read back.
    const { port } = other.address() as AddressInfo;
    const free = { APP_PORT: '1', MARKETPLACE_PORT: '2' };
    const complaint = await new Promise<string>((resolve) => {
      const env = { ...process.env, ...free, [name]: String(port) };
      const script = join(__dirname, 'start.mjs');
      execFile('node', [script], { env, timeout: 20000 }, (_, _out, errors) => resolve(errors));
    });
    other.close();
    expect(complaint).toContain(`uses port ${port}.`);
    // The lookahead refuses the occupied port as a proposal; its closing space still allows a
    // longer number that begins alike.
    expect(complaint).toMatch(new RegExp(` ${name}=(?!${port} )\\d+ .*npm start`));
  },
);
