/*
 * Lists the activities open to the player as cards with a picture, a name and a red dot. The ids
 * and their order come from a language text, and those not open are filtered out. Changes of the
 * red dots or of the open functions draw the whole list again.
 */
import { ResPath } from '../../../core/resPath';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { fillList } from '../../common/activities/rewardIcons';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { PageActivityNPC } from '../../packages/PageActivityNPC';

const View = layout(PageActivityNPC, 'UIMain', { cards: 'm_n0' });

/**
 * Ids not listed here use their own number: 1292 gives "hd_rk_1292".
 */
const PICTURES: Readonly<Record<number, string>> = {
  128: 'hd_rk_01',
  1291: 'hd_rk_02',
  1293: 'hd_rk_03',
  1294: 'hd_rk_04',
};
const LINKS: Readonly<Record<number, string>> = {
  1291: 'Panel_129_129_0_1',
  1292: 'Panel_129_129_0_2',
  1293: 'Panel_129_129_0_3',
  1294: 'Panel_128_-1_2',
};

const pictureOf = (id: number): string => PICTURES[id] ?? `hd_rk_${id}`;

/**
 * A fixed link goes first, then the welfare group, then the plain panel. An id of 500 gives
 * "Panel_128_500" if it is among the welfare keys, and otherwise "Panel_500".
 */
const linkOf = (id: number): string =>
  LINKS[id] ??
  (services.data.FuncOpenNode.simplewelfareKeys.includes(id) ? `Panel_128_${id}` : `Panel_${id}`);

/** Large cards that lead to activities. */
export class ActivityNPC extends page(View) {
  Keys: readonly number[] = [];

  override initLogic() {
    this.listen(services.data.onRPDataChange, this.refresh);
    this.listen(services.data.onFuncOpenChange, this.refresh);
  }

  override refresh() {
    // Off the stage a change is ignored.
    if (this.View?.isOnStage) this.nextFrame(this.draw);
  }

  private draw(): void {
    const { FuncOpenData, RPData } = services.data;
    this.Keys = GetNumArray(lang('806')).filter(id => FuncOpenData.funcHasOpen(id));
    // Cards are filled anew each time, so picture, dot and link are all set from the id here.
    fillList(this.ui.cards, this.Keys, (card, id) => {
      card.m_n0.url = `${ResPath.UIPath}${pictureOf(id)}.jpg`;
      card.m_title.text = getFuncName(id);
      card.m_n1.visible = RPData.hasRP(id);
      this.click(card, () => link_Click(linkOf(id)));
    });
  }
}
