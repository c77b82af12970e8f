import { askServer } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { ReqGetBackGiftMsg, ResBackGiftMsg, ResGetBackGiftMsg } from '../../../protocol/benefits';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageBackPlayer } from '../../packages/PageBackPlayer';

const View = layout(PageBackPlayer, 'BackPlayerCom', {
  picture: 'm_bg',
  name: 'm_PlayerName',
  letter: 'm_text0',
  gifts: 'm_ItemList',
  claim: 'm_GetGiftBtn',
});

/** Texts by the reply's `isSuccess`. */
const refusals: Readonly<Record<number, string>> = { 2: '176', 3: '177' };
/** Waits for the reply in the window's stead, which has closed by then. */
const claimant = {};

/** Welcomes a player who was away for long, with a gift. */
export class BackPlayerCmd extends dialog(View) {
  override initLogic() {
    const { picture, claim } = this.ui;
    picture.url = `${ResPath.UIPath}BackPlayerBG.jpg`;
    claim.title = lang('240');
    this.click(claim, this.getBackGift);
    // The server offers it anew with each login.
    this.listen(ResBackGiftMsg, this.refill);
  }

  override onDisplay() {
    this.ui.name.text = CutName(services.data.CharactorInfo.name);
  }

  override fill({ offlineDays, rewards }: ResBackGiftMsg) {
    const { letter, gifts } = this.ui;
    const greeting = ['234', '235', '236', '237'].map(key => lang(key));
    letter.html = UBB2HTML([...greeting, lang('238', offlineDays), lang('239')].join('\n'));
    rollRewards(
      gifts,
      rewards.map(({ itemId, itemCount }) => [itemId, itemCount]),
    );
  }

  /** There is no way out without the gift. */
  override goBack() {
    this.getBackGift();
  }

  getBackGift() {
    askServer(claimant, new ReqGetBackGiftMsg(), ResGetBackGiftMsg, onGetBackGift);
    this.onHideSelf();
  }
}

function onGetBackGift({ isSuccess }: ResGetBackGiftMsg): void {
  if (refusals[isSuccess]) services.floatTip(lang(refusals[isSuccess]));
}
