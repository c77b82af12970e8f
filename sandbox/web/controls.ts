import { ResCloseServerMsg } from '../../src/protocol/connection';
import { drawPicture } from '../art';
import { faceNames } from '../art/faces';
import { creatureNames } from '../art/portraits';
import { thingNames } from '../art/things';
import { prompts } from '../content/prompts';
import type { Switches, World } from '../game';
import type { Site } from './site';

// The page with which a tester changes the sandbox while somebody plays.

const SECONDS_TO_CLOSING = 10;

const languages = { en: 'English', ru: 'Русский' };
const blocks: Record<Switches['blocks'], string> = {
  single: 'one message in a block',
  joined: 'many messages in a block',
  split: 'messages in pieces',
};

/** What the buttons do. */
const actions: Readonly<Record<string, readonly [title: string, act: (world: World) => void]>> = {
  cut: [
    'Cut all connections',
    world => {
      for (const connection of [...world.connections]) connection.close();
    },
  ],
  close: [
    'Announce that the server closes',
    world => world.tellAll(new ResCloseServerMsg({ time: SECONDS_TO_CLOSING })),
  ],
  fresh: ['Forget all players', world => world.startAfresh()],
};

/** Applies what the page sends: the whole form, or the name of a button. */
export function control(site: Site, form: URLSearchParams): void {
  const action = form.get('do');
  if (action) {
    if (Object.hasOwn(actions, action)) actions[action][1](site.world);
    return;
  }
  const { switches } = site.world;
  site.useLanguage(form.get('language') ?? site.language);
  switches.refuseLogin = form.has('refuseLogin') ? prompts.serverIsBusy : 0;
  switches.heartbeats = form.has('heartbeats');
  switches.compressed = form.has('compressed');
  switches.tutorial = form.has('tutorial');
  const wanted = form.get('blocks') ?? '';
  if (Object.hasOwn(blocks, wanted)) switches.blocks = wanted as Switches['blocks'];
}

export function controlPage({ world, language }: Site): string {
  const { refuseLogin, heartbeats, compressed, tutorial, blocks: way } = world.switches;
  const tick = (name: string, isOn: unknown, text: string) =>
    `<label><input type="checkbox" name="${name}"${isOn ? ' checked' : ''}> ${text}</label>`;
  const choice = (name: string, options: Record<string, string>, chosen: string) =>
    `<select name="${name}">${Object.entries(options).map(([value, text]) => `<option value="${value}"${value === chosen ? ' selected' : ''}>${text}</option>`)}</select>`;
  return page(`
    <form onchange="send(new URLSearchParams(new FormData(this)))">
      <h1>The sandbox</h1>
      <label>Language ${choice('language', languages, language)} from the next load of the game on</label>
      ${tick('refuseLogin', refuseLogin, 'Refuse logins')}
      ${tick('heartbeats', heartbeats, 'Answer heartbeats')}
      ${tick('compressed', compressed, 'Compress messages')}
      ${tick('tutorial', tutorial, 'Lead new players through their first steps')}
      <label>Send ${choice('blocks', blocks, way)}</label>
    </form>
    ${Object.entries(actions)
      .map(([name, [title]]) => `<button onclick="send('do=${name}')">${title}</button>`)
      .join(' ')}
    <p><a href="/">Play</a> · <a href="/sandbox/pictures">Pictures</a></p>`);
}

/** All that items can look like, and everybody who has a face, with the names that tables use. */
export function picturePage(): string {
  const show = (folder: string) => (name: string) =>
    `<figure><img src="data:image/svg+xml,${encodeURIComponent(drawPicture(`icon/${folder}/${name}.png`))}"><br>${name}</figure>`;
  return page(
    [...thingNames.map(show('goods')), ...[...faceNames, ...creatureNames].map(show('godhead'))].join(''),
  );
}

const page = (content: string) => `<!doctype html>
<meta charset="utf-8">
<title>Sandbox</title>
<style>
  body { margin: 2em; background: #271e50; color: #fdf3dc; font: 16px sans-serif; }
  a { color: #ffd97a; }
  label { display: block; margin: 1em 0; }
  figure { display: inline-block; width: 110px; margin: 6px; text-align: center; }
  figure img { width: 90px; }
</style>
<script>
  const send = change => fetch('/sandbox?' + change, { method: 'POST' });
</script>
${content}`;
