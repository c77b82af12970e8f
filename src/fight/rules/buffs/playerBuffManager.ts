/*
 * Keeps the buffs of one fighter and gives every one that joins or leaves the same treatment: the
 * record, the head icon, the lasting effect and the fighter's own notice. New buffs pass through
 * addBuff, which settles a clash of ids before keep puts the buff on the list. The clearing and
 * removing methods first collect a copy of the matches and then end each through onBuffTimerOver,
 * while onBeDetach only lifts a buff off for use elsewhere. Both rely on takeOff, whose answer
 * tells whether the buff was still here. After onDelete the player is null, and adding or removing
 * no longer reaches a fighter.
 */
import { D3Util } from '../../../d3/core/d3Util';
import { JQ_Set } from '../../../d3/core/jqSet';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { clock } from '../../../platform/clock';
import type { Player3D } from '../../fighter/player3D';
import { DISPELLABLE_TYPES } from '../util/buffQueries';
import { fightLog } from '../util/fightLog';
import { fightOf } from '../util/people';
import { BuffIcon } from './buffIcon';
import { type CalculateValues, type FightBuff, OverlapMode } from './fightBuff';

const OVER_EFFECT_MS = 2000;
/** As a count: as many as there are. */
const ALL = 0;

/** The buffs that one fighter carries, in the order in which they came. */
export class PlayerBuffManager {
  isDeleted = false;
  private readonly immuneBuffTypes = new JQ_Set<number>();
  private readonly _buffList = new JQ_Set<FightBuff>();
  /**
   * End effects that are still showing. They have left their buff by then, so the manager must
   * destroy them if it goes first.
   */
  private readonly overEffects = new Set<Sprite3D>();

  constructor(private _player: Player3D | null) {}

  getPlayer() {
    return this._player;
  }

  /** A walk over it passes over the buff after one that ends meanwhile. */
  getBuffList() {
    return this._buffList;
  }

  /** The live list, for reading without a copy. */
  get buffs(): readonly FightBuff[] {
    return this._buffList.items;
  }

  getBuffListArray(): FightBuff[] {
    return [...this.buffs];
  }

  getBuff(id: number): FightBuff | null {
    return this.buffs.find(buff => buff.getBuffs().q_id === id) ?? null;
  }

  hasBuff(id: number): boolean {
    return !!this.getBuff(id);
  }

  /** A buff whose id is here already stacks on the older, replaces it, or is refused. */
  addBuff(buff: FightBuff) {
    const { q_id } = buff.getBuffs();
    if (this._player) fightLog(this._player, () => `gets buff ${q_id}`);
    const older = this.getBuff(q_id);
    if (older) {
      // Three outcomes for a known id. A stackable older buff gains one layer, a replaceable one
      // ends and the newcomer takes its place at the end of the list, and otherwise the older
      // stays as it was.
      if (older.canOverlap()) {
        // Recorded before the layer is added, so whatever addOverlap sets off comes later in the
        // record.
        this.recorder?.onAddBuff(older.getTarget(), buff);
        older.addOverlap(1);
      } else if (older.getBuffs().q_overlapMode === OverlapMode.Replace) {
        this.onBuffTimerOver(older);
        return this.keep(buff);
      }
      // Reached when the newcomer stacked or was refused. It never joined the list, so nothing
      // else here would release it.
      buff.onDelete();
      // The icon is built with the layer count, so it has to be made anew. The older buff may have
      // ended while gaining its layer, and then it must not get an icon again.
      if (!older.isDeleted) this._handleHeadIcon(older);
    } else this.keep(buff);
  }

  /** Kinds that the fighter refuses for the rest of the fight. Its buffs may refuse others. */
  getImmuneBuffTypes(): JQ_Set<number> {
    return this.immuneBuffTypes;
  }

  addImmuneBuffTypes(type: number) {
    if (!this.immuneBuffTypes.has(type)) this.immuneBuffTypes.add(type);
  }

  triggerBuff(id: number, values: CalculateValues | null) {
    this._buffList.forEach(buff => {
      if (buff.getBuffs().q_id !== id) return;
      buff.setCalculateValueMap(values);
      buff.onTrigger();
    });
  }

  onPlayerBeInjure(damage: number) {
    for (const buff of this.buffs) buff.onPlayerBeInjure(damage);
  }

  onBuffTriggerPlayerDie() {
    this._buffList.forEach(buff => buff.onTargetDie());
  }

  onBuffTriggerPlayerUseBigSkill() {
    this._buffList.forEach(buff => buff.onTargetUseBigSkill());
  }

  clearAllBuff() {
    // A copy is needed because each removal shortens the live list.
    this.remove(this.getBuffListArray());
  }

  clearSelfBuff() {
    // Only buffs that the fighter gave itself go; those from friends and foes stay.
    this.remove(this.collect(ALL, buff => buff.getUser() === this._player));
  }

  removeDeBuffWithCount(count: number): number {
    return this.removeBuffByType(DISPELLABLE_TYPES, count);
  }

  removeBuffByID(ids: readonly number[], count = ALL) {
    this.remove(this.collect(count, buff => ids.includes(buff.getBuffs().q_id)));
  }

