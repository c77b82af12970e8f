/*
 * Describes a ship part on its present and next level and offers the upgrade; for the sail it also
 * lists the defending troops, which can be edited and, at full level, dragged. fill stores the
 * part and setData redraws it, ending with stack, which measures the blocks and so must follow the
 * texts and visibilities. Messages about the ship lead back to one of these two, and a rise in
 * level is celebrated only by way of setData alone.
 */
import { playSound, SoundType } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import {
  EShipPartType,
  PartPicture,
  q_voyage_exploretype,
  q_voyage_shiptype,
  SailGoods,
  SailRobProtoMgr,
} from '../../../data/config/voyage/sailRobProtoMgr';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { SailRobUtils } from '../../../data/nodes/voyage/sailRobUtils';
import { ShipPart } from '../../../data/nodes/voyage/shipPart';
import { getCanFightTroop } from '../../../data/troops/fightingGods';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { inGreen, UBB2HTML } from '../../../framework/utils/markup';
import { GetNumArray, LvStr, shortNumberByUnit, spacedLevel } from '../../../framework/utils/text';
import type { DisplayNode } from '../../../platform/node';
import type { ResShipPartMsg } from '../../../protocol/voyage';
import { drawGod } from '../../common/godIcons';
import { OwnTroops } from '../../common/ownTroops/ownTroops';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { drawByMeans } from '../../framework/drawnByMeans';
import { Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { type Part, setItemList } from './shipParts';
import { headRow } from './troopRows';

const View = layout(PageOnePiece, 'PartInfoDlgCom', {
  icon: 'm_n2',
  defence: 'm_n3',
  next: 'm_n4',
  close: 'm_n7',
  name: 'm_n8',
  now: 'm_n9',
  foot: 'm_n13',
});

const tables = SailRobProtoMgr.Instance;
const { HEAD, PADDLE, SAIL } = EShipPartType;
const DRAG_DISTANCE = 55;
const ROW_HEIGHT = 86;
const ROW_GAP = 9;

/** One part of the ship: what it does now and on its next level. The sail also shows the defence. */
export class PartInfoDlg extends dialog(View) {
  private partInfo?: ShipPart;
  /** The one that was shown last. */
  private level?: number;
  private troops!: OwnTroops<Part<'TroopRow'>>;
  private scene?: UI3DScene;

  override initLogic() {
    const { defence, next, foot } = this.ui;
    defence.m_n3.text = lang('115009');
    next.m_n6.title = lang('117013');
    foot.m_n11.title = CrossArenaProtoManager.Instance.Lang109006(0);
    foot.m_n12.title = lang('109032');
    foot.m_n14.text = lang('101037');
    this.troops = new OwnTroops(defence.m_n2, {
      distance: DRAG_DISTANCE,
      // Both are functions, so the list reads the present teams and limits when it asks and not
      // those at creation.
      troops: () => SailRobUtils.mDefTeamIds,
      limits: () => SailRobUtils.teamGodLimit,
      godsOf: getCanFightTroop,
      drawRow: (row, troop, position) => {
        const power = shortNumberByUnit(SailRobUtils.getTeamFightPower(troop));
        headRow(row, lang('115055', position + 1), power);
        onTap(row, () => this.edit(troop));
      },
      drawGod({ m_icon, m_red }, god) {
        drawGod(m_icon, god, Overlay.emptyHero);
        // The red mark shows on a place that has no god.
        m_red.visible = !god;
      },
    });
    // Reads the part at the time of asking, since none is set yet when this runs. Without a part
    // the costs are empty and upgrade does nothing.
    this.offers(next.m_n6, () => ({
      costs: Array.from(this.partInfo?.costParams ?? [], ([id, num]) => ({ id, num })),
      does: () => this.upgrade(),
    }));
    this.click(foot.m_n11, () => this.onHideSelf());
    // Silent because edit plays the sound itself, after it has ruled out a drag.
    this.clickSilently(foot.m_n12, () => this.edit(SailRobUtils.defTeamIds[0]));
    this.listen(SailRobModel.MSG_UPDATE_SHIP_PART, ({ shipPart }: ResShipPartMsg) => {
      // The message serves only to match the type. The redraw uses the part held since fill, and
      // the level kept from the last drawing tells whether it has risen.
      if (shipPart.type === this.partInfo?.type) this.setData(this.partInfo);
    });
    // Also told anew after a lost connection, which may have taken the word of an upgrade with it.
    this.listen(SailRobModel.MSG_UPDATE_SHIP_INFO, () => {
      // Going through fill sets the kept level first, so no celebration follows here.
      if (this.partInfo) this.fill(this.partInfo);
    });
  }

  override onRemove() {
    this.scene?.clearEffect();
  }

  override fill(part: ShipPart) {
    if (!(part instanceof ShipPart)) return;
    this.partInfo = part;
    // Must come before setData, which would otherwise compare with the level of the part shown
    // earlier and might celebrate on opening.
    this.level = part.level;
    this.setData(part);
  }

  private setData(part: ShipPart) {
    const { icon, defence, next, name, now, foot } = this.ui;
    const { type, level, isFullLv } = part;
    const isSail = type === SAIL;
    icon.url = tables.get_part_texture(type, level, PartPicture.icon) ?? '';
    name.text = `${tables.partName(type)} ${LvStr}${level}`;
    now.html = UBB2HTML(describe(part, false));
    next.m_n10.html = UBB2HTML(describe(part, true));
    drawByMeans(next, () => this.drawPrice(part));
    // At full level there is nothing to buy, so costs and button go, and stack ends the block at
    // the well.
    next.m_n5.visible = next.m_n6.visible = !isFullLv;
    defence.visible = isSail;
    if (isSail) this.drawTroops();
    foot.visible = isSail && isFullLv;
    foot.m_n14.visible = SailRobUtils.mDefTeamIds.length > 1;
    // Troops can be dragged only when the foot is shown, which takes a sail at full level, and
    // when there is more than one to reorder.
    this.troops.canDrag = foot.visible && foot.m_n14.visible;
    this.stack(isFullLv);
    // From level 3 to 4 this celebrates. With no level kept, the part is compared with itself and
    // nothing happens. The kept level is updated only afterwards.
    if (level > (this.level ?? level)) this.nextFrame(this.celebrate);
    this.level = level;
  }

  private drawPrice(part: ShipPart) {
    const { next } = this.ui;
    setItemList(part.type, next.m_n5, 'q_upgrade', 24, true);
    // Must run before canLvUp is read, so that the red point shows the latest result.
    part.checkLvUp();
    next.m_redPoint.visible = part.canLvUp;
  }

  /** Puts the blocks one below the other, and fits the sheet round them. */
  private stack(isFullLv: boolean) {
    const { defence, next, now, foot } = this.ui;
    const { m_well: well, m_n10: text, m_n5: costs, m_n6: button, m_redPoint: red } = next;
    // The y for a node under another: with y 100, height 40 and a gap of 10 it gives 150.
    const below = (node: DisplayNode, gap: number) => node.y + node.height + gap;
    defence.y = below(now, 10);
    // A hidden defence block takes no room, so the next level moves up to the description.
    next.y = defence.visible ? below(defence, 56) : below(now, 36);
    // The text's own y serves as the gap beneath it, which makes the margins equal. A text at 12
    // with height 60 gives a well of 84.
    well.height = below(text, text.y);
    costs.y = below(well, 16);
    button.y = below(costs, 14);
    red.y = button.y - 6;
    // Set before the foot is placed, because the foot's position is measured from this height.
    next.height = below(isFullLv ? well : button, 0);
    foot.y = below(next, 10);
    // The foot shares the dialog's coordinates, while the text and button lie inside next, which
    // is why next.y is added in the other branch.
    if (foot.visible) this.growTo(below(foot, 17));
    else this.growTo(next.y + (isFullLv ? below(text, 50) : below(button, 34)));
  }

  private drawTroops() {
    const { defence } = this.ui;
    const { length } = SailRobUtils.mDefTeamIds;
    this.troops.draw();
    // Each row but the last has a gap after it: 3 troops give 95 * 3 - 9 = 276. Without troops the
    // sum is -9, which Math.max raises to 0.
    defence.m_n2.height = Math.max((ROW_HEIGHT + ROW_GAP) * length - ROW_GAP, 0);
    defence.height = defence.m_n2.y + defence.m_n2.height;
  }

  private edit(troop: number) {
    // Letting go of a dragged row must not also open its troop.
    if (this.troops.isDragged) return;
    this.playBtnSound();
    services.data.sailRob.reqEditTroop(troop);
  }

  private upgrade() {
    if (!this.partInfo) return;
    services.data.sailRob.reqUpgradeShipPart(this.partInfo.type);
  }

  private celebrate() {
    const { icon } = this.ui;
    // Made on the first celebration and reused after that, so many openings never need a scene.
    this.scene ??= new UI3DScene(this.View!);
    this.scene.loadEffectWithin('UIEffect_shengwusj', icon, { x: icon.width / 2, y: icon.height / 2 });
    playSound(SoundType.GJUP);
  }
}

/** What a part does on its level or on the next, in bracket markup. */
function describe({ type, level, info }: ShipPart, isNext: boolean): string {
  // An unknown type leaves both descriptions empty instead of failing.
  const { q_desc1 = '', q_desc2 = '' } = q_voyage_shiptype.find(type) ?? {};
  const row = isNext ? tables.get_q_voyage_ship(type, level + 1) : info;
  // No row for the next level means there is none to reach, and a fixed green text says so. No row
  // for the present level leaves the bare description.
  if (!row) return isNext ? inGreen(lang('117030')) : q_desc1;

  // Two values parted by a semicolon: '3;5' gives 3 and 5, while '7' leaves the second empty.
  const [first = '', second = ''] = row.q_param1.split(';');
  // A function, because only for the HEAD is the first value a list of event type ids.
  const eventNames = () => GetNumArray(first).map(id => q_voyage_exploretype.find(id)?.q_type ?? '');
  const amount = (item: number, count: string) =>
    `[img=40,40,0,middle]${itemIconUrl(item)}[/img]${inGreen(type === PADDLE ? lang('eachMinute', count) : count)}`;
  // The HEAD names its event types and the SAIL shows its first value as a count, so '3;5' gives
  // x3 and x5. Other parts show amounts of wood and pearl, with PADDLE worded as a rate per
  // minute.
  const lines =
    type === HEAD || type === SAIL
      ? [
          `${q_desc1} ${inGreen(type === HEAD ? eventNames().join('、') : `x${first}`)}`,
          q_desc2 && `${q_desc2} ${inGreen(`x${second}`)}`,
        ]
      : [q_desc1, `${amount(SailGoods.wood, first)}   ${amount(SailGoods.pearl, second)}`];
  const text = lines.join('\n');
  // The closing green line is taken from the row of the present level, while the values above it
  // come from the next one.
  return isNext ? `${spacedLevel(level + 1)}: ${text}\n${inGreen(info?.q_desc ?? '')}` : text;
}
