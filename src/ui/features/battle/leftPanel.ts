import { playButtonSound } from '../../../core/soundType';
import { getHeight } from '../../../framework/utils/measure';
import { clamp } from '../../../platform/clamp';
import { ease, stopTweens, tween } from '../../../platform/tween';
import { onTap } from '../../framework/buttonEffects';
import { CopyGains } from './copyGains';
import { DamageRanking } from './damageRanking';
import type { ViewOf } from './fightView';

/** Values of `_type`, besides the zone of a copy. */
const NOTHING = -1;
const RANKING = 0;
/** The pages of the panel's controller. */
const Kind = { numbers: 0, rows: 1, smallRows: 2, playerRows: 3 };
/** The arrow's rotation. */
const FOLDED = 90;
const FOLD_TIME = 100;

const SMALL_ROWS = { gap: 4, height: 34, most: 5 };
/** With more, the player's own row would lie under the hallow and the buttons. */
const PLAYER_ROWS = { gap: 1, height: 65, most: 6 };
const COPY_ROW_HEIGHT = 32;
const NUMBERS = { listHeight: 188, height: 200 };

/** Tells about the zone at the left edge: its description, a ranking of damage, or what a copy has yielded. */
export class LeftPanel {
  _type: number = NOTHING;
  readonly ranking = new DamageRanking();

  private readonly body: ViewOf<'FightLeftDownCom'>;
  private readonly gains: CopyGains;
  private _title = '';
  private _des = '';

  constructor(private readonly view: ViewOf<'FightLeftCom'>) {
    const body = (this.body = view.m_down.m_obj);
    this.gains = new CopyGains(body, view.m_gain);
    this.ranking.drawInto(body.m_list, false);
    this.ranking.drawInto(body.m_list_one, true);
    body.m_list_one.scrollPane.touch = false;
    view.m_down.clip = true;
    for (const node of [view.m_top.m_Arrow, view.m_top.m_TitleBg]) onTap(node, () => this.onAniList());
  }

  setListTitle(title: string, description: string): void {
    this._title = title;
    this._des = description;
    this.draw();
  }

  /** Changes the ranking. Unfolded, it lies over the fighters, so that is for the player to do. */
  rank(change: (ranking: DamageRanking) => void): void {
    change(this.ranking);
    this.showContent(RANKING);
  }

  setCopyData(zoneId: number, values: readonly number[]): void {
    this.gains.set(zoneId, values);
    this.showContent(zoneId);
  }

  /** Forgets ranking and gains. */
  clear(): void {
    this._type = NOTHING;
    this.ranking.set([], null);
    this.gains.clear();
  }

  /** The page is shown. */
  reset(): void {
    this.draw();
    this.fold(true, 0);
    this.unfoldGains();
  }

  private showContent(type: number) {
    const isNews = type !== this._type;
    this._type = type;
    this.draw();
    if (isNews) this.unfoldGains();
  }

  /** What a copy yields is what he fights for. */
  private unfoldGains() {
    if (this._type > RANKING) this.fold(false, FOLD_TIME);
  }

  private get isFolded() {
    return this.view.m_top.m_Arrow.rotation === FOLDED;
  }

  private onAniList() {
    playButtonSound();
    this.fold(!this.isFolded, FOLD_TIME);
  }

  private fold(away: boolean, ms: number) {
    const { body } = this;
    this.view.m_top.m_Arrow.rotation = away ? FOLDED : -FOLDED;
    stopTweens(body);
    const y = away ? -body.height : 0;
    body.visible = true;
    const complete = () => Object.assign(body, { y, visible: !away });
    if (ms) tween(body, { y }, ms, { ease: away ? ease.quadOut : ease.quadIn, complete });
    else complete();
  }

  private draw() {
    const { view, body, _type: type } = this;
    if (!view.isOnStage) return;
    view.visible = !!this._title || type !== NOTHING;
    view.m_top.m_TitleTxt.text = this._title;
    const isRanking = type === RANKING;
    const hasOwnRow = isRanking && !!this.ranking._mInfo;
    body.m_list.visible = isRanking;
    body.m_list_one.visible = body.m_line.visible = hasOwnRow;
    body.m_exp_gold.visible = CopyGains.hasNumbers(type);
    body.m_copy_list.visible = type > RANKING;
    body.m_des.visible = type <= RANKING;
    body.m_list.numItems = isRanking ? this.ranking.LeftListData.length : 0;
    body.m_list_one.numItems = hasOwnRow ? 1 : 0;
    view.m_down.height = body.height = body.m_ListBg.height = this.uiChange();
    view.height = view.m_down.y + body.height;
    if (!body.visible) body.y = -body.height;
  }

  /** Places what the panel holds, and gives its height. */
  private uiChange(): number {
    const { m_list: list, m_copy_list: copyList, m_ListBg: ground } = this.body;
    if (this._type === NOTHING) return this.placeDescription(list.y, 0, 2) + 10;
    if (this._type === RANKING)
      return this.ranking.hasSmallRows ? this.placeSmallRows() : this.placePlayerRows();
    if (CopyGains.hasNumbers(this._type)) {
      this.view.m_type.selectedIndex = Kind.numbers;
      copyList.height = NUMBERS.listHeight;
      return NUMBERS.height;
    }
    this.view.m_type.selectedIndex = Kind.rows;
    // A row with a large number is higher than the usual one.
    copyList.fitToRows();
    copyList.height = Math.max(copyList.height, COPY_ROW_HEIGHT * copyList.numItems);
    return 2 * (copyList.y - ground.y) + copyList.height;
  }

  private placeSmallRows() {
    const { m_list_one: own, m_line: line } = this.body;
    this.view.m_type.selectedIndex = Kind.smallRows;
    own.y = this.placeList(SMALL_ROWS);
    line.y = own.y + own.height + 5;
    return this.placeDescription(line.y + 8, -1, 7) + 8;
  }

  private placePlayerRows() {
    const { m_list_one: own, m_line: line } = this.body;
    this.view.m_type.selectedIndex = Kind.playerRows;
    line.y = this.placeList(PLAYER_ROWS) + 10;
    own.y = line.y + 10;
    const top = own.y + own.height + 6;
    const bottom = this.placeDescription(top, 0, 2);
    return this._des ? bottom + 10 : top;
  }

  /** This and the next give the lower edge of what they place. */
  private placeList({ gap, height, most }: typeof SMALL_ROWS) {
    const { m_list: list, m_list_one: own } = this.body;
    list.arrange({ lineGap: gap });
    list.height = height * clamp(list.numItems, 1, most);
    own.height = own.visible ? height : 0;
    return list.y + list.height;
  }

  private placeDescription(y: number, letterSpacing: number, leading: number) {
    const { m_des: text } = this.body;
    text.y = y;
    text.height = getHeight(text, this._des, text.width, letterSpacing, leading);
    return y + text.height;
  }
}
