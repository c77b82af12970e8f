/*
 * Draws a hero's arm slots and the button with the sum of its arm levels. `onDisplay` stores the
 * hero and sets the number of cells, and the list then calls `drawSlot` for each index. A cell is
 * filled, empty or still closed, and this decides its picture, its mark and what a press opens.
 * Slots are found by position in the sorted list, so count and renderer must both use
 * `slotsInOrder`.
 */
import { ResPath } from '../../../../core/resPath';
import { GodArmProtoMgr, q_godemblem_open } from '../../../../data/config/gods/godArmProtoMgr';
import { getNextOpenPos } from '../../../../data/gods/armUtils';
import { GodRedPointCtrl } from '../../../../data/gods/godRedPointCtrl';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { LvStr } from '../../../../framework/utils/text';
import type { View } from '../../../../platform/kit/package';
import type { GodInfo } from '../../../../protocol/godRecords';
import type { GodPageView, GodTabLogic } from '../../../common/gods/godPage';
import { GodTab } from '../../../common/gods/godPage';
import * as GodUtils from '../../../common/gods/godUtils';
import { onPress } from '../../../framework/buttonEffects';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI, itemUInil } from '../../../framework/icons/itemIcon';
import { itemUIRedPoint } from '../../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { openDialog } from '../../../framework/openDialog';
import { getItemDialogShow } from '../../../framework/utils/itemDialogs';
import type { PageGod } from '../../../packages/PageGod';
import { oneOf } from '../shared/choiceDialog';
import { setButton } from '../shared/parts';
import { totalArmLevel } from './armTotals';

const arms = GodArmProtoMgr.Instance;

const SMALL_FONT = 20;

/** The arm slots of a hero, which stand in place of its figure while the arms tab is shown. */
export class GodArmTopLogic implements GodTabLogic {
  /**
   * Set by `onDisplay`; drawing and the total button can't work before that.
   */
  private god!: GodInfo;

  constructor(private readonly view: GodPageView['m_armTop']) {
    view.m_list.itemRenderer = (index, icon) => this.drawSlot(slotsInOrder()[index], icon);
    onPress(view.m_total, () =>
      openDialog(DialogWindowType.GodArmLvDlg, [totalArmLevel(this.god), this.god.godId]),
    );
  }

  onDisplay(god: GodInfo, tab: number): void {
    const { view } = this;
    view.visible = tab === GodTab.Arm;
    if (!view.visible) return;
    // Must come before `numItems`, because the renderer reads the hero from here.
    this.god = god;
    view.m_list.numItems = slotsInOrder().length;
    setButton(view.m_total, lang('armTotalLevel', totalArmLevel(god)), 'blue');
  }

  onRemove(): void {}

  private drawSlot({ q_Id: pos, q_type, q_openLevel }: Slot, { m_item, m_openTxt, m_levelUp }: SlotIcon) {
    const { god } = this;
    // Such a hero has all slots open whatever its level; others need the level of the slot.
    const isOpen = GodUtils.isGodFire(god) || god.level >= q_openLevel;
    // 0 stands for an empty slot from here on.
    const armId = god.arms.find(arm => arm.pos === pos)?.modelId ?? 0;
    // Named after the slot's id and not its index, so sorting doesn't change it: slot 3 is "arm3"
    // wherever it stands.
    m_item.name = `arm${pos}`;
    if (armId) itemUI(m_item, armId, { click: ItemClick.none });
    else {
      itemUInil(m_item, ResPath.getArmUnknownIcon(q_type));
      // An empty slot shows the icon of its type, under a plus sign or the mark of a closed slot.
      itemUIMask(m_item, isOpen ? Overlay.add : Overlay.closedSlot);
    }
    itemUIRedPoint(m_item, GodRedPointCtrl.Instance.hasBestArmWear(god.godId, pos));
    // Only the slot that opens next tells its level, and only while it is empty.
    m_openTxt.text = pos === getNextOpenPos(god) && !armId ? LvStr + q_openLevel : '';
    m_levelUp.visible = armId > 0 && !arms.armIsMaxLv(armId);
    setButton(m_levelUp, lang('LevelUp'), 'blue');
    m_levelUp.m_title.fontSize = SMALL_FONT;
    // Set at each drawing, since arm, hero and slot belong to what the cell shows now.
    onPress(m_levelUp, () => openDialog(DialogWindowType.ArmUpLvDlg, [armId, god, pos], { isModal: true }));
    onPress(m_item, () => {
      // A worn arm opens its card with hero and slot along, an empty slot opens the choice with 0
      // for no arm, and a closed one only tells the level it needs.
      if (armId) getItemDialogShow(oneOf(armId), 'GodPage', { extra: [god, pos], showGetWays: false });
      else if (isOpen) openDialog(DialogWindowType.GodArmChangeTips, [god, pos, q_type, 0]);
      else services.floatTip(lang('armSlotOpens', q_openLevel));
    });
  }
}

type Slot = ReturnType<typeof slotsInOrder>[number];
type SlotIcon = View<(typeof PageGod)['components']['ArmIcon_0']>;

/** By type, so that the special ones come last. */
const slotsInOrder = () => q_godemblem_open.values().toSorted((a, b) => a.q_type - b.q_type);
