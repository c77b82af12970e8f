import { GlobalConst } from '../../framework/utils/globalConst';

// Which gods may carry the special weapons.

const secretWeaponFire = 1;

/** Created gods may. */
export function canAtcMagicWeapon(god: { readonly starCnt: number }): boolean {
  return god.starCnt >= GlobalConst.GodConst.creationStar;
}

/** 0 when the weapon can be activated, 1 when the god lacks divine fire, 2 when it lacks stars. */
export function canAtcSecretWeapon(reincarnateLv: number, starCnt: number): 0 | 1 | 2 {
  if (reincarnateLv < secretWeaponFire) return 1;
  return starCnt >= GlobalConst.GodConst.creationStar ? 0 : 2;
}
