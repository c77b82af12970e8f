/*
 * Lists the modes that are open or will open soon, and leads a tap on a row into its mode. News
 * about the dungeon, the voyage or red points redraws the whole list, while a countdown each
 * second rewrites only the time in the dungeon's row, which is remembered when it is drawn. The
 * dungeon is entered on a path of its own: its info is awaited, then the scene is requested or the
 * troop's window opened, and both end in the same check that the page is still there.
 */
import { closeAll } from '../../../core/dialogs';
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { whenTold } from '../../../core/whenTold';
import { q_adventures } from '../../../data/config/entranceTables';
import { funcHasOpen, getFuncName, q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import type { Row } from '../../../data/config/table';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { millisecondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { View as ViewOf } from '../../../platform/kit/package';
import { ResDungeonInfoMsg } from '../../../protocol/dungeon';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { setGListDrag } from '../../framework/utils/listDrag';
import { onAddListFit } from '../../framework/utils/placing';
import { PageAdventure } from '../../packages/PageAdventure';
import { AdvUtils } from './advUtils';
import { DgaFightCtrl } from './dungeon/dgaFightCtrl';
import { DgaUtils } from './dungeon/dgaUtils';

type Mode = Row<typeof q_adventures>;
type ModeRow = ViewOf<(typeof PageAdventure)['components']['AdventureItem']>;

const View = layout(PageAdventure, 'AdventureMain', { modes: 'm_items' });

const DUNGEON = 1602;
const GUIDE_CODES: Readonly<Record<number, number | undefined>> = {
  1601: 200006,
  1602: 200007,
  1603: 200020,
};
const OTHER_MODE_CODE = 2000201;
/** A mode is listed so many levels before it opens. */
const LEVELS_AHEAD = 10;
/** A server that still says 0 is asked again only after this time. */
const ASKING_PAUSE = 10_000;

/** The ways into the adventure, the dungeon and their kin. */
export class AdventureMain extends page(View) {
  private readonly dungeon = services.data.DgaData;
  private dungeonRow: ModeRow | undefined;
  private nextAsking = 0;

  override initLogic() {
    this.ui.modes.rows<Mode>((mode, row) => this.drawMode(mode, row));
    onAddListFit(this.View!, this.ui.modes, -20);
    this.listen(ResDungeonInfoMsg, this._setAdvInfo);
    this.listen(SailRobModel.MSG_UPDATE_REDPOINT, this._setAdvInfo);
    this.listen(services.data.onRPDataChange, this._setAdvInfo);
    this.every(SECOND, this.countDown);
  }

  override onDisplay() {
    this.dungeon.reqDgaInfo();
    // The list is drawn at once from what is already known; the answer to the request draws it
    // again.
    this._setAdvInfo();
  }

  private _setAdvInfo() {
    const { FuncOpenData: functions, CharactorInfo: player } = services.data;
    // For a player of level 25 a closed mode that needs level 35 is listed, and one that needs 36
    // is not. While the shield is on, the modes it names are left out even if they are open.
    const isListed = ({ q_openid: id }: Mode) =>
      !(functions.isZRShield && functions.zandroShieldIds.includes(id)) &&
      (functions.funcHasOpen(id) || levelOf(id) - player.level <= LEVELS_AHEAD);
    this.ui.modes.items = q_adventures.values().filter(isListed);
    setGListDrag(this.ui.modes);
  }

  private drawMode({ q_openid: id, q_bg }: Mode, row: ModeRow) {
    const isOpen = funcHasOpen(id);
    const level = rich(`[color=${GlobalConst.DEEP_RED}]${levelOf(id)}[/color]`);
    const info = id === DUNGEON ? this.dungeon.dgaInfo : undefined;
    row.m_bg.url = `${ResPath.advUrl}${q_bg}${ResPath.FileType[1]}`;
    row.m_title.text = getFuncName(id);
    row.m_redPoint.visible = services.data.RPData.hasRP(id);
    row.m_c1.selectedIndex = Number(!isOpen);
    row.m_lock.m_n2.html = isOpen ? '' : UBB2HTML(lang('funcopen_3', level));
    // A mode that is listed ahead of its time can be seen but not tapped.
    row.touchable = isOpen;
    this.click(row, () => this._onItem(id));
    for (const part of [row.m_time, row.m_timeBg, row.m_cond, row.m_stageBg]) part.visible = !!info;
    if (info) {
      row.m_cond.text = DgaUtils.getDgaTitle(info.chapterId);
      // A row can be drawn again for another mode. The branch below then forgets it, or the
      // countdown would write the dungeon's time into the wrong row.
      this.dungeonRow = row;
      this.drawTime();
    } else if (this.dungeonRow === row) this.dungeonRow = undefined;
  }

  private countDown() {
    const { dgaInfo, secondsLeft } = this.dungeon;
    // The time is drawn before the check, so that the row reaches zero even when no request
    // follows.
    this.drawTime();
    if (!dgaInfo || secondsLeft > 0 || clock.now < this.nextAsking) return;
    this.nextAsking = clock.now + ASKING_PAUSE;
    this.dungeon.reqDgaInfo();
  }

  private drawTime() {
    const { dgaInfo, secondsLeft } = this.dungeon;
    // Rounds up to whole seconds and stops at zero: 1.2 seconds left count as 2, and -3 as 0.
    // BigInt throws on a fraction, so the rounding has to come first.
    if (dgaInfo) dgaInfo.remainTime = BigInt(Math.max(Math.ceil(secondsLeft), 0) * SECOND);
    const time = millisecondToTimeStr(dgaInfo?.remainTime ?? 0);
    if (this.dungeonRow) this.dungeonRow.m_time.html = `${ResPath.clockHTMLURL}${time}`;
  }

  private _onItem(id: number) {
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_CODES[id] ?? OTHER_MODE_CODE);
    if (id === DUNGEON) this._openDga();
    else link_Click(`panel_${id}`);
  }

  private _openDga() {
    // Who has left meanwhile isn't pulled in by a late answer.
    const enter = () => this.hasParent && this._enterDgaScene();
    // A tap can come before the server has told of the dungeon, so the choice is put off until the
    // info is there.
    whenTold(ResDungeonInfoMsg, () => {
      const info = this.dungeon.dgaInfo;
      // A value of 1 goes straight to the scene. Otherwise the troop's window opens first and
      // calls the same enter when it is done.
      if (info?.troopEdit === 1) this.dungeon.reqDgaScene(info.chapterId, enter);
      else if (info) AdvUtils.openTeamDlg(this, enter);
    });
  }

  private _enterDgaScene() {
    // Open dialogs are closed before the dungeon takes over the screen.
    closeAll();
    DgaFightCtrl.Instace.open();
  }
}

/**
 * An unknown function needs an infinite level, so it never counts as opening soon and is listed
 * only if it is open already.
 */
const levelOf = (functionId: number) => q_funcopen.get(functionId)?.q_needlv ?? Number.POSITIVE_INFINITY;
