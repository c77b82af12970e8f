/*
 * Runs the dialog in which the player picks a head, a frame, a title or a card frame, one tab for
 * each. The present tab is kept in _type, and nearly everything here depends on it. Heads and
 * frames are handled in this class through _selectId, while titles and card frames are left to two
 * page objects with selections of their own. A change of tab, a tap on a portrait or news from the
 * server leads to refresh, which fills the list of the present tab and then the preview. A timer
 * keeps the remaining times current.
 */
import { ResPath } from '../../../../core/resPath';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { type Portrait, q_portrait } from '../../../../data/config/roleProtoManagers';
import { services } from '../../../../framework/services';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { lang } from '../../../../framework/utils/lang';
import { millisecondToTimeStr, toDateTime } from '../../../../framework/utils/times';
import type { List } from '../../../../platform/kit/list';
import type { View as ViewOf } from '../../../../platform/kit/package';
import * as wire from '../../../../protocol/appearance';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { getPlayerIconId } from '../../../framework/icons/avatars';
import { itemRoleHead } from '../../../framework/icons/portraits';
import { layout } from '../../../framework/layout';
import { TabCom } from '../../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../../framework/widgets/tabUI';
import { PageSetting } from '../../../packages/PageSetting';
import { CardFramePage } from './cardFramePage';
import { CartoonProtos, FrameProtos, HeadProtos, inOrder, isOwned, type Owned } from './portraits';
import { TitlePage } from './titlePage';

const View = layout(PageSetting, 'ChangeHeadCom', {
  frame: 'm_n13',
  tabs: 'm_tabCom',
  panel: 'm_c1',
  preview: 'm_n24',
  heads: 'm_avatars',
  line: 'm_line',
  cartoons: 'm_qavatars',
  frames: 'm_Heads',
  titles: 'm_titles',
  cardFrames: 'm_cardFrames',
  card: 'm_cardFrame',
  change: 'm_change_bt',
});
type PortraitRow = ViewOf<(typeof PageSetting)['components']['HeadPickCom']>;

/** What the dialog shows; also the pages of its panel. */
const Kind = { heads: 0, frames: 1, titles: 3, cardFrames: 4 } as const;
/**
 * Turns a tab's position into its kind and back: position 2 is Kind.titles, which is 3. The order
 * must be that of the tabs built in showTabs.
 */
const TABS: readonly number[] = [Kind.heads, Kind.frames, Kind.titles, Kind.cardFrames];
/** What the server is told that the player has seen. */
const Label = { heads: 1, frames: 2, cartoons: 4 } as const;

/** So many are seen at once; one scrolls to the others. */
const MOST_CARTOONS = 15;

const player = () => services.data.CharactorInfo;

/** Another head, frame, title or card frame. */
export class ChangeHead extends dialog(View) {
  private _type: number = Kind.heads;
  /** The head or the frame that is chosen. 0 is a frame. */
  private _selectId: number | undefined;
  private m_title!: TitlePage;
  private m_cardFrame!: CardFramePage;
  private tabCom!: TabCom;

  override initLogic() {
    const { tabs, heads, cartoons, frames, titles, cardFrames, card, change } = this.ui;
    this.title = lang('107402');
    // Both pages must exist before showTabs runs, since it asks them whether their tabs need a red
    // point.
    this.m_title = new TitlePage(titles, () => this.showPreview());
    this.m_cardFrame = new CardFramePage(cardFrames, card, () => this.playBtnSound());
    this.tabCom = new TabCom(tabs);
    this.tabCom.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => this.changeTab(TABS[index]));
    for (const list of [heads, cartoons, frames])
      list.rows<Portrait>((one, row) => this.drawPortrait(one, row));
    this.click(change, this.change);

