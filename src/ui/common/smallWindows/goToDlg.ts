/*
 * Shows a text with clickable ways below it, parsed from a list of numbers, and follows the one
 * the player picks.
 */
import type { GetWay } from '../../../data/config/itemGetWayProtoManager';
import { GetNumArray } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { HandlerClickEventWithCloseAndOpenOther, isKeptByFight } from '../../framework/utils/links';
import { drawWay, showWays, WaysView, waysOf } from './getWayRows';

export type GoToDlgArgs = [text: string, ways: string, title?: string, callback?: (() => void) | null];

/** A notice with ways to go on. The opener hears when the player has taken one. */
export class GoToDlg extends dialog(WaysView) {
  override initLogic() {
    this.ui.list.rows<GetWay>((way, row) => {
      drawWay(way, row);
      this.click(row, () => this.go(way));
    });
  }

  override fill([text, ways, title, callback = null]: GoToDlgArgs) {
    this.title = title;
    // Set on every filling, so that without a new callback the former opener isn't told.
    this.callback = callback;
    this.growTo(showWays(this.ui, text, waysOf(GetNumArray(ways))));
  }

  private go({ q_typeId }: GetWay) {
    // In a fight the window stays open and the opener hears nothing.
    if (isKeptByFight()) return;
    // The link closes this window.
    const { callback } = this;
    HandlerClickEventWithCloseAndOpenOther(`Panel_${q_typeId}`);
    callback?.();
  }
}
