import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';

/** What the sounds are called, for the event "Play_Sound". */
export const SoundType = {
  LOGIN_BUTTON: 'button',
  BUTTON: 'back',
  CLOSE: 'back',
  OPEN_PAGE: 'back',
  OBTAIN_REWARD: 'obtainReward',
  VICTORY: 'victory',
  DEFEAT: 'defeat',
  DRESS_EQUIP: 'intensify',
  EQUIPLVLUP: 'zbshengjie',
  LUCKY_CAT: 'luckycat',
  CHOUKA1: 'chouka1',
  CHOUKA2: 'chouka2',
  ROLL_ONE: 'roll_one',
  ROLL_TEN: 'roll_ten',
  ROLL_START: 'tanbao1',
  ROLL_END: 'tanbao2',
  ROLL: 'roll',
  HOOKGOLD: 'hookgold',
  BIGSHIP: 'bigship',
  GOLD: 'gold',
  GETITEM: 'getitem',
  GODEVO: 'godevo',
  POWERUP: 'powerup',
  LEVELUP: 'zjlevelup',
  SKILLUP: 'skillup',
  GODTILIAN: 'tilian',
  GJUP: 'gjup',
  QUICKFT: 'quickft',
  FRESH: 'refresh',
  GVG_MATCH: 'gvgpipei',
  JT_FLOP: 'flop',
  JT_GOODCARD: 'goodcard',
  JT_ONEDEAL: 'onedeal',
  JT_TENDEAL: 'tendeal',
  TRANSFER: 'transfer',
  REGRESSION: 'regression',
  ARM_COMP: 'wz_synthesis',
  CAMP_RANDOM: 'pick',
  DIE: 'die',
} as const;

/** `cut` turns the music down while the sound plays; `closeByGuide` lets it give way to the voice of the guide. */
export function playSound(...sound: [name: string, cut?: boolean, closeByGuide?: boolean]): void {
  MsgDispatcher.Instance.sendEvent(Message.Play_Sound, ...sound);
}

export const playButtonSound = (): void => playSound(SoundType.BUTTON);
