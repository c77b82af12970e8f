import { BrowserHand, startAsVeteran } from '../browserHand';
import { samplesOf } from '../screens/features';
import { hearErrors } from '../screens/hearErrors';
import { runNamed } from '../screens/sitting';
import type { LiveState } from './state';

// Stands in for src/main.ts on the page of `npm run live`. It plays the sample as fast as it can, and then gives the
// game to whoever looks at it.

/** Milliseconds between two questions whether something was saved. */
const PAUSE = 250;

const { fetch: load, requestAnimationFrame: nextFrame } = window;

const board = document.createElement('pre');
board.style.cssText =
  'position: fixed; inset: 0 0 auto; z-index: 2; max-height: 50%; overflow: auto; margin: 0; padding: 12px;' +
  'background: #5c1020; color: #fff; font: 13px/1.4 monospace; white-space: pre-wrap';
const ownFaults: string[] = [];
let buildFault = '';

function showFaults(): void {
  board.textContent = [buildFault, ...ownFaults].filter(Boolean).join('\n\n');
  if (board.textContent) document.body.append(board);
  else board.remove();
}

const log = console.error.bind(console);
async function tell(fault: string): Promise<void> {
  log(fault);
  // What fails because the sandbox starts anew reaches nobody, and isn't shown.
  const isHeard = await load('/live', { method: 'POST', body: fault }).catch(() => undefined);
  if (isHeard) ownFaults.push(fault);
  showFaults();
}

const askState = async (): Promise<LiveState> => (await load('/live')).json();

async function followSaves(build: number): Promise<void> {
  for (;;) {
    await new Promise(later => setTimeout(later, PAUSE));
    const away = { build, fault: 'The sandbox starts anew. If it stays away, the terminal says why.' };
    const state = await askState().catch(() => away);
    if (state.build !== build) {
      // The game of this page loses its connection now, which is no fault.
      hearErrors(() => {});
      return location.reload();
    }
    if (state.fault === buildFault) continue;
    buildFault = state.fault;
    showFaults();
  }
}

const loads = new Set<Promise<unknown>>();
window.fetch = (...what) => {
  const answer = load(...what);
  loads.add(answer);
  const end = () => loads.delete(answer);
  answer.then(end, end);
  return answer;
};
let frame: FrameRequestCallback = () => {};
window.requestAnimationFrame = next => {
  frame = next;
  return 0;
};

hearErrors(tell);
addEventListener('error', ({ error, message }) => tell(error?.stack ?? message));
addEventListener('unhandledrejection', ({ reason }) => tell(reason?.stack ?? String(reason)));

startAsVeteran(document.querySelector('canvas')!);
const { feature, sample, build } = await askState();
document.title = `${feature}/${sample}`;
void followSaves(build);
const hand = new BrowserHand(() => Promise.allSettled(loads));
try {
  await hand.arrive();
  const samples = await samplesOf(feature);
  if (!samples[sample]) throw new Error(`${feature} has no sample "${sample}" any more`);
  await runNamed(hand, samples, sample);
} catch (error) {
  tell((error as Error).stack!);
}
window.requestAnimationFrame = nextFrame;
requestAnimationFrame(frame);
