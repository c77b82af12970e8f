/*
 * Describes the variants in which the program can be started, as plain data. Each entry of the
 * table joins a title with the settings that differ, and some add data for the login or settings
 * from the shell. The names of the entries become a type, so a misspelt edition is found when
 * compiling.
 */
import type { Cfg } from '../src/framework/cfg';

/** What an outside platform changes: the start-up settings, and what its shell tells at the login. */
export interface Edition {
  title: string;
  /**
   * Some flags are numbers and others are text, even side by side (`enableQQPack: 1`,
   * `enableShare: '1'`). Keep the kind of each: a strict comparison tells them apart.
   */
  settings: Cfg;
  login?: object;
  /** The settings that its shell adds. */
  appInfo?: Cfg;
}

/** The first server on which players may sponsor a creator. */
export const SPONSORS_SERVER = 6510487;

/**
 * Spread first into the editions that use it, so a setting of the same name written after it wins.
 */
const app = {
  appDownLoadUrl: 'https://example.org/app',
  appDownLoadUrlForIOS: 'https://example.org/ios-app',
};

/**
 * With `satisfies`, each entry is checked against `Edition` but the exact keys stay known. A plain
 * annotation as a record would widen `EditionName` to any string.
 */
export const editions = {
  plain: { title: 'The plain edition', settings: {} },
  hall: {
    title: 'The edition of the game hall',
    settings: { isHCChannel: 1, addDeskType: 1, bigPlayerParam: { enable: 1 }, enableRedPack: 1 },
    login: { extension: { ret: 0, is_blue_vip: 1, blue_vip_level: 3 } },
  },
  miniGame: {
    title: 'The mini game',
    settings: {
      ...app,
      runtime: 'qq',
      enableQQPack: 1,
      enableShare: '1',
      enableAuthorize: 1,
      enableSubscribe: '1',
      downLoadIcon: '1',
    },
  },
  community: {
    title: 'The edition with a community',
    settings: {
      ...app,
      enableShare: '2',
      enableFBDiscord: '1',
      PublicAcc: '1',
      advertAppDownLoad: 1,
      enableJumpPage: 1,
    },
  },
  zandro: {
    title: 'The edition of the publishing channel',
    settings: {
      enableFBDiscord: '2',
      zandroParam: {
        shareFunc: 'ChannelShare',
        likeFunc: 'ChannelLike',
        accountBindFunc: 'ChannelBind',
        lineFunc: 'ChannelLine',
        vipLine: 'vip@example.org',
      },
    },
  },
  store: {
    title: 'The edition of a store with subscriptions',
    settings: {
      cardType: '2',
      subscribeType: '2',
      subscribeParam: { renewUrl: 'https://example.org/renewal' },
    },
    login: { setExtra: { payGuide: 1 } },
  },
  unpaid: {
    title: 'The edition that may not sell',
    settings: {},
    appInfo: { platForm: 'uwp', auditState: '1' },
  },
  closing: {
    title: 'The edition that closes, and gives each role a code',
    settings: { enableCharMove: '1' },
  },
  successor: { title: 'The edition that takes roles over by their codes', settings: { enableCharMove: '2' } },
  sponsors: { title: 'The edition with creators, on their own server', settings: { siaState: 1 } },
} satisfies Record<string, Edition>;

export type EditionName = keyof typeof editions;
