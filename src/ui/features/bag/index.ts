import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';
import type { ItemTipsArgs } from './itemTips';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ItemBatchHandleTips]: import('./itemBatchHandleTips').ItemBatchHandleTipsArgs;
    [Type.ItemInfoShowTips]: ItemTipsArgs;
    [Type.UseItemDialog]: ItemTipsArgs;
    [Type.DebrisComposeDlg]: ItemTipsArgs;
  }
}

registerTabPage('BagPage', () => import('./bagPage').then(m => m.BagPage));

registerDialog(Type.ItemBatchHandleTips, () =>
  import('./itemBatchHandleTips').then(m => m.ItemBatchHandleTips),
);
/** One form tells about every kind of item, until a kind has its own. */
const kinds = [Type.ItemInfoShowTips, Type.UseItemDialog, Type.DebrisComposeDlg];
for (const kind of kinds) registerDialog(kind, () => import('./itemTips').then(m => m.ItemTips));
