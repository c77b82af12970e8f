/*
 * Lets a guild search for an opponent in the points race and fight it. The shared match state
 * holds the cooldown, the matching state and the vitality; the drawing methods derive the two
 * buttons from it, and the tap handlers check it again before they send a request. Answers come
 * back as events: a found guild goes to the matching area, while a challenge first reports its
 * length, which drives the progress bar, and later its result. The window counts as gone when the
 * knockout begins.
 */
import { GameConfig } from '../../../core/gameConfig';
import { orders } from '../../../core/orders';
import { commonPicture, ResPath } from '../../../core/resPath';
import { GVGMatchProtoMgr } from '../../../data/config/guildWar/gvgMatchProtoMgr';
import { GVGMatchModel, MatchingState } from '../../../data/nodes/guildWar/gvgMatchModel';
import { GVGTeamModel } from '../../../data/nodes/guildWar/gvgTeamDataNode';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import {
  type CrossGvgGodTroop,
  type CrossGvgGuildInfo,
  ReqCrossGvgMatchMsg,
  type ResCrossGvgChallengeMsg,
  ResCrossGvgInfoMsg,
} from '../../../protocol/crossGuildWar';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { SetProcessRect } from '../../framework/utils/styling';
import { PageGVG } from '../../packages/PageGVG';
import { Effect } from './effect';
import { drawGuild, MatchingArea } from './matchingArea';
import { drawTroop, getUBBImg, green, REDRAW_DELAY, red, war } from './parts';

const View = layout(PageGVG, 'Main_Page_1', {
  frame: 'm_n0',
  own: 'm_n3',
  troops: 'm_n2',
  hasTroop: 'm_hasTroop',
  emptyPicture: 'm_n7',
  emptyText: 'm_n12',
  versus: 'm_n8',
  area: 'm_n5',
  match: 'm_n1',
  fight: 'm_n13',
});

const Prompt = {
  notSignedUp: 111053,
  noOpponent: 111055,
  fighting: 111056,
  noVitality: 111064,
  noFight: 111077,
} as const;
const VITALITY_HELP = 1024;
const EFFECT_DELAY = 1000;

/** The points race: finds an opponent, and challenges it. */
export class Page_GVG_1 extends dialog(View) {
  private area!: MatchingArea;
  private readonly glow = new Effect('UIEffect_pipei', { x: -362, y: -21 }, 0.94);
  /** When the shown fight began, and how long it lasts. */
  private fightTime = { since: 0, length: 1 };

  override initLogic() {
    const { own, troops, emptyPicture, emptyText, versus, area, match, fight } = this.ui;
    this.title = lang('111015');
    // Made once here, as the listeners and `redraw` use it; `onDisplay` then takes it into the
    // window's ownership.
    this.area = new MatchingArea(area);
    area.m_n0.url = `${ResPath.GVGPath}gvg_sys_lhj1.png`;
    emptyText.text = lang('111056');
    emptyPicture.url = `${ResPath.UIPath}kuaisuzhandou_xhh1.png`;
    versus.url = commonPicture('buzhen_vsdi.png');
    // They come from different members: the `index` of each is its place among its owner's.
    troops.rows<CrossGvgGodTroop>((troop, row, position) => drawTroop(row, troop, position));
    this.click(own.m_n8, () => showHelpDialog(VITALITY_HELP));
    this.click(own.m_n3, () => openDialog(DialogWindowType.Window_GVG_7));
    this.click(area.m_n4.m_n3, () => openDialog(DialogWindowType.Window_GVG_6));
    this.click(match, this.onMatchClick);
    this.click(fight, this.onFightClick);

    this.closeWhenGone(ResCrossGvgInfoMsg);
    this.listen(services.data.onGuild, this.updateMyGuild);
    const { m_n6: rank, m_n14: cheers, m_n9: vitality, m_n10: recovery } = own;
    this.hideUntilTold(ResCrossGvgInfoMsg, rank, cheers, vitality, recovery, match, fight);
    // That the guild hasn't signed up.
    this.hideUntilTold(ResCrossGvgInfoMsg, emptyPicture, emptyText);
    this.listen(GVGTeamModel.MSG_UPDATE_DISPLAY, this.updateMyTroop);
    // Recovered vitality isn't added up here. The info is requested anew, and its arrival updates
    // the window.
    this.listen(GVGMatchModel.MSG_VITA_RECOVER, GVGUtils.reqCrossGvgInfo);
    this.listen(GVGMatchModel.MSG_UPDATE_INFO, this.updateMyGuild);
    this.listen(GVGMatchModel.MSG_UPDATE_TIMER, this.updateTime);
    this.listen(GVGMatchModel.MSG_REFRESH_MATCHCD, this.updateMatchButton);
    this.listen(GVGMatchModel.MSG_REFRESH_FIGHTTIME, this.ON_MSG_REFRESH_FIGHTTIME);
    // The guild is optional. Without one the area gets undefined, the same as in the plain calls
    // elsewhere in this class.
    this.listen(GVGMatchModel.MSG_REFRESH_MATCHING, (guild?: CrossGvgGuildInfo) => {
      this.area.onMatchGuild(guild);
    });
  }

