/*
 * Attack events become bullets, totems or direct blows here. A bullet goes to the emitter that its
 * row names, and a totem to a `TotemMaker`. For a blow on an area, the caller gives `strikeAll` a
 * search for one camp; `strikeAll` decides which camps to search, puts the main target first, cuts
 * the list to the limit and makes one injury for each fighter left. Bullets and totems enter
 * through `handleSkillRangeForBullet` with a place of their own, while the other blows start from
 * the caster.
 */
import { PlayerUtil } from '../../d3/core/playerUtil';
import { q_skill_bullet, q_skill_totemevent } from '../../data/config/skillTables';
import { random } from '../../framework/random';
import { TotemMaker } from '../companions/totemMaker';
import { SUMMONED_TOO } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import type { AttackEvent, InjureTarget, UseSkillParam } from '../rules/damage/hitRecords';
import { FightMessageParam } from '../rules/damage/hitRecords';
import { InjureAdapter } from '../rules/damage/injureAdapter';
import { type AtkEventRow, idsOf } from '../rules/rows';
import { reportOnce } from '../rules/statuses/reportOnce';
import { CPUUtil } from '../rules/targets/cpuUtil';
import { fan, rectangle } from '../rules/util/areas';
import { takePreferredTarget } from './emitters/emitter';
import { makeEmitter } from './emitters/kinds';
import { CampType, RangeType } from './rows';

/** Carries out the attack events of a fighter's actions. `fromSp` is 1, 2 or 3 for those of a special skill. */
export class SkillHandle {
  handleSkillFlyItem(usp: UseSkillParam, event: AttackEvent, row: AtkEventRow, fromSp: number) {
    const bullet = q_skill_bullet.find(row.q_shootBulletID);
    // A missing row and an unknown emitter type both leave this empty, so one check and one report
    // serve for both.
    const emitter = bullet && makeEmitter(bullet.q_emitterType);
    if (!emitter) {
      reportOnce(
        `Attack event ${row.q_id} can't shoot bullet ${row.q_shootBulletID}: no row, or no such emitter`,
      );
      return;
    }
    emitter.setParam(usp, event, fromSp);
    emitter.emit();
  }

  handleTotemEvent(usp: UseSkillParam, row: AtkEventRow) {
    placeTotem(usp, row.q_totemID);
  }

  handleRandomTotemEvent(usp: UseSkillParam, row: AtkEventRow) {
    const ids = idsOf(row.q_randomTotemID);
    const fight = usp.self.getFight();
    // a record says which was drawn
    if (!ids.length || fight.isServerFight) return;
    // With three ids and a draw of 0.5 the index is floor(1.5) = 1, the second id. An empty list
    // has returned above, so there is something to draw from.
    const id = ids[Math.floor(random() * ids.length)];
    fight.recorder?.onRandomTotem(usp.self, id);
    placeTotem(usp, id);
  }

  /** Strikes whom the event reaches from where the caster stands. */
  handleSkillRange(usp: UseSkillParam, event: AttackEvent, row: AtkEventRow, fromSp: number) {
    if (row.q_rangeType === RangeType.Caster) {
      InjureAdapter.makeInjure(new FightMessageParam(usp, usp.self, event));
    } else if (row.q_rangeType === RangeType.Target) {
      // One fighter at most is struck here, and without a target the event passes with no effect.
      // The limit and the camp of the row play no part.
      const target = takePreferredTarget(usp, fromSp);
      if (target) InjureAdapter.makeInjure(new FightMessageParam(usp, target, event));
    } else {
      // The search is handed over as a function because `strikeAll` may need it for one camp or
      // for both.
      strikeAll(usp, event, row, camp => inArea(usp, row, camp));
    }
  }

  /** Strikes around a bullet or a totem. That has no facing, so its area is always a circle. */
  handleSkillRangeForBullet(
    usp: UseSkillParam,
    event: AttackEvent,
    _fromSp: number,
    row: AtkEventRow,
    x: number,
    z: number,
  ) {
    // A row that asks for a rectangle or a sector gets a circle of `q_radius` as well; its front
    // offset and its angle are not read.
    strikeAll(usp, event, row, camp =>
      row.q_rangeType === RangeType.Camp
        ? wholeCamp(usp.self, camp)
        : inCircle(usp.self, camp, x, z, row.q_radius),
    );
  }
}

