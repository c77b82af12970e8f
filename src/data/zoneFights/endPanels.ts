import {
  BaseEndPanelStatus,
  EndPanelItems,
  ResEndPanelBaseMsg,
  ResEndPanelBecomeStrongMsg,
  ResEndPanelItemsGodsMsg,
  ResEndPanelItemsMsg,
} from '../../protocol/zoneFight';
import { DynamicSglZoneInfo, type SglZoneAwardItem } from '../../protocol/zoneRecords';

/** The messages by which the server tells how a fight has ended. */
export const END_PANELS = [
  ResEndPanelBaseMsg,
  ResEndPanelItemsMsg,
  ResEndPanelItemsGodsMsg,
  ResEndPanelBecomeStrongMsg,
] as const;
export type EndPanelMsg = InstanceType<(typeof END_PANELS)[number]>;

/** Of the left-hand side. */
export const EndStatus = { won: 0, lost: 1 } as const;

type Told = { readonly dynamicInfos: readonly DynamicSglZoneInfo[] };

export function endStatusOf({ panelInfo }: EndPanelMsg): BaseEndPanelStatus {
  return panelInfo instanceof BaseEndPanelStatus ? panelInfo : panelInfo.endStatus;
}

export const isWon = (panel: EndPanelMsg) => endStatusOf(panel).status === EndStatus.won;

/** The first value under a key. */
export function dynamicInfo({ dynamicInfos }: Told, key: string): string | undefined {
  return dynamicInfos.find(info => info.key === key)?.value;
}

/** Nothing for a fight without a record, of which a server may also say "" or "0". */
export function recordIdOf(told: Told): string | undefined {
  const id = dynamicInfo(told, 'recordId');
  return id && id !== '0' ? id : undefined;
}

export const toDynamicInfos = (facts: Readonly<Record<string, string | number | bigint>>) =>
  Object.entries(facts).map(([key, value]) => new DynamicSglZoneInfo({ key, value: String(value) }));

/** The end panel that a report of an earlier fight stands for. */
export function endPanelOfReport(
  status: Partial<Pick<BaseEndPanelStatus, 'status' | 'zoneModelId' | 'subModelId'>>,
  dynamicInfos: readonly DynamicSglZoneInfo[] = [],
  awards: readonly SglZoneAwardItem[] = [],
): ResEndPanelItemsMsg {
  const panelInfo = new EndPanelItems({ endStatus: new BaseEndPanelStatus(status), awards: [...awards] });
  return new ResEndPanelItemsMsg({ panelInfo, dynamicInfos: [...dynamicInfos] });
}
