/**
 * What outside platforms add to the shell. The player shares, watches and allows everything at once; what would leave
 * the game only shows a line. Runs in the page, so it may use nothing but its argument.
 */
export function makePlatformShell(page: Record<string, (answer: string) => void>) {
  let platformButton: HTMLElement | undefined;

  const overGame = (tag: string, text: string, style: string) => {
    const element = globalThis.document?.createElement(tag);
    if (!element) return undefined;
    element.textContent = text;
    element.style.cssText = `position:fixed;z-index:9;border:0;border-radius:8px;color:#fff;font:bold 16px sans-serif;${style}`;
    return document.body.appendChild(element);
  };
  const tell = (text: string) => () => {
    const line = overGame('div', text, 'top:8px;left:50%;translate:-50%;padding:8px 16px;background:#000c');
    if (line) setTimeout(() => line.remove(), 2000);
  };
  const agree = (text: string) => (answer: string) => {
    tell(text)();
    page[answer]('1');
  };

  return {
    SdkShowRewardedAd: agree('An advert would play here.'),
    SdkShareMessage: agree('Shared with your friends.'),
    SdkAuthorize: agree('The game may see your profile.'),
    ChannelShare: agree('Shared with your friends.'),
    ChannelBind: agree('Your account is bound.'),
    ChannelLike: tell('You like the game.'),
    ChannelLine: tell('The VIP line would open here.'),
    SdkOpenFacebook: tell("The game's page would open here."),
    SdkOpenDiscord: tell("The game's community would open here."),
    SdkOpenBlueVip: tell('The membership would be sold here.'),
    SdkLoadSubscription: tell("The store's list of subscriptions would open here."),
    SdkRestoreSubscription: tell('There is nothing to restore.'),
    SdkSubscribe(answer: string, offer: string) {
      const { tmplIds } = JSON.parse(offer) as { tmplIds: string[] };
      page[answer](JSON.stringify(Object.fromEntries(tmplIds.map(id => [id, 'accept']))));
    },
    SdkShowUserInfoBtn(answer: string, wanted: string) {
      const { text, x, y, width, height, screenWidth } = JSON.parse(wanted);
      const game = globalThis.document?.querySelector('canvas')?.getBoundingClientRect();
      if (!game) return;
      const scale = game.width / screenWidth;
      const place = `left:${game.left + x * scale}px;top:${game.top + y * scale}px;width:${width * scale}px;height:${height * scale}px`;
      platformButton?.remove();
      platformButton = overGame('button', text, `background:#2f9e55;${place}`);
      platformButton?.addEventListener('click', () => page[answer]?.('1'));
    },
    SdkHideUserInfoBtn: () => platformButton?.remove(),
  };
}
