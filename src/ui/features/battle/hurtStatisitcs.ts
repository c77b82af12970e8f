/*
 * Compares the fighters of both sides in one category at a time, with a bar and a counting number
 * for each. fill stores the records and showCategory pairs them into rows; a tap on another tab
 * runs the latter again. The row drawer takes category and records from the fields, not from its
 * row, so both must be set before the list gets its items.
 */
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { TEAM_MY } from '../../../fight/constants';
import type { ShowRecord } from '../../../fight/records';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { stopTweens, tween } from '../../../platform/tween';
import { drawGod } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { setTap } from '../../framework/icons/clicks';
import { monsterHead } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import { showGListEffect } from '../../framework/utils/listEffects';
import { playNumberAnimation } from '../../framework/utils/numberEffects';
import { PageMain } from '../../packages/PageMain';
import type { ViewOf } from './fightView';

const View = layout(PageMain, 'HurtStatisitcs', {
  frame: 'm_bg',
  dealt: 'm_tab0',
  taken: 'm_tab1',
  healed: 'm_tab2',
  myTitle: 'm_title1',
  theirTitle: 'm_title2',
  list: 'm_list',
});

/**
 * The position of an entry is its category number and also the page that a row's controller shows,
 * so the order matters. `field` names the value read from a record.
 */
const CATEGORIES = [
  { tab: 'dealt', title: '2902', field: 'injure' },
  { tab: 'taken', title: '2903', field: 'bearInjure' },
  { tab: 'healed', title: '2904', field: 'cure' },
] as const;
/** Milliseconds in which a bar fills up wholly. */
const FILL_TIME = 750;

type Pair = readonly [mine?: ShowRecord, theirs?: ShowRecord];

/** Who has dealt, taken and healed how much in a fight. The opening's `others` is the fight's zone. */
export class HurtStatisitcs extends dialog(View) {
  /** What has been fought doesn't change. */
  override readonly renewal = 'goesOn';
  private category = 0;
  private records: readonly ShowRecord[] = [];

  override initLogic() {
    const { ui } = this;
    this.title = lang('jsshtj');
    ui.myTitle.text = lang('2905');
    ui.theirTitle.text = lang('2906');
    CATEGORIES.forEach(({ tab, title }, category) => {
      ui[tab].title = lang(title);
      // A tap on the chosen tab is ignored, so its bars don't start over.
      this.click(ui[tab], () => category !== this.category && this.showCategory(category));
    });
    ui.list.rows(([mine, theirs]: Pair, row) => {
      row.m_category.selectedIndex = this.category;
      this.drawHalf(mine, row.m_mine);
      this.drawHalf(theirs, row.m_theirs);
    });
  }

  override onOpen() {
    // Opening starts with the first category, whichever was chosen last.
    this.category = 0;
  }

  override fill(records: readonly ShowRecord[]) {
    this.records = records;
    this.showCategory(this.category);
  }

  private showCategory(category: number) {
    const { ui } = this;
    this.category = category;
    for (const [i, { tab }] of CATEGORIES.entries()) ui[tab].m_state.selectedIndex = i === category ? 1 : 0;
    const mine = this.records.filter(record => record.teamID === TEAM_MY);
    // Whoever isn't in the player's team counts as the other side.
    const theirs = this.records.filter(record => record.teamID !== TEAM_MY);
    const length = Math.max(mine.length, theirs.length);
    // The longer side sets the number of rows. With 3 against 5 there are 5, and the last two have
    // no record on the player's half, which drawHalf then hides.
    ui.list.items = Array.from({ length }, (_, i): Pair => [mine[i], theirs[i]]);
    showGListEffect(ui.list);
  }

  private drawHalf(record: ShowRecord | undefined, half: ViewOf<'HurtHalf'>) {
    half.visible = !!record;
    if (!record) return;
    this.drawHead(record, half.m_head);
    const { field } = CATEGORIES[this.category];
    const value = Math.max(Math.round(record[field]), 0);
    // Taken over both teams, so that all bars share one scale. The leading 0 covers an empty list
    // and negative values.
    const most = Math.max(0, ...this.records.map(other => other[field]));
    // The value is rounded but the maximum isn't: 10.6 becomes 11 and would give more than 1
    // without the limit.
    const ratio = most > 0 ? Math.min(value / most, 1) : 0;
    // A half may still be filling from the category before; that tween would keep changing the
    // bar.
    stopTweens(half.m_bar);
    half.m_bar.scaleX = 0;
    // The time shrinks with the length, so bars grow equally fast: 300 of at most 1200 fills a
    // quarter in 187.5 ms.
    tween(half.m_bar, { scaleX: ratio }, FILL_TIME * ratio);
    // Also for 0: that ends the counting of what the row showed before.
    playNumberAnimation(0, value, half.m_value, FILL_TIME * ratio);
  }

  private drawHead(
    { monsterID, monsterLevel, godInfo: god, teamID }: ShowRecord,
    head: ViewOf<'HurtHalf'>['m_head'],
  ) {
    // A record with a monster id, or without a god, gets a monster's head and no details on tap.
    if (monsterID || !god) {
      monsterHead(head, monsterID, monsterLevel);
      return;
    }
    drawGod(head, god);
    // In this zone heads are drawn, but no tap for details is set.
    if (this.dataVO?.others === CopyTypeName.copyPeakArena) return;
    // Only the player's own gods are passed on with an owner; for the others it is null.
    const ownerId = teamID === TEAM_MY ? services.data.CharactorInfo.personId : null;
    setTap(head, () => openGodDetailDialog({ ownerId, godId: god.godId, modelId: god.modelId, god }));
  }
}
