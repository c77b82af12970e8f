import { q_god_adventure } from '../../../../data/config/adventure/advTables';
import { q_dungeon_buff } from '../../../../data/config/adventure/dgaProtoMgr';
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';

/** In what the soul cards of the two modes differ. */
export const adventureSouls = {
  find: q_god_adventure.find,
  node: () => services.data.AdventureData,
  held: (): readonly number[] => services.data.AdventureData.chaterInfo.buffIdList,
  decimals: 0,
  cardDialog: Type.AdvSoulDlg,
};

export const dungeonSouls = {
  find: q_dungeon_buff.find,
  node: () => services.data.DgaData,
  held: (): readonly number[] => services.data.DgaData.dgaInfo?.buffIdList ?? [],
  decimals: 2,
  cardDialog: Type.DgaBuffDetailDlg,
};

export type SoulMode = typeof adventureSouls | typeof dungeonSouls;

/** Whether cards are shown by themselves, or with what they do for a troop. */
export const SoulView = { plain: 0, troop: 1 } as const;
/** Cards stand on a dark ground. */
export const SOULS_LOOK = { isModal: true, bgType: 8, bgAlpha: 0.9 } as const;
