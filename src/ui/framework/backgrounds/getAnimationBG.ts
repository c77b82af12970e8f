/*
 * Covers the screen with a grid of square picture tiles under two shades and moves the grid a
 * little at a time, so that the pattern seems to roll on for ever. `getAnimationBg` has to come
 * first, as it makes the root that the other methods work on; without one `showAniBg` does
 * nothing. Showing sets the picture number, lays out the grid, fades the root in and then starts
 * the drift, while hiding stops the timers and the fade.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import { Component } from '../../../platform/kit/component';
import { Loader } from '../../../platform/kit/loader';
import { stopTweens, tween } from '../../../platform/tween';
import { isLeftAlone } from '../showing';

/** The tiles by number. Those above 0 are small. */
const pictures: Readonly<Record<number, () => string>> = {
  // Functions, so that the folder is read from `ResPath` at each layout and not once when the
  // module loads.
  [-2]: () => `${ResPath.twelveStarUI}shier_bg4.jpg`,
  [-1]: () => `${ResPath.twelveStarUI}shier_bg.jpg`,
  0: () => `${ResPath.UIPath}bg002.jpg`,
  1: () => `${ResPath.UIPath}zhengzhan_dilv.jpg`,
  2: () => `${ResPath.UIPath}zhengzhan_dilan.jpg`,
  3: () => `${ResPath.UIPath}zhengzhan_dizi.jpg`,
  4: () => `${ResPath.UIPath}zhengzhan_dicheng.jpg`,
  5: () => `${ResPath.UIPath}zhengzhan_dihong.jpg`,
};
const fadeTime = 1000;
const driftAfter = 300;

/** A background of tiles that drifts up and to the right without an end. */
export class GetAnimationBG {
  private tile = 400;
  private number = 0;
  private root: Component | undefined;
  private readonly tiles = new Component();
  private readonly shades = [new Loader(), new Loader()] as const;
  private readonly spare: Loader[] = [];

  /** Holds the background, hidden and free of any parent. */
  getAnimationBg(width = 720, height = 1280): Component {
    const root = this.root ?? this.makeRoot();
    this.root = root;
    root.setSize(width, height);
    root.removeSelf();
    root.visible = false;
    return root;
  }

  showAniBg(show: boolean, number = 0): void {
    if (!this.root || this.root.disposed) return;
    const isThere = this.root.visible && this.number === number;
    // Without this the same picture would go transparent and fade in again, since `setBgInfo`
    // starts from alpha 0.
    if (show && isThere && isLeftAlone()) return;
    this.root.visible = show;
    if (show) {
      this.number = number;
      this.setBgInfo();
    } else this.stop();
  }

  /** Lays the tiles out for the screen as it is, and lets them come in. */
  setBgInfo(): void {
    const { root } = this;
    if (!root || root.disposed) return;
    const { WINDOW_WIDTH, WINDOW_HIGHT, iPhoneXOffset } = ScreenConfig;
    this.tile = this.number > 0 ? 200 : 400;
    // Ends an earlier fade and a start still pending, which would otherwise run on into this
    // layout.
    this.stop();
    root.alpha = 0;
    root.setPosition(360 - WINDOW_WIDTH / 2, iPhoneXOffset);
    this.tiles.setPosition(-this.tile, 0);
    const proportion = WINDOW_WIDTH / WINDOW_HIGHT;
    // On such extreme shapes it ends here with the root at alpha 0: nothing is seen until a later
    // layout finds a proportion between the two.
    if (proportion <= 0.4 || proportion >= 5) return;
    // The extra tile each way covers the drift: at 720 wide with tiles of 400, 3 columns reach
    // from -400 to 800 at the start and from 0 to 1200 at the end.
    this.layOut(Math.ceil(WINDOW_WIDTH / this.tile + 1), Math.ceil(WINDOW_HIGHT / this.tile + 1));
    tween(root, { alpha: 1 }, fadeTime);
    clock.once(driftAfter, this, this.start);
  }

  onResize(): void {
    this.placeShades();
    if (this.root?.visible) this.setBgInfo();
  }

  removeAniBg(): void {
    this.stop();
    MsgDispatcher.Instance.removeListener(Message.STAGE_RESIZE, this, this.onResize);
    this.root?.dispose();
    // Spare tiles have no parent, so disposing of the root doesn't reach them.
    for (const tile of this.spare.splice(0)) tile.dispose();
    this.root = undefined;
  }

  private makeRoot(): Component {
    const root = new Component();
    root.touchable = false;
    root.add(this.tiles);
    for (const shade of this.shades) {
      shade.showsMissing = false;
      shade.url = `${ResPath.CommonUIPath}bg002_black${ResPath.FileType[0]}`;
      shade.fit = 'stretch';
      shade.alpha = 0.8;
      root.add(shade);
    }
    this.placeShades();
    // Off the stage a pending start is dropped, too; coming back starts the drift at once, without
    // the wait.
    root.on('offStage', () => clock.clearAll(this));
    root.on('onStage', () => {
      if (root.visible) this.start();
    });
    MsgDispatcher.Instance.addListener(Message.STAGE_RESIZE, this, this.onResize);
    return root;
  }

  /** The lower shade is the upper one, half turned round. */
  private placeShades(): void {
    const { WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    const [upper, lower] = this.shades;
    for (const shade of this.shades) shade.setSize(WINDOW_WIDTH, WINDOW_HIGHT / 2);
    upper.setPosition(0, 0);
    lower.skewX = lower.skewY = 180;
    // Turned about its origin, it reaches from this corner to the left and up.
    lower.setPosition(WINDOW_WIDTH, WINDOW_HIGHT);
  }

  private layOut(columns: number, rows: number): void {
    for (const tile of [...this.tiles.children]) {
      tile.removeSelf();
      this.spare.push(tile as Loader);
    }
    const url = (pictures[this.number] ?? pictures[0])();
    for (let i = 0; i < rows * columns; i++) {
      const tile = this.tiles.add(this.spare.pop() ?? new Loader());
      tile.showsMissing = false;
      tile.fit = 'stretch';
      tile.url = url;
      tile.setSize(this.tile, this.tile);
      tile.setPosition(this.tile * (i % columns), this.tile * Math.floor(i / columns));
    }
  }

  private start(): void {
    clock.frameLoop(1, this, this.drift);
  }

  private drift(): void {
    if (!GameConfig.enableRollBG) return;
    // At 60 frames a second as at 30, this makes 30 units a second.
    const step = GameUtils.gameFrameRate === 60 ? 0.5 : 1;
    this.tiles.setPosition(this.tiles.x + step, this.tiles.y - step);
    // One tile further right and up, the pattern is the same.
    if (this.tiles.y <= -this.tile) this.tiles.setPosition(-this.tile, 0);
  }

  private stop(): void {
    clock.clearAll(this);
    if (this.root) stopTweens(this.root);
  }
}
