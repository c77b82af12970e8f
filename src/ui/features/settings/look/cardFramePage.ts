/*
 * Fills the list of card frames and the sample card beside it, and asks the server to put the
 * selected frame on. rebuild sorts the frames and hands them to the list, updateInfo paints the
 * card and then the rows, and tick repaints the rows while a countdown runs. Just the player's own
 * tap is stored as a choice; the selected frame is worked out from it on each read.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { D3Cfg } from '../../../../d3/core/d3Cfg';
import { q_expedition_stage } from '../../../../data/config/campaignTables';
import { CardFrameProtoMgr, q_card_frame } from '../../../../data/config/honourProtoManagers';
import type { Row } from '../../../../data/config/table';
import { services } from '../../../../framework/services';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { millisecondToTimeStr } from '../../../../framework/utils/times';
import type { List } from '../../../../platform/kit/list';
import type { View } from '../../../../platform/kit/package';
import { ResExpedGetStageIdMsg } from '../../../../protocol/expedition';
import { onTap } from '../../../framework/buttonEffects';
import { itemRoleHead, setGMIcon } from '../../../framework/icons/portraits';
import type { PageSetting } from '../../../packages/PageSetting';

type Views = (typeof PageSetting)['components'];
type CardFrame = Row<typeof q_card_frame>;
type FrameRow = View<Views['CardFrameItem']>;

const CARD_FRAMES = 177;
const FOR_EVER = -1n;
const NONE = 0;
const Look = { locked: 0, worn: 1, selected: 2, wornSelected: 3, owned: 4, lockedSelected: 5 } as const;

const frames = () => services.data.CardFrame.getData();
/**
 * A frame the server has told nothing about ends at 0, which counts as locked.
 */
const endOf = ({ q_id }: CardFrame) => frames().getInfo(q_id)?.endTime ?? 0n;
/**
 * The mark for "for ever" is -1 and would lose against the clock, so it is tested by itself.
 * Comparing a bigint with a number by > is exact in JavaScript and needs no conversion.
 */
const isActive = (frame: CardFrame) => endOf(frame) === FOR_EVER || endOf(frame) > GameUtils.ServerTime;

/** The card frames' tab of the head dialog. */
export class CardFramePage {
  private chosenId = NONE;
  private first = NONE;
  private showsTime = false;

  constructor(
    private readonly list: List<FrameRow>,
    private readonly card: View<Views['CardPreview']>,
    private readonly playSound: () => void,
  ) {
    list.rows<CardFrame>((frame, row) => this.draw(frame, row));
  }

  /** Until the player chooses one, that which he wears is selected, else the first. */
  private get selectedId(): number {
    // An id of 0 falls through to the next candidate. Math.max turns a negative worn id into 0:
    // with nothing chosen and -1 worn, the first frame is selected.
    return this.chosenId || Math.max(frames().cardFrameId, NONE) || this.first;
  }

  selectWorn(): void {
    this.chosenId = NONE;
    this.list.scrollPane.scrollToStart();
    this.updateInfo();
  }

  reqPanel(): void {
    services.data.CardFrame.reqOpenPanel();
  }

  reqChange(): void {
    if (this.selectedId !== NONE) services.data.CardFrame.reqChange(this.selectedId);
  }

  getRp(): boolean {
    return services.data.RPData.hasRP(CARD_FRAMES);
  }

  rebuild(): void {
    // toSorted works on a copy, so the configured order stays as it was. Active frames come first:
    // for a locked a and an active b the result is 1 - 0 = 1, which puts b ahead. Equals go by
    // q_sort.
    const all = CardFrameProtoMgr.Instance.getCfgs().toSorted(
      (a, b) => Number(isActive(b)) - Number(isActive(a)) || a.q_sort - b.q_sort,
    );
    // Has to be set before the list and the card are painted, as selectedId may fall back on it.
    this.first = all[0]?.q_id ?? NONE;
    this.list.items = all;
    this.updateInfo();
  }

  updateInfo(): void {
    const { m_frame, m_head, m_gm, m_name, m_mapName } = this.card;
    const player = services.data.CharactorInfo;
    const frame = q_card_frame.get(this.selectedId);
    const campaign: unknown = services.data.ExpeditonNode.getData();
    const stage = campaign instanceof ResExpedGetStageIdMsg && q_expedition_stage.find(campaign.nStageId);
    m_frame.url = frame ? ResPath.getCardFrameIcon(frame.q_frame_icon) : '';
    itemRoleHead(m_head, player);
    setGMIcon(m_gm, player.guanzhiLv, player.totalMarkLv);
    m_gm.visible = player.guanzhiLv > 0;
    m_name.text = CutName(player.name);
    m_mapName.text = stage ? D3Cfg.getStageName(stage) : '';
    this.redraw();
  }

  /** Each second. The last time shown is wiped when it has run out. */
  tick(): void {
    if (this.showsTime) this.redraw();
  }

  private redraw(): void {
    // Read before the repaint: the tick on which the last countdown ends still repaints the rows
    // and clears the time, and the next tick does nothing.
    this.showsTime = frames().hasCd();
    this.list.redraw();
  }

  private draw(frame: CardFrame, row: FrameRow): void {
    // Negative both for a frame held for ever (-1) and for one never owned (0), so neither shows a
    // time.
    const remaining = Number(endOf(frame)) - GameUtils.ServerTime;
    row.m_type.selectedIndex = this.lookOf(frame);
    row.m_icon.url = ResPath.getCardFrameIcon(frame.q_frame_icon);
    row.m_name.text = frame.q_frame_name;
    row.m_desc.text = frame.q_frame_description;
    row.m_time.ubb = remaining > 0 ? ResPath.clockURL + millisecondToTimeStr(remaining) : '';
    onTap(row, () => {
      this.playSound();
      // Must be read before chosenId changes, because selectedId depends on it. A tap on the frame
      // already selected still stores it, so the selection no longer follows the worn one.
      const isSelected = frame.q_id === this.selectedId;
      this.chosenId = frame.q_id;
      if (!isSelected) this.updateInfo();
    });
  }

  private lookOf(frame: CardFrame): number {
    const isSelected = frame.q_id === this.selectedId;
    // Tested before the worn state, so a worn frame whose time has run out looks locked.
    if (!isActive(frame)) return isSelected ? Look.lockedSelected : Look.locked;
    if (frame.q_id === frames().cardFrameId) return isSelected ? Look.wornSelected : Look.worn;
    return isSelected ? Look.selected : Look.owned;
  }
}