  /** A dispel: the carrier's passive skills hear of every buff before the first goes. */
  removeBuffByType(types: readonly number[], count = ALL): number {
    const buffs = this.collect(count, buff => types.includes(buff.getBuffs().q_type));
    for (const buff of buffs) this._player?.getCPU()?.onBeDispelOneBuffPre(buff);
    this.remove(buffs);
    // Counts the buffs that were picked. One that a passive skill ended in the loop above is still
    // counted, and remove passes over it.
    return buffs.length;
  }

  removeBuffByBType(types: readonly number[], count = ALL) {
    this.remove(this.collect(count, buff => types.includes(buff.getBuffs().q_typeB)));
  }

  /** The one way in which a buff ends. A script may have ended it already. */
  onBuffTimerOver(buff: FightBuff) {
    // The buff leaves the list before its end handlers run, so a handler that ends the same buff
    // again stops here and onDelete is not repeated.
    if (!this.takeOff(buff)) return;
    // Must come before onDelete, while the buff can still hand over its end effect.
    this.showOverEffect(buff);
    buff.onPreDelete();
    buff.onDelete();
    this._player?.onRemoveBuffed();
  }

  /** Takes a buff off without ending it, so that another fighter can be given it. */
  onBeDetach(buff: FightBuff) {
    if (!this.takeOff(buff)) return;
    buff.setManager(null);
    this._player?.onRemoveBuffed();
  }

  onDelete() {
    if (this.isDeleted) return;
    // Set first, so a second call made while the buffs are being deleted returns at once.
    this.isDeleted = true;
    for (const buff of this.buffs) buff.onDelete();
    this._buffList.clear();
    for (const effect of this.overEffects) effect.destroy();
    this.overEffects.clear();
    // Cancels the timers of showOverEffect, whose effects were destroyed just above.
    clock.clearAll(this);
    this._player = null;
  }

  private get recorder() {
    return this._player?.getFight().recorder;
  }

  private keep(buff: FightBuff) {
    const player = this._player;
    // The manager is already deleted and has no fighter to carry the buff, so the buff is released
    // at once.
    if (!player) return buff.onDelete();
    // The buff knows its manager before anyone hears of it, and the fighter's own notice comes
    // last, when list, record, icon and effect are in place.
    buff.setManager(this);
    this._buffList.add(buff);
    this.recorder?.onAddBuff(player, buff);
    this._handleHeadIcon(buff);
    this._handleBuffEffect(player, buff);
    player.onAddBuffed();
  }

  private takeOff(buff: FightBuff): boolean {
    // The delete doubles as the test for membership: false means that the buff was never here or
    // has already gone, and the callers then do nothing.
    if (!this._player || !this._buffList.delete(buff)) return false;
    this.recorder?.onRemoveBuff(this._player, buff);
    this.dropIcon(buff);
    buff.effects.detach(this._player);
    return true;
  }

  private collect(count: number, matches: (buff: FightBuff) => boolean): FightBuff[] {
    const found = this.buffs.filter(matches);
    // The list runs from oldest to newest, so a count of 2 with five matches takes the two oldest.
    // Zero, or less, takes all five.
    return count > 0 ? found.slice(0, count) : found;
  }

  private remove(buffs: readonly FightBuff[]) {
    for (const buff of buffs) {
      if (this._player) fightLog(this._player, () => `loses buff ${buff.getBuffs().q_id}`);
      this.onBuffTimerOver(buff);
    }
  }

  private _handleHeadIcon(buff: FightBuff) {
    const name = buff.getBuffs().q_headicon;
    if (!name || !this._player) return;
    // Without this the icon with the former layer count would stay on the bar beside the new one.
    this.dropIcon(buff);
    const icon = new BuffIcon(name, buff.getOverlap());
    buff.setIcon(icon);
    // A boss's buff still holds its icon, but the icon is not put on an HP bar here.
    if (this._player.isBoss) return;
    this._player.labels.getHpBar()?.addBuffIcon(icon);
    this._player.labels.onInjureToShowHpBar();
  }

  private dropIcon(buff: FightBuff) {
    const icon = buff.getIcon();
    if (!icon) return;
    this._player?.labels.getHpBar()?.removeBuffIcon(icon);
    this._player?.labels.onInjureToShowHpBar();
    icon.onDelete();
    buff.setIcon(null);
  }

  private _handleBuffEffect(player: Player3D, buff: FightBuff) {
    const { q_piaozi: word, q_is_debuff } = buff.getBuffs();
    // Without a word, or with words switched off, there are no labels and both calls below are
    // skipped. The effect is attached all the same.
    const labels = word && !D3Util.noWord ? fightOf(player)?.field.getFightLabelManager() : null;
    if (q_is_debuff === 1) labels?.handleDeBuffText(player, word);
    else labels?.handleBuffText(player, word);
    buff.effects.attach(player);
  }

  private showOverEffect(buff: FightBuff) {
    const effect = buff.effects.takeOverEffect();
    if (!effect) return;
    this._player?.addToAvatar(effect);
    this.overEffects.add(effect);
    // Registered under this manager, which lets onDelete cancel it together with the others.
    clock.once(OVER_EFFECT_MS, this, () => {
      this.overEffects.delete(effect);
      // The effect hangs on the avatar and may have been destroyed by other means before the time
      // is up.
      if (!effect.destroyed) effect.destroy();
    });
  }
}
