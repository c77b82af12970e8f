/*
 * Holds the small drawing and text helpers that the guild war screens share, along with short
 * access to the current match data. The text helpers return markup or plain strings for the caller
 * to place, while the draw functions fill a row they are given and keep no state. drawTroop builds
 * on drawGods, which decides for each slot whether a god, an empty place or a hidden one appears.
 */
import { CutName } from '../../../core/playerName';
import { ResPath, sysPicture } from '../../../core/resPath';
import { q_special_troop } from '../../../data/config/zoneTables';
import { TroopGroup } from '../../../data/troops/troopIndex';
import { services } from '../../../framework/services';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import type { CrossGvgGodInfo, CrossGvgGodTroop } from '../../../protocol/crossGuildWar';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { drawPlayerHead } from '../../common/players/roleHead';
import { setGMIcon } from '../../framework/icons/portraits';
import { godItemUI, godItemUInil, HeroClick } from '../../framework/uiFactory';
import { setGodTroop } from '../../framework/utils/rewards';
import type { PageGVG } from '../../packages/PageGVG';

// What several screens of the guild war draw alike.

type Components = (typeof PageGVG)['components'];
export type Part<Name extends keyof Components> = View<Components[Name]>;

export const troopIndexs = TroopGroup.guildWar;
/** Milliseconds in which a burst of signals becomes one redraw. */
export const REDRAW_DELAY = 100;
/**
 * Used when the troop has no configuration row or the row names no maximum.
 */
const USUAL_SLOTS = 3;

/**
 * The data is fetched at each call, so callers do not hold on to an older object.
 */
export const war = () => services.data.gvgMatch.getData();
export const green = (text: unknown) => warpColorStr(GlobalConst.DEEP_GREEN, text);
export const red = (text: unknown) => warpColorStr(GlobalConst.DEEP_RED, text);
export const serverName = (id = 0) => `S${GVGUtils.getServerId(id)}`;
/**
 * Only an undefined badge gives an empty address; a badge of 0 is still looked up.
 */
export const medalUrl = (badge: number | string | undefined) =>
  badge === undefined ? '' : ResPath.getMedal(badge);

/**
 * An empty path returns an empty string, so no image tag without a source reaches the text.
 */
export const getUBBImg = (path: string, size = 40): string =>
  path && `<img src="${fullVerPath(path)}" width="${size}" height="${size}" align="middle"/>`;

/** Empty at rest. */
export const periodCountdown = (): string =>
  war().period ? lang('gvgStageEnds', rich(green(toDateTime(war().periodCDTime)))) : '';

/**
 * The count is green above zero and red at zero, while the maximum after the slash keeps the usual
 * colour.
 */
export const fightingCount = (count: number): string =>
  `${lang('111009')} ${(count > 0 ? green : red)(count)}/${services.data.gvgTeam.getData().maxFightNum}`;

export function drawOwner(
  row: Pick<Part<'Duellist'>, 'm_head' | 'm_name' | 'm_office' | 'm_power'>,
  troop: CrossGvgGodTroop,
  nameLength = 0,
): void {
  drawPlayerHead(row.m_head, troop);
  row.m_name.text = CutName(troop.playerName, false, nameLength);
  row.m_power.m_Power.text = String(troop.fightPower);
  setGMIcon(row.m_office, troop.tuncheonLv);
}

/**
 * A hidden troop shows the same covering picture in each slot, whether a god stands there or not,
 * so the number of its gods is not given away. In an open troop, a null entry clears the icon.
 */
export function drawGods(list: Part<'TeamChild_1'>['m_n2'], troop: CrossGvgGodTroop, isHidden = false): void {
  const slots = q_special_troop.find(troopIndexs[troop.index])?.q_god_max_cnt ?? USUAL_SLOTS;
  list.rows<CrossGvgGodInfo | null>((god, { m_god: icon }) => {
    if (isHidden || !god) godItemUInil(icon, isHidden ? sysPicture('gvg_icon_h') : '');
    else
      godItemUI(icon, {
        modelId: god.modelId,
        ownerId: troop.playerId,
        click: HeroClick.none,
        level: god.level,
        starCnt: god.star,
        reincarnateLv: god.reincarnateLv,
      });
  });
  // setGodTroop receives a copy of the array, so adding or moving entries in it cannot alter the
  // troop's own list.
  list.items = setGodTroop([...troop.gods], slots);
}

/** A troop as its opponents see it. */
export function drawTroop(row: Part<'TeamChild_1'>, troop: CrossGvgGodTroop, position: number): void {
  // Positions count from 0 but are shown from 1.
  row.m_n1.text = String(position + 1);
  drawGods(row.m_n2, troop, troop.hide === 1);
}
