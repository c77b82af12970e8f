/*
 * Holds named samples of the player dialogs, each a function that brings up one dialog from
 * made-up or current data. Some go on as a player would, waiting for a text to show or tapping a
 * button. The robot and its troops are built once, when the module loads, and serve a single
 * sample.
 */
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import {
  CrossArenaGodInfo,
  CrossArenaGodTroop,
  CrossArenaPlayerInfo,
  CrossArenaPlayerSimple,
} from '../../../protocol/crossArena';
import { CheckDragonParam, openCheckDragonDlg } from '../../common/players/checkUtils';
import { openDialog } from '../../framework/openDialog';
import { CheckPlayer, PlayerInfoParam, ShowPlayerInfoDlg } from '../../framework/utils/playerLookup';

const NEIGHBOUR = 4n;
const FROM_THE_CHAT = 3;

/**
 * Positions count from 1 while the map index counts from 0, so the four heroes stand at 1 to 4. A
 * `hide` other than 0 makes `onGListRender` cover the heroes and leave out the power.
 */
const troop = (index: number, hide = 0) =>
  new CrossArenaGodTroop({
    index,
    hide,
    fightPower: 52_000n,
    gods: [1001, 1002, 1003, 1004].map(
      (modelId, i) => new CrossArenaGodInfo({ modelId, star: 5, level: 60, pos: i + 1 }),
    ),
  });
const robot = new CrossArenaPlayerInfo({
  playerInfo: new CrossArenaPlayerSimple({
    name: 'Captain Cog',
    level: 60,
    sex: 1,
    avatarId: 1101,
    perFore: 120,
    guilName: 'Rusty Nails',
    guildBadgeId: 1,
  }),
  troops: [troop(0), troop(1), troop(2, 1)],
});

export const samples: Samples = {
  async "a neighbour's card"(player) {
    CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
    await player.see('Whisper');
  },
  async 'the own card'(player) {
    CheckPlayer(services.data.CharactorInfo.personId, FROM_THE_CHAT);
    await player.see('Dragons');
  },
  async "a robot's troops"(player) {
    const flags = {
      showTab: true,
      showTroy: true,
      showBtn: false,
      skipRobot: true,
      rTitle: 'Defence',
      data: robot,
    };
    // The flags and the robot are laid over a param made for id 9, so whatever the constructor set
    // under the same names gives way to them.
    ShowPlayerInfoDlg(Object.assign(new PlayerInfoParam(9n), flags));
    await player.tap('Defence');
  },
  'a dragon': () =>
    openCheckDragonDlg(
      CheckDragonParam.getSelfInfoParam(services.data.DragonNode.getData().dragons[0].dragonId),
    ),
  async 'a complaint'(player) {
    CheckPlayer(NEIGHBOUR, FROM_THE_CHAT);
    await player.tap('Report');
    await player.tap('Advertising');
    player.allow('(ui/n8/n1) lies over', "the server's tag stands in a gap of the line");
  },
  "a member's job": () =>
    openDialog(Type.GuildJobChange, { roleId: NEIGHBOUR, playerName: 'Luna', guildJob: 30 }),
  'deleting the account': () => openDialog(Type.DeleteAccountDlg),
  'a question about an item': () =>
    openDialog(Type.BeaforeBreak, { a: 'Take [color=#ffd97a]this sword[/color] apart?', b: 1n }),
};
