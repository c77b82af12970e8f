/*
 * Gives the events of the model their slots for the sea and keeps the choice in the device's
 * storage. `placeEvents` first restores remembered places, then deals the remaining slots at
 * random, and writes back only if something changed. The model shares the work: `sailEvents` is
 * read, `eventSlots` is built anew, and `evtPosDict` holds the places between calls, so storage is
 * read only while that is empty.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ArrUtils } from '../../../framework/arrUtils';
import { H5Console } from '../../../framework/h5Console';
import { storage } from '../../../platform/storage';
import { SailRobProtoMgr } from '../../config/voyage/sailRobProtoMgr';
import { NO_SLOT, type SailEvent } from './sailRecords';
import type { SailRobModel } from './sailRobModel';

/** Gives each event a slot on the sea. The device remembers them under the key, so that nothing jumps about. */
export function placeEvents(model: SailRobModel, key: string): void {
  const slotCount = SailRobProtoMgr.Instance.getMaxSlots();
  const events = model.sailEvents;
  if (events.length > slotCount) {
    if (GameConfig.DEBUG) return void H5Console.log('事件数量必须小于等于坑位数量');
    // This shortens the model's own list, not a copy, so the surplus events are gone for other
    // readers as well.
    events.length = slotCount;
  }
  const slots: (SailEvent | null)[] = (model.eventSlots = Array(slotCount).fill(null));
  const put = (event: SailEvent, slot: number) => {
    event.pos = slot;
    slots[slot] = event;
  };
  // Known events are reused with their old `pos`, so it must be cleared or they would be passed
  // over when free slots are dealt.
  for (const event of events) event.pos = NO_SLOT;

  model.evtPosDict ??= readPlaces(key);
  let hasChanged = !model.evtPosDict;
  const places = (model.evtPosDict ??= {});
  for (const [id, slot] of Object.entries(places)) {
    const event = events.find(one => String(one.id) === id);
    if (event && Number.isInteger(slot) && slot >= 0 && slot < slotCount) put(event, slot);
    // Until the sea is refreshed, an event that is away may come back to its place.
    else if (model.isEventRefreshed) hasChanged = delete places[id];
  }

  const free = ArrUtils.randSort([...slots.keys()].filter(slot => !slots[slot]));
  for (const event of events.filter(({ pos }) => pos === NO_SLOT)) {
    const slot = free.pop();
    if (slot === undefined) break;
    put(event, slot);
    places[event.id] = slot;
    hasChanged = true;
  }

  // With stored places {7: 2, 9: 2} both events are put into slot 2 and the second displaces the
  // first, leaving one filled slot for two events. The empty dictionary makes the second run deal
  // all slots afresh without reading storage.
  if (slots.filter(Boolean).length !== events.length) {
    // Two stored entries named one slot.
    model.evtPosDict = {};
    placeEvents(model, key);
  } else if (hasChanged) storage.store.setItem(key, JSON.stringify(places));
}

function readPlaces(key: string): Record<string, number> | null {
  const text = storage.store.getItem(key);
  if (!text) return null;
  try {
    const places = JSON.parse(text);
    // A stored `null` passes the typeof test too and comes back as null, just as if nothing were
    // stored. The slot numbers are checked later, in `placeEvents`.
    return typeof places === 'object' && !Array.isArray(places) ? places : null;
  } catch {
    H5Console.log('解析大航海事件位置JSON数据失败');
    return null;
  }
}
