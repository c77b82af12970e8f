/*
 * Leads the player from a chosen devil to a fight, or straight to its result. The way starts in
 * join, which opens the troop page; the page's reply goes to _onEnterFight, and only then is the
 * server asked to let the player in. Its answer branches to skip, which shows a result dialog, or
 * to play, which hands the fight on as an event. An entry leaves its ids in last, from which
 * rejoin can start over, and forget wipes that state together with the pending timers.
 */
import { closeAll } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { askServer } from '../../../core/orders';
import type { DevilBossArguments } from '../../../fight/modes/devilBossFightAdapter';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { ReqJoinBefallMsg } from '../../../protocol/devilBefall';
import { ResZoneFightGodsMsg } from '../../../protocol/troops';
import {
  ReqSvrFightSglZoneMsg,
  ResEndPanelBaseMsg,
  ResEnterSglZoneMsg,
  ResGenSglMonWithHpMsg,
  ResOnEnterSglZoneMsg,
} from '../../../protocol/zoneFight';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { DevilComingProtoManager, leaderOf } from '../../config/devil/devilComingProtoManager';
import { BossInfo } from '../../troops/bossInfo';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { OpeningType } from '../../troops/selectGodParam';
import { TroopIndex } from '../../troops/troopIndex';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import { showResultDialog, warResult } from '../../zoneFights/warResult';
import { type Entered, ZoneFight } from '../../zoneFights/zoneFight';

/** Milliseconds until a fight begins again, and from then until the wait ends. */
const Again = { after: 600, waitEnds: 100 } as const;

const tables = DevilComingProtoManager.Instance;
const endWait = () => services.modalWait(false);

/** The way into a fight against a devil. Unlike other modes it joins when the troop is chosen, not before. */
export class DevilRoad {
  /**
   * Written once the server has answered a join, so rejoin has nothing to repeat before the first
   * entry or after forget.
   */
  private last?: { befallId: bigint; zoneId: number };
  private isRejoining = false;
  private readonly zone = new ZoneFight();

  /**
   * The flag has to fall together with the timers: the callback that would lower it is cancelled
   * here, and a flag left up would block later calls of rejoin.
   */
  forget(): void {
    this.last = undefined;
    this.isRejoining = false;
    clock.clearAll(this);
    this.zone.stopWaiting();
  }

  join(befallId: bigint, zoneModelId: number, isAgain: boolean): void {
    const devil = services.data.DevilNode.getDevilBoss(befallId);
    if (!devil) {
      if (befallId) H5Console.error(`[${befallId}] boss is nil !!!`);
      endWait();
      return;
    }
    const maxHp = tables.getBossMaxHP(befallId);
    // Remaining hp stops at 0: with a maxHp of 1000, damage of 300 leaves 700, and damage of 1200
    // leaves 0 instead of -200. A group without a leader gives id 0.
    const boss = new BossInfo({
      id: leaderOf(tables.getBossGroupInfoStr(devil))?.q_id ?? 0,
      name: tables.getBossName(befallId),
      level: devil.bossLv,
      maxHp,
      hp: Math.max(maxHp - Number(devil.dmgHp), 0),
      uniqueId: befallId,
    });
    // A missing reply, or one of another class, goes no further, so no join is sent for it.
    const chosen = (reply?: object) => {
      if (reply instanceof ResZoneFightGodsMsg) this._onEnterFight(befallId, reply, isAgain);
    };
    const page = SelectGodPageParam.buildDevil(boss, befallId);
    const troops = { zoneModelId, troopIndex: TroopIndex.devil };
    WarTeamMsg.Instance.OpenSelectGodPage(troops, null, chosen, OpeningType.fight, page);
  }

  rejoin(): void {
    if (this.isRejoining) return;
    this.isRejoining = true;
    services.modalWait(true, lang('71'));
    // The flag drops before the new request goes out, so it holds off repeated calls during the
    // 600 ms pause only, not until the server answers.
    clock.once(Again.after, this, () => {
      this.isRejoining = false;
      const { DevilNode } = services.data;
      const { last } = this;
      if (last && DevilNode.isDevilOkOrTipsAndRemove(last.befallId) && DevilNode.checkTicket())
        DevilNode.reqJoinBefall(last.befallId, last.zoneId, true);
      else endWait();
      // Runs on both branches, so the wait ends about 700 ms after rejoin began even if the
      // request has brought no answer.
      clock.once(Again.waitEnds, this, endWait);
    });
  }

  private _onEnterFight(befallId: bigint, fighters: ResZoneFightGodsMsg, isAgain: boolean): void {
    this.zone.stopWaiting();
    askServer(this.zone, new ReqJoinBefallMsg({ befallId }), ResEnterSglZoneMsg, entry => {
      const zoneId = fighters.zoneModelId;
      // The zone comes from the troop page's reply, not from the argument of join, and is what
      // rejoin passes on later.
      this.last = { befallId, zoneId };
      if (services.data.arenaSeasonNode.GetFightSkipFlg(zoneId) === 1) this.skip(isAgain);
      else this.play(befallId, { entry, fighters });
    });
  }

  private skip(isAgain: boolean): void {
    askServer(this.zone, new ReqSvrFightSglZoneMsg(), ResEndPanelBaseMsg, panel => {
      WarTeamMsg.Instance.closeFormation();
      if (isAgain) services.windows.openDevilPage();
      showResultDialog(warResult(panel.panelInfo.zoneModelId, panel, null));
    });
  }

  private play(befallId: bigint, entered: Entered): void {
    const { entry, fighters } = entered;
    const isPVE = CopyAllProtoManager.Instance.isPVEFight(entry.zoneModelId);
    fights.verifyLogic?.handleResZoneFightGodsMsg(fighters, undefined, isPVE);
    this.zone.clientFight([ResGenSglMonWithHpMsg, ResOnEnterSglZoneMsg], (monsters, { zoneModelId }) => {
      // Monsters for a zone other than the one the troop was chosen for are dropped, and the wait
      // is ended since no fight will start.
      if (zoneModelId !== fighters.zoneModelId) {
        endWait();
        return;
      }
      const onFinish = () => services.data.DevilNode._onBossFightFinish(befallId);
      const args: DevilBossArguments = { ...entered, monsters, befallId, onFinish };
      MsgDispatcher.Instance.sendEvent(Message.DevilBoss_COPY_FIGHT, args);
      closeAll();
    });
  }
}
