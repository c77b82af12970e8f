import { AwaitedNode } from '../awaitedNode';

/** Heroes who are lent within the guild. */
export class GuildAssGodsNode extends AwaitedNode {}
