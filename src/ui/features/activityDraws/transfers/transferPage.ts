import { askServer, orders } from '../../../../core/orders';
import { playSound, SoundType } from '../../../../core/soundType';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { ALL_ELEMENTS } from '../../../../data/config/godTables';
import { isCommonGod, isSpecialGod } from '../../../../data/gods/godRules';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { buttonAt, numberAt } from '../../../../data/nodes/activities/widgetParams';
import type { MessageClass } from '../../../../framework/msgDispatcher';
import { thisPlayer } from '../../../../framework/ofPlayer';
import { lang } from '../../../../framework/utils/lang';
import { clock } from '../../../../platform/clock';
import type { Component } from '../../../../platform/kit/component';
import { type ActivityMissionInfo, ReqMissionDoMsg } from '../../../../protocol/activities';
import { drawButton } from '../../../common/activities/activityUtils';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { hasChoice } from '../../../common/gods/godDialogs';
import { onTap } from '../../../framework/buttonEffects';
import { godItemUInil } from '../../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { onOffer, takeUp } from '../../../framework/offers';
import { mustWait } from '../../../framework/utils/mustWait';
import { onAddListFit } from '../../../framework/utils/placing';
import { CENTRED, type TabItemInfo, TabUI, TabUIParam } from '../../../framework/widgets/tabUI';
import { clearBackground, countText, intoPicture } from '../parts';

const TAB_WIDTH = 68;
const LIST_OFFSET = -249;
const EFFECT_TIME = 950;
const STANDING = {
  names: ['UIEffect_godtransfer_01', 'UIEffect_godtransfer_02'],
  at: { x: 0.1, y: -7.2, z: 0 },
};
const TRANSFER = { name: 'UIEffect_godtransfer_03', at: { x: 0, y: -7.2, z: 0 } };

export type TransferView = ActivityView<'title_27'>;

/** Whether both elements are common ones, or both special ones. */
export const isSameGroup = (a: number, b: number): boolean =>
  (isCommonGod(a) && isCommonGod(b)) || (isSpecialGod(a) && isSpecialGod(b));

/** What the mission of a transfer says. Its button and its count stand in two widgets that follow one another. */
export class TransferBodyInfo {
  private readonly m_button?: ActButtonInfo;
  private readonly m_count: number;
  private readonly m_descCount: string;

  constructor(
    readonly activityId: bigint,
    readonly mission: ActivityMissionInfo | undefined,
    buttonWidget: number,
  ) {
    this.m_button = buttonAt(mission, buttonWidget);
    this.m_count = numberAt(mission?.widgets ?? [], buttonWidget + 1, 1);
    this.m_descCount = countText(mission?.widgets ?? [], buttonWidget + 1);
  }

  getButton(): ActButtonInfo | undefined {
    return this.m_button;
  }

  getCount(): number {
    return this.m_count;
  }

  getDescCount(): string {
    return this.m_descCount;
  }
}

/** The answer that brings what has come of a transfer, and its window, which is shown also to a player who has left. */
export interface Outcome<C extends MessageClass> {
  readonly reply: C;
  isMine?(reply: InstanceType<C>): boolean;
  show(reply: InstanceType<C>): void;
}

/** Something of the player's, the thing that it is to become, and the list from which he picks the first. */
export abstract class TransferPage<Body extends TransferBodyInfo, Source> {
  protected m_body?: Body;
  protected m_topIndex = ALL_ELEMENTS;
  protected source?: Source;
  /** 0 for none. */
  protected targetId = 0;
  protected m_playing = false;
  private latest?: ReqMissionDoMsg;
  private readonly tabs: TabUI;
  private standing?: UI3DScene;
  private passing?: UI3DScene;

