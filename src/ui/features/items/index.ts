/*
 * Makes the item dialogs known to the framework, in two halves that must agree. The DialogArgs
 * declaration tells the compiler which arguments a window type takes, and the registerDialog calls
 * tie window types to loaders at run time. The loaders use dynamic imports, so registering a
 * dialog does not yet load its module. The registrations happen as a side effect of importing this
 * module, which therefore has to be imported before one of these dialogs is opened.
 */
import type { Item } from '../../../data/config/itemTables';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import type { ItemInfo } from '../../../protocol/itemRecords';
import type * as Alerts from '../../framework/alerts';
import type { BuyBoxVO } from '../../framework/buyBoxVo';
import { registerDialog } from '../../framework/registry';
import type { OptionalGiftArgs } from './optionalGiftDialogs';
import type * as Previews from './previewDialogs';

/**
 * TypeScript merges these entries into the DialogArgs interface of screenArgs. They exist for the
 * compiler alone, so an entry here does not register a dialog.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ItemInfoShowTips]: ItemInfo | Item;
    [Type.UseItemDialog]: ItemInfo;
    /** The model of the pieces. */
    [Type.DebrisComposeDlg]: number;
    /**
     * Offered wraps the arguments in an offer() function. ItemBatchHandleTips and
     * ItemBatchHandleTips2 call it on each refresh, so callers should build current numbers inside
     * it and not capture old ones.
     */
    [Type.ItemBatchHandleTips]: Alerts.Offered<Alerts.ItemBatchHandleTipsArgs>;
    [Type.ItemBatchHandleTips2]: Alerts.Offered<Alerts.BatchTips2Args>;
    [Type.ItemBatchHandleTips3]: Alerts.Offered<Alerts.BatchTips3Param>;
    [Type.ItemBatchHandleTips4]: Alerts.Offered<Alerts.BatchTips4Param>;
    /**
     * The type is taken from the first parameter of fill, so a change there shows up as a type
     * error at the callers without an edit here.
     */
    [Type.RandomPreview]: Parameters<Previews.RandomPreview['fill']>[0];
    [Type.SkinRandomPreview]: Parameters<Previews.SkinRandomPreview['fill']>[0];
    [Type.UniversalGodPre]: Parameters<Previews.UniversalGodPre['fill']>[0];
    [Type.ItemRandomPreDlg]: readonly [box: Item];
    [Type.ItemsPreviewDlg]: Previews.ItemsPreviewArgs;
    [Type.RewardPreDlg]: readonly [Previews.PreRewardData];
    [Type.OptionalGiftDialog]: OptionalGiftArgs;
    [Type.GodOptionalGiftDlg]: OptionalGiftArgs;
    [Type.ProRewardPreview]: import('./proRewardPreview').ProRewardPreviewArgs;
    /** The product. */
    [Type.RssTipWindow]: number;
    [Type.BuyBox]: BuyBoxVO;
    /** Or a zone, with `ZoneExtras` as `others`. */
    [Type.BuyChallengle]: import('./buyChallengle').DescribedOffer | number;
  }
}

/**
 * Several dialogs share each of these two modules. A module is evaluated once however often it is
 * imported, so the second dialog of a group reuses what the first one loaded.
 */
const previews = () => import('./previewDialogs');
const gifts = () => import('./optionalGiftDialogs');

// The loader resolves to the class itself, not to the module, so the name after the arrow must
// match an export of the imported file.
registerDialog(Type.ItemInfoShowTips, () => import('./itemInfoShowTips').then(m => m.ItemInfoShowTips));
registerDialog(Type.UseItemDialog, () => import('./useItemDialog').then(m => m.UseItemDialog));
registerDialog(Type.DebrisComposeDlg, () => import('./debrisComposeDlg').then(m => m.DebrisComposeDlg));
registerDialog(Type.ItemBatchHandleTips, () =>
  import('./itemBatchHandleTips').then(m => m.ItemBatchHandleTips),
);
registerDialog(Type.ItemBatchHandleTips2, () =>
  import('./itemBatchHandleTips2').then(m => m.ItemBatchHandleTips2),
);
registerDialog(Type.ItemBatchHandleTips3, () =>
  import('./itemBatchHandleTips3').then(m => m.ItemBatchHandleTips3),
);
registerDialog(Type.ItemBatchHandleTips4, () =>
  import('./itemBatchHandleTips4').then(m => m.ItemBatchHandleTips4),
);
registerDialog(Type.RandomPreview, () => previews().then(m => m.RandomPreview));
registerDialog(Type.SkinRandomPreview, () => previews().then(m => m.SkinRandomPreview));
registerDialog(Type.UniversalGodPre, () => previews().then(m => m.UniversalGodPre));
registerDialog(Type.ItemRandomPreDlg, () => previews().then(m => m.ItemRandomPreDlg));
registerDialog(Type.ItemsPreviewDlg, () => previews().then(m => m.ItemsPreviewDlg));
registerDialog(Type.RewardPreDlg, () => previews().then(m => m.RewardPreDlg));
registerDialog(Type.OptionalGiftDialog, () => gifts().then(m => m.OptionalGiftDialog));
registerDialog(Type.GodOptionalGiftDlg, () => gifts().then(m => m.GodOptionalGiftDlg));
registerDialog(Type.ProRewardPreview, () => import('./proRewardPreview').then(m => m.ProRewardPreview));
registerDialog(Type.RotateRewardBoxDlg, () => import('./rotateRewardBoxDlg').then(m => m.RotateRewardBoxDlg));
registerDialog(Type.RssTipWindow, () => import('./rssTipWindow').then(m => m.RssTipWindow));
registerDialog(Type.BuyBox, () => import('./buyBox').then(m => m.BuyBox));
registerDialog(Type.BuyChallengle, () => import('./buyChallengle').then(m => m.BuyChallengle));
