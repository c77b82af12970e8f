/*
 * Puts gods and monsters of both teams on the field and gives them the hp and sp they had left.
 * The two kinds take different ways: a god gets the saved rows while he is loaded, whereas
 * monsters are lined up first and then restored by their place in the team. Rows that fit nobody
 * are passed over.
 */
import type { SavedState } from '../../data/replays/replayObject';
import type { GodInfo } from '../../protocol/godRecords';
import type { MonCombinMId } from '../../protocol/zoneFight';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { lineUp } from '../replay/lineUp';
import { setPlayerHpSp } from '../rules/util/attributeBonus';
import { loadGod, VideoFightAdapter } from './videoFightAdapter';
import type { VideoMonsterFight } from './videoMonsterFight';
import { loadWave } from './videoMonsterFightAdapter';

type Saved = readonly SavedState[] | undefined;
type Places = readonly number[] | undefined;

/** Builds the sides of the battle royale's replays, each as it has come out of its last fight. */
export const VideoBattleRoyaleUtil = {
  loadGodTeam1Player: (fight: BaseFight, gods: readonly GodInfo[], places: Places, saved: Saved) =>
    loadGods(fight, TEAM_MY, gods, places, saved),
  loadGodTeam2Player: (fight: BaseFight, gods: readonly GodInfo[], places: Places, saved: Saved) =>
    loadGods(fight, TEAM_ENEMY, gods, places, saved),
  loadTeam1Monster: (fight: BaseFight, key: MonCombinMId, saved: Saved) =>
    loadMonster(fight, TEAM_MY, key, saved),
  loadTeam2MonsterMachine: (fight: BaseFight, key: MonCombinMId, saved: Saved) =>
    loadMonster(fight, TEAM_ENEMY, key, saved),
  loadTeam2Monster: (fight: VideoMonsterFight, monsters: string | undefined, saved: Saved) =>
    restore(loadWave(fight, monsters), saved),
};

function loadGods(fight: BaseFight, teamID: number, gods: readonly GodInfo[], places: Places, saved: Saved) {
  // Without a recorded place a god stands by his order, the third at place 3. A recorded 0 is
  // kept, as only a missing place falls back.
  for (const [index, god] of gods.entries()) loadGod(fight, teamID, god, places?.[index] ?? index + 1, saved);
}

function loadMonster(fight: BaseFight, teamID: number, key: MonCombinMId, saved: Saved) {
  restore(lineUp(fight, teamID, { gods: [], places: [], monsters: [key] }), saved);
}

/** The row of a monster begins with its place, where that of a god has his id. */
function restore(monsters: readonly Player3D[], saved: Saved) {
  // The first cell may be a 64-bit number held as an object. A place is small enough for its low
  // half: [{ low: 3 }, 500, 20] becomes [3, 500, 20].
  const rows = saved?.map(
    ([place, hp, sp]) => [typeof place === 'object' ? place.low : place, hp, sp] as const,
  );
  for (const monster of monsters) {
    const state = VideoFightAdapter.getSaveDataWithTeamPos(rows, monster.teamPos);
    // The monster at place 3 would get hp 500 and sp 20. One without a row stays as it was built.
    if (state) setPlayerHpSp(monster, ...state);
  }
}
