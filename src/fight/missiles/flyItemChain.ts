import { GameDelayTaskOri } from '../../d3/core/delayCore';
import { PlayerUtil } from '../../d3/core/playerUtil';
import { q_godskill } from '../../data/config/skillTables';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { numberPairs } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import type { Player3D } from '../fighter/player3D';
import { sortPListDisTo } from '../rules/util/places';
import { FlyItem } from './flyItem';
import { FlyItemObj, STRETCHED_LENGTH } from './flyItemObj';

/** Milliseconds of frame time for which a link is seen. */
const LINK_SHOWN = 1000;
/** Milliseconds of game time from one link to the next, and from the last to the chain's end. */
const LINK_PERIOD = 100;
const AFTERGLOW = 3000;

/** Leaps from fighter to fighter and draws a link to each. Every link has a skill of its own. */
export class FlyItemChain extends FlyItem {
  /** The next link goes to the nearest, not to the next of the list. */
  enableNextDisNear = false;
  /** Once everybody was reached, it begins again. */
  loopInjure = false;
  private m_chainNum = 0;
  private m_objList: FlyItemObj[] = [];
  private m_scaleList: number[] = [];
  private m_firstTarget: Player3D | null = null;
  private m_allTargets: Player3D[] = [];
  /** Those who were reached in this pass. */
  private m_injureedList: Player3D[] = [];
  private m_injureedNum = 0;

  /** The skill of a link; links count from 1. */
  static getSkillID(link: number, modelID: number): number | undefined {
    const links = q_godskill.find(modelID)?.q_chain_skill ?? '';
    return numberPairs(links).find(([number]) => number === link)?.[1];
  }

  /** Comes before `setLayer` and `loadEffect`. */
  setChainNum(links: number) {
    this.m_chainNum = links;
    this.m_objList = Array.from({ length: links }, () => new FlyItemObj());
    this.m_scaleList = this.m_objList.map(() => 1);
  }

  setFirstTarget(target: Player3D | null | undefined) {
    this.m_firstTarget = target ?? null;
  }

  setAllTarget(targets: Player3D[]) {
    this.m_allTargets = targets;
  }

  setLayer(layer: Sprite3D) {
    for (const link of this.m_objList) layer.add(link.getGameObject());
  }

  loadEffect() {
    const name = this.m_effectEventCfg?.q_effect;
    const caster = this.m_usp?.self;
    if (!name || !caster) return;
    this.m_objList.forEach((link, i) => {
      link.loadEffect(name, caster, () => {
        link.setEffectScaleYChild(this.m_scaleList[i]);
        link.setEffectActive(false);
      });
    });
  }

  fly() {
    const first = this.m_firstTarget ?? this.m_allTargets.at(0);
    if (this.m_usp && first) this.link(this.m_usp.self, first);
    else this.onFlyOver();
  }

  override onDelete() {
    for (const link of this.m_objList.splice(0)) {
      link.setEffectScaleYChild(1);
      link.recycleEffect();
      link.onDelete();
    }
    super.onDelete();
  }

  private link(from: Player3D, to: Player3D) {
    if (!this.m_usp) return;
    const index = this.m_injureedNum++;
    this.m_injureedList.push(to);
    const candidates = this.m_allTargets.length;
    if (this.loopInjure && candidates > 1 && this.m_injureedList.length >= candidates)
      this.m_injureedList = [to];

    this.draw(index, from, to);
    const usp = this.m_usp.clone();
    usp.spSkillBaseID = FlyItemChain.getSkillID(index + 1, usp.self.getFightData().tsModelID) ?? 0;
    this.injureTarget(to, usp);
    this.waitFor(new GameDelayTaskOri(LINK_PERIOD, () => this.goOn(to)));
  }

  private draw(index: number, from: Player3D, to: Player3D) {
    const link = this.m_objList.at(index);
    if (!link) return;
    const angle = PlayerUtil.get360AngleForPlayer(from.getX(), from.getZ(), to.getX(), to.getZ());
    const distance = PlayerUtil.distance(from.getX(), from.getZ(), to.getX(), to.getZ());
    this.m_scaleList[index] = (distance + 1) / STRETCHED_LENGTH;
    link.setEffectActive(true);
    link.setPosition(from.getX(), 0, from.getZ());
    link.setAngle(angle);
    link.setEffectAngle(angle);
    link.setEffectY(0);
    link.setEffectScaleYChild(this.m_scaleList[index]);
    clock.once(LINK_SHOWN, this, () => link.setEffectActive(false));
  }

  private goOn(last: Player3D) {
    const next = this.m_injureedNum < this.m_chainNum ? this.nextAfter(last) : undefined;
    if (next) this.link(last, next);
    else this.waitFor(new GameDelayTaskOri(AFTERGLOW, () => this.onFlyOver()));
  }

  private nextAfter(last: Player3D) {
    const candidates = this.enableNextDisNear ? sortPListDisTo(last, this.m_allTargets) : this.m_allTargets;
    return candidates.find(candidate => !this.m_injureedList.includes(candidate));
  }
}
