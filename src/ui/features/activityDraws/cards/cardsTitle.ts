/*
 * Runs a game of cards laid out in floors: the player chooses a grand prize, has the cards dealt,
 * turns them for tokens and climbs when the prize is found. The server's widget values hold the
 * state; each draw reads them afresh, rebuilds the prizes and floors and then brings the board
 * into line. Taps on the board come back through one callback, which decides between showing an
 * item, turning a card, choosing and climbing. Two things live only here: a choice not yet
 * confirmed, and a guard that blocks taps while the next floor is awaited.
 */
import { OwnChoices } from '../../../../core/orders/ownChoices';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { asCost } from '../../../../data/config/gods/costs';
import { inBag, itemIconUrl } from '../../../../data/config/itemProtoManager';
import { groupBy } from '../../../../data/config/table';
import { RewardType } from '../../../../data/nodes/activities/activityKinds';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { buttonAt, numberAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray, shortNumberByUnit } from '../../../../framework/utils/text';
import { ResWidgetParamsChangeMsg } from '../../../../protocol/activities';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { askFirst } from '../../../common/askFirst';
import { drawByMeans } from '../../../framework/drawnByMeans';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUInil, showItem } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { takeUp } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { changesOf, clearBackground, intoPicture } from '../parts';
import { type BestItem, bestItemOf, CardMission, type Floor, floorOf } from './floors';
import { FlopEffect } from './flopEffect';
import { BEST_GRID, type CardPrize } from './flopItem';

/**
 * The widget numbers under which the activity delivers each value or text. Changing one makes the
 * page read another value.
 */
const Own = {
  picture: 1,
  time: 2,
  money: 3,
  best: 4,
  floor: 5,
  nextFloor: 6,
  state: 7,
  description: 8,
  searching: 9,
  found: 10,
  finished: 11,
} as const;
const GameButton = { start: 1, enterNext: 2, select: 3 } as const;
/** The state in which the player chooses the grand prize; in all others the cards are dealt. */
const CHOOSING = 0;
const HELP = 3103;
const STAIRS = { effect: 'event_eff_next', at: { x: 360, y: 530 }, time: 600 } as const;
/** The rates of the preview are hundredths of a percent. */
const CERTAIN = 10_000;

/** Floors of cards. Under one card of each lies the prize that the player chose, and the way up. */
export class NewActivityTitle_17 extends widget(activityView('title_17')) {
  private board!: FlopEffect;
  private bestItems: readonly BestItem[] = [];
  private floors = new Map<number, Floor>();
  /**
   * True until the first update after the page is shown. A game already under way is then laid out
   * as it stands, instead of being started again.
   */
  private isFirstDraw = true;
  private stairs?: UI3DScene;
  /** The grand prize that the player has just chosen, by its mission. */
  private readonly choices = new OwnChoices<'prize', number>();

  override initLogic() {
    const { m_panel, m_help, m_preview, m_card, m_button, m_money } = this.ui;
    this.board = new FlopEffect(m_panel);
    // The board knows positions only; what a tap means is decided here.
    this.board.onGradCb = (position, info) => this._onFlop(position, info);
    this.stairs = undefined;
    this.click(m_help, () => showHelpDialog(HELP));
    this.click(m_preview, this.showPrizes);
    this.click(m_money, () => this.onItemClick(this.moneyId));
    this.clickSilently(m_card, this.onBestCard);
    // Uses the choice on its way too, so a player who has just saved can deal at once. With no
    // choice at all the button opens the dialog.
    this.clickSilently(m_button, () => (this.wanted ? this.press(GameButton.start) : this.chooseBest()));
    this.listen(ResWidgetParamsChangeMsg, this.onFlipResult);
  }

  override onDisplay() {
    this.isFirstDraw = true;
    clearBackground();
  }

  override onResize() {
    this.fillPage();
  }

  /**
   * The board and the stairs effect are stopped by hand when the page goes.
   */
  override onRemove() {
    super.onRemove();
    this.board.stop();
    this.stairs?.clearEffect();
  }

