import { ambilMilik, keRekam } from '../../../../sv-game/shared/bersih/saring';
import { angkaAman, formatAngka, formatDesimal } from '../../dasar/angka';

// How widgets and their announcements write names, numbers and texts.

/** Fills the placeholders that have a value, all in one pass; others stay. */
export const isiKurung = (teks: string, nilai: Readonly<Record<string, unknown>>): string =>
  teks.replace(/\{(\w+)\}/g, (utuh, kunci: string) => String(ambilMilik(nilai, kunci) ?? utuh));

/** A widget's own text, "" when it has none. */
export function teksMilik(teks: unknown, kunci: string): string {
  const isi = ambilMilik(keRekam(teks), kunci);
  return typeof isi === 'string' ? isi.trim() : '';
}

/** The widget's choice of whole or short numbers. */
interface AdaAngka {
  angka?: unknown;
}

/** "1.500", or "1,5rb" where the widget wants short numbers. */
export function formatNilaiRaja(widget: AdaAngka | null | undefined, nilai: unknown): string {
  const bulat = Math.max(0, Math.round(angkaAman(nilai)));
  if (widget?.angka !== 'ringkas' || bulat < 1000) return formatAngka(bulat);
  const ratusan = Math.round(bulat / 100);
  return ratusan < 10_000 ? `${formatDesimal(ratusan / 10)}rb` : `${formatDesimal(bulat / 1_000_000)}jt`;
}

export const formatRupiahRingkas = (widget: AdaAngka | null | undefined, nilai: unknown): string =>
  `Rp${formatNilaiRaja(widget, nilai)}`;

/** A viewer's name as the widget shows names. */
export function namaTampilPenonton(
  widget: { namaTampil?: unknown } | null | undefined,
  { name, handle }: { name?: string; handle?: string },
): string {
  if (widget?.namaTampil === 'username' && handle) return `@${handle.replace(/^@/, '')}`;
  return name || handle || '';
}
