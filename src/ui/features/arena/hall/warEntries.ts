/*
 * Two entries of the hall, one for the war between guilds and one for the battle royale. Each is a
 * HallMode: `watch` tells the hall which messages change the entry, `small` draws it from the data
 * nodes, and `open` waits for the server's message and then opens a page or shows why not. Only
 * the guild war keeps something between two drawings, namely which state its groups were asked
 * for. Texts stay empty until the message they rest on was told, so that a state not yet known
 * doesn't look like a refusal.
 */
import { hasTold } from '../../../../core/orders';
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { whenTold } from '../../../../core/whenTold';
import { GVGMatchProtoMgr } from '../../../../data/config/guildWar/gvgMatchProtoMgr';
import { PromptProtoMgr } from '../../../../data/config/promptProtoMgr';
import { funcHasOpen } from '../../../../data/config/qFuncopenProtoManger';
import { GVGMatchModel } from '../../../../data/nodes/guildWar/gvgMatchModel';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { lang, langList } from '../../../../framework/utils/lang';
import { toDateTime } from '../../../../framework/utils/times';
import { NotifyBRStageMsg, ResBRSeasonInfoMsg } from '../../../../protocol/battleRoyale';
import { PushCrossGvgZoneMsg, ResCrossGvgInfoMsg } from '../../../../protocol/crossGuildWar';
import { openBattleRoyale } from '../../../common/battleRoyale/entry';
import { GVGUtils } from '../../../common/guildWar/gvgUtils';
import { setGuildItem } from '../../../framework/icons/portraits';
import { openPage } from '../../../framework/openPage';
import {
  clockLine,
  type Hall,
  type HallMode,
  Mode,
  type SmallEntry,
  writeSmallRank,
  writeState,
} from './hallMode';

/** Why the player can't take part in the guild war. */
const Barred = { noZone: 2, noGuild: 6, guildTooLow: 9, serverTooYoung: 11 };
/**
 * `noGuild` and `noZone` also give the text on the small entry. `noSeason` belongs to the battle
 * royale below.
 */
const Prompt = {
  noSeason: 111013,
  noGuild: 111067,
  serverTooYoung: 111074,
  guildTooLow: 111075,
  noZone: 111076,
};

/** The war of the guilds of several servers. */
export class GuildWarEntry implements HallMode {
  /** The war whose groups were asked for since it can be entered. Each account has another one. */
  private asked: GVGMatchModel | undefined;

  watch(hall: Hall): void {
    const { MSG_UPDATE_ZONE, MSG_UPDATE_TIMER, MSG_UPDATE_INFO, MSG_NEXT_MATCH, MSG_NEXT_PERIOD } =
      GVGMatchModel;
    hall.redrawOn(
      services.data.onGuild,
      ResCrossGvgInfoMsg,
      MSG_UPDATE_ZONE,
      MSG_UPDATE_TIMER,
      MSG_UPDATE_INFO,
    );
    // These two ask the server for new info and don't redraw by themselves. The entry changes when
    // one of the messages above comes in.
    for (const next of [MSG_NEXT_MATCH, MSG_NEXT_PERIOD]) hall.on(next, () => GVGUtils.reqCrossGvgInfo());
  }

