/*
 * Sorts the login server's answer into areas and shows the servers of the chosen one.
 * `onHttpRequest` adds the player's roles to the entries, builds the `areas` map and gives its
 * keys to the area list; `showArea` then decides which part of the map fills the server list. The
 * area rows read `area` while they are drawn, so it has to be set before a redraw. Tapping a
 * server calls `selectServer` with a function that closes the panel.
 */
import { type KnownServer, listIn, newestFirst, serverOf } from '../../core/login/loginServer';
import { CutName } from '../../core/playerName';
import { ResPath } from '../../core/resPath';
import type { ServerData } from '../../core/serverData';
import type { HTTPResult } from '../../framework/http';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { LvStr } from '../../framework/utils/text';
import type { View as ViewOf } from '../../platform/kit/package';
import type { DisplayNode } from '../../platform/node';
import { report } from '../../platform/report';
import { createCommand } from '../framework/composite';
import { layout } from '../framework/layout';
import { showGListEffect } from '../framework/utils/listEffects';
import { Login } from '../packages/Login';
import { ScreenPanel } from './screenPanel';

const View = layout(Login, 'ServerPanel', {
  frame: 'm_bg',
  areas: 'm_list_area',
  states: 'm_list_state',
  servers: 'm_list_server',
});

/** All servers by area. The first area holds those on which the player has a role. */
export class ServerListCtrl extends ScreenPanel<ReturnType<typeof View.parts>> {
  static readonly create = (): ServerListCtrl => createCommand(ServerListCtrl);

  /** The names of the areas. */
  _areaKeys: string[] = [];
  private areas = new Map<string, ServerData[]>();
  private area = '';

  override init(): void {
    this.build(View);
  }

  override initLogic(): void {
    const { frame, areas, states, servers } = this.ui;
    frame.m_title.text = lang('115');
    states.rows(({ sprite, font, color }: (typeof services.texts.ServerState)[number], row) => {
      showState(row, ResPath.AppPreUrl + sprite, font, color);
    });
    states.items = services.texts.ServerState;
    areas.rows((name: string, row) => {
      row.m_title.text = name;
      row.m_select.selectedIndex = name === this.area ? 1 : 0;
      this.click(row, () => this.showArea(name));
    });
    servers.rows((server: ServerData, row) => {
      showState(row.m_round, server.StateUrl, server.StateFont, server.FontColor);
      row.m_name.text = server.serverName;
      row.m_tj.visible = server.Recommend > 0;
      row.m_player.visible = !!server.roleName;
      row.m_player.m_level.text = `${CutName(server.roleName)}  ${LvStr}${server.Level}`;
      row.m_time.text = server.opensLater ? server.openingLine : '';
      this.click(row, () => server.selectServer(() => this.close()));
    });
  }

  override open(parent: DisplayNode): void {
    // Coming back to the screen starts at the first area, while a call on a panel already shown
    // keeps the player's choice. Before the first answer there is no key, so `showArea` falls back
    // to '' and the server list stays empty.
    if (!this.hasParent) this.showArea(this._areaKeys[0]);
    super.open(parent);
  }

  /** Fills the list. It keeps what it has when the answer can't be read. */
  onHttpRequest(recent: readonly KnownServer[], result: HTTPResult): void {
    const entries = listIn<KnownServer>(result, 'servers');
    if (!entries) {
      services.floatTip(lang('NetCrash'));
      return;
    }
    // An empty list is an answer that could be read, but it leaves nothing to choose, so the panel
    // closes.
    if (!entries.length) {
      report.error('The login server lists no game servers');
      services.floatTip(lang('noServers'));
      this.close();
      return;
    }
    // Of the servers known before only the role: how they stand may have changed since.
    const roles = new Map(
      recent.map(({ id, roleName, level, lastLoginTime }) => [id, { roleName, level, lastLoginTime }]),
    );
    // The role's fields come last and win over those of the answer. For a server without a role
    // the map yields undefined, and spreading that adds nothing.
    const servers = entries.map(entry => ({ ...entry, ...roles.get(entry.id) }));
    const areas = new Map<string, ServerData[]>();
    const add = (area: string, entry: KnownServer) => {
      areas.set(area, [...(areas.get(area) ?? []), serverOf(entry)]);
    };
    // Has to run before the loop over the groups: a Map keeps its keys in the order of insertion,
    // which makes this the first area. Without any role the area doesn't exist. A server with a
    // role is listed here and again in its group.
    for (const entry of newestFirst(servers)) if (entry.roleName) add(lang('myServers'), entry);
    // Groups ascend and servers descend within a group. Entries with groupOrder/orders of 2/1, 1/5
    // and 1/9 come out as 1/9, 1/5, 2/1.
    servers.sort((a, b) => a.groupOrder - b.groupOrder || b.orders - a.orders);
    for (const entry of servers) add(entry.group, entry);
    this.areas = areas;
    this._areaKeys = [...areas.keys()];
    this.ui.areas.items = this._areaKeys;
    // If the chosen area is still there, only its servers are replaced and the choice stays.
    // Otherwise the first area is opened.
    if (areas.has(this.area)) this.ui.servers.items = areas.get(this.area)!;
    else this.showArea(this._areaKeys[0]);
  }

  private showArea(name = ''): void {
    this.area = name;
    // Moves the mark to the chosen row, since the renderer compares each name with `area`.
    this.ui.areas.redraw();
    this.ui.servers.items = this.areas.get(name) ?? [];
    this.ui.servers.scrollPane.scrollToStart();
  }

  showEntryEffect(): void {
    showGListEffect(this.ui.areas);
  }
}

function showState(
  round: ViewOf<typeof Login.components.Round>,
  picture: string,
  text: string,
  color: string,
): void {
  round.m_icon.url = picture;
  round.m_name.text = text;
  round.m_name.color = color;
}
