/*
 * Starts child processes for other scripts, in a quiet environment. One function waits for a
 * command's end and collects its output; another leaves a server running and hands back a way to
 * stop it, while waitFor polls an address until it answers. A failing command is reported by its
 * code, but a server that ends unasked takes this whole process down.
 */
import { spawn } from 'node:child_process';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(dirname(fileURLToPath(import.meta.url))));

/** Everything runs without asking the network or the terminal for anything. */
const quietEnvironment = {
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_GIT_STATUS: '1',
  FORCE_COLOR: '0',
};

/** Runs a command to its end and gives its exit code, its output and its time in seconds. */
export function run(command, args, { env = {}, cwd = root } = {}) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(binary(command), args, {
      cwd,
      env: { ...quietEnvironment, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const collect = (chunk) => (output += chunk);
    child.stdout.on('data', collect);
    child.stderr.on('data', collect);
    child.on('error', (error) => resolve({ code: 1, output: String(error), seconds: 0 }));
    // Unlike "exit", "close" comes after both pipes have ended, so no output is lost. A command
    // killed by a signal has no code and counts as 1.
    child.on('close', (code) =>
      resolve({ code: code ?? 1, output, seconds: Math.round((Date.now() - started) / 1000) }),
    );
  });
}

/** Starts a command that stays up until it is stopped or this process ends. */
export function serve(command, args, { env = {}, stdio = 'inherit' } = {}) {
  const child = spawn(binary(command), args, {
    cwd: root,
    env: { ...quietEnvironment, ...env },
    stdio,
  });
  let isStopped = false;
  const ended = new Promise((resolve) => child.on('exit', resolve));
  process.on('exit', () => child.kill());
  void ended.then((code) => {
    if (!isStopped) {
      console.error(`${command} ${args.join(' ')} has ended.`);
      process.exit(code ?? 1);
    }
  });
  return {
    stop() {
      // Set before the kill, so that the handler above takes the end for a wanted one.
      isStopped = true;
      child.kill();
      return ended;
    },
  };
}

export async function waitFor(address, seconds = 120) {
  const end = Date.now() + seconds * 1000;
  while (Date.now() < end) {
    // A refused connection becomes null and is tried again. A request begun just before the
    // deadline may outlast it by up to 60 seconds.
    const answer = await fetch(address, { signal: AbortSignal.timeout(60000) }).catch(() => null);
    if (answer?.ok) {
      return answer;
    }
    await new Promise((resolve) => setTimeout(resolve, 250));
  }
  throw new Error(`${address} did not answer within ${seconds} seconds.`);
}

function binary(command) {
  return ['node', 'npm'].includes(command) ? command : join(root, 'node_modules', '.bin', command);
}
