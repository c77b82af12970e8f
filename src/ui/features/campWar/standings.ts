import { closeAll } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { CampArenaProtoMgr } from '../../../data/config/campWar/campArenaProtoMgr';
import { RankType } from '../../../data/nodes/campWar/campArenaDataNode';
import { CampArenaModel } from '../../../data/nodes/campWar/campArenaModel';
import type { CampInfo } from '../../../data/nodes/campWar/campRecords';
import { CampUtil } from '../../../data/nodes/campWar/campUtil';
import { H5Console } from '../../../framework/h5Console';
import { lang } from '../../../framework/utils/lang';
import { serverLabel } from '../../../framework/utils/text';
import { tween } from '../../../platform/tween';
import * as wire from '../../../protocol/campWar';
import { drawPlayerHead } from '../../common/players/roleHead';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { type CampPart, war } from './parts';
import { myFighter, WITH_COMPARISON } from './players';

// How the camps and their fighters stand: now, and when the war is over.

const NAME_LENGTH = 6;

function drawStanding(standing: wire.CrossSvsServerRank, row: CampPart<'StandingRow'>, hasWon = false): void {
  const { camp } = standing;
  const isMine = camp === war().getMyCampId();
  row.m_index.selectedIndex = hasWon ? 0 : 1;
  row.m_you.selectedIndex = Number(isMine);
  row.m_rank.text = lang('place', standing.rank);
  row.m_campBg.url = ResPath.getCampBg(camp);
  row.m_icon.url = ResPath.getCampIcon(camp);
  row.m_name.text = isMine ? lang('115073', CampUtil.getCampName(camp)) : CampUtil.getCampName(camp);
  row.m_server.text = serverLabel(standing.serverId);
  row.m_cities.text = `x${standing.cityCount}`;
  row.m_kills.text = `x${standing.killCount}`;
}

function drawFighter(fighter: wire.CrossSvsKillRank, row: CampPart<'FighterRow'>, nameLength = 0): void {
  const { rank, playerInfo: info, serverId } = fighter;
  row.m_you.selectedIndex = Number(info.playerId === myFighter().playerId);
  row.m_rank.text = rank > 0 ? `${rank}` : lang('nomingci');
  row.m_camp.url = ResPath.getCampIcon(fighter.camp);
  row.m_name.text = CutName(info.playerName, false, nameLength);
  row.m_server.text = serverLabel(serverId);
  row.m_score.text = `${fighter.score}`;
  row.m_detail.text = [fighter.defendCitys, fighter.killCount, fighter.bekillCount].join('  /  ');
  drawPlayerHead(row.m_head, info);
  setGMIcon(row.m_gm, info.truncheonLv, info.officeMarkCnt);
  onTap(row.m_head, () =>
    CheckPlayer(info.playerId, WITH_COMPARISON, { record: fighter, serverId, showBtn: false }),
  );
}

const SimpleView = layout(PagePowerWar, 'CampSimpleDlg', {
  frame: 'm_frame',
  periods: 'm_periods',
  camps: 'm_camps',
});

/** The three periods and the three camps. */
export class CampSimpleDlg extends dialog(SimpleView) {
  override initLogic() {
    this.title = lang('115074');
    this.ui.periods.rows<string>((key, row, index) => {
      row.m_word.text = lang(key);
      row.m_word.color = index + 1 === war().getData().period ? '#00FF00' : '#9198a8';
    });
    this.ui.camps.rows<CampInfo>((camp, row) =>
      drawStanding(
        new wire.CrossSvsServerRank({ ...camp, cityCount: camp.nodeNum, killCount: camp.killNum }),
        row,
      ),
    );
    for (const news of [CampArenaModel.MSG_UPDATE_INFO, CampArenaModel.MSG_CAMP_BASEINFO])
      this.listen(news, this.refresh);
  }

  override refresh() {
    const { campInfos } = war().getData();
    this.ui.periods.items = ['115204', '115205', '115206'];
    this.ui.camps.items = campInfos.filter(({ serverId }) => serverId > 0).sort((a, b) => a.rank - b.rank);
  }
}

