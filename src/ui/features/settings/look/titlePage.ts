/*
 * Fills the list of titles in the head dialog, tells the dialog what its preview should say of the
 * selected one, and asks the server to put a title on or take it off. updateTitles sorts the
 * titles and hands them to the list. A tap stores the choice, repaints the rows and calls back to
 * the dialog, which then reads selectedId, words and remaining. Until there is a tap, the
 * selection follows the worn title.
 */
import { hasTold } from '../../../../core/orders';
import { ResPath } from '../../../../core/resPath';
import { AchieveProtoManager } from '../../../../data/config/achieveProtoManager';
import { q_title, TitleProtoMgr } from '../../../../data/config/honourProtoManagers';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import type { Row } from '../../../../data/config/table';
import { cfg } from '../../../../framework/cfg';
import { services } from '../../../../framework/services';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { numberPairs } from '../../../../framework/utils/text';
import type { List } from '../../../../platform/kit/list';
import type { View } from '../../../../platform/kit/package';
import { ResTitleOpenPanelMsg } from '../../../../protocol/appearance';
import { onTap } from '../../../framework/buttonEffects';
import type { PageSetting } from '../../../packages/PageSetting';

type Title = Row<typeof q_title>;
type TitleRow = View<(typeof PageSetting)['components']['TitleItem']>;

const TITLES = 176;
const FOR_EVER = -1n;
const NONE = 0;

const titles = () => services.data.TitleNode.getData();
const isLocked = ({ q_id }: Title) => {
  // A title the server has told nothing about ends at 0 and is locked. One that ends exactly now
  // is locked too.
  const end = titles().getTileInfo(q_id)?.endTime ?? 0n;
  return end !== FOR_EVER && end <= GameUtils.ServerTime;
};
const descriptionOf = (title: Title) => ModeTextProtoManager.Instance.get_q_title_desc(title.q_unlock_descid);

/** The titles' tab of the head dialog. */
export class TitlePage {
  private chosenId = NONE;
  private first = NONE;
  /**
   * How many titles were locked at the last tick.
   */
  private locked = 0;

  constructor(
    private readonly list: List<TitleRow>,
    private readonly onTitleClick: () => void,
  ) {
    list.rows<Title>((title, row) => this.draw(title, row));
  }

  /** Until the player chooses one, that which he wears is selected, else the first. Before the server tells, nobody knows. */
  get selectedId(): number {
    // updateTitles may already have run by then and set the first title from an order in which the
    // player's own titles are not yet known.
    return this.chosenId || titles().curTitleId || (hasTold(ResTitleOpenPanelMsg) ? this.first : NONE);
  }

  selectWorn(): void {
    this.chosenId = NONE;
  }

  updateTitles(): void {
    const has = ({ q_id }: Title) => Number(titles().isActive(q_id));
    // Active titles come first whatever their order number: an active one with q_order 5 stands
    // before an inactive one with 1. The id settles ties.
    const all = TitleProtoMgr.Instance.getTitleCfgs().toSorted(
      (a, b) => has(b) - has(a) || a.q_order - b.q_order || a.q_id - b.q_id,
    );
    this.first = all[0]?.q_id ?? NONE;
    this.list.items = all;
  }

  /** Each second: the time of one may have run out. */
  tick(): void {
    const locked = TitleProtoMgr.Instance.getTitleCfgs().filter(isLocked).length;
    // Repainting each second is avoided by comparing the counts. The count starts at 0, so the
    // first tick repaints if some title is locked.
    if (locked !== this.locked) this.list.redraw();
    this.locked = locked;
  }

  /** What the preview says of the selected title. */
  get words(): { name: string; about: string } {
    const title = q_title.find(this.selectedId);
    return { name: title?.q_name ?? '', about: title ? descriptionOf(title) : '' };
  }

  /** Milliseconds for which the player still has the selected title; 0 where there is no end, or no title. */
  get remaining(): number {
    // A title held for ever ends at -1, which is less than the clock and so comes out as 0.
    const end = Number(titles().getTileInfo(this.selectedId)?.endTime ?? 0);
    return Math.max(end - GameUtils.ServerTime, 0);
  }

  isSeletedWearing(): boolean {
    return this.selectedId !== NONE && this.selectedId === titles().curTitleId;
  }

  changeTitle(): void {
    if (this.selectedId === NONE) return;
    // Worked out before the request and kept, because it decides both the id that is sent, where 0
    // takes the title off, and whether the choice is dropped afterwards.
    const takesOff = this.isSeletedWearing();
    services.data.TitleNode.reqTitleChange(takesOff ? NONE : this.selectedId);
    // The answer moves the selection on, unless the player has chosen another by then.
    if (takesOff) this.selectWorn();
  }

  getRp(): boolean {
    return services.data.RPData.hasRP(TITLES);
  }

  private draw(title: Title, row: TitleRow): void {
    const { q_id, q_name, q_icon_id, q_attr } = title;
    // Just the first attribute of a title is shown. The empty default lets a title without
    // attributes pass, with no icon and no text.
    const [[attribute, value] = []] = numberPairs(q_attr);
    const gain =
      attribute && value !== undefined
        ? AchieveProtoManager.Instance.get_format_attdata(attribute, value)
        : undefined;
    row.m_select.selectedIndex = q_id === this.selectedId ? 1 : 0;
    row.m_gou.visible = q_id === titles().curTitleId;
    row.m_name.fontSize = cfg.language === 'fr' ? 20 : 22;
    row.m_name.text = q_name;
    row.m_title.url = ResPath.getTitleIcon(q_icon_id);
    row.m_mask.visible = isLocked(title);
    row.m_icon.url = gain?.icon ?? '';
    row.m_attr.text = gain ? `+${gain.desp}` : '';
    row.m_desc.text = descriptionOf(title);
    onTap(row, () => {
      // Read before the choice is stored, since selectedId would otherwise already give the tapped
      // title.
      const isSelected = q_id === this.selectedId;
      this.chosenId = q_id;
      if (isSelected) return;
      this.list.redraw();
      this.onTitleClick();
    });
  }
}
