/*
 * Writes the tester's page as HTML and applies what it sends back. A form goes to control, which
 * either presses one button or sets switches of the world, and returns a sentence; controlPage
 * shows such a sentence together with the state that it reads from the world at that moment.
 * Buttons are registered when this module loads, and their titles are label and key at once, so a
 * changed title has to change wherever it is looked up.
 */
import { ResCloseServerMsg } from '../../src/protocol/connection';
import { drawPicture } from '../art';
import { faceNames } from '../art/faces';
import { creatureNames } from '../art/portraits';
import { thingNames } from '../art/things';
import { languageNames } from '../content/languages';
import { prompts } from '../content/prompts';
import type { Switches } from '../game';
import { button, buttons, CLOCK, ONE_PLAYER, press } from '../game/buttons';
import { SHUT_OUT } from '../game/profile';
import { VETERAN } from '../game/veteran';
import type { World } from '../game/world';
import type { Site } from './site';

// The page with which a tester changes the sandbox while somebody plays.

const SECONDS_TO_CLOSING = 10;

/** States of the server that new players are sent to. */
const states = { 3: 'open', 2: 'quiet', 4: 'full', 1: 'resting', 0: 'closed', 5: 'not open yet' };
/**
 * The type demands a text for each value of the switch. control accepts just these keys, so this
 * is also the list of what a form may set.
 */
const blocks: Record<Switches['blocks'], string> = {
  single: 'one by one',
  joined: 'many at once',
  split: 'in small pieces',
};

const SERVER = 'The server';
const CONNECTION = 'The connection';
/**
 * Serves as title, as key of the question and within the note on the clock, so the three cannot
 * drift apart.
 */
const FORGET = 'Forget all players';

/** What is asked first. */
const questions: Record<string, string> = {
  [FORGET]: 'All players and what they own will be gone. Forget them?',
  [SHUT_OUT]: 'He loses all that he has. Shut him out?',
};

/** What to know before one presses a button of a group. */
const notes: Record<string, string> = {
  [CLOCK]: `<p>It never goes back, not even when the server starts again. Only "${FORGET}" brings back the real time.</p>`,
};

button(SERVER, `Close the server in ${SECONDS_TO_CLOSING} seconds`, world =>
  world.tellAll(new ResCloseServerMsg({ time: SECONDS_TO_CLOSING })),
);
button(SERVER, FORGET, world => world.startAfresh());
button(CONNECTION, 'Lose the connection', world => {
  // Goes through a copy, so that a connection may leave the world's own collection while it is
  // closed.
  for (const connection of [...world.connections]) connection.close();
});

/** Applies what the page sends: what was changed in its form, or the title of a button. Gives what the page says to that. */
export function control(site: Site, form: URLSearchParams): string {
  const { world } = site;
  const action = form.get('do');
  // Stays undefined when the form has no player or the empty choice "Who?", as no number is equal
  // to either.
  const chosen = world.players.find(({ id }) => String(id) === form.get('player'));
  // A button ends the matter: other fields of the same form are not applied.
  if (action) return press(world, action, chosen) ?? 'There is no such button.';
  const { switches } = world;
  site.useLanguage(form.get('language') ?? site.language);
  const state = form.get('serverState') ?? '';
  // Just the keys listed above count: "4" becomes 4, while "9", an empty text or "toString" leaves
  // the state as it was.
  if (Object.hasOwn(states, state)) switches.serverState = Number(state);
  const wanted = form.get('blocks') ?? '';
  if (Object.hasOwn(blocks, wanted)) switches.blocks = wanted as Switches['blocks'];
  const isOn = (name: string) => form.get(name) === 'on';
  // This switch holds the prompt to refuse with, or 0 for none, so it cannot go through the loop
  // below, which sets true or false.
  if (form.has('refuseLogin')) switches.refuseLogin = isOn('refuseLogin') ? prompts.serverIsBusy : 0;
  for (const name of [
    'tutorial',
    'debug',
    'iosApp',
    'realName',
    'runner',
    'review',
    'forbidChat',
    'redPoints',
    'heartbeats',
    'compressed',
    'isStrict',
    'changesLast',
  ] as const) {
    // The page sends one field for each change, so those that are missing must keep their value.
    if (form.has(name)) switches[name] = isOn(name);
  }
  // What follows from the switches is told at once.
  world.actForAll(() => {});
  return 'Done.';
}

