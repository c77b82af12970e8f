/*
 * Turns one list of skins into rows for the skin and skill tables and their descriptions. A skin
 * names only its model; the dyes tell which hero's model that one recolours, and so the wearer is
 * looked up rather than written down. Id and quality then give the icon, the attributes and, for
 * the finest, a skill of its own. All of this runs once, when the module loads.
 */
import { q_skin } from '../../src/data/config/godLookTables';
import { q_skill_desc, q_skin_desc } from '../../src/data/config/modeTextTables';
import { q_skills } from '../../src/data/config/skillTables';
import { dyes } from '../models/dye';
import { rows } from './content';
import { heroes } from './heroes';
import { say } from './say';
import { texts } from './texts';

export interface Skin {
  id: number;
  model: keyof typeof dyes;
  quality: number;
  name: string;
  about: string;
}

export const skins: readonly Skin[] = [
  {
    id: 8101,
    model: 'M_knight_2',
    quality: 4,
    name: say('Festival', 'Праздник'),
    about: say('Washed together with the bunting.', 'Постиран вместе с флажками.'),
  },
  {
    id: 8102,
    model: 'M_knight_3',
    quality: 5,
    name: say('Pond Guard', 'Рыцарь'),
    about: say('The frogs have knighted him.', 'Лягушки посвятили его в рыцари.'),
  },
  {
    id: 8201,
    model: 'M_archer_2',
    quality: 4,
    name: say('Winter Fox', 'Белянка'),
    about: say('Nobody sees her in the snow.', 'В снегу её не видно.'),
  },
  {
    id: 8401,
    model: 'M_mage_2',
    quality: 4,
    name: say('Red Ink', 'Чернила'),
    about: say('For the nights on which she corrects.', 'Для ночей, когда она правит ошибки.'),
  },
  {
    id: 8601,
    model: 'M_sunPriest_2',
    quality: 5,
    name: say('Night Shift', 'Ночь'),
    about: say('The moon has a youngest too.', 'У луны тоже есть младший.'),
  },
];

/**
 * The match goes by the hero's model, so each dye's "of" must name the model of a listed hero.
 * Otherwise nothing is found, and reading the id below throws while the module loads.
 */
export const wearerOf = ({ model }: Skin) => heroes.find(hero => hero.model === dyes[model].of)!;

/** The finest skins lend their colours to the hero's second skill. In fights that changes nothing. */
const hasSkill = (skin: Skin) => skin.quality === 5;
const skillOf = (skin: Skin) => 100_000 * skin.id;
/**
 * One text serves the skills of all the finest skins, so their rows carry this id next to their
 * own skill's.
 */
const SKILL_TEXT = 810_000;
// Skin 8102 gets the skill 810200000. The last digit of q_growSID stands for the second skill: a
// hero with id 12 would give 122.
rows(
  q_skills,
  skins.filter(hasSkill).map(skin => ({ q_id: skillOf(skin), q_growSID: 10 * wearerOf(skin).id + 2 })),
);
rows(q_skill_desc, [
  {
    q_id: SKILL_TEXT,
    q_desc_lv1: say('The same skill, in finer clothes.', 'Тот же навык в нарядной одежде.'),
  },
]);

// Quality 4 gives the attributes 10,100;2,1600;114,200 and quality 5 gives 10,125;2,2000;114,250.
// The order is the place in the list, so moving an entry changes it.
rows(
  q_skin,
  skins.map((skin, i) => ({
    q_id: skin.id,
    q_godId: wearerOf(skin).id,
    q_name: String(skin.id),
    q_icon: `skin_${skin.id}`,
    q_quality: skin.quality,
    q_order: i,
    q_order_row: skin.quality,
    q_attrs: `10,${25 * skin.quality};2,${400 * skin.quality};114,${50 * skin.quality}`,
    q_skinSkill: hasSkill(skin) ? skillOf(skin) : 0,
    q_skinSkill_desc: hasSkill(skin) ? SKILL_TEXT : 0,
    q_modelOut: skin.model,
    q_modelHigh: skin.model,
    q_showEff: 'UIEffect_birth0',
  })),
);
rows(
  q_skin_desc,
  skins.map(({ id, name, about }) => ({ q_id: id, q_name: name, q_desc: about })),
);

texts({
  skintext1: say('Book of skins', 'Книга обликов'),
  skintext2: say("You don't have this skin yet.", 'У вас ещё нет этого облика.'),
  skintext3: say('Skin', 'Облик'),
  skintext5: say('Worn', 'Надет'),
  skintext6: say('Skin skill', 'Навык облика'),
  pvptips4: say('A skin gives its attributes while it is worn.', 'Облик даёт свои свойства, пока он надет.'),
  5002: say('Get', 'Получить'),
});
