/*
 * Shows the hallows in seven fixed places, each a label with a 3D effect, and leads to the page of
 * the one clicked. Showing the page draws what is already known and then asks the server; a change
 * in the hallow data draws it again. Each drawing sorts the hallows anew, so a place can pass to
 * another hallow, and its label, effect and click are set together. The choice travels to the next
 * page through curHolyId in the shared hallow data.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { UIMHallow } from '../../../d3/ui/pages/uimHallow';
import { point3 } from '../../../d3/ui/stageCamera';
import { AdvProtoMgr } from '../../../data/config/adventure/advProtoMgr';
import { q_advmain } from '../../../data/config/adventure/advTables';
import type { Hallow } from '../../../data/config/holyLand/hallowTables';
import { H5Console } from '../../../framework/h5Console';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray, LvStr, rich, warpWords } from '../../../framework/utils/text';
import { layout } from '../../framework/layout';
import { backTo, openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import { PageHallows } from '../../packages/PageHallows';
import { HolyLandTab } from './holyLandPage';
import { node, type Part, tables } from './parts';

const View = layout(PageHallows, 'Main', { background: 'm_n7' });

/**
 * First number of q_getway for a hallow won in the adventure. The second number is then the
 * chapter; for other ways the hallow's own page reads it as a panel.
 */
export const WON_IN_ADVENTURE = 1;
const CAPTION = { width: 264, margin: 8 };
/** Where each place's effect plays, from the middle of the stage. */
const EFFECT_PLACES = [
  [-2.4, 7.8],
  [2.2, 6.3],
  [-2.4, 3.1],
  [2.2, 1.3],
  [-2.4, -1.6],
  [2.2, -2.8],
  [-2.4, -6.1],
];

/** All hallows, the player's best first. */
export class HallowsCmd extends page(View) {
  /**
   * Made by the first refresh that can draw, emptied when the page is removed and deleted with it
   * on disposal.
   */
  private effects: UIMHallow | undefined;
  /** Where the labels stand on a stage of the design's height. */
  private heights: readonly number[] = [];

  override initLogic(): void {
    this.ui.background.url = `${ResPath.HallowsPath}hallows_bg1_1.png`;
    // Must be read before onResize moves the labels. It adds its shift to these values, so
    // repeated resizing doesn't add up.
    this.heights = this.labels.map(label => label.y);
    for (const label of this.labels) label.visible = false;
    this.listen(services.data.onChangeHallows, () => this.refresh());
  }

  override onDisplay(): void {
    node().curHolyId = null;
    this.refresh();
    node().ReqHolyInfo();
  }

  override onRemove(): void {
    this.effects?.clear();
  }

  override onDispose(): void {
    this.effects?.onDelete();
  }

  override onResize(): void {
    super.onResize();
    const { WINDOW_HIGHT, downOffset, UIPosYForFringe, iPhoneXOffset } = ScreenConfig;
    this.View!.height = WINDOW_HIGHT + iPhoneXOffset;
    // The effects keep to the middle of the stage, and the hallows to their effects.
    const lowered = downOffset / 2 - UIPosYForFringe;
    // With a downOffset of 100 and a UIPosYForFringe of 30, a label designed at 200 moves to 100 /
    // 2 - 30 + 200 = 220.
    for (const [slot, label] of this.labels.entries()) label.y = this.heights[slot] + lowered;
  }

  override refresh(): void {
    // Until then those of the player would seem to be lost.
    if (!this.View?.isOnStage || !node().knowsHallows) return;
    this.effects ??= new UIMHallow(this.View);
    // Without this, each redraw would put new effects on top of the old ones.
    this.effects.clear();
    const ids = tables.holyIds.toSorted(byRank);
    this.labels.forEach((label, slot) => {
      // With fewer hallows than places the id is undefined, no hallow is found, and the label
      // stays hidden.
      const hallow = tables.get_holyrelic(ids[slot]);
      label.visible = !!hallow;
      if (!hallow) return;
      drawLabel(label, hallow);
      if (hallow.q_main_ui_effect) this.effects?.loadEffectEx(hallow.q_main_ui_effect, effectPlace(slot));
      this.click(label, () => select(hallow));
    });
  }

