/*
 * Builds the four chapters of the ruins from one plan and writes them to the adventure tables on
 * import. scenesOf lays out a chapter as lists of events, and the loop at the end turns these into
 * rows for the chapter, its scenes and their events. Things and stories are referred to by number,
 * and importing them has already added their rows. Keys are made from places in the lists, so the
 * order of scenes and events is part of the data.
 */
import { getEventKey, getSceneId } from '../../../src/data/config/adventure/advProtoMgr';
import {
  q_adventure,
  q_advmain,
  q_advmajor,
  q_advscene,
  StoryKind,
} from '../../../src/data/config/adventure/advTables';
import { q_advmain_desc } from '../../../src/data/config/modeTextTables';
import { rows } from '../content';
import { Maps } from '../maps';
import { say } from '../say';
import { stages } from '../stages';
import { stories } from './stories';
import { things, thingsOf } from './things';

/** `stage` counts through the campaign; `rate` is asked of the chapter before. */
const chapters = [
  {
    name: say('Mossy Temple', 'Мшистый храм'),
    about: say(
      'On stormy nights a horn sounds under its roof.',
      'В грозовые ночи под его крышей трубит рог.',
    ),
    stage: 1,
    rate: 0,
  },
  {
    name: say('Dew Garden', 'Сад росы'),
    about: say('Nobody waters it, and it never withers.', 'Его никто не поливает, а он не вянет.'),
    stage: 5,
    rate: 0,
  },
  {
    name: say('Night Tower', 'Ночная башня'),
    about: say('One window is always lit.', 'Одно окно в ней всегда горит.'),
    stage: 10,
    rate: 5000,
  },
  {
    name: say('Empty Castle', 'Пустой замок'),
    about: say('The king has left, his crown has stayed.', 'Король ушёл, корона осталась.'),
    stage: 15,
    rate: 10000,
  },
];

interface Placed {
  thing: number;
  at: string;
  /** The number of the event of this scene that comes first. */
  after?: number;
  hidden?: boolean;
  /** "scene;x,z" */
  to?: string;
  story?: readonly [kind: number, story: number];
}

/** All chapters are built alike. The events of a scene count from 1. */
function scenesOf(chapter: number) {
  // This call adds new things each time, so scenesOf should run once per chapter. A second run
  // would leave another set of troops under new numbers.
  const { scouts, robbers, keeper, hallow } = thingsOf(chapter);
  // The scouts are event 5, and the box and the door below wait for them with after: 5. An event
  // inserted above the scouts would make both wait for the wrong one.
  const court: Placed[] = [
    { thing: things.smallBox, at: '-8,18' },
    { thing: things.bomb, at: '8,18' },
    { thing: things.soul, at: '-8,4' },
    { thing: things.helper, at: '9,4' },
    { thing: scouts, at: '0,-10', story: [StoryKind.after, stories.gate] },
    { thing: things.smallBox, at: '9,-20', after: 5 },
    { thing: things.door, at: '0,-33', after: 5, to: '2;0,26' },
    { thing: things.fireflies, at: '-8,-30' },
  ];
  // Three chains run here: rock (2) to the hidden box, robbers (7) to a small box and the door,
  // totem piece (9) to the totem. An event added at the end leaves these numbers as they are.
  const garden: Placed[] = [
    { thing: things.passage, at: '0,33', to: '1;0,-27' },
    { thing: things.rock, at: '-9,14' },
    { thing: things.bigBox, at: '-14,8', after: 2, hidden: true },
    { thing: things.spring, at: '9,18' },
    { thing: things.poison, at: '8,6' },
    { thing: things.downKey, at: '-9,-2' },
    { thing: robbers, at: '0,-12' },
    { thing: things.smallBox, at: '9,-24', after: 7 },
    { thing: things.totemPiece, at: '-9,-22' },
    { thing: things.totem, at: '0,-32', after: 9 },
    { thing: things.door, at: '15,-10', after: 7, to: '3;0,26' },
    { thing: things.moss, at: '-12,24' },
  ];
  const hall: Placed[] = [
    { thing: things.passage, at: '0,33', to: '2;9,-6' },
    { thing: things.shrine, at: '-8,16' },
    { thing: things.soul, at: '8,16' },
    { thing: things.devil, at: '-10,0' },
    { thing: keeper, at: '0,-10', story: [StoryKind.before, stories.keeper] },
    { thing: hallow, at: '0,-26', after: 5 },
  ];
  // No door or passage leads here; the way in is the q_portaldown of the garden. The passage and
  // q_portalup both go back to 2;0,4.
  const cellar: Placed[] = [
    { thing: things.smallBox, at: '-8,0' },
    { thing: things.upKey, at: '8,0' },
    { thing: things.passage, at: '0,-16', to: '2;0,4' },
  ];
  return [
    {
      events: court,
      row: {
        q_mapName: say('Outer court', 'Внешний двор'),
        q_small_pos: '1,3',
        q_enter_story: stories.arrival,
      },
    },
    {
      events: garden,
      row: {
        q_mapName: say('Overgrown yard', 'Заросший двор'),
        q_small_pos: '1,2',
        q_priority: 1,
        q_portaldown: '4;0,12',
      },
    },
    { events: hall, row: { q_mapName: say('Sanctuary', 'Святилище'), q_small_pos: '2,2' } },
    {
      events: cellar,
      row: { q_mapName: say('Sunken yard', 'Нижний двор'), q_small_pos: '1,2', q_portalup: '2;0,4' },
    },
  ];
}

