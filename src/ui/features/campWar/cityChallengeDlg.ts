/*
 * Shows one city in one of three forms: loading until its details have come, places where troops
 * can be stationed, or the two sides of an attack. `fill` sets the city and asks the server about
 * it; messages from the model lead back to `_setCommon`, which redraws what the forms share and
 * picks the form. For an attack, lots may be drawn among the defenders for show, and `meet` then
 * settles the `enemy` that `_onFight` names to the server. A guard goes before the lots.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { playSound, SoundType } from '../../../core/soundType';
import { CampSetting } from '../../../data/config/campWar/campArenaProtoMgr';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { CampArenaModel as Model } from '../../../data/nodes/campWar/campArenaModel';
import type { CampCity } from '../../../data/nodes/campWar/campRecords';
import { CampUtil, campPicture } from '../../../data/nodes/campWar/campUtil';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { getTimeUnit, TimeUnit } from '../../../framework/utils/times';
import type { Component } from '../../../platform/kit/component';
import type { CrossSvsGodTroop, CrossSvsPlayerInfo } from '../../../protocol/campWar';
import { ResBreakFightFlgMsg } from '../../../protocol/zoneFight';
import { drawPlayerHead } from '../../common/players/roleHead';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil, godItemUIProcess } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { mustWait } from '../../framework/utils/mustWait';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { CampRendomEffect } from './campRendomEffect';
import * as parts from './parts';
import { type CampPart, drawGods, drawWithdrawal, isOwnTroop, war } from './parts';
import { myFighter, WITH_COMPARISON } from './players';

const View = layout(PagePowerWar, 'CityChallengeDlg', {
  frame: 'm_bg',
  scene: 'm_bg1',
  form: 'm_type',
  campIcon: 'm_icon',
  server: 'm_server',
  description: 'm_desc',
  troopCount: 'm_teamNum',
  profitLabel: 'm_profitName',
  profitIcon: 'm_profitIcon',
  profit: 'm_profitNum',
  profitIcon2: 'm_profitIcon2',
  profit2: 'm_profitNum2',
  buffLabel: 'm_profitName2',
  buffIcon: 'm_buffIcon',
  buff: 'm_buffText',
  placesLabel: 'm_defenceTeam',
  places: 'm_points',
  nextReward: 'm_rewardTips',
  saying: 'm_word',
  troops: 'm_campTeams',
  attack: 'm_fightInfo',
});

/**
 * These are page indexes of `m_type` in the layout, so they have to follow the order of its pages.
 */
const Form = { loading: 0, stationing: 1, attack: 2 } as const;
const ZONE = CopyTypeName.copyCampArena;

/** A city: who guards it and what it brings. Here the player stations a troop, or attacks. */
export class CampCityChallengeDlg extends dialog(View) {
  /**
   * Each tick of a draw just shows the next face, while its end settles the enemy through `meet`.
   * Both callbacks read `m_camp` when they run, so they follow the city that is open then.
   */
  private readonly m_effect = new CampRendomEffect(
    () => this._renderEnemy(),
    () => this.meet(this.m_camp.challegeTroop),
  );
  /**
   * Messages are matched to this by identity, so it has to be the model's own record and not a
   * copy.
   */
  private m_camp!: CampCity;
  /** Nothing for a free place. */
  private m_defTeams: readonly (CrossSvsGodTroop | undefined)[] = [];
  private m_troopIndex = 0;
  /**
   * The troop that a fight would be against. Faces that pass by during a draw are shown without
   * being stored here.
   */
  private enemy: CrossSvsGodTroop | undefined;

