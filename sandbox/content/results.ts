/*
 * Fills the tables and texts for the time after a fight: gifts for a new level, damage steps of
 * the guild's boss, the setting and messages for skipping, and the words of the result screens. It
 * all happens as the module loads, and nothing is exported, so it has to be imported for its
 * effect. Rewards are text, "item,amount" pairs joined by ";", and say keeps the Russian of a text
 * while it hands back the English.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_levelup_gift } from '../../src/data/config/welfare/smallWelfareTables';
import { q_guild_boss_reward } from '../../src/data/config/zoneTables';
import { rows } from './content';
import { DIAMONDS, HERO_EXPERIENCE, HONOUR } from './items';
import { say } from './say';
import { texts } from './texts';
import { zoneId } from './zones';

// What follows a fight: its result, its damage record, a new level, the rewards for coming far.

const GIFT_LEVELS = 100;
/** Each such level also brings diamonds. */
const ROUND_LEVEL = 10;

// Levels 2 to 100, thus 99 rows: nobody rises to level 1, so it has no gift.
rows(
  q_levelup_gift,
  Array.from({ length: GIFT_LEVELS - 1 }, (_, i) => {
    const level = i + 2;
    // Amounts grow with the level: level 7 gives 350 hero experience and 70 honour.
    const gifts = `${HERO_EXPERIENCE},${50 * level};${HONOUR},${10 * level}`;
    // A remainder of 0 marks a round level: 20 adds 50 diamonds to its gifts, 21 doesn't.
    return { q_id: level, q_reward: level % ROUND_LEVEL ? gifts : `${gifts};${DIAMONDS},50` };
  }),
);

// The ids follow the order of the damage steps: 1 for 20,000, 2 for 60,000, 3 for 150,000. Keep
// them rising.
rows(
  q_guild_boss_reward,
  [20_000, 60_000, 150_000].map((q_boss_hurted, i) => ({
    q_id: i + 1,
    q_type: zoneId('copyGuild'),
    q_boss_hurted,
    q_reward_icon: 'chest',
  })),
);

rows(q_globalcfg, [{ q_id: '1390008', q_val: '10002' }]); // bosses can be skipped once this stage is passed

rows(q_prompt_def, [
  {
    q_id: 110007,
    q_text: say('Fights can be skipped after stage {0}.', 'Пропуск боя откроется после этапа {0}.'),
  },
  { q_id: 110008, q_text: say('This fight cannot be skipped now.', 'Сейчас этот бой нельзя пропустить.') },
]);

// Two keys may share one text: zm118 and jszsh have the same Russian too, so say gives both the
// same English. Marks like {0/место/места/мест} pick the Russian word form that fits the number.
texts({
  jshdjl: say('Rewards', 'Награды'),
  '301': say('Ways to grow stronger', 'Как стать сильнее'),
  nextFight: say('Try again', 'Ещё раз'),
  jsNextStage: say('Next stage', 'Дальше'),
  mvpRank: say('No. {0} on the server', '№ {0} на сервере'),
  '3304': say('The fight was skipped', 'Бой пропущен'),
  '5790': say('A new rank!', 'Новый чин!'),
  '553': say('Daily:', 'На сегодня:'),
  '554': say('Feats:', 'Подвиги:'),
  '1501': say('Weekly:', 'На неделю:'),

  '102222': say('Well fought! You have beaten {0}.', 'Славный бой! Соперник {0} повержен.'),
  '102223': say('Lost, but among friends it costs nothing.', 'Поражение, но в дружеском бою оно не в счёт.'),
  '102225': say('Tell the world', 'В общий чат'),
  '102226': say('Tell the guild', 'В гильдию'),
  '102227': say('Tell all servers', 'Всем серверам'),

  '129013': say('Your place on the ladder', 'Ваше место на лестнице'),
  '129014': say('You have climbed by {0}.', 'Вы поднялись на {0} {0/место/места/мест}.'),
  '129015': say('You keep your place.', 'Место остаётся за вами.'),
  '129016': say('Won, and your place stays the same.', 'Победа, место прежнее.'),
  '129017': say('You have dropped by {0}.', 'Вы опустились на {0} {0/место/места/мест}.'),
  zm118: say('Damage of this fight', 'Урон в этом бою'),
  jszsh: say('Damage of this fight', 'Урон в этом бою'),
  jsshbfb: say('Share of the boss:', 'Доля здоровья босса:'),
  jswdpm: say('Your rank', 'Место'),
  jsyjfs: say(
    'First place gets a prize by mail when the boss falls.',
    'Когда босс падёт, первое место получит приз по почте.',
  ),

  '46': say('New level!', 'Новый уровень!'),
  '102180': say('Now open', 'Открылось'),
  '102182': say('Coming next', 'Скоро'),
  '2003': say('Pass stage {0}', 'Пройдите этап {0}'),
  '132': say('Claim', 'Забрать'),
});
