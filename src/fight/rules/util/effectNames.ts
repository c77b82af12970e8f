/*
 * Picks the names of the effects that a skill, a hit or an appearing god shows, and leaves loading
 * them to the caller. A table row gives a plain name and a list of skin variants, and the skin
 * that the fighter wears decides between them. Nothing here changes the fighter or the tables.
 */
import { D3Const } from '../../../d3/core/d3Const';
import { q_skin } from '../../../data/config/godLookTables';
import { q_skill_effectevent } from '../../../data/config/skillTables';
import { TEAM_MY } from '../../constants';
import type { Player3D } from '../../fighter/player3D';

interface EffectEventRow {
  q_effect: string;
  q_skinEffect: string;
}

/** An attack event or a bullet. */
interface Hitting {
  q_targetInjureEffectEvent: number;
}

/** The row of the skin that the fighter wears. */
export function skinOf(fighter: Player3D | null) {
  const id = fighter?.identity.getGodInfo()?.skinModelId;
  return id ? q_skin.find(id) : undefined;
}

/** Variants are "skin effect,name;skin effect,name". */
export function getEffectWithSkin(fighter: Player3D | null, name: string, variants: string): string {
  // Without variants the skin is not looked up. No fighter, no skin and a code of 0 all end in the
  // plain name.
  const code = variants && skinOf(fighter)?.q_skillEffect;
  if (!code) return name;
  const pairs = variants.split(';').map(pair => pair.split(','));
  // For code 9, "7,first;9,second" gives "second"; code 8 matches no pair and gives the plain
  // name.
  return pairs.find(([forCode]) => Number(forCode) === code)?.[1] ?? name;
}

export const getSkillEffectWithSkin = (fighter: Player3D | null, row: EffectEventRow) =>
  getEffectWithSkin(fighter, row.q_effect, row.q_skinEffect);

const hitEffectOf = (row: Hitting) => q_skill_effectevent.find(row.q_targetInjureEffectEvent);

export function getAtkInjureEffect(event: Hitting, fighter: Player3D | null): string {
  const effect = hitEffectOf(event);
  // An empty name falls back to the common spark too, as a missing row does.
  return (effect && getSkillEffectWithSkin(fighter, effect)) || D3Const.InjureEffectName;
}

export function getBulletInjureEffect(
  bullet: Hitting,
  fighter: Player3D | null,
): [name: string, position: number] | [] {
  const effect = hitEffectOf(bullet);
  // Without a row the pair is empty, so a caller that destructures it gets undefined for both
  // parts.
  return effect ? [getSkillEffectWithSkin(fighter, effect), effect.q_effectPos] : [];
}

export const getGodDisplayEffect = (fighter: Player3D) =>
  fighter.teamID === TEAM_MY ? D3Const.SceneEffectGodDisplay : D3Const.SceneEffectGodDisplay2;
