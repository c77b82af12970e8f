/*
 * Draws the dial of signs and opens a sheet when one of them is tapped. The page paints the fixed
 * pictures once, builds an item for each slot it finds, and hands every item its record from
 * signs() at each refresh. Refreshes follow the update event of the constellation data and changes
 * of the heroes; onDisplay requests that data. All items share the page's one SphereScrollPanel,
 * and ask it whether the last gesture was a drag before they open anything.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import type { Sign } from '../../../data/config/holyLand/constellationTables';
import { ConstellationInfo } from '../../../data/nodes/holyLand/constellationInfo';
import { services } from '../../../framework/services';
import { LvStr } from '../../../framework/utils/text';
import { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import type { ConstellationBean } from '../../../protocol/constellation';
import { onTap } from '../../framework/buttonEffects';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { PageConstellation } from '../../packages/PageConstellation';
import { ConstellationEffect } from './constellationEffect';
import * as utils from './constellationUtils';
import { node, type Part, pictureOf, signs, tables } from './constellationUtils';
import { SphereScrollPanel } from './sphereScrollPanel';

const View = layout(PageConstellation, 'ConstellationPage', { sphere: 'm_sphere' });

const COST_Y = { alone: 269, belowGod: 350 };
const COST_SIZE = 20;

/** The dial of all constellations. */
export class ConstellationPage extends page(View) {
  private dial!: SphereScrollPanel;
  private items: ConstellationItem[] = [];
  private readonly effect = new ConstellationEffect();

  override initLogic(): void {
    const { sphere } = this.ui;
    this.dial = new SphereScrollPanel(sphere);
    sphere.m_top.url = pictureOf('xz_zs.png');
    sphere.m_light.url = pictureOf('xz_light.png');
    paint(sphere.m_stars, 'xing1_', 'xz_point1.png');
    paint(sphere.m_stars, 'xing2_', 'xz_point2.png');
    paint(sphere.m_table, 'bg', 'xz_pan1.png');
    sphere.m_bgList.itemRenderer = (_, tile) => {
      tile.m_n0.url = pictureOf('xz_bg.jpg');
    };
    // Slots are found by the sign's place in the table, not by its q_id, so the first sign takes
    // item_0. A sign without a slot yields an empty array, which flatMap drops, so reordering the
    // table moves signs on the dial.
    this.items = tables.constellations.flatMap((sign, place) => {
      const slot = sphere.m_scroll.child(`item_${place}`) as Part<'ConstellationItem'> | undefined;
      return slot ? new ConstellationItem(slot, sign, this.dial) : [];
    });
    this.listen(ConstellationInfo.UPDATE_CONSTELLATION_INFO, this.refresh);
    // An empty place asks for a free hero.
    this.listen(services.data.onChangGod, this.refresh);
  }

  override refresh(): void {
    // Until then those of the player would seem to be locked.
    this.ui.sphere.m_scroll.visible = node().knowsSigns;
    for (const item of this.items) item.setInfo(signs().getInfo(item.modelId));
  }

  override onOpen(): void {
    this.dial.setRotation(0);
  }

  /**
   * Whatever is started here, both effects and the press listener, is undone in onRemove; keep the
   * two in step.
   */
  override onDisplay(): void {
    this.effect.playSignMeteor(this.ui.sphere.m_effect);
    this.effect.playSignStarLight(this.ui.sphere.m_effect);
    this.dial.addScrollEvent();
    node().reqConstellationInfo();
  }

  override onRemove(): void {
    this.effect.clearSignMeteor();
    this.effect.clearSignStarLight();
    this.dial.removeScrollEvent();
  }

  /**
   * Covers the width with whole tiles. With a window of 1500 and a design width of 1000, two tiles
   * make 2000, and x is -250, half of the surplus width to the left.
   */
  override onResize(): void {
    super.onResize();
    const { WINDOW_WIDTH, WINDOW_DESIGN_WIDTH } = ScreenConfig;
    const tiles = this.ui.sphere.m_bgList;
    tiles.numItems = Math.ceil(WINDOW_WIDTH / WINDOW_DESIGN_WIDTH);
    tiles.width = tiles.numItems * WINDOW_DESIGN_WIDTH;
    tiles.x = -(WINDOW_WIDTH - WINDOW_DESIGN_WIDTH) / 2;
  }
}

/**
 * Looks at direct children only, and passes over those that are no Loader even if the name fits.
 */
function paint(layer: DisplayNode, prefix: string, picture: string): void {
  for (const child of layer.children)
    if (child instanceof Loader && child.name.startsWith(prefix)) child.url = pictureOf(picture);
}

/** One sign on the dial. */
class ConstellationItem {
  readonly modelId: number;

  constructor(
    private readonly slot: Part<'ConstellationItem'>,
    private readonly sign: Sign,
    private readonly dial: SphereScrollPanel,
  ) {
    this.modelId = sign.q_id;
    slot.m_bg.url = pictureOf('xz_di1.png');
    slot.m_icon.url = utils.signIconOf(sign);
    // The samples wait for this name and tap it, as in 'sign8'.
    slot.m_icon.name = `sign${sign.q_id}`;
    onTap(slot.m_icon, () => this.open());
  }

  /**
   * No record means that the sign is locked: the icon is dimmed and the title lacks a level. A
   * godId of 0n is falsy, so a sign without a god hides the portrait and has its cost at 269
   * instead of 350.
   */
  setInfo(record: ConstellationBean | undefined): void {
    const { slot, sign } = this;
    const cost = this.nextCost(record);
    slot.m_god.visible = !!record?.godId;
    slot.m_item.y = record?.godId ? COST_Y.belowGod : COST_Y.alone;
    slot.m_item.visible = !!cost;
    if (cost) utils.setUnlockCostInfo(slot.m_item, cost, COST_SIZE);
    utils.dim(slot.m_icon, !record);
    slot.m_title.text = record ? `${LvStr}${record.level} ${sign.q_name}` : sign.q_name;
    if (record) {
      utils.setContractGod(slot.m_god, record.godId);
      slot.m_god.touchable = true;
      onTap(slot.m_god, () => this.open());
    }
    slot.m_rp.visible = signs().getConstellationRp(this.modelId);
  }

  /**
   * The highest level is ruled out first and gives undefined, which hides the cost. Otherwise a
   * locked sign shows the unlock cost, a sign at a break the cost of its stage, and any other that
   * of its level.
   */
  private nextCost(record: ConstellationBean | undefined) {
    if (!record) return tables.getUnlockCostInfo(this.modelId);
    const { level, stage } = record;
    if (tables.isMaxLevel(level)) return undefined;
    return tables.isBreak(stage, level)
      ? tables.getBreakCostInfo(stage)
      : tables.getUpgradeCostInfo(this.modelId, level);
  }

  /**
   * The dial's flag holds until the next press, so it still describes the gesture that led to this
   * tap. Without the check, letting go of a turned dial over a sign could open it.
   */
  private open(): void {
    if (this.dial.isMoved()) return;
    if (signs().isUnlock(this.modelId)) utils.openUpLvDlg(this.modelId);
    else utils.openLockDlg(this.modelId);
  }
}
