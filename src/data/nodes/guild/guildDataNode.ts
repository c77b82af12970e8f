import type { GuildSimpleInfo, MemberInfo } from '../../../protocol/guild';
import type { GuildRedPacketBean } from '../../../protocol/guildHelp';
import { AwaitedNode } from '../awaitedNode';

/** The player's guild. */
export class GuildDataNode extends AwaitedNode {
  /** Red packets that the player may open. */
  readonly canGetPkgs: readonly GuildRedPacketBean[] = [];
  override getData(): {
    readonly mGuildData?: { readonly simpleInfo?: GuildSimpleInfo };
    /** By the guild's id. */
    readonly memberList?: ReadonlyMap<bigint, readonly MemberInfo[]>;
  } {
    return {};
  }
  /** Asks how these requests for help stand. */
  ReqGetGuildHelpInfos(_helpIds: bigint[]): void {}
}