const SituationView = layout(PagePowerWar, 'CampSituationDlg', {
  frame: 'm_frame',
  leftLabel: 'm_label1',
  rightLabel: 'm_label2',
  fighters: 'm_lineList',
  own: 'm_my',
  tip: 'm_tip',
});

/** The best fighters of the season. */
export class CampSituationDlg extends dialog(SituationView) {
  override initLogic() {
    const { ui } = this;
    const [left, right] = lang('115037').split('|');
    this.title = lang('115036');
    ui.leftLabel.text = left;
    ui.rightLabel.text = `${lang('115061')} · ${right}`;
    this.closesAnywhere(ui.tip);
    ui.fighters.rows<wire.CrossSvsKillRank>((fighter, row) => drawFighter(fighter, row, NAME_LENGTH));
    this.listen(CampArenaModel.MSG_KILL_RANK_CHANGE, this.showRanking);
  }

  override fill() {
    this.ui.fighters.items = [];
    this.ui.own.visible = false;
    war().reqKillRank(RankType.season);
  }

  private showRanking({ rankType, killRank, myRank }: wire.ResCrossSvsKillRankMsg) {
    if (rankType !== RankType.season) {
      H5Console.log('a camp ranking that is not shown', rankType);
      return;
    }
    const { fighters, own } = this.ui;
    const grade = CampArenaProtoMgr.Instance.score_comment(myRank.score)?.q_comment;
    const unplaced = {
      camp: war().getMyCampId(),
      serverId: GameConfig.Server?.serverID,
      playerInfo: myFighter(),
    };
    fighters.items = killRank.toSorted((a, b) => a.rank - b.rank);
    drawFighter(
      myRank.rank > 0 ? myRank : new wire.CrossSvsKillRank({ ...myRank, ...unplaced }),
      own,
      NAME_LENGTH,
    );
    own.m_grade.url = grade ? `${ResPath.sysUrl}sys_pic_${grade.toLowerCase()}.png` : '';
    own.visible = true;
  }
}

const FinalsView = layout(PagePowerWar, 'CampFinalsResult', {
  heading: 'm_title',
  plate: 'm_topBox',
  camps: 'm_camps',
  columns: 'm_n3',
  fighters: 'm_items',
  behind: 'm_backEffectBg',
  inFront: 'm_topEffectBg',
  tip: 'm_tip',
});

const Fade = { delay: 700, ms: 600 } as const;

/** The end of the war. Whatever place the player's camp has, it is celebrated. */
export class CampFinalsResult extends dialog(FinalsView) {
  override readonly renewal = 'goesOn';
  private scene: UI3DScene | undefined;
  private topscene: UI3DScene | undefined;

  override initLogic() {
    const { ui } = this;
    this.closesAnywhere(ui.tip);
    ui.columns.text = lang('115037').split('|')[1];
    ui.camps.rows<wire.CrossSvsServerRank>((camp, row, index) => drawStanding(camp, row, index === 0));
    ui.fighters.rows<wire.CrossSvsKillRank>((fighter, row) => drawFighter(fighter, row));
  }

  override fill({ serverRank, mvpRank }: wire.ResCrossSvsEndPanelInfoMsg) {
    const { ui } = this;
    ui.heading.text = lang('115035', serverRank.find(({ camp }) => camp === war().getMyCampId())?.rank ?? 1);
    ui.camps.items = serverRank;
    ui.fighters.items = mvpRank;
  }

  override onDisplay() {
    this.ui.columns.alpha = 0;
    this.nextFrame(this.celebrate);
  }

  override onRemove() {
    this.scene?.clearEffect();
    this.topscene?.clearEffect();
    closeAll();
  }

  private celebrate() {
    const { behind, inFront, plate, columns } = this.ui;
    const overPlate = () => ({ x: plate.x + plate.width / 2, y: plate.y, z: 0 });
    const fadeIn = () => tween(columns, { alpha: 1 }, Fade.ms, { delay: Fade.delay });
    this.scene ??= new UI3DScene(behind);
    this.topscene ??= new UI3DScene(inFront);
    this.scene.loadEffectAtSprite('UIEffect_VictoryBack_XING', behind, overPlate());
    this.topscene.loadEffectAtSprite('UIEffect_Victory_XING', inFront, overPlate(), undefined, fadeIn);
    playSound(SoundType.VICTORY, true);
  }
}
