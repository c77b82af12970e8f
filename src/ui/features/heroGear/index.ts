/*
 * Importing this module registers, for its side effects alone, the loaders behind the hero gear
 * tabs and dialogs; it exports nothing. Tabs are keyed by a string, dialogs by a
 * `DialogWindowType` member, and each loader is a function that resolves to a class. The types
 * meanwhile extend `DialogArgs`, so that the arguments of a dialog are derived from its own `fill`
 * method. A dialog that takes arguments thus appears twice, once as a type and once as a loader,
 * and both must name the same class.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerGodTab } from '../../common/gods/godPage';
import { registerDialog } from '../../framework/registry';

/**
 * Takes the type of the first parameter of `fill`, so a changed signature there reaches
 * `DialogArgs` without an edit here. The parameter is `never` in the constraint because a method
 * with any single parameter type is assignable to that; `unknown` would express the wrong bound.
 */
type ArgsOf<Dialog extends { fill(args: never): void }> = Parameters<Dialog['fill']>[0];

/**
 * Merges these keys into the interface that `screenArgs` declares. The path must resolve to that
 * very module, and the merge adds types only, so it leaves nothing behind at run time.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /**
     * An `import()` in a type position is erased, so naming the class here does not load its
     * module. Only the loaders below do that, which keeps the dialogs out of the initial load as
     * far as this module is concerned.
     */
    [Type.GodEquipTips]: ArgsOf<import('./equipment/godEquipTips').GodEquipTips>;
    [Type.GodEquipChangeTips]: ArgsOf<import('./equipment/godEquipChangeTips').GodEquipChangeTips>;
    [Type.GodEquipSellTips]: ArgsOf<import('./equipment/godEquipSellTips').GodEquipSellTips>;
    [Type.GodEleRestraintDlg]: ArgsOf<import('./equipment/godEleRestraintDlg').GodEleRestraintDlg>;
    [Type.EquipStrengthDlg]: ArgsOf<import('./equipment/equipStrengthDlg').EquipStrengthDlg>;
    [Type.EquipResetStrengthDlg]: ArgsOf<import('./equipment/equipResetStrengthDlg').EquipResetStrengthDlg>;
    [Type.EquipResonanceDlg]: ArgsOf<import('./equipment/equipResonanceDlg').EquipResonanceDlg>;
    [Type.GodArtifacetTips]: ArgsOf<import('./artifacts/godArtifacetTips').GodArtifacetTips>;
    [Type.GodArtifactUpLevelDlg]: ArgsOf<import('./artifacts/godArtifactUpLevelDlg').GodArtifactUpLevelDlg>;
    /**
     * A tuple type is carried over whole: the samples open this dialog with an `ItemInfo` and a
     * function that returns a count.
     */
    [Type.GodArtifactPutInTips]: ArgsOf<import('./artifacts/godArtifactPutInTips').GodArtifactPutInTips>;
    [Type.MagicWeaponDlg]: ArgsOf<import('./weapons/magicWeaponDlg').MagicWeaponDlg>;
    [Type.MagicWeaponUpDlg]: ArgsOf<import('./weapons/magicWeaponUpDlg').MagicWeaponUpDlg>;
    [Type.GodMagicResetDlg]: ArgsOf<import('./weapons/godMagicResetDlg').GodMagicResetDlg>;
    [Type.SecretWeaponDlg]: ArgsOf<import('./weapons/secretWeaponDlg').SecretWeaponDlg>;
    [Type.SecretWeaponUpDlg]: ArgsOf<import('./weapons/secretWeaponUpDlg').SecretWeaponUpDlg>;
    [Type.SecretWeaponResetDlg]: ArgsOf<import('./weapons/secretWeaponResetDlg').SecretWeaponResetDlg>;
    [Type.GodArmInfoDlg]: ArgsOf<import('./arms/godArmInfoDlg').GodArmInfoDlg>;
    [Type.GodArmChangeTips]: ArgsOf<import('./arms/godArmChangeTips').GodArmChangeTips>;
    [Type.GodArmDecompDlg]: ArgsOf<import('./arms/godArmDecompDlg').GodArmDecompDlg>;
    [Type.GodArmLvDlg]: ArgsOf<import('./arms/godArmLvDlg').GodArmLvDlg>;
    [Type.GodArmBaptize]: ArgsOf<import('./arms/godArmBaptize').GodArmBaptize>;
    [Type.GodArmEnchant2Dlg]: ArgsOf<import('./arms/godArmEnchant2Dlg').GodArmEnchant2Dlg>;
    [Type.GodArmEnchantPreDlg]: ArgsOf<import('./arms/godArmEnchantPreDlg').GodArmEnchantPreDlg>;
    /**
     * The samples pass three values here: the model id of an arm, the hero's record and a number.
     */
    [Type.ArmUpLvDlg]: ArgsOf<import('./arms/armUpLvDlg').ArmUpLvDlg>;
    [Type.GodArmEnchantDlg]: ArgsOf<import('./arms/godArmEnchantDlg').GodArmEnchantDlg>;
    [Type.GodArmPutInTips]: ArgsOf<import('./arms/godArmPutInTips').GodArmPutInTips>;
  }
}

