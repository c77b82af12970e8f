/*
 * Makes the special activity pages and their dialogs known to the registries when this module is
 * loaded. Each entry pairs an id with a function that imports the module and picks out its class,
 * so the code of a page is fetched only when that function is called. The imports of data classes
 * are for types alone and pull in none of that code.
 */
import type { ActSimProbability } from '../../../data/nodes/activities/activityRecords';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerWidget } from '../../common/activities/activityComMgr';
import { registerDialog } from '../../framework/registry';
import type { Title33Info } from './dice/title33Info';
import type { Title26Stage } from './ladder/title26Info';
import type { Title30Info } from './pass/title30Info';
import type { TowerData } from './tower/towerData';

/**
 * Ties each dialog type to the arguments that its opener must pass, so a wrong call fails at
 * compile time. DiceSelectDlg takes null, for example, as it needs nothing but a callback. A new
 * dialog needs an entry here as well as its registration below.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.Title26StageDlg]: readonly [stage: Title26Stage];
    [Type.Title30BuyDlg]: readonly [pass: Title30Info];
    [Type.Title30TaskDlg]: readonly [pass: Title30Info];
    [Type.Title33RankDlg]: readonly [board: Title33Info];
    [Type.Title33TaskDlg]: readonly [board: Title33Info];
    [Type.DiceSelectDlg]: null;
    [Type.TowerRankDlg]: TowerData;
    [Type.TowerTaskDlg]: TowerData;
    [Type.TowerTaskServerDlg]: TowerData;
    [Type.TowerRewardPreviewDlg]: readonly ActSimProbability[];
  }
}

registerWidget(1018, () => import('./boss/bossTitle').then(m => m.NewActivityTitle_18));
registerWidget(1024, () => import('./rankings/podiumTitle').then(m => m.NewActivityTitle_24));
registerWidget(1026, () => import('./ladder/ladderTitle').then(m => m.NewActivityTitle_26));
registerWidget(1030, () => import('./pass/passTitle').then(m => m.NewActivityTitle_30));
registerWidget(1033, () => import('./dice/diceTitle').then(m => m.NewActivityTitle_33));
registerWidget(1034, () => import('./tower/towerBuildPanel').then(m => m.TowerBuildPanel));
registerWidget(1035, () => import('./targets/godHeartTitle').then(m => m.NewActivityTitle_GodHeart));
registerWidget(1037, () => import('./rankings/flowerTitle').then(m => m.NewActivity_Flower));

/**
 * Dialogs that live in one module share its loader. A module is evaluated once, so later calls get
 * the same one.
 */
const pass = () => import('./pass/passDialogs');
const dice = () => import('./dice/diceDialogs');
const tower = () => import('./tower/towerDialogs');
registerDialog(Type.Title26StageDlg, () => import('./ladder/title26StageDlg').then(m => m.Title26StageDlg));
registerDialog(Type.Title30BuyDlg, () => pass().then(m => m.Title30BuyDlg));
registerDialog(Type.Title30TaskDlg, () => pass().then(m => m.Title30TaskDlg));
registerDialog(Type.Title33RankDlg, () => dice().then(m => m.Title33RankDlg));
registerDialog(Type.Title33TaskDlg, () => dice().then(m => m.Title33TaskDlg));
registerDialog(Type.DiceSelectDlg, () => dice().then(m => m.DiceSelectDlg));
registerDialog(Type.TowerRankDlg, () => tower().then(m => m.TowerRankDlg));
registerDialog(Type.TowerTaskDlg, () => tower().then(m => m.TowerTaskDlg));
registerDialog(Type.TowerTaskServerDlg, () => tower().then(m => m.TowerTaskServerDlg));
registerDialog(Type.TowerRewardPreviewDlg, () => tower().then(m => m.TowerRewardPreviewDlg));
