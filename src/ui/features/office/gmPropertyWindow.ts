/*
 * Shows the player's grade, the sum of what his marks grant, the marks themselves and the list of
 * grades. `refresh` works all of it out anew from the player's data and the tables, and runs again
 * on each of the three mark messages. The mark list receives mere positions, and `drawSlot` finds
 * the state of each, which decides the picture, the effect and what a tap does. `effects` outlives
 * a single draw, so that the next one can tell that a mark has just been activated.
 */
import { ResPath } from '../../../core/resPath';
import { D3Cfg } from '../../../d3/core/d3Cfg';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import {
  AchieveProtoManager,
  type Office,
  q_imprint,
  q_imprintlevel,
  q_office,
} from '../../../data/config/achieveProtoManager';
import { q_expedition_stage } from '../../../data/config/campaignTables';
import { newOffice } from '../../../data/nodes/player/newOffice';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import type { View as ViewOf } from '../../../platform/kit/package';
import {
  ResTruncheonMarkActiveMsg,
  ResTruncheonMarkInfoMsg,
  ResTruncheonMarkUpgardeMsg,
} from '../../../protocol/items';
import { dialog } from '../../framework/dialog';
import { setTap } from '../../framework/icons/clicks';
import { itemUInil, itemUIType } from '../../framework/icons/itemIcon';
import { itemUIRedPoint } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { PageOffice } from '../../packages/PageOffice';
import { BARE, drawMark } from './markIcon';

const View = layout(PageOffice, 'Overview', {
  frame: 'm_frame',
  grade: 'm_grade',
  markTotal: 'm_markTotal',
  sumLabel: 'm_sumLabel',
  sums: 'm_sums',
  marksLabel: 'm_marksLabel',
  marks: 'm_marks',
  rightsLabel: 'm_rightsLabel',
  stageLabel: 'm_stageLabel',
  grades: 'm_grades',
});
type Views = (typeof PageOffice)['components'];
type Slot = ViewOf<Views['MarkSlot']>;
type State = 'locked' | 'open' | 'active';

interface Gain {
  icon?: string;
  desp: string;
}

const HINT = 'UIEffect_jiesuo';
const BURST = 'UIEffect_jiesuobao';
/** Attack, defence and life stand there until a mark grants something. */
const PLACEHOLDERS = ['tianshen_wuligongji', 'tianshen_wulifangyu', 'tianshen_shengming'];

const protos = AchieveProtoManager.Instance;
/**
 * This and the two below are functions so that a redraw sees the present grade, table and levels.
 */
const ownGrade = () => services.data.CharactorInfo.guanzhiLv;
const markPositions = () => q_imprint.keys().sort((a, b) => a - b);
/**
 * A mark the player doesn't have counts as level 0, which `stateOf` takes as not active.
 */
const levelAt = (position: number) => services.data.BagData.getImprintEquipt(position)?.level ?? 0;

function stateOf(position: number): State {
  // The grade is checked first, so a mark beyond it is locked whatever its level. With `q_open` 3,
  // grade 2 gives locked, and grade 3 gives open or active. A position without a row needs grade
  // 0.
  if (ownGrade() < (q_imprint.get(position)?.q_open ?? 0)) return 'locked';
  return levelAt(position) > 0 ? 'active' : 'open';
}

/** All grades of office with their rights, and the player's marks. */
export class GMPropertyWindow extends dialog(View) {
  /** What plays over each position. */
  private readonly effects = new Map<number, string>();
  /**
   * Goes by slot view, whereas `effects` goes by position. A scene is made when a slot first plays
   * something, and is used again after that.
   */
  private readonly scenes = new Map<Slot, UI3DScene>();

  override initLogic() {
    const { sumLabel, marksLabel, rightsLabel, stageLabel, sums, marks, grades } = this.ui;
    this.hideUntilTold(ResTruncheonMarkInfoMsg, sums, marks);
    this.title = lang('555');
    sumLabel.text = lang('5793');
    marksLabel.text = lang('5794');
    rightsLabel.text = lang('5792');
    stageLabel.text = lang('5795');
    marks.rows<number>((position, slot) => this.drawSlot(position, slot));
    grades.rows<Office>((office, row, index) => drawGrade(office, row, index === q_office.size() - 1));
    this.listen(ResTruncheonMarkInfoMsg, () => this.refresh());
    this.listen(ResTruncheonMarkActiveMsg, () => this.refresh());
    this.listen(ResTruncheonMarkUpgardeMsg, () => this.refresh());
  }

  override onDisplay() {
    newOffice.setUnseen(false);
  }

  override onRemove() {
    // Emptying the map also calls off effects still waiting for their frame, as they compare
    // themselves with it before they load. The next draw then starts the hints anew.
    this.effects.clear();
    for (const scene of this.scenes.values()) scene.clearEffect();
  }

