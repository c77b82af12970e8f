/*
 * Turns the description of an action into linked rows of the fight tables. `actionEvents` ties an
 * attack, effect, sound and shake to moments of a clip, and the attack in turn refers to its
 * bullet, totems and blasts. Inner rows are added first, since the outer one needs their numbers,
 * and 0 or an empty text stands for what an action lacks. Nothing is reused: each call adds new
 * rows, even for the same action.
 */
import {
  q_skill_anievent,
  q_skill_atkevent,
  q_skill_bullet,
  q_skill_cautionboxevent,
  q_skill_effectevent,
  q_skill_moveevent,
  q_skill_shakeevent,
  q_skill_totemevent,
  q_soundevent,
} from '../../../src/data/config/skillTables';
import type { Row } from '../../../src/data/config/table';
import { EmitterType, RangeType } from '../../../src/fight/missiles/rows';
import { addRow } from './addRow';
import type { Action, Area, Shot, Totem } from './lines';

type AttackCells = Partial<Row<typeof q_skill_atkevent>>;

/** Each table has numbers of its own, so that a wrong look-up finds nothing. */
const FIRST = {
  action: 730_001,
  attack: 740_001,
  bullet: 750_001,
  totem: 760_001,
  effect: 770_001,
  move: 780_001,
  sound: 790_001,
  box: 800_001,
  shake: 810_001,
};

const ON_THE_CASTER = 1;
const CAMP = { enemies: 1, friends: 2 };
const BOX = { allEnemies: 4, allFriends: 5 };
const COUNT_BY_LEVEL = 2;
const SLIDE_SPEED = 20;
/** Seconds by which an effect and the end of a big skill's pause come before the blow. */
const EFFECT_LEAD = 0.08;
const UNPAUSE_LEAD = 0.2;

/** The rows of an action whose blow falls after so many seconds. Gives the id of its `q_skill_anievent`. */
export function actionEvents(action: Action, blowAt: number, isBig = false): number {
  // Joins a row and its moment, such as "770001,0.42" for an effect before a blow at 0.5. Rounding
  // to three places keeps the long tails of subtraction out of the cell, and an id of 0 leaves it
  // empty.
  const at = (id: number, seconds: number) => (id ? `${id},${Number(seconds.toFixed(3))}` : '');
  const { effect, sound, shake } = action;
  // The light around the targets begins with the action, at 0, and the pause ends shortly before
  // the blow. Both are for big skills alone. The 1 in `q_unpause` is a plain mark and not the
  // number of a row.
  return addRow(q_skill_anievent, FIRST.action, {
    q_atk_event: at(attackEvent(action), blowAt),
    q_effect_event: at(effectEvent(effect), blowAt - EFFECT_LEAD),
    q_sound_event: at(sound ? addRow(q_soundevent, FIRST.sound, { q_sound: sound }) : 0, blowAt),
    q_shake: at(shake ? shakeEvent() : 0, blowAt),
    q_cautionbox: at(isBig ? cautionBox(action) : 0, 0),
    q_unpause: at(isBig ? 1 : 0, blowAt - UNPAUSE_LEAD),
  });
}

/** The rows of an action's blow alone. Gives the id of its `q_skill_atkevent`. */
export const attackEvent = (action: Action): number =>
  addRow(q_skill_atkevent, FIRST.attack, attackCells(action));

/**
 * Gives the cells without adding the attack's own row, but the rows of its bullet, totems and
 * effects are added on the way, so calling it isn't free of consequences.
 */
export function attackCells(action: Action): AttackCells {
  const { area, shot, totem, hitEffect, knock } = action;
  // Brings none, one or several totems to a single list. One goes into `q_totemID`; several go
  // into `q_randomTotemID`, from which one is drawn.
  const totems = [totem ?? []].flat().map(one => totemEvent(one, action));
  return {
    ...areaCells(area),
    q_shootBulletID: shot ? bullet(shot, action) : 0,
    q_totemID: totems.length === 1 ? totems[0] : 0,
    q_randomTotemID: totems.length > 1 ? totems.join(';') : '',
    q_targetInjureEffectEvent: effectEvent(hitEffect),
    q_targetInjureActionTrigger: knock === 'up' ? '击飞' : knock ? '击退' : '',
    q_targetMoveEvent: shot ? 0 : slide(action),
    q_skillIndex: 1,
  };
}

/**
 * Without an area the caster's target is struck. The shapes are told apart by the key that each
 * has alone, and what is left at the end is `all`. A missing `most` is written as 0.
 */
