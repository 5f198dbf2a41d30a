import { ambilMilik } from '../../../sv-game/shared/bersih/saring';

// Themes and value cleaning of the overlay document. A leaf: the widgets' tables use it while they load.

export interface TemaOverlay {
  key: string;
  label: string;
  note: string;
  /** Accent colour. */
  acc: string;
  /** Background of previews. */
  scene: string;
  font: string;
}

const TEMA_OVERLAY: readonly TemaOverlay[] = (
  [
    ['arena', 'Arena', 'Lencana, pelat nama miring, gelembung putih', '#2EC4D6', '#1A1A1C', 'Plus Jakarta Sans'],
    ['bara', 'Bara', 'Gaming klasik, garis oranye', '#FF7A1A', '#2F3A2C', 'Chakra Petch'],
    ['gelembung', 'Gelembung', 'Seperti chat WhatsApp', '#FF4FA3', '#2E3B55', 'Poppins'],
    ['neon', 'Neon', 'Cyber menyala', '#22E4FF', '#120D26', 'Chakra Petch'],
    ['kaca', 'Kaca', 'Tembus pandang, blur lembut', '#8BE9FF', '#2B3550', 'Plus Jakarta Sans'],
    ['komik', 'Komik', 'Pop art, garis tebal', '#FF3B3B', '#3D4A6B', 'Bangers'],
    ['rpg', 'RPG', 'Kotak dialog game 8-bit', '#FFD84A', '#22304A', 'Press Start 2P'],
    ['terminal', 'Terminal', 'Gaya hacker', '#39FF6A', '#0B110D', 'Fira Code'],
    ['sultan', 'Sultan', 'Hitam emas, mewah', '#E8C15A', '#2A2620', 'Plus Jakarta Sans'],
    ['kawaii', 'Kawaii', 'Imut, pastel', '#F2559A', '#6E5A8A', 'Baloo 2'],
  ] as const
).map(([key, label, note, acc, scene, font]) => ({ key, label, note, acc, scene, font }));

/** Old keys, read as current ones. */
const TEMA_OVERLAY_LAMA: Readonly<Record<string, string>> = {
  klasik: 'bara',
  minimal: 'arena',
  piksel: 'rpg',
  emas: 'sultan',
  pastel: 'kawaii',
  militer: 'sultan',
  permen: 'kawaii',
  bening: 'kaca',
};

export function kunciTemaOverlay(kunci: unknown, bawaan: string): string {
  if (TEMA_OVERLAY.some(({ key }) => key === kunci)) return kunci as string;
  return ambilMilik(TEMA_OVERLAY_LAMA, kunci) ?? bawaan;
}

/** A text without control characters and broken surrogate pairs, cut to `batas` UTF-16 units. */
export function teksBersih(nilai: unknown, batas: number, bawaan = ''): string {
  if (typeof nilai !== 'string') return bawaan;
  const teks = nilai
    .replace(/[\u0000-\u001f\u007f-\u009f]/g, '')
    .trim()
    .slice(0, batas);
  return teks.replace(/\p{Surrogate}/gu, '').trim() || bawaan;
}

/** A number or a text of one, rounded and clamped. */
export function angkaRentang<B>(nilai: unknown, min: number, maks: number, bawaan: B): number | B {
  const angka = typeof nilai === 'number' || (typeof nilai === 'string' && nilai.trim()) ? Number(nilai) : Number.NaN;
  return Number.isFinite(angka) ? Math.min(maks, Math.max(min, Math.round(angka))) : bawaan;
}

/** A text that may name a field of a record; "" for the names that every record inherits. */
export function kunciAman(nilai: unknown): string {
  const kunci = teksBersih(nilai, 80);
  return kunci in {} ? '' : kunci;
}

export function urlGambarAman(nilai: unknown): string {
  const url = typeof nilai === 'string' ? nilai.trim() : '';
  return url.length <= 500 && /^https?:\/\/[^\s\u0000-\u001f\u007f-\u009f]+$/.test(url) ? url : '';
}
