/*
 * Holds what the red packet dialogs share, so that a packet looks and reads alike in each of them.
 * The text helpers return strings, some with markup for UBB fields, while drawAmount changes the
 * icon and the field it is given.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { GuildPkgManager, type PacketModel } from '../../../../data/config/guild/guildPkgManager';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { lang } from '../../../../framework/utils/lang';
import { getWidth } from '../../../../framework/utils/measure';
import { rich } from '../../../../framework/utils/text';
import type { Loader } from '../../../../platform/kit/loader';
import type { TextField } from '../../../../platform/text/textField';
import type { GuildRedPacketBean } from '../../../../protocol/guildHelp';
import { setObjPos } from '../../../framework/utils/placing';

/**
 * A paid packet gives zhanmeng_hb1.jpg, an earned one zhanmeng_hb5.jpg.
 */
export const packetPicture = (isPaid: boolean): string =>
  `${ResPath.CommonUIPath}zhanmeng_hb${isPaid ? 1 : 5}.jpg`;

/** A packet that was earned tells by what. May hold markup. */
export const greetingOf = (model: PacketModel | undefined, taskId: number): string =>
  model?.q_desc || GuildPkgManager.Instance.getTaskDesp(taskId);

export const senderLine = ({ role }: GuildRedPacketBean): string =>
  lang('107140', rich(CutName(new RoleInfo(role).name)));

/** An item's icon and its amount, side by side around `x`. */
export function drawAmount(
  icon: Loader,
  amount: TextField,
  [item, count]: readonly number[],
  x: number,
): void {
  icon.url = itemIconUrl(item);
  // The width follows the new amount, with 4 to spare, and a missing count is measured as empty
  // text. It is set before the two are placed, because their common middle depends on it.
  amount.width = getWidth(amount, String(count ?? '')) + 4;
  setObjPos([icon, amount], x, 4);
}

/**
 * For UBB fields: 3 comes out green, 0 or less comes out red.
 */
export const leftOf = (count: number): string =>
  `[color=${count > 0 ? '#00FF00' : '#FF0000'}]${count}[/color]`;
