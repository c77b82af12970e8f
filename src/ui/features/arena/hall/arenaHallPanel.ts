/*
 * Builds a hall as a list of modes, for a subclass that supplies mModelType. When shown, it picks
 * its table rows and then lets their HallMode objects watch; that order is needed, since heldModes
 * reads the rows just picked. From then on news and a one-second timer call refresh, which redraws
 * the list, and onItemRender writes the common parts of an entry before the mode fills in its own.
 * Modes reach the page through the small hall object, and those with a leave method are told when
 * the page is removed.
 */
import { ResPath } from '../../../../core/resPath';
import { ArenaProtoManager, type Entrance } from '../../../../data/config/arenas/arenaProtoManager';
import { CrossArenaProtoManager } from '../../../../data/config/arenas/crossArenaProtoManager';
import { funcHasOpen, q_funcopen } from '../../../../data/config/qFuncopenProtoManger';
import { services } from '../../../../framework/services';
import { lang, langList } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { ResEditGodTroopMsg } from '../../../../protocol/troops';
import { layout } from '../../../framework/layout';
import { page } from '../../../framework/page';
import { GuideUtils } from '../../../main/guide/guideUtils';
import { PageArena } from '../../../packages/PageArena';
import {
  crossArena,
  crossLockDesc,
  extraRank,
  knowsCrossLock,
  ladder,
  localArena,
  peakArena,
} from './arenaEntries';
import { CampEntry } from './campEntry';
import {
  type BigEntry,
  type Hall,
  HallKind,
  type HallMode,
  Mode,
  type News,
  type SmallEntry,
} from './hallMode';
import { StatueEntry } from './statueEntry';
import { battleRoyale, GuildWarEntry } from './warEntries';

const View = layout(PageArena, 'Hall', { big: 'm_n0', small: 'm_n1', cross: 'm_cross', picture: 'm_scene' });

/** So many levels before it opens, a mode is listed. */
const LISTED_AHEAD = 10;
const TROOP_LABEL = 2;
const GRADE_FONT = { large: 22, small: 18 };

/**
 * A function without a row gives infinity, so it isn't listed ahead of its opening, and
 * getLockDesc names no level for it.
 */
const levelFor = (id: number) => q_funcopen.get(id)?.q_needlv ?? Number.POSITIVE_INFINITY;
/** The small entry's page of a mode, and the place of its name in the text "arenaModes". */
const Func2Index = (id: number) => Math.max(Object.values<number>(Mode).indexOf(id), 0);

/** The entries into the modes in which players fight one another, each with its live state. */
export abstract class ArenaHallPanel extends page(View) {
  protected abstract readonly mModelType: number;
  /**
   * The table's rows for this hall, whether listed or not. showProtos is the filtered and sorted
   * part, and its order is that of the list's items.
   */
  private protos: readonly Entrance[] = [];
  private showProtos: readonly Entrance[] = [];

  /**
   * The statue and camp entries hold a scene or a timer tied to widgets, so this panel has
   * instances of its own; the imported constants are shared between panels.
   */
  private readonly modes: Readonly<Record<number, HallMode | undefined>> = {
    [Mode.arena]: localArena,
    [Mode.statue]: new StatueEntry(),
    [Mode.crossArena]: crossArena,
    [Mode.peak]: peakArena,
    [Mode.camp]: new CampEntry(),
    [Mode.guildWar]: new GuildWarEntry(),
    [Mode.ladder]: ladder,
    [Mode.extraRank]: extraRank,
    [Mode.royale]: battleRoyale,
  };

  private readonly hall: Hall = {
    // `listen` takes each kind of news, but only one kind in a call.
    on: (news: News, act) => this.listen(news as string, act),
    redrawOn: (...news) => {
      for (const one of news) this.hall.on(one, () => this.refresh());
    },
    whenOver: (secondsLeft, ask) => this.whenOver(secondsLeft, ask),
    isShown: () => this.hasParent,
  };

  override initLogic() {
    this.ui.big.itemRenderer = (index, item) => this.onItemRender(index, item);
    this.ui.small.itemRenderer = (index, item) => this.onItemRender(index, item);
    this.ui.picture.url = this.isCross ? '' : `${ResPath.UIPath}arena_hall.jpg`;
  }

  override onDisplay() {
    const { data } = services;
    this.onFuncOpenChange();
    GuideUtils.isTouchEffect(this.ui.big);
    GuideUtils.isTouchEffect(this.ui.small);
    this.every(1000, this.refresh);
    this.hall.redrawOn(data.onRPDataChange, ResEditGodTroopMsg);
    this.listen(data.onFuncOpenChange, this.onFuncOpenChange);
    for (const mode of this.heldModes) mode.watch(this.hall);
    this.ui.cross.selectedIndex = this.isCross ? 1 : 0;
  }

  override onRemove() {
    for (const mode of this.heldModes) mode.leave?.();
    GuideUtils.recoverTouchEffect(this.ui.big);
    GuideUtils.recoverTouchEffect(this.ui.small);
  }

  override refresh() {
    if (this.hasParent) this.list.redraw();
  }