  small(entry: SmallEntry): void {
    const match = services.data.gvgMatch;
    const state = match.getData();
    const canEnter = !!state && funcHasOpen(Mode.guildWar) && match.canEnter;
    // Must be read before `asked` is overwritten. `small` runs at each redraw, so without this
    // check each one would ask for the groups again. Another state object, or a time in which the
    // war can't be entered, lets the request go out once more.
    const wasAsked = this.asked === state;
    this.asked = canEnter ? state : undefined;
    entry.m_n4.alpha = entry.m_n5.alpha = canEnter ? 1 : 0;
    entry.m_n1.url = canEnter ? GVGUtils.getIconUrl(state.period) : '';
    if (!canEnter) {
      match.stopTimer();
      // All reasons but a missing guild are told as `noZone`, also when there is no state at all.
      // Only `enter` tells them apart.
      const why = state?.errCode === Barred.noGuild ? Prompt.noGuild : Prompt.noZone;
      writeState(entry, hasTold(PushCrossGvgZoneMsg) ? PromptProtoMgr.Instance.getProtoText(why) : '');
      return;
    }
    if (!wasAsked) GVGUtils.reqCrossGvgInfoGroup();
    match.startTimer();
    const label = langList('111049')[state.period] ?? '';
    // A period without a text gives an empty label, which is then passed in place of the time as
    // well, so no time stands there without its label.
    writeState(entry, label, label && toDateTime(state.periodCDTime));
    const guild = services.data.GuildData.mGuildData?.simpleInfo;
    setGuildItem(entry.m_n4, CutName(guild?.guildName), guild?.badgeQid);
    entry.m_n5.m_n1.url = ResPath.GVGIconPath('gvg_zmpm');
    if (state.isRegister) writeSmallRank(entry, state.rank);
    else {
      // Until the info was told, a missing registration may only mean that nothing has arrived
      // yet, so the red text waits for it.
      const text = hasTold(ResCrossGvgInfoMsg) ? lang('111021') : '';
      writeSmallRank(entry, 0, { text, strokeColor: '#A80000' });
    }
  }

  open(): void {
    whenTold(PushCrossGvgZoneMsg, () => this.enter());
  }

  private enter(): void {
    const rules = GVGMatchProtoMgr.Instance;
    // Without data the code is undefined, fits none of the cases below and leads to the page of
    // the war.
    const errCode = services.data.gvgMatch.getData()?.errCode;
    if (errCode === Barred.serverTooYoung) services.showPrompt(Prompt.serverTooYoung, [rules.q_openDay]);
    else if (errCode === Barred.guildTooLow) services.showPrompt(Prompt.guildTooLow, [rules.q_openGlevel]);
    else if (errCode === Barred.noZone) services.showPrompt(Prompt.noZone);
    else if (errCode === Barred.noGuild) openPage(PageUIType.guild);
    else openPage(PageUIType.guildWar);
  }
}

const NOT_BEGUN = -1;
const royaleSeason = () => services.data.BattleRoyaleNode.getData().season;

export const battleRoyale: HallMode = {
  watch(hall) {
    // The hall listens before the season is asked for, so the answer finds it ready to redraw.
    hall.redrawOn(ResBRSeasonInfoMsg, NotifyBRStageMsg);
    services.data.BattleRoyaleNode.getReq().reqBRRSeason();
  },
  small(entry) {
    const season = royaleSeason();
    // An announced season shows its start time in `m_n9` and hides `m_n3`; in all other cases it
    // is the other way round.
    const isAnnounced = season.hasSeason && season.getStageId() === NOT_BEGUN;
    entry.m_time.selectedIndex = isAnnounced ? 1 : 0;
    entry.m_n3.alpha = isAnnounced ? 0 : 1;
    entry.m_n3.icon = entry.m_n3.m_n1.text = '';
    entry.m_n9.html = isAnnounced ? lang('115001', season.getStartTimeTxt()) : '';
    // Only the clock line uses this label. Stage 0 has a text of its own, and the other stages
    // share the first one of the list.
    const label = season.getStageId() === 0 ? lang('109013') : (langList('109001')[0] ?? '');
    if (!hasTold(ResBRSeasonInfoMsg)) entry.m_n8.html = '';
    else
      entry.m_n8.html =
        !season.hasSeason || isAnnounced
          ? lang('109014')
          : clockLine(entry, label, toDateTime(season.getSeasonCd() / 1000));
  },
  open() {
    whenTold(ResBRSeasonInfoMsg, () => {
      if (royaleSeason().hasSeason) openBattleRoyale();
      else services.showPrompt(Prompt.noSeason);
    });
  },
};
