import { ResMyPlayerInfoMsg } from '../../src/protocol/player';
import type { Player } from './player';

type Fields = ConstructorParameters<typeof ResMyPlayerInfoMsg>[0];

const parts: ((player: Player) => Fields)[] = [];

/** Adds a feature's fields to the record that a client gets with each login. */
export function inRecord(fields: (player: Player) => Fields): void {
  parts.push(fields);
}

export function recordOf(player: Player): ResMyPlayerInfoMsg {
  return new ResMyPlayerInfoMsg(Object.assign({}, ...parts.map(fields => fields(player))));
}
