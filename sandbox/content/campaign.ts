import {
  chapterOf,
  q_exped_target_reward,
  q_expedition_main,
  q_expedition_stage,
} from '../../src/data/config/campaignTables';
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_main_hook_cfg } from '../../src/data/config/mainHookProto';
import { roadPlaces } from '../art/road';
import { COMET_SHARD, STAR_CHART, STARDUST } from './constellation';
import { rows } from './content';
import { gearId, piecesOf } from './gear';
import { HALLOW_DUST, HALO_SPARK, REFINING_OIL } from './hallows';
import { heroes } from './heroes';
import { BREAKTHROUGH_STONE } from './items';
import { say, sayLike } from './say';
import { chapters, STAGES, stages } from './stages';
import { Ticket } from './summon';
import { fenna, type Line, talkOf } from './talks';

// The way through the world: its maps, what a troop earns while it waits there, and rewards for coming far.

rows(
  q_expedition_main,
  chapters.map(({ id, name }) => ({
    q_key: id,
    q_name: `Chapter ${id} · ${name} `,
    q_picture: `chapter${id}.jpg`,
  })),
);

/** Not the rarest: a day at one stage would nearly make such a hero. */
const foundHeroes = heroes.filter(({ stars }) => stars < 5);

/** What hallows and constellations grow on. */
const lateFinds = [HALLOW_DUST, HALO_SPARK, REFINING_OIL, STAR_CHART, STARDUST, COMET_SHARD];

/** The idle fight finds each of these once an hour, and the boss guards them. */
rows(
  q_sgl_zone_drop,
  stages.map(({ id }, number) => {
    const chapter = chapterOf(id);
    const gear = gearId(1 + (number % 5), chapter);
    const pieces = piecesOf(foundHeroes[number % foundHeroes.length].id);
    // Where the road ends the troop stays for good.
    const isEnd = number === stages.length - 1;
    const late = lateFinds.filter((_, i) => isEnd || (chapter > 3 && i === number % lateFinds.length));
    return {
      q_id: id,
      q_show: `${BREAKTHROUGH_STONE},${2 * chapter};${gear},1;${pieces},1;1500460001,1${late.map(find => `;${find},2`).join('')}`,
    };
  }),
);

/** What is said on the arrival in a land, by its first stage. Of the first land the tutorial tells. */
const arrivals: Readonly<Record<number, readonly Line[]>> = {
  20001: [
    [
      say(
        'You did it! The first land is free, and its bakers are dancing.',
        'Получилось! Первый край свободен, и его пекари пустились в пляс.',
      ),
      fenna,
    ],
    [
      say('The trees whisper here. Don’t mind them.', 'Деревья здесь шепчутся. Не обращайте внимания.'),
      fenna,
    ],
    [say('What do they say?', 'О чём же?')],
    [
      say('They bet on who wins. Mostly on you, {0}.', 'Спорят, кто победит. Чаще ставят на вас, {0}.'),
      fenna,
    ],
  ],
  30001: [
    [
      say(
        'It is always noon in these sands. Keep to the shade.',
        'В этих песках вечный полдень. Держитесь тени.',
      ),
      fenna,
    ],
    [say('There is no shade.', 'Но здесь нет тени.')],
    [say('Then walk behind somebody tall.', 'Тогда держитесь за кем-нибудь высоким.'), fenna],
  ],
  40001: [
    [
      say(
        'The snow up there is sugar. Your heroes will want to stop.',
        'Снег наверху из сахара. Герои захотят задержаться.',
      ),
      fenna,
    ],
    [say('At the top, and not a spoonful before.', 'На вершине. И ни ложкой раньше.')],
  ],
  50001: [
    [
      say(
        'The Twilight Court. The sun has been setting here for a hundred years.',
        'Сумеречный двор. Солнце садится здесь уже сто лет.',
      ),
      fenna,
    ],
    [say('Then we are just in time for supper.', 'Значит, мы как раз к ужину.')],
  ],
};

const places = chapters.flatMap(({ id }) => roadPlaces(id, STAGES));

rows(
  q_expedition_stage,
  stages.map(({ id }, number) => ({
    q_stageId: id,
    q_nextStage: stages[number + 1]?.id ?? -1,
    q_pos: places[number].join(','),
    q_hookGold: 72 + 18 * number,
    // Little at first: after a night a newcomer has two or three new levels, and his heroes still meet their match.
    q_hookExp: Math.floor(Math.min(1 + number / 8, 6) + (6 * number ** 2) / 400),
    q_hookGodExp: 6 + 6 * Math.floor(number ** 2 / 20),
    q_hookFarWar: 6,
    q_hookItemDrop: id,
    q_story_dialog: arrivals[id] ? talkOf(id, id, arrivals[id]) : 0,
  })),
);

/** One each five stages, with stones for a hero or two to break through. */
const REWARDS = ['-2,100', `${Ticket.high},3`, '-1,20000', '1500470002,1', '1500450202,1'];
rows(
  q_exped_target_reward,
  stages
    .filter((_, number) => number % 5 === 4)
    .map(({ id }, i) => ({
      q_id: i + 1,
      q_type: chapterOf(id),
      q_need: id,
      q_reward: `${REWARDS[i % REWARDS.length]};${BREAKTHROUGH_STONE},${20 * chapterOf(id)}`,
    })),
);

rows(q_main_hook_cfg, [{ q_id: 1, q_max_time: 12 * 3600, q_guide_time: 180, q_godfire_map: 4 }]);

// The blank parts a chapter's name from a stage's, which the offline report writes right behind it.
sayLike(/^Chapter (\d+) · (.+) $/, 'Глава $1 · $2 ');