  override initLogic() {
    const { ui } = this;
    const { attack } = ui;
    ui.scene.url = `${ResPath.UIPath}slz_bg2${ResPath.FileType[1]}`;
    ui.profitLabel.text = lang('115008');
    ui.buffLabel.text = lang('115054');
    ui.placesLabel.text = lang('115009');
    ui.saying.text = lang('115011');
    ui.places.itemRenderer = (index, place) => {
      // With two troops stationed and four places, indexes 0 and 1 get page 0, and 2 and 3 get
      // page 1.
      place.m_state.selectedIndex = Number(index >= this.m_camp.encampCount);
    };
    ui.troops.itemProvider = index =>
      this.m_defTeams[index] ? 'PagePowerWar/StationRow' : 'PagePowerWar/FreePlace';
    ui.troops.itemRenderer = (index, row) => {
      const troop = this.m_defTeams[index];
      row.name = `place${index}`;
      if (troop) this._renderTeam(troop, row);
      else this.drawFreePlace(row as Component as CampPart<'FreePlace'>);
    };

    attack.m_vsdi.url = `${ResPath.CommonUIPath}buzhen_vsdi.png`;
    attack.m_recovery.title = lang('115015');
    attack.m_adjust.title = lang('115016');
    attack.m_fight.title = lang('atkfight_1');
    attack.m_swich.m_n3.text = lang('107030');
    this.click(attack.m_recovery, () => openDialog(Type.CampGodReliveDlg));
    this.click(attack.m_adjust, () => arrange(TroopIndex.campAttack, () => this._setCommon()));
    this.offers(attack.m_fight, () => ({ whyNot: parts.whyNoWar(), does: () => this._onFight() }));
    // The tick is not turned here. It is redrawn when the answer arrives, so it shows the setting
    // that the data holds.
    this.click(attack.m_swich, () => services.data.arenaSeasonNode.ReqBreakFightFlg(ZONE));

    this.listen(Model.MSG_UPDATE_NODE, this._onUpdateNode);
    // The message serves as a sign that something has changed in the city; the details are asked
    // for anew.
    this.listen(Model.MSG_UPDATE_TROOP_CHANGE, (_node: unknown, city: CampCity) => {
      if (city === this.m_camp) war().reqCampNodeInfo(city.id);
    });
    for (const event of [
      Model.MSG_ENCAMP_TEAM,
      Model.MSG_DECAMP_TEAM,
      Model.MSG_SET_PASS_RATIO,
      Model.MSG_ATK_TEAM_HP_CHANGE,
      Model.MSG_RELIFE_GOD,
      Model.MSG_RECOVER_GOD,
    ])
      this.listen(event, this._setCommon);
    // The power of the player's troop has that of its hallow.
    this.listen(services.data.HallowsNode.updateNotify, this._setCommon);
    this.listen(Model.MSG_UPDATE_REWARD_CD, this._updateRewardTime);
    this.listen(ResBreakFightFlgMsg, this.setSwichFlag);
    this.every(1000, this._onLoop);
  }

  override fill([city]: readonly [CampCity]) {
    this.m_camp = city;
    // Who was there at the last opening may have gone since.
    city.updateTime = 0;
    // Forgotten so that the first troop met in this city counts as a new one, and so that a fight
    // cannot name a troop of the city opened before.
    this.enemy = undefined;
    // As `updateTime` is zero by now, this draws the shared part and the loading form. The
    // requests below bring the rest.
    this._setCommon();
    this.setSwichFlag();
    war().reqGetAttackCnt();
    war().reqCampNodeInfo(city.id);
  }

  /**
   * Without this the timers would go on drawing faces after the dialog is gone. A running draw
   * still ends through `meet`; if there is none, `stop` reports nothing.
   */
  override onRemove() {
    this.m_effect.stop();
  }

  private _onUpdateNode(_node: unknown, city: CampCity) {
    if (city === this.m_camp) this._setCommon();
  }

