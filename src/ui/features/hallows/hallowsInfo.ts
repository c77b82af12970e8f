/*
 * Shows one hallow with its floating model, its power and four tabs for the ways it grows, each
 * drawn by a section object of its own. Which hallow it is comes from curHolyId in the shared
 * data; refresh compares that with the one on display, reloads the model if it differs, and lets
 * the chosen section draw itself. Messages about growth play an effect, while changed data leads
 * to a redraw. Leaving the page forgets the hallow and stops the tweens, so the next visit starts
 * afresh.
 */
import { hasTold } from '../../../core/orders';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { ease, stopTweens, tween } from '../../../platform/tween';
import * as wire from '../../../protocol/holy';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { PageHallows } from '../../packages/PageHallows';
import { WON_IN_ADVENTURE } from './hallowsCmd';
import { node, tables } from './parts';
import { HaloSection, LevelSection, RefineSection, type Section } from './sections';
import { SpiritSection } from './spiritSection';

const View = layout(PageHallows, 'HallowInfo', {
  image: 'm_n0',
  modelHolder: 'm_n1',
  name: 'm_n2',
  about: 'm_n3',
  power: 'm_n4',
  get: 'm_n5',
  reset: 'm_n6',
  levelTab: 'm_n7',
  haloTab: 'm_n8',
  refineTab: 'm_n9',
  spiritTab: 'm_n10',
  level: 'm_n11',
  halos: 'm_n12',
  refine: 'm_n13',
  spirit: 'm_n14',
  effectHolder: 'm_n15',
  preview: 'm_n16',
  section: 'm_type',
  refineLimit: 'm_maxRf',
});

/**
 * These numbers index TAB_TITLES, the tabs, the sections and the pages of the section controller
 * alike, so all of them must keep the same order.
 */
const Shown = { level: 0, halos: 1, refine: 2, spirit: 3 } as const;
const TAB_TITLES = ['106049', '8004', '8015', '8022'];
const TAB_GAP = 7;
const ADVENTURE = 1601;
const NOTHING_TO_RESET = 140001;
const POWER_TIME = 200;
const MODEL_PLACE = point3(0.5, -7, 0);
/** The hallow floats: so many design units up and down, in this time. */
const FLOAT = { height: 12, ms: 3000 };
/**
 * Design units to one unit of the 3D scene. It keeps image and model in step: a lift of 12 moves
 * the model by 12 / 64 = 0.1875.
 */
const SCENE_UNIT = 64;
const SUCCESS_EFFECT = 'UIEffect_shengwusj';

/** One hallow, and the four ways in which it grows. */
export class HallowsInfo extends page(View) {
  /**
   * The hallow on display, or null while the page is away. It differs from curHolyId until refresh
   * catches up.
   */
  private _holyId: number | null = null;
  private type: number = Shown.level;
  /**
   * An object rather than a number, because the tween changes its value property in place. Zero
   * means that no power has been shown yet.
   */
  private readonly _holyPower = { value: 0 };
  private readonly floating = { turn: 0 };
  private sections: Section[] = [];
  private modelScene!: UI3DScene;
  private effectScene!: UI3DScene;
  private model: Sprite3D | undefined;
  private imageY = 0;

  override initLogic(): void {
    const { ui } = this;
    this.modelScene = new UI3DScene(ui.modelHolder);
    this.effectScene = new UI3DScene(ui.effectHolder);
    this.effectScene.setAutoClear(true);
    // The resting height, taken before the first float moves the image. Each step counts from
    // here, so the image doesn't drift.
    this.imageY = ui.image.y;
    const click = this.click.bind(this);
    this.sections = [
      new LevelSection(ui.level, click),
      new HaloSection(ui.halos, click),
      new RefineSection(ui.refine, ui.refineLimit),
      new SpiritSection(ui.spirit, click),
    ];
    this.tabs.forEach((tab, index) => {
      tab.title = lang(TAB_TITLES[index]);
      this.click(tab, () => {
        this.type = index;
        this.refresh();
      });
    });
    ui.get.title = lang('8002');
    this.click(ui.get, this.goGetIt);
    this.offers(ui.reset, () => this.resetOffer);
    this.click(ui.preview, () => openDialog(DialogWindowType.HolyPreviewDialog, null, { isModal: true }));

    // Until then nobody knows whether the player has it, and how far it has grown.
    this.hideUntilTold(wire.ResHolyInfoMsg, ui.get, ui.level, ui.halos, ui.refine, ui.spirit);
    this.listen(services.data.onChangeHallows, () => this.refresh());
    // On a slow line the player may look at another one by now.
    const celebrate = ({ holyModelId }: { holyModelId: number }) => {
      if (holyModelId === this._holyId)
        this.effectScene.loadEffectEx(SUCCESS_EFFECT, MODEL_PLACE, point3(2, 2, 2));
    };
    this.listen(wire.ResHolyUpgradeMsg, celebrate);
    this.listen(wire.ResHolyUpStageMsg, celebrate);
    this.listen(wire.ResHolyRefineMsg, celebrate);
    this.listen(wire.ResHolySpiritActiveMsg, celebrate);
  }

  override onDisplay(): void {
    // From zero, the first power of a visit appears at once instead of counting up from an earlier
    // hallow's.
    this._holyPower.value = 0;
    // The list that leads here has asked, but not on the connection that follows a lost one.
    if (!hasTold(wire.ResHolyInfoMsg)) node().ReqHolyInfo();
  }

