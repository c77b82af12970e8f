/*
 * Registers the page and the dialogs around a hero, with a loader for each, so that their code is
 * fetched when it is asked for and not at the start. The declaration ties dialog types to the
 * arguments they are opened with, which lets the compiler check the callers. The registrations run
 * as a side effect of importing this module, so it has to be imported before one of these windows
 * is opened.
 */
import { GOLD } from '../../../data/config/currencies';
import type { GodIntroduceParam } from '../../../data/gods/godIntroduceParam';
import type { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { loadCode } from '../../../platform/lateLoads';
import type { GodInfo } from '../../../protocol/godRecords';
import { loadGodTabs } from '../../common/gods/godPage';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Adds to the interface declared there instead of replacing it, so features can describe their own
 * dialogs.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** Without arguments it shows the hero of its last opening. */
    [Type.GodInfoPage]: readonly GodIntroduceParam[] | null;
    [Type.GodStrategyCom]: readonly [modelId: number];
    /**
     * Takes the id of one hero, a bigint, while the strategy above takes the number of a model.
     */
    [Type.GodBreakCom]: readonly [godId: bigint];
    /**
     * An `import` in the place of a type is erased when compiled, so naming the arguments does not
     * load the dialog's code.
     */
    [Type.GodUpToMaxLvDlg]: import('./upToMaxDialog').UpToMaxArgs;
    [Type.GodEvolutionDialog]: readonly [kind: number, godId: bigint];
    [Type.GodSkillUpLvlDialog]: import('./resultDialogs').SkillResultArgs;
    /**
     * Gets the hero's record itself, not his id.
     */
    [Type.GetGodRuneDlg]: readonly [god: GodInfo];
    [Type.GodRuneChangeDlg]: import('./runeDialogs').RuneChangeArgs;
    [Type.GodRuneSelDlg]: import('./runeDialogs').RuneSelectArgs;
    [Type.GodRuneDescDlg]: import('./runeDialogs').RuneDescArgs;
    [Type.UpStarSelectGodsDialog]: import('./materialPickers').UpStarPickArgs;
    [Type.TransferSelectGodsDialog]: import('./materialPickers').TransferPickArgs;
    [Type.SelectGodDialog]: import('./selectGodDialogs').SelectModelArgs;
    [Type.SelectGodDialog2]: import('./selectGodDialogs').SelectGodArgs;
    [Type.AttributePanel]: import('./attributePanels').AttributeTabs;
    [Type.AttributePanel2]: import('./attributePanels').AttributeLists;
    /** `others` may be the id of other descriptions. */
    [Type.SkillInfoPanel]: SkillInfoPanelStruct;
    [Type.ExInfoDlg]: import('./plainInfoDialogs').ExInfoArgs;
    [Type.GodSuitExtrAttrTips]: import('./plainInfoDialogs').ExtraAttributes;
  }
}

/**
 * The id of the function to which the page belongs; it is the same whatever the page is opened
 * with.
 */
const HEROES_FUNCTION = 132;

// The `moneys` are ids in the order gold, the money -12 and the item 1500450020.
registerPage(PageUIType.godInfo, () => import('./pageGodInfoCmd').then(m => m.Page_GodInfoCmd), {
  moneys: [GOLD, -12, 1500450020],
  functionOf: () => HEROES_FUNCTION,
});
// The page needs its tabs as well as its own code. Both are loaded side by side, and the dialog is
// handed over when both are there; if one fails, the opening fails as a whole.
registerDialog(Type.GodInfoPage, async () => {
  const [page] = await Promise.all([loadCode(() => import('./godInfoPage')), loadGodTabs()]);
  return page.GodInfoPageDialog;
});
registerDialog(Type.GodStrategyCom, () => import('./storyDialog').then(m => m.GodStrategyCom));

// growing
registerDialog(Type.GodBreakCom, () => import('./breachDialog').then(m => m.GodBreakCom));
registerDialog(Type.GodUpToMaxLvDlg, () => import('./upToMaxDialog').then(m => m.GodUpToMaxLvDlg));
// This dialog and the next two share one module, which is fetched once and then reused by the
// later loaders.
registerDialog(Type.GodEvolutionDialog, () => import('./resultDialogs').then(m => m.GodEvolutionDialog));
registerDialog(Type.GodSkillUpLvlDialog, () => import('./resultDialogs').then(m => m.GodSkillUpLvlDialog));
registerDialog(Type.GetGodRuneDlg, () => import('./resultDialogs').then(m => m.GetGodRuneDlg));
registerDialog(Type.GodRuneChangeDlg, () => import('./runeDialogs').then(m => m.GodRuneChangeDlg));
registerDialog(Type.GodRuneSelDlg, () => import('./runeDialogs').then(m => m.GodRuneSelDlg));
registerDialog(Type.GodRuneDescDlg, () => import('./runeDialogs').then(m => m.GodRuneDescDlg));
registerDialog(Type.GoldExchangeWindow, () => import('./goldExchange').then(m => m.GoldExchangeWindow));

// choosing heroes
registerDialog(Type.UpStarSelectGodsDialog, () =>
  import('./materialPickers').then(m => m.UpStarSelectGodsDialog),
);
// Lies in the same module as the choice for a star, so opening one makes the code of the other
// ready too.
registerDialog(Type.TransferSelectGodsDialog, () =>
  import('./materialPickers').then(m => m.TransferSelectGodsDialog),
);
registerDialog(Type.SelectGodDialog, () => import('./selectGodDialogs').then(m => m.SelectGodDialog));
registerDialog(Type.SelectGodDialog2, () => import('./selectGodDialogs').then(m => m.SelectGodDialog2));

// telling
registerDialog(Type.AttributePanel, () => import('./attributePanels').then(m => m.AttributePanel));
// Both attribute panels come from one module but take different arguments: tabs for the first,
// lists for this one.
registerDialog(Type.AttributePanel2, () => import('./attributePanels').then(m => m.AttributePanel2));
registerDialog(Type.SkillInfoPanel, () => import('./skillInfoPanel').then(m => m.SkillInfoPanel));
registerDialog(Type.ExInfoDlg, () => import('./plainInfoDialogs').then(m => m.ExInfoDlg));
registerDialog(Type.GodSuitExtrAttrTips, () => import('./plainInfoDialogs').then(m => m.GodSuitExtrAttrTips));
