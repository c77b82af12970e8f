/*
 * Lists the heroes above level 1 and takes the chosen one back to level 1. The choice is kept as
 * an id in chosenId, and refresh draws both the list and the panel from it, looking the record up
 * anew each time. A reset plays its effect first and sends the request afterwards; the reply
 * clears the choice, and change events of the gods redraw the tab.
 */
import { fights } from '../../../core/fights';
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { ALL_ELEMENTS } from '../../../data/config/godTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { isGodFire, isOnPanthon } from '../../../data/gods/godRules';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResGodResetMsg } from '../../../protocol/gods';
import { HeroClick, setCellTap } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { Overlay } from '../../framework/icons/overlay';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { page } from '../../framework/page';
import { PageGod } from '../../packages/PageGod';
import { drawOwnGod, ElementTabs, isOfElement } from './parts';
import { drawResetButton, resetOffer, resetsLeftText, sendReset } from './resetting';

const View = layout(PageGod, 'GodReset', {
  talk: 'm_talk',
  gods: 'm_godCardsList',
  hasGods: 'm_c1',
  count: 'm_labelCanNumber',
  tabs: 'm_tabUI',
  panel: 'm_resetGodCom',
  hint: 'm_notResetTxt',
  empty: 'm_noText',
  hasChosen: 'm_c2',
  resetsLeft: 'm_count',
  reset: 'm_resetBtn',
  effect: 'm_effectParent',
});

const ctrl = GodDataCtrl.Instance;
const EFFECT_POINT = { x: 362, y: 668 };
/**
 * The time between the start of the effect and the sending of the request.
 */
const EFFECT_MS = 800;

/** The tab on which a hero goes back to level 1. */
export class GodReset extends page(View) {
  private chosenId: bigint | undefined;
  private elements!: ElementTabs;
  private scene!: UI3DScene;

  override initLogic() {
    const { talk, gods, tabs, panel, hint, empty, reset, effect } = this.ui;
    talk.m_xhh_icon.url = `${ResPath.UIPath}reset_xhh.png`;
    talk.m_content.html = lang('106801');
    panel.m_resetRewardTxt.text = lang('106805');
    hint.text = lang('106804');
    empty.text = lang('103035');
    this.elements = new ElementTabs(tabs, () => this.refresh());
    this.scene = new UI3DScene(effect);
    gods.rows<GodPictorialInfo>((god, icon, index) => {
      icon.name = `hero${index}`;
      const isChosen = god.godId === this.chosenId;
      drawOwnGod(icon, god, isChosen ? Overlay.ticked : Overlay.none);
      // Tapping the ticked hero again clears the choice. isChosen is fixed when the row is drawn,
      // so choose must redraw the list, which it does through refresh.
      setCellTap(icon, () => this.choose(isChosen ? undefined : god.godId));
    });
    this.offers(reset, () => this.offer);
    this.listen(ResGodResetMsg, () => this.choose(undefined));
    this.listen(services.data.onChangGod, () => this.refresh());
  }

  /**
   * Each opening starts with the heroes of all elements and with nobody chosen; onDisplay alone
   * keeps a choice.
   */
  override onOpen() {
    this.elements.show(ALL_ELEMENTS);
    this.chosenId = undefined;
  }

  override onDisplay() {
    // The reset may have been done, and the reply lost.
    if (ctrl.getGodPicByGodId(this.chosenId)?.level === 1) this.chosenId = undefined;
    this.refresh();
    this.play('UIEffect_tianshenchongzhi_01');
  }

  override onRemove() {
    this.scene.clearEffect();
    fights.center?.hookFight?.onReSelectGods();
  }

  override refresh() {
    const { gods, hasGods, count } = this.ui;
    // Heroes at level 1 have nothing to take back and are left out. The strongest come first: 5
    // stars at level 10 before 4 stars at level 80, then the higher level, then the higher
    // modelId.
    const shown = ctrl.GodPicInfos.filter(
      god => god.level > 1 && !isOnPanthon(god) && !isGodFire(god) && isOfElement(god, this.elements.element),
    ).sort((a, b) => b.starCnt - a.starCnt || b.level - a.level || b.modelId - a.modelId);
    const color = shown.length ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED;
    gods.items = shown;
    hasGods.selectedIndex = shown.length ? 1 : 0;
    // The number is green when somebody can be reset and red at 0.
    count.html = `${lang('106806')} ${warpColorStr(color, shown.length)}`;
    this.drawPanel();
  }

  private choose(godId: bigint | undefined) {
    this.chosenId = godId;
    this.refresh();
  }

  /**
   * Looks the hero up by id, not in the list, so he stays in the panel while the tab shows another
   * element. Without a record only the switch is set, and the panel's old contents are left alone.
   */
  private drawPanel() {
    const { hasChosen, panel, resetsLeft, reset } = this.ui;
    const god = ctrl.getGodPicByGodId(this.chosenId);
    hasChosen.selectedIndex = god ? 1 : 0;
    if (!god) return;
    drawOwnGod(panel.m_icon0, god);
    // The second icon shows the same hero as he will be, with the level fixed at 1 and no click.
    godItemUI(panel.m_icon1, { modelId: god.modelId, godId: god.godId, click: HeroClick.none, level: 1 });
    rollRewards(panel.m_itemList, GodProtoManager.Instance.getGodResetItemList(god));
    resetsLeft.text = resetsLeftText();
    drawResetButton(reset, god.level);
  }

  /**
   * Built anew on each reading, so price and reasons fit the hero chosen at that moment.
   */
  private get offer(): Offer {
    const god = ctrl.getGodPicByGodId(this.chosenId);
    const reset = () => {
      // Both conditions are checked when the deed runs, not when the offer is made: the tab may
      // have been taken off its parent since.
      if (!god || !this.hasParent) return;
      this.play('UIEffect_tianshenchongzhi_02');
      // The id comes from the hero of this offer, so choosing another one during the 800 ms
      // doesn't change who is reset.
      this.afterEffect(EFFECT_MS, () => sendReset(god.godId));
    };
    return { ...resetOffer(god, reset), priceField: this.ui.reset.m_txt };
  }

  private play(effect: string) {
    this.scene.loadEffectAtSprite(effect, this.ui.effect, EFFECT_POINT);
  }
}
