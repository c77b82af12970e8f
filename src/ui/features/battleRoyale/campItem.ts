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
  const tables = BattleRoyaleProtoMgr.Instance;
  badge.m_showName.selectedIndex = Number(showName);
  if (type === PointType.rogue) {
    const rogues = tables.getBuffEnemies(rogueId);
    if (rogues) {
      const { m_figure, m_buff: sign } = badge.m_buff;
      badge.m_buff.visible = true;
      m_figure.url = atlasUrl + rogues.q_enemies_building;
      sign.m_icon.url = atlasUrl + rogues.q_enemies_icon;
      sign.y = rogues.q_icon_yoffset;
      badge.m_campIcon.url = '';
    }
  } else {
    const castle = castleImages[cityType] ?? castleImages[Camp.other];
    const image = type === PointType.mine ? tables.getMine(configId)?.q_mine_icon : castle;
    badge.m_buff.visible = false;
    badge.m_campIcon.url = image ? atlasUrl + image : '';
  }
  badge.m_name.text = name;
  setTextScale(badge.m_name, NAME_WIDTH);
}
