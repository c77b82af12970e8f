import { lang } from '../../framework/utils/lang';

/** What a purchase says, when what is bought ends with the server's day, used or not. */
export const forToday = (words = ''): string => `${words}${words && '\n'}${lang('lostTomorrow')}`;
