/*
 * Runs the welfare pages on which the channel rewards sharing, liking, joining a group and binding
 * an account. On display a page drops its old state and asks the server, whose answer reaches
 * showState and sets the button. A tap runs the subclass's act, which may go through the shell
 * first and claims through take. That sends the claim and asks for the state again, so the claimed
 * look comes from the server and not from the tap.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { ShareEntry } from '../../../data/config/sharingTables';
import { isOn } from '../../../framework/cfg';
import { lang } from '../../../framework/utils/lang';
import * as wire from '../../../protocol/channelRewards';
import { welfarePanel } from '../../common/welfarePanel';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { mutilActivity } from '../../packages/mutilActivity';
import { art, shareRewards } from './parts';
import { zandroParam } from './zandroParam';

const View = layout(mutilActivity, 'ZandroPage', {
  picture: 'm_n0',
  rewards: 'm_n2',
  button: 'm_n3',
  about: 'm_n4',
  bind: 'm_n5',
  buttons: 'm_button',
});

const State = { unknown: 0, open: 1, claimed: 3 } as const;

/**
 * What differs between the pages. Question asks for the state, and Answer is the message that
 * brings it.
 */
interface Offer {
  picture: string;
  about: string;
  action: string;
  entry: number;
  Question: new () => object;
  Answer: new () => { state: number };
}

/** A reward of the publishing channel, paid once for doing something in its shell. */
abstract class ZandroPage extends welfarePanel(View) {
  protected abstract readonly offer: Offer;
  protected state: number = State.unknown;

  protected abstract act(): void;

  /**
   * By default the state 0, before an answer has come, counts as not open, so a tap does nothing
   * yet.
   */
  protected get isOpen(): boolean {
    return this.state === State.open;
  }

  /** What the player must do before. */
  protected get whyNot(): string | false {
    return false;
  }

  override initLogic() {
    this.ui.button.title = this.offer.action;
    this.hideUntilTold(this.offer.Answer, this.ui.button);
    // A reason is given only while the reward is open; otherwise whyNot is false and the tap runs
    // nothing.
    this.offers(this.ui.button, () => ({
      whyNot: this.isOpen && this.whyNot,
      does: () => this.isOpen && this.act(),
    }));
    this.listen(this.offer.Answer, this.showState);
  }

  override onDisplay() {
    const { picture, about, entry } = this.offer;
    // An answer from an earlier display may be out of date, so it is dropped before the page asks
    // again.
    this.state = State.unknown;
    this.ui.picture.url = art(picture);
    this.ui.about.text = about;
    rollRewards(this.ui.rewards, shareRewards(entry));
    this.ask();
  }

  /**
   * The claim changes nothing on the page by itself; the question sent behind it brings the answer
   * that showState draws.
   */
  protected take(reward: object) {
    this.MsgDispatcher.sendNetData(reward);
    this.ask();
  }

  private ask() {
    this.MsgDispatcher.sendNetData(new this.offer.Question());
  }

  private showState({ state }: { state: number }) {
    const { button } = this.ui;
    this.state = state;
    // With a state of 2 most pages stop here and keep the button as it was. The bind page goes on,
    // since its isOpen is false for 3 alone.
    if (!this.isOpen && state !== State.claimed) return;
    button.touchable = this.isOpen;
    button.title = this.isOpen ? this.offer.action : lang('218006');
    button.m_color.selectedPage = this.isOpen ? 'gold' : 'grey';
  }
}

export class ZandroSharePage extends ZandroPage {
  protected readonly offer = {
    picture: 'hd_mrfx.jpg',
    about: lang('218002'),
    action: lang('218004'),
    entry: ShareEntry.share,
    Question: wire.ReqZRFBSharePanelMsg,
    Answer: wire.ResZRFBSharePanelMsg,
  };

  protected act() {
    const { shareFunc } = zandroParam();
    const claim = () => this.take(new wire.ReqZRFBShareRewardMsg());
    // The claim waits for the shell to call back with an answer that isOn accepts.
    if (shareFunc) SDKOperate.callSDKWithBack(answer => isOn(answer) && claim(), shareFunc);
  }
}

export class ZandroLikePage extends ZandroPage {
  protected readonly offer = {
    picture: 'hd_dzzc.jpg',
    about: lang('218001'),
    action: lang('218005'),
    entry: ShareEntry.like,
    Question: wire.ReqZRFBSupportPanelMsg,
    Answer: wire.ResZRFBSupportPanelMsg,
  };

  protected act() {
    const { likeFunc } = zandroParam();
    // Nothing is awaited from the shell here, so the claim follows at once, also where the channel
    // names no operation.
    if (likeFunc) SDKOperate._callSDK(likeFunc);
    this.take(new wire.ReqZRFBSupportRewardMsg());
  }
}

export class ZandroGroupPage extends ZandroPage {
  protected readonly offer = {
    picture: 'hd_fbsq.jpg',
    about: lang('218009'),
    action: lang('218008'),
    entry: ShareEntry.group,
    Question: wire.ReqZRJumpGroupPanelMsg,
    Answer: wire.ResZRJumpGroupPanelMsg,
  };

  protected act() {
    SDKOperate.openFacebook();
    this.take(new wire.ReqZRJumpGroupRewardMsg());
  }
}

export class ZandroBindPage extends ZandroPage {
  protected readonly offer = {
    picture: 'hd_zhbd.jpg',
    about: lang('220002'),
    action: lang('218007'),
    entry: ShareEntry.bind,
    Question: wire.ReqZRBindAccountPanelMsg,
    Answer: wire.ResZRBindAccountPanelMsg,
  };

  /**
   * An unknown state counts as open here, so that a tap can already tell an unbound player through
   * whyNot what he must do first.
   */
  protected override get isOpen() {
    return this.state !== State.claimed;
  }

  protected override get whyNot() {
    return !isOn(zandroParam().accountBind) && lang('220007');
  }

  override initLogic() {
    super.initLogic();
    this.ui.bind.title = lang('220001');
    this.click(this.ui.bind, this.bindAccount);
  }

  override onDisplay() {
    super.onDisplay();
    this.showBinding();
  }

  protected act() {
    this.take(new wire.ReqZRBindAccountRewardMsg());
  }

  private showBinding() {
    // Index 0 is for a bound account, 1 for one that isn't.
    this.ui.buttons.selectedIndex = Number(!isOn(zandroParam().accountBind));
  }

  private bindAccount() {
    const { accountBindFunc } = zandroParam();
    if (!accountBindFunc) return;
    SDKOperate.callSDKWithBack(answer => {
      // The answer goes into the shared settings even if the page has closed meanwhile, so whyNot
      // and the next display see it. Only the drawing needs a live view.
      zandroParam().accountBind = answer;
      if (!this.isDispose) this.showBinding();
    }, accountBindFunc);
  }
}