  /**
   * Runs at opening, on many messages and after a troop is saved, so it must bear being called
   * again at any moment, even in the middle of a draw. If the camp is not known yet, it leaves the
   * screen as it is.
   */
  private _setCommon() {
    const { ui, m_camp: city } = this;
    const camp = war().getCampInfo(city.camp);
    if (!camp) return;
    const { row } = city;
    const minutes = Math.floor(parts.rewardInterval(city) / 60);
    const profits = [
      [row.q_defprofit1, ui.profitIcon, ui.profit],
      [row.q_defprofit2, ui.profitIcon2, ui.profit2],
    ] as const;
    this.title = parts.cityName(city, ' ');
    ui.campIcon.url = ResPath.getCampIcon(city.camp);
    ui.server.text = camp.serverName;
    for (const [reward, icon, amount] of profits) {
      icon.url = CampUtil.getCityRewardIcon(reward);
      // The second number of the reward is its amount. For 500 in an interval of 600 seconds this
      // reads 500/10 and the unit; an interval of 90 seconds is rounded down to 1. No reward
      // leaves the text blank.
      amount.text = reward ? `${GetNumArray(reward)[1]}/${minutes}${getTimeUnit(TimeUnit.minute)}` : '';
    }
    ui.troopCount.text = parts.troopsIn(city);
    // A home has no fixed number of places, so neither the marks nor their label are shown for it.
    ui.places.numItems = city.isHeart ? 0 : row.q_teamnum;
    ui.placesLabel.visible = !city.isHeart;
    ui.description.text = row.q_citydesc && lang(row.q_citydesc);
    this._updateRewardTime();
    this._setBuffInfo();

    const isDefended = city.encampCount > 0 || war().hasGuard(city.id);
    // The order counts: before the details have come, nobody can tell who is inside. Then a
    // foreign city with a troop or a guard is attacked, while an own city, or a foreign one that
    // stands empty, is offered for stationing.
    if (!city.updateTime) ui.form.selectedIndex = Form.loading;
    else if (city.camp !== war().getMyCampId() && isDefended) this._setChallengeCamp();
    else this._setToCamp();
  }

  private _updateRewardTime() {
    const { m_camp: city } = this;
    this.ui.nextReward.ubb = city.isSetPassRatio ? lang('115041', parts.timeToReward(city)) : lang('115067');
  }

  private _setBuffInfo() {
    const { ui } = this;
    const { q_isheart: kind, q_buffdesc } = this.m_camp.row;
    // The setting is a list of pairs such as "1,a;2,b", from the kind of city to its icon. For
    // kind 2 the pair "2,b" is found and gives b. The kind is compared as text because the split
    // yields strings. Without a setting or a fitting pair there is no icon, and label and text go
    // as well.
    const pairs = (CampUtil.getMainCfg(CampSetting.buffIcons)?.q_param ?? '').split(';');
    const icon = pairs.map(pair => pair.split(',')).find(([of]) => of === `${kind}`)?.[1];
    ui.buffLabel.visible = !!icon;
    ui.buffIcon.url = icon ? campPicture(icon) : '';
    ui.buff.text = icon ? lang(q_buffdesc) : '';
  }

  // stationing

  private _setToCamp() {
    const { encampTeams, isHeart, row } = this.m_camp;
    // A home offers one place more than it has troops, so three troops make four rows. Elsewhere
    // there are as many rows as places, or more if more troops are there: four troops on three
    // places still get four rows.
    const places = isHeart ? encampTeams.length + 1 : Math.max(row.q_teamnum, encampTeams.length);
    // Past the last troop `at` gives undefined, and that is what marks a place as free.
    this.m_defTeams = Array.from({ length: places }, (_, place) => encampTeams.at(place));
    this.ui.form.selectedIndex = Form.stationing;
    // Comes after `m_defTeams` is filled, since the list picks the kind of each row and draws it
    // from there.
    this.ui.troops.numItems = places;
  }