  draw() {
    const { m_bg, m_time, m_desc } = this.ui;
    this.walk({
      [Own.picture]: intoPicture(m_bg),
      [Own.time]: this.into(m_time),
      [Own.description]: this.into(m_desc),
    });
    // The balance has a drawing step of its own, so new tokens show without the whole page being
    // drawn again.
    drawByMeans(this.ui.m_money, () => this.drawMoney());
    // Prizes and floors must be rebuilt before the update, which looks up the present floor and
    // grand prize in them.
    this.bestItems = this.missionsOf(CardMission.bestItem).map(bestItemOf);
    this.floors = new Map(
      this.missionsOf(CardMission.floor)
        .map(floorOf)
        .map(floor => [floor.number, floor]),
    );
    this._update();
  }

  private drawMoney(): void {
    const { m_money_icon, m_money_num } = this.ui;
    if (!this.moneyId) return;
    m_money_icon.url = itemIconUrl(this.moneyId);
    m_money_num.text = shortNumberByUnit(inBag(this.moneyId));
  }

  private value(ctrlIndex: number): number {
    return numberAt(this.widgets, ctrlIndex, 1);
  }
  private get moneyId(): number {
    return GetNumArray(textAt(this.widgets, Own.money))[1];
  }
  private get floor(): Floor | undefined {
    return this.floors.get(this.value(Own.floor));
  }
  /**
   * The grand prize as the server knows it; undefined while none is chosen.
   */
  private get best(): BestItem | undefined {
    return this.bestItems.find(({ index }) => index === this.value(Own.best));
  }
  /** What he asks next reaches the server after his choice. */
  private get wanted(): BestItem | undefined {
    // The player's own choice goes first and the confirmed one is the fallback. If 2 has been sent
    // and the server still says 1, this gives prize 2.
    const chosen = this.choices.get('prize');
    return this.bestItems.find(({ index }) => index === chosen) ?? this.best;
  }
  private get isFlopping(): boolean {
    return this.value(Own.state) !== CHOOSING;
  }
  /**
   * A floor is the last when the next number is its own or belongs to no known floor. With floors
   * 1 to 3, both 3 and 4 as the next of floor 3 end the game.
   */
  private get isLast(): boolean {
    const next = this.value(Own.nextFloor);
    return next === this.value(Own.floor) || !this.floors.has(next);
  }

  private gameButton(ctrlIndex: number): ActButtonInfo | undefined {
    return this.missionsOf(CardMission.buttons)
      .map(mission => buttonAt(mission, ctrlIndex))
      .findLast(Boolean);
  }

  /**
   * The grand prize isn't among the floor's items, so its grid id is answered from the choice. An
   * unknown id gives undefined.
   */
  private prizeOf(gridId: number | undefined): CardPrize | undefined {
    return gridId === BEST_GRID ? this.best?.item : this.floor?.items.find(item => item.gridId === gridId);
  }

  /**
   * Undefined means that the card at this position has not been turned yet.
   */
  private _getFlopInfo(position: number): CardPrize | undefined {
    return this.prizeOf(this.floor?.flipped.get(position));
  }

  private _update(): void {
    const { floor, best, board, isFlopping } = this;
    const { m_title, m_card, m_button, m_desc2 } = this.ui;
    if (!floor) return;
    m_title.ubb = floor.title;
    if (best) showItem(m_card, best.item.itemModelId, best.item.num, ItemClick.none);
    else itemUInil(m_card);
    itemUIMask(m_card, best ? Overlay.none : Overlay.add);
    m_button.title = this.gameButton(GameButton.start)?.buttonInfo.text ?? '';
    m_button.visible = !isFlopping;
    m_desc2.visible = isFlopping;
    // Finding the grand prize is read from the turned cards, not from a value of its own, and then
    // picks the text for the way up or for the end.
    const isFound = [...floor.flipped.values()].includes(BEST_GRID);
    const afterwards = this.isLast ? Own.finished : Own.found;
    m_desc2.m_text.ubb = textAt(this.widgets, isFound ? afterwards : Own.searching);
    if (!isFlopping) {
      // Being back in the choosing state means that the next floor has arrived, so the block set
      // on the way up is lifted here.
      this.replyGuard.end();
      board.setCardsInfo(best?.item, floor.items);
    } else if (this.isFirstDraw) board.setFlopingInfo(position => this._getFlopInfo(position), this.isLast);
    else if (!board.isStartFlop()) board.start();
    this.isFirstDraw = false;
  }

