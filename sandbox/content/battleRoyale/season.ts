/*
 * Lays down the course of a battle royale season: its settings, timed stages, storm warnings,
 * costs of moving, prizes and the texts for all of them. The list of stages is the centre: the
 * stage rows, their prompts, the descriptions and the times of the storm are computed from it.
 * Other tables refer to texts by number, and those numbers are resolved in the descriptions near
 * the end. FOUNDING_MINUTES is exported so that the tutorial's answers quote the same limit as the
 * first stage.
 */
import * as tables from '../../../src/data/config/battleRoyale/tables';
import { q_battle_royale_desc } from '../../../src/data/config/modeTextTables';
import { q_prompt_def } from '../../../src/data/config/promptProtoMgr';
import { rows } from '../content';
import { DIAMONDS, HONOUR, items } from '../items';
import { say, sayLike } from '../say';

// The course of a season of the battle royale: a few minutes here.

const { Setting } = tables;
/**
 * The base of a range: the prompt itself, then one for each stage, 205901 to 205905. MOVE_TIP at
 * 205910 leaves room for nine stages.
 */
const OUT_PROMPT = 205900;
const ISLAND_COIN = -46;

items({
  [ISLAND_COIN]: {
    name: say('Island coins', 'Монеты островов'),
    icon: 'coin-teal',
    quality: 4,
    about: say('Won in the battle of islands.', 'Награда за битву островов.'),
    use: say('Counts for your place among the islands.', 'Идёт в счёт вашего места на островах.'),
  },
});

/**
 * Rows 201 to 204 are nested squares, an offset and then a size, all centred on the map of 52: 8 +
 * 36 + 8, 16 + 20 + 16, 20 + 12 + 20. They match the rings of areas on the map, whose 13 big cells
 * measure 4 each. The highest mine level, 12, equals the number of mines defined there.
 */
const settings = {
  [Setting.weekdays]: '3,6',
  // It is told right behind the days.
  [Setting.timeOfDay]: ' 20:00',
  [Setting.stormPeriod]: '5',
  [Setting.bigGridSize]: '4,4',
  [Setting.mapSize]: '52,52',
  201: '0,0,52,52',
  202: '8,8,36,36',
  203: '16,16,20,20',
  204: '20,20,12,12',
  [Setting.outPrompt]: String(OUT_PROMPT),
  [Setting.openingTexts]: '1000',
  [Setting.guidedSeasons]: '1',
  [Setting.fightTime]: '2500',
  [Setting.maxMineLv]: '12',
};
// Object.entries turns the keys into strings, so the ids are made numbers again.
rows(
  tables.q_battleroyale_main,
  Object.entries(settings).map(([id, q_value]) => ({ q_id: Number(id), q_value })),
);

/** Only so long can a castle be founded: a newcomer reads the help first. */
export const FOUNDING_MINUTES = 5;

/** Seconds, and what happens. */
const stages = [
  [60 * FOUNDING_MINUTES, say('Found your castle in the outer ring.', 'Постройте замок во внешнем кольце.')],
  [75, say('The second ring is open.', 'Открыто второе кольцо.')],
  [
    60,
    say('The storm takes the outer ring. The grassland is open.', 'Буря во внешнем кольце. Открыты луга.'),
  ],
  [60, say('The storm takes the second ring. The heart is open.', 'Буря во втором кольце. Открыт центр.')],
  [45, say('Only the heart is safe now.', 'Безопасен только центр.')],
] as const;
const MOVE_TIP = 205910;

// The descriptions pile up, so that a stage lists its own text after those of all earlier ones:
// the third gets 1001,1002,1003. The tip to move inward goes with the second to fourth stages
// only.
rows(
  tables.q_battleroyale_stage,
  stages.map(([q_startTime], i) => ({
    q_id: 11 + i,
    q_main_stage: i + 1,
    q_startTime,
    q_log: OUT_PROMPT + 1 + i,
    q_tips: i >= 1 && i <= 3 ? `1,${MOVE_TIP}` : '',
    q_description: stages
      .slice(0, i + 1)
      .map((_, told) => 1001 + told)
      .join(),
  })),
);

rows(q_prompt_def, [
  { q_id: OUT_PROMPT, q_text: say('The castle of {0} has fallen.', 'Замок игрока {0} пал.') },
  ...stages.map(([, q_text], i) => ({ q_id: OUT_PROMPT + 1 + i, q_text })),
  {
    q_id: MOVE_TIP,
    q_text: say('Gather crystal and move inward!', 'Копите кристаллы — и к центру!'),
  },
]);

