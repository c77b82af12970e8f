/*
 * Ties the adventure and dungeon screens to their page and dialog types, with side effects alone:
 * importing this module runs the registrations and exports nothing. Each registration hands over a
 * loader function rather than the class, so a screen's module is fetched when its loader is
 * called, not at start-up. The interface above the calls gives the compiler the argument type of
 * the dialogs that take one. A new dialog therefore needs a registration here and, if it is opened
 * with data, an entry in the interface.
 */
import type { AdvChapter, AdvEvent, AdvThing } from '../../../data/config/adventure/advTables';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import type { DungeonBossBean, DungeonItemBean, DungeonTriggerEvent } from '../../../protocol/dungeon';
import { registerDialog, registerPage } from '../../framework/registry';
import type { GameArgs } from './dungeon/gameDialogs';
import type { SoulCardArgs, SoulListArgs } from './souls/heldSouls';

/**
 * Merges into the DialogArgs interface of the screenArgs module instead of declaring a new one, so
 * the path must keep pointing at that module. Dialogs that are registered below but have no entry
 * here, such as AdvCompleteDlg, declare no argument in this place.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.AdvChaterDlg]: AdvChapter;
    [Type.AdvLockDlg]: AdvChapter;
    [Type.AdvRewardDlg]: readonly [chapter: number, boxKind: number];
    /**
     * An inline import type is erased on compilation, so naming the argument type here does not
     * pull the dialog's module into the first load.
     */
    [Type.AdvEventDlg]: import('./dialogs/eventDialogs').AdvEventArgs;
    [Type.AdvEventDlg2]: AdvEvent;
    [Type.AdvEventDlg3]: AdvEvent;
    [Type.AdvEventDlg4]: AdvEvent;
    [Type.AdvUseItemDlg]: AdvThing;
    [Type.AdvUseItemDlg2]: AdvThing;
    [Type.AdvTotemsDlg]: readonly AdvThing[];
    /**
     * The list dialogs of the adventure and of the dungeon share one argument type, and so do
     * their card dialogs, because each pair extends one base class in heldSouls.
     */
    [Type.AdvSoulDetailDlg]: SoulListArgs;
    [Type.DgaBuffDlg]: SoulListArgs;
    [Type.AdvSoulDlg]: SoulCardArgs;
    [Type.DgaBuffDetailDlg]: SoulCardArgs;
    /**
     * The key of the thing that offers the souls, which the dialog sends back with its requests.
     */
    [Type.AdvSoulSelDlg]: number;
    [Type.DgaBuffEventDlg]: import('./souls/soulChoice').DgaBuffEventArgs;
    [Type.DgaSelectGodDlg]: import('./dungeon/troopDialogs').GodSelection;
    [Type.DgaBossEventDlg]: DungeonBossBean;
    [Type.DgaItemEventDlg]: readonly [DungeonBossBean, DungeonTriggerEvent];
    [Type.DgaUseEventDlg]: DungeonItemBean;
    [Type.DgaShopDlg]: number;
    [Type.DgaQuizDlg]: GameArgs;
    [Type.DgaMoraDlg]: GameArgs;
  }
}

// The loader must keep its import() inside the arrow function. A static import, or a call made
// outside the function, would load the page together with this module.
registerPage(PageUIType.adventureMain, () => import('./adventureMain').then(m => m.AdventureMain));
registerPage(PageUIType.adventure, () => import('./advMain').then(m => m.AdvMain));

registerDialog(Type.AdvChaterDlg, () => import('./dialogs/chapterDialogs').then(m => m.AdvChaterDlg));
registerDialog(Type.AdvLockDlg, () => import('./dialogs/chapterDialogs').then(m => m.AdvLockDlg));
registerDialog(Type.AdvRewardDlg, () => import('./dialogs/advRewardDlg').then(m => m.AdvRewardDlg));
registerDialog(Type.AdvCompleteDlg, () => import('./dialogs/advCompleteDlg').then(m => m.AdvCompleteDlg));
registerDialog(Type.AdvEventDlg, () => import('./dialogs/eventDialogs').then(m => m.AdvEventDlg));
registerDialog(Type.AdvEventDlg2, () => import('./dialogs/eventDialogs').then(m => m.AdvEventDlg2));
registerDialog(Type.AdvEventDlg3, () => import('./dialogs/eventDialogs').then(m => m.AdvEventDlg3));
registerDialog(Type.AdvEventDlg4, () => import('./dialogs/eventDialogs').then(m => m.AdvEventDlg4));
registerDialog(Type.AdvUseItemDlg, () => import('./dialogs/itemDialogs').then(m => m.AdvUseItemDlg));
registerDialog(Type.AdvUseItemDlg2, () => import('./dialogs/itemDialogs').then(m => m.AdvUseItemDlg2));
registerDialog(Type.AdvGodBagDlg, () => import('./dialogs/bagDialogs').then(m => m.AdvGodBagDlg));
registerDialog(Type.AdvJournalDlg, () => import('./dialogs/bagDialogs').then(m => m.AdvJournalDlg));
registerDialog(Type.AdvTotemsDlg, () => import('./dialogs/bagDialogs').then(m => m.AdvTotemsDlg));
// Several loaders name the same module. It is evaluated once, and later calls get the same module
// object, so these four dialogs arrive together with the first of them that is loaded.
registerDialog(Type.AdvSoulDetailDlg, () => import('./souls/heldSouls').then(m => m.AdvSoulDetailDlg));
registerDialog(Type.DgaBuffDlg, () => import('./souls/heldSouls').then(m => m.DgaBuffDlg));
registerDialog(Type.AdvSoulDlg, () => import('./souls/heldSouls').then(m => m.AdvSoulDlg));
registerDialog(Type.DgaBuffDetailDlg, () => import('./souls/heldSouls').then(m => m.DgaBuffDetailDlg));
registerDialog(Type.AdvSoulSelDlg, () => import('./souls/soulChoice').then(m => m.AdvSoulSelDlg));
registerDialog(Type.DgaBuffEventDlg, () => import('./souls/soulChoice').then(m => m.DgaBuffEventDlg));

registerDialog(Type.DgaTeamDlg, () => import('./dungeon/troopDialogs').then(m => m.DgaTeamDlg));
registerDialog(Type.DgaSelectGodDlg, () => import('./dungeon/troopDialogs').then(m => m.DgaSelectGodDlg));
registerDialog(Type.DgaFightGodsDlg, () => import('./dungeon/godDialogs').then(m => m.DgaFightGodsDlg));
registerDialog(Type.DgaGodsDlg, () => import('./dungeon/godDialogs').then(m => m.DgaGodsDlg));
registerDialog(Type.DgaBossEventDlg, () => import('./dungeon/dgaBossEventDlg').then(m => m.DgaBossEventDlg));
registerDialog(Type.DgaItemEventDlg, () => import('./dungeon/itemDialogs').then(m => m.DgaItemEventDlg));
registerDialog(Type.DgaUseEventDlg, () => import('./dungeon/itemDialogs').then(m => m.DgaUseEventDlg));
registerDialog(Type.DgaTaskDlg, () => import('./dungeon/dgaTaskDlg').then(m => m.DgaTaskDlg));
registerDialog(Type.DgaShopDlg, () => import('./dungeon/dgaShopDlg').then(m => m.DgaShopDlg));
registerDialog(Type.DgaQuizDlg, () => import('./dungeon/gameDialogs').then(m => m.DgaQuizDlg));
registerDialog(Type.DgaMoraDlg, () => import('./dungeon/gameDialogs').then(m => m.DgaMoraDlg));
