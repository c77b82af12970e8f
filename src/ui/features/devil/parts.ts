import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { DevilComingProtoManager } from '../../../data/config/devil/devilComingProtoManager';
import { DEVIL_TICKET } from '../../../data/config/devil/devilTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import type { Devil } from '../../../data/nodes/devil/devilBosses';
import { services } from '../../../framework/services';
import { secondToTimeStr } from '../../../framework/utils/times';
import * as wire from '../../../protocol/devilBefall';
import { ResAddRelationMsg, ResDeleteRelationMsg, ResRelationListMsg } from '../../../protocol/relations';
import type { BossView } from '../../common/bosses/damageRow';

// What the devils' screens share.

export const LAMP = 'shendeng_sddi.png';
/** A burst of news within so many milliseconds costs a list one rebuild. */
export const LIST_PERIOD = 200;
/** The messages that change a row. */
export const DEVIL_NEWS = [
  wire.ResRemoteBefallPoolMsg,
  wire.ResMyBefallsInfoMsg,
  wire.ResEntryInfoAddMsg,
  wire.ResEntryInfoStateChangeMsg,
  wire.ResBefallBossHpMsg,
  wire.ResEntryInfoMemberCntChangeMsg,
  wire.ResEntryInfoJoinCntChangeMsg,
  wire.ResEntryInfoFlagChangeMsg,
] as const;

/** Whose devils are those of friends follows from these. */
export const FRIENDS_NEWS = [ResRelationListMsg, ResAddRelationMsg, ResDeleteRelationMsg] as const;

const BAR_MARGIN = 9;

export const tables = DevilComingProtoManager.Instance;
export const devils = () => services.data.DevilNode;
/** Whether it has fallen or left. Nobody knows before the server has told which there are. */
export const isDevilGone = (befallId: bigint) =>
  hasTold(wire.ResMyBefallsInfoMsg) && !devils().getDevilBoss(befallId);
export const pictureOf = (file: string) => file && ResPath.UIPath + file;

export function drawTickets({ m_icon, m_num }: BossView<'Ticket'>, next?: BossView<'TicketTime'>): void {
  m_icon.url = itemIconUrl(DEVIL_TICKET);
  m_num.ubb = `[color=#00FF00]${devils().getTicketCount()}[/color]/${tables.getTickMax()}`;
  if (next) next.m_title.text = secondToTimeStr(devils().getTicketLeftTime());
}

/** Each screen rounds the per cent in its own way. */
export function drawHp(
  bar: BossView<'DevilHp'>,
  devil: Devil,
  round: (percent: number) => number | string,
): void {
  const most = tables.getBossMaxHP(devil.befallId);
  const left = Math.max(most - Number(devil.dmgHp), 0);
  bar.m_hp.text = most > 0 ? `${round((100 * left) / most)}%` : '';
  bar.m_blood.width = most > 0 ? ((bar.width - BAR_MARGIN) * left) / most : 0;
  bar.m_blood.visible = bar.m_blood.width > 0;
}
