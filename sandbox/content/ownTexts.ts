import { ownTexts } from '../../src/data/ownTexts';
import { say } from './say';

// The client's own texts are in none of these tables. Their Russian serves wherever else the same words stand.
for (const { en, ru } of Object.values(ownTexts)) {
  const russian = [ru].flat();
  for (const [i, words] of [en].flat().entries()) say(words, russian[i]);
}