  onFuncOpenChange(): void {
    // A change may be reported while the page is off screen. Skipping it loses nothing, as
    // onDisplay runs this method again.
    if (this.isDispose || !this.hasParent) return;
    const { FuncOpenData, CharactorInfo } = services.data;
    this.protos = ArenaProtoManager.Instance.entrances.filter(row => row.q_belong === this.mModelType);
    const isShielded = (id: number) => FuncOpenData.isZRShield && FuncOpenData.zandroShieldIds.includes(id);
    // The cross-server hall puts open modes first and otherwise keeps the table's order, as sort
    // is stable. The other hall sorts by level and looks ten levels ahead: at level 45 an unopened
    // mode needing 55 is listed and one needing 56 is not. filter returns a new array, so sorting
    // leaves protos as it was.
    this.showProtos = this.isCross
      ? this.protos
          .filter(row => !isShielded(row.q_key))
          .sort((a, b) => Number(funcHasOpen(b.q_key)) - Number(funcHasOpen(a.q_key)))
      : this.protos
          .filter(({ q_key }) => funcHasOpen(q_key) || levelFor(q_key) - CharactorInfo.level <= LISTED_AHEAD)
          .sort((a, b) => levelFor(a.q_key) - levelFor(b.q_key));
    this.list.numItems = this.showProtos.length;
  }

  /**
   * Asks protos and not the listed rows, so a mode that is hidden still gets watch and leave.
   */
  hasFuncIn(id: number): boolean {
    return this.protos.some(row => row.q_key === id);
  }

  /** Empty for a mode that can be entered. */
  getLockDesc(id: number): string {
    // An open function may still be barred by its season, which is tested here for the cross arena
    // alone.
    if (funcHasOpen(id)) return id === Mode.crossArena ? crossLockDesc() : '';
    const level = levelFor(id);
    return Number.isFinite(level) && level > services.data.CharactorInfo.level
      ? lang('109015', level)
      : lang('funcopen_5');
  }

  onItemRender(index: number, item: BigEntry | SmallEntry): void {
    const row = this.showProtos[index];
    if (!row) return;
    const id = row.q_key;
    // A newer server's table may name a mode that this client doesn't know.
    const mode = this.modes[id];
    const lock = this.getLockDesc(id);
    // Before the server's word the lock is a guess: it isn't shown, and the entry stays touchable
    // because the mode's open waits for the reply itself.
    const isGuess = id === Mode.crossArena && funcHasOpen(id) && !knowsCrossLock();
    const reason = isGuess ? '' : lock;
    /** By the lock: the line below needn't repeat it. */
    const said = UBB2HTML(reason);
    item.touchable = !!mode && (!lock || isGuess);
    item.m_lock.selectedIndex = reason ? 1 : 0;
    item.m_name.text = mode ? (langList('arenaModes')[Func2Index(id)] ?? '') : '';
    this.click(item, () => mode?.open());
    const label = CrossArenaProtoManager.Instance.Lang109001(TROOP_LABEL);
    const hasNews = !!mode && services.data.RPData.hasRP(id);

    // The presence of this field tells which of the two layouts the item has.
    if ('m_gbs' in item) {
      item.m_n1.url = `${ResPath.UIPath}${row.q_bg}.jpg`;
      item.m_n7.text = label;
      item.m_lock_2.m_n2.text = reason;
      item.m_n8.visible = hasNews;
      if (mode?.big) {
        item.m_type.selectedIndex = row.q_ui;
        mode.big(item);
      } else {
        item.m_type.selectedPage = 'plain';
        item.m_n6.html = '';
      }
      if (item.m_n6.text === said) item.m_n6.html = '';
      return;
    }
    // Must be set before mode.small, since clockLine places the clock by this controller's page.
    // Odd rows take page 1; among the even ones the cross arena takes page 2.
    item.m_dir.selectedIndex = index % 2 ? 1 : id === Mode.crossArena ? 2 : 0;
    item.m_time.selectedIndex = id === Mode.camp ? 1 : 0;
    item.m_type.selectedIndex = Func2Index(id);
    item.m_icon.url = item.m_n11.m_icon.url = `${ResPath.UIPath}${row.q_bg_small}.png`;
    // The picture's building stands opposite the texts.
    item.m_icon.scaleX = item.m_n11.m_icon.scaleX = index % 2 ? -1 : 1;
    item.m_n10.text = label;
    item.m_n11.title = reason;
    item.m_n3.m_n1.fontSize =
      id === Mode.crossArena || id === Mode.extraRank ? GRADE_FONT.large : GRADE_FONT.small;
    item.m_n7.visible = hasNews;
    // The same items are drawn again and again, and a mode such as the camp doesn't touch the
    // power, so it is hidden before the mode draws.
    item.m_power.selectedIndex = 0;
    mode?.small?.(item);
    if (!mode?.small || item.m_n8.text === said) item.m_n8.html = item.m_n9.html = '';
  }

  private get isCross(): boolean {
    return this.mModelType === HallKind.crossServer;
  }

  private get list() {
    return this.isCross ? this.ui.small : this.ui.big;
  }

  private get heldModes(): HallMode[] {
    // A mode that this hall lacks, or has no object for, yields an empty array, which flatMap
    // drops.
    return Object.values(Mode).flatMap(id => (this.hasFuncIn(id) && this.modes[id]) || []);
  }
}
