import { D3Const } from '../../d3/core/d3Const';
import type { OtherMsg } from '../../data/replays/replayObject';
import { VideoFightUtil } from '../../data/replays/videoFightUtil';
import type { GodInfo } from '../../protocol/godRecords';
import type { MonCombinMId } from '../../protocol/zoneFight';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { MakeMonsterParam, MonsterFactory, MonsterPlacement } from '../field/monsterFactory';
import { DynamicFormation } from '../fighter/dynamicFormation';
import { GodBuilder } from '../fighter/godBuilder';
import type { Player3D } from '../fighter/player3D';
import { BuildGodParam } from '../records';

const PLACES = 5;

/** Who enters a recorded fight for one team. */
export interface Troop {
  gods: readonly GodInfo[];
  /** From 1 to 5, for the god of the same index. */
  places: readonly number[];
  monsters: readonly Pick<MonCombinMId, 'monModelId' | 'lvAttrId' | 'zoneFactorId'>[];
}

/**
 * Builds a troop where it begins, without passive skills. A fight that is recorded and its replay both do this, team 1
 * first, so that their fighters have the same ids. Throws if somebody can't be built.
 */
export function lineUp(fight: BaseFight, teamID: number, { gods, places, monsters }: Troop): Player3D[] {
  const stand = (fighter: Player3D, place: number) => {
    const { x, z } =
      teamID === TEAM_MY
        ? DynamicFormation.getTeam1Pos(D3Const.FIRST_PLAYER_OFFSET_X, D3Const.FIRST_PLAYER_OFFSET_Z, place)
        : DynamicFormation.getTeam2Pos(D3Const.ENEMY_BEGIN_X, D3Const.ENEMY_BEGIN_Z, place);
    fighter.teamPos = place;
    fighter.setPosition(x, 0, z);
    if (teamID === TEAM_MY) fighter.motion.setAngleForTeam1();
    else fighter.motion.setAngleForTeam2();
    return fighter;
  };
  const options = Object.assign(new BuildGodParam(), { hasPassiveSkill: false });
  return [
    ...gods.map((info, index) => {
      const place = places[index] ?? (index % PLACES) + 1;
      const god = GodBuilder.buildGod(fight, info, place, teamID, options);
      if (teamID === TEAM_MY) god.look.dressTryOnCloth();
      return stand(god, place);
    }),
    ...monsters.map((key, index) => stand(buildMonster(fight, teamID, key), (index % PLACES) + 1)),
  ];
}

/** A team's troop as a replay has it, but for the gods who have fallen before. */
export function storedTroop(otherMsg: OtherMsg, teamID: number): Troop {
  const team = teamID === TEAM_MY ? 1 : 2;
  const saved = otherMsg[`saveData${team}`];
  const isThere = ({ godId }: GodInfo) =>
    !saved ||
    saved.some(
      ([id, hp]) => VideoFightUtil.changeHpFromObj(hp) > 0 && VideoFightUtil.changeLongFromobj(id) === godId,
    );
  const all = VideoFightUtil.changeGodInfosFromObj(otherMsg[`godInfos${team}`]);
  const gods = all.filter(isThere);
  return {
    gods,
    places: gods.map(god => otherMsg[`team${team}Pos`]?.[all.indexOf(god)] ?? all.indexOf(god) + 1),
    monsters: (otherMsg[`monsters${team}`] ?? []).map(one =>
      VideoFightUtil.objToMonCombinMId(one.monCombinMId),
    ),
  };
}

function buildMonster(fight: BaseFight, teamID: number, key: Troop['monsters'][number]): Player3D {
  const monster = MonsterFactory.makeSingleMonster(
    new MakeMonsterParam(fight, {
      monsterID: key.monModelId,
      monsterLevel: key.lvAttrId,
      monsterCopyID: key.zoneFactorId,
      teamID,
      randomType: MonsterPlacement.Fixed,
      applyPassiveSkill: false,
    }),
  );
  if (!monster) throw new Error(`Monster ${key.monModelId} can't be built`);
  fight.addPlayer(monster);
  return monster;
}
