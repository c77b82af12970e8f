/*
 * Loads, hangs up and clears away what one buff shows. `load` makes a holder for each effect and
 * fills it when the loader delivers, so `attach` and `detach` can move holders about without
 * waiting. `destroy` gives loaded effects back to `SkillLoader`, except for chains. The effect of
 * the buff's end is kept apart from the others until `takeOverEffect` hands it out, and `destroy`
 * then no longer touches it.
 */
import { PlayerUtil } from '../../../d3/core/playerUtil';
import { changeSkillEffectSpeed } from '../../../d3/res/cloneSetup';
import { SkillLoader } from '../../../d3/res/skillLoader';
import { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { MathUtils } from '../../../framework/mathUtils';
import { FightConst } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import type { BuffRow } from '../rows';
import { distanceBetween } from '../util/places';

/** Where a buff's effect hangs, by its `q_effectlocation`. */
export enum EffectLocation {
  Ground = 1,
  Head = 2,
  Body = 3,
  Hands = 4,
  Chain = 5,
  Facing = 6,
  Spine1 = 7,
  Bip001Prop1 = 8,
  Prop1 = 9,
  Prop2 = 10,
}

/**
 * With any other number a chain is still turned towards the user, but its links keep their shape.
 */
export const ChainType = { Straight: 1, Raised: 2 } as const;

/**
 * The first three belong to the avatar itself, the keys of `LINK_POINTS` to a point on the model.
 * 'over' is never attached here.
 */
type Anchor = 'pos' | 'chain' | 'angle' | keyof typeof LINK_POINTS | 'over';

const LINK_POINTS = {
  head: FightConst.LINK_HEAD,
  spine1: FightConst.LINK_SPNE1,
  bip001Prop1: FightConst.LINK_Bip001Prop1,
  prop1: 'Prop1',
  prop2: FightConst.LINK_Prop2,
  body: FightConst.LINK_BODY,
  leftHand: FightConst.LINK_LHAND,
  rightHand: FightConst.LINK_RHAND,
} as const;

/**
 * The order counts: the first name in `q_effect` goes to the first anchor. With Hands, 'a;b' puts
 * a in the left hand and b in the right.
 */
const ANCHORS: Record<number, readonly Anchor[]> = {
  [EffectLocation.Ground]: ['pos'],
  [EffectLocation.Head]: ['head'],
  [EffectLocation.Body]: ['body'],
  [EffectLocation.Hands]: ['leftHand', 'rightHand'],
  [EffectLocation.Chain]: ['chain'],
  [EffectLocation.Facing]: ['angle'],
  [EffectLocation.Spine1]: ['spine1'],
  [EffectLocation.Bip001Prop1]: ['bip001Prop1'],
  [EffectLocation.Prop1]: ['prop1'],
  [EffectLocation.Prop2]: ['prop2'],
};

/** A chain's model is so long, and a raised one ends so high. */
const CHAIN_LENGTH = 10;
const CHAIN_HEIGHT = 5;

/** What a buff shows. Each effect has a holder at once, into which it is put when it has been loaded. */
export class BuffEffects {
  private readonly holders = new Map<Anchor, Sprite3D>();
  private readonly loaded = new Map<Sprite3D, { name: string; effect: Sprite3D }>();

  get(anchor: Anchor): Sprite3D | null {
    return this.holders.get(anchor) ?? null;
  }

  load(row: BuffRow, user: Player3D | null, carrier: Player3D) {
    // The look follows the one who gave the buff, and the carrier only if there is no giver.
    const modelId = (user ?? carrier).getFightData().tsModelID;
    const names = row.q_effect ? row.q_effect.split(';') : [];
    // An unknown location falls back to the ground. Names beyond the number of anchors are
    // dropped, and an anchor without a name gets no holder.
    (ANCHORS[row.q_effectlocation] ?? ANCHORS[EffectLocation.Ground]).forEach((anchor, i) => {
      this.loadInto(anchor, names[i], modelId, carrier);
    });
    this.loadInto('over', row.q_over_effect, modelId, carrier);
  }

  attach(carrier: Player3D) {
    for (const [anchor, holder] of this.holders) {
      if (anchor === 'over') continue;
      if (anchor === 'angle') carrier.addToAvatarAngle(holder);
      else carrier.addToAvatar(holder);
      if (isLinked(anchor)) carrier.look.addToLinkPoint(holder, LINK_POINTS[anchor]);
    }
  }

  detach(carrier: Player3D) {
    for (const [anchor, holder] of this.holders) {
      // The end effect was never attached, and a destroyed holder has nothing left to take off.
      if (anchor === 'over' || holder.destroyed) continue;
      if (anchor === 'angle') carrier.removeFromAvatarAngle(holder);
      else if (isLinked(anchor)) carrier.look.removeFromLinkPoint(holder);
      else carrier.removeFromAvatar(holder);
    }
  }

  /** The effect of the buff's end outlives the buff: whoever takes it destroys it. */
  takeOverEffect(): Sprite3D | null {
    // Null if the buff has no end effect or it was already taken. A holder taken before its effect
    // has arrived is still filled later.
    const holder = this.get('over');
    this.holders.delete('over');
    return holder;
  }

  /** Stretches the chain from the carrier to the user. */
  autoAdjustChain(user: Player3D, carrier: Player3D, chainType: number) {
    const chain = this.holders.get('chain');
    if (!chain || chain.destroyed) return;
    const length = distanceBetween(user, carrier);
    chain.angleY = PlayerUtil.get360AngleForPlayerPrecise(
      carrier.getX(),
      carrier.getZ(),
      user.getX(),
      user.getZ(),
    );
    chain.position.y = 0;
    // Empty until the chain has been loaded, so earlier calls only turn the holder.
    for (const effect of chain.children) {
      for (const link of effect.children as Sprite3D[]) {
        // A distance of 15 stretches the model of 10 to 1.5.
        if (chainType === ChainType.Straight) link.scale.z = length / CHAIN_LENGTH;
        else if (chainType === ChainType.Raised) {
          // The slope is the long side of a right triangle: a distance of 12 and a height of 5
          // give 13, so the scale is 1.3. The link is raised to 5 and tilted by the angle whose
          // tangent is 5/12.
          link.scale.z = Math.hypot(length, CHAIN_HEIGHT) / CHAIN_LENGTH;
          link.angleX = -Math.atan2(CHAIN_HEIGHT, length) * MathUtils.M_RADIAN;
          link.position.y = CHAIN_HEIGHT;
        }
      }
    }
  }

  destroy() {
    for (const [anchor, holder] of this.holders) {
      if (holder.destroyed) continue;
      // Undefined while the effect is still loading. Its callback then finds the holder destroyed
      // and gives the effect straight back.
      const inside = this.loaded.get(holder);
      // a chain has been bent out of shape
      if (inside && anchor !== 'chain') SkillLoader.Instance.recycle(inside.name, inside.effect);
      holder.destroy();
    }
    this.holders.clear();
    this.loaded.clear();
  }

  private loadInto(anchor: Anchor, name: string | undefined, modelId: number, carrier: Player3D) {
    // An empty name and '0' both mean that there is no effect.
    if (!name || name === '0') return;
    const holder = new Sprite3D();
    this.holders.set(anchor, holder);
    SkillLoader.Instance.load(name, modelId, effect => {
      if (holder.destroyed) return SkillLoader.Instance.recycle(name, effect);
      this.loaded.set(holder, { name, effect });
      // A recycled effect may still have the place and state of its last use, so both are set
      // anew.
      effect.position.set(0, 0, 0);
      effect.active = true;
      changeSkillEffectSpeed(effect, carrier);
      holder.add(effect);
    });
  }
}

const isLinked = (anchor: Anchor): anchor is keyof typeof LINK_POINTS => anchor in LINK_POINTS;
