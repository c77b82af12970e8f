import { createHash } from 'node:crypto';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { type AddressInfo, connect, type Socket } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { prepareFirstVisit, startSandbox } from '../../sandbox/main';
import { buildClient } from '../../scripts/build.mjs';
import { seededRandom } from '../../src/framework/random';

export const faults = ['404', '503', 'silence', 'half a file', 'another file'] as const;
export type Fault = (typeof faults)[number];

/** What comes in place of a file when a network shows its own page first. */
const ANOTHER =
  '<!doctype html><title>Hotel</title><p>Welcome. Please enter your room number to use the network.</p>';
const HASH = '0123456789';
const KEPT = 'public, max-age=31536000, immutable';
/** Where the client looks for its code, until an origin puts its own address there. */
const CODE = 'http://code.invalid';

type Change = (path: string, body: Buffer) => Buffer | string;

/** One server of a real installation, at an origin of its own. It hands the sandbox's answers on, as long as it works. */
class Origin {
  /** What is wrong with it now. */
  fault: Fault | undefined;
  readonly paths = new Set<string>();
  private readonly sockets = new Set<Socket>();
  private readonly server = createServer((request, response) => void this.answer(request, response));

  constructor(
    private readonly sandbox: () => URL,
    /** What the sandbox is asked for, where that is another path. */
    private readonly pathOf = (path: string) => path,
    private readonly change: Change = (_, body) => body,
    private readonly headers: Record<string, string> = {},
  ) {
    this.server.on('upgrade', (request, socket: Socket) => this.join(request, socket));
  }

  async listen(): Promise<this> {
    await new Promise<void>(done => this.server.listen(0, '127.0.0.1', done));
    return this;
  }

  get port(): number {
    return (this.server.address() as AddressInfo).port;
  }

  get url(): string {
    return `http://127.0.0.1:${this.port}/`;
  }

  close(): void {
    this.breakSockets();
    this.server.closeAllConnections();
    this.server.close();
  }

  /** Begins a fault. Open connections end with a server that refuses, and fall silent with one that is cut off. */
  fail(fault: Fault): void {
    this.fault = fault;
    if (fault !== 'silence') this.breakSockets();
  }

  private breakSockets(): void {
    for (const socket of this.sockets) socket.destroy();
  }

  private async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const headers = {
      ...this.headers,
      'access-control-allow-origin': '*',
      'access-control-allow-headers': 'access-control-allow-origin, content-type, x-gid, x-pid',
    };
    const { fault } = this;
    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk as Buffer);
    if (fault === 'silence') return;
    if (fault === '404' || fault === '503') {
      response.writeHead(Number(fault), headers).end('out of order');
      return;
    }
    if (request.method === 'OPTIONS') {
      response.writeHead(204, headers).end();
      return;
    }
    const path = request.url!;
    const reply = await fetch(new URL(this.pathOf(path), this.sandbox()), {
      method: request.method,
      body: chunks.length ? Buffer.concat(chunks) : undefined,
    }).catch(() => undefined);
    if (!reply) {
      response.destroy();
      return;
    }
    const whole = Buffer.from(this.change(path, Buffer.from(await reply.arrayBuffer())));
    if (reply.ok) this.paths.add(path);
    const isKept = path.includes(HASH) || reply.headers.get('cache-control')?.includes('immutable');
    const body =
      fault === 'half a file'
        ? whole.subarray(0, whole.length / 2)
        : fault === 'another file'
          ? ANOTHER
          : whole;
    response
      .writeHead(reply.status, {
        ...headers,
        'content-type': reply.headers.get('content-type') ?? '',
        'cache-control': isKept ? KEPT : 'no-cache',
      })
      .end(body);
  }

  /** Leads a socket to the sandbox. */
  private join({ url, headers }: IncomingMessage, socket: Socket): void {
    const { fault } = this;
    const isOpen = !fault || fault === 'half a file';
    this.sockets.add(socket);
    socket.once('close', () => this.sockets.delete(socket)).on('error', () => {});
    if (fault === 'silence') return;
    if (!isOpen) {
      socket.end(`HTTP/1.1 ${Number(fault) || 200} -\r\ncontent-length: ${ANOTHER.length}\r\n\r\n${ANOTHER}`);
      return;
    }
    const { port, hostname } = this.sandbox();
    const far = connect(Number(port), hostname);
    far.on('error', () => {}).once('close', () => socket.destroy());
    socket.once('close', () => far.destroy());
    const lines = Object.entries({
      ...headers,
      host: `127.0.0.1:${port}`,
      origin: `http://127.0.0.1:${port}`,
    });
    far.write(`GET ${url} HTTP/1.1\r\n${lines.map(([name, value]) => `${name}: ${value}\r\n`).join('')}\r\n`);
    let answers = 0;
    socket.on('data', data => this.fault !== 'silence' && far.write(data));
    far.on('data', data => {
      if (this.fault === 'silence') return;
      // After the greeting the server breaks off in the middle of a word.
      if (this.fault === 'half a file' && answers++) socket.end(data.subarray(0, data.length / 2));
      else socket.write(data);
    });
  }
}

