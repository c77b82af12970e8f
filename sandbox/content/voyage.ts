import { q_mgroup } from '../../src/data/config/monsterTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import * as voyage from '../../src/data/config/voyage/sailRobProtoMgr';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { DIAMONDS, GOLD, items } from './items';
import { say } from './say';
import { texts } from './texts';

// Ships, the sea and the treasure maps.

export const { wood: WOOD, pearl: PEARL } = voyage.SailGoods;
export const VOYAGE_LEVEL = 16;
export const TOP_PART_LEVEL = 6;
export const SailTask = { plunder: 1, box: 2, boss: 3, upgrade: 4, turn: 5 } as const;
export const voyagePrompts = {
  opened: 200004,
  alreadyOpen: 210001,
  avenged: 210002,
  gone: 210003,
  noTroop: 210004,
  gained: 210005,
  onlyFullTroops: 210007,
} as const;

const { HEAD, PADDLE, DEPOT, SAIL, CANNON, BODY } = voyage.EShipPartType;
const FIRST_GROUP = 23400;
/** The monsters that rule the sea. */
const BOSSES = [101, 105];

items({
  [WOOD]: {
    name: say('Ship wood', 'Корабельный лес'),
    icon: 'wood',
    quality: 2,
    about: say('Ships are made of it.', 'Из него строят корабли.'),
  },
  [PEARL]: {
    name: say('Pearls', 'Жемчуг'),
    icon: 'pearl',
    quality: 4,
    about: say('Sailors pay with them.', 'Им платят моряки.'),
  },
});

rows(q_funcopen, [
  { q_id: 1604, q_title: say('Voyage', 'Плавание'), q_needlv: VOYAGE_LEVEL, q_ui_type: PageUIType.voyage },
]);

rows(voyage.q_voyage_main, [
  {
    q_id: 1,
    q_event_slots: 6,
    q_red_dot: 5000,
    q_plunder_num: 3,
    q_plunder_max: 2,
    q_pursuit_consume: `${DIAMONDS},20`,
  },
]);

rows(
  voyage.q_voyage_pos,
  ['120,300', '360,330', '600,300', '130,590', '360,610', '595,590'].map((q_pos, i) => ({
    q_id: i + 1,
    q_pos,
  })),
);

rows(
  voyage.q_voyage_exploretype,
  [say('ships', 'корабли'), say('boxes', 'ящики'), say('monsters', 'чудища')].map((q_type, i) => ({
    q_id: i + 1,
    q_type,
  })),
);

/** Name, what it does, and its values on a level. */
const parts: readonly (readonly [
  type: number,
  name: string,
  lines: string[],
  values: (level: number) => string,
])[] = [
  [
    HEAD,
    say('Figurehead', 'Носовая фигура'),
    [say('Sights', 'Замечает'), say('At one time', 'За один раз')],
    n => `1,2,3;${Math.min(3 + n, 6)}`,
  ],
  [PADDLE, say('Oars', 'Вёсла'), [say('Fish out of the sea', 'Вылавливают из моря')], n => `${2 * n};${n}`],
  [DEPOT, say('Hold', 'Трюм'), [say('Stores at most', 'Вмещает')], n => `${800 * n};${400 * n}`],
  [
    SAIL,
    say('Sail', 'Парус'),
    [say('Heroes aboard', 'Героев на борту'), say('Troops', 'Отрядов')],
    n => `${[5, 7, 10, 12, 14, 15][n - 1]};${[1, 2, 2, 3, 3, 3][n - 1]}`,
  ],
  [
    CANNON,
    say('Cannon', 'Пушка'),
    [say('Plunders', 'Захватывает')],
    n => `${200 * n};${100 * n};${100 * n};${50 * n}`,
  ],
  [
    BODY,
    say('Hull', 'Корпус'),
    [say('Keeps safe from raiders', 'Бережёт от налётчиков')],
    n => `${200 * n};${100 * n}`,
  ],
];

rows(
  voyage.q_voyage_shiptype,
  parts.map(([q_id, q_name, [q_desc1, q_desc2 = '']]) => ({ q_id, q_name, q_desc1, q_desc2 })),
);

rows(
  voyage.q_voyage_ship,
  parts.flatMap(([q_type, , , values]) =>
    Array.from({ length: TOP_PART_LEVEL }, (_, i) => ({
      q_id: voyage.shipKey(q_type, i + 1),
      q_type,
      q_level: i + 1,
      q_upgrade: i + 1 < TOP_PART_LEVEL ? `${WOOD},${200 * (i + 1)};${PEARL},${50 * (i + 1)}` : '',
      q_param1: values(i + 1),
      q_icon: `icon_${q_type}_${i >> 1}`,
      q_style: `style_${q_type}_${i >> 1}`,
      q_desc: i % 2 ? say('It also gets a new look.', 'И выглядеть будет по-новому.') : '',
    })),
  ),
);

