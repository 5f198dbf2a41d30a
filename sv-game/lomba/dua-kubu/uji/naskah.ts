import { TOLERANSI } from '../../mesin/tetapan';
import { type IntiDuaKubu, LAMA_SIAP_DUAKUBU } from '../inti';

/** Seconds from the start of the race, below 0 in the ready phase; and what happens then. */
export type BarisNaskah<Isi> = readonly [detik: number, isi: Isi];

/** Plays a script anew in every round. Its clock is the core's, so a jump of the race clock skips nothing. */
export function buatNaskahDuaKubu<Isi>(
  inti: IntiDuaKubu,
  naskah: readonly BarisNaskah<Isi>[],
  mainkan: (isi: Isi) => void,
) {
  const { S } = inti;
  let berikut = 0;
  let mulai = S.now;
  inti.on('siap', () => {
    berikut = 0;
  });
  inti.on('mulai', () => {
    mulai = S.now;
  });
  const waktu = () => (S.fase === 'siap' ? S.faseT - LAMA_SIAP_DUAKUBU : S.now - mulai);

  return {
    waktu,
    /** Before each step of the core. */
    langkah() {
      if (S.fase !== 'siap' && S.fase !== 'lomba') return;
      while (berikut < naskah.length && naskah[berikut][0] <= waktu() + TOLERANSI) mainkan(naskah[berikut++][1]);
    },
  };
}
