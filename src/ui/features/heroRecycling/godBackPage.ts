/*
 * Lets the player give up one hero by RETURN_RITE, by filling in the steps that RiteTab leaves
 * open: who is listed, who is chosen unasked, how the side panel looks and what the button does.
 * One ReturnPanel both draws the hero and makes the offer, so what is offered belongs to the panel
 * last drawn.
 */
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { layout } from '../../framework/layout';
import { PageGod } from '../../packages/PageGod';
import { type Deed, RETURN_RITE } from './ceremony';
import { ReturnPanel } from './returnPanel';
import { canGoBack, RiteTab } from './riteTab';

const View = layout(PageGod, 'GodBackPage', {
  tabs: 'm_tabUI',
  gods: 'm_gods',
  button: 'm_button',
  empty: 'm_noText',
  effect: 'm_effNode',
  about: 'm_desc',
  side: 'm_back',
});

/** The tab on which a hero is given up for all that went into it. */
export class GodBackPage extends RiteTab<ReturnType<typeof View.parts>> {
  protected readonly rite = RETURN_RITE;
  private panel!: ReturnPanel;

  override init() {
    this.build(View);
  }

  override initLogic() {
    super.initLogic();
    this.ui.about.text = lang('112022');
    this.ui.button.title = lang('112026');
    this.panel = new ReturnPanel(this.ui.side);
  }

  protected listed(gods: GodPictorialInfo[]) {
    return gods.filter(canGoBack);
  }

  /**
   * Takes the last of the list, or undefined when it is empty; drawPanel then hides the button.
   */
  protected chosenByItself(free: GodPictorialInfo[]) {
    return free.at(-1);
  }

  protected drawPanel(god: GodPictorialInfo | undefined) {
    this.panel.show(god);
    this.ui.button.visible = !!god;
  }

  protected offer(perform: (deed: Deed) => void) {
    return this.panel.offer(perform);
  }
}
