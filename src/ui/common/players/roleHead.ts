import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import type { Component } from '../../../platform/kit/component';
import { onTap } from '../../framework/buttonEffects';
import { itemRoleHead } from '../../framework/icons/portraits';

/** The prompt for a player who taps his own portrait. */
export const THAT_IS_YOU = 117003;

/** Somebody's portrait with all that decorates it, and what a tap on it does. */
export function drawRoleHead(head: Component, role: RoleInfo, tapped?: () => void): void {
  const { avatarid, avatarFrameMid, titleId, level, viptype, vipShowState } = role;
  itemRoleHead(head, {
    avatar: avatarid,
    avatarFrame: avatarFrameMid,
    titleId,
    level,
    vipLv: viptype,
    vipShowState,
  });
  if (tapped) onTap(head, tapped);
}

/** How the messages of the arenas and wars name the same things. */
interface PlayerLook {
  avatarId: number;
  avFrameId: number;
  titleId: number;
  level: number;
  vipLv: number;
  vipShowState: number;
}

export function drawPlayerHead(head: Component, player: PlayerLook): void {
  const { avatarId, avFrameId, titleId, level, vipLv, vipShowState } = player;
  itemRoleHead(head, { avatar: avatarId, avatarFrame: avFrameId, titleId, level, vipLv, vipShowState });
}
