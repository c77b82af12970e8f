import { q_god } from '../../data/config/godTables';
import { GodInfo } from '../../protocol/godRecords';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { buildWithoutPassives } from '../entry/baseFightAdapter';
import type { Player3D } from '../fighter/player3D';
import { TestFightAdapter } from '../modes/testFightAdapter';

const STARS = 5;
/** Where the god first stands. */
export const START = { x: 0, z: 20 };

/** The god whom the player steers. There is none of a model without a row. */
export function makeMainGod(modelId: number, skinModelId: number, fight: BaseFight): Player3D | null {
  const row = q_god.find(modelId);
  const info = new GodInfo({ modelId, skinModelId, starCnt: STARS, level: 1 });
  if (row) TestFightAdapter.calGodAbilityInfo(row, info, STARS);
  const god = buildWithoutPassives(fight, info, 1, TEAM_MY);
  god?.setPosition(START.x, 0, START.z);
  god?.look.dressTryOnCloth();
  god?.mind.initLogicFSM();
  return god;
}

/** Where the god stood before a fight. */
export class AdvSceneStatus {
  godX = 0;
  godZ = 0;
  godAngle = 0;

  static saveStatus(scene: BaseFight): AdvSceneStatus {
    const god = scene.gods.getMainGod();
    const place = god && { godX: god.getX(), godZ: god.getZ(), godAngle: god.getAngle() };
    return Object.assign(new AdvSceneStatus(), place);
  }

  /** He comes back facing ahead. */
  static loadStatus(scene: BaseFight, { godX, godZ }: AdvSceneStatus) {
    scene.gods.getMainGod()?.setPosition(godX, 0, godZ);
  }
}
