import { jepitSatu } from '../../runtime/kanvas/easing';
import type { JenisRintanganPentoldaki, KeadaanPentoldaki, RintanganPentoldaki } from '../inti';
import { type Lukisan, mulaiDiDunia, taruhDiDunia } from './lukisan';
import { RINTANGAN_VEKTOR } from './rintangan-vektor';

export type JenisTanda = 'kena' | 'sapu';

/** Seconds of the wobble after a hit, and of the flight of one that is swept away. */
const LAMA: Record<JenisTanda, number> = { kena: 0.6, sapu: 0.9 };
const EMBER_REBAH = 1.2;
const BINGKAI: Record<JenisRintanganPentoldaki, string> = {
  batu: 'rintangan.batu',
  lubang: 'rintangan.lubang',
  polisi: 'rintangan.polisi-tidur',
  ember: 'rintangan.ember',
};

/** How an obstacle stands just now: metres, radians, opacity, and how far a hit bucket has spilled. */
const sikap = { x: 0, tinggi: 0, putar: 0, alpha: 1, tumpah: 0 };

/** `jauh` is how far its flight or its wobble has come, 0 to 1. */
function hitungSikap({ lereng }: Lukisan, { z, jenis, kena, tersapu }: RintanganPentoldaki, jauh: number) {
  const terbang = tersapu ? jauh : 0;
  sikap.x = z + 2.2 * terbang;
  sikap.tinggi = lereng.tinggiTanah(sikap.x) + 1.4 * Math.sin(Math.PI * terbang);
  sikap.alpha = 1 - terbang;
  sikap.putar = 3 * terbang;
  sikap.tumpah = jauh;
  if (tersapu || !kena) return;
  sikap.putar = 0.25 * (1 - jauh) * Math.sin(3 * Math.PI * jauh) + (jenis === 'ember' ? EMBER_REBAH * jauh : 0);
}

function gambarRintanganSprite(lukisan: Lukisan, { jenis, kena, tersapu }: RintanganPentoldaki): boolean {
  const { x, tinggi, putar, alpha } = sikap;
  const { lereng } = lukisan;
  const miring = lereng.kemiringan(x);
  // What lies flat on the road has to lie along it.
  const landai = -Math.atan(miring);
  if (jenis === 'ember' && kena && !tersapu) {
    taruhDiDunia(lukisan, 'rintangan.air-tumpah', x + 0.35, tinggi + 0.35 * miring, 1, landai, sikap.tumpah);
    return taruhDiDunia(lukisan, 'rintangan.ember-terguling', x, tinggi, 1, landai);
  }
  const turun = jenis === 'lubang' ? 0.03 : 0;
  if (!taruhDiDunia(lukisan, BINGKAI[jenis], x, tinggi - turun, 1, putar + landai, alpha)) return false;
  if (jenis === 'lubang')
    taruhDiDunia(lukisan, 'rintangan.kerucut', x + 0.62, tinggi + 0.62 * miring, 1, putar / 2 + landai, alpha);
  return true;
}

function gambarRintanganVektor(lukisan: Lukisan, { jenis }: RintanganPentoldaki) {
  const { ctx, lereng } = lukisan;
  mulaiDiDunia(lukisan, sikap.x, sikap.tinggi);
  ctx.rotate(sikap.putar - Math.atan(lereng.kemiringan(sikap.x)));
  ctx.globalAlpha = sikap.alpha;
  RINTANGAN_VEKTOR[jenis](ctx);
  ctx.restore();
}

/** Paints the obstacles, and remembers for one round when each was hit or swept away. */
export function buatPelukisRintangan() {
  const tanda = new Map<number, { jenis: JenisTanda; t0: number }>();
  let ronde: number | undefined;

  /** Without its mark, as after a reload, the movement is over. */
  function jauhGerak({ i, tersapu }: RintanganPentoldaki, t: number): number {
    const satu = tanda.get(i);
    return satu?.jenis === (tersapu ? 'sapu' : 'kena') ? jepitSatu((t - satu.t0) / LAMA[satu.jenis]) : 1;
  }

  function gambar(lukisan: Lukisan, S: KeadaanPentoldaki) {
    if (S.ronde !== (ronde ?? S.ronde)) tanda.clear();
    ronde = S.ronde;
    const kiri = lukisan.kam.kiri() - 1;
    const kanan = lukisan.kam.kanan() + 1;
    for (const rintangan of S.rintangan) {
      if (rintangan.z < kiri || rintangan.z > kanan) continue;
      hitungSikap(lukisan, rintangan, jauhGerak(rintangan, lukisan.t));
      if (sikap.alpha <= 0.02) continue;
      if (!gambarRintanganSprite(lukisan, rintangan)) gambarRintanganVektor(lukisan, rintangan);
    }
  }

  function tandai(i: number, jenis: JenisTanda, t0: number) {
    tanda.set(i, { jenis, t0 });
  }

  return { gambar, tandai };
}
