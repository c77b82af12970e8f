/*
 * Shows a question with a price and passes the player's yes on to the opener's callback. For a
 * revival the box does more: it recounts the price each second from the time left, sends the
 * request itself and calls back only after the reply. fill decides between these by windowType,
 * and `revival` being set is what later steers countDown, hasGone and buyHandler.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { WordBossProtoManager } from '../../../data/config/copies/wordBossProtoManager';
import { DIAMONDS } from '../../../data/config/currencies';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { lang, langList } from '../../../framework/utils/lang';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { plain } from '../../../framework/utils/text';
import { ReqBossReviveWorldBossMsg, ResWorldBossPanelInfoMsg } from '../../../protocol/worldBoss';
import type { BuyBoxVO } from '../../framework/buyBoxVo';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const Box = layout(CommonCom, 'BuyBox', {
  frame: 'm_n32',
  sure: 'm_sureBtn',
  content: 'm_contentTxt',
  about: 'm_descTxt',
  hasAbout: 'm_c1',
});

const WindowType = { inert: 2, revival: 3, price: 4, priceOfSomething: 6 } as const;
const ICON_SIZE = 40;
const MONEY_ICONS: Readonly<Record<string, string>> = {
  '{d}': 'money_2',
  '{g}': 'money_1',
  '{j}': 'money_15',
  '{s}': 'money_16',
};

/**
 * The bars separate the currency code from the rest, so that showOneTxt can split there and turn
 * the code into a picture.
 */
const diamonds = (amount: unknown) => `|{d}|&nbsp;${plain(amount)}&nbsp;`;

/** Asks before money is spent. The early return of a world boss it also prices and buys itself. */
export class BuyBox extends dialog(Box) {
  private revival: { timer: number; qid: number } | undefined;
  /**
   * The price last shown, which is also the one charged and sent. countDown redraws only when the
   * price differs from it.
   */
  private howMoney = 0;
  private readonly passed = new PassedSeconds();

  override initLogic() {
    this.offers(this.ui.sure, () => ({
      costs: this.revival && [{ id: DIAMONDS, num: this.howMoney }],
      does: () => this.buyHandler(),
    }));
    this.closeWhenGone(Message.WorldBoss_RefreshData);
  }

  /** Somebody else has brought the boss back. Who pays for it himself waits for his own answer, however late it comes. */
  override hasGone() {
    // Without a revival it looks for boss 0.
    const boss = services.data.BossNode.worldBossDataDic.get(this.revival?.qid ?? 0);
    return !!boss?.hp && !orders.isPaying;
  }

  override fill(vo: BuyBoxVO) {
    this.title = vo.title;
    this.ui.sure.title = vo.btnTxt;
    this.ui.about.text = '';
    // The description has to be emptied first, because showOneTxt sets hasAbout by it. This also
    // clears the line for window types that write none.
    this.showOneTxt('');
    this.callback = vo.callBackFun;
    // Forgets the revival of an earlier fill, which would otherwise make buyHandler send a request
    // for that boss.
    this.revival = undefined;
    if (vo.windowType === WindowType.revival) {
      // A copy, because countDown lowers the timer and must not change the opener's object.
      this.revival = { ...(vo.othersArgs as { timer: number; qid: number }) };
      this.showRevival(WordBossProtoManager.Instance.getPrice(this.revival.timer));
      // The result is dropped on purpose: time before this moment shouldn't count against the new
      // timer.
      this.passed.take();
      this.every(1000, this.countDown);
    } else if (vo.windowType === WindowType.price) {
      this.showOneTxt(lang('buyTxt1') + diamonds(vo.needMoney) + lang('buyTxt3'));
    } else if (vo.windowType === WindowType.priceOfSomething && Array.isArray(vo.othersArgs)) {
      const [before, between, after] = langList('buyTxt4');
      this.showOneTxt(before + diamonds(vo.othersArgs[0]) + between + plain(vo.othersArgs[1]) + after);
    }
  }

  /**
   * "Pay |{d}|&nbsp;50" falls into three pieces, of which only the one with a brace becomes an
   * image. The joined text no longer has the bars.
   */
  showOneTxt(line: string): void {
    const { content, about, hasAbout } = this.ui;
    const picture = (code: string) =>
      `<img src="${fullVerPath(this.getSmallIcon(code))}" width="${ICON_SIZE}" height="${ICON_SIZE}" align="middle"/>`;
    content.html = line
      .split('|')
      .map(piece => (piece.includes('{') ? picture(piece) : piece))
      .join('');
    hasAbout.selectedIndex = about.text ? 1 : 0;
  }

  getSmallIcon(code: string): string {
    // An unknown code gives an empty path instead of a lookup with undefined.
    return code in MONEY_ICONS ? ResPath.getMoneySmallIcon(MONEY_ICONS[code]) : '';
  }

  private showRevival(price: number) {
    this.howMoney = price;
    this.showOneTxt(lang('buyTxt1') + diamonds(price) + lang('buyTxt2'));
  }

  private countDown() {
    if (!this.revival) return;
    // Subtracts the measured time rather than a fixed second, so late ticks don't make the
    // countdown lag.
    this.revival.timer -= this.passed.take();
    const price = WordBossProtoManager.Instance.getPrice(this.revival.timer);
    // Running out goes before a change of price, so no new price is drawn in a box that is
    // closing.
    if (this.revival.timer <= 0) this.onHideSelf();
    else if (price !== this.howMoney) this.showRevival(price);
  }

  private buyHandler() {
    const { windowType, callbackArgs } = this.args;
    if (this.revival) this.revive(this.revival.qid);
    else if (windowType === WindowType.inert || !this.callback) return;
    else {
      this.answersFirst = true;
      // Only null and undefined mean no argument; 0, false and an empty text are still passed on.
      this.answer(...(callbackArgs === null || callbackArgs === undefined ? [] : [callbackArgs]));
    }
  }

  private revive(qid: number) {
    // Sends the price the player saw. The callback gets the boss's id only when the reply has
    // come.
    this.request(new ReqBossReviveWorldBossMsg({ qid, dia: this.howMoney }), ResWorldBossPanelInfoMsg, () => {
      this.answersFirst = false;
      this.answer(qid);
    });
  }
}