// A tab is found by this string and has no entry in `DialogArgs`. The string is a key at run time,
// so a change to it must be matched wherever the tab is looked up.
registerGodTab('m_equip', () => import('./equipment/godEquipLogic').then(m => m.GodEquipLogic));
registerGodTab('m_arm', () => import('./arms/godArmLogic').then(m => m.GodArmLogic));
registerGodTab('m_armTop', () => import('./arms/godArmTopLogic').then(m => m.GodArmTopLogic));

// `import()` resolves to the module's namespace, and `then` picks the class out of it. The arrow
// function delays the load until the loader is called. Renaming the class means changing this line
// and its entry in `DialogArgs`.
registerDialog(Type.GodEquipTips, () => import('./equipment/godEquipTips').then(m => m.GodEquipTips));
registerDialog(Type.GodEquipChangeTips, () =>
  import('./equipment/godEquipChangeTips').then(m => m.GodEquipChangeTips),
);
registerDialog(Type.GodEquipSellTips, () =>
  import('./equipment/godEquipSellTips').then(m => m.GodEquipSellTips),
);
registerDialog(Type.GodEleRestraintDlg, () =>
  import('./equipment/godEleRestraintDlg').then(m => m.GodEleRestraintDlg),
);
registerDialog(Type.EquipStrengthDlg, () =>
  import('./equipment/equipStrengthDlg').then(m => m.EquipStrengthDlg),
);
registerDialog(Type.EquipResetStrengthDlg, () =>
  import('./equipment/equipResetStrengthDlg').then(m => m.EquipResetStrengthDlg),
);
registerDialog(Type.EquipResonanceDlg, () =>
  import('./equipment/equipResonanceDlg').then(m => m.EquipResonanceDlg),
);

registerDialog(Type.GodArtifacetTips, () =>
  import('./artifacts/godArtifacetTips').then(m => m.GodArtifacetTips),
);
registerDialog(Type.GodArtifactUpLevelDlg, () =>
  import('./artifacts/godArtifactUpLevelDlg').then(m => m.GodArtifactUpLevelDlg),
);
registerDialog(Type.GodArtifactPutInTips, () =>
  import('./artifacts/godArtifactPutInTips').then(m => m.GodArtifactPutInTips),
);
// This key has no entry in `DialogArgs`; the samples open the dialog with its type alone.
registerDialog(Type.GodArtifactPicInfoDialog, () =>
  import('./artifacts/godArtifactPicInfoDialog').then(m => m.GodArtifactPicInfoDialog),
);

registerDialog(Type.MagicWeaponDlg, () => import('./weapons/magicWeaponDlg').then(m => m.MagicWeaponDlg));
registerDialog(Type.MagicWeaponUpDlg, () =>
  import('./weapons/magicWeaponUpDlg').then(m => m.MagicWeaponUpDlg),
);
registerDialog(Type.GodMagicResetDlg, () =>
  import('./weapons/godMagicResetDlg').then(m => m.GodMagicResetDlg),
);
registerDialog(Type.SecretWeaponDlg, () => import('./weapons/secretWeaponDlg').then(m => m.SecretWeaponDlg));
registerDialog(Type.SecretWeaponUpDlg, () =>
  import('./weapons/secretWeaponUpDlg').then(m => m.SecretWeaponUpDlg),
);
registerDialog(Type.SecretWeaponResetDlg, () =>
  import('./weapons/secretWeaponResetDlg').then(m => m.SecretWeaponResetDlg),
);

registerDialog(Type.GodArmInfoDlg, () => import('./arms/godArmInfoDlg').then(m => m.GodArmInfoDlg));
registerDialog(Type.GodArmChangeTips, () => import('./arms/godArmChangeTips').then(m => m.GodArmChangeTips));
registerDialog(Type.GodArmDecompDlg, () => import('./arms/godArmDecompDlg').then(m => m.GodArmDecompDlg));
registerDialog(Type.GodArmLvDlg, () => import('./arms/godArmLvDlg').then(m => m.GodArmLvDlg));
// Like the artifact book, this one is registered without an entry in `DialogArgs`, and is opened
// without arguments.
registerDialog(Type.GodArmPicInfoDlg, () => import('./arms/godArmPicInfoDlg').then(m => m.GodArmPicInfoDlg));
registerDialog(Type.GodArmBaptize, () => import('./arms/godArmBaptize').then(m => m.GodArmBaptize));
registerDialog(Type.GodArmEnchant2Dlg, () =>
  import('./arms/godArmEnchant2Dlg').then(m => m.GodArmEnchant2Dlg),
);
registerDialog(Type.GodArmEnchantPreDlg, () =>
  import('./arms/godArmEnchantPreDlg').then(m => m.GodArmEnchantPreDlg),
);
registerDialog(Type.ArmUpLvDlg, () => import('./arms/armUpLvDlg').then(m => m.ArmUpLvDlg));
// This key and `GodArmEnchant2Dlg` lead to separate modules with separate argument types, so one
// cannot stand in for the other.
registerDialog(Type.GodArmEnchantDlg, () => import('./arms/godArmEnchantDlg').then(m => m.GodArmEnchantDlg));
registerDialog(Type.GodArmPutInTips, () => import('./arms/godArmPutInTips').then(m => m.GodArmPutInTips));
