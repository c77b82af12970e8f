import { MsgDispatcher } from '../framework/msgDispatcher';
import { ResActivityDetailInfoMsg } from '../protocol/activities';
import {
  ResArenaChallengeRankInfoMsg,
  ResArenaRankEntrysInfoMsg,
  ResArenaReportInfosMsg,
} from '../protocol/arena';
import { ResCrossArenaMatchMsg, ResCrossArenaReportMsg, ResCrossSocreRankMsg } from '../protocol/crossArena';
import { ResMailDetailMsg, ResMailSimpleListMsg } from '../protocol/mail';
import { PersonalNoticeMsg } from '../protocol/notice';
import { ResStarSglPanelInfoMsg } from '../protocol/starCopy';
import { I18nMgr } from './i18nMgr';

/** The prompt whose values are texts in several languages. */
const PROMPT_IN_ALL_LANGUAGES = 300001;

/**
 * Translates the names in the server's messages. It must run before any data node is made: then it sees every message
 * first, and whoever reads the message after it finds the names translated.
 */
export function translateMessages(): void {
  const i18n = I18nMgr.Instance;
  const name = (one: { name: string }) => {
    one.name = i18n.parseLocName(one.name);
  };
  const listen = <M extends object>(message: new () => M, translate: (message: M) => void) =>
    MsgDispatcher.Instance.addNetListen(i18n, translate, message);

  listen(ResMailSimpleListMsg, ({ simples }) => simples.forEach(mail => i18n.replaceLocNameArr(mail.params)));
  listen(ResMailDetailMsg, ({ detail }) => i18n.replaceLocNameArr(detail.params));
  listen(ResStarSglPanelInfoMsg, ({ gods }) => {
    for (const god of gods) god.roleName = i18n.parseLocName(god.roleName);
  });
  listen(ResCrossArenaMatchMsg, ({ playerInfo }) => playerInfo.forEach(entry => name(entry.playerInfo)));
  listen(ResArenaChallengeRankInfoMsg, ({ entrysInfos }) =>
    entrysInfos.forEach(entry => name(entry.playerInfo)),
  );
  listen(ResArenaRankEntrysInfoMsg, ({ entrysInfos }) =>
    entrysInfos.forEach(entry => name(entry.playerInfo)),
  );
  listen(ResArenaReportInfosMsg, ({ reports }) => reports.forEach(report => name(report.enemyInfo)));
  listen(ResCrossArenaReportMsg, ({ reports }) => reports.forEach(name));
  listen(ResCrossSocreRankMsg, ({ myItem, ranks }) =>
    [myItem, ...ranks].forEach(entry => name(entry.playerSimple)),
  );
  listen(PersonalNoticeMsg, translateNotice);
  listen(ResActivityDetailInfoMsg, ({ detail }) => {
    const widgets = [...detail.activityWidgets, ...detail.missions.flatMap(mission => mission.widgets)];
    for (const widget of widgets) widget.params = widget.params.map(text => i18n.getMoneyTxt(text));
  });
}

/** The chat keeps notices as well, and tells them later as lines. */
export function translateNotice(notice: Pick<PersonalNoticeMsg, 'promptIndex' | 'values'>): void {
  const i18n = I18nMgr.Instance;
  if (notice.promptIndex === PROMPT_IN_ALL_LANGUAGES)
    notice.values = notice.values.map(value => i18n.parseLocJson(value));
  i18n.replaceLocNameArr(notice.values);
}
