/*
 * Carries gift cards over a reload: one function collects them, the other rebuilds the waiting
 * queue from what was stored.
 */
import { isiDari } from '../../../runtime/keadaan/templat';
import { keDaftar } from '../../../shared/bersih/saring';
import { adalahKindLomba, NILAI_AKSI } from '../../../shared/lomba';
import { TANPA_NAMA } from '../inti/terima';
import type { PentasLomba } from '../pentas';
import { TAMPAK_MIN } from './tertahan';

const MINTA = {
  ...{ akey: '', nama: TANPA_NAMA, ev: '', n: 1, meter: 0, lain: 0, tAntre: 0, seq: 0, langkah: 0 },
  ...{ tunda: false, tertahan: false, utama: false, berbunyi: false },
};

/** The gifts whose cards wait or have not been read yet, for a page that is loaded anew. */
export function kartuBelumDibaca({ keadaan: { now, splash, splashAntre } }: PentasLomba): object[] {
  // A side card 1 second old is still kept; from 1.2 seconds it counts as read.
  const baru = splash.filter(({ lahir, jenis }) => now - lahir < TAMPAK_MIN[jenis]);
  return [...baru.map((kartu) => ({ ...kartu, tAntre: kartu.lahir, berbunyi: true })), ...splashAntre];
}

/**
 * Replaces the whole queue. Team and tier are derived again from `akey`; entries with an unknown
 * kind or no tier are dropped.
 */
export function pulihkanKartu({ keadaan }: PentasLomba, tersimpan: unknown) {
  keadaan.splashAntre = keDaftar(tersimpan).flatMap((satu) => {
    const { akey, ...isi } = isiDari(MINTA, satu);
    if (!adalahKindLomba(akey)) return [];
    const { golongan: sisi, tingkat: tier } = NILAI_AKSI[akey];
    return tier ? [{ ...isi, akey, sisi, tier }] : [];
  });
}
