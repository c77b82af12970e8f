/*
 * Builds three towers of palaces, with their guards' rewards, boxes and texts. One loop goes
 * through the towers: each palace gets a zone row and a drop row, and after the last palace comes
 * a row that is only a box. Zone rows refer to drops by ids worked out from the level, so both
 * tables must use the same two functions. The place of a tower in the list sets how much it pays.
 */
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import {
  LevelType,
  q_starzone,
  q_starzone_cfg,
  RECOVERY_ITEM,
  StarSetting,
} from '../../src/data/config/stars/twelveStarProtoManger';
import { rows } from './content';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD } from './items';
import { say } from './say';
import { texts } from './texts';

export const STAR_COINS = -7;
/**
 * Written into the settings below as '2,20', so whoever imports this uses the same numbers as the
 * table.
 */
export const SWEEP_NEEDS = { vip: 2, level: 20 } as const;

const PALACES = [
  say('The Ram', 'Овен'),
  say('The Bull', 'Телец'),
  say('The Twins', 'Близнецы'),
  say('The Crab', 'Рак'),
  say('The Lion', 'Лев'),
  say('The Maiden', 'Дева'),
  say('The Scales', 'Весы'),
  say('The Scorpion', 'Скорпион'),
  say('The Archer', 'Стрелец'),
  say('The Goat', 'Козерог'),
  say('The Jug', 'Водолей'),
  say('The Fishes', 'Рыбы'),
];
/**
 * The order matters: the first tower pays once, the second twice, the third three times. A tower
 * takes one id more than it has palaces, for the box at its top: 8101 to 8112 are palaces, 8113 is
 * the box.
 */
const towers = [
  { first: 8101, type: LevelType.normal, boxType: LevelType.normalBox, palaces: PALACES },
  { first: 8201, type: LevelType.nightmare, boxType: LevelType.nightmareBox, palaces: PALACES.slice(0, 6) },
  { first: 8301, type: LevelType.hell, boxType: LevelType.hellBox, palaces: PALACES.slice(6) },
];

/**
 * Two ranges keep the drops of a fight and of a box apart: level 8103 has 808103 and 818103.
 */
const fightDrop = (level: number) => 800_000 + level;
const boxDrop = (level: number) => 810_000 + level;

for (const [tower, { first, type, boxType, palaces }] of towers.entries()) {
  const worth = tower + 1;
  const top = first + palaces.length;
  for (const [i, q_name] of palaces.entries()) {
    const q_id = first + i;
    // Every third palace has a box, except the last one, as the box at the top follows right after
    // it. With twelve palaces these are the third, sixth and ninth; with six, only the third.
    const hasBox = i % 3 === 2 && q_id < top - 1;
    // A box reward of 0 stands for no box. Only the first tower offers helpers, at its third and
    // ninth palace, 8103 and 8109.
    rows(q_starzone, [
      {
        q_id,
        q_name,
        q_lv_type: type,
        q_reward: fightDrop(q_id),
        q_box_reward: hasBox ? boxDrop(q_id) : 0,
        q_support_robot: Number(tower === 0 && i % 6 === 2),
      },
    ]);
    // Coins grow with each palace, gold only with the tower: the sixth palace of the second tower
    // gives 2 × (20 + 25) = 90 coins and 4000 gold. The box gets a drop row only where the zone
    // row names one.
    rows(q_sgl_zone_drop, [
      { q_id: fightDrop(q_id), q_show: `${STAR_COINS},${worth * (20 + 5 * i)};${GOLD},${worth * 2000}` },
      ...(hasBox ? [{ q_id: boxDrop(q_id), q_show: `${BREAKTHROUGH_STONE},${worth * 20}` }] : []),
    ]);
  }
  rows(q_starzone, [{ q_id: top, q_lv_type: boxType, q_box_reward: boxDrop(top) }]);
  rows(q_sgl_zone_drop, [{ q_id: boxDrop(top), q_show: `${RECOVERY_ITEM},1;${DIAMONDS},${worth * 100}` }]);
}

// The sweep keeps VIP and level in one value, while auto fight has a row for each.
rows(q_starzone_cfg, [
  { q_id: StarSetting.sweepNeeds, q_value: `${SWEEP_NEEDS.vip},${SWEEP_NEEDS.level}` },
  { q_id: StarSetting.autoFightVip, q_value: '1' },
  { q_id: StarSetting.autoFightLevel, q_value: '15' },
]);

rows(q_prompt_def, [
  { q_id: 12025, q_text: say('This box is empty already.', 'Этот сундук уже пуст.') },
  { q_id: 102040, q_text: say('All your heroes are back on their feet.', 'Все герои снова на ногах.') },
  { q_id: 102045, q_text: say('Pass {0} to find a helper there.', 'Помощник ждёт за дворцом «{0}».') },
]);

// The words for twofold and threefold rewards repeat the factor from the loop above, so they must
// change together with it. Keys with a list hold several texts, told apart by their order.
texts({
  200: [say('In this box', 'В этом сундуке')],
  204: say(
    'Wounds and anger stay from fight to fight, on both sides.',
    'Раны и ярость остаются у обеих сторон.',
  ),
  207: say('Pass the palaces below it first.', 'Сначала пройдите дворцы ниже.'),
  212: say('Open the box that waits for you first.', 'Сначала откройте сундук.'),
  527: say('Pass {0} to open it.', 'Откроется за дворцом «{0}».'),
  670: [
    say('Nightmare', 'Кошмар'),
    say(
      'The guards are stronger here and pay twice as much.',
      'Стража здесь сильнее и награда вдвое больше.',
    ),
  ],
  671: say('Recover', 'Лечение'),
  672: say('One bowl heals all your heroes, the fallen too.', 'Одна миска лечит всех героев, даже павших.'),
  673: say('Sweep all palaces that you have passed before?', 'Зачистить все дворцы, пройденные раньше?'),
  674: [
    say('Hell', 'Ад'),
    say(
      'The strongest guards wait here with threefold rewards.',
      'Здесь сильнейшая стража и тройная награда.',
    ),
  ],
  675: say('Auto fight', 'Автобой'),
  676: say('Helper', 'Помощник'),
  677: say('Choose one hero who joins you for today.', 'Выберите героя, который поможет вам сегодня.'),
  678: say('Choose a troop to fight on by itself?', 'Выбрать отряд, который будет сражаться сам?'),
  679: say('It stops when a hero falls.', 'Он остановится, если падёт герой.'),
  680: say('Won so far', 'Уже добыто'),
  681: say('This hero fights only in this tower.', 'Этот герой сражается только в этой башне.'),
  684: say('Nightmare', 'Кошмар'),
  685: say('Strong guards', 'Сильная стража'),
  686: say('Twofold rewards', 'Двойная награда'),
  687: say('Hell', 'Ад'),
  688: say('The strongest guards', 'Сильнейшая стража'),
  689: say('Threefold rewards', 'Тройная награда'),
  690: say('You may climb one of them today.', 'Сегодня можно пройти одну из башен.'),
});