/**
 * A search is for one side at a time. A row that means both sides is served by two searches in
 * `strikeAll`.
 */
type Camp = CampType.Enemies | CampType.Friends;

export function placeTotem(usp: UseSkillParam, id: number) {
  const totem = q_skill_totemevent.find(id);
  if (totem) new TotemMaker().make(usp, totem);
  else reportOnce(`There is no totem ${id}`);
}

/** The main target comes first, so that a limit never leaves him out. */
function strikeAll(
  usp: UseSkillParam,
  event: AttackEvent,
  row: AtkEventRow,
  find: (camp: Camp) => Player3D[],
) {
  const { self, mainTarget, spSkillBaseID } = usp;
  // This must come before the searches: `wholeCamp` takes the player manager for granted.
  if (self.getFight().isDeleted) return;
  // A camp of 0 in the row counts as the enemies. What `getRealCampType` gives is then the camp
  // that is searched.
  const camp = CPUUtil.getRealCampType(self, row.q_campType || CampType.Enemies);
  // Any camp other than the two single ones runs both searches. The sort is stable, so behind the
  // main target the enemies stay before the friends, each in the order in which they were found.
  const targets = [
    ...(camp === CampType.Friends ? [] : find(CampType.Enemies)),
    ...(camp === CampType.Enemies ? [] : find(CampType.Friends)),
  ].sort((a, b) => Number(b === mainTarget) - Number(a === mainTarget));
  // A limit set for the special skill goes before that of the row, even if it is 0. Zero or less
  // means no limit. With a limit of 2 and the main target found fourth of five, he and the first
  // one found are struck.
  const limit =
    self.getFightData().skillData.fixedSkillLimitTargetLenMap.get(spSkillBaseID) ?? row.q_maxTargets;
  for (const target of limit > 0 ? targets.slice(0, limit) : targets) {
    InjureAdapter.makeInjure(new FightMessageParam(usp, target, event));
  }
}

function inArea({ self, spSkillBaseID }: UseSkillParam, row: AtkEventRow, camp: Camp): Player3D[] {
  switch (row.q_rangeType) {
    case RangeType.Rectangle:
      return fighters(rectangle(self, row.q_frontOffset, row.q_rectangleLong, row.q_rectangleWidth, camp));
    case RangeType.Circle: {
      // The front offset moves the centre of the circle; the radius is measured from there and not
      // from the caster.
      const { x, z } = PlayerUtil.getPlayerDirPoint(self, row.q_frontOffset);
      return inCircle(self, camp, x, z, row.q_radius);
    }
    case RangeType.Sector: {
      // Only the sector grows by this: a radius of 6 with an extra 2 reaches 8. Without an entry
      // for the special skill the row's radius stands.
      const extra = self.getFightData().skillData.extraAtkEventSectorRadiusMap.get(spSkillBaseID) ?? 0;
      return fighters(fan(self, row.q_frontOffset, row.q_sectorAngle, row.q_radius + extra, camp));
    }
    case RangeType.Camp:
      return wholeCamp(self, camp);
    default:
      // The types for the caster and for a single target never come here from `handleSkillRange`,
      // which deals with them first. An unknown type strikes nobody, and the fight goes on.
      reportOnce(`Attack event ${row.q_id} has the unknown range type ${row.q_rangeType}`);
      return [];
  }
}

function inCircle(self: Player3D, camp: Camp, x: number, z: number, radius: number): Player3D[] {
  return fighters(
    camp === CampType.Enemies
      ? CPUUtil.getCircleEnemySimple(x, z, radius, self)
      : CPUUtil.getCircleTeammateSimple(x, z, radius, self),
  );
}

/**
 * Goes by the team's number and ignores places, so distance doesn't matter.
 */
function wholeCamp(self: Player3D, camp: Camp): Player3D[] {
  const players = self.getFight().field.getPlayerManager()!;
  return camp === CampType.Enemies
    ? players.getAllDiffTeamPlayerForce(self.teamID, SUMMONED_TOO)
    : players.getAllTeamPlayer(self.teamID, SUMMONED_TOO);
}

/**
 * The area searches give records around the fighters; the blows need the fighters themselves.
 */
const fighters = (found: readonly InjureTarget[]) => found.map(({ player3D }) => player3D);
