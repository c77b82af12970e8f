/*
 * Fills a player's sea with ships, boxes and bosses, and handles what he does with them. turnTide
 * replaces them all, when the list is asked for after nextTide or when a button is pressed.
 * ReqUWEventMsg opens a box, meets a boss or previews a ship's defence, and the plunder itself
 * goes through raid. A boss takes several steps: the fight's begin notes him as pursued, the
 * client's reports then lower his hpRate, and a visit to a beaten one fetches the reward.
 */
import { CopyTypeName } from '../../../src/data/config/copyTypeName';
import {
  EShipPartType,
  q_voyage_boss,
  SailRobProtoMgr,
} from '../../../src/data/config/voyage/sailRobProtoMgr';
import {
  ESailEventType,
  EventChange,
  FULL_HP,
  WarInfoKind,
} from '../../../src/data/nodes/voyage/sailRecords';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { HOUR, MINUTE } from '../../../src/framework/utils/durations';
import { PersonalNoticeMsg } from '../../../src/protocol/notice';
import * as wire from '../../../src/protocol/voyage';
import { ResSglZoneCountDownMsg } from '../../../src/protocol/zoneFight';
import { GOLD } from '../../content/items';
import { SailTask, TOP_PART_LEVEL, voyagePrompts } from '../../content/voyage';
import { playerButton } from '../buttons';
import { strangers } from '../cross/rivals';
import { endFight, prepareFight } from '../fights';
import { on, type Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { roleOf } from '../people';
import { keep } from '../player';
import { refuse } from '../refuse';
import { award, pay } from '../wallet';
import { crewPower, raid, tellDefence } from './plunder';
import { asGoods, countTask, gain, valuesOf, warship } from './ship';

// What drifts on the sea: ships, boxes and monsters. Every tide brings new ones.

interface Drifting {
  /**
   * Counts on from tide to tide, so an id from an earlier tide finds nothing.
   */
  id: number;
  type: number;
  /** The box, the boss, or the owner's place among the strangers. */
  model: number;
  /** How often it has been plundered or opened. */
  used: number;
  /**
   * At 0 a boss is beaten and his reward waits to be fetched.
   */
  hpRate: number;
  /**
   * When the last fight against the boss began; 0 before the first, which is therefore free.
   */
  entered: number;
}

const { BATTLE_ROB: SHIP, TREASURE_BOX: BOX, BATTLE_BOSS: BOSS } = ESailEventType;
/** A better figurehead sights more of them. */
const SIGHTINGS = [SHIP, BOX, BOSS, SHIP, BOSS, SHIP];
const TIDE = 4 * HOUR;
const SHORT_WAIT = MINUTE / 2;
const BOSS_SECONDS = 60;
/** So long the tide waits for whoever goes after a boss: he chooses his troop, and fights. */
const PURSUIT = 5 * MINUTE;
const BOX_CONTENT = [150, 40];
const rules = SailRobProtoMgr.Instance;

/**
 * With nextTide at 0, the first request for the events already brings a tide.
 */
const sea = keep('sea', () => ({
  events: [] as Drifting[],
  nextTide: 0,
  /** Until the client has heard of what it has brought. */
  isNewTide: false,
  lastId: 100,
  pursued: 0,
}));

const find = ({ player }: Turn, id: number) => sea(player).events.find(event => event.id === id);

const rewardOf = ({ model }: Drifting) => q_voyage_boss.get(model)?.q_award ?? '';

function turnTide(turn: Turn): void {
  const { player, world } = turn;
  const own = sea(player);
  // Bosses who are beaten but not visited again would vanish with the old events, so their task
  // and reward are settled first.
  const beaten = own.events.filter(({ hpRate }) => !hpRate);
  for (const _ of beaten) countTask(turn, SailTask.boss);
  leftOver(player, 'Voyage', beaten.map(rewardOf));
  const [, count] = valuesOf(player, EShipPartType.HEAD);
  const beatable = strangers().findIndex(({ level }) => level < player.level / 2);
  // Ships are at the places 0, 3 and 5 of SIGHTINGS. With beatable at 20 they get the strangers
  // 20, 14 and 10, each less its roll. Without anybody beatable the last stranger is the start.
  // The minimum of 12 leaves the last ship 12 - 10 = 2 before the roll.
  const models = (i: number) => ({
    [SHIP]:
      Math.max(beatable < 0 ? strangers().length - 1 : beatable, 2 * SIGHTINGS.length) -
      2 * i -
      world.roll(2),
    [BOX]: 1 + world.roll(3),
    [BOSS]: i > 2 ? 2 : 1,
  });
  own.nextTide = world.now() + TIDE;
  own.isNewTide = true;
  own.events = SIGHTINGS.slice(0, count).map((type, i) => ({
    id: ++own.lastId,
    type,
    model: models(i)[type],
    used: 0,
    hpRate: FULL_HP,
    entered: 0,
  }));
}

function beanOf({ id, type, model, used, hpRate, entered }: Drifting): wire.UWEventBean {
  const attach = new wire.UWEventAttachBean();
  if (type === BOX) attach.box = [new wire.BoxBean({ mId: model, openFlg: used })];
  else if (type === BOSS)
    attach.boss = [new wire.BossBean({ mId: model, hpRate, enterTime: BigInt(entered) })];
  else {
    // The look of the ship follows from the owner's place and the part, so it stays the same
    // whenever the event is told. Place 5 and part 9 give 1 + (5 + 2) % TOP_PART_LEVEL.
    const owner = strangers()[model];
    attach.wsFacade = [
      new wire.WarshipFacadeBean({
        warship: warship(part => 1 + ((model + (part >> 2)) % TOP_PART_LEVEL)),
        fightPower: BigInt(crewPower(owner)),
        ownerFacade: roleOf(owner),
        plunderCnt: used,
      }),
    ];
  }
  return new wire.UWEventBean({ eId: id, type, attach });
}

const tellChange = ({ send }: Turn, event: Drifting) =>
  send(new wire.ResUWEventsChangeMsg({ flg: EventChange.changed, uwevents: [beanOf(event)] }));

function sink({ player, send }: Turn, event: Drifting): void {
  // Compares the object itself. If the tide has turned since the raid was agreed to, the event is
  // no longer listed and nothing else is lost.
  sea(player).events = sea(player).events.filter(other => other !== event);
  send(new wire.ResUWEventsChangeMsg({ flg: EventChange.removed, ids: [event.id] }));
}

on(wire.ReqUWEventsMsg, turn => {
  const own = sea(turn.player);
  if (turn.world.now() >= own.nextTide) turnTide(turn);
  // Read before the flag is cleared below, so that a tide is told as new only once.
  const tide = { flashTime: BigInt(own.nextTide), flashflg: Number(own.isNewTide) };
  own.isNewTide = false;
  turn.send(new wire.ResUWEventsMsg({ uwevents: own.events.map(beanOf), ...tide }));
});

function openBox(turn: Turn, box: Drifting) {
  if (box.used) return refuse(turn, voyagePrompts.alreadyOpen);
  box.used = 1;
  // Box model 3 holds three times the content: 450 and 120.
  const amounts = BOX_CONTENT.map(count => count * box.model);
  const about = { values: asGoods(amounts).split(';'), panelcontent: [String(box.id)] };
  turn.send(new PersonalNoticeMsg({ promptIndex: voyagePrompts.opened, ...about }));
  gain(turn, amounts);
  tellChange(turn, box);
  countTask(turn, SailTask.box);
}

/** The price of a pursuit is paid when its troop is asked for, and holds until the fight begins. */
function meetBoss(turn: Turn, boss: Drifting): void {
  // A beaten boss is paid out on this visit and removed at once, so the reward is given a single
  // time.
  if (!boss.hpRate) {
    award(turn, rewardOf(boss));
    sink(turn, boss);
    countTask(turn, SailTask.boss);
    return;
  }
  // For a boss, used means that the pursuit is paid for. Asking again before the fight begins
  // therefore costs nothing, while a new try after it does.
  if (boss.entered && !boss.used && !pay(turn, rules.bossCost)) return;
  boss.used = 1;
  const own = sea(turn.player);
  // Only puts the tide off: with two minutes left it becomes five, with an hour left it stays.
  own.nextTide = Math.max(own.nextTide, turn.world.now() + PURSUIT);
  // Clearing used makes the next pursuit cost again. The boss is noted as pursued because the
  // handler of ReqUWBossSaveAbilityMsg takes no event id from its message.
  const begin = () => {
    Object.assign(boss, { used: 0, entered: turn.world.now() });
    own.pursued = boss.id;
    return [new ResSglZoneCountDownMsg({ countDown: BOSS_SECONDS })];
  };
  const fight = { zone: CopyTypeName.sailBoss, place: boss.model, begin, win: () => `${GOLD},2000` };
  prepareFight(turn, fight, [TroopIndex.seaBoss]);
}

on(wire.ReqUWEventMsg, (turn, { eId }) => {
  const event = find(turn, eId);
  if (!event) refuse(turn, voyagePrompts.gone);
  else if (event.type === BOX) openBox(turn, event);
  else if (event.type === BOSS) meetBoss(turn, event);
  else tellDefence(turn, strangers()[event.model], WarInfoKind.preview);
});

on(wire.ReqUWPlunderMsg, (turn, { eId }) => {
  const event = find(turn, eId);
  if (event?.type !== SHIP) return refuse(turn, voyagePrompts.gone);
  raid(turn, strangers()[event.model], WarInfoKind.plunder, later => {
    // Counts won raids only. With plunderMax at 2, the first win leaves the ship afloat and the
    // second removes it.
    if (++event.used < rules.plunderMax) tellChange(later, event);
    else sink(later, event);
  });
});

on(wire.ReqUWBossSaveAbilityMsg, (turn, { hpRate }) => {
  const boss = find(turn, sea(turn.player).pursued);
  if (!boss) return;
  // The rate can only fall, and not below 0: at 6000, a report of 7000 changes nothing and one of
  // -5 gives 0. The boss stays in the list at 0 until meetBoss pays him out.
  boss.hpRate = Math.max(Math.min(hpRate, boss.hpRate), 0);
  tellChange(turn, boss);
});

on(wire.ReqUWBossWinFbMsg, turn => endFight(turn, true));

// The client asks for the new events when it needs them.
playerButton('Voyage', 'Turn the tide', turn => {
  turnTide(turn);
  const flashTime = BigInt(sea(turn.player).nextTide);
  turn.send(new wire.ResUWEventsFlashMsg({ flashTime, flashflg: 1 }));
});

playerButton('Voyage', 'The tide turns in half a minute', ({ player, world, send }) => {
  const nextTide = world.now() + SHORT_WAIT;
  // Only the time is moved; the events change when the client asks for them after it.
  sea(player).nextTide = nextTide;
  send(new wire.ResNextEevntFlashTimeMsg({ flashTime: BigInt(nextTide) }));
});
