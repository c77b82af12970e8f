import type { MercDynInfo, MercInfo } from '../../../protocol/mercenaries';

/** The keys of what the server tells about a lent hero and about who applies for him. */
export const MercKey = {
  owner: 0,
  borrower: 1,
  applications: 2,
  ownerId: 3,
  borrowerOffice: 7,
  ownerOffice: 8,
  applicantOffice: 9,
  applicant: 10,
  applicantId: 11,
  borrowerMarks: 12,
  ownerMarks: 13,
  applicantMarks: 14,
  order: 20,
  fightPower: 50,
  level: 51,
  stars: 52,
} as const;

/** The tables of the node, as messages name them. */
export const MercArea = { offered: 0, lentOut: 1, appliedFor: 2, borrowed: 3 } as const;
/** What has become of an application, or of an entry in a table. */
export const MercFlag = { gone: 0, added: 1, changed: 3, cleared: 10 } as const;
/** The owner's answers: to refuse all applications, to lend to those who are ticked. */
export const MercAnswer = { refuseAll: 0, lend: 2 } as const;
/** The guild's setting with the fights that a borrowed hero may join in one zone. */
export const MERC_ENTRIES = 'ZMYB_ZONE_ENTER_CNT';

export type Plug = Record<number, string | undefined>;
export type Mercenary = MercInfo & { plug: Plug };

/** Somebody wants one of the player's heroes. */
export interface MercApplicant {
  gId: string;
  plug: Plug;
  sort: number;
}

export const plugOf = (values: readonly MercDynInfo[]): Plug =>
  Object.fromEntries(values.map(({ key, value }) => [key, value]));

export const mercenaryOf = (info: MercInfo): Mercenary => Object.assign(info, { plug: plugOf(info.dyn) });

export function changeMercenary(merc: Mercenary, changes: Plug): void {
  Object.assign(merc.plug, changes);
  merc.fightPower = Number(changes[MercKey.fightPower] ?? merc.fightPower);
  merc.sInfo.lv = Number(changes[MercKey.level] ?? merc.sInfo.lv);
  merc.sInfo.starLv = Number(changes[MercKey.stars] ?? merc.sInfo.starLv);
}