rows(
  voyage.q_voyage_name,
  [say('Tub', 'Корыто'), say('Sloop', 'Шлюп'), say('Brig', 'Бриг'), say('Galleon', 'Галеон')].map(
    (q_name, i) => ({
      q_id: i + 1,
      q_name,
      ...Object.fromEntries(parts.map(([type]) => [`q_need${type}`, 2 * i])),
    }),
  ),
);

rows(
  voyage.q_voyage_box,
  [1, 2, 3, 4].map(q_id => ({ q_id, q_quality: q_id, q_text: 'voyageOpenBox' })),
);

rows(voyage.q_voyage_map, [
  { q_id: 1, q_icon: 'palms', q_name: say('Palm Island', 'Остров пальм'), q_cost: `${PEARL},10` },
  { q_id: 2, q_icon: 'ashes', q_name: say('Ash Island', 'Остров пепла'), q_cost: `${PEARL},15` },
]);

rows(
  q_mgroup,
  BOSSES.map((monster, i) => ({ q_id: FIRST_GROUP + i, q_monGroup: `${monster},1` })),
);
rows(
  voyage.q_voyage_boss,
  BOSSES.map((_, i) => ({
    q_id: i + 1,
    q_boss: `${FIRST_GROUP + i},${30 + 220 * i},1`,
    q_award: `${PEARL},${150 * (i + 1)};${WOOD},${300 * (i + 1)};${DIAMONDS},30`,
  })),
);

rows(
  voyage.q_voyage_award,
  (
    [
      [SailTask.plunder, 1, say('Plunder ships: {0} ', 'Ограбьте {0} {0/корабль/корабля/кораблей} ')],
      [SailTask.box, 1, say('Fish out boxes: {0} ', 'Выловите {0} {0/ящик/ящика/ящиков} ')],
      [
        SailTask.boss,
        1,
        say('Beat sea monsters: {0} ', 'Одолейте {0} {0/морское чудище/морских чудища/морских чудищ} '),
      ],
      [SailTask.upgrade, 3, say('Upgrade the ship: {0} ', 'Улучшите корабль {0} {0/раз/раза/раз} ')],
      [SailTask.turn, 10, say('Turn cells of a map: {0} ', 'Откройте {0} {0/клетку/клетки/клеток} карты ')],
    ] as const
  ).map(([q_type, q_num, q_desc], i) => ({
    q_id: 41 + i,
    q_key: 41 + i,
    q_type,
    q_num,
    q_desc,
    q_award: `${WOOD},200;${PEARL},80;${GOLD},5000`,
  })),
);

rows(q_prompt_def, [
  { q_id: voyagePrompts.opened, q_text: say('The box opens', 'Ящик открывается') },
  { q_id: voyagePrompts.alreadyOpen, q_text: say('This box is empty', 'Этот ящик пуст') },
  { q_id: voyagePrompts.avenged, q_text: say('You have had your revenge', 'Вы уже отомстили') },
  { q_id: voyagePrompts.gone, q_text: say('It has drifted away', 'Его унесло течением') },
  { q_id: voyagePrompts.noTroop, q_text: say('Put heroes into a troop first', 'Сначала соберите отряд') },
  {
    q_id: voyagePrompts.gained,
    q_text: say('Ship wood +{0}, Pearls +{1}', 'Корабельный лес +{0}, Жемчуг +{1}'),
  },
  {
    q_id: voyagePrompts.onlyFullTroops,
    q_text: say('Only troops of five can change places', 'Менять местами можно только отряды из пяти'),
  },
]);

texts({
  117001: say('New tide in {0}', 'Новый прилив через {0}'),
  117002: say('Treasure', 'Клад'),
  117003: say('Tasks', 'Задания'),
  117004: say('Logbook', 'Журнал'),
  117005: say('Your ship', 'Ваш корабль'),
  117007: say('Catch', 'Улов'),
  117008: say('Plunder', 'Добыча'),
  117009: say('Kept safe', 'Под защитой'),
  117010: say('Room', 'Вместимость'),
  117015: say('Sea monster', 'Морское чудище'),
  117016: say('It guards', 'Оно стережёт'),
  117018: say('Plunder', 'Грабёж'),
  117019: say('Defenders', 'Защитники'),
  117020: say('A win brings', 'Победа даст'),
  117029: say('A map piece or other loot:', 'Кусок карты или добыча:'),
  117030: say('It cannot get any better.', 'Лучше уже не бывает.'),
  117031: say('Nobody is on deck.', 'На палубе никого.'),
  117105: say('Leaves in {0}', 'Уйдёт через {0}'),
  117106: say('Plunders left:', 'Осталось грабежей:'),
  117107: say('Pursue', 'В погоню'),
  voyageOpenBox: say('Something rattles inside. Tap to open!', 'Внутри что-то гремит. Откройте!'),
});
