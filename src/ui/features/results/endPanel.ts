/*
 * Brings the different messages that end a fight into one shape, EndPanel, so that callers needn't
 * know which kind arrived. readEndPanel works it out with the help of statusOf and experienceOf,
 * and accepts values that are no end panel too. sortRewards is a separate step that orders the
 * rewards for display.
 */
import { I18nMgr } from '../../../core/i18nMgr';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_item } from '../../../data/config/itemTables';
import {
  BaseEndPanelStatus,
  ResEndPanelBaseMsg,
  ResEndPanelBecomeStrongMsg,
  ResEndPanelItemsGodsMsg,
  ResEndPanelItemsMsg,
  type SglZoneGodExp,
} from '../../../protocol/zoneFight';
import type { SglZoneAwardItem } from '../../../protocol/zoneRecords';
import { SortItems } from '../../framework/utils/rewards';

/**
 * The value missing is put in by readEndPanel itself when a panel has no status. It differs from
 * won, so such a panel counts as not won.
 */
export const Status = { won: 0, lost: 1, missing: 1001, toldByValue: 2000 } as const;

const FIRST_ITEM = -2;

/** What all kinds of end panels tell. */
export interface EndPanel {
  resultData: BaseEndPanelStatus;
  rewards: SglZoneAwardItem[];
  godsData: readonly SglZoneGodExp[];
  dynamiData: Map<string, string>;
  isVin: boolean;
}

export function readEndPanel(panel: unknown): EndPanel {
  const hasItems = panel instanceof ResEndPanelItemsGodsMsg || panel instanceof ResEndPanelItemsMsg;
  const isMessage =
    hasItems || panel instanceof ResEndPanelBaseMsg || panel instanceof ResEndPanelBecomeStrongMsg;
  const dynamiData = new Map<string, string>();
  // A value that isn't a message gives an empty map. If a key comes twice the last value stays,
  // and only eName is passed through the translation of names.
  for (const { key, value } of isMessage ? panel.dynamicInfos : []) {
    dynamiData.set(key, key === 'eName' ? I18nMgr.Instance.parseLocName(value) : value);
  }
  const resultData = statusOf(panel) ?? new BaseEndPanelStatus({ status: Status.missing });
  const { zoneModelId, status } = resultData;
  // Here the status leaves the outcome open and the entry 'win' settles it: '1' is a victory,
  // while another number or a missing entry is not.
  const isToldByValue = zoneModelId === CopyTypeName.copyStar && status === Status.toldByValue;
  // The awards are copied, so sorting them in place later leaves the message as it came.
  return {
    resultData,
    rewards: hasItems ? [...panel.panelInfo.awards] : [],
    godsData: experienceOf(panel),
    dynamiData,
    isVin: isToldByValue ? Number(dynamiData.get('win')) === 1 : status === Status.won,
  };
}

/** Nothing for what is no end panel. */
export function statusOf(panel: unknown): BaseEndPanelStatus | undefined {
  // Messages with items hold the status one step deeper, while in the other two panelInfo is the
  // status itself.
  if (panel instanceof ResEndPanelItemsGodsMsg || panel instanceof ResEndPanelItemsMsg)
    return panel.panelInfo.endStatus;
  if (panel instanceof ResEndPanelBaseMsg || panel instanceof ResEndPanelBecomeStrongMsg)
    return panel.panelInfo;
  return panel instanceof BaseEndPanelStatus ? panel : undefined;
}

function experienceOf(panel: unknown): readonly SglZoneGodExp[] {
  if (panel instanceof ResEndPanelItemsGodsMsg) return panel.panelInfo.godsExp;
  return panel instanceof ResEndPanelBecomeStrongMsg ? panel.godsExp : [];
}

/** Sorts the list itself. */
export function sortRewards(rewards: SglZoneAwardItem[], copyType: number): void {
  if (copyType === CopyTypeName.copyGuild || copyType === CopyTypeName.copyGuild2) {
    SortItems(rewards);
    return;
  }
  // Ranks the id -2 first, then real items with a positive id, then the rest: with equal flags, 0,
  // 7, -2 become -2, 7, 0.
  const kind = (id: number) => (id === FIRST_ITEM ? 2 : Number(id > 0));
  const quality = (id: number) => q_item.find(id)?.q_quality ?? 0;
  // Each comparison counts only if the one before is a tie. All run from high to low, and an item
  // without a table row has quality 0.
  rewards.sort(
    (a, b) =>
      b.flag - a.flag ||
      kind(b.itemModelId) - kind(a.itemModelId) ||
      quality(b.itemModelId) - quality(a.itemModelId),
  );
}
