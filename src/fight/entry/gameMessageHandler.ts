/*
 * Turns the client's messages and direct calls into the start, control and end of fights. A start
 * through startTempFight ends the running temporary fight, remembers the client's state, has the
 * mode's adapter build the new fight and switches to the temporary state; onTempFightOver deletes
 * that fight and can lead back to the remembered state. The fights themselves are shared through
 * GameCenter, where hookFight is the idle fight, tempFight the temporary one and displayFight the
 * one on screen. Creating the instance registers its listeners, so messages sent earlier don't
 * reach it.
 */
import { GameConfig } from '../../core/gameConfig';
import { running } from '../../core/running';
import { FightDebugSetting } from '../../d3/core/fightDebugSetting';
import { SuperFix } from '../../d3/core/superFix';
import { GodSkinNode } from '../../data/nodes/gods/godSkinNode';
import { H5Console } from '../../framework/h5Console';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { DEAD_TOO } from '../field/whoCounts';
import { dropPendingContinue } from '../hook/hookPhases';
import { type ArgumentsOf, type FightMode, makeAdapter, onFightReset } from '../registry';
import { GameCenter } from './gameCenter';

/**
 * Each joystick update asks for a slide of distance 3. The speed is multiplied by the debug
 * factor, so a factor of 2 makes 40 of the 20.
 */
const JOYSTICK = { distance: 3, speed: 20 };

/** Starts the fight of a game mode, ends it, and leads back to where the player was. */
export class GameMessageHandler {
  private static instance: GameMessageHandler | null = null;
  static get Instance(): GameMessageHandler {
    return (GameMessageHandler.instance ??= new GameMessageHandler());
  }
  static reset() {
    // Reads the field and not the getter, which would create an instance and register its
    // listeners only to remove them again.
    const { instance } = GameMessageHandler;
    for (const [event] of instance?.events() ?? []) MsgDispatcher.Instance.removeListener(event, instance);
    GameMessageHandler.instance = null;
  }

  /** The state of the client to which the temporary fight's end leads. */
  _lastState = '';

  // Names by which callers and events start some modes. A new mode needs none: `startTempFight` takes its own.
  readonly onTestFight = this.entryOf('test');
  readonly onCompareCopyFight = this.entryOf('compare');
  readonly onDevilBossCopyFight = this.entryOf('devilBoss');
  readonly onAbyssCopyFight = this.entryOf('abyss');
  readonly onGuildBossCopyFight = this.entryOf('guildBoss');
  readonly onWorldBossCopyFight = this.entryOf('worldBoss');
  readonly onOceanBossCopyFight = this.entryOf('oceanBoss');
  readonly onActivityBossCopyFight = this.entryOf('activityBoss');
  readonly onWingCopyFight = this.entryOf('wing');
  readonly onGemCopyFight = this.entryOf('gem');
  readonly onGoldCopyFight = this.entryOf('gold');
  readonly onExpCopyFight = this.entryOf('exp');
  readonly onGodFireFight = this.entryOf('godFire');
  readonly onGodTryFight = this.entryOf('godTry');
  readonly onGuideStoryFight = this.entryOf('guideStory');
  readonly onStarSmazeFight = this.entryOf('starSmaze');
  readonly onEnterAdvScene = this.entryOf('adventure');
  readonly onEnterDgaScene = this.entryOf('dungeon');
  readonly onPlayFightVideoArena = this.entryOf('videoArena');
  readonly onPlayFightVideoGVG = this.entryOf('videoGVG');
  readonly onPlayFightVideoSVS = this.entryOf('videoSVS');
  readonly onPlayFightVideoTop = this.entryOf('videoTop');
  readonly onPlayFightVideoTopContinuous = this.entryOf('videoTopContinuous');
  readonly onPlayFightVideStar = this.entryOf('videoStar');
  readonly onPlayFightVideoPVP = this.entryOf('videoPVP');
  readonly onPlayFightVideoOcean = this.entryOf('videoOcean');
  readonly onPlayFightVideoSeasonGuildBoss = this.entryOf('videoSeasonGuildBoss');
  readonly onPlayFightVideoAbyss = this.entryOf('videoAbyss');
  readonly onPlayFightVideoGrabStatue = this.entryOf('videoGrabStatue');
  readonly onPlayFightVideoBattleRoyalePVE = this.entryOf('videoBattleRoyalePVE');
  readonly onPlayFightVideoBattleRoyalePVP = this.entryOf('videoBattleRoyalePVP');

