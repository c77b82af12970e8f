/*
 * Shows two roles side by side and answers with the one kept and the one given up. The controller
 * `chosen` holds the choice, and `roles` keeps the order of the cards, so an index means the same
 * in both. A further question comes before the answer, as one role is lost.
 */
import { CutName } from '../../core/playerName';
import { SDKOperate } from '../../core/shell/sdkOperate';
import type { TransferRole } from '../../framework/utils/gameUtils';
import { lang } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import { LvStr } from '../../framework/utils/text';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { AppPreload } from '../packages/AppPreload';
import { askBeforeLoss } from './loginQuestions';

const View = layout(AppPreload, 'CharMoveSelectWind', {
  frame: 'm_n0',
  first: 'm_n2',
  second: 'm_n3',
  sure: 'm_n6',
  text: 'm_n7',
  heading: 'm_n8',
  warning: 'm_n9',
  server: 'm_n10',
  link: 'm_n11',
  chosen: 'm_select',
});

/** Lets the player choose which of two roles stays. */
export class CharMoveSelect extends dialog(View) {
  private roles: readonly TransferRole[] = [];

  override initLogic() {
    const { first, second, sure, text, heading, warning, link, chosen } = this.ui;
    sure.title = lang('sure');
    text.html = UBB2HTML(lang('5712'));
    heading.text = lang('5713');
    warning.text = lang('5714');
    link.html = UBB2HTML(lang('5709'));
    link.on('link', address => SDKOperate.OpenURL(address));
    [first, second].forEach((card, i) => {
      this.click(card, () => {
        chosen.selectedIndex = i;
        this.refresh();
      });
    });
    this.click(sure, () => this.choose());
  }

  override fill([roles]: [readonly TransferRole[]]) {
    const { first, second, chosen } = this.ui;
    this.roles = roles;
    this.title = lang('57');
    chosen.selectedIndex = 0;
    [first, second].forEach((card, i) => {
      // A missing role leaves its card without level and name instead of failing.
      card.m_n2.text = `${LvStr}${roles[i]?.level ?? ''}`;
      card.m_n3.text = CutName(roles[i]?.roleName);
    });
    this.refresh();
  }

  /** Below the warning stands where the one who goes has lived. */
  override refresh() {
    // With two roles, 1 minus the index is the other one: if card 0 is chosen, the server of role
    // 1 is shown.
    this.ui.server.text = lang('5711', serverOf(this.roles[1 - this.ui.chosen.selectedIndex]));
  }

  private choose() {
    // `fill` accepts fewer roles, but from here on both are read without a check.
    if (this.roles.length !== 2) return;
    const { selectedIndex } = this.ui.chosen;
    const [kept, givenUp] = [this.roles[selectedIndex], this.roles[1 - selectedIndex]];
    const name = `${CutName(givenUp.roleName)} (${LvStr}${givenUp.level}, ${serverOf(givenUp)})`;
    // The kept role comes first, in the order that `move` in the code dialog takes them.
    askBeforeLoss(name, () => this.answer(kept, givenUp));
  }
}

/**
 * An empty name falls back to the id too.
 */
const serverOf = (role?: TransferRole) => role?.serverName || role?.serverId;
