/*
 * Plays the results of a draw in turn: each card gets a build-up, then its cell opens in the grid,
 * and a tap or a countdown leads to the next. `fill` starts the run, `playEffect` hands over to
 * `startPlayFun` through delayed calls, and `goOn` moves `startPlayIndex` forward. At the last
 * card `checkCostStatus` picks the closing buttons; skipping or going back reaches the same end
 * through `revealAll`. The delayed calls stay on the clock until they fire, so `stopShow` has to
 * run before new results come or the window goes.
 */
import { ResPath } from '../../../../core/resPath';
import { SDKOperate } from '../../../../core/shell/sdkOperate';
import { tutorial } from '../../../../core/tutorial';
import { JiTanCostProtoManager, q_lucky_cost } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { getAutoDecpRewards } from '../../../../data/gods/gainedGods';
import { services } from '../../../../framework/services';
import { clock } from '../../../../platform/clock';
import type { Component } from '../../../../platform/kit/component';
import { report } from '../../../../platform/report';
import { stopTweens, tween } from '../../../../platform/tween';
import { TYPE_ONE } from '../../../common/draws/drawPrices';
import type { DrawSettings } from '../../../common/draws/drawResult';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { show } from '../../../framework/icons/parts';
import { layout } from '../../../framework/layout';
import type { Renewal } from '../../../framework/showing';
import { adaptScreenWH } from '../../../framework/utils/placing';
import { PageJiTan2 } from '../../../packages/PageJiTan2';
import type { ViewOf } from '../tabs/drawButtons';
import { Phase, ResultButtons } from './resultButtons';
import { drawCell, ResultPanels } from './resultPanels';
import { ResultStage } from './resultStage';
import { bestOf, isGod, isItem, type Result } from './results';

const View = layout(PageJiTan2, 'SummonResult', {
  picture: 'm_bottomBg',
  scene: 'm_scene',
  grid: 'm_Items',
  buy: 'm_buyBtn',
  sure: 'm_sureBtn',
  keep: 'm_keepBtn',
  goOn: 'm_goonBtn',
  skip: 'm_skipBtn',
  white: 'm_whiteAlpha',
  flash: 'm_t0',
});

/** Milliseconds after the build-up of a card. */
const Beat = { light: 100, flash: 300, card: 500 } as const;
const CELL_FADE = 60;
const CELL_POP = 30;
/**
 * Milliseconds from the opening of a card to its buttons. That is longer than the fade and the two
 * pops together, 60 + 30 + 30 = 120, so the card has normally come to rest and set its phase by
 * then.
 */
const BUTTONS_DELAY = 350;
const BUY_LOCK = 1200;
/** Seconds until the next card, and the next batch, come by themselves. */
const Patience = { card: 3, batch: 5 } as const;
const FLASH_MARGIN = 200;
const GUIDE_CLOSED = 100019;

const config = JiTanCostProtoManager.Instance;

/** Reveals what a draw has brought, card by card. Its opening's `others` are `DrawSettings`. */
export class DrawResultDlg extends dialog(View) {
  /**
   * Holds 'closes' only from a purchase until the next results, since `buyAgain` sets it and
   * `fill` puts it back.
   */
  override renewal: Renewal = 'goesOn';
  private stage!: ResultStage;
  private panels!: ResultPanels;
  private buttons!: ResultButtons;
  private m_rollItems: readonly Result[] = [];
  private settings: DrawSettings = { type: 0, count: 0 };
  /** The card that is being revealed. */
  private startPlayIndex = 0;
  /**
   * Index of the cell whose details are shown, or -1 for none. `select` ignores a request for this
   * index, so it must be reset to force a redraw.
   */
  private selected = -1;
  /**
   * Clock time before which `buyAgain` doesn't call `buyClick` again.
   */
  private buyLockEnd = 0;

