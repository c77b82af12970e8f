/*
 * Shows the player's gods with their remaining health and anger and offers to restore them for one
 * recovery item. `fill` sets the item part at once, then asks for the pantheon; the answer goes
 * through `godsOf` into the list, whose renderer looks up the health of each god.
 */
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { inBag } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { RECOVERY_ITEM } from '../../../data/config/stars/twelveStarProtoManger';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { ResPantheonInfoMsg } from '../../../protocol/pantheon';
import { dialog } from '../../framework/dialog';
import { drawByMeans } from '../../framework/drawnByMeans';
import { layout } from '../../framework/layout';
import { PageTwelveStars } from '../../packages/PageTwelveStars';
import { drawGod, drawNobody, drawWounds, recoveryIcon } from './parts';

const View = layout(PageTwelveStars, 'GodRecoverCom', {
  frame: 'm_frame',
  gods: 'm_gods',
  held: 'm_n4',
  cancel: 'm_n6',
  sure: 'm_n7',
  note: 'm_n9',
});

/** What fights have left of the player's gods. One item gives them all back. */
export class RecoverHPWnd extends dialog(View) {
  override readonly renewal = 'closes';

  override initLogic() {
    const { ui } = this;
    ui.note.text = lang(672);
    ui.cancel.title = lang('cancel');
    ui.sure.title = lang('sure');
    ui.gods.rows<GodPictorialInfo | undefined>((god, icon) => {
      if (!god) return drawNobody(icon);
      const { GodData } = services.data;
      const hp = GodData.getGodHP(CopyTypeName.copyStar, god.godId);
      drawGod(icon, god);
      // Comes after `drawGod`, since it empties the level text of a fallen god.
      drawWounds(icon, { hp, anger: GodData.getGodAnger(CopyTypeName.copyStar, god.godId) });
    });
    this.click(ui.cancel, () => this.onHideSelf());
    // `whyNot` is false when recovery is possible, otherwise the text of the reason.
    this.offers(ui.sure, () => ({
      whyNot: !services.data.TwelveStarsNode.canRecover && lang('starsAllWell'),
      costs: [{ id: RECOVERY_ITEM, num: 1 }],
      does: () => services.data.TwelveStarsNode.ReqStarResetHpAnger(),
    }));
  }

  override fill(_zone: number) {
    const { held, gods } = this.ui;
    this.title = q_item.find(RECOVERY_ITEM)?.q_name;
    held.m_icon.url = recoveryIcon();
    drawByMeans(held, () => {
      held.m_count.text = shortNumberByUnit(inBag(RECOVERY_ITEM));
    });
    // Clears the gods of an earlier fill while the answer is on its way.
    gods.items = [];
    services.data.PantheonDataNode.reqPantheonInfo(info => {
      // The answer may come after the window is gone.
      if (!this.isDispose) gods.items = godsOf(info);
    });
  }
}

function godsOf({ topGodIds, cells }: ResPantheonInfoMsg): (GodPictorialInfo | undefined)[] {
  const gods = GodDataCtrl.Instance;
  // Ids of zero or null are falsy and drop out here.
  const ids = [...topGodIds, ...cells.map(({ godId }) => godId)].filter(Boolean);
  // The pantheon's gods lead, then come the fire gods not among them, then the assisting ones: ids
  // 5 and 7 with fire gods 7 and 9 give 5, 7, 9. An id without a pictorial stays as undefined and
  // is drawn as an empty slot.
  return [
    ...ids.map(id => gods.getGodPicByGodId(id)),
    ...gods.getFireGods().filter(({ godId }) => !ids.includes(godId)),
    ...services.data.AssisGodsNode.getWarTeamAssisGods(CopyTypeName.copyStar),
  ];
}
