import { announce } from '../../../core/announcements';
import { services } from '../../../framework/services';
import { q_funcopen } from '../../config/qFuncopenProtoManger';

const ANNOUNCED = 1;

/** Announces functions that have just opened, one after another. */
export class NewFunctions {
  /** Those that need the lowest level come first. */
  newOpenFuncList: number[] = [];

  /** `isThere` tells whether the player still has one when its turn comes: it may have closed again. */
  constructor(private readonly isThere: (functionId: number) => boolean) {}

  add(id: number): void {
    if (q_funcopen.get(id)?.q_opendoor !== ANNOUNCED || this.newOpenFuncList.includes(id)) return;
    this.newOpenFuncList.push(id);
    this.newOpenFuncList.sort((a, b) => levelOf(a) - levelOf(b));
    announce('news', () => this.showNext());
  }

  /** The player has read of it elsewhere. */
  forget(id: number): void {
    this.newOpenFuncList = this.newOpenFuncList.filter(other => other !== id);
  }

  private showNext(): void {
    this.newOpenFuncList = this.newOpenFuncList.filter(this.isThere);
    const id = this.newOpenFuncList.shift();
    if (id) services.windows.openNewFuncDlg(q_funcopen.get(id)!);
  }
}

const levelOf = (id: number) => q_funcopen.get(id)?.q_needlv ?? 0;
