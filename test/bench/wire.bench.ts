/*
 * Builds two big messages, then times for each how long it takes to write it into a ByteBuffer and
 * to read it back into a new message of the same class. Reading uses the bytes that the last write
 * left in the buffer, so the write must be timed first.
 */
import { ByteBuffer } from '../../src/framework/byteBuffer';
import {
  AvatarInfo,
  GodArmBean,
  GodPictorialInfo,
  GodSlotBean,
  ItemInfo,
  ResGodPictorialsMsg,
  ResMyPlayerInfoMsg,
  type WireMessage,
} from '../../src/protocol';

const ROUNDS = 200;

/** Times writing and reading of the two largest messages of a login, in milliseconds each. */
export async function run(): Promise<Record<string, number>> {
  const times: Record<string, number> = {};
  const messages = { 'hero list of 80 KB': heroList(), 'login record with 500 items': loginRecord() };

  for (const [name, message] of Object.entries(messages)) {
    const buffer = new ByteBuffer();
    times[`write ${name}`] = time(() => {
      buffer.clear();
      message.write(buffer);
    });
    const type = message.constructor as new () => WireMessage;
    times[`read ${name}`] = time(() => {
      // The write, and then each round of reading, leaves the position behind the data, so every
      // read has to go back to the start.
      buffer.position = 0;
      new type().read(buffer);
    });
  }
  return times;
}

function time(work: () => void) {
  for (let i = 0; i < ROUNDS; i++) work();
  const start = performance.now();
  for (let i = 0; i < ROUNDS; i++) work();
  return (performance.now() - start) / ROUNDS;
}

function heroList() {
  // The shift by 40 bits makes ids that need more than 32 bits from hero 1 on: hero 3 gets
  // 3298534883328. With 4 arms and 4 slots each, the list nests 4000 small beans.
  const pictorialInfos = many(
    500,
    i =>
      new GodPictorialInfo({
        godId: BigInt(i) << 40n,
        modelId: 1000 + i,
        starCnt: 5,
        level: i,
        fightPower: 90000 + i,
        equips: [1, 2, 3, 4],
        arms: many(4, pos => new GodArmBean({ modelId: 30000 + pos, pos })),
        slots: many(4, slotId => new GodSlotBean({ slotId, level: 3 })),
      }),
  );
  return new ResGodPictorialsMsg({ pictorialInfos });
}

function loginRecord() {
  return new ResMyPlayerInfoMsg({
    personId: 12345678901234n,
    name: 'Nomad',
    items: many(500, i => new ItemInfo({ itemId: BigInt(i), itemModelId: 1500000000 + i, num: i })),
    avatarInfos: many(20, mid => new AvatarInfo({ mid })),
  });
}

function many<T>(count: number, make: (index: number) => T) {
  return Array.from({ length: count }, (_, index) => make(index));
}
