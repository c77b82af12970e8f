/*
 * Lets the player edit three guild settings and sends one request for each that he has changed.
 * Badge and join rule wait in sMedal and takesAll until the sure button is clicked, while the
 * notice lives in the input field itself. The settings getter is the common basis: refresh draws
 * from it, and save compares with it to find what to send. What was sent is noted in saved, which
 * the getter lays over the server's data.
 */
import { GameConfig } from '../../../core/gameConfig';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { ResPath } from '../../../core/resPath';
import { GuildConfigManager } from '../../../data/config/guild/guildRights';
import { GuildMedalManager, q_guildbadge } from '../../../data/config/guild/guildTables';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { isCJK, isEmpty, rich } from '../../../framework/utils/text';
import {
  ReqChangeGuildBadgeMsg,
  ReqGuildAutoArgeeApplyMsg,
  ReqGuildChangeBulletinMsg,
} from '../../../protocol/guild';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageGuild } from '../../packages/PageGuild';
import { followFocus, type GuildView, ownGuild } from './parts';

const View = layout(PageGuild, 'GuildSettings', {
  frame: 'm_n25',
  noticeTitle: 'm_noticeTitle',
  input: 'm_input',
  atOnce: 'm_select_1',
  byApproval: 'm_select_2',
  medalTitle: 'm_medalTitle',
  medals: 'm_medal_list',
  sure: 'm_cost_bt',
});

const TOO_LONG = 27027;

interface Settings {
  guildBulletin: string;
  badgeQid: number | undefined;
  /** 1 when the guild takes every applicant at once. */
  autoGuildAgreeAdd: number;
}

/** The guild's notice, its badge and its join rule. */
export class GuildSetDlg extends dialog(View) {
  /**
   * Counted in weight, not in letters: limitLength takes two for a CJK letter and one for any
   * other.
   */
  private readonly maxChars = GuildConfigManager.Instance.maxNoticeLen;
  /** What the player has chosen, and the notice that he found. The rest stays as other officers may have set it since. */
  private sMedal?: number;
  private takesAll?: boolean;
  private foundNotice = '';
  private readonly saved = new OwnChoices<'settings', Partial<Settings>>();

  override initLogic() {
    const { noticeTitle, input, atOnce, byApproval, medalTitle, medals, sure } = this.ui;
    this.title = langList('521')[2];
    noticeTitle.text = lang('518');
    medalTitle.text = lang('519');
    sure.title = langList('501')[2];
    [atOnce.m_text.text, byApproval.m_text.text] = langList('509');
    input.m_prompt.text = lang('90');
    input.m_text.maxLength = this.maxChars;
    followFocus(input, () => this.limitLength());
    medals.rows<number>((badge, cell) => this.onMedalRender(badge, cell));
    this.click(atOnce, () => this.changeAgreeType(true));
    this.click(byApproval, () => this.changeAgreeType(false));
    this.click(sure, this.onSureClick);
  }

  override onOpen() {
    // Undefined stands for no choice yet, so drawing and saving fall back to the current settings.
    // A plain false in takesAll would already mean approval.
    this.sMedal = this.takesAll = undefined;
    this.foundNotice = this.settings.guildBulletin;
  }

  /** With what the player has saved a moment ago. */
  private get settings(): Settings {
    // Without guild data the notice is empty and the join rule is 1. The spread comes last so that
    // what the player has saved wins over the values in GuildData.
    const { guildBulletin = '', autoGuildAgreeAdd = 1 } = services.data.GuildData.mGuildData ?? {};
    const badgeQid = ownGuild()?.badgeQid;
    return { guildBulletin, badgeQid, autoGuildAgreeAdd, ...this.saved.get('settings') };
  }

  override refresh() {
    const { input, medals } = this.ui;
    const badges = q_guildbadge
      .values()
      .toSorted((a, b) => a.q_level - b.q_level)
      .map(badge => badge.q_id);
    input.m_text.text = this.settings.guildBulletin;
    input.m_prompt.visible = !input.m_text.text;
    this.showAgreeType();
    medals.items = badges;
  }

