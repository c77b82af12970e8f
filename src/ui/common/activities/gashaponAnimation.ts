/*
 * Plays the draw of a capsule machine as a chain of timed steps: the knob turns, the machine
 * shakes, a capsule drops, effects appear, and the end is reported. `start` sets the chain going,
 * and each step books the next on the clock. `clear` cuts it short. Both ways finish in `end`,
 * which reports once per run.
 */
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { random } from '../../../framework/random';
import { clock } from '../../../platform/clock';
import type { View } from '../../../platform/kit/package';
import type { PageNewActivity } from '../../packages/PageNewActivity';

type Part<Name extends 'GashaponCom' | 'Egg'> = View<(typeof PageNewActivity)['components'][Name]>;

const EGGS = 21;
const KNOB = { step: 5, turned: 90 } as const;
/** Milliseconds after the step before. */
const After = { shake: 300, drop: 1000, eggShake: 500, effects: 300, end: 1000 } as const;
const EFFECTS = ['Effect_Gashapon_01', 'Effect_Gashapon_02'];
const EFFECT_PLACE = { x: 0.2, y: -10.8, z: 1 };

/** Turns the knob of a capsule machine, shakes it and lets one capsule drop. */
export class GashaponAnimation {
  private readonly eggs: Part<'Egg'>[];
  private m_playing = false;
  private m_eggUrl = '';
  private m_rewardCb?: () => void;
  private scene?: UI3DScene;

  constructor(private readonly view: Part<'GashaponCom'>) {
    this.eggs = Array.from({ length: EGGS }, (_, i) => view.m_gashapon.child(`egg_${i}`) as Part<'Egg'>);
    this.reset();
  }

  isPlaying(): boolean {
    return this.m_playing;
  }

  /** Fills the machine with capsules of these looks. */
  setCommon(entries: readonly { eggUrl: string }[]): void {
    // The looks stay as they are during a run, and an empty list would leave nothing to pick from.
    if (this.m_playing || !entries.length) return;
    for (const egg of this.eggs) egg.m_egg.url = entries[Math.floor(random() * entries.length)].eggUrl;
  }

  start(eggUrl: string, onEnd: () => void): void {
    this.m_eggUrl = eggUrl;
    this.m_rewardCb = onEnd;
    this.m_playing = true;
    this.scene?.clearEffect();
    // The loop is booked before the first turn, which happens at once. Eighteen steps of 5 bring
    // the knob from 0 to 90.
    clock.frameLoop(1, this, this.turn);
    this.turn();
  }

  /** Ends at once; whoever waits for the end hears of it now. */
  clear(): void {
    this.end();
    this.scene?.clearEffect();
    clock.clearAll(this);
  }

  private turn(): void {
    const knob = this.view.m_gashapon.m_button;
    knob.rotation = Math.min(knob.rotation + KNOB.step, KNOB.turned);
    if (knob.rotation < KNOB.turned) return;
    clock.clear(this, this.turn);
    clock.once(After.shake, this, this.shake);
  }

  private shake(): void {
    for (const part of [this.view, ...this.eggs]) if (!part.disposed) part.m_t0.play();
    clock.once(After.drop, this, this.drop);
  }

  private drop(): void {
    const outlet = this.view.m_gashapon.m_eggExport;
    outlet.m_egg.m_egg.url = this.m_eggUrl;
    outlet.m_egg.visible = true;
    outlet.m_t0.play();
    // Both timers count from the drop: effects at 300, the egg's shake at 500, and the end at
    // 1300, as `open` adds 1000.
    clock.once(After.eggShake, this, () => outlet.m_egg.m_t0.play());
    clock.once(After.effects, this, this.open);
  }

  private open(): void {
    // Made at the first effects and then reused; `start` and `clear` remove the old effects from
    // it.
    this.scene ??= new UI3DScene(this.view.m_gashapon.m_eggExport);
    for (const name of EFFECTS) this.scene.loadEffectEx(name, EFFECT_PLACE);
    clock.once(After.end, this, this.end);
  }

  private end(): void {
    // Without a run there is nobody to tell, so `clear` may be called at any time.
    if (!this.m_playing) return;
    // Taken out before the state is reset, so that the callback already finds `isPlaying` false
    // and the machine at rest.
    const onEnd = this.m_rewardCb;
    this.m_playing = false;
    this.m_rewardCb = undefined;
    this.reset();
    onEnd?.();
  }

  private reset(): void {
    const { m_eggExport, m_button } = this.view.m_gashapon;
    m_eggExport.m_egg.visible = false;
    m_button.rotation = 0;
  }
}
