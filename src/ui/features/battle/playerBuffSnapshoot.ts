import { q_buffinfo } from '../../../data/config/skillTables';
import type { Row } from '../../../data/config/table';
import type { BaseFight } from '../../../fight/base/baseFight';
import type { Player3D } from '../../../fight/fighter/player3D';
import { buffsOf } from '../../../fight/rules/util/buffQueries';

/** A buff as it was at one moment. */
export interface PlayerBuffSnapshootB {
  readonly overlap: number;
  /** Milliseconds. */
  readonly lessTime: number;
  readonly detailCfg: Row<typeof q_buffinfo>;
}

export interface PlayerBuffSnapshoot {
  readonly player: Player3D;
  readonly buffList: readonly PlayerBuffSnapshootB[];
}

export const PlayerBuffSnapshootUtil = {
  /** Of those who live, without pets and phantoms. */
  makeFromFight(fight: BaseFight): PlayerBuffSnapshoot[] {
    if (fight.isDeleted) return [];
    return fight.field
      .getPlayerManager()
      .getAllPeople()
      .filter(one => !one.isDeleted && !one.isDie() && !one.isPhantom() && !one.isPetBB())
      .map(PlayerBuffSnapshootUtil.makeFromPlayer);
  },

  makeFromPlayer(player: Player3D): PlayerBuffSnapshoot {
    return { player, buffList: PlayerBuffSnapshootUtil.makeB(player) };
  },

  /** Without the buffs that have no description. */
  makeB(player: Player3D): PlayerBuffSnapshootB[] {
    return buffsOf(player).flatMap(buff => {
      const detailCfg = q_buffinfo.find(buff.getBuffs().q_buffinfo_id);
      return detailCfg ? [{ overlap: buff.getOverlap(), lessTime: buff.time.getLessTime(), detailCfg }] : [];
    });
  },
};
