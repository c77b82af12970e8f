/*
 * Shares the small pieces the pantheon views have in common: access to the data node, the openers
 * of the two resonance dialogs, and the drawing of one cost row.
 */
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

/**
 * A function and not a constant, so the node is looked up at each call and not when the module
 * loads.
 */
export const pantheon = () => services.data.PantheonDataNode;

export const openUpLevel = () => openDialog(DialogWindowType.PantheonUplevelDlg, null, { isModal: true });
export const openBreach = () => openDialog(DialogWindowType.PantheonBreachDlg, null, { isModal: true });

/**
 * Has the shape of a list's row drawer, item first and row second, so both dialogs pass it to
 * rows() as it is.
 */
export const drawCost = ({ itemModelId, num }: SimpleItem, row: Component) =>
  setIconItem3ByItem(row, itemModelId, Number(num));
