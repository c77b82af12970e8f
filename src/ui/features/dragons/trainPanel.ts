/*
 * Draws the training slots of one dragon with the attributes they give, and handles a tap on a
 * slot. Each draw takes the dragon's id from the panel's parameter and hands fresh items to two
 * lists, whose row renderers the constructor has set. The training record tells the state of a
 * slot: without one it is locked, and with one but no god it is vacant. The same record decides in
 * openSlot whether a tap leads to choosing a god, to unlocking or to a hint.
 */
import type { DragonTrain } from '../../../data/config/holyLand/dragonTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import type { AttrInfo } from '../../../data/nodes/holyLand/attrInfo';
import { getSimpleItems } from '../../../data/text/simpleItems';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { createView } from '../../../platform/kit/build';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { drawGod } from '../../common/godIcons';
import { godItemUInil } from '../../framework/icons/heroIcon';
import { godItemUIMask, Overlay } from '../../framework/icons/overlay';
import { openDialog } from '../../framework/openDialog';
import { PageDragon } from '../../packages/PageDragon';
import { type Click, ComBase } from './comBase';
import { node, owned, type Part, redPoints, tables } from './parts';

const IDLE_ALPHA = 0.5;

/** The slots in which gods train a dragon, and what they give it. */
export class Train extends ComBase<Part<'Train'>> {
  /**
   * Matched to the attribute rows by index, so it needs an entry for each of them, in the same
   * order.
   */
  private best: AttrInfo[] = [];

  constructor(click: Click) {
    super(createView(PageDragon, 'Train'), click);
    this.com.m_tips.text = lang('dragonTrainTip');
    this.com.m_slots.rows<DragonTrain>((slot, row) => this.drawSlot(slot, row));
    this.com.m_attrs.rows<AttrInfo>((attribute, row, index) => {
      row.m_icon.url = attribute.icon;
      row.m_name.text = attribute.name;
      row.m_num.text = `+${attribute.getNum1Text()}`;
      row.m_best.text = lang('dragonTrainBest', this.best[index].getNum1Text());
      row.alpha = attribute.isActive ? 1 : IDLE_ALPHA;
    });
  }

  protected draw(): void {
    const { dragonId } = this.m_param;
    // Must be set before the attribute list gets its items, because the row renderer reads from
    // it.
    this.best = DragonUtils.getTrainMaxAttrs(dragonId);
    this.com.m_slots.items = tables.getTrains(dragonId);
    this.com.m_attrs.items = DragonUtils.getTrainAttrs(dragonId);
  }

  private drawSlot(slot: DragonTrain, row: Part<'TrainSlot'>): void {
    const record = owned().getTrainInfo(slot.q_dragon, slot.q_pos);
    const god = record?.godId ? GodDataCtrl.Instance.getGodPicByGodId(record.godId) : undefined;
    row.name = `slot${slot.q_pos}`;
    row.m_name.text = slot.q_name;
    row.m_plus.text = god ? DragonUtils.getPlusTextByStars(god.starCnt, god) : '';
    row.m_rp.visible = redPoints.getTrainRp(slot.q_dragon, slot.q_pos);
    if (god) drawGod(row.m_god, god);
    else godItemUInil(row.m_god);
    const vacancy = record ? Overlay.add : Overlay.locked;
    godItemUIMask(row.m_god, god ? Overlay.none : vacancy);
    this.click(row, () => openSlot(slot));
  }
}

/**
 * Slots open in order: slot 1 can be unlocked at once, while slot 3 without a record needs slot 2
 * open first, and until then a tap only floats a tip.
 */
function openSlot(slot: DragonTrain): void {
  const { q_id, q_dragon, q_pos, q_cost } = slot;
  const record = owned().getTrainInfo(q_dragon, q_pos);
  if (record) {
    // An answer of 0, meaning no god, is sent on like any other id.
    const callback = (godId: bigint) => node().reqDragonTrain(q_id, godId);
    openDialog(DialogWindowType.DragonTrainSelDlg, [slot, record], { isModal: true, callback });
  } else if (q_pos === 1 || owned().isOpenTrain(q_dragon, q_pos - 1)) {
    DragonUtils.openUnlockTrain(q_id, getSimpleItems(q_cost));
  } else services.floatTip(lang('dragonTrainInTurn'));
}