// The price rises by 100 a row while the choice narrows: the first row costs 300 and offers three
// areas, the last costs 600 and offers only the fourth.
rows(
  tables.q_battleroyal_transfer,
  ['1;2;3', '2;3;4', '3;4', '4'].map((q_optional_area, i) => ({
    q_id: i + 1,
    q_need_resources: 300 + 100 * i,
    q_progress_bar: 1000 + 200 * i,
    q_optional_area,
  })),
);

/** The storm comes to an area when the stage after its own has ended. */
const stormTime = (area: number) => stages.slice(0, area + 1).reduce((sum, [seconds]) => sum + seconds, 0);

// The storm reaches areas 1, 2 and 3 after 375, 435 and 495 seconds, and takes 60, 80 and 100
// crystal there. Area 4 has no rows, as the storm doesn't come to the heart. The second row of
// each area is shifted by 10 to keep the ids apart.
rows(
  tables.q_battleroyal_warning,
  [1, 2, 3].flatMap(area => [
    { q_id: area, q_desc: 3001, q_time_difference: `${stormTime(area)},60`, q_player_area: String(area) },
    { q_id: 10 + area, q_desc: 3002, q_deduct_res: 40 + 20 * area, q_player_area: String(area) },
  ]),
);

/**
 * The place in this list picks both the picture, cs_flow_1 onwards, and the text, 2001 onwards.
 */
const flow = [
  say('Found a castle', 'Постройте замок'),
  say('Mine purple crystal', 'Добывайте кристаллы'),
  say('Flee the storm', 'Уходите от бури'),
  say('Be the last to stand', 'Останьтесь последним'),
];
rows(
  tables.q_battleroyal_flowsheet,
  flow.map((_, i) => ({ q_id: i + 1, q_flowsheet_img: `cs_flow_${i + 1}`, q_flowsheet_desc: 2001 + i })),
);

const prizes = (places: readonly string[], most: number) =>
  places.map((q_rank, i) => {
    // The amount is divided by the row's place in the list, not by the rank itself, and rounded to
    // tens. A top prize of 600 gives 600, 300, 200, 150 and 120 diamonds, with three times as much
    // honour.
    const share = (amount: number) => Math.round(amount / (i + 1) / 10) * 10;
    return { q_id: i + 1, q_rank, q_awards: `${DIAMONDS},${share(most)};${HONOUR},${share(3 * most)}` };
  });
rows(tables.q_battleroyal_single_rank_award, prizes(['1,1', '2,2', '3,3', '4,10', '11,100'], 600));
rows(tables.q_battleroyal_lengio_rank_award, prizes(['1,1', '2,2', '3,10'], 300));

/**
 * Numbers used by other tables: 1001 onwards by the stages, 2001 onwards by the flow, 3001 and
 * 3002 by the warnings, 4001 and 4101 onwards by the buffs on the map. Renumbering here has to be
 * matched there.
 */
const descriptions: Readonly<Record<number, string>> = {
  1000: say(
    'Found a castle, gather crystal and move inward before the storm. A castle without crystal falls.',
    'Постройте замок, копите кристаллы и уходите от бури к центру. Замок без кристаллов падёт.',
  ),
  ...Object.fromEntries(stages.map(([, text], i) => [1001 + i, `${text}\n`])),
  ...Object.fromEntries(flow.map((text, i) => [2001 + i, text])),
  3001: say('The storm reaches your castle in {0}', 'Буря дойдёт до замка через {0}'),
  3002: say('Every {0} s the storm takes {1} crystal!', 'Каждые {0} с буря отнимает кристаллы: {1}!'),
  4001: say('Your troops march faster.', 'Ваши отряды идут быстрее.'),
  4002: say('Your mines yield more.', 'Ваши шахты дают больше.'),
  4003: say('Your guild fights harder.', 'Ваша гильдия сильнее в бою.'),
  4101: say('Marching speed +{0}', 'Скорость марша +{0}'),
  4102: say('Yield of mines +{0}', 'Добыча шахт +{0}'),
  4103: say('Might in fights +{0}', 'Сила в бою +{0}'),
  8001: say('Attack won', 'Атака удалась'),
  8002: say('Attack failed', 'Атака отбита'),
  8003: say('Defence held', 'Оборона устояла'),
  8004: say('Defence broken', 'Оборона пала'),
  8005: say('Ally saved', 'Союзник спасён'),
  8006: say('Ally beaten', 'Союзник разбит'),
};
rows(
  q_battle_royale_desc,
  Object.entries(descriptions).map(([id, q_desc]) => ({ q_id: Number(id), q_desc })),
);
// The stage descriptions get their line break after say() has returned, so they are no longer the
// strings it was given. This pattern covers them: one line that ends in a full stop or an
// exclamation mark, with the break kept.
sayLike(/^(.+[.!])\n$/, '$1\n');
