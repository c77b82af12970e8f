import { stage } from '../../src/platform/node';
import { outside } from '../headless';
import { wordsOfSamples } from './features';
import { describe, fieldsIn, wordsOf } from './layoutFaults';
import { playersFields } from './playersWords';

const ENGLISH = /[A-Za-z]{3}/;
/** They are written so in every language. */
const EVERYWHERE = /VIP|MVP|UTC|USD/g;
/** Only names are cut. */
const CUT = /…$/;

/** The texts on the screen that have stayed English in another language. Names do, and what samples say themselves. */
export function englishTexts(): string[] {
  const { neighbours, players } = outside.world;
  const names = new Set([...neighbours, ...players].map(({ name }) => name));
  return fieldsIn(stage).flatMap(field => {
    const words = wordsOf(field);
    const isEnglish = ENGLISH.test(words.replaceAll(EVERYWHERE, ''));
    const isOwn = playersFields.has(field) || names.has(words) || CUT.test(words);
    return isEnglish && !isOwn && !wordsOfSamples.includes(words) ? [`${describe(field)} is English`] : [];
  });
}
