/*
 * Shows one ship at its place: picture, plate, a slow bobbing, an effect in the 3D scene and a
 * pulsing mark when there is something to do. The page calls showOwn or showEnemy with each new
 * state, and both go through showShip, which restarts picture, motion and effect only when the
 * ship's type changes. Clear empties the place and stops the pulse.
 */
import { CutName } from '../../../core/playerName';
import { ScreenConfig } from '../../../core/screenConfig';
import type { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { OwnShip } from '../../../data/nodes/voyage/soulFerryNode';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { lang } from '../../../framework/utils/lang';
import { randomNum } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { stopTweens, tween } from '../../../platform/tween';
import type { FerryInfoBean } from '../../../protocol/soulFerry';
import { type FerryPart, shipPicture } from './parts';

/** Where a ship's effect plays, by slot and by type. The last slot is the player's. */
// biome-ignore format: a table
const EFFECT_PLACES = [
  [[37, 444], [28, 439], [34, 442], [38, 433]],
  [[515, 402], [505, 395], [511, 400], [516, 388]],
  [[497, 691], [486, 684], [491, 687], [495, 675]],
  [[95, 761], [84, 756], [88, 758], [91, 747]],
  [[307, 539], [297, 533], [303, 537], [307, 526]],
  [[294, 1032], [281, 1026], [285, 1031], [287, 1020]],
] as const;
/**
 * The index of the last row in the table of effect places.
 */
export const OWN_SLOT = 5;

const Plate = { enemy: 0, own: 1 } as const;
const Sign = { claim: 0, grab: 1 } as const;
const PULSE = 4000;
const BOB = 2000;

/** A place on the sea, and the ship that lies there. */
export class Berth {
  /**
   * The resting position, read before any motion, from which each bob starts.
   */
  private readonly base: { x: number; y: number };
  /** The type of the ship that is shown, 0 for none. */
  private type = 0;
  private effect: Sprite3D | undefined;
  /** Stands for one ship: an effect that comes for an earlier one is dropped. */
  private arrival = {};

  constructor(
    readonly view: FerryPart<'FerryShip'>,
    private readonly slot: number,
    private readonly scene: () => UI3DScene,
  ) {
    this.base = { x: view.m_ship.x, y: view.m_ship.y };
    view.m_button.m_type.selectedIndex = slot === OWN_SLOT ? Plate.own : Plate.enemy;
    view.m_pk.m_n10.m_type.selectedIndex = Sign.grab;
    view.m_bt_lq.m_n10.m_type.selectedIndex = Sign.claim;
    this.clear();
  }

  showEnemy(ship: FerryInfoBean | undefined): void {
    this.showShip(ship);
    // An empty place has no name; the mark for robbing shows only while the server gives exactly
    // 1.
    this.view.m_button.m_name.text = CutName(ship?.roleName ?? '');
    this.showMark(this.view.m_pk, ship?.ableRobed === 1);
  }

  /**
   * Three cases: no ship shows the plus sign, time left shows the line for a voyage under way, and
   * a ship with no time left shows the mark for claiming.
   */
  showOwn(ship: OwnShip | undefined): void {
    const isUnderWay = !!ship && ship.leftTime > 0;
    this.showShip(ship);
    this.view.m_jia.visible = !ship;
    this.view.m_tip.text = isUnderWay ? lang('269') : '';
    this.view.m_button.m_time.text = toDateTime(ship?.leftTime ?? 0);
    this.showMark(this.view.m_bt_lq, !!ship && !isUnderWay);
  }

  clear(): void {
    const { m_jia, m_tip, m_pk, m_bt_lq } = this.view;
    this.showShip(undefined);
    // The marks are hidden here without showMark, and the pulse is stopped below. A later showMark
    // with true then sees a change and starts it again.
    m_jia.visible = m_pk.visible = m_bt_lq.visible = false;
    m_tip.text = '';
    clock.clearAll(this);
  }

  private showShip(ship: Pick<OwnShip, 'shipType' | 'fightPower'> | undefined): void {
    const { m_ship, m_mao, m_button } = this.view;
    const type = ship?.shipType ?? 0;
    m_mao.visible = !ship;
    m_button.visible = !!ship;
    m_button.m_power.m_Power.text = String(ship?.fightPower ?? 0);
    // Updates of time or power come with the same type. Without this return each would restart the
    // bobbing and load the effect again.
    if (type === this.type) return;
    this.type = type;
    m_ship.url = shipPicture(type);
    this.doTween();
    this.loadEffect();
  }

  private showMark(mark: FerryPart<'Mark'>, isShown: boolean): void {
    // Keeps a running pulse from being started over by an update that changes nothing.
    if (mark.visible === isShown) return;
    mark.visible = isShown;
    // Clears whatever clock this berth has. That suffices because a berth uses one mark: claiming
    // for the player's, robbing for the others.
    clock.clearAll(this);
    // The animation is started only when its last run has ended.
    if (isShown) clock.loop(PULSE, this, () => mark.m_tw.playing || mark.m_tw.play());
  }

  /**
   * Goes out to a random point close by, back to the base, and then calls itself, so no two rounds
   * need be alike. From a base of 100, 200 the ship moves to about 102 to 105 across and 194 to
   * 197 down.
   */
  private doTween(): void {
    const { m_ship: ship } = this.view;
    const { x, y } = this.base;
    stopTweens(ship);
    // Set back first, so that a motion broken off halfway does not shift the ship for good.
    ship.setPosition(x, y);
    // Without a picture the motion ends here.
    if (!ship.url) return;
    const sink = () => tween(ship, { x, y }, BOB, { complete: () => this.doTween() });
    tween(ship, { x: x + randomNum(2, 5), y: y - randomNum(3, 6) }, BOB, { complete: sink });
  }

  private loadEffect(): void {
    // A new token for each load, also when the place becomes empty, so that an effect still
    // loading is recognised as outdated.
    const arrival = (this.arrival = {});
    this.effect?.destroy();
    this.effect = undefined;
    if (!this.type) return;
    const places = EFFECT_PLACES[this.slot];
    // Types count from 1. One beyond the table takes the last place: with 4 places, type 6 gives
    // index 3.
    const [x, y] = places[Math.min(this.type, places.length) - 1];
    const scene = this.scene();
    // The berths keep to the middle of a taller page.
    const page = this.view.parent!;
    // Half of the extra height is added, so a page 200 taller than the design moves the effect
    // down by 100. The point is then taken from the page's coordinates through the stage's to the
    // berth's.
    const at = page.localToStage(x, y + (page.height - ScreenConfig.WINDOW_DESIGN_HEIGHT) / 2);
    const place = this.view.stageToLocal(at.x, at.y);
    scene.loadEffectWithin(`UIEffect_ship_${this.type}`, this.view, place, effect => {
      if (this.arrival === arrival) this.effect = effect;
      else effect.destroy();
    });
  }
}
