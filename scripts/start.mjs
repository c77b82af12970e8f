// Builds the game and its small world, and runs both on this machine:
//   npm start
//   npm start -- --port 8081
//   npm start -- --host 0.0.0.0     (for the phones of your network, too)
//   npm start -- --name play.example    (for a proxy that shows it by this name, also over HTTPS)
//   npm start -- --language ru
//   npm start -- --fresh            (without the players that it had)
//   npm start -- --simulator        (makes replays for the test command "&2monivideo")
import { commandLine, endWithNpm, installPackages, language, needAddress, quit, root } from './setup.mjs';

// A full disk may take no line of the log. The game goes on without it.
for (const stream of [process.stdout, process.stderr]) stream.on('error', () => {});

const { values } = commandLine({
  options: {
    port: { type: 'string', default: '8080', most: 65535 },
    host: { type: 'string', default: '127.0.0.1' },
    name: { type: 'string' },
    language,
    simulator: { type: 'boolean' },
    fresh: { type: 'boolean' },
  },
});
// Without npm it may be meant to outlive the shell that started it.
if (process.env.npm_lifecycle_event) endWithNpm();
if (values.name !== undefined && !/^(https?:\/\/)?([\w.-]+|\[[\da-f:]+\])(:\d+)?\/*$/i.test(values.name))
  quit(`--name takes one name, as play.example, not "${values.name}".`);
await needAddress({
  ...values,
  ifTaken: `If this game runs there already, .sandbox/${values.port}.pid has its number. Another port has players of its own.`,
});
installPackages();
const { buildClient, buildGallery, buildSandbox } = await import('./build.mjs');

try {
  const { startBytes } = await buildClient();
  console.log(`The page starts with ${Math.round(startBytes / 1024)} KB of code, compressed.`);
  await buildGallery();
  await buildSandbox();
} catch (error) {
  quit(`The game can't be built.\n${error.message}`);
}
process.chdir(root);
const { run } = await import('../dist/sandbox/main.js');
// What the machine refuses needs no stack.
await run(values).catch(error => quit(error.syscall ? error.message : error.stack));
