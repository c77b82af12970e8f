/*
 * Lists every chapter of the road with the player who cleared it and the reward tied to that.
 * Showing the dialog asks for the passes; the replies refill the list, and each row looks up its
 * own pass in the shared node. One button claims for all chapters together, so rows show the state
 * of their reward but offer no claim of their own.
 */
import { CutName } from '../../../core/playerName';
import { q_god } from '../../../data/config/godTables';
import { q_transcend_main, type TsrChapter } from '../../../data/config/voyage/tsrProtoMgr';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { PassReward, TsrRedPoint } from '../../../data/nodes/voyage/tsrDataNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import * as wire from '../../../protocol/transcend';
import { drawRoleHead } from '../../common/players/roleHead';
import { dialog } from '../../framework/dialog';
import { showItem } from '../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { itemRoleHeadnil, setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PageTranscendRoad } from '../../packages/PageTranscendRoad';
import type { TsrPart } from './parts';

const View = layout(PageTranscendRoad, 'TsrServersRewardDlgCom', {
  frame: 'm_bgCom',
  list: 'm_items',
  claim: 'm_button',
});

/** The source of the clearers' cards. */
const FROM_ROAD = 8;
/**
 * A state without an entry here is drawn as locked by drawRow.
 */
const overlays: Readonly<Record<number, number>> = {
  [PassReward.waiting]: Overlay.none,
  [PassReward.taken]: Overlay.ticked,
};

/** Who has first passed each chapter, and what everybody gets for that. */
export class TsrServersRewardDlg extends dialog(View) {
  private readonly node = services.data.transcendRoad;

  override initLogic() {
    this.title = lang('110307');
    this.ui.claim.title = lang('736');
    this.ui.list.rows<TsrChapter>((chapter, row) => this.drawRow(chapter, row));
    // One waiting reward among the passes is enough to make whyNot false; otherwise it gives the
    // text that says there is nothing to claim.
    this.offers(this.ui.claim, () => ({
      told: wire.ResTranscendRolePassInfoMsg,
      whyNot:
        !this.node.passInfo.some(pass => pass.passRewardState === PassReward.waiting) &&
        lang('nothingToClaim'),
      // Names no chapter, as the claim is not made row by row.
      does: () => this.node.reqGetPassReward(),
    }));
    this.listen(wire.ResTranscendRolePassInfoMsg, this.drawList);
    this.listen(wire.ResTranscendGetPassRewardMsg, this.drawList);
    for (const news of [wire.ResTranscendInfoMsg, wire.ResTranscendUpdateRedInfosMsg])
      this.listen(news, this.drawRedPoint);
  }

  override onOpen() {
    // Clears the rows of the last visit, which would otherwise stand there until the reply comes.
    this.ui.list.items = [];
  }

  override onDisplay() {
    this.node.reqRolePassInfo();
    this.drawRedPoint();
  }

  private drawList() {
    // The rows come from the chapter table and not from the passes, so chapters that nobody has
    // cleared are listed as well.
    this.ui.list.items = q_transcend_main.values();
  }

  private drawRow({ q_key, q_head, q_reward }: TsrChapter, row: TsrPart<'PassRow'>) {
    // Undefined as long as the node holds no pass for this chapter.
    const pass = this.node.passInfo.find(({ chapterId }) => chapterId === q_key);
    const [item, count] = GetNumArray(q_reward);
    const god = q_god.find(q_head);
    showItem(row.m_reward, item, count);
    // A missing pass is looked up as state 0.
    itemUIMask(row.m_reward, overlays[pass?.passRewardState ?? 0] ?? Overlay.locked);
    row.m_desc.text = god ? lang('110309', god.q_name) : '';
    row.m_c1.selectedIndex = Number(!!pass);
    row.m_empty.text = lang('110310');
    // A row may have shown a clearer before, so the empty case must also wipe the head and drop
    // its click, or a tap would still open the former player.
    if (pass) this.drawClearer(new RoleInfo(pass.role), row);
    else {
      itemRoleHeadnil(row.m_head);
      row.m_head.off('click');
    }
  }

  private drawClearer(role: RoleInfo, { m_head, m_name, m_gm }: TsrPart<'PassRow'>) {
    m_name.text = CutName(role.name);
    setGMIcon(m_gm, role.officeRank, role.totalMarkLv);
    drawRoleHead(m_head, role);
    // Starting a chat from the player's card closes this dialog.
    this.clickSilently(m_head, () => CheckPlayer(role.id, FROM_ROAD, { chatCb: () => this.onHideSelf() }));
  }

  private drawRedPoint() {
    this.ui.claim.m_rp.visible = this.node.getRedPoint(TsrRedPoint.passRewards);
  }
}
