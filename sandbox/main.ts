import { rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { reasonOf } from '../src/platform/report';
import { Database } from './database';
import { inMemory, type Records, thisMachine, World } from './game';
import { causedBy, keepLogShort } from './log';
import { makeFirstModels } from './models';
import { secretCode } from './secretCode';
import { startSimulator } from './simulator';
import { makeFirstMusic } from './sound';
import { inTurn } from './turns';
import { delivered } from './web/delivery';
import {
  addressOf,
  doorOf,
  hostHere,
  isOpenToOthers,
  type Names,
  operatorsOf,
  pageAddress,
  visitorOf,
} from './web/door';
import { Site } from './web/site';
import { openSockets } from './web/sockets';
import { writeWhole } from './writeWhole';

interface Settings extends Partial<Names> {
  port?: number;
  language?: string;
  /** Where the players are kept; without it the world is forgotten at the end. */
  records?: Records;
  clientFolder?: string;
  /** The source of chance, from 0 up to 1. */
  random?: () => number;
}

/** Serves the game, its files, its login server and its game server, all at one address. */
export async function startSandbox({
  port = 0,
  host = '127.0.0.1',
  name,
  language = 'en',
  records = inMemory,
  clientFolder = 'dist/client',
  random = thisMachine.random,
}: Settings = {}) {
  const world = new World({ ...thisMachine, random }, records);
  const site = new Site(world, resolve(clientFolder));
  site.useLanguage(language);

  const refusal = doorOf({ host, name });
  const password = secretCode();
  const isOperator = operatorsOf({ host, name }, password);
  const server = createServer((request, response) => {
    const why = refusal(request);
    if (why) response.writeHead(403).end(why);
    else void respond(site, request, response, isOperator(request));
  });
  await new Promise<void>((done, failed) => {
    server.once('error', failed);
    server.listen(port, host, done);
  });
  const sockets = openSockets(server, world, request => !refusal(request));
  return {
    world,
    site,
    url: addressOf(host, (server.address() as AddressInfo).port),
    /** Lets somebody at another machine change the world. */
    password,
    /** Gives whether the players are saved. */
    async stop() {
      for (const socket of sockets.clients) socket.terminate();
      server.closeAllConnections();
      await new Promise(done => server.close(done));
      world.save(...world.players);
      return world.saveNow();
    },
  };
}

/** Makes what a new player's first minute takes from the server, or he would wait for it. */
export function prepareFirstVisit(): void {
  makeFirstModels();
  makeFirstMusic();
}

async function respond(
  site: Site,
  request: IncomingMessage,
  response: ServerResponse,
  isOperator: boolean,
): Promise<void> {
  const visitor = visitorOf(request);
  // The client talks to its own origin only, so nothing allows others in.
  try {
    const url = new URL(`${pageAddress(request)}${request.url?.replace(/^\/+/, '/')}`);
    const isPost = request.method === 'POST';
    const body = isPost ? await bodyOf(request) : '';
    const reply = await inTurn(visitor, () => site.answer(url, isPost, body, { visitor, isOperator }));
    // Nobody hears of what isn't kept.
    if (isPost && !(await new Promise(done => site.world.whenSaved(done))))
      throw Error('The players can’t be saved');
    const { status, headers, body: content } = await delivered(url.pathname, reply, request.headers);
    response.writeHead(status, headers).end(content);
  } catch (error) {
    const isTheirs = error instanceof URIError || (error as NodeJS.ErrnoException).code === 'ERR_INVALID_URL';
    if (!isTheirs) causedBy(visitor, () => console.error(`${request.method} ${request.url} failed:`, error));
    response.writeHead(isTheirs ? 400 : 500).end();
  }
}

const LONGEST_BODY = 10_000;

async function bodyOf(request: IncomingMessage): Promise<string> {
  let body = '';
  for await (const piece of request.setEncoding('utf8')) body = (body + piece).slice(0, LONGEST_BODY);
  return body;
}

/** The options of `npm start`. */
interface CommandLine extends Names {
  port: number;
  language: string;
  simulator?: boolean;
  fresh?: boolean;
}

/** Writes down by which number this process can be stopped. Only a game that runs does: another start leaves it alone. */
function keepNumber(file: string): void {
  try {
    writeWhole(file, `${process.pid}\n`);
    process.once('exit', () => rmSync(file, { force: true }));
  } catch (error) {
    console.error(
      `${file} can't be written (${reasonOf(error)}). The number of this process is ${process.pid}.`,
    );
  }
}

/** Runs the sandbox for a person. */
export async function run({ port, host, name, language, simulator, fresh }: CommandLine): Promise<void> {
  // Who begins anew leaves the players of an older version to another game.
  const records = await Database.open(
    `.sandbox/players-${port}`,
    fresh ? undefined : '.sandbox/players.json',
  ).catch(error => {
    console.error(reasonOf(error));
    process.exit(1);
  });
  prepareFirstVisit();
  const sandbox = await startSandbox({ port, host, name, language, records });
  if (simulator) await startSimulator();
  if (fresh) sandbox.world.startAfresh();
  keepNumber(`.sandbox/${port}.pid`);
  console.log(`Play at ${sandbox.url}\nChange the sandbox at ${addressOf(hostHere(host), port)}sandbox`);
  if (name) console.log(`Pages of ${name} can use it, too.`);
  if (name || isOpenToOthers(host))
    console.log(
      `${name ? 'That' : 'From other machines that'} needs this password, with any user name: ${sandbox.password}`,
    );
  // Requests have their own answer to a fault. One elsewhere, as in a timer, must not end the game of all either.
  process.on('uncaughtException', error =>
    causedBy('', () => console.error('The game goes on after a fault:', error)),
  );
  // What follows is read later.
  keepLogShort();
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'])
    process.once(signal, async () => {
      const isSaved = await sandbox.stop();
      await records.close();
      process.exit(isSaved ? 0 : 1);
    });
}
