/*
 * Lists the guilds, either for a player without one to choose, apply or found his own, or for a
 * member to compare them. Which of the two it is gets settled in fill, and the two modes use
 * separate lists with one way of drawing rows. The chosen guild is kept by its id alone: whether
 * it is full or already applied to is looked up in the guild data when needed. A tap on a row
 * changes the id and runs refresh, which derives buttons, captions and rows from it.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { GuildConfigManager, q_guildconfig } from '../../../data/config/guild/guildRights';
import { GUILD_CONTRIBUTION } from '../../../data/config/guild/guildTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import type { GuildInfos } from '../../../data/nodes/guild/guildDataModel';
import { PageUIType, VIP_TAB } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { fillZero, LvStr } from '../../../framework/utils/text';
import {
  ReqGuildApplyAddMsg,
  ReqGuildCancelApplyMsg,
  ResGuildApplyAddMsg,
  ResGuildCancelApplyMsg,
  ResGuildGetGuildListMsg,
  ResGuildIdAndNameMsg,
} from '../../../protocol/guild';
import { ifConfirmed } from '../../common/askFirst';
import { alertOK } from '../../framework/alerts';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { getEmpyListTip } from '../../framework/utils/itemTexts';
import { showGListEffect } from '../../framework/utils/listEffects';
import { hasGuild } from '../../framework/utils/playerState';
import { setBtnTxt } from '../../framework/utils/styling';
import { openCreatGuildDlg } from '../../framework/utils/uiOpeners';
import { PageGuild } from '../../packages/PageGuild';
import { type GuildView, hasNoRoom, membersText } from './parts';

const View = layout(PageGuild, 'GuildList', {
  picture: 'm_picture',
  head: 'm_n0',
  browsed: 'm_n1',
  offered: 'm_n2',
  create: 'm_n3',
  apply: 'm_n4',
  empty: 'm_n5',
  mode: 'm_btn',
});

const GUIDE_CODE = 100015;
const MUST_WAIT = 27023;
const GUILD_IS_FULL = 27902;
const NAME_LENGTH = 8;
/**
 * For the first three rows by their place in the list; later rows find no entry and get no
 * corners.
 */
const CORNERS = ['paihang_hong1', 'paihang_cheng1', 'paihang_zi1'];
const CreateX = { alone: 207, besideApply: 40 } as const;

/**
 * For 3725 seconds the parts are 1 hour, 62 % 60 = 2 minutes and 5 seconds. Hours do not wrap into
 * days, so 90000 seconds give 25. With nothing left to wait the text is empty and can be added to
 * a caption as it is.
 */
export function cooldownText(seconds: number): string {
  if (seconds <= 0) return '';
  return `(${Math.floor(seconds / 3600)}:${fillZero(Math.floor(seconds / 60) % 60)}:${fillZero(seconds % 60)})`;
}

const titleSize = () => (GameConfig.IS_CN_TW ? 24 : 18);

/** All guilds: to choose one, or for a member to compare them. */
export class GuildListPage extends page(View) {
  private sGuildId: bigint | undefined;
  private browses = false;
  /**
   * Whether the rows have made their entrance since the page was opened; refresh runs far more
   * often than that.
   */
  private hasEntered = false;

  override initLogic() {
    const { picture, head, browsed, offered, create, apply } = this.ui;
    const [guild, power, members, , merit] = langList('506');
    picture.url = `${ResPath.CommonUIPath}guild_list.jpg`;
    head.m_title1.text = `${power}/${merit}`;
    head.m_title2.text = guild;
    head.m_title3.text = members;
    for (const list of [browsed, offered]) list.rows<GuildInfos>((...row) => this.onGuildRender(...row));
    setBtnTxt(create, 1, titleSize());
    this.click(create, this.onCreatClick);
    // Being full stands only in the way of a new application. One already made can still be
    // withdrawn from a full guild.
    this.offers(apply, () => ({
      whyNot: !this.hasReqed && this.isFull && GUILD_IS_FULL,
      does: () => this.onReqClick(),
    }));
  }

