/*
 * Carries one try at a ladder stage from the request to join up to the result dialog. Each part
 * runs as a callback of the one before: the server's answer opens the formation, entering starts
 * the client's fight, and the end of the fight is reported before the result is shown. Closing the
 * result leads back to the activity. The ZoneFight is shared by all tries, while the activity,
 * ladder and stage belong to one.
 */
import { closeAll } from '../../../../core/dialogs';
import { fights } from '../../../../core/fights';
import { askServer } from '../../../../core/orders';
import { ifStillHere } from '../../../../core/whereabouts';
import { CopyAllProtoManager } from '../../../../data/config/copyAllProtoManager';
import { nameEnemies } from '../../../../data/troops/nameEnemies';
import { SelectGodPageParam } from '../../../../data/troops/selectGodPageParam';
import { TroopIndex } from '../../../../data/troops/troopIndex';
import type { EndPanelMsg } from '../../../../data/zoneFights/endPanels';
import { showResultDialog, warResult } from '../../../../data/zoneFights/warResult';
import { type Entered, ZoneFight } from '../../../../data/zoneFights/zoneFight';
import type { ShowRecord } from '../../../../fight/records';
import { services } from '../../../../framework/services';
import { ReqMissionDoMsg } from '../../../../protocol/activities';
import { ResZoneFightSelectorMsg } from '../../../../protocol/troops';
import { ResOnEnterSglZoneMsg } from '../../../../protocol/zoneFight';
import { link_Click } from '../../../framework/utils/links';
import { TalkCtrl } from '../../../main/talk/talkCtrl';
import { TalkInfo, TalkParam } from '../../../main/talk/talkInfo';
import type { Title26Info, Title26Stage } from './title26Info';

/** The controls of a stage's mission by which the client joins it, and says that it has won. */
const Press = { join: 1, won: 8 } as const;

const road = new ZoneFight();

/** One try at a stage: formation, talk, fight, result, and back to the activity. */
export class StageTrial {
  constructor(
    private readonly activityId: bigint,
    private readonly ladder: Title26Info,
    private readonly stage: Title26Stage,
  ) {}

  /**
   * Two answers must come in before the formation opens: the selector for joining, then the
   * details of the team's gods.
   */
  start(): void {
    const { ActivitySglNode, WarTeamData } = services.data;
    const open = (selector: ResZoneFightSelectorMsg, godIds: bigint[]) => {
      const page = new SelectGodPageParam({
        activityId: this.activityId,
        enemyTeam: this.stage.getEnemyInfo(),
        gods: ActivitySglNode.getData().getGodPictorialInfos(godIds),
      });
      road.form(selector, { page, onEntered: entered => this.enter(entered) });
    };
    // Wrapped before the first request goes out, as the answers come later and things may have
    // changed by then.
    const form = ifStillHere(open, undefined, this.stage);
    askServer(road, this.press(Press.join), ResZoneFightSelectorMsg, selector => {
      const godIds = WarTeamData.getWarTeam(TroopIndex.godTrialActivity);
      // Empty places in the team are 0 and are left out of the request, but the formation gets the
      // full list. A team of 5, 0 and 9 asks for 5 and 9 and hands on all three.
      ActivitySglNode.reqActTrialGodInfo(godIds.filter(Boolean), () => form(selector, godIds));
    });
  }

  /**
   * Uses the gods that the server let in, not those of the saved team. The check is told of the
   * fight before it starts, and the open dialogs are closed only when the zone is there.
   */
  private enter({ entry, fighters }: Entered): void {
    const gods = services.data.ActivitySglNode.getData().getFightChooseGods(fighters.gods);
    const isPVE = CopyAllProtoManager.Instance.isPVEFight(entry.zoneModelId);
    fights.verifyLogic?.handleHookBeginFightCheck(entry.zoneModelId, gods, isPVE);
    road.clientFight([ResOnEnterSglZoneMsg], zone => {
      closeAll();
      fights.handler?.onGodTryFight({
        gods,
        zone,
        data: this.ladder,
        stage: this.stage,
        // A stage without talks must go straight on through noTalk, because talk() reads the first
        // entry.
        onBegin: (_, afterTalk, noTalk) => (this.stage.talks.length ? this.talk(afterTalk) : noTalk()),
        onFinish: (isWon, zoneModelId, injuries) => this.finish(isWon, zoneModelId, injuries),
      });
    });
  }

  /**
   * The first talk is where the conversation starts, and the others are found by their ids, so the
   * whole set is put into the map before it begins. The fight goes on when completeTalkCb is
   * called.
   */
  private talk(done: () => void): void {
    const { talks } = this.stage;
    const talk = Object.assign(new TalkParam(), { talkId: talks[0].talkId, completeTalkCb: done });
    for (const { talkId, nextTalkId, groupId, position, isPlayer, head, playerName, content } of talks) {
      talk.talks.set(
        talkId,
        new TalkInfo().getTalkByCommon(
          talkId,
          nextTalkId,
          groupId,
          position,
          isPlayer,
          head,
          playerName,
          content,
        ),
      );
    }
    TalkCtrl.Instance.initTalk();
    TalkCtrl.Instance.startCommonTalk(talk);
  }

  /**
   * Both outcomes end in the same dialog, but only a win presses the mission's control. The dialog
   * waits for the panel that the report brings back.
   */
  private finish(isWon: boolean, zoneModelId: number, injuries: ShowRecord[]): void {
    const show = (panel: EndPanelMsg) =>
      showResultDialog(
        warResult(zoneModelId, panel, injuries, { enemy: nameEnemies(this.stage.getEnemyInfo()) }),
        () => link_Click(`activity_${this.activityId}`),
      );
    if (isWon) road.report(this.press(Press.won), show);
    else road.reportLoss(show);
  }

  /**
   * The mission's index picks the stage, and ctrlIndex says what is done with it: 1 joins, 8
   * reports the win.
   */
  private press(ctrlIndex: number): ReqMissionDoMsg {
    return new ReqMissionDoMsg({ activityId: this.activityId, index: this.stage.missionIndex, ctrlIndex });
  }
}
