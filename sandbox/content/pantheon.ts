/*
 * Sets the pantheon's prices, limits and texts. Temple seals, defined here as an item, are the
 * currency that runs through it: they pay for seats, for fire cells, for resonance levels and for
 * breakthroughs. Most costs are a base times the row's number, written as 'item,amount' with
 * semicolons between several items. The exported sizes, cooldown and cell price let other code
 * apply the same numbers that the tables show.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import {
  PantheonValue,
  q_fire_expedit,
  q_fire_unlock,
  q_temple_break,
  q_temple_resonate,
  q_temple_unlock,
} from '../../src/data/config/holyLand/pantheonProtoManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows, upTo } from './content';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, HERO_EXPERIENCE, items } from './items';
import { say } from './say';
import { texts } from './texts';

export const SEALS = -26;
export const CELLS = 15;
export const FIRE_CELLS = 3;
/**
 * Two hours. The global setting below is made from it.
 */
export const COOLDOWN_SECONDS = 7200;
export const CELL_PRICE = `${DIAMONDS},500`;
const STAGES = 4;
const LEVELS_IN_STAGE = 2;

items({
  [SEALS]: {
    name: say('Temple seal', 'Печать храма'),
    icon: 'rune',
    quality: 4,
    about: say('Opens a seat in the pantheon.', 'Открывает место в пантеоне.'),
    ways: ['shop'],
  },
});

// The price climbs with the seat's number: the third costs 300 seals. Fire cells, below, cost ten
// times as much at the same number.
rows(
  q_temple_unlock,
  upTo(CELLS).map(q_id => ({ q_id, q_price: `${SEALS},${100 * q_id}` })),
);
rows(
  q_fire_unlock,
  upTo(FIRE_CELLS).map(q_id => ({ q_id, q_price: `${SEALS},${1000 * q_id}` })),
);
rows(
  q_fire_expedit,
  upTo(FIRE_CELLS).map(q_id => ({ q_id })),
);
// Level 4, for example, takes 80,000 gold and 20,000 hero experience as energy, and 800 seals for
// the level itself.
rows(
  q_temple_resonate,
  upTo(STAGES * LEVELS_IN_STAGE).map(q_level => ({
    q_level,
    q_energy_consume: `${GOLD},${20_000 * q_level};${HERO_EXPERIENCE},${5000 * q_level}`,
    q_lv_consume: `${SEALS},${200 * q_level}`,
  })),
);
// Each stage lifts the cap by LEVELS_IN_STAGE: stage 2 allows level 4 and costs 1000 seals and 20
// breakthrough stones. The last cap is 8, the same product that sizes the resonance table, so the
// two must change together.
rows(
  q_temple_break,
  upTo(STAGES).map(q_id => ({
    q_id,
    q_maxLv: q_id * LEVELS_IN_STAGE,
    q_consume: `${SEALS},${500 * q_id};${BREAKTHROUGH_STONE},${10 * q_id}`,
  })),
);
// Ids and values are both written as strings in these rows, hence the conversions.
rows(q_globalcfg, [
  { q_id: String(PantheonValue.removalCooldown), q_val: String(COOLDOWN_SECONDS) },
  { q_id: String(PantheonValue.pricePerHour), q_val: '10' },
  { q_id: String(PantheonValue.cellPrice), q_val: CELL_PRICE },
  { q_id: String(PantheonValue.fullEnergy), q_val: '100' },
]);

rows(q_prompt_def, [
  { q_id: 100613, q_text: say('Choose a hero first.', 'Сначала выберите героя.') },
  {
    q_id: 100614,
    q_text: say('Your five best heroes are not grown enough.', 'Пятёрка лучших ещё не доросла.'),
  },
]);

texts({
  107211: say('Open the seats before this one first.', 'Сначала откройте предыдущие места.'),
  107213: say(
    'The hero gets its own level back. The seat then rests for {0}.',
    'Герой вернётся к своему уровню. Место будет отдыхать {0}.',
  ),
  107214: say('Wake this seat now for {0} diamonds?', 'Разбудить место за {0} {0/алмаз/алмаза/алмазов}?'),
  107215: say(
    'Buy one more seat for {0} diamonds?',
    'Купить ещё одно место за {0} {0/алмаз/алмаза/алмазов}?',
  ),
  107221: say('Leave the pantheon', 'Покинуть пантеон'),
  107223: say(
    'Open this seat for {0} temple seals?',
    'Открыть место за {0} {0/печать/печати/печатей} храма?',
  ),
  107224: say('You have too few temple seals.', 'Не хватает печатей храма.'),
  107226: say('goes back to', 'вернётся к'),
  107229: say('A new stage', 'Новая ступень'),
  107230: say('Resonance', 'Резонанс'),
  107231: say('Charge', 'Зарядить'),
  107233: say('Break through', 'Прорыв'),
  107234: say('Raise the resonance', 'Усилить резонанс'),
  118023: say('Full', 'Полно'),
});
