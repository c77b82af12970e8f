/*
 * Describes what can stand on a map tile and draws it into a borrowed view. Each asset class wraps
 * the data of one kind of object and has a draw method that fills the matching view. MapObj joins
 * an asset with its tile and its view: once ui has been set from outside, onRecoverUI must run to
 * replace what the last user left there. dispose returns the view to MapAssetMgr, while the object
 * and its data live on.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { Camp, PointType } from '../../../../data/config/battleRoyale/rules';
import type { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { LvStr, serverLabel } from '../../../../framework/utils/text';
import type { BRCastleViewBean, BRMineViewBean, BRRogueViewBean } from '../../../../protocol/battleRoyale';
import { castleImages } from '../campItem';
import { MapAssetMgr, type ObjView } from './mapAssetMgr';
import { MapCfg } from './mapCfg';
import { MapUtils } from './mapUtils';
import type { ViewOf } from './views';

const FLASHES = 3;
/**
 * Camp.none has no entry, which is why draw checks for it before it looks up a plate.
 */
const plates: Readonly<Record<number, string>> = {
  [Camp.own]: 'cs_name_di3',
  [Camp.guild]: 'cs_name_di2',
  [Camp.other]: 'cs_name_di1',
};

export class MapCastleAsset {
  readonly type = PointType.castle;
  readonly roleInfo: RoleInfo;

  constructor(readonly castleBean: BRCastleViewBean) {
    this.roleInfo = MapUtils.ownerOf(castleBean);
  }

  get id(): string {
    return String(this.castleBean.castleId);
  }

  get campType(): number {
    // The camp is worked out on each read, so a change of relation shows at the next draw.
    return MapUtils.checkCampType(this.castleBean.castleId);
  }

  draw({ m_icon, m_info: plate }: ViewOf<'MapCastleCom'>): void {
    const { campType, roleInfo: owner } = this;
    const { defenceSize } = this.castleBean;
    if (campType !== Camp.none) {
      m_icon.url = MapCfg.uiPkgPath + castleImages[campType];
      plate.m_bgImg.url = MapCfg.uiPkgPath + plates[campType];
    }
    plate.m_serverId.text = serverLabel(owner.serverId);
    plate.m_playerName.text = CutName(owner.name);
    // An owner without a guild needs the empty address, or a reused plate would go on showing the
    // badge of its last owner.
    plate.m_badgeIcon.url = owner.guildName ? ResPath.getMedal(owner.guildBadge) : '';
    plate.m_guildName.text = CutName(owner.guildName);
    plate.m_defendNum.text = `X${defenceSize}`;
    // Without defenders both the number and its icon are hidden, so "X0" is never seen.
    plate.m_defendNum.visible = plate.m_defendIcon.visible = defenceSize > 0;
  }
}

export class MapMineAsset {
  readonly type = PointType.mine;
  /** Nothing until the server has described the mine. */
  mineBean?: BRMineViewBean;

  constructor(readonly level = 1) {}

  get id(): string {
    // A mine that the server has not described yet has an empty id, so several such mines share
    // it.
    return String(this.mineBean?.mineId ?? '');
  }

  draw({ m_animLoader, m_info }: ViewOf<'MapMineCom'>): void {
    const mine = BattleRoyaleProtoMgr.Instance.getMineByLv(this.level);
    // A level that is not in the tables clears the picture and sets the offset to 0, while the
    // level text is still written.
    m_animLoader.url = mine ? MapCfg.uiPkgPath + mine.q_mine_icon : '';
    m_info.m_lv.y = mine?.q_info_yoffset ?? 0;
    m_info.m_lv.text = `${LvStr}${this.level}`;
  }
}

export class MapRogueAsset {
  readonly type = PointType.rogue;

  constructor(readonly rogueBean: BRRogueViewBean) {}

  get id(): string {
    return String(this.rogueBean.rogueId);
  }

  draw({ m_figure, m_buff }: ViewOf<'MapRogueCom'>): void {
    const rogues = BattleRoyaleProtoMgr.Instance.getBuffEnemies(this.rogueBean.mId);
    if (!rogues) return;
    m_figure.url = MapCfg.uiPkgPath + rogues.q_enemies_building;
    m_buff.m_icon.url = MapCfg.uiPkgPath + rogues.q_enemies_icon;
    m_buff.y = rogues.q_icon_yoffset;
  }
}

export type MapAsset = MapCastleAsset | MapMineAsset | MapRogueAsset;

/** What stands on a tile. It has a view only while the tile is near the screen. */
export class MapObj {
  ui?: ObjView;
  tileX = 0;
  tileY = 0;

  constructor(readonly asset: MapAsset) {}

  /** One of `PointType`. */
  get type(): number {
    return this.asset.type;
  }

  get id(): string {
    return this.asset.id;
  }

  /** Fills a view that has served another object. */
  onRecoverUI(): void {
    const { asset, ui } = this;
    if (!ui) return;
    // Both tests are needed: the first tells the kind of asset, the second the kind of view, and
    // together they let the compiler match draw with its argument. If the two do not fit, nothing
    // is drawn.
    if (asset.type === PointType.castle && 'm_icon' in ui) asset.draw(ui);
    else if (asset.type === PointType.mine && 'm_animLoader' in ui) asset.draw(ui);
    else if (asset.type === PointType.rogue && 'm_figure' in ui) asset.draw(ui);
  }

  flash(): void {
    if (this.ui && 'm_flash' in this.ui) this.ui.m_flash.play({ times: FLASHES });
  }

  showAtkTarget(): void {
    const marker = this.marker;
    if (!marker) return;
    marker.visible = true;
    // The loop is left alone when it already runs, so repeated calls do not throw it back to its
    // start.
    if (!marker.m_t0.playing) marker.m_t0.play({ times: Infinity });
  }

  hideAtkTarget(): void {
    const marker = this.marker;
    if (!marker) return;
    marker.visible = false;
    if (marker.m_t0.playing) marker.m_t0.stop();
  }

  /** Gives its view back. */
  dispose(): void {
    // The type is also the pool's key, so the view must have been taken for this same type.
    if (this.ui) MapAssetMgr.inst.freeObjUI(this.type, this.ui);
    this.ui = undefined;
  }

  private get marker() {
    // A rogue's view has no marker, so showing or hiding the target does nothing there.
    return this.ui && 'm_target' in this.ui ? this.ui.m_target : undefined;
  }
}