  override hasGone() {
    // Opponents are drawn only in the points race, so the window has no use once the knockout
    // runs.
    return GVGUtils.is_race_dieout;
  }

  override onDisplay() {
    war().openFightDlg = true;
    services.data.gvgMatch.updateRedpoint(war().period);
    GVGUtils.reqCrossGvgInfo();
    this.own(this.area);
    this.later(EFFECT_DELAY, () => this.own(this.glow).play(this.View!, this.ui.area.m_n0));
    this.redraw();
    // The bar has to move between two timer events, hence a call on each frame. `updateRect` does
    // nothing unless a fight is on.
    clock.frameLoop(1, this, this.updateRect);
  }

  override refresh() {
    this.later(REDRAW_DELAY, this.redraw);
  }

  /**
   * The area is called without a guild here, so it has to find what to show by itself.
   */
  private redraw() {
    this.updateMyGuild();
    this.area.onMatchGuild();
    this.updateMatchButton();
  }

  /**
   * Gathers the own guild from three places: name and badge from the guild's info, the server from
   * the configuration, and rank, cheers and vitality from the war's state. It then renews the
   * troops and buttons too, since sign-up and vitality decide how they look.
   */
  private updateMyGuild() {
    const { own } = this.ui;
    const { rank, cheerCnt, vita } = war();
    const guild = GVGUtils.guildInfo;
    drawGuild(own, {
      name: guild?.guildName,
      badgeQid: guild?.badgeQid,
      serverId: GameConfig.Server?.serverID,
      rank,
      cheerCnt,
    });
    // Reads like "3/10", with the current vitality in green.
    own.m_n9.html = `${green(vita)}/${services.data.gvgTeam.getData().maxVitaNum}`;
    this.updateTime();
    this.updateMyTroop();
    this.updateMatchButton();
  }

  private updateMyTroop() {
    const { own, hasTroop, troops } = this.ui;
    const { isRegister } = war();
    // Both controllers get the same 0 or 1, so the guild's panel and the list always agree about
    // the sign-up. Teams may be held before it, but the list stays empty until then.
    hasTroop.selectedIndex = own.m_self.selectedIndex = Number(isRegister);
    troops.items = isRegister ? services.data.gvgTeam.FightTeams : [];
  }

  private updateTime() {
    this.ui.own.m_n10.text = secondToTimeStr(war().vitaCDTime);
  }

  private updateMatchButton() {
    const { match } = this.ui;
    const wait = war().matchingCDTime;
    const isFound = war().matchingFightState !== MatchingState.none;
    // The cooldown wins over a found opponent. With 5 seconds left the button is spent, can't be
    // touched and shows the time. At 0 it offers another opponent if one has been found, or else a
    // first search.
    match.m_c1.selectedPage = wait > 0 ? 'spent' : isFound ? 'other' : 'ready';
    match.touchable = wait <= 0;
    match.m_label.html = wait > 0 ? secondToTimeStr(wait) : lang('111028');
    // The fight button depends on the same matching state, so it is always renewed along with this
    // one.
    this.updateFightButton();
  }

