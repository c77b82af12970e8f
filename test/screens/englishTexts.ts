import { stage } from '../../src/platform/node';
import { outside } from '../headless';
import { describe, fieldsIn, wordsOf } from './layoutFaults';
import { playersFields } from './playersWords';

/** A name, or words between two marks. The break of a line takes a blank away. */
const ENGLISH = /[A-Za-z][A-Za-z’', -]+[A-Za-z]/g;
const TAGS = /\[\/?\w+(=[^\]]*)?\]/g;
/** Only names are cut. */
const CUT = /…$/;
/** Short words of all languages; then a winner, a word to type, a code, a password and an address. */
const EVERYWHERE = /^(VIP|MVP|UTC|USD|English|Old Tom|Marmalade|WELCOME|not-needed|vip|example|org)$/;

/** Samples, testers and creators of other channels speak as they like. */
const sources = import.meta.glob<string>(
  [
    '../../src/ui/**/samples.ts',
    '../../src/ui/packages/D3TestFight.ts',
    '../../sandbox/web/sponsorService.ts',
  ],
  { query: '?raw', import: 'default', eager: true },
);
const spoken = Object.values(sources).join().replaceAll(TAGS, '');

/** The texts on the screen that have stayed English in another language. Names do, and what these sources say. */
export function englishTexts(): string[] {
  const { neighbours, players } = outside.world;
  const own = [spoken, ...[...neighbours, ...players].map(({ name }) => name)].join().replaceAll(' ', '');
  const isStranger = (words: string) => !EVERYWHERE.test(words) && !own.includes(words.replaceAll(' ', ''));
  return fieldsIn(stage)
    .filter(field => !playersFields.has(field) && !CUT.test(wordsOf(field)))
    .filter(field => wordsOf(field).match(ENGLISH)?.some(isStranger))
    .map(field => `${describe(field)} is English`);
}
