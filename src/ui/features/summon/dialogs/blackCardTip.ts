/*
 * Shows a card picture with the player's name and the two halves of his `blackAdId`, and a button
 * that leads to a VIP panel. Each refresh looks up the level that belongs to the wanted card and
 * keeps it in `vipLevel`, which the button handler reads; while no level is found, a click does
 * nothing.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { JiTanCostProtoManager } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { link_Click } from '../../../framework/utils/links';
import { PageJiTan2 } from '../../../packages/PageJiTan2';
import { halvesOf } from '../tabs/godDrawRow';

const View = layout(PageJiTan2, 'BlackCardTip', {
  card: 'm_n0',
  button: 'm_n2',
  close: 'm_n3',
  owner: 'm_n4',
  about: 'm_n5',
  firstHalf: 'm_n6',
  secondHalf: 'm_n7',
});

const FIRST_CARD = 6;

/** Presents a black card, named by the opening's `others`, and leads to the VIP level that grants it. */
export class BlackCardTip extends dialog(View) {
  private vipLevel: number | undefined;

  override initLogic() {
    const { card, button, about } = this.ui;
    card.url = `${ResPath.UIPath}zh_heika_pic.jpg`;
    button.title = lang('8002');
    about.text = lang('121001');
    this.click(button, this.onBtnClick);
  }

  override refresh() {
    const { owner, firstHalf, secondHalf } = this.ui;
    const { name, blackAdId } = services.data.CharactorInfo;
    // A missing, zero or non-numeric `others` gives 0 or NaN, and card 6 is taken instead.
    const wanted = Number(this.dataVO?.others) || FIRST_CARD;
    // The entries run from level to card, so this searches by value and keeps the key of the first
    // match.
    this.vipLevel = [...JiTanCostProtoManager.Instance.vip_blackId].find(([, card]) => card === wanted)?.[0];
    owner.text = CutName(name);
    // Without a `blackAdId` both halves keep the text they had.
    if (blackAdId) [firstHalf.text, secondHalf.text] = halvesOf(blackAdId);
  }

  private onBtnClick() {
    if (this.vipLevel === undefined) return;
    this.onHideSelf();
    link_Click(`Panel_116_${this.vipLevel}`);
  }
}
