/*
 * Creates the things that can stand in a scene and exports their numbers for the chapter plan.
 * Everything goes through thing, which takes the next number from a shared counter and adds the
 * rows. Things common to the chapters are made once, on import; thingsOf adds the troops and the
 * hallow of one chapter when it is called. The numbers therefore depend on the order of calls, and
 * other code should use the names in things, not the numbers.
 */
import { type AdvThing, q_advthings, ThingType } from '../../../src/data/config/adventure/advTables';
import { q_sgl_zone_drop } from '../../../src/data/config/copies/dropOutManager';
import { q_advthings_desc } from '../../../src/data/config/modeTextTables';
import { ExInfo } from '../../../src/data/nodes/adventure/adventureNode';
import { rows } from '../content';
import { HALLOW_DUST } from '../hallows';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, HERO_EXPERIENCE } from '../items';
import { say } from '../say';
import { attackUp, EACH_GOD, lessDamage } from './souls';

const FIRST_THING = 5101;
const DROP = { small: 27101, big: 27102, hallow: 27103 };
const TAKE = say('Take', 'Взять');
/**
 * Shared by all calls of thing and never set back. The 18 common things take 5101 to 5118, so the
 * first call of thingsOf gets 5119 to 5122.
 */
let nextId = FIRST_THING;

/** Adds a thing with its name, description and button. Gives its id. */
function thing(
  q_type: number,
  q_res: string,
  cells: Partial<AdvThing> = {},
  words: readonly string[] = [],
): number {
  // The cells are spread last and may replace a default, as the keeper does with a scale of 150.
  // Without words there is no row of description; with only two, the button says Take.
  const q_id = nextId++;
  const [q_name, q_desc, q_buttonName = TAKE] = words;
  rows(q_advthings, [{ q_id, q_type, q_res, q_textID: q_id, q_scale: 100, ...cells }]);
  if (q_name) rows(q_advthings_desc, [{ q_id, q_name, q_desc, q_buttonName }]);
  return q_id;
}

/**
 * The same picture under three columns, where only the event icon has a prefix: drop gives
 * event_drop, drop and drop.
 */
const pictured = (icon: string) => ({ q_icon: `event_${icon}`, q_itemicon: icon, q_bufficon: icon });
/** Each kind of item is counted under the number of its type. */
const item = (type: number, model: string, icon: string, words: readonly string[]) =>
  thing(type, model, { ...pictured(icon), q_param: String(type) }, words);
/**
 * Two models parted by a semicolon, as with the closed and open door; here they differ only in the
 * chain, which the second lacks. The param is the drop, or for a hallow its number and the drop.
 */
const chest = (type: number, model: string, q_param: number | string) =>
  thing(type, `${model},Expl_chain;${model}`, { q_param: String(q_param) });

// These rows list what each box shows. The boxes carry the same DROP numbers in their param, which
// ties the two together.
rows(q_sgl_zone_drop, [
  { q_id: DROP.small, q_show: `${GOLD},8000;${HERO_EXPERIENCE},2000` },
  { q_id: DROP.big, q_show: `${DIAMONDS},50;${BREAKTHROUGH_STONE},40` },
  { q_id: DROP.hallow, q_show: `${HALLOW_DUST},30` },
]);

/**
 * Evaluated from top to bottom, so a thing inserted in the middle moves the numbers of those below
 * it. The bomb does not go through item, because it is counted under ExInfo.bombs and not under
 * its type. The totem and the moss hold a skill in q_param and those who learn it in q_param2;
 * 1500 and 500 match the 15% and 5% in their words.
 */
