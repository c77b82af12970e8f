/*
 * Shows the kinds of gem a player gathers and opens a counter dialog where they are exchanged. A
 * redraw turns the missions of two model types into gems and exchange offers, draws the gem rows,
 * lights the red point and then sends an event. The dialog gets functions that read the same two
 * fields, not copies of them, so what it reads after the event is the data of the latest draw. An
 * exchange goes back through the button of the chosen offer.
 */
import { q_item } from '../../../data/config/itemTables';
import { ButtonState } from '../../../data/nodes/activities/activityKinds';
import type { ActItemInfo } from '../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../data/nodes/activities/buttonInfo';
import { buttonAt, numberAt, paramsAt, textAt } from '../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { GlobalConst } from '../../../framework/utils/globalConst';
import type { ActivityMissionInfo } from '../../../protocol/activities';
import { type ActivityView, activityView } from '../../common/activities/activityView';
import { widget } from '../../common/activities/newActivityCom';
import { fillList } from '../../common/activities/rewardIcons';
import { showItem } from '../../framework/icons/itemIcon';
import { openDialog } from '../../framework/openDialog';
import { onAddListFit } from '../../framework/utils/placing';
import { countText, intoPicture } from './parts';

/**
 * Indexes into the activity's own widgets; index 0, the background, is written out in draw.
 */
const Own = { time: 1, description: 2, name: 4, icon: 5, counterPicture: 6 } as const;
const Mission = { gem: 2054, exchange: 2055 } as const;
const LIST_OFFSET = -227;
/** The counter draws itself anew when it hears this. */
const Act_GemExchange_Data_Msg = 'Act_GemExchange_Data_Msg';

/** A kind of gem; the count of its item is what the player has gathered. */
interface GemItemInfo {
  /**
   * Its num is replaced in gemOf and so means what is gathered, not an amount to be given.
   */
  item: ActItemInfo;
  desc: string;
  funcId: number;
  button?: ActButtonInfo;
}

/**
 * An offer at the counter. The text and the count come from the same widget, the count being its
 * second parameter.
 */
interface GemExchangeInfo {
  costs: ActItemInfo[];
  items: ActItemInfo[];
  exchangeText: string;
  exchangeCount: number;
  button?: ActButtonInfo;
}

/** Gems that are gathered all over the game, and the counter that takes them. */
export class NewActivityTitle_20 extends widget(activityView('title_20')) {
  private m_items: readonly GemItemInfo[] = [];
  /**
   * Undefined until the first draw, which keeps the counter from opening with nothing to show.
   */
  private m_exchangeItems?: readonly GemExchangeInfo[];

  override initLogic() {
    // The picture and the name both lead to the counter.
    for (const part of [this.ui.m_icon, this.ui.m_title]) this.click(part, this.openCounter);
    onAddListFit(this.View!, this.ui.m_items, LIST_OFFSET);
  }

  draw() {
    const { m_time, m_desc, m_title, m_icon, m_items, m_rp } = this.ui;
    this.walk({
      0: this.background,
      [Own.time]: this.into(m_time),
      [Own.description]: this.into(m_desc),
      [Own.name]: this.into(m_title),
      [Own.icon]: intoPicture(m_icon),
    });
    // Both fields must be filled before the event at the end, because a listener that calls the
    // dialog's data function reads them at once.
    this.m_items = this.missionsOf(Mission.gem).map(mission => this.gemOf(mission));
    this.m_exchangeItems = this.missionsOf(Mission.exchange).map(mission => this.offerOf(mission));
    fillList(m_items, this.m_items, (row, gem) => this.drawGem(row, gem));
    // One offer that is ready is enough for the red point.
    m_rp.visible = this.m_exchangeItems.some(({ button }) => button?.buttonInfo.state === ButtonState.ready);
    this.MsgDispatcher.sendEvent(Act_GemExchange_Data_Msg);
  }

  private gemOf(mission: ActivityMissionInfo): GemItemInfo {
    const { widgets } = mission;
    const item = this.getActItemInfo(textAt(widgets, 1));
    // Overwrites the count parsed with the item by the second parameter of widget 3. The rows and
    // isEnough both rely on this number.
    item.num = numberAt(widgets, 3, 1);
    return { item, desc: textAt(widgets, 2), funcId: numberAt(widgets, 4), button: buttonAt(mission, 5) };
  }

  private offerOf(mission: ActivityMissionInfo): GemExchangeInfo {
    const { widgets } = mission;
    return {
      costs: this.getActItemInfos(paramsAt(widgets, 1)),
      items: this.getActItemInfos(paramsAt(widgets, 2)),
      exchangeText: countText(widgets, 3),
      exchangeCount: numberAt(widgets, 3, 1),
      button: buttonAt(mission, 4),
    };
  }

  /**
   * An item without a table entry still gets its row, but with an empty name and count. A known
   * item with nothing gathered shows 0.
   */
  private drawGem(row: ActivityView<'GemKind'>, { item, desc, funcId, button }: GemItemInfo): void {
    const proto = q_item.find(item.mid);
    showItem(row.m_item, item.mid);
    row.m_item.m_item_num.text = proto ? String(item.num) : '';
    row.m_name.text = proto?.q_name ?? '';
    if (proto) row.m_name.color = GlobalConst.EquiptColor[proto.q_quality];
    row.m_desc.ubb = desc;
    row.m_button.title = button?.buttonInfo.text ?? '';
    this.click(row.m_button, () => this.gotoByFuncId(funcId));
  }

  /**
   * Does nothing before the first draw.
   */
  private openCounter(): void {
    if (!this.m_exchangeItems) return;
    // A function, so that the dialog can ask again after a redraw has replaced the arrays.
    const data = () =>
      [
        textAt(this.widgets, Own.name),
        textAt(this.widgets, Own.counterPicture),
        this.m_exchangeItems ?? [],
        this.m_items,
      ] as const;
    // Looks only among the gems of this activity, and an item that is not one of them counts as
    // not enough. With 30 gathered, a need of 30 passes and 31 does not.
    const isEnough = (itemId: number, count: number) => {
      const gem = this.m_items.find(({ item }) => item.mid === itemId);
      return !!gem && gem.item.num >= count;
    };
    // The number of exchanges travels as text, so three at once are sent as "3". An offer without
    // a button sends nothing.
    const callback = ({ button }: GemExchangeInfo, times: number) =>
      button &&
      this.OnMisButtonClick(this.activityId, button.index, button.ctrlIndex, true, -1, String(times));
    openDialog(DialogWindowType.ActGemExchangeDlg, [data, isEnough], { isModal: true, callback });
  }
}
