import { WArray } from '../../../framework/gamelib/wArray';
import { JQ_Map } from '../../../framework/jqMap';
import { SUMMONED_TOO } from '../../field/whoCounts';
import { HandleBuffParam } from '../statuses/handleBuffParam';
import { reportOnce } from '../statuses/reportOnce';
import { Status706 } from '../statuses/status706';
import { numberOf, numbersOf, type Param, type Scripted } from './command';
import { eventOf, findSuitablePer, playersOf, shareOf, takeHp } from './steps';

// Commands of passive skills, which read or change the event that triggered them. Without one they do nothing.

const blocks =
  (flag: 'buffEffective' | 'beStrikeEffective' | 'canBeCure' | 'canBeAddSp' | 'exchangeCanBeForMainTarget') =>
  (status: Scripted) => {
    const event = eventOf(status);
    if (event) event[flag] = false;
  };

export const blockThisBuff = blocks('buffEffective');
export const blockThisStrike = blocks('beStrikeEffective');
export const blockThisCure = blocks('canBeCure');
export const blockThisAddSp = blocks('canBeAddSp');
export const blockThisMainTarget = blocks('exchangeCanBeForMainTarget');

/** Gives the bouncing shot that has just hit so many further hits. */
export function addThisBulletLife(status: Scripted, param: Param) {
  eventOf(status)?.bullet?.addLife(numberOf(param));
}

/** Lets the buff that is being given last so many milliseconds longer. */
export function addThisBuffTime(status: Scripted, param: Param) {
  const event = eventOf(status);
  if (event) event.outputAddBuffTime += numberOf(param);
}

/** Says whether the phantom that is being made learns its god's skills. */
export function setThisPhantomLearnGodSkill(status: Scripted, param: Param) {
  const event = eventOf(status);
  if (event) event.outputPhantomLearnGodSkill = numberOf(param);
}

/** Spreads the event's buff to one teammate of its carrier, from whom it spreads no further. */
export function infectBuff(status: Scripted) {
  const { buffUser60: user, buffTarget60: carrier, buff60: buff } = eventOf(status) ?? {};
  if (!carrier || !buff || buff.isFromInfect) return;
  const next = WArray.randomElement(playersOf(carrier)?.getAllTeamPlayerButSelf(carrier) ?? []);
  const options = new HandleBuffParam();
  options.isFromInfect = true;
  Status706.handleSingleBuffToTarget(
    buff.getBuffs().q_id,
    user,
    next,
    next,
    status.getSkills(),
    status,
    options,
  );
}

/** A random enemy loses as much as the hit is about to deal. The hit itself stays as it is. */
export function transferThisInjureToRandomTarget(status: Scripted) {
  const self = status.getSelf();
  const event = eventOf(status);
  const target = event && playersOf(self)?.getRandomTarget(self, SUMMONED_TOO);
  if (event && target) takeHp(status, target, event.cutHp, { asShareOfHp: true });
}

/** count|share|count|share ...: scales the hit by the number of enemies. */
export function setThisInjurePerWithEnemyNum(status: Scripted, param: Param) {
  const fields = numbersOf(param);
  if (fields.length % 2) return reportOnce(`setThisInjurePerWithEnemyNum takes pairs, not "${param}"`);
  const pers = new JQ_Map<number, number>();
  for (let i = 0; i < fields.length; i += 2) pers.set(fields[i], fields[i + 1]);
  const self = status.getSelf();
  const enemies = playersOf(self)?.getAllDiffTeamPlayer(self).length;
  const per = enemies && findSuitablePer(pers, enemies);
  const event = eventOf(status);
  if (event && per) event.cutHp = Math.floor(shareOf(event.cutHp, per));
}
