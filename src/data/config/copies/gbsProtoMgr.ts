import { loc, num, table } from '../table';

export const GbsId = {
  epic1: 1001,
  epic2: 1002,
  epic3: 1003,
  legend1: 1004,
  legend2: 1005,
  god: 1006,
} as const;

export const q_statue_title = table('q_statue_title', {
  q_id: num,
  q_title_name: loc,
  q_guardian_model: num,
});

/** The statues that players take from one another. So far only who guards them. */
export class GbsProtoMgr {
  static readonly Instance = new GbsProtoMgr();

  readonly getStatue = q_statue_title.find;
}