function areaCells(area: Action['area']): AttackCells {
  if (!area) return { q_rangeType: RangeType.Target, q_campType: CAMP.enemies };
  if (area === 'self') return { q_rangeType: RangeType.Caster, q_campType: CAMP.friends };
  const whom = { q_campType: area.friends ? CAMP.friends : CAMP.enemies, q_maxTargets: area.most ?? 0 };
  if ('circle' in area)
    return { ...whom, q_rangeType: RangeType.Circle, q_radius: area.circle, q_frontOffset: area.ahead ?? 0 };
  if ('sector' in area)
    return { ...whom, q_rangeType: RangeType.Sector, q_radius: area.sector, q_sectorAngle: area.degrees };
  if ('lane' in area)
    return {
      ...whom,
      q_rangeType: RangeType.Rectangle,
      q_rectangleLong: area.lane,
      q_rectangleWidth: area.width,
    };
  return { ...whom, q_rangeType: RangeType.Camp };
}

/**
 * The push back is written here because `attackCells` leaves it out for an action with a shot. The
 * defaults make a plain bullet that flies at the target and hits once.
 */
function bullet(shot: Shot, action: Action): number {
  const {
    by = EmitterType.LockTarget,
    speed = 45,
    amount = 1,
    hits = 1,
    distance = 40,
    spread = 15,
    radius = 1.5,
  } = shot;
  return addRow(q_skill_bullet, FIRST.bullet, {
    q_emitterType: by,
    q_effectID: effectEvent(shot.effect),
    q_targetMoveEvent: slide(action),
    q_atkID: blast(shot.blast, action),
    q_beginDelay: shot.delay ?? 0,
    q_emitterBeginDelay: shot.emitterDelay ?? 0,
    q_speed: speed,
    q_injureRadius: radius,
    q_maxDistance: distance,
    q_penetrateCount: hits,
    q_amount: amount,
    q_angle: spread,
  });
}

/**
 * Without a `blast` the totem has no attack, and `q_atkID` is 0. Without `every` the interval is
 * 0, for one that strikes once as it goes.
 */
function totemEvent(totem: Totem, action: Action): number {
  return addRow(q_skill_totemevent, FIRST.totem, {
    q_posType: totem.at,
    q_move: totem.ahead ?? 0,
    q_countType: COUNT_BY_LEVEL,
    q_countParam1: totem.more ?? 0,
    q_lastTime: totem.lasts,
    q_index: totem.index ?? 1,
    q_effectID: effectEvent(totem.effect),
    q_endEffectID: effectEvent(totem.endEffect),
    q_atkID: blast(totem.blast, action),
    q_interval: totem.every ?? 0,
  });
}

/**
 * Passes on just the area, the effect on those hit and the knock. Were `shot` or `totem` passed
 * too, the blast's attack would make another bullet or totem with another blast, without end.
 */
const blast = (area: Area | undefined, { hitEffect, knock }: Action): number =>
  area ? attackEvent({ area, hitEffect, knock }) : 0;

const effectEvent = (name: string | undefined) =>
  name ? addRow(q_skill_effectevent, FIRST.effect, { q_effect: name, q_effectPos: ON_THE_CASTER }) : 0;

/**
 * Lengths are stored in ten-thousandths, so a knock of 0.5 becomes 5000. Being thrown up isn't a
 * slide and gives 0: `attackCells` names it in its trigger instead.
 */
const slide = ({ knock }: Action) =>
  typeof knock === 'number'
    ? addRow(q_skill_moveevent, FIRST.move, { q_distance: knock * 10000, q_speed: SLIDE_SPEED * 10000 })
    : 0;

const shakeEvent = () =>
  addRow(q_skill_shakeevent, FIRST.shake, { q_degree: 0.6, q_times: 6, damping: 0.1, period: 2 });

/** Those who stay in the light while a big skill darkens the map: its area, or all whom it may reach. */
function cautionBox({ area }: Action): number {
  // Asks `areaCells` again, so the light falls on the same shape as the blow. Cells that the shape
  // doesn't have become 0.
  const cells = areaCells(area);
  // An action without area, on "self" or on `all` has no shape to draw, and lights up a whole
  // camp: friends for "self", otherwise the camp of its area, or enemies if it has none.
  const isShape = !!area && area !== 'self' && !('all' in area);
  const everybody = cells.q_campType === CAMP.friends ? BOX.allFriends : BOX.allEnemies;
  return addRow(q_skill_cautionboxevent, FIRST.box, {
    q_open: 1,
    // the three shapes have the same numbers in both tables
    q_boxType: isShape ? cells.q_rangeType : everybody,
    q_targetType: cells.q_campType,
    q_frontOffset: cells.q_frontOffset ?? 0,
    q_rectangleLong: cells.q_rectangleLong ?? 0,
    q_rectangleWidth: cells.q_rectangleWidth ?? 0,
    q_circleRadius: cells.q_radius ?? 0,
    q_sectorRadius: cells.q_radius ?? 0,
    q_sectorAngle: cells.q_sectorAngle ?? 0,
  });
}
