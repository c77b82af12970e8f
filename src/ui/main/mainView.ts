import type { View } from '../../platform/kit/package';
import type { PageMain } from '../packages/PageMain';

type Components = (typeof PageMain)['components'];
type ViewOf<Name extends keyof Components> = View<Components[Name]>;

// The views of the main page, for those who fill a part of it.

export type MainView = ViewOf<'Main'>;
export type HeaderView = ViewOf<'TopCom'>;
export type FooterView = ViewOf<'footerGroup'>;
export type FootIconView = ViewOf<'FootIcon'>;
export type LeftColumnView = ViewOf<'leftButtonCom'>;
export type RightColumnView = ViewOf<'RightButtons'>;
/** An icon of a function in one of the lists. */
export type MainIconView = ViewOf<'MainIcon'>;
export type LittleIconView = ViewOf<'littleIcon'>;
export type PromptIconView = ViewOf<'PromptIcon'>;
export type PayButtonView = ViewOf<'PayButton'>;
export type PlatformIconView = ViewOf<'OtherButton'>;
export type TickerRowView = ViewOf<'LittleText'>;
