/*
 * Lists the player's fights and fetches more through a pager. An answer and the notice of a new
 * record both lead to `refresh`, which sorts the shared fight records into the list. `draw` fills
 * a row by way of BattleRoyaleRecordInfo, which works out the result, the opponent and the amount
 * from the player's side.
 */
import { CutName } from '../../../../core/playerName';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { serverLabel, shortNumberByUnit } from '../../../../framework/utils/text';
import { timeAgo } from '../../../../framework/utils/times';
import { type BRRecordBean, NotifyBRRecordAddMsg, ResBRRecordsMsg } from '../../../../protocol/battleRoyale';
import { drawRoleHead } from '../../../common/players/roleHead';
import { dialog } from '../../../framework/dialog';
import { setIconItem3 } from '../../../framework/icons/labels';
import { setGMIcon, setGuildItem } from '../../../framework/icons/portraits';
import { layout } from '../../../framework/layout';
import { Pager } from '../../../framework/widgets/pager';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { BattleRoyaleUtils } from '../battleRoyaleUtils';
import { purpleIcon } from '../campItem';
import { MapUtils, royaleData, royaleReq } from '../map/mapUtils';
import type { ViewOf } from '../map/views';
import { BattleRoyaleRecordInfo } from './recordInfo';

const View = layout(PageBattleRoyale, 'BattleRoyaleRecordDlg', { frame: 'm_bgCom', records: 'm_records' });

const PAGE = 10;

/** The player's fights, the newest first. */
export class BattleRoyaleRecordDlg extends dialog(View) {
  private pager!: Pager;

  override initLogic() {
    const { records } = this.ui;
    this.title = lang('111006');
    records.rows<BRRecordBean>((record, row) => this.draw(record, row));
    this.pager = new Pager(records, {
      held: () => royaleData().fightRecords.length,
      ahead: PAGE,
      // Asks from the first record not yet held: with 10 held, from number 11.
      ask: held => royaleReq().reqBRRecords(held + 1, PAGE),
    });
    this.listen(ResBRRecordsMsg, this.refresh);
    this.listen(NotifyBRRecordAddMsg, this.refresh);
  }

  override onDisplay() {
    this.pager.begin();
  }

  /**
   * The marks of new records are cleared on leaving, not on opening, so the rows can show them for
   * as long as the dialog is up.
   */
  override onLeave() {
    royaleData().clearNewRecordIds();
    royaleData().setFightRecordRp(false);
  }

  override refresh() {
    // `toSorted` makes a copy, so the order of the shared records stays as it is. The difference
    // of the times is turned into a plain number, which a comparator has to return.
    this.ui.records.items = royaleData().fightRecords.toSorted((a, b) => Number(b.fightTime - a.fightTime));
  }

  private draw(record: BRRecordBean, row: ViewOf<'RecordRow'>) {
    const { id, point, fightTime, targetId } = record;
    const info = new BattleRoyaleRecordInfo(record);
    row.m_state.selectedIndex = info.result;
    row.m_type.selectedIndex = Number(!info.isPlayer());
    row.m_desc.text = info.resultTxt;
    row.m_ago.text = timeAgo(fightTime);
    row.m_new.visible = royaleData().isNewRecordId(id);
    drawOpponent(info, row);

    // The sign is put in front by hand, so the amount is passed on without its own: -1500 gives a
    // red minus before the shortened 1500. Zero counts as a gain.
    const [sign, color] = info.resource < 0 ? ['-', GlobalConst.DEEP_RED] : ['+', GlobalConst.DEEP_GREEN];
    row.m_item.visible = info.isShowRes;
    setIconItem3(
      row.m_item,
      purpleIcon,
      warpColorStr(color, sign + shortNumberByUnit(Math.abs(info.resource))),
    );

    // A fight at the player's own castle has no button that leads to its place.
    row.m_posButton.visible = !MapUtils.isMyCastleId(targetId);
    this.click(row.m_posButton, () => {
      this.onHideSelf();
      MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, point.x, point.y);
    });
    row.m_button.title = lang('royaleDetails');
    this.click(row.m_button, () => BattleRoyaleUtils.openFightDetailDlg(record));
  }
}

/**
 * The position is written to both blocks, whichever the row shows. A fight with a player may still
 * yield no role, when the record names nobody but the player himself; then neither the player
 * block nor the camp block gets a name. The guild item is set in each case, with undefined values
 * where there is no role.
 */
function drawOpponent(
  record: BattleRoyaleRecordInfo,
  { m_player: player, m_camp: camp, m_guild: guild }: ViewOf<'RecordRow'>,
): void {
  const { point, defenderMId } = record.info;
  const role = record.isPlayer() ? record.role : undefined;
  player.visible = !!role;
  player.m_position.text = camp.m_position.text = BattleRoyaleUtils.getPosText(point);
  setGuildItem(guild, role?.guildName, role?.guildBadge);
  if (role) {
    player.m_server.m_n1.text = serverLabel(role.serverId);
    player.m_name.text = CutName(role.name);
    drawRoleHead(player.m_head, role);
    setGMIcon(player.m_gm, role.officeRank);
  } else if (!record.isPlayer()) {
    camp.m_name.text = BattleRoyaleUtils.getCampName(record.pointType, defenderMId);
    BattleRoyaleUtils.setCampItem(camp.m_camp, record.pointType, '', defenderMId, 0, defenderMId);
  }
}