  private _renderTeam(troop: CrossSvsGodTroop, row: CampPart<'StationRow'>) {
    drawOwner(row, troop.playerInfo, troop.fightPower);
    // The first text is for a troop whose gods have all fallen. A troop without gods would get it
    // too, since `every` is true for an empty list.
    row.m_stationing.text = lang(troop.gods.every(({ hp }) => hp <= 0) ? '115018' : '115014');
    row.m_statusName.text = lang('115039');
    row.m_statusName.visible = row.m_statusBg.visible = troop.id === this.m_camp.masterTroopId;
    drawGods(row.m_gods, troop);
    drawWithdrawal(row, troop, isOwnTroop(troop));
    this.click(row.m_button, () => war().reqDecampTeam(this.m_camp.id, troop.id));
  }

  private drawFreePlace(row: CampPart<'FreePlace'>) {
    godItemUInil(row.m_editor);
    itemUIMask(row.m_editor, Overlay.emptyHero);
    row.m_editorTxt.text = lang('115019');
    this.offers(row, () => ({ whyNot: parts.whyNotStation(), does: () => this._onEditor() }));
  }

  private _onEditor() {
    // Taken before the formation page opens, so that the troop goes to the city it was chosen for,
    // even if the dialog shows another one when it is saved.
    const { id } = this.m_camp;
    arrange(TroopIndex.campGarrison, () => war().reqEncampTeam(id));
  }

  /**
   * Redraws just the part of a row that depends on time, and just in the form that has such rows.
   * A place may have no row at the moment, or no troop.
   */
  private _onLoop() {
    if (this.ui.form.selectedIndex !== Form.stationing) return;
    for (const [index, troop] of this.m_defTeams.entries()) {
      const row = this.ui.troops.rowOf(index);
      if (row && troop) drawWithdrawal(row, troop, isOwnTroop(troop));
    }
  }

  // attacking

  private _setChallengeCamp() {
    const { m_camp: city } = this;
    // If a guard is reported but the list of guards is still empty, the city is treated like one
    // with ordinary troops.
    const guard = war().hasGuard(city.id) ? city.guardTroops.at(0) : undefined;
    // Read before the flag is cleared below.
    const isDrawn = city.effect === 1;
    this.ui.form.selectedIndex = Form.attack;
    this.drawSelf();
    if (guard) {
      // He may have come while lots were drawn among the others.
      this.m_effect.stop();
      // Has to follow `stop`, which ends a running draw by calling `meet` and would otherwise put
      // the drawn troop in his place.
      this.enemy = guard;
      this._setEnemyInfo(guard);
      return;
    }
    // Used up here, so that the next redraw does not start the lots again. The branch for a guard
    // returns earlier and leaves the flag as it was.
    city.effect = 0;
    // A single troop needs no lots and is met at once. A redraw without a new draw leaves running
    // lots alone, as `meet` would give away their result too early.
    if (isDrawn && city.encampTeams.length > 1) {
      playSound(SoundType.CAMP_RANDOM);
      this.m_troopIndex = 0;
      // Shows the first face at once instead of waiting for the first tick.
      this._renderEnemy();
      this.m_effect.play();
    } else if (!this.m_effect.m_isPlaying) this.meet(city.challegeTroop);
  }

  private _renderEnemy() {
    const troops = this.m_camp.encampTeams;
    // The index keeps growing and is wrapped here: three troops come as 0, 1, 2, 0. If the troops
    // have all left by now, the remainder is NaN, the lookup gives undefined, and the last face
    // stays.
    this._setEnemyInfo(troops[this.m_troopIndex++ % troops.length]);
  }

  private meet(troop: CrossSvsGodTroop | undefined) {
    // Compared by id and before `enemy` is replaced, so a fresh record of the same troop is
    // redrawn without playing the animation again.
    if (troop?.id !== this.enemy?.id) this.ui.attack.m_vs.play();
    this.enemy = troop;
    this._setEnemyInfo(troop);
  }

