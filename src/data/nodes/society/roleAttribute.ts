/**
 * What the numbers of the facts about a player stand for, in the records of the wire. Client and server must agree on
 * them: the sandbox reads this table too.
 */
export const RoleAttribute = {
  id: 1,
  name: 2,
  level: 3,
  avatarid: 4,
  sex: 5,
  officeRank: 8,
  guildName: 14,
  fightPower: 15,
  avatarFrameMid: 16,
  guildBadge: 17,
  stageId: 19,
  titleId: 25,
  ladderRank: 106,

  showServerId: 201,
  viptype: 202,
  vipShowState: 203,
  qAvatarSkinId: 204,
  cardFrameId: 205,
  totalMarkLv: 206,
  guildJob: 207,
  isOnline: 208,
  offline: 209,
  isBlue: 210,
  blueLv: 211,
  superBlue: 212,
  yearBlue: 213,
  fanTitle: 214,
  fightPowerRank: 215,
  arenaRank: 216,
  troyGrade: 217,
  extraGrade: 218,
  egoCount: 219,
} as const;

export type RoleFact = keyof typeof RoleAttribute;
