/*
 * Fills the bar above a hero's page. `setTitle` takes title and help from the row of a function,
 * and `update` writes the amounts the player holds, for growth or for potential as
 * `showsPotential` says at that moment. A press on an amount goes to `openSource`, which picks the
 * way to get more. The owner has to call `update` again when amounts or the tab change, since
 * nothing here listens for it.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ScreenConfig } from '../../../core/screenConfig';
import { CRYSTAL, DIAMONDS, GOLD } from '../../../data/config/currencies';
import { held } from '../../../data/config/gods/costs';
import { BREACH_ITEM } from '../../../data/config/gods/godLevels';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { LangProtoMgr } from '../../../data/config/langProtoMgr';
import { funcHasOpen, q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { closeGodPage } from '../../common/gods/godDialogs';
import { onPress } from '../../framework/buttonEffects';
import { fillMoneys, openMoneySource } from '../../framework/pages/moneyRow';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { HandlerClickEventWithCloseAndOpenOther } from '../../framework/utils/links';
import { openGoldExchangeWindow } from '../../framework/utils/uiOpeners';
import type { GodView } from './parts';
import { GodFunction } from './tabBar';

const POTENTIAL_ITEMS = [1500450201, 1500450202] as const;
const GROWTH_ITEMS = [GOLD, CRYSTAL, BREACH_ITEM] as const;
/** What can be added to by paying. */
const FOR_SALE: readonly number[] = [GOLD, DIAMONDS, CRYSTAL, 1500500110, -32, -33, -35];
/**
 * Items that are explained by a help text when pressed, instead of leading to a source.
 */
const helpOfItem: Readonly<Record<number, number>> = {
  [BREACH_ITEM]: 1023,
  [POTENTIAL_ITEMS[0]]: 1055,
  [POTENTIAL_ITEMS[1]]: 1056,
};
/**
 * Serves both to ask whether recycling is open and to build the link to its panel.
 */
const RECYCLING = 139;

/** The bar above a hero's page: the way back, the title, and what growing costs. */
export class GodInfoPageHead {
  /**
   * Stays 0 until `setTitle` finds a help text; the button does nothing at 0.
   */
  private helpKey = 0;

  constructor(
    private readonly view: GodView<'GodInfoHead'>,
    private readonly showsPotential: () => boolean,
  ) {
    onPress(view.m_LeavePageBox, closeGodPage);
    onPress(view.m_wenhao, () => {
      if (this.helpKey > 0) showHelpDialog(this.helpKey);
    });
  }

  /**
   * Can be called again for another function: text, help key and the help button's visibility are
   * all set anew.
   */
  setTitle(functionId: number = GodFunction.hero): void {
    const { m_Name, m_wenhao } = this.view;
    const { title, helpkey } = q_funcopen_ProtoManger.Instance.getTitleDates(functionId);
    const text = LangProtoMgr.Instance.replaceLangStr(title.trimEnd());
    this.helpKey = helpkey;
    m_wenhao.visible = helpkey > 0;
    // Makes room for longer titles: three characters get size 27, four get 21, five or more get
    // 18. The length is that of the translated text.
    if (GameConfig.IS_CN_TW) m_Name.fontSize = text.length > 4 ? 18 : text.length === 4 ? 21 : 27;
    m_Name.text = text;
  }

  update(): void {
    const items: readonly number[] = this.showsPotential() ? POTENTIAL_ITEMS : GROWTH_ITEMS;
    // There the runtime's own buttons lie over all but the first.
    const isCovered = GameConfig.IS_TTMINI_GAME && ScreenConfig.hasFringe;
    fillMoneys(this.view.m_list_money, items, (id, row) => {
      row.icon = itemIconUrl(id);
      row.title = shortNumberByUnit(held(id), id !== DIAMONDS);
      row.m_plus.visible =
        GameConfig.ios_pay_enabled && FOR_SALE.includes(id) && !(isCovered && id !== items[0]);
      // The whole row takes the press, so the source opens also where the plus is hidden.
      onPress(row, () => openSource(id));
    });
  }
}

/**
 * Crystals go to recycling once that function is open, and to the general source until then. An id
 * that fits no branch does nothing.
 */
function openSource(id: number): void {
  if (id === GOLD) openGoldExchangeWindow();
  else if (id === CRYSTAL && !funcHasOpen(RECYCLING)) openMoneySource(id);
  else if (id === CRYSTAL) HandlerClickEventWithCloseAndOpenOther(`panel_${RECYCLING}`);
  else if (id in helpOfItem) showHelpDialog(helpOfItem[id]);
}