    this.listen(services.data.onChangeSet, this.showTabs);
    this.listen(services.data.onRPDataChange, this.showTabs);
    for (const news of [wire.ResPlayerAvatarInfoChangeMsg, wire.ResPlayerAvatarFrameChangeMsg])
      this.listen(news, this.refresh);
    // Until then those of the player would seem to be locked.
    this.hideUntilTold(wire.ResTitleOpenPanelMsg, titles);
    for (const news of [wire.ResTitleOpenPanelMsg, wire.ResTitleChangeMsg]) this.listen(news, this.refresh);
    // The full answer may change which frames are active and so their order, hence the rebuild. A
    // mere change of the worn frame needs just the card and the marks on the rows.
    this.listen(wire.ResCardFrameOpenPanelMsg, () => this.m_cardFrame.rebuild());
    this.listen(wire.ResCardFrameChangeMsg, () => this.m_cardFrame.updateInfo());
    this.every(1000, this.tick);
  }

  override onOpen() {
    // Comes before selectWorn, which reads it to decide between the worn head and the worn frame.
    this._type = Kind.heads;
    this.selectWorn();
    this.m_title.selectWorn();
    this.m_cardFrame.selectWorn();
  }

  override onDisplay() {
    this.showTabs();
    services.data.TitleNode.reqTitleOpenPanel();
    // On the other tabs this request can wait, because changeTab sends it when the player goes to
    // the card frames.
    if (this._type === Kind.cardFrames) this.m_cardFrame.reqPanel();
  }

  override refresh() {
    const { heads, cartoons, frames, panel } = this.ui;
    const { CharactorNode } = services.data;
    if (this._type === Kind.heads) {
      this.fillList(heads, HeadProtos());
      this.fillList(cartoons, CartoonProtos());
      this.shareRoom();
      // This tab shows two lists, so the server is told of both: the cartoons here, the heads at
      // the end of the method.
      CharactorNode.ReqAvatarOpenLabel(Label.cartoons);
    } else if (this._type === Kind.frames) this.fillList(frames, FrameProtos());
    else if (this._type === Kind.titles) this.m_title.updateTitles();
    panel.selectedIndex = this._type;
    this.showPreview();
    CharactorNode.ReqAvatarOpenLabel(this._type === Kind.frames ? Label.frames : Label.heads);
  }

  private showTabs() {
    const news = services.data.CharactorNode.AavatarOpenPanel;
    const tab = (picture: string, name: string, isNew: unknown) =>
      new TabItemInfo(`${ResPath.sysUrl}${picture}.png`, lang(name)).setRp(!!isNew);
    // The cartoons have no tab of their own, so news about them marks the tab of the heads.
    this.tabCom.setParam(
      new TabUIParam(TABS.indexOf(this._type), [
        tab('shezhi_touxiang1', '107403', news?.avatarRedNum || news?.avatarCartoonRedNum),
        tab('shezhi_touxiangk1', '107404', news?.avatarFrameRedNum),
        tab('shezhi_chenghao', '107428', this.m_title.getRp()),
        tab('shezhi_mingpian', '210088', this.m_cardFrame.getRp()),
      ]),
    );
  }

  private changeTab(kind: number) {
    // showTabs sets the present tab again whenever news comes in. Being told of the same tab must
    // not throw away what the player has selected.
    if (kind === this._type) return;
    // Set before anything is selected, since selectWorn and refresh both go by the new kind.
    this._type = kind;
    if (kind === Kind.titles) {
      this.m_title.selectWorn();
      this.ui.titles.scrollPane.scrollToStart();
    } else if (kind === Kind.cardFrames) {
      this.m_cardFrame.selectWorn();
      this.m_cardFrame.reqPanel();
    } else this.selectWorn();
    this.refresh();
  }

  private selectWorn() {
    const { avatar, avatarFrame } = player();
    // A worn id of 0 falls through to the first entry of the configuration. If there is none
    // either, the id stays undefined and change sends nothing.
    this._selectId =
      this._type === Kind.frames ? avatarFrame || FrameProtos()[0]?.q_id : avatar || HeadProtos()[0]?.q_id;
  }

  private get owned(): Owned {
    const { avatarInfos, avatarFrameInfos } = services.data.CharactorAllInfo;
    // Cartoons are looked up among the heads, as both are shown on the same tab.
    return this._type === Kind.frames ? avatarFrameInfos : avatarInfos;
  }

  private fillList(list: List<PortraitRow>, portraits: readonly Portrait[]) {
    list.items = inOrder(portraits, this.owned);
  }

  /** The heads get all the room that the cartoons below them don't need. */
  private shareRoom() {
    const { heads, line, cartoons } = this.ui;
    // The gap and the bottom edge have to be measured before fitToRows changes the height. Take
    // heads at 0 with height 300 and cartoons at 320 with height 200: the gap is 20 and the bottom
    // 520. If the cartoons shrink to 120, they move to 400, the heads grow to 380 and the line
    // goes to 390. The next call measures 20 and 520 again, so repeated refreshes don't shift the
    // layout.
    const gap = cartoons.y - heads.y - heads.height;
    const bottom = cartoons.y + cartoons.height;
    cartoons.fitToRows(MOST_CARTOONS);
    cartoons.y = bottom - cartoons.height;
    heads.height = cartoons.y - gap - heads.y;
    line.y = cartoons.y - gap / 2;
  }

  private drawPortrait(portrait: Portrait, row: PortraitRow) {
    const { q_id, q_icon_id } = portrait;
    const isFrame = this._type === Kind.frames;
    // Cartoons are compared with the worn head, because they share the avatar id with the heads.
    const isWorn = q_id === (isFrame ? player().avatarFrame : player().avatar);
    row.name = `portrait${q_id}`;
    row.m_c1.selectedIndex = isFrame ? 1 : 0;
    if (isFrame) row.m_n1.url = q_icon_id && ResPath.getFrameIcon(q_icon_id);
    else row.m_n6.url = getPlayerIconId(q_id);
    row.m_n0.visible = !isFrame || q_id === 0;
    row.m_n5.visible = isWorn;
    row.m_n2.visible = q_id === this._selectId;
    row.m_n3.visible = isWorn || !isOwned(portrait, this.owned);
    onTap(row, () => {
      this.playBtnSound();
      // The portrait already selected needs no new lists and no new preview. For another one,
      // refresh sets the rows again and thereby moves the selection mark.
      if (q_id === this._selectId) return;
      this._selectId = q_id;
      this.refresh();
    });
  }

  private get selected(): Portrait | undefined {
    // On the other two tabs _selectId still holds the last head or frame, which must not leak into
    // their preview.
    return this._type === Kind.heads || this._type === Kind.frames
      ? q_portrait.find(this._selectId)
      : undefined;
  }

  private showPreview() {
    const { preview, change } = this.ui;
    const { selected, _type: kind } = this;
    const { avatar, avatarFrame, titleId } = player();
    const isTitles = kind === Kind.titles;
    // Just the part that belongs to the present tab is tried on; the rest is what the player
    // wears. With head 1002 selected on the first tab, the preview shows head 1002 inside the worn
    // frame.
    const tried = (of: number, worn: number) => (kind === of && selected ? selected.q_id : worn);
    itemRoleHead(preview.m_n2, {
      avatar: tried(Kind.heads, avatar),
      avatarFrame: tried(Kind.frames, avatarFrame),
      titleId: isTitles ? this.m_title.selectedId : titleId,
    });
    const { name, about } = isTitles ? this.m_title.words : wordsOf(selected);
    preview.m_n3.text = name;
    preview.m_n4.ubb = about;
    // The button reads differently for the title being worn, since pressing it then takes that
    // title off.
    change.title = lang(isTitles && this.m_title.isSeletedWearing() ? '106426' : '107406');
    this.changeEndTime();
  }

  /** For how long the player has what is selected; else how it is got. */
  private changeEndTime() {
    const { m_n5: text, m_c1: showsTime } = this.ui.preview;
    const time = this.timeLeft();
    // The empty text doubles as "no time left", so one value decides both the page and the words.
    showsTime.selectedIndex = time ? 1 : 0;
    text.text = time || wordsOf(this.selected).hint;
  }

  private timeLeft(): string {
    if (this._type === Kind.titles)
      return this.m_title.remaining ? millisecondToTimeStr(this.m_title.remaining) : '';
    // End times of heads and frames are in seconds, the server's clock in milliseconds. An end of
    // 1000 at a clock of 940000 leaves 1000 - 940 = 60 seconds. Something not owned ends at 0 and
    // so gives no time.
    const end = this.owned.find(({ mid }) => mid === this.selected?.q_id)?.endTime ?? 0;
    const seconds = end - Math.floor(GameUtils.ServerTime / 1000);
    return seconds > 0 ? toDateTime(seconds) : '';
  }

  private tick() {
    // Card frames show their times in the rows, the other kinds in the preview. Titles need a
    // second step, because their rows may become locked as time passes.
    if (this._type === Kind.cardFrames) this.m_cardFrame.tick();
    else this.changeEndTime();
    if (this._type === Kind.titles) this.m_title.tick();
  }

  private change() {
    const id = this._selectId;
    // Used for heads and frames, whose requests are given a handler for the reply. The answers for
    // titles and card frames arrive through the listeners set up in initLogic.
    const changed = () => {
      this.refresh();
      services.floatTip(lang('552'));
    };
    if (id === undefined) return;
    if (this._type === Kind.titles) this.m_title.changeTitle();
    else if (this._type === Kind.cardFrames) this.m_cardFrame.reqChange();
    else if (this._type === Kind.heads)
      this.request(new wire.ReqAvatarChangeMsg({ avatarMid: id }), wire.ResAvatarChangeMsg, changed);
    else
      this.request(
        new wire.ReqAvatarFrameChangeMsg({ avatarFrameMid: id }),
        wire.ResAvatarFrameChangeMsg,
        changed,
      );
  }
}

/** What the preview says of a head or a frame. */
function wordsOf(portrait: Portrait | undefined) {
  // One description id gives two texts: the plain one for the preview, and variant 2 for the line
  // that appears when no time is left.
  const describe = (variant?: 2) =>
    portrait ? ModeTextProtoManager.Instance.get_q_portrait_desc(portrait.q_unlock_descid, variant) : '';
  return { name: portrait?.q_name ?? '', about: describe(), hint: describe(2) };
}
