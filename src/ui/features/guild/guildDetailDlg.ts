/*
 * Shows the player's guild and its members, and offers what his rights allow: renaming, settings,
 * recruiting, raising the level, looking at applicants, leaving or dissolving. A showing asks for
 * the member list, and each announced change of the guild runs refresh, which redraws the whole
 * dialog from the guild data. While the guild is unknown, refresh hides the buttons and stops
 * there. The buttons for the name, the settings and the applicants open other dialogs; leaving and
 * raising the level are asked about first and then sent from here.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { whenTold } from '../../../core/whenTold';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { GuildJob, jobName } from '../../../data/config/guild/guildRights';
import { GUILD_CONTRIBUTION, GUILD_MONEY, GuildInfoManager } from '../../../data/config/guild/guildTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { getRichIcon } from '../../../data/text/icons';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { getBeforeTime } from '../../../framework/utils/times';
import {
  type GuildSimpleInfo,
  type MemberInfo,
  ReqGuildDelGuildMsg,
  ReqGuildQuitMsg,
  ReqGuildUpMsg,
  ResGuildQuitTimeMsg,
  ResGuildUpMsg,
} from '../../../protocol/guild';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { confirmDialog } from '../../framework/utils/confirmations';
import { setTextScale } from '../../framework/utils/styling';
import { openCreatGuildDlg, openGuildApplyDlg, openGuildSetDlg } from '../../framework/utils/uiOpeners';
import { PageGuild } from '../../packages/PageGuild';
import {
  CardSource,
  drawHomeButton,
  drawPerson,
  drawRecruitButton,
  type GuildView,
  leaderLine,
  lookAt,
  ownGuild,
  recruit,
} from './parts';

const View = layout(PageGuild, 'GuildDetail', {
  frame: 'm_n0',
  badge: 'm_badge',
  name: 'm_name',
  leader: 'm_leader',
  power: 'm_power',
  rename: 'm_n11',
  settings: 'm_n12',
  quit: 'm_n13',
  members: 'm_n14',
  call: 'm_n15',
  levelUp: 'm_n16',
  applicants: 'm_n17',
  memberColumn: 'm_n22',
  jobColumn: 'm_n23',
  powerColumn: 'm_n24',
  seenColumn: 'm_n25',
});

const ListHeight = { aboveButtons: 654, full: 740 } as const;
/** Places in the list of captions. */
const Caption = { levelUp: 1, applicants: 2, topLevel: 4, quit: 5, dissolve: 6 } as const;
const AT_TOP_LEVEL = 27076;
const EFFECT = { name: 'UIEffect_zhanmeng_shengji', at: point3(-0.3, 1.2, 0), lasts: 1000 } as const;

/**
 * Looks a caption up by its place in the shared list, so an entry put into the middle of that list
 * would shift the places above.
 */
const caption = (which: keyof typeof Caption) => langList('500')[Caption[which]];

/** The player's guild with its members, and what his job lets him do to it. */
export class GuildDetailDlg extends dialog(View) {
  private scene: UI3DScene | undefined;

  override initLogic() {
    const { ui } = this;
    // The first entry is skipped, as nothing here uses it. Power and merit are joined into one
    // heading further down.
    const [, power, members, job, merit, seen] = langList('506');
    this.title = lang('107196');
    ui.memberColumn.text = members;
    ui.jobColumn.text = job;
    ui.powerColumn.text = `${power}/${merit}`;
    ui.seenColumn.text = seen;
    ui.applicants.title = caption('applicants');
    drawHomeButton(ui.rename, lang('guildRename'), 'guild_rename');
    drawHomeButton(ui.settings, lang('103'), 'guild_settings');
    ui.members.rows<MemberInfo>(drawMember);
    // The 1 is the mode in which that dialog renames a guild instead of founding one.
    this.click(ui.rename, () => openCreatGuildDlg(1));
    this.click(ui.settings, openGuildSetDlg);
    // How often he has joined a guild says whether he will have to wait for the next.
    this.click(ui.quit, () => whenTold(ResGuildQuitTimeMsg, () => this.ontQuitClick()));
    this.click(ui.call, recruit);
    // Handed over as a function, so level and cost are read from the guild as it is then, not as
    // it was when the dialog was built.
    this.offers(ui.levelUp, () => this.nextLevel);
    this.click(ui.applicants, openGuildApplyDlg);
    this.listen(services.data.onGuild, this.refresh);
    this.listen(Message.WORLD_CHAT_CD, () => drawRecruitButton(ui.call));
  }

  override onDisplay() {
    drawRecruitButton(this.ui.call);
    services.data.GuildData.ReqGuildGetMemberList();
  }

  override onRemove() {
    // An effect may still be playing, and its timer is not waited for.
    this.scene?.clearEffect();
  }

  override refresh() {
    const { badge, name, leader, power, members, applicants } = this.ui;
    const { GuildData } = services.data;
    const guild = ownGuild();
    // What he may do here follows from the guild, which the server may still be telling.
    for (const button of this.rights) button.visible = !!guild;
    if (!guild) return;
    badge.url = ResPath.getMedal(guild.badgeQid);
    power.m_Power.text = String(guild.memberFightPower);
    name.text = CutName(guild.guildName);
    leader.text = leaderLine(guild);
    // Each line may reach as far as the rename button. A line that starts at 120 with the button
    // at 400 has 280 to fit into.
    for (const line of [name, leader]) setTextScale(line, this.ui.rename.x - line.x);
    members.items = GuildData.members;
    applicants.m_rp.visible = GuildData.ApplyList.length > 0;
    // Comes after the loop that shows all six buttons, and takes back those that the player has no
    // right to.
    this.updateBtn(guild);
    this.updateLvBtn(guild);
  }

