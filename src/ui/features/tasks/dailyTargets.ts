/*
 * Maps the number of a daily task's target to an action, through two tables that differ in whether
 * the dialog is hidden first. Most entries are built by small helpers that return a function, so
 * the description of the dialog to come back to is made when the action runs and not when the
 * module loads. Links skip the tables and go through followLink.
 */
import { H5Console } from '../../../framework/h5Console';
import type { PageType } from '../../../framework/pageUIType';
import { PageUIType as Page } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { neighbours } from '../../framework/neighbours';
import { openPage } from '../../framework/openPage';
import { link_Click } from '../../framework/utils/links';
import { hasGuild } from '../../framework/utils/playerState';
import { getDailyDialogVo, openDialogWindow } from '../../framework/utils/uiNav';
import {
  OpenQuickFightDialog,
  openGoldExchangeWindow,
  showGuildTreeDialog,
} from '../../framework/utils/uiOpeners';

// Where "go" of a daily task leads, by its `q_uitype`. What it opens brings the dialog back when it closes.

type Go = (tab: number) => void;

const CAMPAIGN = 'Panel_110';
const SHOW_CHAT = 0;

const nothing = () => {};
/**
 * Adds the mark to the object that getDailyDialogVo returns and passes that same object on.
 */
const wayBack = (tab?: number) => Object.assign(getDailyDialogVo(tab), { leadsBack: true });
const reopen = () => openDialogWindow(wayBack());
const link = (address: string) => () => link_Click(address, getDailyDialogVo());
const page =
  (type: PageType, tab = 0) =>
  () =>
    openPage(type, tab, { isCloseAndOpenOtherPage: true, openDialogVo: getDailyDialogVo() });

/**
 * Switches one of the two hints on and the other off: 53 points at the box, 52 at the boss.
 * Without a main page only the link is followed.
 */
function onRoad(pointsAtBox: boolean): void {
  neighbours.mainPage?.changeBoxGuideActivity(pointsAtBox);
  neighbours.mainPage?.changeBossGuideActivity(!pointsAtBox);
  link_Click(CAMPAIGN);
}

function chat(tab: number): void {
  // Carries the tab along, so that closing the chat can lead back to the one the player left.
  const data = { show: true, closeOpenDialogVo: wayBack(tab) };
  services.sendUIMsg(UIMsgType.notifyPage, { type: SHOW_CHAT, data });
}

/** The dialog stays open for these. */
const inPlace: Readonly<Record<number, Go | undefined>> = {
  [-1]: nothing,
  [-2]: () => openGoldExchangeWindow(),
  49: () => openGoldExchangeWindow(),
};

/**
 * The dialog is hidden before these run. Entries with `nothing` therefore just close it, unlike -1
 * above, which leaves it open.
 */
const elsewhere: Readonly<Record<number, Go | undefined>> = {
  [-3]: chat,
  2: nothing,
  14: page(Page.altar),
  // `page` only builds the action, hence the second pair of brackets that runs it at once.
  22: () => (hasGuild() ? showGuildTreeDialog(reopen) : page(Page.guild)()),
  23: link('Panel_149'),
  24: page(Page.worldBoss),
  38: page(Page.twelveStars),
  39: page(Page.abyss),
  // No page has this number.
  41: nothing,
  42: page(Page.soulFerry),
  43: page(Page.arenaHall),
  44: page(Page.society),
  45: page(Page.guild, 1),
  46: link('Panel_331'),
  47: () => OpenQuickFightDialog(reopen),
  48: page(Page.treasureHunt),
  50: page(Page.smelt),
  51: page(Page.devil),
  52: () => onRoad(false),
  53: () => onRoad(true),
};

export function goToTarget(target: number, tab: number, hideDialog: () => void): void {
  // Comes before the action, so hiding can't affect what the action opens. A number in neither
  // table hides the dialog too and then logs an error.
  if (!inPlace[target]) hideDialog();
  const go = inPlace[target] ?? elsewhere[target];
  if (go) go(tab);
  else H5Console.error(`A daily task leads to ${target}, which is unknown`);
}

/** The same for a task with a link. */
export function followLink(address: string, tab: number): void {
  link_Click(address, getDailyDialogVo(tab));
  // Letter case is ignored in the comparison. The hint is switched on after the link has been
  // followed, and only for this one address.
  if (address.toLowerCase() === CAMPAIGN.toLowerCase()) neighbours.mainPage?.changeBossGuideActivity(true);
}
