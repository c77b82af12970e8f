/*
 * Fills the statue entry with three figures, each the holder of a statue or, where there is none,
 * the figure named in the statue table. big runs on each redraw and reads the holders that watch
 * has asked for. The models share one UIMGbs scene, which is cleared when the entry's scene widget
 * changes or the hall is left.
 */
import { hasTold } from '../../../../core/orders';
import { CutName } from '../../../../core/playerName';
import { GetGodModelDisplayId } from '../../../../d3/ui/godLook';
import { UIMGbs } from '../../../../d3/ui/pages/anchoredModels';
import { GbsId, q_statue_title } from '../../../../data/config/copies/gbsProtoMgr';
import type { Skin } from '../../../../data/config/godLookTables';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { ResStatueHeadInfoMsg, ResStatueTitleChanageMsg } from '../../../../protocol/statue';
import { portraitFigure } from '../../../common/players/portraitFigure';
import { setGMIcon, setGuildItem } from '../../../framework/icons/portraits';
import { openPage } from '../../../framework/openPage';
import type { BigEntry, Hall, HallMode, HallView } from './hallMode';

interface Figure {
  god: number;
  skin?: Skin;
}

/** The holders of the three highest statues, as their heroes. */
export class StatueEntry implements HallMode {
  private m_uimGbs?: UIMGbs;
  /** The rows of the list take turns: the scene belongs to one of them. */
  private host?: object;

  watch(hall: Hall): void {
    hall.redrawOn(ResStatueHeadInfoMsg, ResStatueTitleChanageMsg);
    services.data.grabStatue.reqStatueHeadInfo();
  }

  leave(): void {
    this.m_uimGbs?.clear();
    this.m_uimGbs = this.host = undefined;
  }

  big(entry: BigEntry): void {
    entry.m_n6.html = '';
    const { m_scene, m_gbs_0, m_gbs_1, m_gbs_2 } = entry.m_gbs;
    // Another row's scene needs a new UIMGbs. leave resets host as well, so host has to be
    // assigned after it.
    if (this.host !== m_scene) this.leave();
    this.host = m_scene;
    this.m_uimGbs ??= new UIMGbs(m_scene);
    this._setGbsHead(0, m_gbs_0, GbsId.god);
    this._setGbsHead(1, m_gbs_1, GbsId.legend1);
    this._setGbsHead(2, m_gbs_2, GbsId.legend2);
  }

  open(): void {
    openPage(PageUIType.grabStatue);
  }

  private _setGbsHead(index: number, slot: HallView<'StatueSlot'>, statueId: number): void {
    const holder = services.data.grabStatue.getData().getThreeStatueRoleInfo(statueId);
    let figure: Figure | undefined;
    slot.m_c1.selectedIndex = holder?.id ? 1 : 0;
    if (holder?.id) {
      setGMIcon(slot.m_gm, holder.officeRank);
      slot.m_name.text = CutName(holder.name);
      setGuildItem(slot.m_guild, CutName(holder.guildName), holder.guildBadge);
      slot.m_lines.selectedPage = holder.guildName ? 'two' : 'one';
      figure = portraitFigure(holder);
    } else {
      const statue = q_statue_title.find(statueId);
      // The name waits for the reply, since the statue may turn out to have a holder; the table's
      // figure is shown meanwhile.
      slot.m_empty.text = hasTold(ResStatueHeadInfoMsg) ? (statue?.q_bot_name ?? '') : '';
      slot.m_guild.visible = false;
      figure = statue && { god: statue.q_guardian_model };
    }
    // The skin's own model goes first; without one, the display id of the god is used.
    const model = figure && (figure.skin?.q_modelOut || GetGodModelDisplayId(figure.god));
    // With no figure or no model the slot is cleared, or the model of a former holder would stay
    // in it.
    if (figure && model) this.m_uimGbs?.refreshModel(index, model, slot.m_model, figure.skin, figure.god);
    else this.m_uimGbs?.clearIndex(index);
  }
}