  private get rights() {
    const { rename, settings, quit, call, levelUp, applicants } = this.ui;
    return [rename, settings, quit, call, levelUp, applicants];
  }

  private updateBtn({ memberNum }: GuildSimpleInfo) {
    const { rename, settings, call, levelUp, applicants, members, quit } = this.ui;
    const { GuildData } = services.data;
    rename.visible = GuildData.may('q_rename');
    settings.visible = GuildData.may('q_revise_bulletin');
    call.visible = GuildData.may('q_guildrecruit');
    levelUp.visible = GuildData.may('q_guildup');
    applicants.visible = GuildData.may('q_auditing');
    // The list gives up room for the lower row of buttons as soon as one of the three is shown:
    // 654 instead of 740.
    members.height =
      call.visible || levelUp.visible || applicants.visible ? ListHeight.aboveButtons : ListHeight.full;
    // A leader cannot leave while others are in the guild. Alone he can, and the button then
    // dissolves it. Without the player's own member data it stays hidden.
    quit.visible = !!GuildData.mMemberData && !(GuildData.job === GuildJob.leader && memberNum > 1);
    if (memberNum > 1) drawHomeButton(quit, caption('quit'), 'zhanmeng_tuichu');
    else drawHomeButton(quit, caption('dissolve'), 'zhanmeng_jiesan');
  }

  private updateLvBtn({ guildLevel, guildMoney }: GuildSimpleInfo) {
    const { m_color, m_title, m_n1: redPoint } = this.ui.levelUp;
    const isTop = guildLevel >= GuildInfoManager.Instance.maxLevel;
    // Also looked up at the top level, where the caption leaves the cost out.
    const cost = GuildInfoManager.Instance.lvUpNeedGold(guildLevel);
    m_color.selectedPage = isTop ? 'grey' : 'gold';
    m_title.ubb = isTop
      ? caption('topLevel')
      : `${caption('levelUp')} ${getRichIcon(GUILD_MONEY)}${shortNumberByUnit(cost)}`;
    // With a cost of 500 the dot appears from 500 in the guild's funds, not at 499. A cost of 0
    // never lights it, however much there is.
    redPoint.visible = cost > 0 && guildMoney >= cost;
  }

  private ontQuitClick() {
    confirmDialog(lang(services.data.GuildData.enterCnt > 1 ? '95' : '98'), () => {
      // Counted when he confirms, not when he was asked, as somebody may have joined meanwhile. If
      // the guild is no longer known, Infinity makes this a leaving and not a dissolving.
      const isAlone = (ownGuild()?.memberNum ?? Infinity) <= 1;
      this.MsgDispatcher.sendNetData(isAlone ? new ReqGuildDelGuildMsg() : new ReqGuildQuitMsg());
    });
  }

  private get nextLevel(): Offer {
    // Without a guild the level counts as 0, so the offer can be worked out at any time. Below the
    // top level whyNot is false, which means no objection.
    const { guildLevel = 0 } = ownGuild() ?? {};
    const levels = GuildInfoManager.Instance;
    return {
      whyNot: guildLevel >= levels.maxLevel && AT_TOP_LEVEL,
      costs: [{ id: GUILD_MONEY, num: levels.lvUpNeedGold(guildLevel) }],
      // Names the level to be reached: a guild of level 3 is asked about level 4.
      question: yes => confirmDialog(lang('96', guildLevel + 1), yes),
      does: () => this.request(new ReqGuildUpMsg(), ResGuildUpMsg, () => this.playEffect()),
    };
  }

  private playEffect() {
    // Built at the first rise of level and used again for later ones.
    this.scene ??= new UI3DScene(this.View!);
    this.scene.loadEffectEx(EFFECT.name, EFFECT.at, undefined, effect => {
      // Half a turn about the upright axis, added to the rotation that the effect was loaded with.
      effect.rotation.y += Math.PI;
      // Counted from the moment the effect has loaded, so a slow load does not shorten the show.
      this.later(EFFECT.lasts, () => this.scene?.clearEffect());
    });
  }
}

function drawMember(
  { role: bean, contribution, online, lastOnlineTime }: MemberInfo,
  row: GuildView<'MemberRow'>,
) {
  const role = new RoleInfo(bean);
  drawPerson(row, role);
  row.m_job.text = jobName(role.guildJob);
  row.m_power.text = String(role.fightPower);
  row.m_gongxian.m_n0.url = itemIconUrl(GUILD_CONTRIBUTION);
  row.m_gongxian.m_n1.text = String(contribution);
  // Only exactly 1 counts as online; with another value the time since he was last there is added.
  row.m_state.text = online === 1 ? lang('online') : `${lang('offline')} ${getBeforeTime(lastOnlineTime)}`;
  row.m_state.color = online === 1 ? '#00FF00' : '#7D7D7D';
  onTap(row, () => lookAt(role.id, CardSource.members));
}
