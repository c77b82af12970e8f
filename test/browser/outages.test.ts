import { appendFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { buildForOrigins, type Fault, faults, type ServerName, startOrigins } from '../outages/origins';
import { type Moment, moments, playOutage } from '../outages/stories';

// A short round. `OUTAGES=all npx vitest run test/browser/outages.test.ts` tries every server, fault and moment, a quarter
// of an hour with `PROCESSES=4`, and `OUTAGES="code/half a file"` those whose name has these words. Each tells what the
// player was told, after how many seconds he played on, what he tapped for it, and what wasn't drawn even then.
const short = ['entry/code/half a file', 'play/resources/another file'];
const servers: ServerName[] = ['page', 'code', 'resources', 'login', 'game'];
const all = moments.flatMap(moment =>
  servers.flatMap(server => faults.map(fault => `${moment}/${server}/${fault}`)),
);
const chosen = process.env.OUTAGES;
const cases = chosen ? all.filter(name => chosen === 'all' || name.includes(chosen)) : short;

test('whatever a server does, the player is told, and plays on when it is back', async () => {
  const folder = await buildForOrigins();
  const failed: string[] = [];
  const open = [...cases];
  const work = async () => {
    const origins = await startOrigins(folder);
    await playOutage(origins, { server: 'page', moment: 'start' });
    origins.nameResources();
    for (let name = open.shift(); name; name = open.shift()) {
      const [moment, server, fault] = name.split('/') as [Moment, ServerName, Fault];
      const { told, back, taps, lacks } = await playOutage(origins, { moment, server, fault });
      const line = `${name} | ${told || '-'} | ${back ?? 'never'} | ${taps.join(', ')} | ${lacks.join(', ')}`;
      if (chosen) appendFileSync(process.env.OUTAGES_FILE ?? '/dev/stdout', `${line}\n`);
      if (back === undefined || lacks.length) failed.push(line);
    }
    await origins.close();
  };
  await Promise.all(Array.from({ length: Math.min(Number(process.env.PROCESSES ?? 3), cases.length) }, work));
  expect(failed).toEqual([]);
}, 3_600_000);
