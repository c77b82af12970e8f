/*
 * Gathers the service settings and the player's identity into one shared record and hands it to
 * the customer service object on the host page. Without that object the record is still filled,
 * but nothing is started.
 */
import { cfg } from '../../framework/cfg';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { hostPage } from '../hostPage';

/** Tells the snippet of an outside customer service who asks; it then shows its own pages over the game. */
export class AIHelp {
  static readonly Instance = new AIHelp();
  static readonly elva_conf = {
    appId: '',
    appKey: '',
    appName: '',
    userUid: '',
    userName: '',
    language: '',
    style: 1,
    domain: '',
  };

  get isPresent(): boolean {
    return !!hostPage.elvah5;
  }

  init(): void {
    cfg.faqParams ??= {};
    cfg.faqParams.appName ||= lang('107422');
    const { appId = '', appKey = '', appName, language = '', style = 1, domain, domain2 } = cfg.faqParams;
    const { personId, name } = services.data.CharactorInfo;
    const player = { userUid: String(personId), userName: name };
    // The style counts from 1: 1 takes domain, 2 takes domain2, and a style without a domain gives
    // an empty text.
    const service = { appId, appKey, appName, language, style, domain: [domain, domain2][style - 1] ?? '' };
    Object.assign(AIHelp.elva_conf, service, player);
    hostPage.elvah5?.init(AIHelp.elva_conf);
  }
}
