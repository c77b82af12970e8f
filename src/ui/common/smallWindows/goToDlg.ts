import type { GetWay } from '../../../data/config/itemGetWayProtoManager';
import { GetNumArray } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { HandlerClickEventWithCloseAndOpenOther, isKeptByFight } from '../../framework/utils/links';
import { drawWay, showWays, WaysView, waysOf } from './getWayRows';

export type GoToDlgArgs = [text: string, ways: string, title?: string];

/** A notice with ways to go on. */
export class GoToDlg extends dialog(WaysView) {
  override initLogic() {
    this.ui.list.rows<GetWay>((way, row) => {
      drawWay(way, row);
      this.click(row, () => this.go(way));
    });
  }

  override fill([text, ways, title]: GoToDlgArgs) {
    this.title = title;
    this.growTo(showWays(this.ui, text, waysOf(GetNumArray(ways))));
  }

  private go({ q_typeId }: GetWay) {
    if (!isKeptByFight()) HandlerClickEventWithCloseAndOpenOther(`Panel_${q_typeId}`);
  }
}
