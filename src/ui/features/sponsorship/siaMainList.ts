/*
 * Lists the creators in random order, each on a card that copies his pay code or opens his
 * channel. The refresh button just asks SIA_API for the list; shuffle runs when the update message
 * arrives, and also on opening.
 */
import { type Creator, MSG_UPDATE_ANCHOR_LIST, SIA_API } from '../../../data/nodes/welfare/siaApi';
import { random } from '../../../framework/random';
import { lang } from '../../../framework/utils/lang';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { copyText } from '../../common/copyText';
import { layout } from '../../framework/layout';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { drawCreator, openChannel, SPONSORS_PICTURE } from './creatorCard';

const View = layout(PageNewActivity, 'SIAMainList', {
  picture: 'm_picture',
  about: 'm_about',
  list: 'm_n0',
  refresh: 'm_n1',
});

/** The creators, at each visit and each refresh in another order so that none is favoured. */
export class SIA_Main_List extends innerPage(View) {
  override initLogic() {
    const { picture, about, list, refresh } = this.ui;
    picture.url = SPONSORS_PICTURE;
    about.text = lang('230009');
    refresh.m_txt.text = lang('230003');
    list.rows<Creator>((creator, card) => {
      drawCreator(card, creator);
      this.click(card.m_n3, () => copyText(creator.payCode));
      this.click(card.m_n4, () => openChannel(creator));
    });
    this.click(refresh, () => SIA_API.creator_list(true));
    this.listen(MSG_UPDATE_ANCHOR_LIST, this.shuffle);
  }

  override onOpen() {
    this.shuffle();
  }

  override onDisplay() {
    this.ui.list.items = SIA_API.anchorList ?? [];
  }

  /**
   * A Fisher-Yates shuffle from the end: with 3 creators, i = 2 swaps with one of the places 0 to
   * 2, then i = 1 with 0 or 1. The swaps are made in the very array that anchorList returns, so
   * whatever else holds that array sees the new order. One creator or none skips the loop.
   */
  private shuffle() {
    const creators = SIA_API.anchorList ?? [];
    for (let i = creators.length - 1; i > 0; i--) {
      const other = Math.floor(random() * (i + 1));
      [creators[i], creators[other]] = [creators[other], creators[i]];
    }
    this.ui.list.items = creators;
    if (creators.length) this.ui.list.scrollTo(0);
  }
}
