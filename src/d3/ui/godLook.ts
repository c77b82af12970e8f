import type { Skin } from '../../data/config/godLookTables';
import { q_god } from '../../data/config/godTables';
import { q_god_default_skin } from '../../data/config/monsterTables';
import { getClothNameGod } from '../res/resourceNames';

/** Where the feet of most heroes stand on a page, in units of its scene. */
export const GROUND = -8.5;

/** Actions that a hero shows on a page, by the code in its row. */
const actions: Readonly<Record<number, string>> = {
  100: 'atk100',
  101: 'atk101',
  102: 'atk102',
  105: 'atk105',
  201: 'atk201',
  202: 'atk202',
  203: 'atk203',
  999: 'showpose',
};

/** The action of a code; empty for a hero that shows none. */
export const godShowPosToAnimation = (code: number): string => actions[code] ?? '';

/** Where a hero stands on a page when it is shown in full size. */
export const getGodModelOffset = (godId: number): number =>
  GROUND + Number(q_god.find(godId)?.q_ui_model_offset ?? 0) / 100;

/** Smaller heroes shrink towards the ground. */
export const scaledHeight = (godId: number, scale: number): number =>
  GROUND + (getGodModelOffset(godId) - GROUND) * scale;

/** The name of a hero's 3D model. Whoever shows it in a skin takes the skin's model instead. */
export function GetGodModelDisplayId(godId: number): string {
  const god = q_god.find(godId);
  return god ? getClothNameGod(god) : '';
}

/** The code of the action with which a hero shows itself. */
export const GetGodModelShowPose = (godId: number): number => q_god.find(godId)?.q_showPose ?? 0;

/** The effects of a hero's skin, or of its usual look. */
export function skinEffectsOf(godId: number, skin?: Skin | null): string | undefined {
  return (skin ?? q_god_default_skin.find(godId))?.q_effect1_Out;
}