  /**
   * The mode of GameCenter.tempFight, set and cleared together with it. Exits and time notices
   * compare it, so that they act only on a fight of their own mode.
   */
  private tempMode: FightMode | null = null;

  private constructor() {
    // Field initialisers run before this body, so the handlers made by entryOf and timeOverOf are
    // already set when events() reads them.
    for (const [event, handler] of this.events()) MsgDispatcher.Instance.addListener(event, this, handler);
  }

  /** A temporary fight that still runs is ended first. Gives null where the mode's adapter makes none. */
  startTempFight<M extends FightMode>(mode: M, args: ArgumentsOf<M>): BaseFight | null {
    H5Console.log(`A fight begins: ${mode}`);
    // The adapter is sought before anything is ended, so a mode without one leaves a running fight
    // as it is.
    const adapter = makeAdapter(mode);
    if (!adapter) {
      H5Console.error(`No adapter makes the fights of mode ${mode}`);
      return null;
    }
    // Either sign is enough, since after onTempFightOver(false) the fight is gone while the state
    // may still be the temporary one. Going back comes before the state is saved below; otherwise
    // the new fight's end would lead into the temporary state again.
    if (GameCenter.tempFight || services.engineState() === GameConfig.StateBattleTemp)
      this.onTempFightOver(true);
    this._lastState = services.engineState();
    // what locks the switch for a boss of the campaign is no matter here
    GameCenter.setAutoUseBigSkill(GameCenter.autoUseBigSkill);
    const fight = adapter.makeFight(args);
    // By now an earlier temporary fight has already ended, and tempFight and tempMode stay null.
    if (!fight) return null;
    // Mode, fight and list are set before the state changes, so that code run by the change
    // already finds the new fight.
    this.tempMode = mode;
    GameCenter.tempFight = fight;
    GameCenter.fightList.push(fight);
    running.process.changeState(GameConfig.StateBattleTemp);
    return fight;
  }

  /** A fight in a small view of a page, beside all others. Who starts it calls what this gives, to delete it. */
  startMiniFight<M extends FightMode>(mode: M, args: ArgumentsOf<M>): () => void {
    const fight = makeAdapter(mode)?.makeFight(args);
    // The caller gets a function that does nothing, and so can call it later without a check.
    if (!fight) return () => {};
    // The list is how the socket handlers reach this fight. The temporary fight, its mode and the
    // client's state stay untouched.
    GameCenter.fightList.push(fight);
    fight.show();
    return () => forgetFight(fight);
  }

  onStarBossCopyFight(info: ArgumentsOf<'star'>) {
    // Only a list that is there and empty stops the start. Without an EnemyGodsStarBean the length
    // is undefined, not 0, and the fight begins.
    if (info.EnemyGodsStarBean?.gods.length === 0)
      H5Console.log('The star has no enemy gods: no fight begins');
    else this.startTempFight('star', info);
  }

  /** Deletes the temporary fight; with `restore` the client goes back to the state from which it came. */
  onTempFightOver(restore: boolean) {
    const fight = GameCenter.tempFight;
    if (fight) {
      // While the fight is being deleted, tempFight still points to it; both fields are cleared
      // only afterwards.
      forgetFight(fight);
      GameCenter.tempFight = this.tempMode = null;
    }
    // The remembered state is kept in this case; onChangeAccount clears it itself.
    if (!restore) return;
    const state = this._lastState || GameConfig.StateGameing;
    // Cleared before the change of state, so that a fight started during the change keeps the
    // state it saves.
    this._lastState = '';
    running.process.changeState(state);
  }

  onExitAdvScene() {
    // An exit that arrives when a fight of another mode has taken over must not end that one.
    if (this.tempMode === 'adventure') this.onTempFightOver(true);
  }

