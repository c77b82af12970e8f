/** A request to cover the screen, or to uncover it. */
export class MaskVO {
  constructor(
    public show = false,
    /** Empty for a tip of the loading screens. */
    public message = '',
    /** 1 and 2 are plain, all others a curtain. */
    public maskType = 0,
    /** Whether a tap takes the cover off. */
    public isHide = false,
    /** Called once when the cover leaves. */
    public closeCb: (() => void) | null = null,
    /** 1 is the loading screen, which only a request with 1 takes off. */
    public actionType = 0,
  ) {}
}
