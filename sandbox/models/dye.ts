/** Colours between these hues are those of faces, wood and leather, which no dye changes. */
const NATURAL = [12, 40] as const;

/** Turns the hue of a colour "#rrggbb" by so many degrees. */
function dyed(color: string, turn: number): string {
  const [r, g, b] = [1, 3, 5].map(at => Number.parseInt(color.slice(at, at + 2), 16));
  const high = Math.max(r, g, b);
  const range = high - Math.min(r, g, b);
  if (!range) return color;
  const sixths = high === r ? (g - b) / range + 6 : high === g ? (b - r) / range + 2 : (r - g) / range + 4;
  const hue = (sixths * 60) % 360;
  if (hue >= NATURAL[0] && hue <= NATURAL[1]) return color;
  const channel = (offset: number) => {
    const k = (offset + (hue + turn) / 60) % 6;
    return Math.round(high - range * Math.max(0, Math.min(k, 4 - k, 1)));
  };
  return `#${[5, 3, 1].map(offset => channel(offset).toString(16).padStart(2, '0')).join('')}`;
}

/** Dyes every colour that stands in a text. */
export const dye = (text: string, turn: number): string =>
  text.replace(/#[0-9a-f]{6}\b/gi, color => dyed(color, turn));

/** Skins are heroes in other colours: by how much each turns the hues, by the name of its model. */
export const dyes = {
  M_knight_2: { of: 'M_knight_1', turn: 150 },
  M_knight_3: { of: 'M_knight_1', turn: 270 },
  M_archer_2: { of: 'M_archer_1', turn: 100 },
  M_mage_2: { of: 'M_mage_1', turn: 110 },
  M_sunPriest_2: { of: 'M_sunPriest_1', turn: 190 },
} as const;
