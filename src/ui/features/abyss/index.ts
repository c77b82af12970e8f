/*
 * Makes the abyss page and its two dialogs known to the registry, as a side effect of being
 * imported. Each view is loaded by a dynamic import inside a function, so its code is fetched only
 * when that function runs.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';
import { abyssRules } from './frameRules';

/**
 * Merges into the shared DialogArgs, so that the compiler checks the argument given for each
 * dialog; null stands for none.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The floor, of the zone that is open. */
    [Type.AbyssLayerInfoPanel]: number;
    [Type.AbyssRewardPanel]: null;
  }
}

registerPage(PageUIType.abyss, () => import('./abyssPanel').then(m => m.AbyssPanel), abyssRules);
registerDialog(Type.AbyssLayerInfoPanel, () =>
  import('./abyssLayerInfoPanel').then(m => m.AbyssLayerInfoPanel),
);
registerDialog(Type.AbyssRewardPanel, () => import('./abyssRewardPanel').then(m => m.AbyssRewardPanel));
