import { hasTold } from '../../../core/orders';
import { GuildWar, GVGMatchProtoMgr } from '../../../data/config/guildWar/gvgMatchProtoMgr';
import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { EntryCode, GVGMatchModel } from '../../../data/nodes/guildWar/gvgMatchModel';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { PushCrossGvgZoneMsg, ResCrossGvgGroupInfoMsg } from '../../../protocol/crossGuildWar';
import { guildMoneys } from '../../common/guildWar/guildMoneys';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import type { FrameRules } from '../../framework/pages/frameRules';
import { _removeMark } from '../../framework/pages/pageFooter';

/** The groups, too: an open bracket would show free passes in place of the guilds that have just been drawn. */
const heard = [
  [GVGMatchModel.MSG_NEXT_MATCH, GVGUtils.reqCrossGvgInfoGroup],
  [GVGMatchModel.MSG_NEXT_PERIOD, GVGUtils.reqCrossGvgInfoGroup],
  [GVGMatchModel.MSG_UPDATE_ZONE, GVGUtils.onResPushCrossGvgZone],
] as const;

export const guildWarRules: FrameRules = {
  leadsTo() {
    const rules = GVGMatchProtoMgr.Instance;
    switch (services.data.gvgMatch.getData().errCode) {
      case EntryCode.serverTooYoung:
        services.showPrompt(111074, [rules.q_openDay]);
        return undefined;
      case EntryCode.noGuild:
        return PageUIType.guild;
      case EntryCode.guildTooLow:
        services.showPrompt(111075, [rules.q_openGlevel]);
        return undefined;
      case EntryCode.noZone:
        services.showPrompt(111076);
        return undefined;
      default:
        return PageUIType.guildWar;
    }
  },
  whileShown: addGVGListener,
  info: () => null,
  moneys: guildMoneys,

  markedAs: { [GuildWar.war]: GuildWar.mainTab },
  footEvents: [GVGMatchModel.MSG_UPDATE_INFO, GVGMatchModel.MSG_REFRESH_DIEOUT],
  describeTab(index, names) {
    const id = q_funcopen_ProtoManger.Instance.getKeybyType(PageUIType.guildWar, index);
    if (id !== GuildWar.knockoutTab) return {};
    // It is named "during the season/after it", and only who is in the war asks which season's bracket is shown.
    const { canEnter } = services.data.gvgMatch;
    if (!hasTold(canEnter ? ResCrossGvgGroupInfoMsg : PushCrossGvgZoneMsg)) return { name: '' };
    const [running, cleared = running] = _removeMark(names[index]).split('/');
    return { name: services.data.gvgMatch.lastSeasonCleared ? cleared : running };
  },
};

/** Keeps the war's clock running, and asks for what is new. */
function addGVGListener(): { dispose(): void } {
  const { gvgMatch, FuncOpenData } = services.data;
  if (!FuncOpenData.funcHasOpen(GuildWar.war) || !gvgMatch.canEnter) return { dispose() {} };
  const hub = MsgDispatcher.Instance;
  for (const [event, handler] of heard) hub.addListener(event, GVGUtils, handler);
  gvgMatch.startTimer();
  // The name of the knockout's tab depends on whose bracket it shows.
  GVGUtils.ReqCrossGvgGroupInfo();
  return {
    dispose() {
      for (const [event, handler] of heard) hub.removeListener(event, GVGUtils, handler);
      gvgMatch.stopTimer();
    },
  };
}