  override refresh() {
    const { grade, markTotal, sums, marks, grades } = this.ui;
    const positions = markPositions();
    const total = positions.reduce((sum, position) => sum + levelAt(position), 0);
    setGMIcon(grade, ownGrade());
    markTotal.text = total > 0 ? `+${total}` : '';
    showGains(sums, sumOfMarks(positions));
    marks.items = positions;
    grades.items = q_office.values().toSorted((a, b) => a.q_id - b.q_id);
  }

  private drawSlot(position: number, slot: Slot) {
    const icon = slot.m_icon;
    const state = stateOf(position);
    slot.name = `mark${position}`;
    if (state === 'active') drawMark(icon, position, levelAt(position));
    else {
      itemUInil(icon, `${ResPath.sysUrl}tianshen_wpdi.png`);
      itemUIType(icon, BARE);
    }
    if (state === 'locked') itemUIMask(icon, Overlay.closedSlot);
    drawRedPoint(position, slot);
    setTap(icon, () => this.equipClick(position, state));
    // Has to be read before `showEffect` overwrites the entry. If the hint was playing and the
    // level is now 1, the mark was activated while on view and gets the burst. A mark first drawn
    // at level 1 has no entry and stays quiet. On the following draw the entry is the burst, so it
    // isn't played twice.
    const wasJustActivated = this.effects.get(position) === HINT && levelAt(position) === 1;
    this.showEffect(position, slot, state === 'open' ? HINT : wasJustActivated ? BURST : '');
  }

  private showEffect(position: number, slot: Slot, effect: string) {
    // A redraw with the same effect leaves it running. No entry and an empty one count as the
    // same.
    if (effect === (this.effects.get(position) ?? '')) return;
    // Recorded before the delay, so a redraw in the meantime doesn't order the effect a second
    // time.
    this.effects.set(position, effect);
    this.scenes.get(slot)?.clearEffect();
    if (!effect) return;
    // The delay grows with the position, 33 frames for position 1 and 36 for position 2, so the
    // effects don't all load in one frame.
    clock.frameOnce(3 * (position + 10), this, () => {
      // Another effect may have been ordered, or the dialog removed, during the wait.
      if (this.effects.get(position) !== effect) return;
      const scene = this.scenes.get(slot) ?? new UI3DScene(slot.m_effect);
      this.scenes.set(slot, scene);
      scene.loadEffectAtSprite(effect, slot.m_effect, { x: slot.width / 2, y: slot.height / 2 });
    });
  }

  /**
   * `state` is the one the slot was drawn with. It stays right because `refresh` draws the slots
   * again, with new tap handlers, after each mark message.
   */
  private equipClick(position: number, state: State) {
    this.playBtnSound();
    if (state === 'active') openDialog(DialogWindowType.EquipUpGradeLevelDlg, position, { isModal: true });
    else if (state === 'open') services.data.BagData.ReqTruncheonMarkActive(position);
    else services.floatTip(lang('5805', q_office.find(q_imprint.get(position)?.q_open)?.name ?? ''));
  }
}

const drawRedPoint = (position: number, slot: Slot) =>
  itemUIRedPoint(slot.m_icon, services.data.BagData.hasMarkRP(position));

function sumOfMarks(positions: readonly number[]): Gain[] {
  // The row is the mark's level and the column its position: mark 3 at level 5 reads `q_attrs3` in
  // row 5. Marks that grant nothing are filtered out before the join, so they leave no empty parts
  // between the semicolons.
  const granted = positions.map(position => q_imprintlevel.get(levelAt(position))?.[`q_attrs${position}`]);
  const sums = [...protos.get_att_dic(granted.filter(Boolean).join(';'))].sort(([a], [b]) => a - b);
  // `showGains` puts the plus sign in front, so these rows read +0.
  if (!sums.length) return PLACEHOLDERS.map(icon => ({ icon: `${ResPath.sysUrl}${icon}.png`, desp: '0' }));
  return sums.map(([id, value]) => protos.get_format_attdata(id, value));
}

/**
 * Serves both the sum of the marks and the rights inside each grade's row. The empty default for
 * `icon` clears the picture a reused row may still hold.
 */
function showGains(list: List<ViewOf<Views['Gain']>>, gains: readonly Gain[]): void {
  list.rows<Gain>(({ icon = '', desp }, row) => {
    row.m_icon.url = icon;
    row.m_value.text = `+${desp}`;
  });
  list.items = gains;
}

function drawGrade(office: Office, row: ViewOf<Views['Grade']>, isLast: boolean): void {
  const rights = protos.getRights(office).map(({ id, value }) => protos.get_format_attdata(id, value));
  const stage = q_expedition_stage.find(office.q_stage);
  setGMIcon(row.m_icon, office.q_id);
  row.m_name.text = office.name;
  showGains(row.m_rights, rights);
  // The row may have shown another grade, scrolled on.
  row.m_rights.scrollPane.scrollToStart();
  row.m_none.text = rights.length ? '' : lang('nothing');
  row.m_stage.text = stage ? D3Cfg.getStageName(stage) : '';
  // Grades above the player's own get the second look; his own counts as reached.
  row.m_color.selectedIndex = ownGrade() < office.q_id ? 1 : 0;
  row.m_connector.visible = !isLast;
}
