import { dekati } from '../../../shared/kurva';
import { sedangLomba } from '../../mesin/inti';
import type { KeadaanKualibelanga } from '../keadaan';
import type { PentasKualibelanga } from '../pentas';
import { X_SAINGAN_SIAP, xSaingan } from '../saingan';
import type { EkspresiSaingan } from '../tokoh/seni';

// The rival's place and face.

/** Metres of gap from which he shows off or sulks, and the seconds between two show-offs. */
const SELISIH_JAUH = 100;
const JEDA_PAMER = 12;
/** His face by the hero's result. */
const WAJAH_AKHIR = { menang: 'kesal', kalah: 'pamer', seri: 'tawa' } as const;

const aksiBerjalan = ({ belanga, now }: KeadaanKualibelanga) =>
  now - belanga.aksiT < belanga.aksiDur ? belanga.aksi : null;

/** Gives him a face for some seconds. Only a fright interrupts a show-off. */
function belangaAksi(keadaan: KeadaanKualibelanga, aksi: EkspresiSaingan, lama: number) {
  if (aksiBerjalan(keadaan) === 'pamer' && aksi !== 'kaget') return;
  keadaan.belanga.aksi = aksi;
  keadaan.belanga.aksiT = keadaan.now;
  keadaan.belanga.aksiDur = lama;
}

export function pasangReaksiSaingan({ keadaan, konteks: { inti } }: PentasKualibelanga) {
  inti.on('gelar', () => belangaAksi(keadaan, 'kaget', 1.2));
  inti.on('kena', ({ gift: { sisi, tier, dariTunda } }) => {
    if (dariTunda) return;
    if (sisi === 'maju' && tier >= 4) belangaAksi(keadaan, 'kaget', 1.2);
    if (sisi === 'mundur' && tier >= 3) belangaAksi(keadaan, 'tawa', 1);
  });
  // A last gift may turn the race faster than he glides, and the photo must show the real winner in front.
  inti.on('finis', () => {
    keadaan.belanga.x = xSaingan(keadaan.gap);
  });
  inti.on('siap', () => {
    keadaan.belanga.x = X_SAINGAN_SIAP;
  });
}

export function perbaruiSaingan(keadaan: KeadaanKualibelanga, dt: number) {
  const { belanga, gap, now, reaksi } = keadaan;
  const berlomba = sedangLomba(keadaan);
  belanga.xT = keadaan.fase === 'siap' ? X_SAINGAN_SIAP : xSaingan(gap);
  belanga.x = dekati(belanga.x ?? belanga.xT, belanga.xT, 6, dt);
  belanga.hopT += berlomba ? dt : dt / 2;
  if (berlomba && gap < -SELISIH_JAUH && now - belanga.pamerT >= JEDA_PAMER) {
    belanga.pamerT = now;
    belangaAksi(keadaan, 'pamer', 2);
  }
  const biasa = berlomba && gap > SELISIH_JAUH ? 'kesal' : 'sombong';
  belanga.ekspresiNow = reaksi ? WAJAH_AKHIR[reaksi.jenis] : (aksiBerjalan(keadaan) ?? biasa);
}
