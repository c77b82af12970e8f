/*
 * Lets the player choose an amount with a slider and hands the number to the caller's callback.
 * `fill` sets the texts, the rewards and the slider's range from the parameter. The button wired
 * in `initLogic` reads `slider.count` only when it builds its question or answers, so both speak
 * of the number chosen by then.
 */
import { warpWords } from '../../../../framework/utils/text';
import type { SimpleItem } from '../../../../protocol/itemRecords';
import { drawButton, type HelpOtherDlgParam } from '../../../common/chat/helpParams';
import { dialog } from '../../../framework/dialog';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { Slider3Com } from '../../../framework/widgets/slider3Com';
import { PageGuild } from '../../../packages/PageGuild';

const View = layout(PageGuild, 'HelpOtherDlg', {
  frame: 'm_bgCom',
  desc: 'm_desc',
  desc2: 'm_desc2',
  desc3: 'm_desc3',
  items: 'm_items',
  slider: 'm_slider',
  sure: 'm_sure',
});

/** How many pieces the player gives. */
export class HelpOtherDlg extends dialog(View) {
  private readonly slider = new Slider3Com();

  override initLogic() {
    const { items, slider, sure } = this.ui;
    this.slider.setCom(slider);
    this.slider.addListen();
    // The slider has got listeners of its own, so its removal is tied to the end of the dialog.
    this.own({ dispose: () => this.slider.remove() });
    items.rows<SimpleItem>(({ itemModelId, num }, icon) => {
      showItem(icon, itemModelId, num);
    });
    // The question is optional: when the parameter has no `question`, the optional call gives
    // undefined.
    this.offers(sure, () => ({
      question: this.args[0].question?.(this.slider.count),
      does: () => this.answer(this.slider.count),
    }));
  }

  override fill([param]: [HelpOtherDlgParam]) {
    const { ui } = this;
    this.callback = param.callback ?? null;
    this.title = param.title;
    ui.desc.text = param.desc;
    ui.desc2.text = param.desc2;
    ui.desc3.text = warpWords(param.desc3, param.max);
    ui.items.items = param.rewards;
    drawButton(ui.sure, param.button);
    // The callback stays empty because the dialog reads `slider.count` itself when the button is
    // used.
    this.slider.ask(param.max, param.cur, () => {});
  }
}
