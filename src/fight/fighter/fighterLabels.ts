import { D3Util } from '../../d3/core/d3Util';
import { Scene3DObject } from '../../d3/object/scene3DObject';
import type { BaseFight } from '../base/baseFight';
import { ComNameText } from './hud/comNameText';
import { HpBar } from './hud/hpBar';
import type { Player3D } from './player3D';

/** Milliseconds of the fighter's time for which the bar stays after an injury, before it fades. */
const HP_BAR_STAY = 3000;
/** How high the bar stands over a fighter of the usual size, and the name over the bar. */
const HP_BAR_HEIGHT = 7.2;
const NAME_OVER_BAR = 1.3;

Scene3DObject.makeNameText = fight => new ComNameText().init(fight as BaseFight);

/** What floats over a fighter: its bar of hit points and anger, and its name. */
export class FighterLabels {
  private _hpBar: HpBar | null = null;
  private _initHpBar = false;
  private hpBarHeight = HP_BAR_HEIGHT;

  constructor(private readonly fighter: Player3D) {
    fighter._nameTextYOffset = HP_BAR_HEIGHT + NAME_OVER_BAR;
  }

  getHpBar(): HpBar | null {
    return this._hpBar;
  }

  /** Whether this fighter has a bar at all. */
  showHpBar(): boolean {
    return !this.fighter._fight.isDeleted;
  }

  /** The bar stays unseen until the first injury. */
  makeHpBarOnce() {
    if (this._initHpBar) return;
    this._initHpBar = true;
    if (!this.showHpBar() || D3Util.noTitle) return;
    const { fighter } = this;
    this._hpBar = new HpBar(fighter._fight);
    this._hpBar.setBarColor(fighter.teamID);
    this._hpBar.lanVisible = true;
    this.setHpBarAlpha(0);
    this.placeLabels();
  }

  onInjureToShowHpBar() {
    this.fighter.comPlayerData.m_showHpBarTime = HP_BAR_STAY;
    this.setHpBarAlpha(1);
  }

  hideHpBarImmediately() {
    this.fighter.comPlayerData.m_showHpBarTime = 0;
    this.setHpBarAlpha(0);
  }

  setHpBarAlpha(alpha: number) {
    const data = this.fighter.comPlayerData;
    data.m_hpBarAlpha = alpha;
    this._hpBar?.setAlpha(Math.max(alpha, 0) * data.m_hpBarAlphaFactor);
  }

  /** Dims the bar, whatever its fading does. */
  setHpBarAlphaFactor(factor: number) {
    const data = this.fighter.comPlayerData;
    data.m_hpBarAlphaFactor = factor;
    this.setHpBarAlpha(data.m_hpBarAlpha);
  }

  /** The dead show no name and no bar. */
  setLabelsVisible(wanted: boolean) {
    const visible = wanted && !this.fighter.m_dieState;
    this.fighter.setNameShow(visible && this.fighter._fight.rules.showName);
    if (this._hpBar) this._hpBar.visible = visible;
  }

  /** For a fighter of another size. */
  raise(scale: number) {
    this.hpBarHeight = HP_BAR_HEIGHT * scale;
    this.fighter._nameTextYOffset = this.hpBarHeight + NAME_OVER_BAR;
    this.placeLabels();
  }

  /** The fighter has moved. */
  placeBar(x: number, y: number, z: number) {
    this._hpBar?.set3DPos(x, y + this.hpBarHeight, z);
  }

  onDelete() {
    this._hpBar?.onDelete();
    this._hpBar = null;
  }

  private placeLabels() {
    const { fighter } = this;
    fighter.updateComponentPos(fighter.getX(), fighter.getY(), fighter.getZ());
  }
}
