import { ResPath } from '../../../core/resPath';
import { BattleRoyaleProtoMgr } from '../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { Camp, PointType } from '../../../data/config/battleRoyale/rules';
import { setTextScale } from '../../framework/utils/styling';
import { MapCfg } from './map/mapCfg';
import type { ViewOf } from './map/views';

export const atlasUrl = MapCfg.uiPkgPath;
/** A file, so that it can stand in texts too. */
export const purpleIcon = `${ResPath.BattleRoyaleUrl}cs_icon_zsj.png`;

/** By camp. */
export const castleImages: Readonly<Record<number, string>> = {
  [Camp.own]: 'jd_map_jinzita2',
  [Camp.guild]: 'jd_map_jinzita1',
  [Camp.other]: 'jd_map_jinzita3',
};
const NAME_WIDTH = 180;

/** Draws the badge of a castle, a mine or a rogue camp. */
export function setCampItem(
  badge: ViewOf<'CampItem'>,
  type: number,
  name = '',
  configId = 0,
  cityType = 0,
  rogueId = 0,
  showName = false,
): void {
  badge.m_showName.selectedIndex = Number(showName);
  // The badge of a list's row may have shown another kind before.
  const rogues = type === PointType.rogue ? BattleRoyaleProtoMgr.Instance.getBuffEnemies(rogueId) : undefined;
  badge.m_buff.visible = !!rogues;
  if (rogues) {
    const { m_figure, m_buff: sign } = badge.m_buff;
    m_figure.url = atlasUrl + rogues.q_enemies_building;
    sign.m_icon.url = atlasUrl + rogues.q_enemies_icon;
    sign.y = rogues.q_icon_yoffset;
  }
  const image = imageOf(type, configId, cityType);
  badge.m_campIcon.url = image ? atlasUrl + image : '';
  badge.m_name.text = name;
  setTextScale(badge.m_name, NAME_WIDTH);
}

function imageOf(type: number, configId: number, cityType: number): string | undefined {
  if (type === PointType.rogue) return undefined;
  if (type === PointType.mine) return BattleRoyaleProtoMgr.Instance.getMine(configId)?.q_mine_icon;
  return castleImages[cityType] ?? castleImages[Camp.other];
}
