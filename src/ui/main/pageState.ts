import type { MainPageMode } from './mainPageApi';

/** What the parts of the main page ask of the whole. */
export interface PageState {
  readonly m_Type: MainPageMode;
  /** The tutorial holds the screen. */
  readonly m_setGuide: boolean;
  readonly isDispose: boolean;
  /** Does what the button of a function does. */
  onClickButton(functionId: number): void;
  /** Places what follows the small icons. */
  setIconsPosY(): void;
}
