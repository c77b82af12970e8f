/*
 * Draws the corps tab: soldiers on a land that scrolls by itself, the experience bar, the bonuses
 * of this level and the next, and the goods to feed. On display the page asks the server for the
 * corps and at once draws what is already known; later messages come through
 * `ON_MSG_UPDATE_LEGION_INFO`, which redraws the page from `corpsState`. `shownLevel`, `shownExp`
 * and `levelCap` remember what is on screen, so that soldiers are rebuilt only for another level
 * and the bar can grow from where it stands.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { corpsSoldiers, UIMCorps } from '../../../d3/ui/pages/uimCorps';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { q_goods } from '../../../data/config/honourProtoManagers';
import { PlayerDataNode } from '../../../data/nodes/player/playerDataNode';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { LvStr, outOf, rich, shortNumberByUnit } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { TextField } from '../../../platform/text/textField';
import { stopTweens, tween } from '../../../platform/tween';
import { ResLegionInfoMsg } from '../../../protocol/player';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { page } from '../../framework/page';
import { openCorpsUseItemDlg } from '../../framework/utils/uiOpeners';
import { PageCorps } from '../../packages/PageCorps';
import { type Bonus, bonusesOf, bonusText, bySort, type CorpsGoods, corpsState, heldOf } from './corpsState';

const View = layout(PageCorps, 'CorpsMain', { land: 'm_n0', front: 'm_front' });
const Front = layout(PageCorps, 'Front', {
  stage: 'm_n1',
  bar: 'm_n3',
  today: 'm_n4',
  bonuses: 'm_n5',
  nextBonuses: 'm_n6',
  goods: 'm_n7',
  title: 'm_n8',
  level: 'm_n9',
  bonusLevel: 'm_n11',
  now: 'm_n12',
  nextLevel: 'm_n13',
  next: 'm_n14',
  fullNote: 'm_full',
  isLast: 'm_max',
  isFull: 'm_fullLv',
});

/** By the soldiers' positions. */
const SHADOWS = [
  'm_n24',
  'm_n25',
  'm_n23',
  'm_n27',
  'm_n22',
  'm_n21',
  'm_n28',
  'm_n26',
  'm_n20',
  'm_n29',
] as const;
/**
 * The strips carry the same picture and the list loops, so the land has no visible end.
 */
const LAND_STRIPS = 3;
/** Units a frame. */
const MARCH = 1.2;
const GROW_MS = 200;
/** A bar shorter than this share isn't drawn. */
const LEAST_SHARE = 0.001;
const ENOUGH_FOR_TODAY = 235002;

/** The player's ten soldiers on their march, and the goods that raise them. */
export class CorpsMain extends page(View) {
  private readonly models = new UIMCorps();
  private scene: UI3DScene | undefined;
  /**
   * The level whose soldiers are on the stage. 0 means none, as `corpsState` gives no level 0.
   */
  private shownLevel = 0;
  private shownExp = 0;
  private levelCap = 0;

  private get front() {
    return Front.parts(this.ui.front);
  }

  /** What the bar shows. */
  get exp(): number {
    return this.shownExp;
  }

  /**
   * An accessor, so that the tween in `showExp` can drive the bar by setting `exp`. In between the
   * value is a fraction: the bar takes it as it is, the label rounds it. `levelCap` must be set
   * before.
   */
  set exp(value: number) {
    const { bar } = this.front;
    bar.value = this.shownExp = value;
    // With a cap of 5000, 4 points are a share of 0.0008 and stay hidden, while 5 points reach
    // 0.001 and show.
    bar.m_bar.visible = this.share >= LEAST_SHARE;
    bar.m_count.text = outOf(Math.round(value), this.levelCap);
  }

  private get share(): number {
    // A cap of 0 counts as a full bar, which also avoids dividing by zero.
    return this.levelCap > 0 ? this.shownExp / this.levelCap : 1;
  }

  override initLogic() {
    const { land } = this.ui;
    const { title, now, next, fullNote, bonuses, nextBonuses, goods } = this.front;
    land.looping = true;
    land.scrollsToTapped = land.scrollPane.touch = false;
    land.itemRenderer = (_, strip) => {
      // The picture is read from the level's row while a strip is drawn, so another level needs a
      // redraw of the land.
      const { row } = corpsState();
      strip.m_n0.url = row ? `${ResPath.CommonUIPath}corps/${row.q_map_name}.jpg` : '';
      strip.height = land.height;
    };
    land.numItems = LAND_STRIPS;
    title.text = lang('125001');
    now.text = lang('125004');
    next.text = lang('125006');
    fullNote.text = lang('fullLevel');
    for (const list of [bonuses, nextBonuses]) {
      list.rows<Bonus>((bonus, { m_icon, m_value }) => {
        m_icon.url = ResPath.sysUrl + bonus.property.q_property_icon;
        m_value.html = UBB2HTML(`[color=#00FF00]${bonusText(bonus)}[/color]`);
      });
    }
    goods.rows<CorpsGoods>((one, row) => {
      itemUI(row.m_icon, one.q_goods_id, { click: ItemClick.none });
      row.m_count.text = shortNumberByUnit(heldOf(one));
      // The name lets a row be found by the id of its goods.
      row.name = `goods_${one.q_id}`;
      this.offers(row, () => feeding(one, row.m_count));
    });
    this.listen(PlayerDataNode.MSG_UPDATE_LEGION_INFO, this.ON_MSG_UPDATE_LEGION_INFO);
  }

