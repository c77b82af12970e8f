/*
 * Gives the rows of troops their titles and fills places that have no hero to show, with the
 * hidden picture when the troop is concealed.
 */
import { sysPicture } from '../../../core/resPath';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { warpWords2 } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import { godItemUInil } from '../../framework/icons/heroIcon';
import type { Part } from './players';

export type TroopRow = Part<'TroopRow'>;

/**
 * Positions count from 0 and titles from 1, so position 0 is given the number 1.
 */
export const titleOf = (position: number) =>
  warpWords2(CrossArenaProtoManager.Instance.Lang109006(1), position + 1);

/** An empty place, or one of a troop that is hidden. */
export const drawNobody = (icon: Component, isHidden: boolean) =>
  godItemUInil(icon, isHidden ? sysPicture('gvg_icon_h') : '');