  constructor(protected readonly view: TransferView) {
    const { m_button, m_card1, m_tabUI, m_gods } = view;
    m_button.title = lang('112025');
    onOffer(m_button, () => ({
      whyNot: this.whyNot,
      does: () => this.whenIdle(source => mustWait(this.isUnderway) || this.transfer(source)),
    }));
    onTap(m_card1, () => this.whenIdle(source => this.pickTarget(source)));
    this.tabs = new TabUI(m_tabUI);
    this.tabs.setListAlign(CENTRED);
    this.tabs.setTabItemWidth(TAB_WIDTH);
    this.tabs.on(TabUI.MSG_ITEM_CHANGING, this, () => this.m_playing && this.tabs.preventChange());
    this.tabs.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => {
      this.m_topIndex = index;
      this.forgetChoice();
      this.drawCandidates();
    });
    m_gods.rows<Source>((source, icon) => {
      icon.name = `candidate${this.idOf(source)}`;
      this.drawSource(icon, source);
      itemUIMask(icon, this.isSelected(source) ? Overlay.ticked : Overlay.none);
      onTap(icon, () => {
        if (this.m_playing || this.isSelected(source)) return;
        if (hasChoice(this.targetsOf(source))) this.onCandidate(source);
      });
    });
    onAddListFit(view, m_gods, LIST_OFFSET);
  }

  protected abstract tabIcons(): TabItemInfo[];
  protected abstract candidates(): Source[];
  protected abstract idOf(source: Source): number | bigint;
  protected abstract drawSource(icon: Component, source: Source): void;
  protected abstract drawTarget(icon: Component, source: Source): void;
  /** What it may become. */
  protected abstract targetsOf(source: Source): number[];
  protected abstract pickTarget(source: Source): void;
  protected abstract transfer(source: Source): void;

  /** What goes with the price, and doesn't come back. */
  protected get losses(): readonly string[] {
    return [];
  }

  /** Why what is chosen can't become the other yet. */
  protected get whyNot(): string | false {
    return false;
  }

  onOpen(): void {
    this.m_topIndex = ALL_ELEMENTS;
    this.forgetChoice();
  }

  onDisplay(): void {
    this.m_playing = false;
    clock.frameOnce(1, this, () => {
      this.standing ??= new UI3DScene(this.view.m_effNode);
      for (const name of STANDING.names) this.standing.loadEffectEx(name, STANDING.at);
    });
  }

  onRemove(): void {
    clock.clearAll(this);
    for (const scene of [this.standing, this.passing]) scene?.clearEffect();
  }

  setBody(body: Body): void {
    this.m_body = body;
    this._setCommon();
  }

  /** A transfer is done. */
  startOver(): void {
    this.forgetChoice();
    this._setCommon();
  }

  /** The one that is selected by itself. */
  protected firstOf(candidates: readonly Source[]): Source | undefined {
    return candidates[0];
  }

  protected onCandidate(source: Source): void {
    this.select(source);
  }

  /** A target is picked for one source, and goes with it, or when a transfer of which the player hasn't heard is done. */
  protected select(source: Source | undefined): void {
    if (!source || !this.isSelected(source) || !this.targetsOf(source).includes(this.targetId))
      this.targetId = 0;
    this.source = source;
    this.view.m_gods.redraw();
    this.drawCards();
  }

  /** An answer may have put another source in the place of the one whose targets were listed, or changed it. */
  protected setTarget(listedFor: Source, id: number): void {
    if (!this.source || !this.isSelected(listedFor) || !this.targetsOf(this.source).includes(id)) return;
    this.targetId = id;
    this.drawCards();
  }

  protected drawCards(): void {
    const { m_card0, m_card1, m_titleBg2, m_items, m_desc2, m_button } = this.view;
    const { source } = this;
    if (this.view.disposed) return;
    m_titleBg2.visible = m_items.visible = m_desc2.visible = false;
    m_button.visible = !!source && !!this.targetId;
    if (source) this.drawSource(m_card0, source);
    else godItemUInil(m_card0);
    if (source && this.targetId) this.drawTarget(m_card1, source);
    else godItemUInil(m_card1);
    itemUIMask(m_card1, source && !this.targetId ? Overlay.emptyHero : Overlay.none);
  }

  /** Asks, plays the effect, and then sends what was chosen at the time of the question. */
  protected confirm<C extends MessageClass>(
    question: string,
    ctrlIndex: number,
    text: string,
    { reply, show, isMine }: Outcome<C>,
  ): void {
    const { m_body, targetId } = this;
    const mission = m_body?.mission;
    if (!mission) return;
    const transfer = () => {
      if (this.m_playing || !this.view.isOnStage) return;
      this.m_playing = true;
      playSound(SoundType.TRANSFER);
      this.passing ??= new UI3DScene(this.view);
      this.passing.loadEffectEx(TRANSFER.name, TRANSFER.at);
      // What he has confirmed is done though he leaves meanwhile.
      clock.once(EFFECT_TIME, thisPlayer, () => {
        this.m_playing = false;
        const { activityId } = m_body;
        const { index } = mission;
        const request = { activityId, index, ctrlIndex, attachParam: targetId, aParamStr: text };
        this.latest = new ReqMissionDoMsg(request);
        askServer({}, this.latest, reply, show, isMine);
      });
    };
    takeUp(() => ({ loses: this.losses, question, does: transfer }));
  }

  private _setCommon(): void {
    const { m_descCount, m_button } = this.view;
    this.tabs.update(new TabUIParam(this.m_topIndex, this.tabIcons()));
    m_descCount.ubb = this.m_body?.getDescCount() ?? '';
    drawButton(m_button, m_button.title, (this.m_body?.getCount() ?? 0) > 0);
    this.drawCandidates();
  }

  /** Who is chosen stays, if he is still among them and can become another. */
  private drawCandidates(): void {
    const candidates = this.candidates();
    this.view.m_gods.items = candidates;
    const able = candidates.filter(one => this.targetsOf(one).length);
    this.select(able.find(one => this.isSelected(one)) ?? this.firstOf(able));
  }

  private forgetChoice(): void {
    this.source = undefined;
    this.targetId = 0;
    this.m_playing = false;
  }

  /** Its answer uses up what is still shown, and may come before the next effect is over. */
  private get isUnderway(): boolean {
    return !!this.latest && orders.isHandling(this.latest);
  }

  private isSelected(source: Source): boolean {
    return !!this.source && this.idOf(source) === this.idOf(this.source);
  }

  private whenIdle(act: (source: Source) => void): void {
    if (!this.m_playing && this.source) act(this.source);
  }
}

/** What the titles of both transfers do: they hand their mission to a page. */
export abstract class TransferTitle<
  Page extends Pick<TransferPage<TransferBodyInfo, unknown>, 'onOpen' | 'onDisplay' | 'onRemove'>,
> extends widget(activityView('title_27')) {
  protected page!: Page;

  override onOpen() {
    this.page.onOpen();
  }

  override onDisplay() {
    clearBackground();
    this.page.onDisplay();
  }

  override onResize() {
    this.fillPage();
  }

  override onRemove() {
    super.onRemove();
    this.page.onRemove();
  }

  protected drawHead(): void {
    this.walk({ 0: intoPicture(this.ui.m_bgCom.m_bg), 1: this.into(this.ui.m_time) });
  }
}
