import { q_godemblem, q_secret_weapon_lv } from '../../src/data/config/godLookTables';
import { getGodEquipSlots } from '../../src/data/config/gods/equipStrength';
import { q_godemblem_level } from '../../src/data/config/gods/godArmProtoMgr';
import {
  q_affix,
  q_equip_streng,
  q_godartifact,
  q_godequip,
  q_godequip_suit,
  q_streng_resonate,
} from '../../src/data/config/gods/godEquipTables';
import { secretWeaponSettings } from '../../src/data/config/gods/godWeapons';
import { q_god } from '../../src/data/config/godTables';
import { groupBy } from '../../src/data/config/table';
import { getSimpleItems } from '../../src/data/text/simpleItems';
import { numberPairs } from '../../src/framework/utils/text';
import {
  AffixAttribute,
  GodArmBean,
  GodSlotBean,
  MagicweaponBean,
  SecretweaponBean,
  SkillInfo,
} from '../../src/protocol/godRecords';
import type { SimpleItem } from '../../src/protocol/itemRecords';
import type { MessageClass, WireMessage } from '../../src/protocol/wire';
import { secretSteps } from '../content/gearGrowth';
import type { Turn } from './handlers';
import { on } from './handlers';
import type { Hero } from './heroes';
import { attributeNews, findHero, heroBonus, heroSkills, inHero } from './heroes';
import { refuse } from './refuse';
import type { Goods, Shown } from './wallet';
import { give, stock } from './wallet';

// What heroes wear, as the server keeps it.

export interface Gear {
  equips: number[];
  /** Levels of strengthening, by slot. */
  strength: Record<number, number>;
  /** The weapon's model, its affix, and the affix that waits to be saved; 0 for none. */
  magic: { model: number; affix: number; pending: number };
  secretLevel: number;
  /** By position; `target` is what a baptism or an enchantment has drawn. */
  arms: Record<number, { model: number; target: number }>;
}

declare module './heroes' {
  interface Hero {
    gear?: Gear;
  }
}

export function gearOf(hero: Hero): Gear {
  hero.gear ??= {
    equips: [],
    strength: {},
    magic: { model: 0, affix: 0, pending: 0 },
    secretLevel: 0,
    arms: {},
  };
  return hero.gear;
}

/** Teaches a request about one hero. Without a reply it was refused; else the hero's new record follows. */
export function onGear<M extends WireMessage & { godId: bigint }>(
  request: MessageClass<M>,
  answer: (turn: Turn, hero: Hero, message: M) => WireMessage | undefined,
): void {
  on(request, (turn, message) => {
    const hero = findHero(turn.player, message.godId);
    const reply = hero && answer(turn, hero, message);
    if (hero && reply) turn.send(reply, attributeNews(hero));
    else refuse(turn);
  });
}

/** Hands goods over, and lists them for the reply that shows them. */
export function handBack(turn: Turn, goods: Goods, how: Shown): SimpleItem[] {
  give(turn, goods, how);
  return getSimpleItems(goods);
}

/** The items that a hero wears. */
export const wornBy = (hero: Hero): readonly number[] => [
  ...gearOf(hero).equips,
  ...armsOf(hero).map(arm => arm.modelId),
];

const affixText = (affix: number) => q_affix.get(affix)?.q_affix_range ?? '';
const attributesOf = (affix: number) =>
  numberPairs(affixText(affix)).map(([type, value]) => new AffixAttribute({ type, value }));

export function magicWeaponOf(hero: Hero): MagicweaponBean {
  const { model, affix, pending } = gearOf(hero).magic;
  return new MagicweaponBean({
    modelId: model,
    affixId: affix,
    attrs: attributesOf(affix),
    notSaveAffixId: pending,
    notSaveAttrs: attributesOf(pending),
  });
}

export function secretWeaponOf(hero: Hero): SecretweaponBean {
  const lvId = gearOf(hero).secretLevel;
  const steps = numberPairs(secretWeaponSettings().q_skill_steps);
  return new SecretweaponBean({ lvId, skillLv: steps.findLast(([, level]) => level <= lvId)?.[0] ?? 0 });
}

export const armsOf = (hero: Hero) =>
  Object.entries(gearOf(hero).arms).map(
    ([pos, { model, target }]) => new GodArmBean({ pos: Number(pos), modelId: model, targetModelId: target }),
  );

inHero(hero => ({
  equips: [...gearOf(hero).equips],
  slots: Object.entries(gearOf(hero).strength).map(
    ([slotId, level]) => new GodSlotBean({ slotId: Number(slotId), level }),
  ),
  magicweapon: magicWeaponOf(hero),
  secretweapon: secretWeaponOf(hero),
  arms: armsOf(hero),
}));

const FROM_SECRET_WEAPON = 6;
heroSkills(hero =>
  secretSteps
    .slice(0, secretWeaponOf(hero).skillLv)
    .flat()
    .map(mid => new SkillInfo({ mid, level: 1, type: FROM_SECRET_WEAPON })),
);

/** What gear gives beside its own attributes to heroes of one job or element: "kind|attributes". */
function givenTo(kind: number | undefined, bonus: string | undefined): string | undefined {
  const [meant, attributes] = bonus?.split('|') ?? [];
  return Number(meant) === kind ? attributes : undefined;
}

/** Two, three and four pieces of a suit each give more. */
function suitBonuses(equips: readonly number[]): string[] {
  const suits = groupBy(equips, id => q_godequip.get(id)?.q_suitId ?? 0);
  return Array.from(suits).flatMap(([id, { length }]) => {
    const suit = q_godequip_suit.get(id);
    return suit ? [suit.q_suitAttr2, suit.q_suitAttr3, suit.q_suitAttr4].slice(0, length - 1) : [];
  });
}

heroBonus(hero => {
  const { equips, strength, magic, secretLevel, arms } = gearOf(hero);
  const weakest = Math.min(...getGodEquipSlots().map(slot => strength[slot] ?? 0));
  const worn = Object.values(arms).flatMap(({ model }) => q_godemblem.get(model) ?? []);
  const { q_job: job, q_troopId: element } = q_god.find(hero.model) ?? {};
  return [
    ...equips.map(id => (q_godequip.get(id) ?? q_godartifact.get(id))?.q_attr),
    ...equips.map(id => givenTo(job, q_godequip.get(id)?.q_jobAttr)),
    ...equips.map(id => givenTo(element, q_godartifact.get(id)?.q_troopAttr)),
    ...suitBonuses(equips),
    ...Object.entries(strength).map(([slot, level]) => q_equip_streng.get(level)?.[`q_attr${Number(slot)}`]),
    q_streng_resonate.values().findLast(({ q_lv1 }) => q_lv1 <= weakest)?.q_attr,
    affixText(magic.affix),
    q_secret_weapon_lv.get(secretLevel)?.q_affix,
    ...worn.map(arm => arm.q_attrC),
    // Once more for heroes of its element.
    ...worn.filter(arm => arm.q_troopId === element).map(arm => arm.q_attrC),
    q_godemblem_level.get(worn.reduce((sum, arm) => sum + arm.q_level, 0))?.q_attr,
  ].filter(attributes => attributes !== undefined);
});

/** What a hero wears goes back into the bag when the hero is used up. */
export function undress(turn: Turn, hero: Hero): void {
  const worn = wornBy(hero);
  hero.gear = undefined;
  for (const id of worn) stock(turn, `${id},1`);
}
