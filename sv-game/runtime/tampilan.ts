import { TAMPILAN, type Tampilan, tampilanDariAturan } from '../shared/alamat-halaman';
import { jembatanAktif } from './jembatan/jembatan-aktif';
import type { PenulisKeadaan } from './keadaan';
import { pilihDari } from './keadaan/jepit';
import { ambilPenyimpanan, bacaTeks, tulisTeks } from './penyimpanan';
import { ASAL_GAME_HP } from './setelan-bangun';
import { adaToken } from './tiket';

/** A switch reloads the page, so two of them keep their distance. */
const JEDA_PINDAH_TAMPILAN_MS = 10_000;
const KUNCI_TAMPILAN = 'sv.tanjakan.tampilan';
const KUNCI_PINDAH = 'sv.tanjakan.tampilan.pindah';

let tunda: ReturnType<typeof setTimeout> | undefined;

const bacaTampilan = (nilai: string | null) => pilihDari(nilai, TAMPILAN, undefined);

/** The phone app's own copy of the page has the 3D view only. */
const hanya3d = (asal: string, modeHost: boolean) => modeHost && ASAL_GAME_HP !== '' && asal === ASAL_GAME_HP;

/**
 * The tanjakan view to load: with a ticket the streamer's last choice holds over the address. Only the phone app's address
 * is newer, which names the view by the rules of the live that begins.
 */
export function pilihTampilan(query: URLSearchParams, asal = location.origin): Tampilan {
  const diHp = query.get('hp') === '1';
  if (hanya3d(asal, diHp || jembatanAktif() !== undefined)) return '3d';
  const diminta = bacaTampilan(query.get('tampilan'));
  if (diHp && diminta) return diminta;
  const diingat =
    query.get('t') || adaToken('tanjakan')
      ? bacaTampilan(bacaTeks(ambilPenyimpanan('localStorage'), KUNCI_TAMPILAN))
      : undefined;
  return diingat ?? diminta ?? '3d';
}

type Penulis = Pick<PenulisKeadaan, 'tulis'> | null | undefined;

/** Takes every rule set; true when the page reloads to another view, and the rule set is then not for this one. */
export function cekPindahTampilan(aturan: unknown, kini: Tampilan, penulis: Penulis, asal = location.origin): boolean {
  const mau = tampilanDariAturan(aturan);
  if (!mau || hanya3d(asal, jembatanAktif() !== undefined)) return false;
  tulisTeks(ambilPenyimpanan('localStorage'), KUNCI_TAMPILAN, mau);
  clearTimeout(tunda);
  return mau !== kini && pindahTampilan(mau, penulis);
}

function pindahTampilan(tampilan: Tampilan, penulis: Penulis): boolean {
  const sesi = ambilPenyimpanan('sessionStorage');
  const kini = Date.now();
  let terakhir = Number(bacaTeks(sesi, KUNCI_PINDAH)) || 0;
  if (terakhir > kini) {
    // The clock was set back since: the gap starts now, or the switch would wait for the old time to come again.
    terakhir = kini;
    tulisTeks(sesi, KUNCI_PINDAH, String(kini));
  }
  const tunggu = JEDA_PINDAH_TAMPILAN_MS - (kini - terakhir);
  if (tunggu > 0) {
    tunda = setTimeout(() => pindahTampilan(tampilan, penulis), tunggu + 50);
    return false;
  }
  tulisTeks(sesi, KUNCI_PINDAH, String(kini));
  try {
    penulis?.tulis();
  } catch {
    // The round starts anew; the view changes all the same.
  }
  const alamat = new URL(location.href);
  alamat.searchParams.set('tampilan', tampilan);
  alamat.hash = '';
  location.replace(alamat);
  return true;
}
