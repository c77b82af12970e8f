/*
 * Builds the parts of the main page for one view and one page state, and hands them back as a
 * record. Parts that take `page` work on the same object, so what one of them changes there the
 * others see. Some share a piece of the view, too: `m_top` goes to the header, the pay buttons,
 * the platform icons and the customer button. They are made in the order in which they stand.
 */
import { MainFooter } from './buttons/footer';
import { IconColumns } from './buttons/iconColumns';
import { LeftColumn } from './buttons/leftColumn';
import { ChatTicker } from './chatTicker';
import { GuideHints } from './guideHints';
import { CustomerButton } from './header/customerButton';
import { MainHeader } from './header/header';
import { PayButtons } from './header/payButtons';
import { PlatformIcons } from './header/platformIcons';
import { Backdrop } from './hook/backdrop';
import { HookWidgets } from './hook/hookWidgets';
import { Recording } from './hook/recording';
import { RewardBox } from './hook/rewardBox';
import { RightColumn } from './hook/rightColumn';
import { MainLeft2 } from './mainLeft2';
import type { MainView } from './mainView';
import type { PageState } from './pageState';
import { PromptIcons } from './promptIcons';
import { SmallIcons } from './smallIcons';

/** What the main page is made of. */
export const makeParts = (ui: MainView, page: PageState) => ({
  header: new MainHeader(ui.m_top),
  payButtons: new PayButtons(ui.m_top, ui.m_right, page),
  platformIcons: new PlatformIcons(ui.m_top, ui),
  customerButton: new CustomerButton(ui.m_top, page),
  footer: new MainFooter(ui.m_footerGroup, id => page.onClickButton(id)),
  columns: new IconColumns(ui, page),
  leftColumn: new LeftColumn(ui.m_leftButtons),
  left2: new MainLeft2(ui.m_left2),
  rightColumn: new RightColumn(ui.m_right, page),
  hook: new HookWidgets(ui, page),
  rewardBox: new RewardBox(ui.m_rewardBox, page),
  recording: new Recording(ui, page),
  smallIcons: new SmallIcons(ui, page),
  ticker: new ChatTicker(ui),
  prompts: new PromptIcons(ui, page),
  backdrop: new Backdrop(ui),
  hints: new GuideHints(ui),
});
/**
 * Follows from what `makeParts` returns, so a part that is added there is known here with its own
 * type.
 */
export type MainParts = ReturnType<typeof makeParts>;
