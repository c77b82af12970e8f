/*
 * Registers the world boss page and its three dialogs under their keys, each with a loader that
 * imports its module only when called.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Merged into the shared interface, so each type here has to agree with what that dialog's `fill`
 * takes.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.BossAwrad]: import('./bossAwrad').BossAwradArgs;
    /** The bosses who are back. */
    [Type.ReviveBoss]: readonly number[];
    /** The boss. */
    [Type.WorldBossHurtRank]: number;
  }
}

registerPage(PageUIType.worldBoss, () => import('./worldBoss').then(m => m.WorldBoss), {
  changes: ['onChangBoss'],
});
registerDialog(Type.BossAwrad, () => import('./bossAwrad').then(m => m.BossAwrad));
registerDialog(Type.ReviveBoss, () => import('./reviveBoss').then(m => m.ReviveBoss));
registerDialog(Type.WorldBossHurtRank, () => import('./worldBossHurtRank').then(m => m.WorldBossHurtRank));
