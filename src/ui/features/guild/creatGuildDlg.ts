/*
 * Asks for a guild's name, checks its length and sends it either to found a guild or to rename the
 * player's own. The mode passed to fill decides between the two, and with it the title, the price,
 * the prompt and the kind of request. The name last sent is remembered, so that news of the guild
 * can be told apart: the player's own founding leads on to the guild page, while a guild gained or
 * lost in another way closes the dialog.
 */
import { GameConfig } from '../../../core/gameConfig';
import { orders } from '../../../core/orders';
import { CutName, NAME_LENGTH_PROMPT } from '../../../core/playerName';
import { DIAMONDS } from '../../../data/config/currencies';
import { GuildConfigManager } from '../../../data/config/guild/guildRights';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { specailStrLenth } from '../../../framework/utils/text';
import {
  ReqGuildCreateMsg,
  ReqGuildRenameMsg,
  ResGuildCreateMsg,
  ResGuildRenameMsg,
} from '../../../protocol/guild';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { openPage } from '../../framework/openPage';
import { hasGuild } from '../../framework/utils/playerState';
import { PageGuild } from '../../packages/PageGuild';
import { followFocus } from './parts';

const View = layout(PageGuild, 'CreatGuild', { frame: 'm_n25', input: 'm_input', sure: 'm_cost_bt' });

const USUAL_COST = 1000;
const RENAME = 1;

/** Takes the name of a new guild, or a new name for the player's. */
export class CreatGuildDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  private reName = false;
  /** The name that the server was asked for. */
  private sent = '';

  override initLogic() {
    const { input, sure } = this.ui;
    sure.m_font.text = langList('501')[1];
    sure.m_icon.url = itemIconUrl(DIAMONDS);
    followFocus(input);
    this.offers(sure, () => ({
      costs: [{ id: DIAMONDS, num: this.price }],
      priceField: sure.m_cost,
      does: () => this.onSureClick(),
    }));
    this.listen(services.data.onGuild, () => this.isObsolete && this.onHideSelf());
  }

  override onOpen() {
    this.sent = '';
  }

  override fill(mode: number | null = 0) {
    const { input, sure } = this.ui;
    // Has to be set before the price is read below, since the price depends on it.
    this.reName = mode === RENAME;
    this.title = langList('521')[Number(this.reName)];
    sure.m_cost.text = String(this.price);
    input.m_text.text = '';
    // For a renaming the prompt is the present name, which onSureClick also compares with what was
    // typed.
    input.m_prompt.text = this.reName ? CutName(services.data.CharactorInfo.guildName) : lang('91');
    input.m_prompt.visible = true;
    // The reply may have been lost with the connection.
    if (this.sent && this.sent === services.data.CharactorInfo.guildName) this.nextFrame(this.finish);
  }

  private get price(): number {
    const key = this.reName ? 'CHANGE_GUILD_NAME_NEED_DIAMOND' : 'CREATE_NEED_DIAMOND';
    return GuildConfigManager.Instance.number(key, USUAL_COST);
  }

  /** The guild whose name he changes is no longer his, or one has taken him before he could found his own. */
  private get isObsolete(): boolean {
    // The exception for a founding under way is needed because news of the new guild also arrives
    // through onGuild, and would close the dialog as if a stranger's guild had taken him.
    return this.reName ? !hasGuild() : hasGuild() && !this.isFounding;
  }

  private get isFounding(): boolean {
    const { sent } = this;
    const isTold = services.data.CharactorInfo.guildName === sent;
    // True from the sending until the reply is dealt with, and also once the player's data carry
    // the name that was sent. Before anything is sent it is false, even if both names are empty.
    return !!sent && (isTold || orders.isHandling(new ReqGuildCreateMsg({ guildName: sent })));
  }

  private onSureClick() {
    const { m_text, m_prompt } = this.ui.input;
    const guildName = m_text.text;
    const limits = GuildConfigManager.Instance.nameLengths;
    const length = specailStrLenth(guildName);
    // An unchanged name counts as no name: the prompt is repeated as a tip, and nothing is sent.
    if (!guildName || guildName === m_prompt.text) {
      services.floatTip(m_prompt.text);
    } else if (length < limits[0] || length > limits[1]) {
      // The check above uses the full limits; only the numbers shown are halved for CJK languages.
      // Limits of 4 and 12 would read 2 and 6.
      services.showPrompt(
        NAME_LENGTH_PROMPT,
        limits.map(limit => String(GameConfig.IS_CJK_LANGUAGE ? limit / 2 : limit)),
      );
    } else {
      const [Request, Reply] = this.reName
        ? ([ReqGuildRenameMsg, ResGuildRenameMsg] as const)
        : ([ReqGuildCreateMsg, ResGuildCreateMsg] as const);
      const request = new Request({ guildName });
      // Another name may be on its way, and is paid for.
      if (orders.mustWaitFor(request)) return;
      // Set only once the request may really go out, so a refused tap does not overwrite the name
      // that is still on its way.
      this.sent = guildName;
      this.request(request, Reply, () => this.finish());
    }
  }

  private finish() {
    this.onHideSelf();
    if (this.reName) services.floatTip(lang('zm100'));
    else openPage(PageUIType.guild);
  }
}
