/*
 * Keeps the player's altar in step with the server and sends the orders for it. An order doesn't
 * alter the gods or counters by itself: it only notes which desks are concerned, and the reply's
 * handler then patches the stored info. Patches go through one method that does nothing until the
 * first full info has come. An enchanting or a help also starts a short rest, whose end is
 * announced by an event.
 */
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/sacrifice';
import { DataNode } from '../dataNode';
import { SacrificeInfo } from './sacrificeInfo';

/** How long the altar rests after an enchanting or a help. */
const LOCK_MS = 3000;

/** The sacrifice altar, whose gods are bought, merged and set to produce. */
export class SacrificeDataNode extends DataNode {
  /**
   * Made once and then only filled, so what getData returns stays the current state.
   */
  private state = new SacrificeInfo();

  init(): void {
    this.on(wire.ResSacrificeInfoMsg, info => {
      // The whole object is replaced here; the later replies alter this same object in place.
      this.state.info = info;
      showSpirit(info);
    });
    this.followGods();
    this.followCounters();
    this.on(wire.ResSacrificePlayersMsg, ({ players }) => {
      this.state.players = players;
    });
    this.on(wire.ResSacrificeLogMsg, log => {
      this.state.log = log;
    });
    this.on(wire.ResSacrificeHelpSpeedMsg, help => this.takeHelp(help));
  }

  override getData(): SacrificeInfo {
    return this.state;
  }

  reqSacrificeInfo(): void {
    this.send(new wire.ReqSacrificeInfoMsg());
  }

  reqSpiritNum(): void {
    this.send(new wire.ReqSpiritNumUpdateMsg());
  }

  reqBuySacrificeGod(modelId: number): void {
    this.send(new wire.ReqSacrificeGodBuyMsg({ modelId }));
  }

  reqScrificeGo(pos: number): void {
    this.send(new wire.ReqSacrificeGoMsg({ pos }));
    // getSacrificeCount prefers this note to the god's own flag, so a god on its way can count
    // before the reply is in.
    this.state.moves.note([pos, true]);
  }

  reqScrificeBack(pos: number): void {
    this.send(new wire.ReqSacrificeBackMsg({ pos }));
    this.state.moves.note([pos, false]);
  }

  reqSacrificeMove(fromPos: number, toPos: number): void {
    this.send(new wire.ReqSacrificeMoveMsg({ fromPos, toPos }));
    // Both desks are noted, because a move can change the god on either of them.
    this.state.changes.note([fromPos, true], [toPos, true]);
  }

  /** Unlike a move, this names the target first. */
  reqSacrificeCompound(toPos: number, fromPos: number): void {
    this.send(new wire.ReqSacrificeCompoundMsg({ toPos, fromPos }));
    this.state.changes.note([fromPos, true], [toPos, true]);
  }

  reqSellGod(pos: number, callback?: () => void): void {
    this.ask(new wire.ReqSacrificeSellMsg({ pos }), wire.ResSacrificeSellMsg, callback);
    this.state.changes.note([pos, true]);
  }

  reqSacrificeDo(callback?: (reply: wire.ResSacrificeDoMsg) => void): void {
    this.ask(new wire.ReqSacrificeDoMsg(), wire.ResSacrificeDoMsg, callback);
  }

  reqSacrificeSpeedUp(count: number, callback?: () => void): void {
    this.ask(new wire.ReqSacrificeSpeedUpMsg({ count }), wire.ResSacrificeSpeedUpMsg, callback);
  }

  reqSacrificeBuyCnt(count: number): void {
    this.send(new wire.ReqSacrificeBuyCntMsg({ count }));
  }

  reqSacrificeExchange(count: number, callback?: (reply: wire.ResSacrificeExchangeMsg) => void): void {
    this.ask(new wire.ReqSacrificeExchangeMsg({ count }), wire.ResSacrificeExchangeMsg, callback);
  }

  reqSacrificePotencyBall(callback?: (reply: wire.ResSacrificePotencyBallMsg) => void): void {
    this.ask(new wire.ReqSacrificePotencyBallMsg(), wire.ResSacrificePotencyBallMsg, callback);
  }

  reqSacrificePlayers(): void {
    this.send(new wire.ReqSacrificePlayersMsg());
  }

  reqSacrificeLog(): void {
    this.send(new wire.ReqSacrificeLogMsg());
  }

  reqSacrificeGotoOther(playerId: bigint, callback: (reply: wire.ResSacrificeGotoOtherMsg) => void): void {
    // Compares the reply's role with the player asked for, so that a reply about somebody else can
    // be told apart.
    const isHis = ({ player }: wire.ResSacrificeGotoOtherMsg) => player.role.roleId === playerId;
    this.ask(new wire.ReqSacrificeGotoOtherMsg({ playerId }), wire.ResSacrificeGotoOtherMsg, callback, isHis);
  }

  reqSacrificeHelpSpeed(playerId: bigint, callback?: (reply: wire.ResSacrificeHelpSpeedMsg) => void): void {
    this.ask(new wire.ReqSacrificeHelpSpeedMsg({ playerId }), wire.ResSacrificeHelpSpeedMsg, callback);
  }

