import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import type { DamageRow } from '../../../fight/ports';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import type { Component } from '../../../platform/kit/component';
import { type GuildBossDamageBean, ResGuildBossHurtTopsMsg } from '../../../protocol/guildBoss';
import { type PlayerDamageBean, ResDamageRankingWorldBossMsg } from '../../../protocol/worldBoss';
import { drawRoleHead } from '../../common/players/roleHead';
import type { ViewOf } from './fightView';

/** The kind of a small row that stands for the player's own side. */
const OWN_SIDE = 1;
const BAR_WIDTH = 166;
const NAME_LENGTH = 6;

/** Who has done how much damage to a boss that several players fight. */
export class DamageRanking {
  LeftListData: readonly DamageRow[] = [];
  /** The player's own row, which stands below the others. */
  _mInfo: DamageRow | null = null;
  /** The damage that fills a bar. */
  private _maxAttack = 0;

  get hasSmallRows(): boolean {
    return this.LeftListData.some(isSmall);
  }

  /** Anything but the ranking of a world boss or a guild boss empties it. */
  setByMessage(message: unknown): void {
    if (message instanceof ResDamageRankingWorldBossMsg) {
      const rows = sorted(message.rankInfos);
      this.set(rows, rows.find(isMine) ?? ownRow(Number(message.myDmg)));
    } else if (message instanceof ResGuildBossHurtTopsMsg) {
      this.set(sorted(message.tops), message.mine ? rowOf(message.mine) : null);
    } else this.set([], null);
  }

  /** The beans come sorted. Without the player among them he keeps the row that he had. */
  setByList(beans: readonly PlayerDamageBean[]): void {
    const rows = beans.map(rowOf);
    const mine = rows.find(isMine) ?? this._mInfo;
    if (!mine) H5Console.error('神灯BOSS无法获取自己的伤害信息!!!');
    this.set(rows, mine ?? ownRow(0));
  }

  set(rows: readonly DamageRow[], mine: DamageRow | null): void {
    this.LeftListData = rows;
    this._mInfo = mine;
    if (rows.length) this._maxAttack = rows[0].dmg;
  }

  /** Lets a list show the ranking, or only the player's own row. */
  drawInto(list: ViewOf<'FightLeftDownCom'>['m_list'], isOwn: boolean): void {
    const entryAt = (index: number) => (isOwn ? this._mInfo : this.LeftListData[index]);
    list.itemProvider = index => `PageMain/${isSmall(entryAt(index)) ? 'txtItem' : 'playerItem'}`;
    list.itemRenderer = (index, row: Component) => {
      const entry = entryAt(index);
      if (!entry) return;
      if ('kind' in entry) this.drawSmallRow(row as ViewOf<'txtItem'>, entry.kind, entry.dmg);
      else this.drawPlayerRow(row as ViewOf<'playerItem'>, entry.roleInfo, entry.dmg, isOwn);
    };
  }

  private drawSmallRow(row: ViewOf<'txtItem'>, kind: number, damage: number) {
    row.m_NameText.text = kind === OWN_SIDE ? lang('331') : '';
    Object.assign(row.m_progress, { max: 1, value: this.shareOf(damage) });
    row.m_NumText.text = shortNumberByUnit(damage);
  }

  private drawPlayerRow(row: ViewOf<'playerItem'>, role: RoleInfo, damage: number, isOwn: boolean) {
    const { m_n1: head, m_n2: bar, m_n3: office, m_n4: number, m_n5: name } = row;
    // On so small a head the level couldn't be read, so the row writes it.
    drawRoleHead(head, role);
    head.m_level.visible = head.m_levelBg.visible = false;
    row.m_level.text = role.level > 0 ? String(role.level) : '';
    row.m_levelBg.visible = role.level > 0;
    bar.width = BAR_WIDTH * this.shareOf(damage);
    bar.visible = bar.width > 0;
    office.url = AchieveProtoManager.Instance.getIconUrl(role.officeRank) ?? '';
    number.text = shortNumberByUnit(damage);
    name.text = isOwn ? lang('331') : CutName(role.name, false, NAME_LENGTH);
  }

  private shareOf(damage: number) {
    return this._maxAttack > 0 ? clamp(damage / this._maxAttack, 0, 1) : 0;
  }
}

type Bean = PlayerDamageBean | GuildBossDamageBean;

const isSmall = (row: DamageRow | null | undefined) => !!row && 'kind' in row;
const rowOf = ({ role, damage }: Bean) => ({ roleInfo: new RoleInfo(role), dmg: Number(damage) });
const sorted = (beans: readonly Bean[]) => beans.map(rowOf).sort((a, b) => b.dmg - a.dmg);
const isMine = (row: { roleInfo: RoleInfo }) => row.roleInfo.id === services.data.CharactorInfo.personId;
const ownRow = (dmg: number) => ({
  roleInfo: new RoleInfo(services.data.CharactorInfo, GameConfig.Server?.serverID),
  dmg,
});