  override initLogic() {
    const { ui } = this;
    const view = this.View as ViewOf<'SummonResult'>;
    this.stage = new ResultStage(view);
    this.buttons = new ResultButtons(view);
    // Opening a skill stops the countdown, so the window doesn't move on while the player reads.
    this.panels = new ResultPanels(view, () => this.buttons.stopCountdown());
    ui.picture.url = `${ResPath.UIPath}zh_result_bg.jpg`;
    adaptScreenWH(view, ui.picture);
    adaptScreenWH(view, ui.white, FLASH_MARGIN);
    ui.grid.scrollPane.touch = false;
    // The frame of the selected cell is larger than the cell.
    ui.grid.clip = false;
    ui.grid.rows<Result>((result, cell, index) => this.renderListItem(result, cell, index));
    this.click(ui.buy, this.buyAgain);
    this.click(ui.sure, this.finish);
    this.click(ui.keep, this.finish);
    this.click(ui.goOn, this.goOn);
    this.click(ui.skip, this.onSkipBtnHandler);
    onTap(ui.scene, () => this.onSkipBtnHandler());
    // Whether a draw is free is worked out from the altar's data, so the price is drawn anew when
    // these change.
    this.listen(services.data.onChangeJiTan, () => this.showPrice());
  }

  override fill(results: readonly Result[]) {
    this.renewal = 'goesOn';
    this.stopShow();
    this.m_rollItems = results;
    // Without settings the draw counts as a simulated last batch: it ends in the phase done and
    // shows no price.
    this.settings = (this.dataVO?.others as DrawSettings | null) ?? {
      type: 0,
      count: 0,
      simulate: true,
      lastcount: true,
    };
    this.startFun();
  }

  /** The back button keeps quiet about nothing that came of the draw: it first turns the cards that are still hidden. */
  override goBack() {
    // The pause between two cards counts as revealing too, so going back there opens the rest
    // instead of closing the window.
    if (this.buttons.isRevealing) this.revealAll();
    else this.finish();
  }

  override onResize() {
    // The hero is as high as the stage lets him, and the results lie at his feet.
    this.fillScreen();
  }

  override onRemove() {
    this.stopShow();
    // This leaves the lights of the grid standing, which is why they are cleared by a call of
    // their own.
    this.clearCard();
    this.stage.clearGridLights();
    const altar = services.data.JiTanData;
    // The flag is set back before the handler is called, so one request leads to one call.
    if (altar.isNeedScore !== 1) return;
    altar.isNeedScore = 0;
    SDKOperate.scoreHandle();
  }

  private get cells(): readonly Component[] {
    return this.m_rollItems.map((_, index) => this.ui.grid.rowOf(index)!);
  }

  /**
   * True for an empty batch as well, since 0 >= -1, so it goes to its closing buttons instead of
   * waiting for a next card. In a batch of ten it becomes true at index 9.
   */
  private get isAtLastCard(): boolean {
    return this.startPlayIndex >= this.m_rollItems.length - 1;
  }

  private get isDragonDraw(): boolean {
    return config.isDragonDraw(this.settings.type);
  }

  // one card after the other

  private startFun() {
    // With `skipAll` only the best card gets a build-up; `showCard` then opens all the others
    // together with it.
    this.startPlayIndex = this.settings.skipAll ? bestOf(this.m_rollItems) : 0;
    this.allowSkip(true);
    this.ui.grid.items = this.m_rollItems;
    this.playEffect();
    this.showPrice();
  }

  /**
   * A cell starts transparent and untouchable until `startPlayFun` or `revealAll` opens it. The
   * pivot in the middle lets the pop in `showCard` grow evenly to all sides.
   */
  private renderListItem(result: Result, cell: Component, index: number) {
    drawCell(cell, result);
    cell.name = `result${index}`;
    cell.setPivot(0.5, 0.5);
    cell.setScale(1);
    cell.alpha = 0;
    cell.touchable = false;
    // Tapping a card ends the countdown, so the player can look at it for as long as he likes. The
    // background has to be set again, because it may belong to another card.
    onTap(cell, () => {
      this.buttons.stopCountdown();
      this.select(index, true);
    });
  }

