/*
 * Sets the player's own troops against an opponent's before a cross-arena challenge. Filling the
 * dialog starts two independent loads: a request answered by the selector that the troop editor
 * needs, and a lookup of the opponent's record and troops. Both results are cleared first, and
 * editing and fighting are held back until both have come. The own side needs neither: it is drawn
 * from local data on display, and its header again when the arena data changes. The challenge
 * object of the latest fill also marks which opponent a late answer belongs to.
 */
import { CutName } from '../../../core/playerName';
import { commonPicture } from '../../../core/resPath';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { troopIndexs } from '../../../data/nodes/arenas/crossArenaDataNode';
import { hasSpareGod } from '../../../data/troops/fightingGods';
import { SelectGodPageParam } from '../../../data/troops/selectGodPageParam';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import {
  type CrossArenaGodTroop,
  type CrossArenaPlayerInfo,
  CrossArenaPlayerSimple,
  ReqCrossArenaChallengeMsg,
} from '../../../protocol/crossArena';
import { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { askFirst } from '../../common/askFirst';
import { drawSlots } from '../../common/godIcons';
import { OwnTroops, powerWithHallow } from '../../common/ownTroops/ownTroops';
import { drawPlayerHead } from '../../common/players/roleHead';
import { dialog } from '../../framework/dialog';
import { _godShowTips, HeroClick, ownId } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { mustWait } from '../../framework/utils/mustWait';
import { setGodTroop } from '../../framework/utils/rewards';
import { PageArena } from '../../packages/PageArena';
import { drawBadge, NameLength, type Part } from './players';
import { drawNobody, type TroopRow, titleOf } from './troopRows';

const View = layout(PageArena, 'FightTeam', {
  backdrop: 'm_backdrop',
  enemy: 'm_enemy',
  enemyTroops: 'm_enemyTroops',
  self: 'm_self',
  rows: 'm_rows',
  hint: 'm_hint',
  close: 'm_back',
  edit: 'm_edit',
  fight: 'm_fight',
});

const DRAG_DISTANCE = 60;
const Opponent = { player: 1, robot: 2 } as const;

/** The player's three troops against those of an opponent, before the fight. */
export class ArenaFightTeamDialog extends dialog(View) {
  private readonly node = services.data.crossArenaNode;
  private troops!: OwnTroops<TroopRow>;
  /**
   * Besides being the request, this object is the identity of the current fill: getPlayerInfo's
   * callback compares against it.
   */
  private challengeMsg?: ReqCrossArenaChallengeMsg;
  private resZoneFightSelector?: ResZoneFightSelectorMsg;
  private playerInfo?: CrossArenaPlayerInfo;

  override initLogic() {
    const { ui } = this;
    ui.backdrop.url = commonPicture('buzhen_vsdi.png');
    ui.close.title = lang('back');
    ui.edit.title = lang('109032');
    ui.fight.title = lang('atkfight_1');
    ui.hint.text = lang('101037');
    // The handler plays the button sound itself, once it knows that the click isn't part of a
    // drag.
    this.clickSilently(ui.edit, () => this.editTeamClick(0));
    this.click(ui.fight, this.fightClick);
    ui.enemyTroops.rows<CrossArenaGodTroop>((troop, row, index) => this.drawEnemyTroop(troop, row, index));
    this.troops = new OwnTroops(ui.rows, {
      distance: DRAG_DISTANCE,
      leastPlaces: 0,
      troops: () => troopIndexs,
      drawRow(row, troop, position, gods) {
        row.m_title.text = titleOf(position);
        row.m_power.text = String(powerWithHallow(troop, gods, CopyTypeName.troyWar));
      },
      // A filled slot shows the god's tip, an empty one opens the editor at that row.
      onSlot: (position, god) =>
        god ? _godShowTips(god.modelId, ownId(), god.godId) : this.editTeamClick(position),
    });
    this.listen(services.data.onChangeCrossArena, this.drawOwnRecord);
  }

  override onDisplay() {
    this.drawOwnRecord();
    this.troops.draw();
  }

  private drawOwnRecord() {
    this.updatePlayerInfo(this.ui.self, this.ownRecord());
  }

  override fill(playerId: bigint) {
    // A missing or non-numeric value becomes 0, which means a robot. With others = 12 the type is
    // 1 and serverId 12; with others undefined, Number gives NaN, so serverId is 0 and the type 2.
    const serverId = Number(this.dataVO?.others) || 0;
    const type = serverId ? Opponent.player : Opponent.robot;
    const challenge = new ReqCrossArenaChallengeMsg({ type, playerId, serverId });
    this.challengeMsg = challenge;
    // Without this reset the data of the previous opponent would let the player edit or fight
    // before the new answers are in.
    this.resZoneFightSelector = this.playerInfo = undefined;
    this.ui.enemy.visible = false;
    this.ui.enemyTroops.items = [];
    this.request(challenge, ResZoneFightSelectorMsg, selector => {
      // An answer for another zone is ignored, so both buttons go on waiting.
      if (selector.zoneModelId === CopyTypeName.troyWar) this.resZoneFightSelector = selector;
    });
    this.node.getPlayerInfo(playerId, serverId, opponent => {
      // A later fill has put its own object in challengeMsg, so an answer about an earlier
      // opponent ends here and can't overwrite the current one.
      if (this.isDispose || this.challengeMsg !== challenge) return;
      // Must be set before the troop rows get their items, because drawEnemyTroop reads the
      // owner's id from it.
      this.playerInfo = opponent;
      this.ui.enemy.visible = true;
      this.updatePlayerInfo(this.ui.enemy, opponent.playerInfo);
      this.ui.enemyTroops.items = opponent.troops;
    });
  }

  /**
   * Puts the local character data into the protocol's record, so that updatePlayerInfo can draw
   * both headers in the same way. Several fields change their names on the way, such as guanzhiLv
   * to truncheonLv, and the grade and hourly force come from the arena node instead.
   */
  private ownRecord(): CrossArenaPlayerSimple {
    const { name, level, vipLv, titleId, vipShowState, avatar, avatarFrame, guanzhiLv, badgeQid, guildName } =
      services.data.CharactorInfo;
    return new CrossArenaPlayerSimple({
      ...{
        name,
        level,
        vipLv,
        titleId,
        vipShowState,
        avatarId: avatar,
        avFrameId: avatarFrame,
        truncheonLv: guanzhiLv,
      },
      ...{ grade: this.node.mGrade, perFore: this.node.perForce },
      ...{ guildBadgeId: badgeQid, guilName: guildName },
    });
  }

  private updatePlayerInfo(header: Part<'SideHead'>, player: CrossArenaPlayerSimple) {
    drawPlayerHead(header.m_head, player);
    drawBadge(header.m_badge, player.grade, player.perFore);
    header.m_name.text = CutName(player.name, false, NameLength.short);
    setIconItem3(header.m_force, this.node.sForcesItem.icon, lang('perHour', player.perFore));
    setGMIcon(header.m_office, player.truncheonLv);
    setGuildItem(header.m_guild, CutName(player.guilName, false, NameLength.short), player.guildBadgeId);
  }

  /**
   * A hidden troop keeps its title, but its power is left blank and each of its slots is drawn as
   * nobody, even where the message names a god.
   */
  private drawEnemyTroop({ gods, hide, fightPower }: CrossArenaGodTroop, row: TroopRow, position: number) {
    const owner = this.playerInfo?.playerInfo.playerId;
    row.m_title.text = titleOf(position);
    row.m_power.text = hide ? '' : String(fightPower);
    row.m_hidden.visible = !!hide;
    // The array is copied because the message's own list is used again later, when editTeamClick
    // passes the opponent's troops to the editor.
    drawSlots(row.m_gods, setGodTroop([...gods]), ({ m_icon: icon }, god) => {
      if (!god || hide) drawNobody(icon, !!hide);
      else
        godItemUI(icon, {
          modelId: god.modelId,
          ownerId: owner,
          click: HeroClick.none,
          level: god.level,
          starCnt: god.star,
          reincarnateLv: god.reincarnateLv,
        });
    });
  }

  /**
   * Opens the formation editor at the given troop position; the edit button passes 0, an empty
   * slot its own row.
   */
  private editTeamClick(position: number) {
    const { resZoneFightSelector: selector, challengeMsg, playerInfo: opponent } = this;
    if (this.troops.isDragged) return;
    this.playBtnSound();
    if (!selector || !challengeMsg || !opponent) {
      mustWait(true);
      return;
    }
    const troops = WarTeamMsg.Instance;
    const { playerId, serverId } = opponent.playerInfo;
    // Only a Map is taken as an edited formation, any other answer is dropped. The page closes in
    // the callback of the edit request, not when the request is sent.
    const save = (answer: unknown) => {
      if (answer instanceof Map)
        troops.ReqEditGodTroopGroup(troops.editsOf(answer), () => troops.closeFormation());
    };
    const page = SelectGodPageParam.buildCrossArenaTeam(opponent.troops, playerId, serverId);
    // Object.assign writes into the selector kept in the field, so each opening overwrites the
    // index of the one before: a click in row 2 leaves index 2 until the next click replaces it.
    troops.OpenSelectGodPage(
      Object.assign(selector, { index: position }),
      challengeMsg,
      save,
      OpeningType.fight,
      page,
    );
  }

  private fightClick() {
    // Both loads must have arrived, the same condition that editTeamClick checks.
    if (mustWait(!this.resZoneFightSelector || !this.playerInfo)) return;
    // One troop that isn't full is enough to make this true. The question is passed on only if
    // there is also a spare god to fill the gap; otherwise askFirst gets false in its place.
    const isShort = !troopIndexs.every(troop => WarTeamMsg.Instance.isFightTeamFull(troop));
    askFirst(isShort && hasSpareGod(troopIndexs) && lang('109019'), () => this.node.ReqEnterSglZone());
  }
}