  override onOpen() {
    this.sGuildId = undefined;
    this.hasEntered = false;
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_CODE);
  }

  override onDisplay() {
    services.data.GuildData.reqData();
  }

  override fill(_data: unknown, args: PageArgsVO | null) {
    // A member who comes without page arguments, or on the first tab, is not browsing: the index
    // then counts as 0.
    this.browses = hasGuild() && (args?.openFootIndex ?? 0) > 0;
    this.refresh();
  }

  override refresh() {
    const { mode, browsed, offered, create, apply, empty } = this.ui;
    const { guildList, quitTime } = services.data.GuildData;
    const list = this.browses ? browsed : offered;
    // The chosen one may have broken up. After a lost connection the list is empty until it has come again.
    if (guildList.length && !guildList.some(({ guildId }) => guildId === this.sGuildId))
      this.sGuildId = undefined;
    // Decided after a vanished guild has been dropped, or the page would still offer to apply to
    // it.
    mode.selectedPage = this.browses ? 'browse' : this.sGuildId ? 'selected' : 'join';
    create.x = this.sGuildId ? CreateX.besideApply : CreateX.alone;
    create.title = lang('93') + cooldownText(quitTime);
    apply.title = this.hasReqed ? lang('51') : lang('50') + cooldownText(quitTime);
    apply.m_color.selectedPage = this.hasReqed ? 'blue' : 'gold';
    setBtnTxt(apply, this.hasReqed ? 1 : 0, titleSize());
    list.items = guildList;
    // Blank until the server has sent the list, so that waiting does not look like there being no
    // guilds.
    empty.text = this.hasHeard(ResGuildGetGuildListMsg) ? getEmpyListTip(guildList.length) : '';
    // An empty list does not use up the entrance: the effect waits for the first refresh that has
    // rows.
    if (!guildList.length || this.hasEntered) return;
    this.hasEntered = true;
    showGListEffect(list);
  }

  /**
   * False while no guild is chosen or the chosen one is not in the list.
   */
  private get isFull(): boolean {
    const guild = services.data.GuildData.guildList.find(({ guildId }) => guildId === this.sGuildId);
    return !!guild && hasNoRoom(guild.simpleInfo);
  }

  private get hasReqed(): boolean {
    return services.data.GuildData.ReqList.some(({ guildId }) => guildId === this.sGuildId);
  }

  private onGuildRender({ guildId, simpleInfo: info }: GuildInfos, row: GuildView<'Guild'>, index: number) {
    row.m_LT.url = row.m_RD.url = CORNERS[index] ? `${ResPath.sysUrl}${CORNERS[index]}.png` : '';
    row.m_medal.url = ResPath.getMedal(info.badgeQid);
    row.m_power.m_Power.text = String(info.memberFightPower);
    row.m_gongxian.m_n0.url = itemIconUrl(GUILD_CONTRIBUTION);
    row.m_gongxian.m_n1.text = String(info.guildContribution);
    row.m_Level.text = LvStr + info.guildLevel;
    row.m_Name.text = CutName(info.guildName, false, NAME_LENGTH);
    row.m_n1.text = lang('516');
    row.m_Player.text = CutName(info.masterName, false, NAME_LENGTH);
    row.m_Num.text = membersText(info);
    row.m_select.visible = !this.browses && guildId === this.sGuildId;
    // A row may have been given its tap for choosing in an earlier drawing, so it has to be taken
    // off when browsing.
    if (this.browses) row.off('click');
    else onTap(row, () => this.onGuildClick(guildId));
  }

  private onGuildClick(guildId: bigint) {
    this.playBtnSound();
    this.sGuildId = guildId;
    // Redraws everything, as the choice also moves the create button and changes the caption of
    // the apply button.
    this.refresh();
  }

  private onCreatClick() {
    if (hasJustLeft()) return;
    const { level, vipLv } = services.data.CharactorInfo;
    const needs = ['CREATE_NEED_LEVEL', 'CREATE_NEED_VIP_LEVEL'].map(key =>
      GuildConfigManager.Instance.number(key),
    );
    const toVip = ifConfirmed(() => openPage(PageUIType.vip, VIP_TAB));
    // One of the two is enough. If level 30 or VIP 2 were needed, a player of level 10 with VIP 3
    // could go on, while level 10 with VIP 1 is pointed to the VIP page.
    if (level < needs[0] && vipLv < needs[1])
      alertOK(lang('586', ...needs), toVip, { okTitle: lang('102209'), isModal: false });
    else openCreatGuildDlg();
  }

  private onReqClick() {
    // Taken once, so the request names the guild chosen at the tap.
    const guildId = this.sGuildId;
    const [applied, withdrawn] = langList('522');
    // The same button applies and withdraws. The waiting time after leaving a guild holds up only
    // the applying.
    if (this.hasReqed) {
      this.request(new ReqGuildCancelApplyMsg({ guildId }), ResGuildCancelApplyMsg, () =>
        services.floatTip(withdrawn),
      );
    } else if (!hasJustLeft()) {
      // Either message can be the reply. One reports the application as made; the other, when it
      // carries a guild id, leads straight to the guild page, and without an id nothing more
      // happens.
      this.request(
        new ReqGuildApplyAddMsg({ guildId }),
        [ResGuildApplyAddMsg, ResGuildIdAndNameMsg],
        reply => {
          if (!(reply instanceof ResGuildIdAndNameMsg)) services.floatTip(applied);
          else if (reply.guildId) openPage(PageUIType.guild);
        },
      );
    }
  }
}

/** Says so, if the player has left a guild too recently. */
function hasJustLeft(): boolean {
  // Tells the player as well as the caller, so callers simply stop on true and show nothing of
  // their own.
  const waits = services.data.GuildData.quitTime > 0;
  if (waits) services.showPrompt(MUST_WAIT, [q_guildconfig.get('QUIT_APPLY_CD')?.q_value ?? '']);
  return waits;
}