  private changeAgreeType(takesAll: boolean) {
    this.takesAll = takesAll;
    this.showAgreeType();
  }

  private showAgreeType() {
    const takesAll = this.takesAll ?? this.settings.autoGuildAgreeAdd !== 0;
    this.ui.atOnce.m_dot.visible = takesAll;
    this.ui.byApproval.m_dot.visible = !takesAll;
  }

  private onMedalRender(badge: number, cell: GuildView<'Medal'>) {
    const need = GuildMedalManager.Instance.needLevel(badge);
    // A function, so that the callback given to offers works out the lock again from the guild's
    // level of that moment and does not keep the one from the drawing.
    const isLocked = () => (ownGuild()?.guildLevel ?? 0) < need;
    cell.m_medal.url = ResPath.getMedal(badge);
    cell.m_select.visible = badge === (this.sMedal ?? this.settings.badgeQid);
    cell.m_tip.ubb = isLocked()
      ? lang('100') + lang('funcopen_3', rich(`[color=#00FF00]${need}[/color]`))
      : '';
    const choose = () => {
      this.sMedal = badge;
      this.ui.medals.redraw();
    };
    this.offers(cell, () => ({ whyNot: isLocked() && lang('zm99'), does: choose }), cell.m_medal);
  }

  /**
   * The weight goes on growing for refused letters too, so nothing after the first refusal gets in
   * and the result is a beginning of the text. With maxChars 10, four CJK letters and two Latin
   * ones weigh 10 and stay; a further letter is cut. Spreading the string walks by code points,
   * which keeps surrogate pairs whole.
   */
  private limitLength() {
    const { m_text: field } = this.ui.input;
    let weight = 0;
    const fitting = [...field.text]
      .filter(letter => (weight += isCJK(letter) ? 2 : 1) <= this.maxChars)
      .join('');
    if (fitting === field.text) return;
    field.text = fitting;
    // In a CJK language the limit is told in CJK letters, so a maxChars of 10 is shown as 5.
    services.showPrompt(TOO_LONG, [GameConfig.IS_CJK_LANGUAGE ? this.maxChars / 2 : this.maxChars]);
  }

  private onSureClick() {
    const guild = ownGuild();
    if (guild) this.save(guild.guildId);
    this.onHideSelf();
  }

  private save(guildId: bigint) {
    const { settings } = this;
    const changed: Partial<Settings> = {};
    const send = (request: object, change: Partial<Settings>) => {
      this.MsgDispatcher.sendNetData(request);
      Object.assign(changed, change);
    };
    const guildBulletin = this.ui.input.m_text.text;
    const { sMedal: badgeQid = settings.badgeQid } = this;
    const autoGuildAgreeAdd = Number(this.takesAll ?? settings.autoGuildAgreeAdd);
    // The placeholder text counts as no notice; the tip then appears, but badge and join rule are
    // still sent. A notice left as it was found is not sent either: if another officer has changed
    // it meanwhile, his text would be overwritten.
    if (isEmpty(guildBulletin) || guildBulletin === lang('90')) services.floatTip(lang('90'));
    else if (guildBulletin !== settings.guildBulletin && guildBulletin !== this.foundNotice)
      send(new ReqGuildChangeBulletinMsg({ guildId, guildBulletin }), { guildBulletin });
    if (badgeQid !== settings.badgeQid) send(new ReqChangeGuildBadgeMsg({ badgeQid }), { badgeQid });
    if (autoGuildAgreeAdd !== settings.autoGuildAgreeAdd)
      send(new ReqGuildAutoArgeeApplyMsg({ autoArgeeAddGuild: autoGuildAgreeAdd }), { autoGuildAgreeAdd });
    // What was noted before is spread first, so a second save that changes only the badge keeps
    // the notice from the first.
    this.saved.note(['settings', { ...this.saved.get('settings'), ...changed }]);
  }
}
