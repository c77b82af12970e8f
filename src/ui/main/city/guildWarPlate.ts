/*
 * Fills the plate at one building with the guild war's period, its time and the last champion.
 * `refresh` is the way in: it shows the plate while the function is open and the war can be
 * entered, runs the model's timer to match, and draws. While the plate listens, the model's events
 * redraw parts of it or ask the server anew, and the server's answer leads back to `refresh`.
 * `addGVGListener` and `removeGVGListener` belong together as a pair.
 */
import { GameConfig } from '../../../core/gameConfig';
import { hasTold } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { GuildWar, GVGMatchProtoMgr } from '../../../data/config/guildWar/gvgMatchProtoMgr';
import { GVGMatchModel } from '../../../data/nodes/guildWar/gvgMatchModel';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getWidth } from '../../../framework/utils/measure';
import { toDateTime } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import { ResCrossGvgInfoMsg } from '../../../protocol/crossGuildWar';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import type { PageMainCity } from '../../packages/PageMainCity';

const FINAL = 5;

/** Tells at its building who won the last guild war, and how long this period of it lasts. */
export class GuildWarPlate {
  /** Whether the groups were asked for since the war can be entered. */
  private hasAsked = false;

  /**
   * One table for adding and removing, so that the two cannot drift apart.
   */
  private readonly answers = [
    [GVGMatchModel.MSG_UPDATE_ZONE, this.refresh],
    [GVGMatchModel.MSG_UPDATE_TIMER, this.showPeriod],
    [GVGMatchModel.MSG_REFRESH_DIEOUT, this.showChampion],
    [GVGMatchModel.MSG_NEXT_MATCH, this.ask],
    [GVGMatchModel.MSG_NEXT_PERIOD, this.ask],
  ] as const;

  constructor(private readonly view: View<(typeof PageMainCity)['components']['gvgCom']>) {
    // Not part of `answers`, so it outlasts `removeGVGListener` and a change of account is noticed
    // off the stage as well.
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => {
      this.hasAsked = false;
    });
  }

  addGVGListener(): void {
    MsgDispatcher.Instance.addNetListen(this, this.refresh, ResCrossGvgInfoMsg);
    for (const [event, answer] of this.answers) MsgDispatcher.Instance.addListener(event, this, answer);
    this.refresh();
  }

  removeGVGListener(): void {
    MsgDispatcher.Instance.removeNetListen(this);
    for (const [event] of this.answers) MsgDispatcher.Instance.removeListener(event, this);
    services.data.gvgMatch.stopTimer();
  }

  refresh(): void {
    const { FuncOpenData, gvgMatch } = services.data;
    this.view.visible = FuncOpenData.funcHasOpen(GuildWar.war) && gvgMatch.canEnter;
    if (!this.view.visible) {
      // When the war can be entered again, the groups are asked for anew.
      this.hasAsked = false;
      gvgMatch.stopTimer();
      return;
    }
    gvgMatch.startTimer();
    // `refresh` runs at many changes of data; the flag keeps it to one request for each time the
    // war is open.
    if (!this.hasAsked) GVGUtils.reqCrossGvgInfoGroup();
    this.hasAsked = true;
    this.showPeriod();
  }

  private ask(): void {
    GVGUtils.reqCrossGvgInfo();
  }

  private showPeriod(): void {
    const war = services.data.gvgMatch.getData();
    if (!this.view.isOnStage || !war) return;
    const between = GameConfig.IS_CN_TW ? ' ' : '\n';
    const period = `[color=#FFB400]${langList('111049')[war.period] ?? ''}[/color]`;
    const { m_n3: field } = this.view;
    // No other line sets the field's text, so this call has to stay even if the width should no
    // longer matter.
    field.width = getWidth(
      field,
      UBB2HTML(`${period}${between}[color=#00FF00]${toDateTime(war.periodCDTime)}[/color]`),
    );
    // Name and medal depend on the period as well, so they are redrawn with it.
    this.showChampion();
  }

  private showChampion(): void {
    const war = services.data.gvgMatch.getData();
    if (!this.view.isOnStage || !war) return;
    const { m_n0: medal, m_n2: name } = this.view;
    // In period 5 a `lastChampion` is not enough: `hasChampionGuild` has to hold, too. In the
    // other periods the name suffices.
    const isKnown = !!war.lastChampion && (war.period !== FINAL || GVGUtils.hasChampionGuild);
    if (isKnown) {
      name.text = CutName(war.lastChampion);
      medal.url = ResPath.getMedal(war.lastBadgeQid);
      return;
    }
    // Before the message has come, a missing champion may just mean missing data, so the name
    // stays empty until then.
    name.text = hasTold(ResCrossGvgInfoMsg) ? lang('111032') : '';
    const row = GVGMatchProtoMgr.Instance.main_proto();
    if (row) medal.url = ResPath.getMedal(row.q_championIcon_default);
  }
}
