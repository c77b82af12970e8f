const NAME = String.raw`[\w-]*(?:token|password|passwd|pwd|secret|idno|idcard)|(?:22)?sign`;
const QUOTE = `(?:["']|%22)?`;
const VALUE = String.raw`"(?:[^"\\]|\\.)*"|%22.*?%22|(?:(?!%26)[^&,}\s])*`;
const SECRET = new RegExp(String.raw`(\b(?:${NAME})${QUOTE}(?:\s*[:=]\s*|%3A|%3D))(?:${VALUE})`, 'gi');

/** An address, a query or a JSON text without what proves who a player is. */
export function maskSecrets(text: string) {
  return text.replace(SECRET, '$1***');
}
