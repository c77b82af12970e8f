import { q_character } from '../../src/data/config/roleProtoManagers';
import { q_vip } from '../../src/data/config/vipProtoManager';
import { RoleAttribute } from '../../src/data/nodes/society/roleAttribute';
import { ByteBuffer } from '../../src/framework/byteBuffer';
import { services } from '../../src/framework/services';
import * as protocol from '../../src/protocol';
import { i32, i64, type WireRecord, words } from '../../src/protocol/wire';
import type { Player } from '../headless';
import { longNames } from './meaning';
import { isRecordClass, type RecordClass } from './playersWords';

/*
 * A world in which all is as long as it gets: the names of players and guilds, how strong they are, and what the veteran
 * has. Names become longer as they come from the wire, and are themselves again on their way back.
 */

const MONEY = 1_987_654_321;
const ITEMS = 987_654_321;
const POWER = 987_654_321_098n;

const NAMES = /name$/i;
const AMOUNTS = /(power\w{0,4}|scores?|damage|hurt|dmgHp|points|contribution|resource|honour)$/i;
const TAIL = 'mandersonwell';

const ownNames = new Map<string, string>();

export function lengthenValues(): void {
  for (const [name, type] of Object.entries<unknown>(protocol))
    if (isRecordClass(type) && !name.startsWith('Req')) lengthenOnReading(type);

  const { WS } = ByteBuffer.prototype;
  ByteBuffer.prototype.WS = function (text) {
    return WS.call(this, ownNames.get(text!) ?? text);
  };
}

function lengthenOnReading({ fields, prototype }: RecordClass): void {
  const those = (kind: unknown, pattern: RegExp) =>
    Object.keys(fields).filter(name => fields[name] === kind && pattern.test(name));
  const names = those(words, NAMES);
  const small = those(i32, AMOUNTS);
  const large = those(i64, AMOUNTS);
  const { read } = prototype;
  prototype.read = function (this: WireRecord & Record<string, unknown>, buffer) {
    read.call(this, buffer);
    for (const name of names) this[name] = lengthened(String(this[name]));
    for (const name of small) this[name] &&= MONEY;
    for (const name of large) this[name] &&= POWER;
    if (this instanceof protocol.RoleSimpleAttributeBean) lengthenFact(this);
  };
}

function lengthenFact(fact: protocol.RoleSimpleAttributeBean): void {
  const { name, guildName, fightPower } = RoleAttribute;
  if (fact.type === name || fact.type === guildName) fact.value = lengthened(fact.value);
  if (fact.type === fightPower) fact.value = String(POWER);
}

/** The server's number stays before a name. */
function lengthened(name: string): string {
  const longest = services.limits?.maxCharLen ?? 0;
  const [, server = '', own] = /^(\[\d+\S?\])?(.*)$/s.exec(name)!;
  if (!/^\p{L}/u.test(own) || own.length >= longest) return name;
  const long = server + (own + TAIL).slice(0, longest);
  longNames.set(name, long);
  ownNames.set(long, name);
  return long;
}

/** Gives a player the highest level of all kinds, and more than he can count. He sees it at his next login. */
export function enrich({ record }: Player): void {
  record.level = Math.max(...q_character.keys());
  record.vip = Math.max(...q_vip.keys());
  for (const id in record.money) record.money[id] = MONEY;
  const { stacks } = record.kept.bag as { stacks: { count: number }[] };
  for (const stack of stacks) if (stack.count > 1) stack.count = ITEMS;
}
