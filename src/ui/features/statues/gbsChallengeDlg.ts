/*
 * Shows one statue and lets the player challenge for it. `fill` stores the statue and `refresh`
 * draws its title, holder, bonuses and cost, then leaves the defenders to `showGuard`. That first
 * draws the configured guardians and, when a player holds the statue, asks the server for his
 * troop, which replaces them once it arrives. The `guard` key remembers which holder and level
 * were drawn last, so repeated refreshes neither redraw the team nor ask again.
 */
import { hasTold } from '../../../core/orders';
import { GbsProtoMgr, q_statue_title } from '../../../data/config/copies/gbsProtoMgr';
import { EnemyInfo } from '../../../data/enemyInfo';
import { statueTitleUrl } from '../../../data/nodes/copies/grabStatueDataNode';
import { GrabStatueModel } from '../../../data/nodes/copies/grabStatueModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import {
  ReqStatueChallengeMsg,
  ReqStatueTroopInfoMsg,
  ResStatueInfoMsg,
  ResStatueTroopInfoMsg,
} from '../../../protocol/statue';
import { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { takeUp } from '../../framework/offers';
import { PageDailyCopy } from '../../packages/PageDailyCopy';
import { GbsAttrs } from './gbsAttrs';
import { GbsPlayerInfoCom, godsByPlace, powerOf } from './gbsPlayerInfoCom';
import { drawHolder, lookAt, secondsToWait, tickets } from './parts';

const View = layout(PageDailyCopy, 'GbsChallengeDlg', {
  frame: 'm_bg',
  top: 'm_top',
  teams: 'm_playerInfo',
  bonuses: 'm_down',
  tip: 'm_tip',
  challenge: 'm_one',
  cost: 'm_one_num',
});

const tables = GbsProtoMgr.Instance;

/** One statue: who holds it, who guards it, and what its title gives. */
export class GbsChallengeDlg extends dialog(View) {
  private readonly statues = services.data.grabStatue;
  private teams!: GbsPlayerInfoCom;
  private statueId = 0;
  /** Whose troop is shown, and how strong the guardians are. The server may tell it after the window has opened. */
  private guard = '';

  /** Whoever takes a statue makes its guardians one promotion stronger. */
  private get level(): number {
    // A statue with no record counts as never taken and gives level 1; with a stored count of 3
    // the level is 4.
    return (this.statues.getData().statueDict.get(this.statueId)?.evolCnt ?? 0) + 1;
  }

  /**
   * A record without an id counts as no holder, so callers need only one test for a vacant statue.
   */
  private get holder() {
    const role = this.statues.getStatueRoleInfo(this.statueId);
    return role?.id ? role : undefined;
  }

  /** Nobody holds two statues. */
  private get leaving(): string | false {
    // The question is asked only when the player holds a different statue and has a ticket.
    // Without a ticket, `challenge` offers tickets instead, so nothing would be given up.
    const { titleId, tickets } = this.statues.getData();
    const held = titleId !== this.statueId && q_statue_title.find(titleId);
    return !!held && tickets > 0 && lang('statueLeaving', held.q_title_name);
  }

  override initLogic() {
    const { top, bonuses, challenge } = this.ui;
    this.teams = new GbsPlayerInfoCom(this.ui.teams);
    top.m_nobody.text = lang('rechargeRank2');
    bonuses.m_property.text = lang('statueBonuses');
    bonuses.m_desc.text = lang('statueBonusesHold');
    challenge.title = lang('statueChallenge');
    // Worked out on demand, because the waiting time runs down and the titles may change while the
    // window is open.
    this.offers(challenge, () => ({
      whyNot: secondsToWait() > 0 && lang('statueTooSoon', secondToTimeStr(secondsToWait())),
      question: this.leaving,
      does: () => this.challenge(),
    }));
    this.click(top.m_video, () => this.statues.openReportDlg(this.statueId));
    this.click(top.m_head, () => this.holder && lookAt(this.holder));
    this.listen(GrabStatueModel.MSG_UPDATE_INFO, this.refresh);
  }

  override onOpen() {
    this.teams.showFirstTab();
  }

  /**
   * The old id is needed for the comparison, so the new one is stored after it. Emptying `guard`
   * makes `showGuard` draw the team afresh, since no real key is empty.
   */
  override fill([statueId]: [number]) {
    // After a lost connection the holder's troop stays until it is told anew.
    if (this.isFirstFill || statueId !== this.statueId) this.guard = '';
    else if (this.holder) this.askForTroop();
    this.statueId = statueId;
    this.refresh();
  }

  private askForTroop() {
    this.request(
      new ReqStatueTroopInfoMsg({ modelId: this.statueId }),
      ResStatueTroopInfoMsg,
      troop => this.showTroop(troop),
      troop => troop.modelId === this.statueId,
    );
  }

  override refresh() {
    const { top, teams, bonuses, tip, challenge, cost } = this.ui;
    const { holder, statueId } = this;
    const statue = q_statue_title.find(statueId);
    // Who holds the statue, and whether the player has a ticket. After a lost connection what was known stays.
    const isKnown = this.statues.getData().statueDict.size > 0 || hasTold(ResStatueInfoMsg);
    // Visibility depends on whether the statues are known at all, while `showGuard` uses alpha for
    // the wait for a troop. Keeping the two apart lets neither undo the other.
    for (const part of [top, teams, tip, challenge, cost]) part.visible = isKnown;
    this.title = statue?.q_title_name;
    top.m_c1.selectedPage = holder ? 'held' : 'nobody';
    top.m_guild.visible = top.m_gm.visible = !!holder;
    if (holder) drawHolder(top, holder);
    top.m_title.url = statueTitleUrl(statueId);
    new GbsAttrs(bonuses.m_propertyList).setInfo(statue);
    tip.text = lang('statueGuardedBy', (statue?.q_bot_name ?? '') + lang('116013', this.level));
    cost.text = lang('statueCost', this.statues.getData().tickets);
    this.showGuard();
  }

  private showGuard() {
    const { holder, level } = this;
    const { teams } = this.ui;
    if (this.hasHeard(ResStatueTroopInfoMsg)) teams.alpha = 1;
    // A vacant statue gives a key such as "undefined 1", so a change of holder or of level counts
    // as a new guard.
    const guard = `${holder?.id} ${level}`;
    if (guard === this.guard) return;
    this.guard = guard;
    // The guardians are drawn even for a held statue, since they remain as the team if the
    // holder's troop comes back empty.
    this.showGuardians();
    // The holder's troop stands in their place, if he has one.
    teams.alpha = Number(!holder);
    if (holder) this.askForTroop();
  }

  /**
   * Without configured enemies an empty `EnemyInfo` stands in. The dragons are cleared, as those
   * of an earlier holder would otherwise stay.
   */
  private showGuardians() {
    const guardians = tables.getEnemyInfos(this.statueId, this.level) ?? new EnemyInfo();
    this.teams.setMonsterTeam(guardians.monsters);
    this.teams.setBestGodTeam(guardians);
    this.teams.setBestGodPower(powerOf(guardians.monsters));
    this.teams.setDragons([]);
  }

  private showTroop({ defendGods, dragons }: ResStatueTroopInfoMsg) {
    // The team is shown before the check for an empty troop; otherwise the guardians would stay
    // hidden behind alpha 0.
    this.ui.teams.alpha = 1;
    if (!defendGods.length) return;
    const gods = godsByPlace(defendGods);
    const monsters = gods.map(god => god && new GodPictorialInfo({ ...god }));
    // The defenders go in before the best team, whose icons look them up to find the details for a
    // tap.
    this.teams.setEnemys(defendGods);
    this.teams.setGodTeam([{ fightPower: BigInt(powerOf(gods)), gods: defendGods }]);
    this.teams.setBestGodTeam(Object.assign(new EnemyInfo(), { monsters }));
    this.teams.setBestGodPower(powerOf(gods));
    this.teams.setDragons(dragons);
  }

  private challenge() {
    const { statueId, level, statues } = this;
    const request = new ReqStatueChallengeMsg({ modelId: statueId, evolCnt: level });
    // Without a ticket the player is led to the offer of tickets and the prepared request isn't
    // sent. Otherwise the request goes along to `_enterFight` together with the server's answer.
    if (statues.getData().tickets < 1) takeUp(tickets);
    else
      this.request(request, ResZoneFightSelectorMsg, selector =>
        statues._enterFight(selector, request, statueId, level),
      );
  }
}
