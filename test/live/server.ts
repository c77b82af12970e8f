import { once } from 'node:events';
import { prepareFirstVisit, startSandbox } from '../../sandbox/main';
import { json } from '../../sandbox/web/replies';
import type { LiveState } from './state';

// The sandbox in a process of its own, which `scripts/live.mjs` starts anew when its code may have changed.

let [state]: LiveState[] = await once(process, 'message');
process.on('message', (told: LiveState) => (state = told));
process.on('disconnect', () => process.exit());

prepareFirstVisit();
const { site, world } = await startSandbox(JSON.parse(process.argv[2]));
const answer = site.answer.bind(site);
site.answer = async (url, isPost, body) => {
  // Whatever the last showing has done, the next begins with a new veteran.
  if (url.pathname === '/') world.startAfresh();
  if (url.pathname !== '/live') return answer(url, isPost, body);
  if (isPost) console.error(body);
  return json(state);
};
process.send!('ready');