export const things = {
  door: thing(ThingType.door, 'Expl_door_closed;Expl_door_open'),
  passage: thing(ThingType.passage, 'Expl_portal1'),
  smallBox: chest(ThingType.smallBox, 'Expl_case1', DROP.small),
  bigBox: chest(ThingType.bigBox, 'Expl_case2', DROP.big),
  soul: thing(ThingType.soul, 'Expl_soul'),
  helper: thing(ThingType.helper, 'Expl_tent'),
  rock: thing(ThingType.obstacle, 'Expl_rock'),
  devil: thing(ThingType.devil, 'Expl_lamp'),
  fireflies: thing(ThingType.effect, 'Expl_fireflies'),
  spring: thing(ThingType.blessing, 'Expl_spring', pictured('drop'), [
    say('Clear spring', 'Чистый родник'),
    say(
      'Its water heals all who still stand. It is enough for one rest.',
      'Его вода лечит всех, кто на ногах. Хватит на один привал.',
    ),
    say('Drink', 'Испить'),
  ]),
  shrine: thing(ThingType.afterglow, 'Expl_shrine', pictured('sun'), [
    say('Shrine of dusk', 'Алтарь заката'),
    say(
      'Its last light brings back a fallen hero, or heals the weakest.',
      'Его последний свет вернёт павшего героя или исцелит слабейшего.',
    ),
    say('Pray', 'Помолиться'),
  ]),
  bomb: thing(ThingType.item, 'Expl_bomb', { ...pictured('bomb'), q_param: String(ExInfo.bombs) }, [
    say('Bomb', 'Бомба'),
    say('Walk up to a boulder to blow it away.', 'Подойдите к валуну, чтобы взорвать его.'),
  ]),
  upKey: item(ThingType.upKey, 'Expl_key_up', 'key', [
    say('Key of the stairs', 'Ключ от лестницы'),
    say('Takes you up, where there is a way up.', 'Ведёт наверх, если есть путь наверх.'),
  ]),
  downKey: item(ThingType.downKey, 'Expl_key_down', 'key-blue', [
    say('Key of the cellar', 'Ключ от подвала'),
    say('Takes you down, where there is a way down.', 'Ведёт вниз, если есть путь вниз.'),
  ]),
  poison: item(ThingType.poison, 'Expl_poison', 'potion-green', [
    say('Toadstool brew', 'Отвар из поганок'),
    say('A troop in this place loses half of its life.', 'Отряд в этом месте теряет половину здоровья.'),
  ]),
  totemPiece: thing(ThingType.totemPiece, 'Expl_totem_piece', pictured('rune'), [
    say('Carved head', 'Резная голова'),
    say('It belongs on the totem nearby, and wakes it.', 'Её место на тотеме неподалёку: она разбудит его.'),
  ]),
  totem: thing(
    ThingType.bigTotem,
    'Expl_totem',
    { ...pictured('paw'), q_param: String(attackUp(1500)), q_param2: EACH_GOD },
    [
      say('Totem of the bear', 'Тотем медведя'),
      say(
        'Once it has its head back, your heroes attack 15% harder.',
        'Когда ему вернут голову, атака героев вырастет на 15%.',
      ),
    ],
  ),
  moss: thing(
    ThingType.smallTotem,
    'Expl_aura',
    { ...pictured('leaf'), q_param: String(lessDamage(500)), q_param2: EACH_GOD },
    [
      say('Soft moss', 'Мягкий мох'),
      say('In this place your heroes take 5% less damage.', 'Здесь ваши герои получают на 5% меньше урона.'),
    ],
  ),
};

const BANDIT = { q_param2: 1005, q_scale: 110, q_resColor: '1,0.7,0.7' };
const KEEPER = { q_param2: 1007, q_scale: 150, q_resColor: '0.8,0.7,1' };

/** What differs from chapter to chapter. Each has the hallow of its number. */
export function thingsOf(chapter: number) {
  // Group, a number that rises by 12 with each chapter, and 1. In chapter 1 the scouts are 1,12,1,
  // the robbers 2,14,1 and the keeper 101,16,1; in chapter 4 the keeper is 104,52,1.
  const troop = (group: number, ahead: number) => `${group},${12 * chapter + ahead},1`;
  const bandits = (group: number, ahead: number) =>
    thing(ThingType.troop, 'Expl_enemy,M_ninja_1', { ...BANDIT, q_param: troop(group, ahead) }, [
      say('Grave robbers', 'Расхитители'),
      say('They were here first, and they won’t share.', 'Они пришли первыми и делиться не станут.'),
    ]);
  // Each call adds four new rows, even for a chapter already asked for, so call it once per
  // chapter and keep the result. The robbers use the group that the scouts have one chapter later.
  return {
    scouts: bandits(chapter, 0),
    robbers: bandits(chapter + 1, 2),
    keeper: thing(
      ThingType.guardian,
      'Expl_enemy,M_panda_1',
      { ...KEEPER, q_param: troop(100 + chapter, 4) },
      [
        say('Keeper of the hallow', 'Хранитель святыни'),
        say('He has not slept for a hundred years, and it shows.', 'Он не спал сто лет, и это заметно.'),
      ],
    ),
    hallow: chest(ThingType.hallow, 'Expl_case3', `${chapter};${DROP.hallow}`),
  };
}
