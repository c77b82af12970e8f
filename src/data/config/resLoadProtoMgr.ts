import { ResPath } from '../../core/resPath';
import { num, type Row, table, txt } from './table';

/** Art to load before and during the game. */
export const q_artres_preload = table('q_artres_preload', {
  q_id: num,
  /** 0 for a UI package */
  q_file_type: num,
  /** 0 before the game, 1 quietly during it */
  q_load_type: num,
  q_scence_type: num,
  q_resaddr: txt,
});
type ArtFile = Row<typeof q_artres_preload>;

const UI_PACKAGE = 0;

export class ResLoadProtoMgr {
  static readonly Instance = new ResLoadProtoMgr();

  /** Addresses of files. */
  getResProto(fileTypes: readonly number[], loadType: number, scenes: readonly number[]): string[] {
    return filesOf(fileTypes, loadType, scenes).map(({ q_file_type, q_resaddr }) =>
      q_file_type === UI_PACKAGE ? ResPath.getFuiUrl(q_resaddr) : ResPath.UIPath + q_resaddr,
    );
  }

  /** Names of UI packages. */
  getFuiPkg(loadType: number, scenes: readonly number[]): string[] {
    return filesOf([UI_PACKAGE], loadType, scenes).map(file => file.q_resaddr);
  }
}

/** Without the rows that name no file: the login would wait for it in vain. */
function filesOf(fileTypes: readonly number[], loadType: number, scenes: readonly number[]): ArtFile[] {
  return q_artres_preload
    .values()
    .filter(
      file =>
        file.q_resaddr &&
        fileTypes.includes(file.q_file_type) &&
        file.q_load_type === loadType &&
        scenes.includes(file.q_scence_type),
    );
}
