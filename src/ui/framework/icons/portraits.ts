import { ResPath } from '../../../core/resPath';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { q_card_frame, q_title } from '../../../data/config/honourProtoManagers';
import { q_portrait } from '../../../data/config/roleProtoManagers';
import { lang } from '../../../framework/utils/lang';
import { plain } from '../../../framework/utils/text';
import { Component } from '../../../platform/kit/component';
import { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import { getPlayerIconId, setFrameCom } from './avatars';
import { picture, showSign, write } from './parts';

// Who somebody is: portraits with frame, title, level and VIP, offices and guilds.

interface HeadParts {
  m_icon: Loader;
  m_frame: DisplayNode;
  m_title: Loader;
  m_levelBg: DisplayNode;
  m_level: TextField;
  m_vip: TextField;
}

const headOf = (head: Component) => head as Component & Partial<HeadParts>;

/** How a player looks beside his name. Most records of players can be passed as they are. */
export interface RoleFace {
  avatar: number;
  avatarFrame: number;
  titleId?: number;
  level?: number;
  vipLv?: number;
  vipShowState?: number;
}

export function itemRoleHead(
  head: Component,
  { avatar, avatarFrame, titleId = 0, level = 0, vipLv = 0, vipShowState = 0 }: RoleFace,
): void {
  const parts = headOf(head);
  picture(parts.m_icon, getPlayerIconId(avatar));
  showFrame(parts.m_frame, avatarFrame);
  picture(parts.m_title, titlePicture(titleId));
  write(parts.m_level, level > 0 ? level : '');
  if (parts.m_levelBg) parts.m_levelBg.visible = level > 0;
  write(parts.m_vip, vipLv > 0 && vipShowState ? `VIP${vipLv}` : '');
}

/** A place without a player; with the flag it shows the face that stands for nobody. */
export function itemRoleHeadnil(head: Component, showDefault = true): void {
  const parts = headOf(head);
  picture(parts.m_icon, showDefault ? ResPath.getGodDefaultHeadIcon() : '');
  showFrame(parts.m_frame, -1);
  picture(parts.m_title, '');
  write(parts.m_level, '');
  write(parts.m_vip, '');
  if (parts.m_levelBg) parts.m_levelBg.visible = false;
}

function showFrame(frame: DisplayNode | undefined, frameId: number): void {
  const icon = q_portrait.get(frameId)?.q_icon_id;
  if (frame instanceof Loader) frame.url = icon ? ResPath.getFrameIcon(icon) : '';
  else if (frame instanceof Component) setFrameCom(frame, frameId);
}

/** The title over a player's head. */
export function setHeadTitle(title: Component, titleId: number): void {
  showSign(title, titlePicture(titleId), q_title.get(titleId)?.q_name ?? '');
}

function titlePicture(titleId: number): string {
  const icon = q_title.get(titleId)?.q_icon_id;
  return icon ? ResPath.getTitleIcon(icon) : '';
}

/** A player's office, with the level of its marks. */
export function setGMIcon(badge: DisplayNode, officeRank: number, markLevel = 0): void {
  const url = AchieveProtoManager.Instance.getIconUrl(officeRank) ?? '';
  if (badge instanceof Loader) badge.url = url;
  else if (badge instanceof Component) showSign(badge, url, markLevel > 0 ? `+${markLevel}` : '');
}

/** A guild's name beside its badge; nothing for players without one. */
export function setGuildItem(view: Component, guildName: string | null | undefined, guildBadge = 0): void {
  showSign(view, guildName ? ResPath.getMedal(guildBadge) : '', plain(guildName));
  view.visible = !!guildName;
}
export const setZhanMengCom = setGuildItem;

interface CardParts {
  m_bg: Loader;
  m_frame1: Loader;
  m_frame2: Loader;
  m_title: TextField;
}

/** The frame that a player has chosen for his card. */
export function setCardFrameCom(view: Component, cardFrameId: number): void {
  const { m_bg, m_title } = view as Component & Partial<CardParts>;
  const frame = q_card_frame.get(cardFrameId);
  picture(m_bg, frame ? ResPath.getCardFrameIcon(frame.q_frame_icon) : '');
  write(m_title, frame?.q_frame_name ?? '');
}

/** The player's grade in the cross-server arena, and what he gains there in an hour. */
export function setTroyGradeCom(view: Component, grade: number, perHour: number): void {
  const { icon } = CrossArenaProtoManager.Instance.GetGradeParam(grade);
  showSign(view, icon, grade > 0 ? lang('perHour', perHour) : '');
}