export type ServerName = 'page' | 'code' | 'resources' | 'login' | 'game';

/** Builds the client for `startOrigins`. */
export async function buildForOrigins(): Promise<string> {
  const folder = mkdtempSync(join(tmpdir(), 'outages-'));
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
  await buildClient(folder, `${CODE}/`);
  prepareFirstVisit();
  return folder;
}

/** The sandbox behind five origins, as an operator installs the game, with the policy that OPERATING.md names. */
export async function startOrigins(clientFolder: string) {
  let sandbox: Awaited<ReturnType<typeof startSandbox>> | undefined;
  const home = () => new URL(sandbox!.url);
  const game = await new Origin(home).listen();
  const login = await new Origin(
    home,
    path => path,
    // The list names the sandbox as the game's server.
    (_, body) => body.toString().replaceAll(`"port":${home().port}`, `"port":${game.port}`),
  ).listen();
  const resources: Origin = await new Origin(
    home,
    path => path.replace(`-${HASH}`, ''),
    (path, body) => (path.startsWith('/version/') ? JSON.stringify(list) : body),
  ).listen();
  const atCode = (body: Buffer) => body.toString().replaceAll(CODE, new URL(code.url).origin);
  const code: Origin = await new Origin(
    home,
    path => path,
    (path, body) => (path.endsWith('.js') ? atCode(body) : body),
  ).listen();
  const page = await new Origin(
    home,
    path => path,
    (path, body) => {
      if (path === '/') return withHash(atCode(body));
      if (!path.startsWith('/host.js')) return body;
      const own = { url: `${login.url}en`, dataUrl: `${login.url}en`, resCdn: resources.url };
      return `${body};Object.assign(cfg, ${JSON.stringify(own)});`;
    },
    { 'content-security-policy': policy() },
  ).listen();

  function policy(): string {
    const words = {
      'wss://GAME:PORT': `ws://127.0.0.1:${game.port}`,
      CODE: code.url,
      LOGIN: login.url,
      RESOURCES: resources.url,
    };
    const text = readFileSync('OPERATING.md', 'utf8').match(/connect-src 'self'[^"]+/)![0];
    return Object.entries(words).reduce((line, [word, url]) => line.replaceAll(word, url), text);
  }

  /** What the resource server has, as far as anybody has asked for it. */
  const list: Record<string, string> = {};
  sandbox = await startSandbox({ clientFolder, random: seededRandom(1) });
  sandbox.world.switches.debug = true;
  sandbox.world.switches.tutorial = false;
  const servers: Record<ServerName, Origin> = { page, code, resources, login, game };
  return {
    servers,
    url: page.url,
    world: sandbox.world,
    /** Lets the list of versions name all that was asked for until now. */
    nameResources(): void {
      for (const path of resources.paths) {
        if (path.startsWith('/res/'))
          list[decodeURI(path).replace('/res/', '').replace(`-${HASH}`, '')] = HASH;
      }
    },
    async close() {
      for (const server of Object.values(servers)) server.close();
      await sandbox!.stop();
    },
  };
}

/** The policy in the page names the hash of its list of files, in which the code has another address now. */
function withHash(page: string): string {
  const [, list = ''] = /<script type="importmap">(.*?)<\/script>/s.exec(page) ?? [];
  return page.replace(/'sha256-.*?'/, `'sha256-${createHash('sha256').update(list).digest('base64')}'`);
}
