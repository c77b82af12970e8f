/*
 * Shows one monthly privilege and lets the player buy it, subscribe to it or restore it. The
 * function id handed to performDisplay picks the privilege and sends a request; when a reply
 * arrives, redraw takes a fresh snapshot from subscriptionOf and fills the page from it. Buying,
 * the countdown and the wait for the expiry all work from that snapshot, so they stay idle until a
 * redraw has found a record.
 */
import { ResPath } from '../../../../core/resPath';
import { SDKOperate } from '../../../../core/shell/sdkOperate';
import { getFuncName } from '../../../../data/config/qFuncopenProtoManger';
import { services } from '../../../../framework/services';
import { SECOND } from '../../../../framework/utils/durations';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { lang } from '../../../../framework/utils/lang';
import { inGreen, UBB2HTML } from '../../../../framework/utils/markup';
import { millisecondToTimeStr, secondsUntil } from '../../../../framework/utils/times';
import { ResAngelPrivilegePanelMsg, ResGodPrivilegePanelMsg } from '../../../../protocol/benefits';
import { welfarePanel } from '../../../common/welfarePanel';
import { rollRewards } from '../../../framework/icons/rewardList';
import { layout } from '../../../framework/layout';
import { mutilActivity } from '../../../packages/mutilActivity';
import { endBelow } from '../parts';
import { addressOf, askForSubscription, SubscribeType, subscriptionOf } from './subscription';

const View = layout(mutilActivity, 'SubscribePage', {
  head: 'm_bg',
  ground: 'm_well',
  title: 'm_title',
  conditions: 'm_conds',
  rewards: 'm_rewards',
  restore: 'm_recovery',
  settings: 'm_setting',
  buy: 'm_buy',
  terms: 'm_content',
  time: 'm_cd',
  type: 'm_type',
});

/** The angel's or the god's privilege for a month: bought, or subscribed to. */
export class SubscribePage extends welfarePanel(View) {
  private funcKey = 0;
  /**
   * The snapshot last drawn, undefined until there is a record. It is replaced whole, so price,
   * expiry and held state belong together.
   */
  private shown: ReturnType<typeof subscriptionOf>;

  override initLogic() {
    const { conditions, restore, settings, buy, terms } = this.ui;
    restore.title = lang('811');
    settings.title = lang('subscriptionSettings');
    // Both stay hidden until a snapshot tells which of them applies.
    restore.visible = buy.visible = false;
    conditions.rows<string>((condition, row) => {
      // The row takes its height from the text, so the html has to be set before the height is
      // read.
      row.m_title.html = UBB2HTML(condition);
      row.height = row.m_title.height;
    });
    // addressOf gives an empty string for a link that has no address in the settings, and such a
    // link does nothing.
    terms.m_content.on('link', name => addressOf(name) && SDKOperate.OpenURL(addressOf(name)));
    this.click(restore, () => SDKOperate.SubcribeHandle(lang('204008')));
    this.click(settings, () => SDKOperate.LoadSubcribe({ productId: String(this.shown?.rechargeId) }));
    this.click(buy, this.buy);
    this.listen(ResAngelPrivilegePanelMsg, this.redraw);
    this.listen(ResGodPrivilegePanelMsg, this.redraw);
    this.every(SECOND, this.drawTime);
    this.whenOver(
      () => (this.shown?.isHeld ? secondsUntil(this.shown.expireTime) : 0),
      () => askForSubscription(this.funcKey),
    );
  }

  override performDisplay(funcId: unknown) {
    // A missing or non-numeric id becomes 0, which blessingOf takes for the god's privilege.
    this.funcKey = Number(funcId) || 0;
    askForSubscription(this.funcKey);
  }

  private redraw() {
    // Replies for both privileges lead here, so the record is looked up by funcKey and not taken
    // from the message. Without a record the page keeps what it showed.
    const shown = subscriptionOf(this.funcKey);
    if (!shown) return;
    this.shown = shown;
    const { head, ground, title, conditions, rewards, restore, buy, terms, time, type } = this.ui;
    const { m_content: text } = terms;
    type.selectedIndex = shown.type;
    head.url = shown.bg;
    title.text = getFuncName(this.funcKey);
    text.html = UBB2HTML(shown.content);
    restore.visible = shown.hasRecoverButton;
    conditions.items = shown.conds;
    rollRewards(rewards, shown.rewards);
    buy.title = shown.buyTitle;
    // The countdown replaces the buy button only for a held purchase. A held subscription keeps
    // its button, and a press then brings a tip instead of a payment.
    time.visible = shown.type === SubscribeType.purchase && shown.isHeld;
    buy.visible = !time.visible;
    // With terms, the edge lies below their text but no lower than their box: at y 500, a text 300
    // high in a box of 200 gives 700. Without terms it lies below the rewards.
    endBelow(
      ground,
      shown.content ? terms.y + Math.min(text.height, terms.height) : rewards.y + rewards.height,
    );
    this.drawTime();
  }

  private drawTime() {
    const end = this.shown?.expireTime ?? 0;
    // Clamped at zero, since the expiry may pass before the server's next answer.
    const left = millisecondToTimeStr(Math.max(end - GameUtils.ServerTime, 0));
    this.ui.time.ubb = end > 0 ? ResPath.clockURL + inGreen(left) : '';
  }

  private buy() {
    const { shown } = this;
    if (shown?.isHeld) services.floatTip(lang('204012'));
    else if (shown) SDKOperate.pay(shown.rechargeId, undefined, shown.rechargeType);
  }
}