  private updateFightButton() {
    const { fight } = this.ui;
    const { matchingFightState: state, vita } = war();
    // Red when no vitality is left, green otherwise.
    const cost = `${(vita > 0 ? green : red)(1)}${getUBBImg(GVGUtils.PhysicalUrl)}`;
    fight.touchable = state !== MatchingState.none;
    fight.m_c1.selectedPage = fight.touchable ? 'ready' : 'idle';
    // Picked by the state's number, so the labels must keep the order of `MatchingState`: none, an
    // opponent found, fighting. Only the middle one shows the cost.
    fight.m_label.html = [lang('111029'), cost + lang('111029'), lang('111030')][state];
    // Full from the end of a fight until there is somebody to fight again.
    SetProcessRect(fight.m_progress, Number(state === MatchingState.none), 1);
  }

  /**
   * Fills the bar by the time passed since the fight began: 1500 of 6000 milliseconds make a
   * quarter. In other states `updateFightButton` has set the bar, and it is left alone.
   */
  private updateRect() {
    if (war().matchingFightState === MatchingState.fighting)
      SetProcessRect(this.ui.fight.m_progress, clock.now - this.fightTime.since, this.fightTime.length);
  }

  /** A challenge begins with its length in milliseconds, and ends with its reply. */
  private ON_MSG_REFRESH_FIGHTTIME(told: number | ResCrossGvgChallengeMsg) {
    // Comes before the two cases are told apart, since the button changes at the beginning of a
    // fight as well as at its end.
    this.updateFightButton();
    if (typeof told === 'number') {
      // The start is taken from the local clock when the message arrives; `updateRect` measures
      // against the same clock.
      this.fightTime = { since: clock.now, length: told };
      return;
    }
    // A reply whose report has no id means that no fight took place, and a prompt says so.
    // Otherwise the summary must be stored before the detail window opens, because that call
    // passes no report.
    if (told.report.id) {
      // The player may have looked at another clash since it came.
      services.data.gvgReport.onResSummaryDetail(told);
      GVGUtils.showFightDetailWnd();
    } else services.showPrompt(Prompt.noFight);
    // Reached after either result, so the area is drawn anew for the state that follows the
    // challenge.
    this.area.onMatchGuild();
  }

  private onMatchClick() {
    // The order decides what the player is told. The sign-up comes first, with a prompt. A
    // cooldown or a busy area ends the tap silently, and only then is a running fight mentioned.
    // Without the test for a busy area a second search could be sent while the first is still
    // being shown.
    const { isRegister, matchingCDTime, matchingFightState } = war();
    if (!isRegister) services.showPrompt(Prompt.notSignedUp);
    else if (matchingCDTime > 0 || this.area.isBusy) return;
    else if (matchingFightState === MatchingState.fighting) services.showPrompt(Prompt.fighting);
    else services.data.gvgMatch.ReqCrossGvgMatch();
  }

  private onFightClick() {
    // The tests go from the general to the particular: sign-up, opponent, running fight, pending
    // search, vitality. With a cost of 2 and a vitality of 1 the last one prompts instead of
    // sending. If the configuration is missing the cost counts as 0, and the challenge is sent.
    const { isRegister, matchingFightState, vita } = war();
    if (!isRegister) services.showPrompt(Prompt.notSignedUp);
    else if (matchingFightState === MatchingState.none) {
      // Draws the area again along with the prompt, so that it agrees with the state that has just
      // been found.
      this.area.onMatchGuild();
      services.showPrompt(Prompt.noOpponent);
    } else if (matchingFightState === MatchingState.fighting) services.showPrompt(Prompt.fighting);
    // Another opponent is on his way, and the server knows only him.
    else if (orders.mustWaitFor(new ReqCrossGvgMatchMsg())) return;
    else if (vita < (GVGMatchProtoMgr.Instance.main_proto()?.q_powerConsume ?? 0))
      services.showPrompt(Prompt.noVitality);
    else services.data.gvgMatch.ReqCrossGvgChallenge();
  }
}
