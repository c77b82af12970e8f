/*
 * Draws one page for two bosses and sends the player's wish to open, fight or sweep them. Both
 * bosses are asked for when the page is displayed and when a countdown ends; update events and a
 * tick each second then redraw the page from the data nodes. The current sub-page decides which
 * boss the getters and drawing steps read, so it is set before anything is drawn. The same getters
 * that feed the labels also decide whether a tap is refused, so a change to one shows in both.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GuildBossProtoMgr } from '../../../data/config/guild/guildBossProtoMgr';
import { GUILD_ACTIVITY } from '../../../data/config/guild/guildTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { funcHasOpen, q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { q_skill } from '../../../data/config/skillTables';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import {
  challengesLeft,
  freeChallenges,
  GUILD_BOSS_ZONE,
  guildBossCost,
  stayLeft,
  waitLeft,
} from '../../../data/nodes/copies/copyBossNode';
import { FULL_HP_RATE, GuildBossDataNode } from '../../../data/nodes/guild/guildBossDataNode';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { SECOND } from '../../../framework/utils/durations';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { LvStr, warpWords } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import type { TextField } from '../../../platform/text/textField';
import {
  ReqStartActiveBossMsg,
  ResGuildSeasonBossMsg,
  ResStartActiveBossMsg,
} from '../../../protocol/guildBoss';
import { ifConfirmed } from '../../common/askFirst';
import { alert } from '../../framework/alerts';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { numberIn } from '../../framework/screenArgs';
import { link_Click } from '../../framework/utils/links';
import { setObjPos } from '../../framework/utils/placing';
import { SetProcessRect } from '../../framework/utils/styling';
import { TabCom } from '../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageBoss } from '../../packages/PageBoss';
import { cheerOffer, cheerTitle } from './cheer';
import { copyBoss, type ShownBoss, seasonBoss } from './shownBoss';

const View = layout(PageBoss, 'GuildBossPage', {
  picture: 'm_ground',
  tabs: 'm_tabCom',
  secret: 'm_n1',
  secretPoint: 'm_rp',
  life: 'm_n2',
  damage: 'm_n3',
  rewards: 'm_n4',
  ranking: 'm_n5',
  topPlayer: 'm_n6',
  skills: 'm_n7',
  drops: 'm_n8',
  level: 'm_n10',
  name: 'm_n11',
  skillsTitle: 'm_n13',
  heading: 'm_n14',
  tip: 'm_n16',
  open: 'm_open',
  fight: 'm_attack',
  cheer: 'm_cheer',
  sweep: 'm_sweep',
  cheerLabel: 'm_cheerLabel',
  activityIcon: 'm_activityIcon',
  activity: 'm_activity',
  challenges: 'm_challenges',
  subPage: 'm_page',
  bar: 'm_btnType',
});

/**
 * These numbers are also the index of the tab and of the layout's sub-page controller, so they
 * can't be changed alone.
 */
const SubPage = { season: 0, copy: 1 } as const;
/** Why the boss can't be opened. The server answers with the first three. */
const Opening = { allowed: 0, tooLittleActivity: 1, notThisJob: 2, alive: 3, unknown: -1 } as const;
const Prompt = { noChallenges: 28007, tooNew: 28009 } as const;
const SECRET_ORDER = 808;
const GUILD_BOSS_MODEL = 2;
const SWEEP_ALLOWED = 1;
/**
 * It is passed as the position for both rows of fields, and its double, 720, is the width in which
 * text is measured.
 */
const MIDDLE = 360;
const NAME_GAP = 4;

const tables = GuildBossProtoMgr.Instance;
/**
 * Shared by the damage ranking and the best member's window, both of which take the zone's id as
 * the boss's id.
 */
const bossOfZone = { bossId: GUILD_BOSS_ZONE };

/** The guild's two bosses: that of the season, and the one whom its officers open. */
export class GuildBossPage extends page(View) {
  /**
   * Undefined from opening until the first fill. Ticks and events that arrive in between draw
   * nothing, because onTimeUpdate returns at once.
   */
  private curPage: number | undefined;
  /**
   * The boss drawn last. The next redraw compares its monster with the new one, and a fight takes
   * its id and name from here.
   */
  private boss: ShownBoss | undefined;
  private tabCom!: TabCom;
  private readonly bossNode = services.data.GuildBossNode;
  private readonly copyNode = services.data.BossNode;

