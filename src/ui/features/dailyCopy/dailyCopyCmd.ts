/*
 * Shows the list of daily copies, with a lock, the entries left and a red point on each row, and
 * leads from a row into its copy. On display it asks the node for the copies' data and reopens the
 * dialog from which the last fight began. A refresh does not build the list at once but after a
 * short delay; buildList then picks the zones near the player's level, and the list calls draw for
 * its rows. A loop on each frame keeps the two scroll arrows in step.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { ZoneType } from '../../../data/config/copies/dailyCopies';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { playerLevel } from '../../../data/nodes/player/playerLevel';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { ofPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { DialogWindowVO } from '../../framework/dialogVo';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { setGListDrag } from '../../framework/utils/listDrag';
import { _buyCntClickHandler } from '../../framework/utils/openings';
import { PageDailyCopy } from '../../packages/PageDailyCopy';
import type { Zone } from './index';
import { type CopyView, showEntriesLeft } from './parts';

const View = layout(PageDailyCopy, 'NewMain', { list: 'm_n0', up: 'm_n1', down: 'm_n2', bosses: 'm_bosses' });

/**
 * Waited after the last refresh before the list is built.
 */
const LIST_DELAY = 100;
/** Copies that open later than so many levels from now are not listed. */
const LEVELS_AHEAD = 10;
const DESCRIPTION = { margin: 77, leastWidth: 208 };
const GUIDE_FIGHT = 100013;
const STATUES_LINK = 'panel_1715';

/** The list of the daily copies. */
export class DailyCopyCmd extends page(View) {
  /** The copy's dialog from which a fight has begun: the player comes back to it. */
  static lastOpenDailyCopy: DialogWindowVO | null = null;

  /**
   * The zones now listed. The renderer finds its zone here by the row's index, so the order must
   * match the list's.
   */
  private _protos: readonly Zone[] = [];

  override initLogic() {
    const { list, up, down } = this.ui;
    this.ui.bosses.title = langList('MenuPageBoss')[0];
    this.click(this.ui.bosses, services.windows.openWorldBosses);
    list.scrollsToTapped = false;
    list.itemRenderer = (index, row) => this.draw(this._protos[index], row);
    this.click(up, () => list.scrollTo(0, { animated: true }));
    this.click(down, () => list.scrollTo(list.numItems - 1, { animated: true }));
  }

  override onDisplay() {
    // The arrows depend on the scroll position, which changes without a refresh, so they are set
    // again on every frame.
    clock.frameLoop(1, this, this.showArrows);
    const last = DailyCopyCmd.lastOpenDailyCopy;
    // Cleared before the dialog is opened, so one fight brings it back once and a later visit to
    // the page does not.
    DailyCopyCmd.lastOpenDailyCopy = null;
    if (last) this.sendUIMsg(UIMsgType.openDialog, last);
    services.data.dailyCopyNode.ReqAllCopyInfos();
    setGListDrag(this.ui.list);
  }

  /**
   * Drops a build still pending and schedules a new one, so several refreshes in quick succession
   * build the list once.
   */
  override refresh() {
    clock.clear(this, this.buildList);
    this.later(LIST_DELAY, this.buildList);
  }

  override onLeave() {
    this.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.OtherCopyDialog);
  }

  private buildList() {
    // At level 30 the copies up to and including level 40 are listed; those above the player's
    // level appear locked.
    const highest = services.data.CharactorInfo.level + LEVELS_AHEAD;
    this._protos = CopyAllProtoManager.Instance.sglzone_cfg_daily.filter(
      zone => zone.q_limit_level <= highest,
    );
    // Set after the zones, because a changed number makes the list render rows, and these read
    // from _protos.
    this.ui.list.numItems = this._protos.length;
  }

  /**
   * At the top posY is 0 and the up arrow hides; at the bottom posY has reached maxY and the down
   * arrow hides. A list that fits without scrolling has maxY 0 and shows neither.
   */
  private showArrows() {
    const { posY, maxY } = this.ui.list.scrollPane;
    this.ui.up.visible = maxY > 0 && posY > 0;
    this.ui.down.visible = maxY > 0 && posY < maxY;
  }

  private draw(zone: Zone, row: CopyView<'CopyItem'>) {
    const { dailyCopyNode: copies, grabStatue } = services.data;
    const { q_zoneid: zoneId } = zone;
    const isUnlocked = playerLevel() >= zone.q_limit_level;
    row.m_lock.selectedPage = isUnlocked ? 'open' : 'locked';
    row.m_n0.url = zone.q_bgUI && ResPath.getDailyCopy(zone.q_bgUI);
    row.m_n5.text = zone.q_zone_name;
    row.m_n9.text = ModeTextProtoManager.Instance.get_q_cfgzone_desc(zone.q_desc_id) ?? '';
    // The backing grows with its text but not below 208: a text 100 wide would give 177 and so
    // gets 208, one 200 wide gets 277.
    row.m_n2.width = Math.max(row.m_n9.textWidth + DESCRIPTION.margin, DESCRIPTION.leastWidth);
    showEntriesLeft(row.m_n7, zone);
    // Narrows the visibility that showEntriesLeft has just set, so it must follow that call.
    // Locked zones and those of another type than dailyCopy lose the counter.
    row.m_n7.visible &&= isUnlocked && zone.q_zonetype === ZoneType.dailyCopy;
    const level = rich(`[color=${GlobalConst.DEEP_RED}]${zone.q_limit_level}[/color]`);
    row.m_lock_2.m_n2.ubb = isUnlocked ? '' : lang('funcopen_3', level);
    // The information on the copy is tested first; until the node has it, the copy does not count
    // as one that can be entered.
    const canEnter =
      !!copies.getFBInfo(zoneId) && copies.getLeftCnt(zoneId) > 0 && copies.isPowerEnough(zoneId);
    // A red point needs an unlocked zone, and then either an entry that can be used now or a sign
    // from grabStatue.
    row.m_n14.visible = isUnlocked && (canEnter || grabStatue.hasRp(zoneId));
    row.m_n8.visible = isUnlocked;
    row.m_n8.title = lang('atkfight_1');
    row.m_n8.name = zone.q_clientFlag;
    this.clickSilently(row.m_n7, () => _buyCntClickHandler(zoneId));
    this.click(row.m_n8, () => enter(zone));
  }
}

// A fight that ends with a change of account leads nobody back.
ofPlayer(DailyCopyCmd);

/**
 * The guide is triggered first, whatever the type of the zone. A zone that is neither a daily copy
 * nor of the statues opens nothing.
 */
function enter(zone: Zone): void {
  tutorial.guide?.triggerGuideByCodeModel(GUIDE_FIGHT);
  if (zone.q_zonetype === ZoneType.dailyCopy)
    openDialog(DialogWindowType.OtherCopyDialog, zone, { isFullScreen: true });
  else if (zone.q_zonetype === ZoneType.statues) link_Click(STATUES_LINK);
}