  private playEffect() {
    const result = this.m_rollItems[this.startPlayIndex];
    this.setButtomStatus(false);
    this.buttons.enter(Phase.revealing);
    this.stage.clearGridLights();
    this.clearCard();
    // A result of another kind gets no build-up but still takes its turn, so the rest of the batch
    // is reached.
    if (!result || !(isGod(result) || isItem(result))) {
      report.error(`result ${this.startPlayIndex} of a draw is neither a god nor an item`);
      this.startPlayFun();
      return;
    }
    this.ui.grid.visible = false;
    // The build-up starts here and its length comes back. With the usual 1620 ms the light follows
    // at 1720, the flash at 1920 and the card just after 2120.
    const wait = this.stage.announce(this.m_rollItems, this.startPlayIndex, this.isDragonDraw);
    this.later(wait + Beat.light, () => this.stage.setBgEff(result, this.isDragonDraw));
    this.later(wait + Beat.flash, () => this.ui.flash.play());
    this.later(wait + Beat.card, () => this.nextFrame(this.startPlayFun));
  }

  private startPlayFun() {
    const cell = this.cells[this.startPlayIndex];
    this.setButtomStatus(true);
    if (this.isAtLastCard) this.allowSkip(false);
    if (!cell) {
      this.checkCostStatus();
      return;
    }
    cell.touchable = true;
    cell.alpha = 0.8;
    tween(cell, { alpha: 1 }, CELL_FADE, { complete: () => this.showCard(cell) });
  }

  private showCard(cell: Component) {
    if (this.settings.skipAll) {
      this.revealAll();
      return;
    }
    this.ui.grid.visible = true;
    this.select(this.startPlayIndex, false);
    const scale = (size: number, complete: () => void) =>
      tween(cell, { scaleX: size, scaleY: size }, CELL_POP, { complete });
    scale(1.1, () => scale(1, () => this.restAtCard()));
  }

  /**
   * Runs when the pop has ended. `showButtons` reads the phase when it fires, so the phase between
   * has to be set by then for the countdown to start.
   */
  private restAtCard() {
    this.nextFrame(this.showGodEffect);
    if (this.isAtLastCard) {
      this.checkCostStatus();
      return;
    }
    this.buttons.enter(Phase.between);
    // Replaces the timer set in `startPlayFun`, so the 350 ms count from the moment the card
    // rests.
    this.setButtomStatus(true);
    this.allowSkip(true);
  }

  /**
   * Called by a tap or by the countdown. Its button shows only in the phase between, which the
   * last card doesn't enter, so the index stays inside the batch. `playEffect` hides the button at
   * once and thereby ends the countdown.
   */
  private goOn() {
    this.allowSkip(false);
    this.startPlayIndex++;
    this.playEffect();
  }

  private allowSkip(isAllowed: boolean) {
    this.ui.skip.visible = isAllowed && !services.isGuiding();
  }

  /**
   * Taps on the scene come here too, so the visibility of the button serves as the test whether
   * skipping is allowed; during a guide it isn't.
   */
  private onSkipBtnHandler() {
    if (this.ui.skip.visible) this.revealAll();
  }

  private revealAll() {
    // Has to come first: tweens and delayed calls still under way would otherwise change the cells
    // and the phase after they have been set here.
    this.stopShow();
    for (const cell of this.cells) {
      cell.touchable = true;
      cell.alpha = 1;
      cell.setScale(1);
    }
    // `showGodEffect` lights cells only up to this index, so it must stand on the last card before
    // that call.
    this.startPlayIndex = this.m_rollItems.length - 1;
    this.allowSkip(false);
    this.setButtomStatus(false);
    this.ui.grid.visible = true;
    // The best card may be the one already selected, and `select` would then return early without
    // drawing its light and details.
    this.selected = -1;
    this.stage.clearReveal();
    this.select(bestOf(this.m_rollItems), true);
    this.showGodEffect();
    this.nextFrame(() => {
      this.checkCostStatus();
      this.showButtons();
    });
  }

