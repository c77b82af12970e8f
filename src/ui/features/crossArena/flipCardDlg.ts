import { orders } from '../../../core/orders';
import { isFreeCard, q_troy_battlereward } from '../../../data/config/arenas/crossArenaProtoManager';
import { costsOf } from '../../../data/config/gods/costs';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import type { Row } from '../../../data/config/table';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { stopTweens, tween } from '../../../platform/tween';
import {
  ReqCrossBattleRewardListMsg,
  ReqCrossBattleRewardMsg,
  ResCrossBattleRewardListMsg,
  ResCrossBattleRewardMsg,
} from '../../../protocol/crossArena';
import { dialog } from '../../framework/dialog';
import { showItem } from '../../framework/icons/itemIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { PageArena } from '../../packages/PageArena';
import type { Part } from './players';

const View = layout(PageArena, 'FlipCards', {
  first: 'm_card0',
  second: 'm_card1',
  third: 'm_card2',
  hint: 'm_hint',
  closeHint: 'm_closeHint',
});

type Card = Part<'Card'>;
type Reward = Row<typeof q_troy_battlereward>;

const Flip = { down: 0, forSale: 1, taken: 2 } as const;
const HALF_TURN = 150;
const OTHERS_AFTER = 500;
const CLOSABLE_AFTER = 200;
/** For so long the player waits for the cards; then he may leave. */
const PATIENCE = 5000;

/** After a fight the player picks one of three cards for nothing, and may buy the other two. */
export class ArenaCrossFlipCardDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private cardUIs: Card[] = [];
  private chooseCardUI?: Card;
  /** In the order of the cards. */
  private rewardInfos: Reward[] = [];
  /** The free reward, from its claim until the server has given it. */
  private claimed?: Reward;
  private withRetry = true;

  override initLogic() {
    const { first, second, third, hint, closeHint } = this.ui;
    this.cardUIs = [first, second, third];
    hint.text = lang('109034');
    this.closesAnywhere(closeHint, lang('1304'));
    for (const [index, card] of this.cardUIs.entries()) {
      card.m_buy.title = lang('buyItem');
      card.on('click', () => this.onClickCard(card));
      this.offers(card.m_buy, () => ({
        costs: costsOf(this.rewardInfos[index]?.q_cost),
        priceField: card.m_price.m_txt,
        does: () => this.take(this.rewardInfos[index]),
      }));
    }
    // The reply names its reward, so that of the free card can't be taken for a purchase.
    this.listen(ResCrossBattleRewardMsg, ({ rewardId }) => {
      if (rewardId === this.claimed?.q_id) this.claimed = undefined;
      const card = this.cardUIs[this.rewardInfos.findIndex(reward => reward.q_id === rewardId)];
      if (card) card.m_flip.selectedIndex = Flip.taken;
    });
    // The game with the cards goes on: what it had asked for is asked again.
    this.listen(Message.RECONNECT_SOCKET, () => {
      if (this.chooseCardUI && !this.rewardInfos.length) this.reqFlipCardReward(this.chooseCardUI);
      this.take(this.claimed);
      if (this.rewardInfos.length) this.askWhatIsLeft();
    });
  }

  /** The result of a fight may open it over the cards of the one before. */
  override fill() {
    clock.clearAll(this);
    this.letLeave(false);
    this.withRetry = true;
    this.chooseCardUI = undefined;
    this.rewardInfos = [];
    this.claimed = undefined;
    for (const card of this.cardUIs) {
      stopTweens(card);
      card.scaleX = 1;
      card.m_flip.selectedIndex = Flip.down;
    }
  }

  override onRemove() {
    for (const card of this.cardUIs) stopTweens(card);
  }

  private onClickCard(card: Card) {
    if (this.chooseCardUI) return;
    this.chooseCardUI = card;
    this.later(PATIENCE, this.letLeave);
    this.reqFlipCardReward(card);
  }

  private reqFlipCardReward(chosen: Card) {
    const { rewardInfos: game } = this;
    let isAnswered = false;
    this.order(new ReqCrossBattleRewardListMsg(), ResCrossBattleRewardListMsg, ({ rewardIds }) => {
      isAnswered = true;
      const rewards = rewardIds.flatMap(id => q_troy_battlereward.find(id) ?? []);
      // Whoever has lost patience gets what was free all the same.
      if (!this.hasParent || this.rewardInfos !== game) this.take(rewards.find(isFreeCard));
      else if (rewards.length >= this.cardUIs.length) this.deal(rewards, chosen);
      else {
        H5Console.error(`特洛伊翻牌奖励ID数量不正确：${rewards.length}`);
        if (this.withRetry) this.reqFlipCardReward(chosen);
        // A card that this client doesn't know leaves the others face down, but the free one is the player's.
        else this.onOpenAllCards(rewards.find(isFreeCard));
        this.withRetry = false;
      }
    });
    // A refusal brings no cards.
    orders.afterAnswers(() => {
      if (!isAnswered && this.hasParent && this.rewardInfos === game) this.letLeave();
    });
  }

  /** Whichever card is picked is the free one. */
  private deal(rewards: Reward[], chosen: Card) {
    // Whoever lost patience would leave without his reward now.
    clock.clear(this, this.letLeave);
    this.letLeave(false);
    const position = this.cardUIs.indexOf(chosen);
    const free = rewards.findIndex(isFreeCard);
    if (free >= 0) rewards.splice(position, 0, ...rewards.splice(free, 1));
    this.rewardInfos = rewards;
    for (const [index, card] of this.cardUIs.entries()) setCardUIReward(card, rewards[index]);

    const [one, other] = this.cardUIs.filter(card => card !== chosen);
    animateFlipCard(chosen, Flip.taken, () =>
      this.later(OTHERS_AFTER, () => {
        animateFlipCard(one, Flip.forSale);
        animateFlipCard(other, Flip.forSale, () => this.onOpenAllCards(rewards[position]));
      }),
    );
  }

  private onOpenAllCards(reward?: Reward) {
    this.claimed = reward;
    this.take(reward);
    this.later(CLOSABLE_AFTER, this.letLeave);
  }

  private take(reward: Reward | undefined) {
    if (reward) this.MsgDispatcher.sendNetData(new ReqCrossBattleRewardMsg({ rewardId: reward.q_id }));
  }

  /** A card may have been bought without a reply. */
  private askWhatIsLeft() {
    this.request(new ReqCrossBattleRewardListMsg(), ResCrossBattleRewardListMsg, ({ rewardIds }) => {
      for (const [index, { m_flip }] of this.cardUIs.entries())
        if (m_flip.selectedIndex === Flip.forSale && !rewardIds.includes(this.rewardInfos[index].q_id))
          m_flip.selectedIndex = Flip.taken;
    });
  }

  private letLeave(may = true) {
    this.ui.closeHint.visible = may;
  }
}

function setCardUIReward(card: Card, { q_cost, q_reward }: Reward): void {
  const [money, price = 0] = GetNumArray(q_cost);
  const [item, count] = GetNumArray(q_reward);
  setIconItem3(card.m_price, money ? itemIconUrl(money) : '', price);
  showItem(card.m_reward, item, count);
}

function animateFlipCard(card: Card, page: number, done?: () => void): void {
  tween(card, { scaleX: 0 }, HALF_TURN, {
    complete() {
      card.m_flip.selectedIndex = page;
      tween(card, { scaleX: 1 }, HALF_TURN, { complete: done });
    },
  });
}
