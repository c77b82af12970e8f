/*
 * Keeps the short list of events that the piece has met and draws it. The server's list comes in
 * through init(), and each finished step may add one record after it. Both ways redraw the whole
 * list and scroll to its end, where the newest record stands. The event's text and kind aren't
 * stored but looked up by its id when a row is drawn.
 */
import {
  MonopolyEvent,
  q_monopoly,
  q_monopoly_event,
} from '../../../../data/config/activities/monopolyProtoMgr';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { lang } from '../../../../framework/utils/lang';
import type { ValueItemInfo } from '../../../../protocol/itemRecords';
import { MonopolyDiceRecordInfo } from '../../../../protocol/monopoly';
import type { ActivityView } from '../../../common/activities/activityView';
import { fillList } from '../../../common/activities/rewardIcons';
import { setIconItem3 } from '../../../framework/icons/labels';

/** From so many on, a new record pushes the oldest out. */
const KEPT = 5;
const ICON_SCALE = 0.9;

/** The list of what the piece has met lately. */
export class Title33Record {
  private m_data: MonopolyDiceRecordInfo[] = [];
  private m_isInted = false;

  constructor(private readonly view: ActivityView<'Title33Record'>) {}

  /**
   * Replaces whatever the list held. It works on a copy, so adding and dropping records later
   * leaves the caller's array alone.
   */
  init(records: readonly MonopolyDiceRecordInfo[]): void {
    this.m_isInted = true;
    this.m_data = [...records];
    this.show(false);
  }

  isInited(): boolean {
    return this.m_isInted;
  }

  addRecord(cellId: number, items: readonly ValueItemInfo[]): void {
    const eventId = q_monopoly.find(cellId)?.q_event;
    const event = eventId ? q_monopoly_event.find(eventId) : undefined;
    // Cells without an event leave no record, and neither does an item event that gave nothing.
    if (!event || (event.q_type === MonopolyEvent.item && !items.length)) return;
    // Drops one record at most, so a list that came with 8 stays at 8 and isn't cut to 5.
    if (this.m_data.length >= KEPT) this.m_data.shift();
    this.m_data.push(new MonopolyDiceRecordInfo({ eventId, items: [...items] }));
    this.show(true);
  }

  private show(animated: boolean): void {
    this.view.m_empty.text = this.m_data.length ? '' : lang('diceSource', lang('264'));
    fillList(this.view.m_records, [...this.m_data], drawRecord);
    this.view.m_records.scrollPane.scrollToEnd(animated);
  }
}

/**
 * Shows the notice for other events and the item for item events, and of several items just the
 * first. Each text is set in either case, so a row that is drawn again keeps nothing of its former
 * record.
 */
function drawRecord(row: ActivityView<'Title33RecordRow'>, { eventId, items }: MonopolyDiceRecordInfo): void {
  const event = q_monopoly_event.find(eventId);
  const isItem = event?.q_type === MonopolyEvent.item;
  const [item] = items;
  const { m_title, m_item: box } = row.m_item;
  row.m_c1.selectedIndex = Number(isItem);
  row.m_content.text = !isItem && event?.q_notice ? `${lang('131')} ${event.q_notice}` : '';
  // Follows the text, since the height of the content depends on it.
  row.height = row.m_content.height;
  m_title.text = item ? `${lang('131')} ` : '';
  setIconItem3(box, item ? itemIconUrl(item.itemMId) : '', item ? String(item.num) : '');
  box.m_icon.setPivot(0.5, 0.5);
  box.m_icon.setScale(ICON_SCALE);
}
