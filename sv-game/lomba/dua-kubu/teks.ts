import type { IsiTeks } from '../../runtime/kanvas/cache-teks';
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { denganElipsis } from '../../shared/bersih/nama';
import { NAMA_TERKECIL } from '../mesin/hud/teks';
import { type Ctx, type JenisHuruf, type OpsiTeksLomba, tulisTeksLomba, ukurTeksLomba } from '../mesin/kanvas';

/** A text shrinks to this share of its size, but no further than can be read, and is shortened from there on. */
const KECIL = 0.8;
const INGAT_MAKS = 600;
/** What follows a name says what happened, so the name gives way: "×12 · SOANG", "· SOANG", "gabung Tim Kuali", "♥ ×8". */
const EKOR = / ×\d[\d.,]*(?: · [^·]*)?$| gabung .*$| ♥ ×\d[\d.,]*$| · \+\d[\d.,]* penonton$| · [^·\d]*$/;
/** "418.248 m": without its last digits it would be another number. */
const ANGKA = /^\+?\d{1,3}(?:\.\d{3})+(?: (?:m|koin))?$/i;
const POLOS: OpsiTeksLomba = {};

export function pendekkanTeks(teks: string, muat: (teks: string) => boolean): string {
  if (ANGKA.test(teks)) return teks;
  const letak = teks.search(EKOR);
  const ekor = letak > 0 ? teks.slice(letak) : '';
  const huruf = [...teks.slice(0, teks.length - ekor.length)];
  const dengan = (banyak: number) => denganElipsis(huruf.slice(0, banyak).join('').trimEnd()) + ekor;
  let [bawah, atas] = [0, huruf.length];
  while (bawah < atas) {
    const tengah = Math.ceil((bawah + atas) / 2);
    if (muat(dengan(tengah))) bawah = tengah;
    else atas = tengah - 1;
  }
  return dengan(bawah);
}

const buatPengepas = () =>
  hafalkan((huruf: JenisHuruf, px: number, maksW: number, teks: string) => {
    const kecil = Math.min(px, Math.max(NAMA_TERKECIL, Math.round(2 * KECIL * px) / 2));
    if (ukurTeksLomba(teks, kecil, huruf) <= maksW) return { teks, px };
    return { teks: pendekkanTeks(teks, (calon) => ukurTeksLomba(calon, kecil, huruf) <= maksW), px: kecil };
  }, INGAT_MAKS);

let paskan: ReturnType<typeof buatPengepas> | undefined;
const gaya: OpsiTeksLomba = {};

/** A font has arrived, so every width is another. */
export function lupakanTeksPas() {
  paskan = undefined;
}

/** Writes a text; one that is far too wide for its `maksW` is shortened, and stays readable. */
export function tulisPasDuaKubu(ctx: Ctx, teks: string, x: number, y: number, px: number, isi: IsiTeks, opsi = POLOS) {
  const { huruf = 'judul', maksW = 0 } = opsi;
  if (maksW <= 0 || ukurTeksLomba(teks, px, huruf) <= maksW) return tulisTeksLomba(ctx, teks, x, y, px, isi, opsi);
  paskan ??= buatPengepas();
  const pas = paskan(huruf, px, maksW, teks);
  gaya.huruf = huruf;
  gaya.maksW = maksW;
  gaya.align = opsi.align;
  gaya.bayang = opsi.bayang;
  gaya.tebal = opsi.tebal ?? (pas.px < px ? 0.24 * px : undefined);
  return tulisTeksLomba(ctx, pas.teks, x, y, pas.px, isi, gaya);
}
