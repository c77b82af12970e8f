import { GameConfig } from '../../../core/gameConfig';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_property } from '../../../data/config/propertyTables';
import { GodTroop, type TroopBonusRow } from '../../../fight/entry/godTroop';
import type { ElementCounts } from '../../../fight/records';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { getSpaces, numberPairs } from '../../../framework/utils/text';

const SMALL = 1;
const LIGHT_AND_DARK = 2;

export interface Halo {
  readonly row: TroopBonusRow;
  readonly isActive: boolean;
}

/** All bonuses of a troop's elements. Of the small ones only the last that is met counts, and without it no other does. */
export function halosOf(counts: ElementCounts): { small: Halo[]; lightAndDark: Halo[] } {
  const rows = GodTroop.makePrepareList().map(troop => troop.getCfg());
  const ofType = (type: number, active: readonly (TroopBonusRow | undefined)[]) =>
    rows.filter(row => row.q_type === type).map(row => ({ row, isActive: active.includes(row) }));
  const ordinary = GodTroop.getSuitedTroop(counts);
  return {
    small: ofType(SMALL, [ordinary]),
    lightAndDark: ofType(LIGHT_AND_DARK, ordinary ? GodTroop.getSuitedTroopGuangAn(counts) : []),
  };
}

/** The first of a row's texts says what it asks for; the second says it in short. */
export const requirementOf = (row: TroopBonusRow, which: 0 | 1): string =>
  ModeTextProtoManager.Instance.get_q_god_nimbus_desc(row.q_desc.split(',')[which] ?? 0);

export const smallBonusText = (halo: Halo): string =>
  dimmed(halo, attributeLines(halo).join(GameConfig.IS_CN_TW ? '<br>' : '&nbsp;'));

export const lightAndDarkText = (halo: Halo): string =>
  dimmed(halo, `${requirementOf(halo.row, 1)} ${attributeLines(halo).join('&nbsp;')}`);

export const dimmed = ({ isActive }: Halo, text: string): string =>
  isActive ? text : `<font color='${GlobalConst.GRAY}'>${text}</font>`;

/** The attributes go into two lines in turn. */
function attributeLines({ row, isActive }: Halo): [string, string] {
  const lines: [string, string] = ['', ''];
  numberPairs(row.q_godAttr).forEach(([id, value], i) => {
    const name = q_property.get(id)?.q_property_name ?? '';
    const amount = ` +${value / 100}%`;
    lines[i % 2] += name + (isActive ? `<font color ='#00FF00'>${amount}</font>` : amount) + getSpaces(3);
  });
  return lines;
}
