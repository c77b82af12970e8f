/*
 * Translates server messages into partial changes of the player's record. A table pairs each
 * message class with a function that picks out the fields to change, renaming them where message
 * and record differ, as `money` becomes `diamond`. The functions also get the present player, but
 * they only compare his id and write nothing into him: an answer of false means that the message
 * is not for this record, an empty object that it brings no fields. The end of the black card's ad
 * is reckoned on arrival from the server time, and floored because `BigInt` throws on a fraction.
 */
import { HOUR } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  ResAvatarChangeMsg,
  ResAvatarDragonChangeMsg,
  ResAvatarFrameChangeMsg,
  ResPlayerAvatarFrameChangeMsg,
  ResPlayerAvatarInfoChangeMsg,
  ResPlayerAvatarInfoMsg,
} from '../../../protocol/appearance';
import { ResGuildAloneGuildInfoMsg, ResGuildIdAndNameMsg } from '../../../protocol/guild';
import { ResBlackActivateMsg, ResBlackAdMsg } from '../../../protocol/luckyDraw';
import {
  ResChangePlayerNameToClientMsg,
  ResChangePlayerSexToClientMsg,
  ResGoldChangeMsg,
  ResMoneyChangeMsg,
  type ResMyPlayerInfoMsg,
  ResPlayerAttributeChangeMsg,
  ResPlayerExpChangeMsg,
  ResPlayerLevelUpMsg,
  ResPlayerMaxSpChangeMsg,
  ResPlayerTotalFightPowerChangeMsg,
  ResPlayerVipInfoMsg,
  ResTruncheonUpdateInfoMsg,
  UnwearEquipItemMsg,
  WearEquipItemMsg,
} from '../../../protocol/player';
import { JiTanCostProtoManager } from '../../config/holyLand/jiTanCostProtoManager';
import type { PlayerInfo } from './playerInfo';

/** Fields of the short record, the full one, or both. */
export type PlayerFields = Partial<PlayerInfo> & Partial<ResMyPlayerInfoMsg>;

/**
 * Messages are plain objects here, so that entries for different classes fit into one list. That
 * also means the compiler won't notice an entry whose `fields` expects another message than its
 * `type`; build entries with `change`, which ties the two together.
 */
interface RecordChange {
  type: new () => object;
  fields(message: object, player: PlayerInfo): PlayerFields | false;
}

/**
 * Infers `M` from the class, so what an entry takes out of its message is checked against that
 * very class. Without `fields` the entry yields an empty object rather than false, which keeps
 * "came, but changes nothing" apart from "not about him".
 */
function change<M extends object>(
  type: new () => M,
  fields: (message: M, player: PlayerInfo) => PlayerFields | false = () => ({}),
): RecordChange {
  // The cast drops `M`. It holds as long as `fields` is called with an instance of `type`; nothing
  // checks that at run time.
  return { type, fields: fields as RecordChange['fields'] };
}

/**
 * The `result` with which a new name or sex is taken over. Any other yields false, even when the
 * id is the player's own.
 */
const ACCEPTED = 1;
/**
 * The `avatarType` whose list belongs in `dragonAvatarInfos`. Every other type ends up in
 * `avatarInfos`, so a further kind of avatar needs a case of its own.
 */
const DRAGON_AVATARS = 3;

/** What each message tells about the player. Some are of other players, too. */
export const recordChanges: readonly RecordChange[] = [
  change(ResMoneyChangeMsg, ({ money }) => ({ diamond: money })),
  change(ResGoldChangeMsg, ({ gold, diamond }) => ({ gold, diamond })),
  change(ResPlayerExpChangeMsg, ({ exp }) => ({ exp })),
  change(
    ResPlayerLevelUpMsg,
    ({ personId, currentLevel }, player) => personId === player.personId && { level: currentLevel },
  ),
  change(ResPlayerVipInfoMsg, ({ playerId, vipLv }, player) => playerId === player.personId && { vipLv }),
  change(ResPlayerTotalFightPowerChangeMsg, ({ totalFightPower }) => ({ totalFightPower })),
  change(ResTruncheonUpdateInfoMsg, ({ guanzhiLv, guanzhistage }) => ({ guanzhiLv, guanzhistage })),
  change(
    ResChangePlayerNameToClientMsg,
    ({ playerId, result, newname }, player) =>
      playerId === player.personId && result === ACCEPTED && { name: newname },
  ),
  change(
    ResChangePlayerSexToClientMsg,
    ({ playerId, result, sex, job }, player) =>
      playerId === player.personId && result === ACCEPTED && { sex, job },
  ),

  change(ResGuildIdAndNameMsg, ({ guildId, guildName }) => ({ guild: guildId, guildName })),

  change(ResAvatarChangeMsg, ({ avatarMid }) => ({ avatar: avatarMid })),
  change(ResAvatarFrameChangeMsg, ({ avatarFrameMid }) => ({ avatarFrame: avatarFrameMid })),
  change(ResAvatarDragonChangeMsg, ({ avatarDragonMid }) => ({ dragonAvatar: avatarDragonMid })),
  change(
    ResPlayerAvatarInfoMsg,
    ({ avatar, avatarInfos, avatarFrame, avatarFrameInfos, avatarDragon, avatarDragonInfos }) => ({
      avatar,
      avatarInfos,
      avatarFrame,
      avatarFrameInfos,
      dragonAvatar: avatarDragon,
      dragonAvatarInfos: avatarDragonInfos,
    }),
  ),
  change(ResPlayerAvatarInfoChangeMsg, ({ avatarType, avatarInfos }) =>
    avatarType === DRAGON_AVATARS ? { dragonAvatarInfos: avatarInfos } : { avatarInfos },
  ),
  change(ResPlayerAvatarFrameChangeMsg, ({ avatarFrameInfos }) => ({ avatarFrameInfos })),

  change(ResBlackAdMsg, ({ cardNo }) => ({
    blackCardNo: cardNo,
    blackAdRemainTime: BigInt(
      Math.floor(GameUtils.ServerTime + JiTanCostProtoManager.Instance.blackAdTime * HOUR),
    ),
  })),
  change(ResBlackActivateMsg, ({ drawType }) => ({ blackId: drawType })),

  // Screens only want to know that these came.
  change(ResPlayerAttributeChangeMsg),
  change(ResPlayerMaxSpChangeMsg),
  change(ResGuildAloneGuildInfoMsg),
  change(WearEquipItemMsg),
  change(UnwearEquipItemMsg),
];