  onExitDgaScene() {
    if (this.tempMode === 'dungeon') this.onTempFightOver(true);
  }

  // what the player does

  onHookFightBoss(goToNext = false) {
    GameCenter.hookFight?.challenge.onHookFightBoss(goToNext);
  }

  /**
   * Goes to the fight on screen, whether idle or temporary; with none there, or a deleted one, the
   * call is dropped.
   */
  onUseGodSkill(godLongID: bigint) {
    alive(GameCenter.displayFight)?.gods.onUseGodSkill(godLongID);
  }

  onBtnLeaveCopy() {
    alive(GameCenter.displayFight)?.onBtnLeaveImpl();
  }

  onJoystickUpdate(dx: number, dz: number) {
    const fight = GameCenter.displayFight;
    if (!fight) return;
    const god = fight.gods.getMainGod();
    if (!god) {
      H5Console.log('The joystick has no god to steer');
      return;
    }
    // Dropped on a released stick too, so that an earlier move command doesn't outlast the
    // player's own steering.
    god.getCPU()?.setCommandMovePoint(null);
    // Two zeros give no direction to look or slide in, so the god only goes idle.
    if (!dx && !dz) {
      god.mind.onIdle();
      return;
    }
    god.mind.onJoyRun();
    // The offsets are added to the god's own place: from x 5, z 2 an update of 1, 0 turns it
    // towards 6, 2.
    god.motion.lookAtPoint(god.getX() + dx, god.getZ() + dz, true);
    const speed = JOYSTICK.speed * FightDebugSetting.debugMoveSpeed;
    god.motion.slideDir({ x: dx, z: dz }, JOYSTICK.distance, speed, false);
  }

  // the end of a copy

  onCopyRewardPanelClose() {
    // A temporary fight comes first; the idle fight hears of the closed panel only when there is
    // none.
    (GameCenter.tempFight ?? GameCenter.hookFight)?.onCopyRewardPanelClose();
  }
  readonly onWingCopyTimeOver = this.timeOverOf('wing');
  readonly onExpCopyTimeOver = this.timeOverOf('exp');
  readonly onGoldCopyTimeOver = this.timeOverOf('gold');
  readonly onGemCopyTimeOver = this.timeOverOf('gem');

  // changes of the player's gods

  _onHeroLevelup() {
    // No god's id is read here, so the idle fight chooses its gods anew in any case, while the
    // next two handlers first test whether the god takes part.
    GameCenter.hookFight?.onReSelectGods();
  }

  _onGodAttributeChange(godId: bigint) {
    if (isInHookFight(godId)) GameCenter.hookFight?.onReSelectGods();
  }

  onGodSkinChange(godId: bigint) {
    // Main3D is reached through SuperFix because its module imports this one, and a direct import
    // would close a circle. That module must have been loaded before a skin changes.
    if (isInHookFight(godId)) SuperFix.sf_Main3D.Instance.reloadHookFightGod();
  }

  // the connection

  onChangeAccount() {
    // Nothing is restored, because the old account's state must not come back; the remembered
    // state is therefore cleared by hand.
    this.onTempFightOver(false);
    this._lastState = '';
    if (GameCenter.hookFight) forgetFight(GameCenter.hookFight);
    GameCenter.hookFight = null;
    dropPendingContinue();
    GameCenter.setAutoUseBigSkill(true);
    GameCenter.setLockCameraUI(true);
  }

  _onCloseSocket() {
    // The loop runs over a copy because starting a fight pushes into the present list; fights
    // begun by a handler stay out of this round. Those deleted meanwhile are skipped by alive.
    for (const fight of [...GameCenter.fightList]) alive(fight)?.onSocketClosed();
  }

  _onReConnectSocket() {
    for (const fight of [...GameCenter.fightList]) alive(fight)?.onReconnect();
  }

  /** The server has put the player out: it takes no result any more. */
  onResKickedReason() {
    // The test matters: onTempFightOver(true) changes the client's state even when there is no
    // fight to end.
    if (GameCenter.tempFight) this.onTempFightOver(true);
  }

