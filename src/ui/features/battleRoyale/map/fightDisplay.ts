/*
 * Plays a fight on the map as a clash, then a banner with the outcome, then the loot. A result is
 * first merged into its FightRelate entry and then takes one of two paths: a timed sequence, or a
 * loop that lasts until the mini fight reports its end or a time limit passes. Timers run under
 * this object and hold on to the entry, so they read its fields afresh when they fire, as these
 * may have been emptied by then.
 */
import { playSound } from '../../../../core/soundType';
import { PointType } from '../../../../data/config/battleRoyale/rules';
import { royaleText } from '../../../../data/nodes/battleRoyale/battleRoyaleInfo';
import { clock } from '../../../../platform/clock';
import type { BRRecordBean, NotifyFightResultMsg } from '../../../../protocol/battleRoyale';
import { FightRelate } from './fightRelate';
import { centreOf } from './geometry';
import { MapCfg } from './mapCfg';
import { MapUtils } from './mapUtils';
import type { BattleRoyaleScene } from './scene';

/** The titles of the banner, when the attacker has won and when he has lost. */
const titles = { attack: [8001, 8002], defence: [8004, 8003], help: [8006, 8005] } as const;
const ATTACKER_WON = 0;
const ATTACKER_LOST = 1;
/**
 * Keeps the banner alive slightly longer than the nominal result time.
 */
const BANNER_MARGIN = 100;
/** The loot is shown when this share of the banner's time has passed. */
const LOOT_SHARE = 0.75;
/** So long does an attack wait for the end of its replay, which may never come. */
const REPLAY_LIMIT = 20_000;
/** Effects that play once are cleared away after this. */
export const EFFECT_TIME = 2000;

/** Stages on the map the fights that concern the player. An entry that was emptied meanwhile shows nothing more. */
export class FightDisplay {
  constructor(private readonly scene: BattleRoyaleScene) {}

  onResult(result: NotifyFightResultMsg): void {
    if (FightRelate.isRelateWithMe(result)) this._applyFightRelate(FightRelate.addWithResult(result), result);
  }

  onEndMiniFight({ id }: BRRecordBean): void {
    // Matches by record id, so an entry is found here only after its record has been added.
    const entry = FightRelate.find(id);
    // A fight that was shown without its replay has its own end.
    if (entry && (entry.effect || !entry.result)) this.endLoop(entry);
  }

  /**
   * Pending timers are cancelled only when everything goes. Otherwise they must still run, because
   * they finish the fights that stay.
   */
  clear(all: boolean): void {
    const stopEffect = (entry: FightRelate) => this.stopLoop(entry);
    if (all) {
      clock.clearAll(this);
      FightRelate.removeAll(stopEffect);
    } else FightRelate.removeAllSafe(stopEffect);
  }

  private _applyFightRelate(entry: FightRelate, result: NotifyFightResultMsg): void {
    const { miniFight } = this.scene;
    // The entry may be reused from an earlier fight between the same two sides, whose loop would
    // be lost once effect is overwritten.
    this.stopLoop(entry);
    // The loop is for the player's own attack while the mini fight view exists and is free. All
    // other fights take the timed sequence.
    if (!MapUtils.isMyCastleId(result.attackCastleId) || !miniFight || miniFight.isPlayingRecord) {
      this._playFightAnimSeqOnce(entry);
      return;
    }
    const effect = (entry.effect = this.playClash(MapCfg.eftHeroFightLoop, entry, 0));
    entry.mining?.hideOnStartFight();
    // Comparing with the captured effect makes the timer harmless if the loop has already ended or
    // another has replaced it.
    clock.once(REPLAY_LIMIT, this, () => entry.effect === effect && this.endLoop(entry));
  }

