import { langList } from '../../../framework/utils/lang';

export const CampUtil = {
  /** Camps count from 1. */
  getCampName: (camp: number): string => langList('campNames')[camp - 1] ?? '',
};
