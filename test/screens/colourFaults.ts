/*
 * Collects the shown buttons with their colours, then reports either golden buttons that compete
 * with the first golden one, or a window whose only offer is blue. Each coloured skin is traced
 * outwards to the button that holds it.
 */
import { List } from '../../src/platform/kit/list';
import { Loader } from '../../src/platform/kit/loader';
import { SkinShape } from '../../src/platform/kit/skins';
import { Window } from '../../src/platform/kit/window';
import type { DisplayNode } from '../../src/platform/node';
import { shownNodes } from '../shownNodes';
import { describe, fieldsIn, isButton, wordsOf } from './layoutFaults';

const looks = {
  button: 'gold',
  roundGold: 'gold',
  buttonBlue: 'blue',
  buttonRed: 'red',
  buttonGrey: 'grey',
} as const;

interface Coloured {
  button: DisplayNode;
  look: (typeof looks)[keyof typeof looks];
  list?: DisplayNode;
  words: string;
}

/** Where the buttons on a screen say something else by their colours than `controls` in the theme has it. */
export function colourFaults(root: DisplayNode): string[] {
  const buttons = shownNodes(root).flatMap(colouredButton);
  const golden = buttons.filter(({ look }) => look === 'gold');
  // Keeps the first of each group that `isSame` joins. Three golden "Buy" rows of one list leave
  // one entry, hence no rival.
  const [first, ...others] = golden.filter(
    (one, i) => !golden.slice(0, i).some(before => isSame(one, before)),
  );
  const rivals = others.map(other => `${describe(other.button)} is golden beside ${describe(first.button)}`);
  // The blue rule holds for windows only; for other roots `only` stays undefined.
  const [only, ...rest] = root instanceof Window ? buttons : [];
  const isUnled = only?.look === 'blue' && !only.list && rest.every(one => isSame(one, only));
  return isUnled ? [`${describe(only.button)} is blue, though nothing else can be done`] : rivals;
}

function colouredButton(node: DisplayNode): Coloured[] {
  // A skin outside `looks` gives no colour, so the node is passed over.
  const look =
    node instanceof SkinShape || node instanceof Loader ? looks[node.skin as keyof typeof looks] : '';
  const holders = node.lineage;
  const button = look && holders.find(isButton);
  if (!button) return [];
  // Numbers are dropped, so "Buy 100" and "Buy 200" count as the same offer.
  const words = fieldsIn(button).map(wordsOf).join(' ').replace(/\d+/g, '');
  const isGrey = holders.some(one => one.saturation < 0);
  return [{ button, look: isGrey ? 'grey' : look, list: holders.find(one => one instanceof List), words }];
}

/** What the rows of one list offer, or buttons with the same words, is one thing. */
const isSame = (one: Coloured, other: Coloured) =>
  (one.list && one.list === other.list) || one.words === other.words;