  private _playFightAnimSeqOnce(entry: FightRelate): void {
    const { fightEffectTime, fightResultTime, fightPassTime } = MapCfg;
    this.playClash(MapCfg.eftHeroFight, entry, EFFECT_TIME);
    playSound(MapCfg.fightEffectSound);
    clock.once(fightEffectTime, this, () => {
      this._playFightResult(entry);
      // A troop bound to this fight did not get the fightPassTime shift that setOut gives to
      // unbound ones. It gets it here, together with the time it spent hidden during the clash.
      if (entry.troop) entry.troop.startTime += fightEffectTime - fightPassTime;
      entry.troop?.showOnEndFight();
    });
    // With an effect time of 1000 and a result time of 2000 this fires at 1000 + 0.75 * 2000 =
    // 2500, while the banner is still up.
    clock.once(fightEffectTime + LOOT_SHARE * fightResultTime, this, () => {
      const loot = Number(entry.record?.resource ?? 0);
      if (entry.result && MapUtils.isMyCastleId(entry.result.attackCastleId) && loot > 0) {
        const { x, y } = centreOf(entry.target);
        this.scene.playRobGold(-loot, x, y, MapCfg.reduceGoldTime, this.scene.layerInfo);
        this.dropCoins(entry);
      }
      entry.mining?.showOnEndFight();
      // Must come last, since removal empties the fields that the lines above read.
      FightRelate.remove(entry);
    });
  }

  private endLoop(entry: FightRelate): void {
    this.stopLoop(entry);
    this._playFightResult(entry);
    entry.troop?.showOnEndFight();
    clock.once(LOOT_SHARE * MapCfg.fightResultTime, this, () => {
      if (entry.record && entry.record.resource > 0) this.dropCoins(entry);
      entry.mining?.showOnEndFight();
      // The fight for a castle waits for the troop that brings the loot home.
      const type = entry.result && MapUtils.getTargetType(entry.result.beenAttackId);
      if (!entry.result || type === PointType.mine || type === PointType.rogue) FightRelate.remove(entry);
    });
  }

  private stopLoop(entry: FightRelate): void {
    if (entry.effect) this.scene.stopAnim(entry.effect.id);
    entry.effect = undefined;
  }

  private _playFightResult(entry: FightRelate): void {
    const { result, target } = entry;
    // Set before the early return, so that even an outcome without a banner no longer holds back a
    // returning troop.
    entry.isTold = true;
    if (result?.result !== ATTACKER_WON && result?.result !== ATTACKER_LOST) return;
    const part = partIn(result);
    // The player's side wins when attacking and the attacker won, or when not attacking and the
    // attacker lost. A defence with result 1 gives false === false, hence a win with title 8003.
    const hasWon = (part === 'attack') === (result.result === ATTACKER_WON);
    const { x, y } = centreOf(target);
    const name = hasWon ? MapCfg.tweenFightWin : MapCfg.tweenFightLose;
    const banner = this.scene.playTween(
      name,
      x,
      y,
      MapCfg.fightResultTime + BANNER_MARGIN,
      this.scene.layerInfo,
    );
    // The result doubles as the index into the pair of titles. Without a part the banner appears
    // with an empty title.
    banner.setProp('m_anim.m_title.text', part ? royaleText(titles[part][result.result]) : '');
  }

  private playClash(name: string, { target }: FightRelate, duration: number) {
    const { x, y } = centreOf(target);
    return this.scene.playEffect(
      name,
      x + MapCfg.fightEffectOffsetX,
      y + MapCfg.fightEffectOffsetY,
      duration,
    );
  }

  private dropCoins({ result, target, record }: FightRelate): void {
    // The target is filled in along with a result. Without one it is still NOWHERE, so the
    // record's point is preferred.
    const { x, y } = centreOf(result ? target : (record?.point ?? target));
    this.scene.playEffect(MapCfg.eftDropCoin, x, y, MapCfg.dropCoinTime);
  }
}

/**
 * The own attack is tested first. A castle that is not the player's counts as help, a mine as
 * defence, and other targets give undefined.
 */
function partIn({ attackCastleId, beenAttackId }: NotifyFightResultMsg): keyof typeof titles | undefined {
  if (MapUtils.isMyCastleId(attackCastleId)) return 'attack';
  const type = MapUtils.getTargetType(beenAttackId);
  if (type === PointType.castle) return MapUtils.isMyCastleId(beenAttackId) ? 'defence' : 'help';
  return type === PointType.mine ? 'defence' : undefined;
}
