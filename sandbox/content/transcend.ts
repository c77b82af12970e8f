/*
 * Builds a climb of five chapters with five stages each, its star conditions and the boxes that
 * stars open. The index of a chapter runs through everything: it picks the map, the monsters, the
 * ids and the size of rewards, and sets what is needed to enter. Stages name their conditions by
 * id in a string, and chapters name the text of their rule the same way, so these ids must match
 * the rows and texts further down.
 */
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import {
  ChapterRule,
  q_transcend_action,
  q_transcend_main,
  q_transcend_stage,
  q_transcend_stars,
} from '../../src/data/config/voyage/tsrProtoMgr';
import { rows } from './content';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD } from './items';
import { Maps } from './maps';
import { monsterKinds } from './monsterKinds';
import { say, sayLike } from './say';
import { texts } from './texts';

/**
 * Marks the last stage as the boss. The stages themselves are made from `PLACES`, so both must
 * have the same length, or no stage, or a wrong one, becomes the boss.
 */
export const STAGES_OF_CHAPTER = 5;
/**
 * Both count from 1: the first stage of chapter 1 is 7101, the last of chapter 5 is 7145. Places
 * must stay below ten to keep the chapters apart.
 */
export const stageId = (chapter: number, place: number) => 7090 + 10 * chapter + place;

/**
 * q_descid is the key of the text that explains the rule, found in `texts` below. Four of these
 * texts have a place for a number, and their chapters have a q_param; the one for evenCrit has
 * neither.
 */
const chapters = [
  {
    q_text1: say('The First Steps', 'Первые ступени'),
    q_text2: say('Wounds stay until the chapter ends.', 'Раны остаются до конца главы.'),
    q_attribute: '3500,3000,2000',
    q_type: ChapterRule.evenCrit,
    q_descid: '110323',
  },
  {
    q_text1: say('The Narrow Bridge', 'Узкий мост'),
    q_text2: say('Nobody can carry the troop alone here.', 'Здесь в одиночку не победить.'),
    q_attribute: '4500,7000,3000',
    q_type: ChapterRule.limitedUses,
    q_param: 4,
    q_descid: '110321',
  },
  {
    q_text1: say('The Thin Air', 'Разрежённый воздух'),
    q_text2: say('Each fight tires those who fight it.', 'Каждый бой утомляет тех, кто бьётся.'),
    q_attribute: '7000,4000,6000',
    q_type: ChapterRule.weakerByUse,
    q_param: 1000,
    q_descid: '110322',
  },
  {
    q_text1: say('The Rope Party', 'Связка'),
    q_text2: say('Who falls pulls at all the others.', 'Кто падает, тянет за собой всех.'),
    q_attribute: '9000,5000,4000',
    q_type: ChapterRule.sharedLoss,
    q_param: 1500,
    q_descid: '110324',
  },
  {
    q_text1: say('The Gate of the Sky', 'Врата неба'),
    q_text2: say('Only those of one mind get through.', 'Пройдут лишь единодушные.'),
    q_attribute: '9500,9000,8500',
    q_type: ChapterRule.weakerByElements,
    q_param: 800,
    q_descid: '110325',
  },
];

/** Each chapter lies higher up. */
const CLIMB = [Maps.meadow, Maps.wood, Maps.frost, Maps.tower, Maps.stars];

// Two chapters at a time share a stage of the campaign: 10005 for the first two, 20005 for the
// next two, then 30005. The stars needed rise by six: 0, 6, 12, 18, 24. `CLIMB` must have a map
// for each chapter, as a missing one would leave q_fightmap undefined.
rows(
  q_transcend_main,
  chapters.map((chapter, i) => ({
    ...chapter,
    q_key: i + 1,
    q_title: `Climb ${i + 1}`,
    q_head: 1008 + i,
    q_fightmap: CLIMB[i],
    q_needStageId: 10000 * (1 + Math.floor(i / 2)) + 5,
    q_needStars: 6 * i,
    q_reward: `${DIAMONDS},${100 * (i + 1)}`,
  })),
);
// The titles are put together from a number, so one pattern translates them all: "Climb 2" becomes
// "Подъём 2". It must match the wording of q_title above.
sayLike(/^Climb (\d+)$/, 'Подъём $1');

const monsters = Object.values(monsterKinds);
const PLACES = ['70,350', '300,320', '520,240', '150,130', '370,30'];