  override onRemove(): void {
    // The model is cleared below, so even the same hallow must count as changed on the next visit
    // for its model to load again.
    this._holyId = null;
    stopTweens(this._holyPower);
    this.clearModel();
    this.effectScene.clear();
    for (const section of this.sections) section.onRemove?.();
  }

  override refresh(): void {
    if (!this.View?.isOnStage) return;
    const { ui } = this;
    const id = node().curHolyId ?? 0;
    const hasChanged = id !== this._holyId;
    const isUnlocked = node().holyUnLocked(id);
    // Compared first and stored after, or hasChanged could never be true. The reset, the way to
    // get the hallow and the success effect all use this id.
    this._holyId = id;

    // Goes before the section is chosen below, because it may send this.type back to the level
    // tab.
    this.drawTabs(id, isUnlocked);
    this.showPower(isUnlocked ? node().getHolyPower(id) : 0);
    ui.power.visible = ui.reset.visible = isUnlocked;
    ui.get.visible = !isUnlocked;
    const hallow = tables.get_holyrelic(id);
    if (hallow) {
      // Refresh also runs on each change of the data; loading the same model again would interrupt
      // its floating.
      if (hasChanged) this.showModel(id, hallow.q_mod);
      ui.name.text = hallow.q_name;
      ui.about.html = tables.get_q_holyrelic_desc(hallow.q_desc);
    }
    ui.section.selectedIndex = this.type;
    this.sections[this.type].draw(id);
  }

  private get tabs() {
    return [this.ui.levelTab, this.ui.haloTab, this.ui.refineTab, this.ui.spiritTab];
  }

  private drawTabs(id: number, isUnlocked: boolean): void {
    const level = services.data.CharactorInfo?.level ?? 0;
    const open = [true, true, level >= tables.refineLimitLv, level >= tables.spiritLimitLv];
    const hallows = node();
    const lit = [
      hallows.holyHasRp(id),
      hallows.haloHasRp(id),
      hallows.HasRefineRp(id),
      hallows.HasSpiritRp(id),
    ];
    // The tab chosen earlier may not be open at the player's level. Levels and halos are open to
    // everyone, so level is a choice that can be shown.
    if (!open[this.type]) this.type = Shown.level;
    // Hidden tabs leave no gap. If the first starts at 10, each is 100 wide and refine is closed,
    // spirit moves up to 10 + 2 * 107 = 224.
    let { x } = this.ui.levelTab;
    this.tabs.forEach((tab, index) => {
      tab.visible = open[index];
      // A hallow that the player lacks gets no red dot, whatever the checks say.
      tab.m_rp.visible = isUnlocked && lit[index];
      tab.m_chosen.selectedIndex = Number(index === this.type);
      tab.x = x;
      if (open[index]) x += tab.width + TAB_GAP;
    });
  }

  private showPower(value: number): void {
    const shown = this._holyPower;
    // A count still running would go on writing its own values over the new one.
    stopTweens(shown);
    // A power of 1200 that becomes 1500 counts up from 1200 within 200 ms. From zero or to zero it
    // is set directly, so a locked hallow doesn't count down.
    if (shown.value && value > 0) tween(shown, { value }, POWER_TIME, { update: () => this.setPower() });
    else {
      shown.value = value;
      this.setPower();
    }
  }

  private setPower(): void {
    this.ui.power.m_Power.text = String(Math.round(this._holyPower.value));
  }

  private showModel(id: number, name: string): void {
    this.clearModel();
    this.ui.image.url = tables.get_HolyImg(id) ?? '';
    this.modelScene.loadEffectEx(name, MODEL_PLACE, point3(1, 1, 1), model => {
      this.model = model;
      // Starts once the model has loaded. The turn runs evenly from 0 to a full circle, where the
      // sine is 0 again, so the repeat joins without a jump.
      tween(this.floating, { turn: 2 * Math.PI }, FLOAT.ms, {
        ease: ease.linear,
        repeat: Number.POSITIVE_INFINITY,
        update: () => this.float(),
      });
    });
  }

  private float(): void {
    // The image rises as its y shrinks, the model as its y grows, hence the opposite signs. At a
    // quarter turn the lift is 12: the image stands 12 higher and the model at -7 + 0.1875 =
    // -6.8125.
    const lift = FLOAT.height * Math.sin(this.floating.turn);
    this.ui.image.y = this.imageY - lift;
    if (this.model) this.model.position.y = MODEL_PLACE.y + lift / SCENE_UNIT;
  }

  private clearModel(): void {
    stopTweens(this.floating);
    // The next model then begins at its resting height and not in the middle of a swing.
    this.floating.turn = 0;
    this.model = undefined;
    this.modelScene.clear();
  }

  private goGetIt(): void {
    const hallow = tables.get_holyrelic(this._holyId ?? 0);
    if (!hallow) return;
    const [way, panel] = GetNumArray(hallow.q_getway);
    // For the adventure the second number is a chapter and no panel, so the fixed panel is used:
    // 1,5 leads to panel_1601, while 2,30 leads to panel_30.
    link_Click(`panel_${way === WON_IN_ADVENTURE ? ADVENTURE : panel}`);
  }

  /**
   * The button receives a function that reads this getter, so an offer is built for the hallow
   * then on display. Its id is fixed at that moment, and the request names the same hallow as the
   * check. whyNot is false when a reset is possible, and otherwise the number of the message.
   */
  private get resetOffer(): Offer {
    const id = this._holyId ?? 0;
    return {
      whyNot: !node().canReSet(id) && NOTHING_TO_RESET,
      question: lang('8003'),
      yes: lang('sure'),
      does: () => node().ReqHolyReset(id),
    };
  }
}