  override initLogic() {
    const { ui } = this;
    this.tabCom = new TabCom(ui.tabs);
    this.tabCom.tabUI.soundsAlways = true;
    this.tabCom.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => this.onChangePage(index));
    // Each entry holds a control, its title and its action. Some actions are methods passed
    // without binding, yet they use this, so they have to be called on the page. The open button
    // starts without a title because showBar gives it one when the state of the boss is known.
    const buttons = [
      [ui.secret, q_funcopen.get(SECRET_ORDER)?.q_title ?? '', () => link_Click(`Panel_${SECRET_ORDER}`)],
      [ui.damage, lang('hurtRank'), this.showHurtRank],
      [ui.rewards, lang('zm108'), this.openRewardDlg],
      [ui.ranking, lang('zm109'), () => openDialog(Type.SeasonRankDlg)],
      [ui.topPlayer, langList('107110')[0], () => openDialog(Type.TopPlayerReward, bossOfZone)],
      [ui.open, '', this.onOpenClick],
    ] as const;
    for (const [button, title, act] of buttons) {
      button.title = title;
      this.click(button, act);
    }
    ui.fight.title = lang('fight');
    ui.sweep.title = lang('quickatk');
    // Both buttons share one reason for refusal and differ only in the flag given to fight. The
    // offer is a function, so the reason is worked out when it is asked for and not once at
    // set-up.
    for (const button of [ui.fight, ui.sweep])
      this.offers(button, () => ({ whyNot: this.refusal, does: () => this.fight(button === ui.sweep) }));
    // The server tells which ranking is the season's.
    this.hideUntilTold(ResGuildSeasonBossMsg, ui.ranking);
    this.offers(ui.cheer, cheerOffer);
    ui.skillsTitle.text = lang('zm110');
    ui.cheerLabel.text = warpWords(langList('zm113')[1], tables.cheerCost[1]);
    ui.activityIcon.url = itemIconUrl(GUILD_ACTIVITY);
    this.listen(GuildBossDataNode.UPDATE_GUILD_BOSS_MSG, this.onTimeUpdate);
    this.listen(services.data.onRPDataChange, this.onFuncOpenChange);
    this.listen(services.data.onFuncOpenChange, this.onFuncOpenChange);
    this.every(1000, this.onTimeUpdate);
    // The number watched is the time until the season stops or, when that is 0, the time until it
    // starts: a stop of 0 and a start of 50 give 50.
    this.whenOver(() => this.bossNode.seasonStopCd || this.bossNode.seasonStartCd, this.askForBosses);
    // The time left is in milliseconds and is turned into seconds here. Without data on the boss
    // it counts as 0.
    this.whenOver(() => (this.bossInfo ? stayLeft(this.bossInfo) / SECOND : 0), this.askForBosses);
  }

  /**
   * Forgets the tab of the last visit, so a new opening without an argument begins with the
   * season.
   */
  override onOpen() {
    this.curPage = undefined;
  }

  override onDisplay() {
    this.onFuncOpenChange();
    // They tell what the player's job lets him do.
    services.data.GuildNode.getData().ReqGuildGetMemberList();
    this.askForBosses();
  }

  /**
   * Dropping the boss as well as the model matters: on return the comparison in showBoss starts
   * from 0 again, so the model is sent anew.
   */
  override onRemove() {
    this.boss = undefined;
    this.showBossModel(undefined);
  }

  /** Every way that leads here with a number but 0 comes from the opened boss. */
  override fill(_data?: unknown, opening?: PageArgsVO | null) {
    // The argument counts on the first fill only, so a later fill keeps the tab the player has
    // chosen. An argument of 0 gives the season, 5 gives the opened boss, and none gives the
    // current tab or the season.
    const asked = this.isFirstFill ? numberIn(opening?.args) : undefined;
    this.onChangePage(asked === undefined ? (this.curPage ?? SubPage.season) : Number(asked > 0));
  }

  /**
   * Both are asked for whichever tab is open, since each tab carries a mark that depends on its
   * own boss.
   */
  private askForBosses() {
    this.bossNode.ReqGuildSeasonBoss();
    this.copyNode.ReqGuildBossInfo(GUILD_BOSS_ZONE);
  }

  /**
   * The field is set first because the heading and the whole redraw read it through isSeason.
   */
  private onChangePage(index: number) {
    this.curPage = this.ui.subPage.selectedIndex = index;
    this.ui.heading.text = this.isSeason ? lang('201009') : langList('107110')[1];
    const picture = `${ResPath.CommonUIPath}zhanmeng_boss_bg.jpg`;
    this.sendUIMsg(UIMsgType.background, picture, { AniBg: true, ignoreAnim: true });
    this.onTimeUpdate();
  }

  /** Until the opened boss may be fought again. */
  private get secondsToWait(): number {
    // Rounded up, so half a second left still counts as 1 and the wait reaches 0 only when the
    // time is really over. A time already past would be negative and is raised to 0. The season's
    // boss has no such wait here.
    return this.isSeason || !this.bossInfo ? 0 : Math.max(Math.ceil(waitLeft(this.bossInfo) / SECOND), 0);
  }

  private get isSeason() {
    return this.curPage === SubPage.season;
  }
  private get bossInfo() {
    return this.copyNode.guildBossInfos.get(GUILD_BOSS_ZONE);
  }
  private get bossIsLive() {
    return !!this.bossInfo && stayLeft(this.bossInfo) > 0;
  }
  /**
   * For the opened boss 0 may mean either that none are left or that nothing is known yet. Callers
   * tell the two apart with isCounted.
   */
  private get LeftCount() {
    if (this.isSeason) return this.bossNode.LeftCount;
    return this.bossInfo ? challengesLeft(this.bossInfo) : 0;
  }
  /** Whether the server has told how many are left. Before that it alone judges. */
  private get isCounted() {
    // A negative count marks the season's number as not yet told, while for the opened boss the
    // presence of its data is enough.
    return this.isSeason ? this.bossNode.getData().challengeCnt >= 0 : !!this.bossInfo;
  }
  /**
   * The order decides which reason wins. A live boss comes before all else, and too little
   * activity is reported before the player's job is looked at, even while the member data are
   * still awaited. Whatever can't be judged yet gives unknown, which showBar and tellRefusal treat
   * as no news.
   */
  private get errorCode(): number {
    const guild = services.data.GuildNode.getData();
    if (this.bossIsLive) return Opening.alive;
    if (!this.bossInfo || !guild.mGuildData) return Opening.unknown;
    if (services.data.GuildData.bossActivity < guildBossCost()) return Opening.tooLittleActivity;
    if (!guild.mMemberData) return Opening.unknown;
    return guild.may('q_change_boss') ? Opening.allowed : Opening.notThisJob;
  }

  // what is shown

  private onFuncOpenChange() {
    this.ui.secret.visible = q_funcopen.containsKey(SECRET_ORDER) && funcHasOpen(SECRET_ORDER);
    this.ui.secretPoint.visible = this.ui.secret.visible && services.data.RPData.hasRP(SECRET_ORDER);
  }

  /**
   * The one redraw for ticks, data events and changes of tab. It runs every second, so whatever it
   * calls must bear being repeated with the same data.
   */
  private onTimeUpdate() {
    if (this.curPage === undefined) return;
    const { ui } = this;
    this.showBoss(this.isSeason ? seasonBoss() : copyBoss());
    // Nobody tells the life of the boss in the lair.
    SetProcessRect(ui.life, this.isSeason ? this.bossNode.bossHP : 0, FULL_HP_RATE);
    this.setTips();
    this.showBar();
    const tab = (number: number, name: string, hasRp: boolean) =>
      new TabItemInfo(`${ResPath.sysUrl}zhanmeng_icon_boss${number}.png`, lang(name)).setRp(hasRp);
    // Both marks are worked out on each redraw, so the tab that isn't open can also show that its
    // boss is ready.
    const tabs = [
      tab(1, 'zm106', this.bossNode.canFightBoss),
      tab(2, 'zm107', this.copyNode.getBossRedPoint(GUILD_BOSS_ZONE)),
    ];
    this.tabCom.setParam(new TabUIParam(this.curPage, tabs));
  }

  private showBoss(boss: ShownBoss) {
    const { level, name, skills, drops } = this.ui;
    // The model message is sent only when the monster changes; otherwise each tick would send it
    // again. No boss counts as monster 0, so a first boss without a monster sends nothing.
    if (boss.monsterId !== (this.boss?.monsterId ?? 0)) this.showBossModel(boss);
    this.boss = boss;
    level.text = boss.level ? LvStr + boss.level : '';
    name.text = boss.name;
    // Both fields get their final width before they are placed side by side.
    for (const text of [level, name]) fitToText(text);
    setObjPos([level, name], MIDDLE, NAME_GAP);
    // The renderer holds the boss of this redraw and is replaced before the count is set, so the
    // cells and their taps refer to the same list of skills.
    skills.itemRenderer = (index, cell) => {
      const { mid, level: skillLevel } = boss.skills[index];
      cell.m_icon.url = ResPath.getGodSkillIcon(q_skill.get(mid)?.q_icon ?? '');
      cell.m_mask.visible = cell.m_lock.visible = false;
      this.click(cell, () =>
        openDialog(
          Type.SkillInfoPanel,
          SkillInfoPanelStruct.creatFromGuildBossInfo(mid, skillLevel, boss.godId),
        ),
      );
    };
    skills.numItems = boss.skills.length;
    rollRewards(drops, boss.dropIds);
  }

  /**
   * One message both shows and hides: without a boss, or with monster 0, show is false.
   */
  private showBossModel(boss: ShownBoss | undefined) {
    const data = { monsterID: boss?.monsterId, ...boss?.look };
    this.sendUIMsg(UIMsgType.model, { show: !!boss?.monsterId, caller: this, type: GUILD_BOSS_MODEL, data });
  }

  private setTips() {
    const { seasonStopCd, seasonStartCd } = this.bossNode;
    const tip = (seconds: number, label: string) =>
      `${UBB2HTML(ResPath.clockURL)} ${warpColorStr(GlobalConst.DEEP_GREEN, secondToTimeStr(seconds, this.isSeason))} ${lang(label)}`;
    // Three cases: nothing until the season's reply has come, then the time to its stop while that
    // is above 0, or else the time to its start. The opened boss has a countdown only while it is
    // live.
    if (this.isSeason && !hasTold(ResGuildSeasonBossMsg)) this.ui.tip.html = '';
    else if (this.isSeason)
      this.ui.tip.html = seasonStopCd > 0 ? tip(seasonStopCd, 'zm114') : tip(seasonStartCd, 'zm115');
    else
      this.ui.tip.html = this.bossInfo && this.bossIsLive ? tip(stayLeft(this.bossInfo) / 1000, 'zm114') : '';
  }

  private showBar() {
    const { ui, LeftCount, errorCode } = this;
    if (this.isSeason) ui.bar.selectedPage = 'season';
    // After a lost connection the buttons stay as they are until the boss is known again.
    else if (!this.bossIsLive) {
      // The season's set of buttons must not remain on the other tab, so it turns to closed even
      // before the boss is known.
      if (this.bossInfo || ui.bar.selectedPage === 'season') ui.bar.selectedPage = 'closed';
    } else ui.bar.selectedPage = this.bossInfo?.sweepState === SWEEP_ALLOWED ? 'sweep' : 'fight';
    // While the reason is unknown the last title stays, so the button doesn't flicker between two
    // replies. If there has been no title yet, the alpha below is 0 and the button can't be seen.
    if (errorCode !== Opening.unknown)
      ui.open.title = lang(errorCode === Opening.allowed ? 'openBox' : 'funcopen_2');
    ui.open.alpha = Number(!!ui.open.title);
    ui.sweep.m_color.selectedPage = VipProtoManager.Instance.canSweep_guild ? 'blue' : 'disabled';
    ui.cheer.m_n2.html = cheerTitle();
    const { mGuildData, bossActivity } = services.data.GuildData;
    ui.activity.text = mGuildData ? lang('guildBossActivity', bossActivity, guildBossCost()) : '';
    fitToText(ui.activity);
    setObjPos([ui.activityIcon, ui.activity], MIDDLE, NAME_GAP);
    const left = warpColorStr(LeftCount > 0 ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, LeftCount);
    const total = this.isSeason ? tables.dailyCount : freeChallenges(GUILD_BOSS_ZONE);
    const count = `${langList('107110')[2]} ${left}/${total}`;
    // Without a wait this is 0, which is falsy, so the line below falls back to the count. A
    // running wait takes the place of the count, and before the server has told the number the
    // field is blank.
    const wait = this.secondsToWait && lang('guildBossWait', secondToTimeStr(this.secondsToWait));
    ui.challenges.html = this.isCounted ? wait || count : '';
  }

  // what the player does

  private showHurtRank() {
    if (this.isSeason) openDialog(Type.GuildBossHurtDlg);
    else openDialog(Type.GuildBossHurtRank, bossOfZone);
  }

  private openRewardDlg() {
    if (this.isSeason) openDialog(Type.GuildBossRewardDlg);
    else openDialog(Type.BossAwrad, [null, CopyTypeName.copyGuild2]);
  }

  /**
   * The reason is worked out afresh at the tap. Only a confirmed question leads to the request,
   * and the cost named in it is the one errorCode has compared with the guild's activity.
   */
  private onOpenClick() {
    const [title, question] = langList('107111');
    if (this.errorCode !== Opening.allowed) tellRefusal(this.errorCode);
    else
      alert(
        warpWords(question, guildBossCost()),
        ifConfirmed(() => this.openBoss()),
        { title, okTitle: lang('sure'), cancelTitle: lang('cancel') },
      );
  }

  private openBoss() {
    this.request(
      new ReqStartActiveBossMsg({ zoneSubModelId: GUILD_BOSS_ZONE }),
      ResStartActiveBossMsg,
      ({ code }) => {
        // The server has the last word, as things may have changed since the tap. This call says
        // nothing for the code allowed, so it can come before the test; on success the boss is
        // asked for again so that the page can show it as live.
        tellRefusal(code);
        if (code !== Opening.allowed) return;
        this.copyNode.ReqGuildBossInfo(GUILD_BOSS_ZONE);
        services.floatTip(lang('107103', copyBoss().name));
      },
    );
  }

  /**
   * The first obstacle found is the one told, and false means that nothing stands in the way. A
   * count of 0 refuses only when it has been told; until then the request goes out and the server
   * judges.
   */
  private get refusal(): Offer['whyNot'] {
    const { secondsToWait } = this;
    if (this.isSeason && this.bossNode.isResting) return lang('guildBossRests');
    // The time is kept in seconds and told in hours: 86400 would be given as 24.
    if (this.isSeason && !this.bossNode.enoughTineInGuild) return [Prompt.tooNew, tables.memberCd / 3600];
    if (this.isCounted && this.LeftCount <= 0) return Prompt.noChallenges;
    return secondsToWait > 0 && lang('guildBossWait', secondToTimeStr(secondsToWait));
  }

  /**
   * The sweep flag has no effect for the season's boss. The defaults cover a tap before any boss
   * has been drawn.
   */
  private fight(isSweep: boolean) {
    const { monsterId = 0, name = '' } = this.boss ?? {};
    if (this.isSeason) this.bossNode.ReqJoinSeasonBossSglzone();
    else if (isSweep) this.copyNode.reqSweep(name);
    else this.copyNode.reqFight(monsterId, name);
  }
}

/** It is measured with room to spare: in a narrow field its letters would have shrunk. */
function fitToText(field: TextField) {
  // With text 100 wide the field goes to 720 first and then to 104. The order matters, since
  // textWidth is read from the wide field.
  field.width = 2 * MIDDLE;
  field.width = field.textWidth + NAME_GAP;
}

/**
 * Other codes, such as alive and unknown, pass without a word, so a tap made before the data have
 * come does nothing visible.
 */
function tellRefusal(code: number) {
  if (code === Opening.tooLittleActivity) services.floatTip(lang('107102'));
  if (code === Opening.notThisJob) services.floatTip(lang('guildBossAskOfficer'));
}
