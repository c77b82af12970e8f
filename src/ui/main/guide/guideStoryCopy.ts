import { announce } from '../../../core/announcements';
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { askForAll, askServer, orders } from '../../../core/orders';
import { tutorial } from '../../../core/tutorial';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import type { StorySglzone } from '../../../data/config/zoneTables';
import { q_story_sglzone } from '../../../data/config/zoneTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { warpChooseGodInfos } from '../../../data/troops/fightingGods';
import { nameEnemies } from '../../../data/troops/nameEnemies';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { GameMessageHandler } from '../../../fight/entry/gameMessageHandler';
import { FightVerifyLogic } from '../../../fight/zone/fightVerifyLogic';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { ReqSglStoryJoinMsg, ReqSglStoryWinMsg } from '../../../protocol/story';
import { ResEditGodTroopMsg, ResZoneFightSelectorMsg } from '../../../protocol/troops';
import {
  ReqEnterSglZoneMsg,
  ReqSglZoneFailMsg,
  ResEndPanelBaseMsg,
  ResEndPanelItemsGodsMsg,
  ResOnEnterSglZoneMsg,
} from '../../../protocol/zoneFight';
import { getWarResultVO } from '../../framework/descriptors';
import { openDialog } from '../../framework/openDialog';
import { showFirstRecharge } from '../../framework/utils/openings';

const storyTroop = 152;
const assistKey = 'STORY_SGLZONE';
const fightEntered = 100002;
const lost = 1;
/** The zone whose offer is another one. */
const secondOfferZone = 4;
/** Milliseconds that a fight waits for the details of its heroes. Then it begins without those that haven't come. */
const patience = 5000;

const hub = MsgDispatcher.Instance;
const endings = [Message.SOCKET_CLOSED, Message.CHANGE_ACCOUNT];

/** A short fight that belongs to the story. */
export class GuideStoryCopy {
  triggerCopy(kind: number): void {
    this.openGodFightPage(kind === 1 ? Number(cfg.firstChargeType) : kind === 2 ? 4 : 1);
  }

  openGodFightPage(zoneId: number): void {
    WarTeamMsg.aboutToFight = true;
    // Without the connection the answers never come, and nobody is about to fight any more.
    for (const end of endings) hub.addListenerOnce(end, this, this.giveUp);
    this.join(zoneId, () => this.awaitFighters(() => this.enter()));
  }

  private giveUp(): void {
    orders.leave(this);
    this.forgetEndings();
    clock.clearAll(this);
    WarTeamMsg.aboutToFight = false;
  }

  private forgetEndings(): void {
    for (const end of endings) hub.removeListener(end, this);
  }

  /** The server answers with the troop and with who may help. Another troop is one that the player has saved just before. */
  private join(zoneId: number, joined: () => void): void {
    const isMine = (reply: ResEditGodTroopMsg | ResZoneFightSelectorMsg) =>
      !(reply instanceof ResEditGodTroopMsg) || !reply.index || reply.index === storyTroop;
    const replies = [ResEditGodTroopMsg, ResZoneFightSelectorMsg] as const;
    askForAll(this, new ReqSglStoryJoinMsg({ zoneId }), replies, joined, isMine);
  }

  /** The server may send heroes whose details nobody has needed yet. */
  private awaitFighters(done: () => void): void {
    const { GodData, WarTeamData } = services.data;
    const missing = new Set(
      WarTeamData.getWarTeam(storyTroop).filter(id => GodData.getGodPicInfo(id) && !GodData.getGodInfo(id)),
    );
    if (!missing.size) {
      done();
      return;
    }
    clock.once(patience, this, done);
    const hasGivenUp = () => !clock.has(this, done);
    for (const id of missing)
      GodDataCtrl.Instance.getGodInfo(id, () => {
        missing.delete(id);
        if (missing.size || hasGivenUp()) return;
        clock.clear(this, done);
        done();
      });
  }

  private enter(): void {
    const fighters = warpChooseGodInfos(services.data.WarTeamData.getWarTeam(storyTroop), assistKey);
    for (const god of fighters) god.troopIndex = storyTroop;
    const { copyTryGod } = CopyTypeName;
    const isPVE = CopyAllProtoManager.Instance.isPVEFight(copyTryGod);
    FightVerifyLogic.handleHookBeginFightCheck(copyTryGod, fighters, isPVE);
    askServer(this, new ReqEnterSglZoneMsg(), ResOnEnterSglZoneMsg, reply => {
      this.forgetEndings();
      const zone = q_story_sglzone.find(reply.subModelId);
      // On a slow line the player may have gone elsewhere, and the fight would go on unseen.
      if (zone) closeAll();
      else closeDialogByType(Type.SelectGodPage);
      tutorial.guide?.triggerGuideByCodeModel(fightEntered);
      if (zone) {
        // no formation window has named them, and those of the last one may stand against a player's hallow
        WarTeamMsg.fightTroops = [storyTroop];
        GameMessageHandler.Instance.onGuideStoryFight({
          gods: fighters,
          zone: reply,
          config: zone,
          onFinish: (isWon, zoneId, injuries) => this.finish(zone, isWon, zoneId, injuries),
        });
      }
      WarTeamMsg.aboutToFight = false;
    });
  }

  private finish(zone: StorySglzone, isWon: boolean, zoneId: number, injuries: unknown): void {
    const request = isWon ? new ReqSglStoryWinMsg() : new ReqSglZoneFailMsg({ typeValue: lost });
    askServer<typeof ResEndPanelBaseMsg | typeof ResEndPanelItemsGodsMsg>(
      this,
      request,
      [ResEndPanelBaseMsg, ResEndPanelItemsGodsMsg],
      reply => {
        const enemy = nameEnemies(CopyAllProtoManager.Instance.getEnemys(zone.q_mon_info));
        openDialog(Type.WarResultCmd, getWarResultVO(zoneId, reply, injuries, { enemy }), {
          isModal: true,
          hideHandler: () => announce('offer', () => offerFirstRecharge(zone)),
        });
      },
    );
  }
}

function offerFirstRecharge({ q_id }: StorySglzone): void {
  if (GameConfig.ios_pay_enabled) showFirstRecharge(q_id === secondOfferZone ? 3 : 1);
}
