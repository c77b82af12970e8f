import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { isGodFire } from '../../../data/gods/godRules';
import { CellKind } from '../../../data/nodes/holyLand/pantheonCells';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { setIconItem3ByItem } from '../../framework/icons/labels';
import { openDialog } from '../../framework/openDialog';
import type { PagePantheon } from '../../packages/PagePantheon';

type Components = (typeof PagePantheon)['components'];
export type PantheonView<Name extends keyof Components> = View<Components[Name]>;

export const pantheon = () => services.data.PantheonDataNode;

/** Whom a cell of this kind can take. */
export function candidatesFor(kind: number) {
  const node = pantheon();
  const cells = [...node.getCells(), ...node.getFireInfo().fireCells];
  const taken = new Set([...node.getTopGodIds(), ...cells.map(cell => cell.godId)]);
  return GodDataCtrl.Instance.GodPicInfos.filter(
    god => !taken.has(god.godId) && isGodFire(god) === (kind === CellKind.fire),
  );
}

export const openUpLevel = () => openDialog(DialogWindowType.PantheonUplevelDlg, null, { isModal: true });
export const openBreach = () => openDialog(DialogWindowType.PantheonBreachDlg, null, { isModal: true });

export const drawCost = ({ itemModelId, num }: SimpleItem, row: Component) =>
  setIconItem3ByItem(row, itemModelId, Number(num));