  private _onFlop(position: number, info: CardPrize | undefined): void {
    // Taps are dropped while the board is moving or the next floor is awaited.
    if (this.board.isPlaying() || this.replyGuard.waits || !position) return;
    // During the game the prize comes from the turned cards, before it from what the board has
    // laid open.
    const prize = this.isFlopping ? this._getFlopInfo(position) : info;
    // The order matters: the grand prize leads up unless this is the last floor, where it falls
    // through to the next branch and shows its item like any other prize.
    if (this.isFlopping && prize?.gridId === BEST_GRID && !this.isLast)
      askFirst(this.board.hasFlop() && lang('forest_adventure4'), () => this.goUp());
    else if (prize) this.onItemClick(prize.itemModelId);
    else if (this.isFlopping) this.flip(position);
    else if (position === 1) this.chooseBest();
  }

  private flip(position: number): void {
    const { cost, button } = this.floor ?? {};
    if (!cost || !button) return;
    const key = [this.activityId, button.index, button.ctrlIndex] as const;
    // The floor's button is fixed before the cost is checked, so a question answered later still
    // turns a card of the floor it was asked on.
    takeUp(() => ({
      costs: [asCost(cost)],
      does: () => this.OnMisButtonClick(...key, true, -1, String(position)),
    }));
  }

  private onFlipResult(change: ResWidgetParamsChangeMsg): void {
    // The message is heard for all activities, so those of others are passed over.
    if (change.activityId !== this.activityId) return;
    // Each change holds a position and the grid id found there, and the board turns that card to
    // its prize.
    for (const [position, gridId] of changesOf(change, this.floor?.flipWidgetId).map(GetNumArray))
      this.board.onFlop(position, this.prizeOf(gridId), this.isLast);
  }

  private goUp(): void {
    // The player may answer the question after the page has gone.
    if (this.isDispose) return;
    // Until the next floor is there.
    this.replyGuard.begin();
    this.stairs ??= new UI3DScene(this.View!);
    this.stairs.loadEffectAtSprite(STAIRS.effect, this.ui.m_effectNode, { ...STAIRS.at });
    // It follows a tap, and is none: one on another button a moment ago must not hold it back.
    this.afterEffect(STAIRS.time, () => this.press(GameButton.enterNext, '', false));
  }

  /** Tells whether it went out. */
  private press(ctrlIndex: number, text = '', throttle = true): boolean {
    // Without a matching button nothing is sent and the result is false.
    const button = this.gameButton(ctrlIndex);
    return !!button && this.OnMisButtonClick(this.activityId, button.index, ctrlIndex, throttle, -1, text);
  }

  private onBestCard(): void {
    if (this.replyGuard.waits) return;
    if (this.isFlopping && this.best) this.onItemClick(this.best.item.itemModelId);
    else this.chooseBest();
  }

  private chooseBest(): void {
    const callback = ({ index }: BestItem) => {
      // The choice is remembered only if the request went out. Otherwise the page would go on with
      // a prize of which the server never hears.
      if (this.press(GameButton.select, String(index))) this.choices.note(['prize', index]);
    };
    this.playBtnSound();
    // The dialog opens on the wanted prize, not the confirmed one, so reopening it on a slow line
    // keeps the last choice ticked.
    openDialog(DialogWindowType.ActItemSelDlg, [this.value(Own.floor), this.wanted, this.bestItems], {
      isModal: true,
      callback,
    });
  }

  /** Each item of the floor, with its share of the cards. */
  private showPrizes(): void {
    // The grand prize lies under one card, so it counts once among the floor's cards.
    const prizes = [...(this.best ? [this.best.item] : []), ...(this.floor?.items ?? [])];
    // Cards with the same item share a row and their chances add up: 5 of 25 cards give 10000 * 5
    // / 25 = 2000, which is 20 percent.
    const rows = [...groupBy(prizes, prize => prize.itemModelId)].map(([id, cards]) => [
      RewardType.item,
      id,
      cards[0].num,
      (CERTAIN * cards.length) / prizes.length,
    ]);
    openDialog(DialogWindowType.ActItemPreviewDlg, [rows], { isModal: true });
  }
}
