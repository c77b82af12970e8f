import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { secondsUntil } from '../../../framework/utils/times';
import {
  type GuildHelpBean,
  ResAddGuildHelpInfosMsg,
  ResGetGuildHelpInfosMsg,
  ResGiveGuildHelpMsg,
  ResGuildHelpNumChangeMsg,
  ResGuildHelpPersonalInfoMsg,
} from '../../../protocol/guildHelp';
import { Channel, type HelpLine } from '../society/chatChannel';

/** Any status but `open` is that of a request that has ended. */
export const HelpStatus = { open: 0, closed: -1 } as const;

export const HelpPrompt = {
  guildTooLow: 241001,
  expired: 241003,
  closed: 241004,
  own: 241005,
  noPieces: 241009,
  complete: 241010,
} as const;

export const helpMessages = [
  ResGetGuildHelpInfosMsg,
  ResAddGuildHelpInfosMsg,
  ResGiveGuildHelpMsg,
  ResGuildHelpPersonalInfoMsg,
  ResGuildHelpNumChangeMsg,
] as const;

export interface GuildHelpState {
  readonly helpId: bigint;
  status: number;
  /** The pieces given so far. */
  nowNum: number;
  /** Of the player's own request. */
  detail?: GuildHelpBean;
}

/** How the members' requests for hero pieces stand, and when the player may ask and give again. */
export class GuildHelpData {
  static readonly GUILD_HELP_UPDATE = 'Guild_Help_Update_Msg';

  helpCdTime = 0n;
  giveHelpCdTime = 0n;
  giveLeftCnt = 0;
  readonly helpDic = new Map<bigint, GuildHelpState>();

  /** Seconds until the player may ask again. */
  get helpCd(): number {
    return Math.max(Math.floor((Number(this.helpCdTime) - GameUtils.ServerTime) / 1000), 0);
  }

  /** Seconds until he may give again. */
  get giveHelpCd(): number {
    return secondsUntil(this.giveHelpCdTime);
  }

  take(message: InstanceType<(typeof helpMessages)[number]>): void {
    if (message instanceof ResGuildHelpPersonalInfoMsg) {
      Object.assign(this, message.personalInfo);
    } else if (message instanceof ResAddGuildHelpInfosMsg) {
      const { helpInfo } = message;
      const state = this.stateOf(helpInfo.helpId, helpInfo.nowNum);
      setCount(Object.assign(state, { detail: helpInfo }), helpInfo.nowNum);
    } else {
      const infos =
        message instanceof ResGiveGuildHelpMsg ? [message.helpSimpleInfo] : message.helpSimpleInfos;
      for (const { helpId, status, nowNum } of infos)
        this.follow(this.stateOf(helpId, nowNum), status, nowNum);
    }
  }

  /** The news that a request has ended brings its last piece, too. */
  private follow(state: GuildHelpState, status: number, count: number): void {
    setCount(state, count);
    state.status = status;
  }

  private stateOf(helpId: bigint, nowNum: number): GuildHelpState {
    const state = this.helpDic.get(helpId) ?? { helpId, status: HelpStatus.open, nowNum };
    this.helpDic.set(helpId, state);
    return state;
  }
}

/** A request that has ended keeps its count. The chat's lines show the same. */
function setCount(state: GuildHelpState, count: number): void {
  if (state.status === HelpStatus.open) state.nowNum = count;
  for (const help of chatLinesOf([state.helpId])) help.nowNum = state.nowNum;
}

/** What the guild's chat holds of these requests. */
export function chatLinesOf(helpIds: readonly bigint[]): HelpLine[] {
  return [...services.data.ChatNode.getChatData(Channel.guild).subData.values()].filter(
    (record): record is HelpLine => 'helpId' in record && helpIds.includes(record.helpId),
  );
}