  private _setEnemyInfo(troop: CrossSvsGodTroop | undefined) {
    // With no troop to show, the side keeps what it showed last.
    if (!troop) return;
    const { m_enemyInfo: side } = this.ui.attack;
    const { playerId } = troop.playerInfo;
    drawOwner(side, troop.playerInfo, troop.fightPower);
    drawPlayerHead(side.m_head, troop.playerInfo);
    side.m_stationing.text = lang('115014');
    drawGods(side.m_gods, troop);
    this.click(side.m_head, () => {
      // Looked up at the tap and not when drawing, so it goes by the camp that holds the city
      // then.
      const serverId = war().getCampInfo(this.m_camp.camp)?.serverId;
      if (playerId) CheckPlayer(playerId, WITH_COMPARISON, { record: troop, serverId, showBtn: false });
    });
  }

  private drawSelf() {
    const { m_selfInfo: side } = this.ui.attack;
    const godIds = WarTeamMsg.Instance.getWarTeam(TroopIndex.campAttack);
    const me = myFighter();
    drawOwner(side, me, _getMyPower(godIds));
    drawPlayerHead(side.m_head, me);
    side.m_gods.itemRenderer = (slot, icon) => {
      // A slot without a known god is drawn empty and without its bar of health.
      const god = GodDataCtrl.Instance.getGodPicByGodId(godIds[slot]);
      if (god) {
        godItemUI(icon, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
        parts.drawHealth(icon, war().getAtkTeamHpInfo(god.godId));
      } else {
        godItemUInil(icon);
        godItemUIProcess(icon, false);
      }
    };
    side.m_gods.numItems = godIds.length;
  }

  private setSwichFlag() {
    this.ui.attack.m_swich.m_tick.visible = services.data.arenaSeasonNode.GetFightSkipFlg(ZONE) === 1;
  }

  private _onFight() {
    // `stop` calls `meet` before it returns, so a tap during the draw already finds the drawn
    // troop in `enemy` below.
    this.m_effect.stop();
    if (!this.enemy) {
      mustWait(true);
      return;
    }
    // Looks for at least one filled slot. With none the player is sent to choose gods; saving them
    // redraws the dialog but does not start the fight, which takes another tap.
    if (!WarTeamMsg.Instance.getWarTeam(TroopIndex.campAttack).some(Boolean)) {
      arrange(TroopIndex.campAttack, () => this._setCommon());
      return;
    }
    war().reqEnterFight(this.m_camp, this.enemy.id);
  }
}

/** Lets the player choose a troop's gods, and acts when they are saved. */
function arrange(troopIndex: number, onSaved: () => void): void {
  const save = (_zone: number, saved: number) => {
    // When `saved` is 0, nothing is done and the page is not closed from here.
    if (!saved) return;
    onSaved();
    WarTeamMsg.Instance.closeFormation();
  };
  WarTeamMsg.Instance.OpenSelectGodPage({ zoneModelId: ZONE, troopIndex }, null, save, OpeningType.save);
}

/**
 * Serves both sides of an attack and the rows of stationed troops. The power of a record is a
 * bigint and the sum for the player is a number, which the text takes alike.
 */
function drawOwner(
  view: CampPart<'Side' | 'StationRow'>,
  owner: CrossSvsPlayerInfo,
  power: bigint | number,
): void {
  setGMIcon(view.m_gz, owner.truncheonLv, owner.officeMarkCnt);
  view.m_title.text = CutName(owner.playerName);
  view.m_power.m_Power.text = `${power}`;
}

/**
 * Adds the power of the gods to that of the hallow, which is the starting value: a hallow of 50
 * and gods of 100 and 200 make 350. An id without a known god becomes an empty list in `flatMap`
 * and drops out; without a hallow the sum starts at 0.
 */
function _getMyPower(godIds: readonly bigint[]): number {
  const { HallowsNode } = services.data;
  const hallow = HallowsNode.GetTroopHolyId(TroopIndex.campAttack);
  return godIds
    .flatMap(id => GodDataCtrl.Instance.getGodPicByGodId(id) ?? [])
    .reduce(
      (sum, god) => sum + CopyAllProtoManager.Instance.getFightPower(ZONE, god),
      hallow ? HallowsNode.getHolyPower(hallow) : 0,
    );
}
