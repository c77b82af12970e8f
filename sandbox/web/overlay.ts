export type Overlay = ReturnType<typeof makeOverlay>;

/**
 * What a phone would show over the game. In its place the player reads what would happen, in his language. Runs in the
 * page, so it may use nothing but its argument.
 */
export function makeOverlay(language = 'en') {
  const put = (tag: string, text: string, style: string) => {
    const element = globalThis.document?.createElement(tag);
    if (!element) return undefined;
    element.textContent = text;
    element.style.cssText = `position:fixed;z-index:9;border:0;border-radius:8px;color:#fff;font:bold 16px sans-serif;${style}`;
    return document.body.appendChild(element);
  };
  return {
    put,
    tell(english: string, russian: string) {
      const text = language === 'ru' ? russian : english;
      const line = put(
        'div',
        text,
        'top:8px;left:50%;translate:-50%;width:max-content;max-width:90%;padding:8px 16px;background:#000c',
      );
      if (line) setTimeout(() => line.remove(), 3000);
    },
  };
}