  /** The land reaches from edge to edge. */
  override onResize() {
    const { UIPosX, UIPosYForFringe, WINDOW_WIDTH, WINDOW_HIGHT } = ScreenConfig;
    this.View!.x = -UIPosX;
    this.View!.setSize(WINDOW_WIDTH, WINDOW_HIGHT - UIPosYForFringe);
    // Strips take their height from the land only when drawn, so the new size has to be followed
    // by a redraw.
    this.ui.land.redraw();
  }

  override onDisplay() {
    this.models.setShadow(SHADOWS.map(name => this.ui.front[name]));
    clock.frameLoop(1, this, () => {
      this.ui.land.scrollPane.posX += MARCH;
    });
    services.data.CharactorNode.ReqLegionInfo();
    this.ON_MSG_UPDATE_LEGION_INFO();
  }

  override onRemove() {
    // The models are cleared below. Without forgetting the level, the next display at the same
    // level would skip building them and leave the stage empty.
    this.shownLevel = 0;
    stopTweens(this);
    this.models.clear();
    this.scene?.clearEffect();
  }

  /**
   * CorpsUseItem listens to the same signal and reads the first argument as leave to close. Here
   * it lets the bar grow, and the second plays the level's effect.
   */
  ON_MSG_UPDATE_LEGION_INFO(animate = false, levelUp = false) {
    if (!this.View?.isOnStage) return;
    this.showGoods();
    // The goods need only the config and the bag, so they are drawn earlier. What follows needs
    // the server's answer.
    if (!hasTold(ResLegionInfoMsg)) return;
    const { front } = this;
    const { level, exp, today, levelCap, dailyCap, isLast, isFull } = corpsState();
    // Green only between the ends: with a limit of 100, both 0 and 100 are red and 50 is green.
    const color = today > 0 && today < dailyCap ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED;
    front.today.html = lang('125002', rich(outOf(warpColorStr(color, today), dailyCap)));
    this.showExp(exp, levelCap, animate);
    front.isLast.selectedIndex = Number(isLast);
    front.isFull.selectedIndex = Number(isFull);
    front.bonuses.items = sortedBonuses(level);
    front.nextBonuses.items = sortedBonuses(level + 1);
    front.level.text = front.bonusLevel.text = `${LvStr}${level}`;
    front.nextLevel.text = `${LvStr}${level + 1}`;

    this.scene ??= new UI3DScene(front.stage);
    if (level !== this.shownLevel) {
      this.shownLevel = level;
      this.models.showCorpsUIModel(this.scene, corpsSoldiers(level));
      this.ui.land.redraw();
    }
    // Comes after the soldiers of the new level have been put on the scene.
    if (levelUp) this.models.playEffect(this.scene, level);
  }

  private showGoods() {
    this.front.goods.items = q_goods.values();
  }

  private showExp(exp: number, levelCap: number, animate: boolean) {
    // Compares with the share on screen, so it must run before the cap is replaced. From 30 of 100
    // to 60 of 100 the bar glides; from 80 of 100 to 10 of 200, as after a new level, it jumps.
    const grows = animate && this.share < exp / levelCap;
    // A tween still running would go on overwriting the new value.
    stopTweens(this);
    this.front.bar.max = this.levelCap = levelCap;
    if (grows) tween<{ exp: number }>(this, { exp }, GROW_MS);
    else this.exp = exp;
  }
}

/**
 * Reads the state anew at each call. A full corps is named as the reason before the daily limit;
 * with neither, `whyNot` is false.
 */
function feeding({ q_id, q_goods_id, q_quantity }: CorpsGoods, priceField: TextField): Offer {
  const { isFull, today, dailyCap } = corpsState();
  return {
    told: ResLegionInfoMsg,
    whyNot: isFull ? lang('fullLevel') : today >= dailyCap && ENOUGH_FOR_TODAY,
    costs: [{ id: q_goods_id, num: q_quantity }],
    priceField,
    does: () => openCorpsUseItemDlg(q_id),
  };
}

/**
 * `bonusesOf` builds a new array for each call, so sorting in place disturbs no other list.
 */
const sortedBonuses = (level: number) => bonusesOf(level).sort((a, b) => bySort(a.property, b.property));
