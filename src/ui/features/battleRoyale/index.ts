/*
 * Registers the battle royale pages and dialogs and declares the argument types of some of the
 * dialogs. Importing this module for its side effects is what makes them known to the registry.
 * Each entry holds a loader function with a dynamic import, so the code of a screen is not
 * requested until its loader is called.
 */
import { ResPath } from '../../../core/resPath';
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import type {
  BRCastleViewBean,
  BRMineViewBean,
  BRRecordBean,
  BRRogueViewBean,
} from '../../../protocol/battleRoyale';
import { openDialog } from '../../framework/openDialog';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Both members are plain numbers, so the compiler does not notice when they are swapped. The order
 * is personal first, guild second.
 */
type Ranks = readonly [personal: number, guild: number];

/**
 * Merges these entries into the DialogArgs interface of the other module. The merge exists for the
 * type checker alone and leaves nothing at run time, so a wrong type here shows up where the
 * arguments are used and not in this file.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** 0 for the rewards of players, 1 for those of guilds. */
    [Type.BattleRoyaleRewardDlg]: number;
    /** The flags of the two rankings. */
    [Type.BattleRoyaleRankDlg]: Ranks;
    /**
     * A mine or a rogue, the two kinds that the map's tap handler passes on as beans for
     * information. Castles have their own dialog below.
     */
    [Type.BattleRoyaleInfoDlg]: BRMineViewBean | BRRogueViewBean;
    [Type.BattleRoyaleCheckCityDlg]: BRCastleViewBean;
    /**
     * Unlike the information dialog, this one takes castles as well, so its code has to tell three
     * kinds of bean apart.
     */
    [Type.BattleRoyaleFightDlg]: BRCastleViewBean | BRMineViewBean | BRRogueViewBean;
    [Type.BattleRoyaleFightDetailDlg]: BRRecordBean;
    /** The player's places, 0 for none. */
    [Type.BattleRoyaleResultDlg]: Ranks;
    [Type.BattleRoyaleResult2Dlg]: Ranks;
  }
}

registerPage(PageUIType.battleRoyale, () => import('./battleRoyaleMain').then(m => m.BattleRoyaleMain), {
  moneys: [],
  // The FAQ dialog is registered further down. That order does no harm, because the call runs when
  // help is asked for and not while the page is being registered.
  showHelp: () => openDialog(Type.BattleRoyaleFAQ),
});
registerPage(PageUIType.battleRoyaleShow, () => import('./battleRoyaleShow').then(m => m.BattleRoyaleShow), {
  background: `${ResPath.BattleRoyaleUrl}cs_bg1.jpg`,
  moneys: [DIAMONDS, GOLD, -46],
});
registerDialog(Type.BattleRoyaleMiniMapDlg, () => import('./miniMapDlg').then(m => m.BattleRoyaleMiniMapDlg));
registerDialog(Type.BattleRoyaleCreateDlg, () =>
  import('./dialogs/createDlg').then(m => m.BattleRoyaleCreateDlg),
);
registerDialog(Type.BattleRoyaleCityDlg, () =>
  import('./dialogs/castleDlgs').then(m => m.BattleRoyaleCityDlg),
);
// Shares its module with the city dialog above. A module is evaluated once, so whichever of the
// two is loaded second reuses the first import.
registerDialog(Type.BattleRoyaleCheckCityDlg, () =>
  import('./dialogs/castleDlgs').then(m => m.BattleRoyaleCheckCityDlg),
);
registerDialog(Type.BattleRoyaleInfoDlg, () => import('./dialogs/infoDlg').then(m => m.BattleRoyaleInfoDlg));
registerDialog(Type.BattleRoyaleFightDlg, () =>
  import('./dialogs/fightDlg').then(m => m.BattleRoyaleFightDlg),
);
registerDialog(Type.BattleRoyaleGainDlg, () => import('./dialogs/gainDlg').then(m => m.BattleRoyaleGainDlg));
registerDialog(Type.BattleRoyaleRankDlg, () => import('./dialogs/rankDlg').then(m => m.BattleRoyaleRankDlg));
registerDialog(Type.BattleRoyaleProcessDlg, () =>
  import('./dialogs/processDlg').then(m => m.BattleRoyaleProcessDlg),
);
registerDialog(Type.BattleRoyaleFAQ, () => import('./dialogs/faq').then(m => m.BattleRoyaleFAQ));
registerDialog(Type.BattleRoyaleRecordDlg, () =>
  import('./dialogs/recordDlg').then(m => m.BattleRoyaleRecordDlg),
);
registerDialog(Type.BattleRoyaleFightDetailDlg, () =>
  import('./dialogs/fightDetailDlg').then(m => m.BattleRoyaleFightDetailDlg),
);
registerDialog(Type.BattleRoyaleSituationDlg, () =>
  import('./dialogs/situationDlg').then(m => m.BattleRoyaleSituationDlg),
);
registerDialog(Type.BattleRoyaleStageDlg, () =>
  import('./dialogs/stageDlg').then(m => m.BattleRoyaleStageDlg),
);
registerDialog(Type.BattleRoyaleWarnDlg, () => import('./dialogs/warnDlg').then(m => m.BattleRoyaleWarnDlg));
registerDialog(Type.BattleRoyaleResultDlg, () =>
  import('./results/resultDlg').then(m => m.BattleRoyaleResultDlg),
);
registerDialog(Type.BattleRoyaleResult2Dlg, () =>
  import('./results/result2Dlg').then(m => m.BattleRoyaleResult2Dlg),
);
registerDialog(Type.BattleRoyaleRewardDlg, () => import('./rewardDlg').then(m => m.BattleRoyaleRewardDlg));
