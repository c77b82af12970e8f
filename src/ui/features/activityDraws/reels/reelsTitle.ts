/*
 * Runs a draw activity with five reels, from the choice of a grand prize to the window with the
 * winnings. `draw` reads the widgets and fills the reels. A press on a draw button pays through
 * `offerOf` and `pay`, and the answer arrives as a pushed widget change, or is picked up by the
 * next `draw`. Both ways lead to `spin`, which locks the page, rolls the reels and then tells the
 * prizes. Closing that window leads to `backToIdle`, which unlocks the buttons and sets the reels
 * idling again.
 */
import { OwnChoices } from '../../../../core/orders/ownChoices';
import { CutName } from '../../../../core/playerName';
import { playSound, SoundType } from '../../../../core/soundType';
import { inBag, itemIconUrl } from '../../../../data/config/itemProtoManager';
import { RewardType } from '../../../../data/nodes/activities/activityKinds';
import { getDynamicText } from '../../../../data/nodes/activities/activityRecords';
import { getButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { buttonAt, numberAt, paramsAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { GetNumArray, toNumber, warpWords } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import { ResWidgetParamsChangeMsg, type WidgetInfo } from '../../../../protocol/activities';
import { GodPictorialInfo } from '../../../../protocol/godRecords';
import { drawButton } from '../../../common/activities/activityUtils';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { NewActivityCom, widget } from '../../../common/activities/newActivityCom';
import { showHero } from '../../../common/activities/rewardIcons';
import { offerOfDraw, type Prices } from '../../../common/draws/drawPrices';
import { drawByMeans } from '../../../framework/drawnByMeans';
import { setTap } from '../../../framework/icons/clicks';
import { godItemUInil } from '../../../framework/icons/heroIcon';
import { itemUInil, showItem } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { type Offer, takeUp } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { openActOptionalGift2 } from '../../../framework/utils/uiOpeners';
import { changesOf, clearBackground, intoPicture, showCost, showRewardWindow, winOf } from '../parts';
import { ReelEffects } from './reelEffects';
import {
  drawnItems,
  MIDDLE,
  REELS,
  type ReelEntry,
  reelEntry,
  spinFor,
  withGod,
  withReward,
} from './reelEntries';
import { ReelSet } from './reelSet';
import { ReelsExtension, reelPrices } from './reelsExtension';

/**
 * Control indices of the activity's own widgets. The five reels take 5 to 9, counted up from
 * `firstReel`, so nothing else may use those numbers.
 */
const Own = {
  picture: 0,
  token: 1,
  time: 2,
  firstReel: 5,
  chosen: 10,
  rates: 11,
  chosenRate: 12,
  wins: 13,
  gods: 15,
  precious: 16,
  rewards: 17,
  description: 18,
} as const;
/** The ids of the widgets whose changes tell of somebody's win, and of the player's draw. */
const Pushed = { win: 13, result: 14 } as const;
const Mission = { change: 2022, draw: 2023 } as const;
const CHANGE_CONTROL = 1;
/** Of a mission that draws: the widget that says how many, and its button. */
const DRAW_KIND = 1;
const DRAW_CONTROL = 2;
/**
 * Strings, because they are compared with the text of a widget.
 */
const DrawKind = { one: '1', ten: '2' } as const;
/**
 * Used where a god comes without a star count, such as the one already chosen, of whom just the
 * model id is known.
 */
const CHOSEN_STARS = 5;
const REWARDS_DELAY = 300;

/** Five reels that spin to the prizes of a draw, among them one that the player has chosen. */
export class NewActivityTitle_12 extends widget(activityView('title_12')) {
  /**
   * Shared state: `draw` and `drawOneButton` fill it, while `offerOf`, `setUpReels`, `showRates`
   * and `change` read it.
   */
  private readonly m_extend_1 = new ReelsExtension();
  /** The grand prize that the player has just chosen. */
  private readonly choices = new OwnChoices<'prize', number>();
  private reels!: ReelSet;
  private effects!: ReelEffects;
  /**
   * The reels as they look at rest. `spinFor` appends the jackpot and the drawn prizes to copies,
   * so these lists can be shown again after a draw.
   */
  private showLists: ReelEntry[][] = [];
  /** The model of a god, or with the extension the index of a reward; 0 for none. */
  private chosen = 0;
  /** What stands before and after a winner's name. */
  private rewardText: readonly string[] = [];
  /** "name,item,count", the newest first. */
  private wins: readonly string[] = [];
  /**
   * Prizes that no window has told yet. `showRewards` empties it, so a filled list means that a
   * window is still due.
   */
  private drawn: readonly ReelEntry[] = [];
  /**
   * False from the start of a spin until the window with its prizes is closed, which is longer
   * than the reels are spinning.
   */
  private isFinished = true;
  /**
   * Asks the next `draw` to build the reels anew; `setUpReels` clears it.
   */
  private isFirstOpen = true;

  override initLogic() {
    const { ui } = this;
    const lists = [ui.m_items_0, ui.m_items_1, ui.m_items_2, ui.m_items_3, ui.m_items_4];
    this.reels = new ReelSet(lists, (card, entry) => this.drawCard(card, entry));
    this.effects = new ReelEffects(ui);
    this.click(ui.m_check, this.showRates);
    this.click(ui.m_change, this.change);
    this.click(ui.m_costIcon0, () => this.onItemClick(numberAt(this.widgets, Own.token)));
    this.clickSilently(ui.m_one, () => this.press(DrawKind.one));
    this.clickSilently(ui.m_ten, () => this.press(DrawKind.ten));
    ui.m_getItems.rows<string>((win, row) => this.drawWin(win, row));
    this.listen(ResWidgetParamsChangeMsg, this.onChange);
  }

  override onDisplay() {
    this.isFirstOpen = true;
    // An empty `rewardText` lets the next `draw` read the list of wins from its widget again.
    this.rewardText = this.drawn = [];
    this.setFinished(true);
    this.setMask(false);
    clearBackground();
    this.ui.m_guide.visible = NewActivityCom.hasGuide;
    this.nextFrame(() => this.effects.open());
  }

  override onResize() {
    this.fillPage();
  }

  override onRemove() {
    super.onRemove();
    this.effects.clear();
    this.reels.stop();
    this.setMask(false);
    // Leaving in the middle of a spin stops the reels before they can report, so prizes still
    // waiting are told here.
    this.showRewards();
  }

  draw() {
    const { m_bg, m_time, m_desc, m_change } = this.ui;
    const extension = this.m_extend_1;
    this.walk({
      [Own.picture]: intoPicture(m_bg),
      [Own.time]: this.into(m_time),
      [Own.chosenRate]: () => {
        // Rebuilds the reels further down in this same `draw`, so that the middle one shows the
        // chosen prize.
        this.isFirstOpen = true;
      },
      [Own.wins]: ({ params: [template = '', ...wins] }) => {
        // The widget fills the list once per visit. From then on pushed changes add to it, and
        // reading the widget again would overwrite them.
        if (this.rewardText.length) return;
        // A template "a{0}b" becomes ["a", "b"], the texts before and after the name.
        this.rewardText = template.split('{0}');
        this.showWins(wins.toReversed());
      },
      [Own.rewards]: ({ params }) => extension.setRewards(params),
      [Own.description]: one => {
        extension.desc = getDynamicText(one.params);
        this.into(m_desc)(one);
      },
    });
    // Read after the walk and before `setUpReels`, which looks up this choice among the rewards
    // that the walk has just set.
    this.chosen = numberAt(this.widgets, Own.chosen, 1);
    if (this.isFirstOpen) this.setUpReels();
    // He had left before the answer, or it was lost.
    if (this.node.takeDraw(this.activityId, this.lastResult)) this.spin(drawnItems(this.lastResult));
    for (const mission of this.missionsOf(Mission.change))
      drawButton(m_change, buttonAt(mission, CHANGE_CONTROL)?.buttonInfo.text ?? '', this.isFinished, 'blue');
    drawByMeans(this.ui.m_one, () => this.drawMeans());
  }

  /** What the player holds, and what a draw takes of it. */
  private drawMeans(): void {
    const { m_num0, m_costIcon0 } = this.ui;
    this.walk({
      [Own.token]: ({ params }) => {
        m_num0.text = String(inBag(toNumber(params[0])));
        m_costIcon0.url = itemIconUrl(toNumber(params[0]));
      },
    });
    for (const { widgets } of this.missionsOf(Mission.draw)) {
      if (textAt(widgets, DRAW_KIND) === DrawKind.one) this.drawOneButton(widgets);
      else if (textAt(widgets, DRAW_KIND) === DrawKind.ten) this.drawTenButton(widgets);
    }
  }

  private setUpReels(): void {
    const { chosen, m_extend_1 } = this;
    const lists = Array.from({ length: REELS }, (_, k) =>
      paramsAt(this.widgets, Own.firstReel + k).map(reelEntry),
    );
    // With the extension the chosen item goes to the head, without it the chosen god. If nothing
    // is chosen, the head becomes an entry with the id 0, which `drawCard` shows as an empty slot.
    lists[MIDDLE] = m_extend_1.hasExtend1
      ? withReward(lists[MIDDLE], m_extend_1.getRewardByIndex(chosen))
      : withGod(lists[MIDDLE], chosen);
    this.isFirstOpen = false;
    this.showLists = lists;
    // During a draw the new lists are just kept; `backToIdle` shows them later.
    if (this.isFinished) this.reels.reset(lists);
  }

  private drawCard(card: Component, { kind, id, count, star }: ReelEntry): void {
    const isGod = kind === RewardType.hero;
    if (id && isGod) showHero(card, id, star || null);
    else if (id) showItem(card, id, count);
    else {
      // The id 0 marks the slot that the player fills: it is drawn empty, and a tap on it opens
      // the choice.
      if (isGod) godItemUInil(card);
      else itemUInil(card);
      itemUIMask(card, isGod ? Overlay.emptyHero : Overlay.add);
      setTap(card, () => this.change());
    }
  }

  private drawOneButton(widgets: readonly WidgetInfo[]): void {
    const { m_one } = this.ui;
    const extension = this.m_extend_1;
    // Must come before `offerOf`, which takes the free draws and the special item from the
    // extension.
    extension.setOneDraw(widgets);
    const isFree = extension.hasFreeCount > 0;
    m_one.m_c1.selectedIndex = Number(isFree);
    m_one.m_n12.text = titleOf(widgets);
    m_one.m_oneFreeTxt.text = isFree ? warpWords(extension.freeDesc, extension.hasFreeCount) : '';
    // Shows the first cost of the very offer that a press would take up, so label and payment
    // agree. Without a cost the icon is emptied.
    showCost(m_one.m_icon, m_one.m_oneValueTxt, this.offerOf(DrawKind.one).costs?.[0]);
  }

  private drawTenButton(widgets: readonly WidgetInfo[]): void {
    const { m_ten } = this.ui;
    m_ten.m_n14.text = titleOf(widgets);
    showCost(m_ten.m_icon, m_ten.m_tenValueTxt, this.offerOf(DrawKind.ten).costs?.[0]);
  }

  private showWins(wins: readonly string[]): void {
    this.wins = wins.filter(Boolean);
    // The player's own prize is no news before his reels have told it.
    if (!this.reels.isSpinning) this.ui.m_getItems.items = this.wins;
  }

  private drawWin(win: string, row: ActivityView<'ReelWin'>): void {
    const [before = '', after = ''] = this.rewardText;
    const { name, itemId, count } = winOf(win);
    row.m_txt.ubb = before + CutName(name) + after;
    row.m_icon.url = itemIconUrl(itemId);
    row.m_num.text = `×${count}`;
  }

  // a draw

  private press(kind: string): void {
    if (this.reels.isSpinning) return;
    // Without a grand prize chosen, the press opens the choice instead of drawing.
    if (this.wanted) takeUp(() => this.offerOf(kind));
    else this.change();
  }

  private offerOf(kind: string): Offer {
    const { activityId: id, m_extend_1: extension } = this;
    // The missions that draw are told apart by the text of their kind widget. If none fits, the
    // prices are empty and the index falls back to 0.
    const mission = this.missionsOf(Mission.draw).find(({ widgets }) => textAt(widgets, DRAW_KIND) === kind);
    const usual = reelPrices(mission?.widgets ?? []);
    const does = () => this.pay(mission?.index ?? 0);
    if (kind === DrawKind.ten) return offerOfDraw({ id, prices: usual, does });
    const { hasFreeCount: free, specialCost } = extension;
    // The special item replaces the usual prices altogether, and just for the single draw, since
    // ten draws have returned above.
    const prices: Prices = specialCost ? { first: specialCost } : usual;
    return offerOfDraw({ id, free, prices, does });
  }

  private pay(missionIndex: number): void {
    if (!this.node.GetActivityInfoByID(this.activityId)) return;
    // A draw is noted as begun only if the click on the mission's button went through. The result
    // known at this moment goes along with it.
    if (!this.OnMisButtonClick(this.activityId, missionIndex, DRAW_CONTROL)) return;
    this.node.beginDraw(this.activityId, this.lastResult);
  }

  private onChange(change: ResWidgetParamsChangeMsg): void {
    if (change.activityId !== this.activityId) return;
    for (const result of changesOf(change, Pushed.result)) {
      // The answer has arrived, so the draw is no longer open when `draw` next asks for one to
      // take.
      this.node.openDraws.delete(this.activityId);
      this.spin(drawnItems(result));
    }
    // Comes after `spin`, so that the reels already count as spinning and `showWins` holds the
    // list back. The pushed wins are reversed to put the newest first, ahead of those already
    // listed.
    this.showWins([...changesOf(change, Pushed.win).reverse(), ...this.wins]);
  }

  /**
   * Looks for the widget's id, not its control index. It is empty before the first result, and
   * `drawnItems` then gives no prizes.
   */
  private get lastResult(): string {
    return this.widgets.find(({ widgetId }) => widgetId === Pushed.result)?.params[0] ?? '';
  }

  private spin(drawn: readonly ReelEntry[]): void {
    if (!drawn.length) return;
    if (!this.isFinished) {
      this.addPrizes(drawn);
      return;
    }
    // Drops the rate, the fourth number, because a card needs just kind, id and count.
    const jackpot = this.rates.map(([kind, id, count]) => ({ kind, id, count }));
    this.drawn = drawn;
    this.setFinished(false);
    this.setMask(true);
    this.effects.clear();
    playSound(SoundType.LUCKY_CAT);
    // Of ten prizes, reel 0 gets numbers 0 and 5, reel 1 gets 1 and 6, and so on, each pair at the
    // end of its reel. The callback runs when the reporting reels stand.
    this.reels.spin(spinFor(this.showLists, jackpot, drawn), () => {
      this.effects.showPrizes(drawn, paramsAt(this.widgets, Own.precious).map(toNumber));
      // Shows the wins that `showWins` stored during the spin.
      this.ui.m_getItems.items = this.wins;
      this.later(REWARDS_DELAY, this.showRewards);
      this.setMask(false);
    });
  }

  /** On a slow line a second draw is paid before the first is shown: the reels pass over it, and its prizes are told. */
  private addPrizes(drawn: readonly ReelEntry[]): void {
    // An empty list means that the earlier prizes have already been shown, so the new ones get a
    // window at once. Otherwise they join those that wait for the window to come.
    const isTold = !this.drawn.length;
    this.drawn = [...this.drawn, ...drawn];
    if (isTold) this.showRewards();
  }

  private showRewards(): void {
    const { drawn } = this;
    // Emptied before the window opens, so that the delayed call and `onRemove` cannot tell the
    // same prizes twice.
    this.drawn = [];
    if (drawn.length)
      showRewardWindow(
        drawn.map(({ id, count }) => ({ itemModelId: id, num: count })),
        () => this.backToIdle(),
      );
  }

  private backToIdle(): void {
    // Runs when a reward window closes. The page stays locked while further prizes wait, and
    // nothing is touched once the page has left the stage.
    if (!this.View?.isOnStage || this.drawn.length) return;
    this.setFinished(true);
    this.effects.clear();
    // The last two reels may still be turning, and `reset` does nothing while any reel spins, so
    // they are stopped first.
    this.reels.stop();
    this.reels.reset(this.showLists);
  }

  /**
   * Locks or frees the buttons for the whole draw. The mask is a separate, shorter lock on the
   * entire view that ends when the reels report.
   */
  private setFinished(isFinished: boolean): void {
    const { m_one, m_ten, m_change, m_time, m_desc } = this.ui;
    this.isFinished = isFinished;
    for (const button of [m_one, m_ten, m_change]) button.touchable = isFinished;
    m_change.m_c1.selectedPage = isFinished ? 'blue' : 'off';
    m_time.visible = m_desc.visible = isFinished;
  }

  private setMask(isUp: boolean): void {
    this.View!.touchable = !isUp;
  }

  // the grand prize

  /** What he asks next reaches the server after his choice. */
  private get wanted(): number {
    // A choice just sent counts at once, before the server's widgets confirm it in `chosen`.
    return this.choices.get('prize') ?? this.chosen;
  }

  /** Kind, id, count, and the rate in hundredths of a percent. */
  private get rates(): number[][] {
    return paramsAt(this.widgets, Own.rates).map(GetNumArray);
  }

  private showRates(): void {
    if (this.reels.isSpinning) return;
    const { chosen, m_extend_1 } = this;
    const rate = numberAt(this.widgets, Own.chosenRate);
    const item = m_extend_1.getRewardByIndex(chosen)?.item;
    // Builds a row in the same form as those of `rates`. With the extension it stays empty if no
    // reward has the chosen index.
    const special = m_extend_1.hasExtend1
      ? item && [RewardType.item, item.itemModelId, Number(item.num), rate]
      : [RewardType.hero, chosen, 1, rate];
    // The chosen prize leads the list; with nothing chosen the general rates stand alone.
    const prizes = chosen && special ? [special, ...this.rates] : this.rates;
    openDialog(DialogWindowType.ActItemPreviewDlg, [prizes], { isModal: true });
  }

  private change(): void {
    const { activityId, wanted } = this;
    const { hasExtend1, rewards } = this.m_extend_1;
    // If there are several missions for the change, the last one is used, and 0 if there is none.
    const missionIndex = this.missionsOf(Mission.change).at(-1)?.index ?? 0;
    // Sends the choice as text and notes it, so that `wanted` knows it right away. The number is a
    // reward's index with the extension and a god's model id without it.
    const send = (choice: number) => {
      this.node.ReqMissionDo(activityId, missionIndex, CHANGE_CONTROL, -1, String(choice));
      this.choices.note(['prize', choice]);
    };
    if (hasExtend1) {
      // With no rewards to offer, the press has no effect.
      if (rewards.length) openActOptionalGift2(1, rewards, (_count, [reward]) => send(reward.index ?? 0));
      return;
    }
    const recordOf = (modelId: number, starCnt = CHOSEN_STARS) =>
      new GodPictorialInfo({ modelId, starCnt, level: 1 });
    const gods = paramsAt(this.widgets, Own.gods)
      .map(reelEntry)
      .map(({ id, star }) => recordOf(id, star));
    // The order matches `GodChoiceArgs`: the current pick or null, the candidates, then the
    // activity whose countdown the dialog shows.
    openDialog(DialogWindowType.ActGodSelDlg, [wanted ? recordOf(wanted) : null, gods, activityId], {
      isModal: true,
      callback: (god: GodPictorialInfo) => send(god.modelId),
    });
  }
}

/**
 * The title of a draw button is the first part of its button info. Methods of the class above can
 * use this constant because they run after the module has loaded.
 */
const titleOf = (widgets: readonly WidgetInfo[]) => getButtonInfo(paramsAt(widgets, DRAW_CONTROL))[0];