  /**
   * Halts everything under way but leaves the cells as they stand; `revealAll` sets their final
   * look itself. The countdown belongs to `ResultButtons` on the clock, so clearing this dialog's
   * calls doesn't reach it.
   */
  private stopShow() {
    clock.clearAll(this);
    this.buttons.stopCountdown();
    this.ui.flash.stop();
    // A flash stopped halfway could otherwise leave the screen white.
    this.ui.white.alpha = 0;
    for (const cell of this.ui.grid.children) stopTweens(cell);
  }

  // what is shown of a card

  /** A card that has just turned has its light already. */
  private select(index: number, needsLight: boolean) {
    const result = this.m_rollItems[index];
    if (index === this.selected || !result) return;
    this.selected = index;
    for (const [i, cell] of this.cells.entries()) show(cell, i === index, 'm_sel_frame');
    this.stage.clearGod();
    if (needsLight) this.stage.setBgEff(result, this.isDragonDraw);
    if (isGod(result)) {
      this.stage.showGod(result.id);
      this.panels.ShowGodInfo(result);
    } else if (isItem(result)) {
      // Only a draw that isn't simulated lists the extras of its cost row; the panel multiplies
      // them by the number of results.
      const extras = this.settings.simulate ? '' : q_lucky_cost.find(this.settings.type)?.q_getitem;
      this.panels.setTargetItemData(result, extras, this.m_rollItems.length);
    }
  }

  private clearCard() {
    this.selected = -1;
    this.stage.clear();
    this.panels.clear();
  }

  private showGodEffect() {
    // Only cards that have had their turn may shine: at index 2 the slice holds the first three.
    // It starts at 0, so its indexes still match the cells.
    this.stage.showGodEffect(this.m_rollItems.slice(0, this.startPlayIndex + 1), this.cells);
  }

  // the buttons

  private setButtomStatus(areShown: boolean) {
    // Dropping the waiting call first keeps at most one pending, and an earlier request can't
    // bring back buttons that are now hidden.
    clock.clear(this, this.showButtons);
    if (areShown) this.later(BUTTONS_DELAY, this.showButtons);
    else this.buttons.show(false);
  }

  private showButtons() {
    const { buttons } = this;
    // This also ends a running countdown, so the ones below begin with their full time. In the
    // phases again and done nothing happens by itself.
    buttons.show(true);
    if (buttons.phase === Phase.between) buttons.countDown(Patience.card, () => this.goOn());
    if (buttons.phase === Phase.more) buttons.countDown(Patience.batch, () => this.finish());
  }

  /** All cards lie open. */
  private checkCostStatus() {
    const { count, simulate, lastcount, onRevealed } = this.settings;
    // A simulated batch of ten that isn't the last leads to more, while the last one or a single
    // draw leads to done. Other draws offer a repeat if their count is above 0.
    if (simulate) this.buttons.enter(lastcount || count <= TYPE_ONE ? Phase.done : Phase.more);
    else this.buttons.enter(count > 0 ? Phase.again : Phase.done);
    // A slow frame may have brought the buttons before the card had come to rest.
    if (!clock.has(this, this.showButtons)) this.showButtons();
    this.showPrice();
    onRevealed?.();
  }

  private showPrice() {
    if (!this.settings.simulate) this.buttons._setSummonNum(this.settings);
  }

  private buyAgain() {
    const { limitReq } = this.settings;
    // Should the answer get lost, old results with the same offer would look as if nothing had been bought.
    this.renewal = 'closes';
    if (limitReq) this.callback?.(...(limitReq as never[]));
    else if (clock.now >= this.buyLockEnd) {
      // Counted from the accepted tap: after one at 5000, taps before 6200 send nothing.
      this.buyLockEnd = clock.now + BUY_LOCK;
      this.buyClick();
    }
  }

  /** Whoever has drawn knows what as many more cost, and asks for it. */
  private buyClick() {
    this.callback?.(this.settings.type as never);
  }

  /**
   * Reached from the closing buttons, from the countdown of a batch and from `goBack` once all
   * cards lie open.
   */
  private finish() {
    const { type } = this.settings;
    this.onHideSelf();
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_CLOSED);
    if (config.isGodDraw(type)) getAutoDecpRewards();
  }
}
