import { AwaitedNode } from '../awaitedNode';

/** The guild's bosses. */
export class GuildBossDataNode extends AwaitedNode {}