rows(q_advmajor, [{ q_id: 1, q_godLv: 1, q_limit_time: 90 }]);

for (const [index, { name, about, stage, rate }] of chapters.entries()) {
  const chapter = index + 1;
  const scenes = scenesOf(chapter);
  // Counts through the scenes of the chapter together. Small boxes: two in the court, one in the
  // garden, one in the cellar, so 4. The hallow has a number of its own that this count misses,
  // which is why one is added to the big boxes below: 1 + 1 = 2.
  const count = (id: number) =>
    scenes.flatMap(({ events }) => events).filter(({ thing }) => thing === id).length;
  rows(q_advmain_desc, [{ q_id: chapter, q_chapter_name: name, q_chapter_desc: about }]);
  // Stages count from 1 and the array from 0: chapter 3 has stage 10 and reads stages[9]. A stage
  // beyond the end of the campaign would throw here, on import.
  rows(q_advmain, [
    {
      q_key: chapter,
      q_textID: chapter,
      q_text1: say(`Adventure ${chapter}`, `Руины, глава ${chapter}`),
      q_chapter_bg: `chapter_${chapter}`,
      // the hallow's box is a big one
      q_bigbox_num: count(things.bigBox) + 1,
      q_smallbox_num: count(things.smallBox),
      q_needStageId: stages[stage - 1].id,
      q_needRate: rate,
      q_power: 8000 * chapter,
    },
  ]);
  for (const [i, { events, row }] of scenes.entries()) {
    const sceneId = getSceneId(chapter, i + 1);
    rows(q_advscene, [{ q_key: sceneId, q_mapId: Maps.ruins, q_born_pos: '0,26', ...row }]);
    // The event's own key and the key in q_things_relation come from the same function and scene,
    // so after: 5 yields exactly the q_key of the fifth event. Without after, the relation stays
    // empty. A story pair is joined as kind, comma, number.
    rows(
      q_adventure,
      events.map(({ thing, at, after, hidden, to = '', story = [] }, k) => ({
        q_key: getEventKey(sceneId, k + 1),
        q_things: thing,
        q_pos: at,
        q_things_param: to,
        q_things_relation: after ? String(getEventKey(sceneId, after)) : '',
        q_hide: hidden ? 1 : 0,
        q_story: story.join(),
      })),
    );
  }
}