  private followGods(): void {
    this.on(wire.ResSacrificeGodBuyMsg, ({ god, spiritNum, maxModelId }) => {
      this.place(god);
      this.reach(maxModelId);
      this.change({ spiritNum });
    });
    this.on(wire.ResSacrificeCompoundMsg, ({ fromPos, god, maxModelId }) => {
      // The god that was merged away leaves its desk first, then the result is placed on the desk
      // that it names itself.
      this.vacate(fromPos);
      this.place(god);
      this.reach(maxModelId);
    });
    this.on(wire.ResSacrificeGoMsg, wire.ResSacrificeBackMsg, ({ god }) => this.place(god));
    // This reply brings a full list, which replaces the stored one instead of patching single
    // desks.
    this.on(wire.ResSacrificeMoveMsg, ({ gods }) => this.change({ gods }));
    this.on(wire.ResSacrificeSellMsg, ({ pos, spiritNum }) => {
      // The god has to be looked up before its desk is cleared, or the sale would leave nothing to
      // show.
      this.state.soldGod = this.state.getGodByPos(pos);
      this.vacate(pos);
      this.change({ spiritNum });
    });
  }

  private followCounters(): void {
    this.on(wire.ResSpiritNumUpdateMsg, wire.ResSacrificeExchangeMsg, ({ spiritNum }) =>
      this.change({ spiritNum }),
    );
    this.on(wire.ResSacrificeDoMsg, ({ sacrifieTime, count, goldCount }) => {
      // The counters are stored before the rest begins. The rest begins even if there is no info
      // to patch.
      this.change({ sacrifieTime, count, goldCount });
      this.lock();
    });
    this.on(wire.ResSacrificeRecoverMsg, ({ sacrifieTime }) => {
      this.change({ sacrifieTime });
      // How many enchantings there are now, only the altar's state tells.
      this.reqSacrificeInfo();
    });
    this.on(wire.ResSacrificeSpeedUpMsg, ({ spiritNum, spiritSpeedCnt }) =>
      this.change({ spiritNum, spiritSpeedCnt }),
    );
    this.on(wire.ResSacrificePotencyBallMsg, ({ potencyCanGet }) => this.change({ potencyCanGet }));
    this.on(wire.ResSacrificeBuyCntMsg, ({ buyCnt }) => this.change({ buyCnt }));
  }

  private takeHelp(help: wire.ResSacrificeHelpSpeedMsg): void {
    const { playerId, sacrifieTime, count, goldCount, helpCount } = help;
    this.change({ helpCount });
    // The visited player may be the same object as one in the list. The Set then yields it once,
    // so the helper's id isn't added twice.
    for (const player of new Set([this.state.otherPlayer, ...this.state.players])) {
      // Also skips the undefined entry that stands here while no other player has been set.
      if (player?.role.roleId !== playerId) continue;
      Object.assign(player, { sacrifieTime, count, goldCount });
      // From now on canHelpPlayer refuses this player, since it looks for the own id in this list.
      player.playerIds.push(services.data.CharactorAllInfo.personId);
    }
    this.lock();
  }

  private change(changed: Partial<wire.ResSacrificeInfoMsg>): void {
    const { info } = this.state;
    // Before the first full info there is nothing to patch, and the news is dropped; the info
    // brings the complete state later.
    if (!info) return;
    Object.assign(info, changed);
    // Tests for the key and not the value, so a spirit number of 0 is shown too, while changes of
    // other fields don't trigger it.
    if ('spiritNum' in changed) showSpirit(info);
  }

  /** A god that was there keeps its turn in the list, and with that its place on the altar. */
  private place(god: wire.SacrificeGodBean): void {
    const gods = this.state.sacrificeAllGods;
    const at = gods.findIndex(({ pos }) => pos === god.pos);
    // With desks 3, 5 and 8 in the list, a god for desk 5 replaces the second entry, and one for
    // desk 6 is appended. Both ways build a new array.
    this.change({ gods: at < 0 ? [...gods, god] : gods.with(at, god) });
  }

  private vacate(pos: number): void {
    this.change({ gods: this.state.sacrificeAllGods.filter(god => god.pos !== pos) });
  }

  private reach(maxModelId: number): void {
    // Must run before the new maximum is stored, as it compares with the old one. With 7 stored, a
    // reply of 8 sets 8; a second reply of 8 sets undefined again.
    this.state.newKind = maxModelId > this.state.getMaxScarcificeGodLv() ? maxModelId : undefined;
    this.change({ maxModelId });
  }

  private lock(): void {
    // Set anew by each enchanting or help, so the rest counts from the latest. After 1200 ms, 1800
    // are left, which getEnchantingCd rounds up to 2 seconds.
    this.state.lockedUntil = clock.now + LOCK_MS;
    clock.once(LOCK_MS, this, announceLock);
  }
}

const announceLock = () => MsgDispatcher.Instance.sendEvent(SacrificeInfo.UPDATE_ENCHANTING_CD);

/** The heads of pages show spirit like any other money. */
const showSpirit = (info: wire.ResSacrificeInfoMsg) => services.data.onChangeCharactorInfo2.dispatch(info);
