/*
 * Chooses the pictures that go with a player: portrait, frame and platform badge. Portraits and
 * frames are both rows of q_portrait, found by id, while the badge's address is put together from
 * flags and a level.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { q_portrait } from '../../../data/config/roleProtoManagers';
import type { Component } from '../../../platform/kit/component';
import type { Controller } from '../../../platform/kit/controller';
import type { Loader } from '../../../platform/kit/loader';
import type { Transition } from '../../../platform/kit/transition';

/** The picture of a player's portrait. */
export function getPlayerIconId(avatarId: number): string {
  const portrait = q_portrait.get(avatarId);
  return portrait?.q_icon_id ? ResPath.get_God_Head(portrait.q_icon_id) : ResPath.getGodDefaultHeadIcon();
}

interface FrameParts {
  m_n0: Loader;
  /** What moves on the frame. */
  m_n1: Loader;
  m_type: Controller;
  m_t0: Transition;
}

/** The frame around a portrait, with what moves on it. */
export function setFrameCom(frame: Component, frameId: number): void {
  const { m_n0, m_n1, m_type, m_t0 } = frame as Component & Partial<FrameParts>;
  const row = q_portrait.get(frameId);
  const icon = row?.q_icon_id ?? '';
  if (m_n0) m_n0.url = icon && ResPath.getFrameIcon(icon);
  // The page is the number left of the icon's name: gvg_txk3 gives 3, while a name that doesn't
  // end up as a number, or none at all, falls back to page 0.
  if (m_type) m_type.selectedIndex = Number(icon.replace('gvg_txk', '')) || 0;
  if (m_n1) m_n1.url = row?.q_eff_avatar ? `${ResPath.sysUrl}${row.q_eff_avatar}.png` : '';
  // Loaders are reused, so a frame without a moving picture has to stop what an earlier one left
  // playing endlessly.
  if (m_n1?.url) m_t0?.play({ times: Number.POSITIVE_INFINITY });
  else m_t0?.stop();
}

/** The badge of players of an outside platform. */
export function qqBlueIcon(
  badge: Loader | null | undefined,
  isBlue: boolean | number,
  level: number,
  isSuper: boolean | number,
  isYear: boolean | number,
): void {
  if (!badge) return;
  // The year flag alone shows nothing. Super wins over blue: with both flags, the year flag and
  // level 3 the file is super_year_3.png.
  badge.visible = !!isBlue || !!isSuper;
  const kind = isSuper ? 'super' : 'blue';
  badge.url = badge.visible ? `${ResPath.QQGame}${kind}_${isYear ? 'year_' : ''}${level}.png` : '';
}

/** The player's own badge. */
export function qqBlueBySelf(badge: Loader | null | undefined): void {
  const info = GameConfig.blueInfo;
  qqBlueIcon(
    badge,
    info?.isBlueVip ?? 0,
    info?.blueVipLv ?? 0,
    info?.isSuperBlueVip ?? 0,
    info?.isBlueYearVip ?? 0,
  );
}
