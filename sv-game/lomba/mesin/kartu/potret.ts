import { jepitNilai, jepitNilaiBulat, potongTeks } from '../../../runtime/keadaan/jepit';
import { keDaftar, keRekam } from '../../../shared/bersih/saring';
import { adalahKindLomba, NILAI_AKSI } from '../../../shared/lomba';
import { TANPA_NAMA } from '../inti/terima';
import type { KartuGiftLomba, PentasLomba, PermintaanKartuLomba } from '../pentas';
import { TAMPAK_MIN } from './tertahan';

/** More than both teams' waiting big gifts and held side cards. */
const KARTU_MAKS = 32;

type KartuPotret = Omit<PermintaanKartuLomba, 'lainNama' | 'langkah'>;

function dariKartu(kartu: KartuGiftLomba): KartuPotret {
  const { akey, sisi, tier, nama, n, meter, tunda, ev, lain, lahir: tAntre } = kartu;
  return { akey, sisi, tier, nama, n, meter, tunda, ev, lain, tAntre, seq: 0, berbunyi: true };
}

/** The gifts whose cards wait or have not been read yet, for a page that is loaded anew. */
export function kartuBelumDibaca({ keadaan: { now, splash, splashAntre } }: PentasLomba): KartuPotret[] {
  const baru = splash.filter(({ lahir, jenis }) => now - lahir < TAMPAK_MIN[jenis]);
  return [...baru.map(dariKartu), ...splashAntre.map(({ lainNama, langkah, ...isi }) => isi)].slice(0, KARTU_MAKS);
}

export function pulihkanKartu({ keadaan }: PentasLomba, tersimpan: unknown) {
  const kartu = keDaftar(tersimpan).slice(0, KARTU_MAKS).map(keRekam);
  keadaan.splashAntre = kartu.flatMap(({ akey, nama, ev, n, meter, lain, tAntre, seq, ...tanda }) => {
    if (!adalahKindLomba(akey)) return [];
    const { golongan: sisi, tingkat: tier } = NILAI_AKSI[akey];
    if (tier === 0 || tier === 1) return [];
    return {
      akey,
      sisi,
      tier,
      nama: potongTeks(nama) || TANPA_NAMA,
      ev: potongTeks(ev),
      n: jepitNilaiBulat(n, 1, 1),
      meter: jepitNilai(meter, 0, 0),
      lain: jepitNilaiBulat(lain, 0, 0),
      tAntre: jepitNilai(tAntre, keadaan.now, 0, keadaan.now),
      seq: jepitNilaiBulat(seq, 0, 0),
      langkah: 0,
      tunda: tanda.tunda === true,
      tertahan: tanda.tertahan === true,
      utama: tanda.utama === true,
      berbunyi: tanda.berbunyi === true,
    };
  });
}
