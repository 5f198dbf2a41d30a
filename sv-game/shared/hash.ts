/** The 32-bit FNV-1a hash of a text, unsigned, over its UTF-16 code units. */
export function hashTeks(teks: string): number {
  let hash = 0x811c9dc5;
  for (let i = 0; i < teks.length; i++) hash = Math.imul(hash ^ teks.charCodeAt(i), 0x01000193);
  return hash >>> 0;
}
