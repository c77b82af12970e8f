/** Constants of the whole game, and a few values that belong to no single screen. */
export class GlobalConst {
  static readonly GodConst = { creationStar: 10, angerSpeedAttrId: 180 } as const;
  static readonly JiaoHuangDaTingWave = 13;
  static readonly beforePlayerData: unknown[] = [];
  static wingJLFlag = false;
  static autoUnwearFlag = false;
  /** Milliseconds. */
  static readonly tweenDuration = 300;

  // colours
  /** Text colour by item quality, 0 to 8. */
  static readonly EquiptColor = [
    '#000000',
    '#ffffff',
    '#5B8D26',
    '#00AEFF',
    '#D83DD9',
    '#F17700',
    '#F40000',
    '#F4E000',
    '#F4E000',
  ] as const;
  static readonly BLACK = '#000000';
  static readonly WHITE = '#FFFFFF';
  static readonly GREEN = '#8CFF50';
  static readonly DEEP_GREEN = '#00FF00';
  static readonly ORANGE = '#FFB400';
  static readonly GRAY = '#7D7D7D';
  static readonly DEEP_BLUE = '#3c648c';
  static readonly BLUE_GRAY = '#8cb4dc';
  static readonly BLUE_GRAY2 = '#8db8e0';
  static readonly CYAN = '#73ffff';
  static readonly PURPLE = '#fa6eff';
  static readonly RED = '#FF6464';
  static readonly DEEP_RED = '#FF0000';
  static readonly LIGHT_YELLOW = '#fff59f';
  static readonly LIGHT_YELLOW2 = '#FFE8B6';
  static readonly DEEP_YELLOW = '#ffdc64';
  static readonly HIGH_YELLOW = '#FFFC00';
  static readonly GRAY_WHITE = '#9198a8';
  static readonly GREEN_STROKE = '#224A08';
  static readonly BLUE_STROKE = '#0F204A';
  static readonly GRAY_STROKE = '#191924';
  static readonly PINK_STROKE = '#390F4A';

  // chat
  static readonly emojiReg = /@\d+@/g;
  /** In width units: 4 for an emoji, 2 for a CJK character, 1 for any other. The chat panel sets it by language. */
  static maxInputLength = 30;
  /** Seconds left until the player may write to the world again. */
  static chatCoolTime = 0;
  /** Milliseconds left until the next quick phrase. */
  static shortCoolTime = 0;
  static readonly saveChatData = true;
  static readonly littleChatShowTime = 3000;
  static readonly littleChatAnimTime = 2000;
  static readonly maxLittleChatCnt = 6;

  // fights
  /** Full anger and full health of a hero's bars. */
  static readonly maxSp = 10000;
  static readonly maxHp = 10000;
  /** Milliseconds. */
  static readonly hpFrhDura = 260;
  static readonly hpInitDura = 500;
  static readonly copyGoldHP = 100000;
  /** The whole of a probability or rate. */
  static readonly MAX_PROBABILITY = 10000;

  static readonly maxFBBuyCnt = 99;
  static readonly maxTwCnt = 3;
  /** The last step of the tutorial that can't be passed over. */
  static readonly guideForceLastId = 217110;
  /** While the account has no role on the chosen server. */
  static newRoleFlag = false;
  static readonly wxLimitMoneys: readonly number[] = [448];
}