  /**
   * The arrow function keeps `this`, so an entry can be handed on by itself. It drops the fight
   * that was made; who needs it calls startTempFight directly.
   */
  private entryOf<M extends FightMode>(mode: M) {
    return (args: ArgumentsOf<M>) => void this.startTempFight(mode, args);
  }

  /** A notice that comes late doesn't end the fight of another mode. */
  private timeOverOf(mode: FightMode) {
    return (notice?: unknown) => {
      // The mode is compared when the notice arrives: a notice for 'gold' during a 'gem' fight
      // does nothing.
      if (this.tempMode === mode) GameCenter.tempFight?.onServerTimeOver(notice);
    };
  }

  /**
   * Registration and reset both read this list, so an event added here is also removed again. The
   * methods stand here unbound, and the instance is given to addListener beside them.
   * onJoystickUpdate, onBtnLeaveCopy and the scene exits aren't listed and need a direct call.
   */
  private events(): [event: string, handler: (...args: never[]) => unknown][] {
    return [
      [Message.Hook_Fight_Boss, this.onHookFightBoss],
      [Message.Gem_COPY_FIGHT, this.onGemCopyFight],
      [Message.Wing_COPY_FIGHT, this.onWingCopyFight],
      [Message.Gold_COPY_FIGHT, this.onGoldCopyFight],
      [Message.Exp_COPY_FIGHT, this.onExpCopyFight],
      [Message.GuildBoss_COPY_FIGHT, this.onGuildBossCopyFight],
      [Message.Star_COPY_FIGHT, this.onStarBossCopyFight],
      [Message.Test_FIGHT, this.onTestFight],
      [Message.WorldBoss_COPY_FIGHT, this.onWorldBossCopyFight],
      [Message.DevilBoss_COPY_FIGHT, this.onDevilBossCopyFight],
      [Message.Abyss_COPY_FIGHT, this.onAbyssCopyFight],
      [Message.Compare_COPY_FIGHT, this.onCompareCopyFight],
      [Message.USE_GOD_SKILL, this.onUseGodSkill],
      [Message.Copy_Reward_Panel_Close, this.onCopyRewardPanelClose],
      [Message.Wing_COPY_TIME_OVER, this.onWingCopyTimeOver],
      [Message.Exp_COPY_TIME_OVER, this.onExpCopyTimeOver],
      [Message.Gold_COPY_TIME_OVER, this.onGoldCopyTimeOver],
      [Message.Gem_COPY_TIME_OVER, this.onGemCopyTimeOver],
      [Message.HERO_LEVELUP, this._onHeroLevelup],
      [Message.CHANGE_ACCOUNT, this.onChangeAccount],
      [Message.SOCKET_CLOSED, this._onCloseSocket],
      [Message.RECONNECT_SOCKET, this._onReConnectSocket],
      [Message.GOD_ATTRIBUTE_CHANGE, this._onGodAttributeChange],
      [GodSkinNode.GOD_SKIN_CHANGE, this.onGodSkinChange],
    ];
  }
}

/** Deletes a fight, and takes it out of the game center's list and off the screen. */
export function forgetFight(fight: BaseFight) {
  // A new array takes the old one's place, so a loop over the old one isn't disturbed. Clearing
  // tempFight or hookFight is left to the caller.
  GameCenter.fightList = GameCenter.fightList.filter(other => other !== fight);
  fight.onDelete();
  // Deleting a fight that isn't on display, such as one in a small view, leaves the shown one in
  // place.
  if (GameCenter.displayFight === fight) GameCenter.displayFight = null;
}

/**
 * Gives null for a missing and for a deleted fight alike, so that one `?.` skips both.
 */
const alive = (fight: BaseFight | null) => (fight?.isDeleted ? null : fight);

function isInHookFight(godId: bigint): boolean {
  // Fallen gods count as well, so a change to one of them still reaches the idle fight. Without an
  // idle fight the list is empty and the answer is false.
  const gods = GameCenter.hookFight?.field.getPlayerManager()?.getAllTeamPlayer(TEAM_MY, DEAD_TOO) ?? [];
  return gods.some(god => god.getFightData().tsLongID === godId);
}

onFightReset(GameMessageHandler.reset);
