/*
 * Turns service data and player records into pictures, texts and markup. A screen hands over its
 * own fields as PlayerParts, for a head card by way of cardParts, and drawPlayer fills them from a
 * TopPlayerInfo. The countdown is returned as a string, so a caller has to set it again whenever
 * it should move on.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { SessionState } from '../../../data/nodes/peakArena/topArenaModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { inGreen, UBB2HTML } from '../../../framework/utils/markup';
import { serverLabel } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import type { Component } from '../../../platform/kit/component';
import type { Loader } from '../../../platform/kit/loader';
import type { View } from '../../../platform/kit/package';
import type { TextField } from '../../../platform/text/textField';
import type { TopPlayerInfo } from '../../../protocol/topArena';
import { drawPlayerHead } from '../../common/players/roleHead';
import { setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import type { PagePeakArena } from '../../packages/PagePeakArena';

// What several screens of the peak arena draw alike.

type Components = (typeof PagePeakArena)['components'];
/**
 * Bound to the component names of the package, so an unknown name fails at compile time.
 */
export type Part<Name extends keyof Components> = View<Components[Name]>;

/**
 * A screen without a server label or an office icon leaves that field out, and drawPlayer skips
 * it.
 */
export interface PlayerParts {
  head: Component;
  name: TextField;
  guild: Component;
  server?: { m_n1: TextField };
  office?: Loader;
}

export const peakPicture = (file: string) => ResPath.peakTopPath + file;
export const fullHeight = () => ScreenConfig.WINDOW_HIGHT + ScreenConfig.iPhoneXOffset;

export function drawPlayer({ head, name, guild, server, office }: PlayerParts, info: TopPlayerInfo): void {
  drawPlayerHead(head, info);
  name.text = CutName(info.playerName);
  setGuildItem(guild, CutName(info.guildName), info.badgeQid);
  if (server) server.m_n1.text = serverLabel(info.serverId);
  if (office) setGMIcon(office, info.guanzhiLv);
}

export const cardParts = (card: Part<'HeadCom_2'>): PlayerParts => ({
  head: card.m_n1,
  name: card.m_n2,
  server: card.m_n3,
  guild: card.m_n5,
});

/** Until the season ends, or until it begins under the caption `announced`; empty when there is none. */
export function seasonCountdown(announced: string, between: string): string {
  const { topArena } = services.data;
  const state = topArena.sessionState;
  if (state !== SessionState.running && state !== SessionState.announced) return '';
  // `announced` counts only before the start. While the season runs, seasonCountdown('113020',
  // '<br>') still begins with the text 113018.
  const caption = lang(state === SessionState.running ? '113018' : announced);
  const time = UBB2HTML(inGreen(toDateTime(topArena.getData().seasonCDTime)));
  return `${caption}${between}${ResPath.clockHTMLURL} ${time}`;
}
