import { jepitNilai, jepitNilaiBulat, NAMA_MAKS, pilihDari, potongTeks } from '../../runtime/keadaan/jepit';
import type { Rekam } from '../../shared/bersih/saring';
import { DAFTAR_SISI } from '../../shared/tangga/sisi';
import { bacaDaftar } from '../inti/saring-potret';
import { keadaanTangga as S } from '../keadaan';
import { kindDariTier, TABEL_GIFT } from '../tabel-gift';
import type { KartuSplash } from '../tipe-visual';
import { belumDibaca, kartuUlang } from './giliran';

// Who has given much and still has to be read: he is named after a reload, too, and in the other version.

/** More never wait on both sides. */
const KARTU_MAKS = 100;

/** `tangga`: of one push. `tunggu`: for how many seconds he has waited, since each page has a clock of its own. */
export interface KartuTersimpan extends Pick<KartuSplash, 'sisi' | 'akey' | 'tier' | 'nama' | 'n' | 'tangga' | 'emas'> {
  tunggu: number;
}

/** In the order in which they will come; of those on the screen the main one first. */
export function potretKartu(): KartuTersimpan[] {
  const tampil = S.splash.filter(belumDibaca).sort((a, b) => a.urut - b.urut);
  return [...tampil, ...DAFTAR_SISI.flatMap((sisi) => S.splashAntre[sisi])].map(
    ({ sisi, akey, tier, nama, n, per, emas, diminta }) => ({
      ...{ sisi, akey, tier, nama, n, tangga: per.get(nama)! / n, emas, tunggu: S.now - diminta },
    }),
  );
}

function bacaKartu(isi: Rekam): KartuSplash | null {
  const nama = potongTeks(isi.nama, NAMA_MAKS);
  const sisi = pilihDari(isi.sisi, DAFTAR_SISI, null);
  if (!nama || !sisi) return null;
  const tier = jepitNilaiBulat(isi.tier, 1, 1, 4);
  const akey = potongTeks(isi.akey);
  return kartuUlang({
    ...{ id: 0, sisi, tier, nama, n: jepitNilaiBulat(isi.n, 1, 1) },
    // The other version may not have that lane.
    akey: TABEL_GIFT[akey]?.sisi === sisi ? akey : kindDariTier(sisi, tier),
    tangga: jepitNilai(isi.tangga, 0, 0),
    ...{ emas: isi.emas === true, diminta: S.now - jepitNilai(isi.tunggu, 0, 0) },
  });
}

/** Takes any value; without cards, as from an older page, nobody waits. */
export function pulihkanKartu(masuk: unknown) {
  const semua = bacaDaftar(Array.isArray(masuk) ? masuk.slice(0, KARTU_MAKS) : [], bacaKartu);
  for (const sisi of DAFTAR_SISI) S.splashAntre[sisi] = semua.filter((kartu) => kartu.sisi === sisi);
}