// Both indexes count from 0 here, and `stageId` and q_chapter get them plus one.
rows(
  q_transcend_stage,
  chapters.flatMap((_, chapter) =>
    PLACES.map((q_pos, i) => {
      const isBoss = i === STAGES_OF_CHAPTER - 1;
      // Each chapter starts one kind further on, and the remainder wraps around at the end of the
      // list, so more stages than kinds do no harm.
      const kind = (chapter + i) % monsters.length;
      // Bosses take their monster from the ids that start at 101, the others from those that start
      // at 1, with the same kind behind both. The second number grows by 3 a stage and 20 a
      // chapter: the boss of chapter 2 has 15 + 20 + 12 = 47. Stages 2 and 4 ask for other stars
      // than 1, 3 and 5, but each list starts with the win.
      return {
        q_key: stageId(chapter + 1, i + 1),
        q_chapter: chapter + 1,
        q_pos,
        q_boss: Number(isBoss),
        q_godid: monsters[kind].god,
        q_stars_condition: i % 2 ? '7201,7204,7205' : '7201,7202,7203',
        q_mon_info: `${(isBoss ? 101 : 1) + kind},${15 + 20 * chapter + 3 * i},1`,
        q_reward: `${GOLD},${5000 * (chapter + 1)};${BREAKTHROUGH_STONE},${isBoss ? 50 : 10}`,
      };
    }),
  ),
);

/** The server gives the star for a win. */
export const WIN_CONDITION = 7201;

// The ids are written out in q_stars_condition of the stages, so a new id has to be changed there
// as well. In 7204 the 5000 stands for half, as shares count in parts of 10,000.
rows(q_transcend_action, [
  { q_key: WIN_CONDITION, q_desc: say('Win the fight', 'Победите в бою'), q_calc_type: 2, q_type: 4 },
  { q_key: 7202, q_desc: say('Lose no hero', 'Не потеряйте ни одного героя'), q_calc_type: 1, q_type: 3 },
  {
    q_key: 7203,
    q_desc: say('Win within 60 seconds', 'Победите за 60 секунд'),
    q_calc_type: 1,
    q_type: 6,
    q_param1: 30,
  },
  {
    q_key: 7204,
    q_desc: say('Keep more than half of all HP', 'Сохраните больше половины здоровья'),
    q_calc_type: 1,
    q_type: 1,
    q_param1: 5000,
  },
  {
    q_key: 7205,
    q_desc: say('Three heroes still stand', 'Трое героев на ногах'),
    q_calc_type: 1,
    q_type: 2,
    q_param1: 3,
  },
]);

// Three conditions on each of 25 stages make 75 stars, just what the last box needs. More than
// that could never be reached. Rewards rise from 50 to 400 diamonds.
rows(
  q_transcend_stars,
  [5, 10, 15, 24, 35, 45, 60, 75].map((q_stars, i) => ({
    q_key: i + 1,
    q_stars,
    q_reward: `${DIAMONDS},${50 * (i + 1)}`,
  })),
);

rows(q_prompt_def, [
  { q_id: 110050, q_text: say('This chapter is complete.', 'Эта глава пройдена.') },
  { q_id: 110051, q_text: say('Win the stage before it first.', 'Сначала пройдите прошлый этап.') },
]);

// 110321 to 110325 are the rules to which q_descid of the chapters points.
texts({
  110301: say('Locked', 'Закрыто'),
  110302: say('To open this chapter', 'Чтобы открыть главу'),
  110303: say(
    'pass stage {0} of the campaign, and earn {1} stars on the road.',
    'пройдите этап {0} похода и соберите на пути {1} {1/звезду/звезды/звёзд}.',
  ),
  110306: say('Start anew', 'Заново'),
  110307: say('First climbers', 'Первопроходцы'),
  110308: say('Star boxes', 'За звёзды'),
  110309: say('First to beat {0}', 'Первая победа: {0}'),
  110310: say('Nobody yet', 'Пока никто'),
  110311: say(
    'Start "{0}" anew? You climb from its first island again. Your heroes are healed, and your stars stay.',
    'Начать главу «{0}» заново? Путь начнётся с первого острова. Герои исцелятся, звёзды останутся.',
  ),
  110312: say(
    'You are still in "{0}". Give it up to begin another chapter? Your stars stay.',
    'Вы ещё в главе «{0}». Оставить её ради другой? Звёзды останутся.',
  ),
  110321: say(
    'Each hero may fight {0} times in this chapter.',
    'В этой главе у каждого героя {0} {0/бой/боя/боёв}.',
  ),
  110322: say('Each fight lowers a hero’s attack by {0}.', 'Каждый бой снижает атаку героя на {0}.'),
  110323: say(
    'All heroes crit as seldom as the one who does it least.',
    'Шанс крита у всех героев равен самому низкому.',
  ),
  110324: say(
    'When a hero falls, the others lose {0} of their HP.',
    'Когда герой падает, остальные теряют {0} здоровья.',
  ),
  110325: say(
    'Each element in the troop lowers attack by {0}.',
    'Каждая стихия в отряде снижает атаку на {0}.',
  ),
});
