/*
 * Gathers what the runner's screens share: its settings with their defaults, picture addresses,
 * and the functions that open its dialogs. The settings are functions, so each call reads cfg
 * afresh and a value that arrives late still counts. The small dialogs hand a Choice to the
 * callback they are given, while openStageGame reports a RunResult.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import {
  BreakThroughProtoMgr,
  FIRST_STAGE,
  PAST_LAST_STAGE,
} from '../../../data/config/adventure/breakThroughProtoMgr';
import { getSimpleItems } from '../../../data/text/simpleItems';
import { type Cfg, cfg } from '../../../framework/cfg';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openBreakThrough, runnerLook } from '../../common/openRunner';
import { openDialog } from '../../framework/openDialog';

/** What the small dialogs answer. */
export const Choice = { leave: 0, goOn: 1 } as const;
export const RunResult = { lost: 0, won: 1 } as const;

type Answer = (choice: number) => void;
type SettingName = keyof NonNullable<Cfg['breakThroughParam']>;

/**
 * The conversion lets the number 1 and the text '1' count alike.
 */
export const isInReview = () => String(cfg.auditState) === '1';
export const pictureUrl = (file: string) => `${ResPath.UIPath}${file}`;
/** A picture that is the same in every language. */
export const commonPictureUrl = (file: string) => `${ResPath.CommonUIPath}${file}`;

/**
 * A missing setting and one that isn't a number both become 0.
 */
const setting = (name: SettingName) => Number(cfg.breakThroughParam?.[name]) || 0;
/**
 * For values where 0 would make no sense: a stagePassEvent that is missing, 0 or -3 gives 16, and
 * '20' gives 20.
 */
const positive = (name: SettingName, otherwise: number) => (setting(name) > 0 ? setting(name) : otherwise);

/** The runner's settings, which the host page gives, and its screens. */
export const BreakThoughUtils = {
  baseUrl: 'ui://MGBreakThrough/',
  firstStageId: FIRST_STAGE,
  maxStageId: PAST_LAST_STAGE,

  // Needs both the review state and the setting, whereas the skip button below is hidden in that
  // state and from new players.
  enableLoop: () => isInReview() && setting('enableLoop') === 1,
  isShowSkipButton: () => !isInReview() && !GameConfig.newPlayer,
  enableBullet: () => setting('enableBullet') === 1,
  enableRoadblock: () => setting('enableRoadblock') === 1,
  bossPosX: () => setting('bossPosX'),
  /** So many road events make a stage. */
  stagePassEvent: () => positive('stagePassEvent', 16),
  playerHp: () => positive('playerHp', 10),
  bulletInjure: () => positive('bulletInjure', 1),
  roadblockInjure: () => positive('roadblockInjure', 1),

  openBreakThrough,

  /** The callback gets the `RunResult` of the last run, or nothing if none has ended. */
  openStageGame(callback?: (result?: number) => void) {
    openDialog(Type.BreakThroughMain, null, { ...runnerLook(), callback });
  },

  openFail: (callback: Answer) => openEnd(Type.BreakThroughFailDlg, callback),
  openSuccess: (callback: Answer) => openEnd(Type.BreakThroughSuccessDlg, callback),

  openCloseGame(callback: Answer) {
    openDialog(Type.BreakThroughCloseDlg, null, { isModal: true, callback });
  },

  openRewardDlg() {
    // Without a run config the parser gets undefined. The counts are turned into numbers for the
    // gift dialog.
    const items = getSimpleItems(BreakThroughProtoMgr.Instance.getRunCfg()?.q_param);
    const rewards = items.map(({ itemModelId, num }) => ({ itemModelId, num: Number(num) }));
    openDialog(Type.GetGiftTip, rewards, { skipOrderOpen: true });
  },
};

function openEnd(
  type: typeof Type.BreakThroughFailDlg | typeof Type.BreakThroughSuccessDlg,
  callback: Answer,
) {
  // Puts away the question about leaving first, so that it can't be answered beside the dialog of
  // the end.
  closeDialogByType(Type.BreakThroughCloseDlg);
  openDialog(type, null, { isModal: true, callback });
}