  /**
   * The order matters: a label's index picks its hallow, its resting height and its entry in
   * EFFECT_PLACES.
   */
  private get labels(): Part<'Hallow'>[] {
    const { m_n0, m_n1, m_n2, m_n3, m_n4, m_n5, m_n6 } = this.View as Part<'Main'>;
    return [m_n0, m_n1, m_n2, m_n3, m_n4, m_n5, m_n6];
  }
}

/**
 * Hallows the player owns come first, then higher levels, then the smaller q_order. Each
 * comparison yields 0 on a tie, which lets the next one decide: an owned one at level 3 stands
 * before an owned one at level 2, and both before a locked one.
 */
function byRank(a: number, b: number): number {
  const order = (id: number) => tables.get_holyrelic(id)?.q_order ?? 0;
  return (
    Number(node().holyUnLocked(b)) - Number(node().holyUnLocked(a)) ||
    node().getLvStage(b).level - node().getLvStage(a).level ||
    order(a) - order(b)
  );
}

/** Whether it is won in a chapter that the adventure doesn't have yet. */
function isYetToCome({ q_getway }: Hallow): boolean {
  const [way, chapter] = GetNumArray(q_getway);
  return way === WON_IN_ADVENTURE && !q_advmain.containsKey(chapter);
}

function captionOf(hallow: Hallow): string {
  // Asked before the unlocked state, so a hallow of a chapter still to come is announced as such
  // in any case. An owned one then shows its level, and the rest show how to get them.
  if (isYetToCome(hallow)) return lang('funcopen_5');
  if (node().holyUnLocked(hallow.q_id)) return LvStr + node().getLvStage(hallow.q_id).level;
  const [way, chapter] = GetNumArray(hallow.q_getway);
  const text = lang(hallow.q_getway_desc);
  if (way !== WON_IN_ADVENTURE) return text;
  const title = AdvProtoMgr.Instance.getChapterTitle(chapter);
  return warpWords(text, rich(warpColorStr(GlobalConst.ORANGE, title)));
}

function drawLabel(label: Part<'Hallow'>, hallow: Hallow): void {
  const { m_title: caption, m_n4: captionBack } = label;
  label.m_n0.url = `${ResPath.HallowsPath}hallows_sq_di3.png`;
  label.m_n1.visible = node().holyRedPoint(hallow.q_id);
  label.m_icon.url = tables.get_HolyImg(hallow.q_id) ?? '';
  label.m_n5.text = hallow.q_name;
  label.m_lock.selectedPage = !isYetToCome(hallow) && node().holyUnLocked(hallow.q_id) ? 'open' : 'locked';
  // Wrapping and text are set before the width, because the width of a CJK caption is measured
  // from its text on one line. Other languages wrap within a fixed width instead.
  caption.wordWrap = !GameConfig.IS_CJK_LANGUAGE;
  caption.html = captionOf(hallow);
  caption.width = GameConfig.IS_CJK_LANGUAGE ? caption.textWidth : CAPTION.width;
  caption.x = (label.width - caption.width) / 2;
  // A text 100 wide gets a backing 132 wide, 16 to spare on each side, and 8 taller than the
  // caption. Both are centred on the label.
  captionBack.setSize(caption.textWidth + 4 * CAPTION.margin, caption.height + CAPTION.margin);
  captionBack.x = (label.width - captionBack.width) / 2;
}

function effectPlace(slot: number) {
  // A label without an entry is reported, and its effect plays in the middle of the stage instead
  // of failing.
  if (!EFFECT_PLACES[slot]) H5Console.error('HallowsCmd请补充特效位置');
  const [x, y] = EFFECT_PLACES[slot] ?? [0, 0];
  return point3(x, y, 0);
}

function select(hallow: Hallow): void {
  if (isYetToCome(hallow)) {
    services.floatTip(lang('funcopen_4'));
    return;
  }
  // Set before the page opens, since the page of a single hallow reads from here which one to
  // show.
  node().curHolyId = hallow.q_id;
  openPage(PageUIType.holyLand, HolyLandTab.hallow, backTo(PageUIType.holyLand));
}