export function controlPage({ world, language }: Site, said = 'Changes count at once.'): string {
  const { switches } = world;
  const tick = (name: keyof Switches, text: string) =>
    `<label><input type="checkbox" name="${name}"${switches[name] ? ' checked' : ''}> ${text}</label>`;
  // Keys of an object are text, so the chosen value is compared as text: 4 selects "4". Whole
  // numbers come in rising order, so the states are listed from 0 to 5, however they are written
  // above.
  const choice = (name: string, text: string, options: object, chosen: unknown) =>
    `<label>${text} <select name="${name}">${Object.entries(options)
      .map(
        ([value, title]) =>
          `<option value="${value}"${value === String(chosen) ? ' selected' : ''}>${title}</option>`,
      )
      .join('')}</select></label>`;
  const buttonsOf = (group: string) =>
    buttons()
      .filter(one => one.group === group)
      .map(({ title }) => {
        // The page's script asks this question before it sends the press; a title without an entry
        // is sent at once.
        const question = questions[title] ? ` data-question="${questions[title]}"` : '';
        return `<button type="button"${question}>${title}</button>`;
      })
      .join('');
  // Groups stand in the order in which their first buttons were registered. The two left out have
  // a fieldset of their own below, where switches stand beside their buttons.
  const otherGroups = [...new Set(buttons().map(one => one.group))]
    .filter(group => group !== SERVER && group !== CONNECTION)
    .map(
      group =>
        `<fieldset><legend>${group}</legend>${notes[group] ?? ''}${group === ONE_PLAYER ? playerList(world) : ''}${buttonsOf(group)}</fieldset>`,
    );
  // The zone is added before the time is written as UTC, so the clock shows the server's local
  // time, and "GMT" is cut off because it would no longer be true. The script looks for the first
  // output and the first time element, so both have to be there.
  return page(`
    <h1>The sandbox</h1>
    <p><a href="/">Play</a> · <a href="/sandbox/pictures">Pictures</a> · <output>${said}</output></p>
    <p>
      <button type="button" data-account="${VETERAN}">Play as the veteran</button>
      <button type="button" data-account="new">Play as a new player</button>
      <button type="button" data-account="${VETERAN}" data-wish="#test-fight">Start a test fight</button>
      <button type="button" data-account="${VETERAN}" data-wish="#recorded-fight">Watch a recorded fight</button>
    </p>
    <p>On the server it is <time>${new Date(world.now() + world.zone).toUTCString().replace(' GMT', '')}</time>.</p>
    <form>
      <fieldset><legend>Whoever plays</legend>
        ${choice('language', 'Language, when the game is loaded again', languageNames, language)}
        ${tick('tutorial', 'New players are led through their first steps')}
        ${tick('redPoints', 'Everything has a red point')}
        ${tick('debug', '<code>debug</code>: the game logs, shows its frame rate and takes test commands, when it is loaded again')}
        ${tick('iosApp', 'The game is an iOS app and offers to delete the account, when it is loaded again')}
        ${tick('runner', 'The game has the runner, a mini-game with which new players begin, when it is loaded again')}
        ${tick('review', 'The game is being reviewed by a store, when it is loaded again')}
        ${tick('forbidChat', 'Nobody may write in the chat, when the game is loaded again')}
        ${tick('realName', 'The game asks for a real name, when it is loaded again')}
      </fieldset>
      ${otherGroups.join('')}
      <fieldset><legend>The server</legend>
        ${choice('serverState', 'Sunny Hill is', states, switches.serverState)}
        ${tick('refuseLogin', 'Refuses logins')}
        <p>${buttonsOf(SERVER)}</p>
      </fieldset>
      <fieldset><legend>The connection</legend>
        ${choice('blocks', 'Messages come', blocks, switches.blocks)}
        ${tick('compressed', 'They are compressed')}
        ${tick('heartbeats', 'Heartbeats are answered')}
        ${tick('isStrict', 'An answer tells no more than was asked')}
        ${tick('changesLast', 'It comes before the items, money and heroes that it changes')}
        <p>${buttonsOf(CONNECTION)}</p>
      </fieldset>
    </form>`);
}

/**
 * Turns < into &#60; and & into &#38; in one pass, so no sign is replaced twice. This suits text
 * between tags; quotes stay, so it does not suit an attribute.
 */
const plain = (text: string) => text.replace(/[&<]/g, sign => `&#${sign.charCodeAt(0)};`);

/** Whoever came last stands first, and nobody is chosen. */
function playerList(world: World): string {
  // Sorts a copy, as the world's own order of players must not change with a look at the page.
  const options = world.players
    .toSorted((a, b) => b.lastLogin - a.lastLogin)
    .map(
      ({ id, name, level }) => `<option value="${id}">${plain(name)}, level ${level}, number ${id}</option>`,
    );
  return `<p><select name="player"><option value="">Who?</option>${options.join('')}</select></p>`;
}

/** All that items can look like, and everybody who has a face, with the names that tables use. */
export function picturePage(): string {
  // Encoding keeps quotes from ending the attribute and # from cutting off the address, both of
  // which are common in SVG.
  const show = (folder: string) => (name: string) =>
    `<figure><img src="data:image/svg+xml,${encodeURIComponent(drawPicture(`icon/${folder}/${name}.png`))}"><br>${name}</figure>`;
  return page(
    [...thingNames.map(show('goods')), ...[...faceNames, ...creatureNames].map(show('godhead'))].join(''),
  );
}

/**
 * The policy allows scripts and styles from this server alone and pictures only as data addresses,
 * so anything written inline would be ignored. With defer the script runs once the page is read,
 * when the form that it looks for exists.
 */
const page = (content: string) => `<!doctype html>
<meta http-equiv="Content-Security-Policy" content="default-src 'self'; img-src data:">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<link rel="icon" href="data:,">
<title>Sandbox</title>
<link rel="stylesheet" href="/sandbox/controls.css">
<script defer src="/sandbox/controls.js"></script>
${content}`;
