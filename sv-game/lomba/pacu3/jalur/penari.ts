/*
 * Picks the dancer's pose for the present moment by rank: a reaction that was asked for, the
 * embrace of a clash, the race's result, a spin, and last the dance that follows the host's
 * strokes. The choice is written into `penari`, and reactions and spins that have run out are
 * cleared on the way.
 */
import { sedangLomba } from '../../mesin/inti/keadaan';
import { ganjil } from '../aksi/waktu';
import type { KeadaanPacu3 } from '../keadaan';
import type { NamaPosePenari } from '../seni/daftar';

/** A spin: its poses, the seconds for which each shows, and the one that is mirrored. */
export const PUTARAN_PENARI_PACU3 = {
  pose: ['zapin-1', 'putar-depan', 'zapin-1', 'putar-belakang'],
  lama: 0.2,
  cermin: 2,
} as const;
const ZAPIN = ['zapin-1', 'zapin-2', 'zapin-lompat', 'zapin-mundur'] as const;
const POSE_HASIL = { menang: 'hormat', kalah: 'jempol', seri: 'tada' } as const;

/** What she dances when nothing else is asked of her. */
function tarian(keadaan: KeadaanPacu3): NamaPosePenari {
  const { host, now } = keadaan;
  if (!sedangLomba(keadaan)) return ganjil(1.2 * now) ? 'zapin-2' : 'zapin-1';
  if (host.keadaan === 'KACAU') return ganjil(now / 0.15) ? 'kincir-2' : 'kincir-1';
  if (host.keadaan !== 'KAYUH') return 'zapin-1';
  if (host.pacu) return ganjil(host.ketukN) ? 'ganda-1' : 'ganda-2';
  return ZAPIN[host.ketukN % ZAPIN.length];
}

function tanpaReaksi(keadaan: KeadaanPacu3): NamaPosePenari {
  const { penari, reaksi, adu, now } = keadaan;
  if (adu.on) return 'peluk';
  if (reaksi) return reaksi.jenis === 'menang' && now - reaksi.t0 < 1 ? 'loncat' : POSE_HASIL[reaksi.jenis];
  if (penari.putar) {
    const { pose, lama, cermin } = PUTARAN_PENARI_PACU3;
    const langkah = Math.floor((now - penari.putar.t0) / lama);
    // This overwrites the mirroring that `pilihPosePenariPacu3` has just reset, so the reset must
    // come first. At 0.45 seconds, floor(0.45 / 0.2) = 2, and the second 'zapin-1' is mirrored.
    penari.cermin = langkah === cermin;
    if (langkah >= 0 && langkah < pose.length) return pose[langkah];
    penari.putar = null;
  }
  return tarian(keadaan);
}

export function pilihPosePenariPacu3(keadaan: KeadaanPacu3) {
  const { penari, now } = keadaan;
  if (penari.reaksi && now - penari.reaksi.t0 >= penari.reaksi.dur) penari.reaksi = null;
  penari.t = now;
  penari.cermin = penari.reaksi?.cermin ?? false;
  penari.tanjak = penari.reaksi?.tanjak ?? true;
  penari.pose = penari.reaksi?.pose ?? tanpaReaksi(keadaan);
}
