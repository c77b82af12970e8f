/*
 * Builds one list of foes by slot from whichever source the mode uses, so that the panel can treat
 * them alike. Adventures and dungeons have records of their own and ignore the enemy of the
 * opening; otherwise that enemy is a team of gods or a team of monsters. An empty slot is
 * undefined and keeps its place in the list.
 */
import { q_monster_model } from '../../../data/config/monsterTables';
import type { Health, WaitingMonster } from '../../../data/troops/health';
import { services } from '../../../framework/services';
import type { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { bySlot, type Opening } from './opening';
import type { TroopMode } from './troopMode';

/** Who stands in one slot of the other side. */
export type Foe = {
  readonly power: number;
  /** The model of the god that he is, or stands for. */
  readonly godModel: number | undefined;
  /** In modes that keep it between fights. */
  readonly health?: Health;
} & (
  | { readonly god: SglZoneGodElfInfo }
  | {
      /**
       * Its presence tells a monster from a god: the panel checks for 'monsterId' in the foe.
       */
      readonly monsterId: number;
      readonly level: number;
      readonly reincarnateLv?: number;
    }
);

const TEAM_OF_GODS = 0;

/** The other side of the shown troop, by slot. */
export function foesOf({ mode, enemy }: Opening): (Foe | undefined)[] {
  const { AdventureData, DgaData } = services.data;
  if (mode.isAdventure) return bySlot(slot => waiting(AdventureData.getMonsterHpByPos(slot)));
  // Dungeon positions count from 1, those of an adventure from 0.
  if (mode.isDungeon) return bySlot(slot => waiting(DgaData.getTempMonByPos(slot + 1)));

  // Without an enemy this branch finds nobody and gives empty slots.
  if (!enemy || enemy.type === TEAM_OF_GODS) {
    return bySlot(slot => {
      // Found by position, not by order: pos 2 is slot 1.
      const shown = enemy?.gods.find(({ pos }) => pos === slot + 1);
      if (!shown) return undefined;
      const { elfInfo: god, zoneAttr } = shown;
      const health = mode.isTwelveStars ? zoneAttr[0] : undefined;
      return { god, godModel: god.modelId, power: god.baseInfo.abilityInfo.fightPower, health };
    });
  }
  return bySlot(slot => {
    const monster = enemy.monsters[slot];
    if (!monster) return undefined;
    const { modelId: monsterId, level, reincarnateLv, fightPower: power } = monster;
    const health = savedHealth(mode, slot);
    return { monsterId, level, reincarnateLv, power, health, godModel: godOf(monsterId) };
  });
}

function savedHealth({ isStarMaze, isTranscend }: TroopMode, slot: number): Health | undefined {
  const { starCopyNode, transcendRoad } = services.data;
  // Transcend positions count from 1, those of the star maze from 0.
  if (isTranscend) return transcendRoad.monsterHealth(transcendRoad.stageInfo?.stageId ?? 0, slot + 1);
  return isStarMaze ? starCopyNode.getMonsterHealth(slot) : undefined;
}

function waiting(monster: WaitingMonster | undefined): Foe | undefined {
  // An id of 0 is an empty place, just as a missing record is.
  if (!monster?.monsterId) return undefined;
  const { monsterId, level, power } = monster;
  return { monsterId, level, power, health: monster, godModel: godOf(monsterId) };
}

const godOf = (monsterId: number) => q_monster_model.find(monsterId)?.q_addgod;
