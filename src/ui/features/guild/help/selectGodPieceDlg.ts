/*
 * Lets the player pick one piece out of a list and passes its model id to the caller. The choice
 * lives as an index in the parameter object: a tap writes it, the row drawing reads it to place
 * the tick, and the sure button turns it back into an id. Sending the choice does not close the
 * dialog; that is left to the guild help event together with `hasGone`.
 */
import { GuildHelpData } from '../../../../data/nodes/guild/guildHelpData';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { PageGuild } from '../../../packages/PageGuild';

const View = layout(PageGuild, 'SelectGodPieceDlg', {
  frame: 'm_bgCom',
  desc: 'm_desc',
  items: 'm_items',
  sure: 'm_sure',
});

export class SelectGodPieceParam {
  title = '';
  desc = '';
  /** The dialog writes the player's choice here. */
  selectedIndex = 0;
  itemModelIds: readonly number[] = [];
  onItemCb?: (itemModelId: number) => void;

  static getGuildSelectGodPieceParam(
    itemModelIds: readonly number[],
    onItemCb: SelectGodPieceParam['onItemCb'],
  ) {
    return Object.assign(new SelectGodPieceParam(), {
      title: lang('107185'),
      desc: lang('107186'),
      itemModelIds,
      onItemCb,
    });
  }
}

/** Whose pieces the player asks for. It stays open until the guild has the request. */
export class SelectGodPieceDlg extends dialog(View) {
  private param = new SelectGodPieceParam();

  override initLogic() {
    const { items, sure } = this.ui;
    sure.title = lang('sure');
    items.rows<number>((piece, icon, index) => {
      itemUI(icon, piece, { click: ItemClick.none });
      // The tick follows from the index alone. If 0 was chosen and row 2 is tapped, the redraw
      // gives row 0 no mask and row 2 the tick.
      itemUIMask(icon, index === this.param.selectedIndex ? Overlay.ticked : Overlay.none);
      onTap(icon, () => {
        this.param.selectedIndex = index;
        items.redraw();
      });
    });
    this.closeWhenGone(GuildHelpData.GUILD_HELP_UPDATE);
    this.click(sure, () => {
      // With an empty list, index 0 finds undefined; the comparison with 0 is then false and
      // nothing is sent.
      const piece = this.param.itemModelIds[this.param.selectedIndex];
      if (piece > 0) this.param.onItemCb?.(piece);
    });
  }

  override hasGone() {
    // A help update that arrives while `helpCd` is still 0 leaves the dialog open.
    return services.data.GuildNode.helpData.helpCd > 0;
  }

  override fill([param]: [SelectGodPieceParam]) {
    // Keeps the caller's own object and not a copy, since the choice is written into it. It has to
    // be set before the list gets its items, because drawing a row reads `selectedIndex` from it.
    this.param = param;
    this.title = param.title;
    this.ui.desc.text = param.desc;
    this.ui.items.items = param.itemModelIds;
  }
}
