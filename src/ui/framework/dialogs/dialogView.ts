import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import type { DialogType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { Component } from '../../../platform/kit/component';
import { Loader } from '../../../platform/kit/loader';
import { Window } from '../../../platform/kit/window';
import { Shape } from '../../../platform/leaves';
import { guarded } from '../../../platform/report';
import { GetAnimationBG } from '../backgrounds/getAnimationBG';
import type { UIWndBase } from '../dialog';
import type { DialogWindowVO } from '../dialogVo';
import { followMeans } from '../drawnByMeans';
import { uncover } from '../guardTaps';
import { scrollToStart } from '../keptPlaces';
import { neighbours } from '../neighbours';
import type { Renewal } from '../showing';
import { centreOnScreen } from '../utils/placing';
import type { Subjects } from './subjects';

/** How dark the shade behind a dialog is. What lies behind it takes no taps, so it never looks as if it did. */
const shade = { usual: 0.8, lucent: 0.6 };

/** One shown dialog: its window, with the dimmed background, and what opened it. */
export class DialogView {
  readonly window: Window;
  /** Whether it waits for the player's answer. */
  isQuestion = false;
  openedAt = 0;
  private command: UIWndBase | undefined;
  private readonly cover = new Component();
  private readonly dimmed = this.cover.add(new Shape({ fill: '#05070c' }));
  private readonly picture = this.cover.add(new Loader());
  /** The rolling background places itself from the corner of the design area, not from the screen's. */
  private readonly rollingHolder = this.cover.add(new Component());
  private rolling: GetAnimationBG | undefined;
  private subjects: Subjects | undefined;

  constructor(
    readonly dialogType: DialogType,
    public dialogVo: DialogWindowVO,
    sortingOrder: number,
  ) {
    this.window = new Window(sortingOrder);
    this.window.add(this.cover);
    this.picture.showsMissing = false;
    this.picture.fit = 'cover';
  }

  /** The dialog type, under the name by which other screens ask for it. */
  get EUIWnd(): DialogType {
    return this.dialogType;
  }

  get isTop(): boolean {
    return this.dialogVo.sortingTop;
  }

  setDialog(command: UIWndBase): void {
    this.command = command;
    // As it comes onto the stage, it may already put something over its parts.
    this.place();
    this.window.add(command.View!);
    if (command.onTapBeside) this.cover.on('click', command.onTapBeside);
    this.window.show();
  }

  getDialog(): UIWndBase | undefined {
    return this.command;
  }

  /** Shows an opening: its background, its place, and the dialog filled with it. */
  display(vo: DialogWindowVO): void {
    this.dialogVo = vo;
    this.showBackground();
    this.resize();
    this.fill();
    this.openedAt = clock.now;
    this.isQuestion = this.renewal === 'closes';
  }

  private get renewal(): Renewal {
    const { renewal, callback } = this.command!;
    return renewal ?? (callback ? 'closes' : 'showsAnew');
  }

  private fill(): void {
    const { dialogVo: vo } = this;
    const command = this.command!;
    this.follow(neighbours.subjectsOf?.(vo.args, command.heroId));
    const fill = () => {
      command.performDisplay(vo);
      // A view that waits for a tap on itself could not be left otherwise.
      if (command.View)
        command.View.opaque = command.View.has('click') || (vo.isModal && !command.onTapBeside);
    };
    if (command.delayInitLogic) clock.frameOnce(1, this, fill);
    else fill();
  }

  /** What the player opened it with may change or go while it is open. */
  private follow(subjects?: Subjects): void {
    if (this.subjects?.areStacks) services.data.onChangeBagPack.remove(this, this.onBagChange);
    if (this.subjects?.areHeroes) services.data.onChangGod.remove(this, this.onHeroesChange);
    this.subjects = subjects;
    if (subjects?.areStacks) services.data.onChangeBagPack.add(this, this.onBagChange);
    if (subjects?.areHeroes) services.data.onChangGod.add(this, this.onHeroesChange);
  }

  private onHeroesChange(): void {
    clock.frameOnce(1, this, this.closeWithHeroes);
  }

  /** If the player has given the hero up here, the dialog hears the answer first. */
  private closeWithHeroes(): void {
    const { command, subjects } = this;
    if (!command || !subjects?.areHeroes || command.renewal === 'goesOn') return;
    if (subjects.haveHeroes && !command.hasGone()) return;
    if (orders.isPaying) orders.afterAnswers(() => this.closeWithHeroes());
    else command.closeBecause('its hero has gone');
  }

  private onBagChange(): void {
    const { command, dialogVo, subjects } = this;
    if (!subjects?.haveChanged || command?.renewal === 'goesOn') return;
    if (subjects.renew()) followMeans(() => command?.performDisplay(dialogVo));
    else if (this.isQuestion) command?.closeBecause('what it asks about has changed');
  }

  /** Whether there is nothing left of what it was opened for. */
  hasGone(): boolean {
    return this.subjects?.renew() === false || !!this.command?.hasGone();
  }

  /** Anything may have changed, also what a question from before `toldAt` is about. */
  showNews(toldAt: number): void {
    if (this.renewal !== 'closes') this.showAnew();
    else if (this.openedAt <= toldAt) {
      this.command!.closeBecause('the news may have changed what it asks about');
      uncover();
    }
  }

  /**
   * Fills the dialog with its opening once more, from the player's data as they are now, or closes it if that has gone. It
   * stays in its place, though it may have grown there.
   */
  showAnew(): void {
    const { command } = this;
    if (command?.asksHowMany) guarded('asking anew how many', () => followMeans(() => command.refresh()));
    if (this.renewal === 'showsAnew')
      guarded(`showing dialog ${this.dialogType} anew`, () => this.fillAnew());
  }

  private fillAnew(): void {
    const { dialogVo, subjects, command, window } = this;
    const fill = () => {
      // The dialog may show another opening by now, here or in a window of its own.
      if (this.dialogVo !== dialogVo || command?.View?.parent !== window) return;
      if (this.hasGone()) command.closeBecause('what it was opened for has gone');
      else command.renew(() => this.fill());
    };
    subjects?.askForDetails(fill);
    fill();
  }

  /** The next opening begins at the start of each list. Rows that come into view on the way there are still true now. */
  leaveLists(): void {
    const view = this.command?.View;
    if (view) guarded(`the lists of dialog ${this.dialogType}`, () => scrollToStart(view));
  }

  /** Takes the dialog off the screen; its object stays for the next opening. */
  removeDialogView(): void {
    clock.clearAll(this);
    this.follow();
    const view = this.command?.View;
    if (view?.parent === this.window) {
      view.removeSelf();
      this.leaveLists();
    }
    this.rolling?.removeAniBg();
    this.window.hide();
    this.window.dispose();
  }

  resize(): void {
    const { UIPosX, UIPosY, WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    for (const node of [this.cover, this.picture]) node.setSize(WINDOW_WIDTH, WINDOW_HIGHT);
    this.cover.setPosition(-UIPosX, -UIPosY);
    this.rollingHolder.setPosition(UIPosX, UIPosY);
    // Its soft edge lies outside of the screen.
    this.dimmed.setSize(WINDOW_WIDTH + 4, WINDOW_HIGHT + 4);
    this.dimmed.setPosition(-2, -2);
    if (!this.command?.View) return;
    this.place();
    this.command.onResize();
  }

  private place(): void {
    const view = this.command!.View!;
    const { realXY, offSetXY } = this.dialogVo;
    if (realXY) view.setPosition(realXY.x, realXY.y);
    else centreOnScreen(view, offSetXY?.x, offSetXY?.y);
  }

  private showBackground(): void {
    const { bgType, bgAlpha, lucency, isNotMask, isFullScreen, hasD3effect, aniBgNum } = this.dialogVo;
    // What is dimmed takes no taps, whether the dialog is modal or not.
    this.cover.visible = !isNotMask && isFullScreen;
    this.dimmed.alpha = lucency ? shade.lucent : shade.usual;
    this.picture.url = bgAlpha > 0 ? (ResPath.DialogBG[bgType] ?? '') : '';
    this.picture.alpha = bgAlpha;
    this.roll(aniBgNum);
    const effects = DisplayLayerManager.Instance.layer_UI3DEffect;
    if (hasD3effect && effects.sortingOrder <= this.window.sortingOrder) {
      effects.sortingOrder = this.window.sortingOrder + 1;
    }
  }

  /** Tiles that roll behind the dialog; -1 for none. */
  private roll(number: number): void {
    if (number >= 0 && !this.rolling) {
      this.rolling = new GetAnimationBG();
      this.rollingHolder.add(this.rolling.getAnimationBg());
    }
    this.rolling?.showAniBg(number >= 0, Math.max(number, 0));
  }
}
