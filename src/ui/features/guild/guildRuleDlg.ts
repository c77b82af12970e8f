/*
 * Shows fixed explanations of guild money and guild activity beside the current amounts. initLogic
 * writes the texts that do not change and subscribes refresh to the guild data; refresh then
 * rewrites the amounts from the player's guild, with limits taken from the configuration tables.
 */
import { q_guildconfig } from '../../../data/config/guild/guildRights';
import { GUILD_ACTIVITY, GUILD_MONEY, q_guildinfo } from '../../../data/config/guild/guildTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { toNumber } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageGuild } from '../../packages/PageGuild';
import { ownGuild } from './parts';

const View = layout(PageGuild, 'GuildRule', {
  frame: 'm_n0',
  moneyIcon: 'm_n1',
  activityIcon: 'm_n3',
  moneyTitle: 'm_n5',
  activityTitle: 'm_n6',
  money: 'm_n7',
  aboutMoney: 'm_n9',
  aboutActivity: 'm_n10',
  activity: 'm_n11',
});

const green = (value: number) => `[color=#00FF00]${value}[/color]`;
/**
 * Converts each line by itself, so the break tags are put in after the conversion and do not pass
 * through UBB2HTML.
 */
const inLines = (lines: readonly string[]) => lines.map(line => UBB2HTML(line)).join('<br>');

/** Explains the guild's money and activity, and tells how much there is. */
export class GuildRuleDlg extends dialog(View) {
  override initLogic() {
    const { ui } = this;
    this.title = lang('107120');
    ui.moneyIcon.url = itemIconUrl(GUILD_MONEY);
    ui.activityIcon.url = itemIconUrl(GUILD_ACTIVITY);
    ui.moneyTitle.text = lang('107118');
    ui.activityTitle.text = lang('107119');
    ui.aboutMoney.leading = 18;
    ui.aboutActivity.leading = ui.activity.leading = 20;
    ui.aboutMoney.ubb = lang('107121');
    ui.aboutActivity.html = inLines([lang('107122'), lang('107123'), lang('107124')]);
    this.listen(services.data.onGuild, this.refresh);
  }

  /**
   * Without a guild the earlier amounts stay. The total needs no limit; the other lines are left
   * out when the configuration has none, and the guild's line also when its level has no row. With
   * a cap of 100 and 30 members at most, the guild's line ends in /3000 and the player's own in
   * /100.
   */
  override refresh() {
    const guild = ownGuild();
    if (!guild) return;
    const cap = q_guildconfig.get('GUILD_ACTIVE_LIMIT')?.q_value;
    const level = q_guildinfo.find(guild.guildLevel);
    const lines = [green(guild.guildBossActivity)];
    if (cap && level)
      lines.push(`${green(guild.guildBossActivityToday)}/${level.q_maxmember * toNumber(cap)}`);
    if (cap) lines.push(`${green(guild.guildBossActivityTodayMy)}/${cap}`);
    this.ui.money.text = String(guild.guildMoney);
    this.ui.activity.html = inLines(lines);
  }
}
