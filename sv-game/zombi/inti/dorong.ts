import { jepit } from '../../shared/bersih/saring';
import {
  AKSI_ZOMBI,
  type AksiZombi,
  type AturanMainZombi,
  hargaAksiZombi,
  JARAK_LARI_ZOMBI,
  type KindZombi,
  lamaDorongZombi,
  meterAksiZombi,
} from '../../shared/zombi';
import { hitungMundur } from './gerak';
import type { DorongZombi, KeadaanZombi, PerTim } from './tipe';

const LAJU_MAKS = 150;
/** Many units of one kind push faster, by the root of their number, up to this factor. */
const FAKTOR_MAKS = 8;
/** In a flood a kind that would need longer than this, in seconds, hurries: nobody's gift acts minutes late. */
const TUNGGU_MAKS = 20;
/** Seconds after the last push in which obstacles still don't hit. */
const KEBAL_SESUDAH = 0.5;
const AMBANG = [0.6, 0.3, 0.1];
const RECEH = 1e-6;

/** What each team's pushes moved in one step, and the coins that those metres stand for. */
export type HasilDorong = PerTim<{ m: number; koin: number }>;

export function buatDorong(aturan: AturanMainZombi, kind: KindZombi, m: number, buru = 0): DorongZombi {
  const aksi = AKSI_ZOMBI[kind];
  const D = meterAksiZombi(aturan, aksi);
  const harga = hargaAksiZombi(aturan, aksi);
  return { kind, tim: aksi.tim, m, D, v0: D / lamaDorongZombi(harga), buru, r: aksi.khusus ? 0 : harga / D };
}

export function tambahDorong(S: KeadaanZombi, kind: KindZombi, m: number, buru = 0) {
  if (!(m > 0)) return;
  const berjalan = S.dorong.find((dorong) => dorong.kind === kind);
  if (berjalan) {
    berjalan.m += m;
    berjalan.buru = Math.max(berjalan.buru, buru);
  } else S.dorong.push(buatDorong(S.aturan, kind, m, buru));
}

const meterSekoin = (aturan: AturanMainZombi, aksi: AksiZombi) =>
  meterAksiZombi(aturan, aksi) / hargaAksiZombi(aturan, aksi);

/** HP counts coins: after a change of the metres or of the prices, what is still to be pushed must be worth the same. */
export function hitungUlangMeter(S: KeadaanZombi, aturanLama: AturanMainZombi) {
  for (const entri of [...S.dorong, ...S.antreJeda, ...S.jedaTunggu, ...S.tundaDorong]) {
    const aksi = AKSI_ZOMBI[entri.kind];
    entri.m *= meterSekoin(S.aturan, aksi) / meterSekoin(aturanLama, aksi);
  }
  S.dorong = S.dorong.map(({ kind, m, buru }) => buatDorong(S.aturan, kind, m, buru));
}

export function jalankanDorong(S: KeadaanZombi, dt: number, hasil: HasilDorong) {
  const { lapar, kebun } = hasil;
  lapar.m = lapar.koin = kebun.m = kebun.koin = 0;
  let sisa = 0;
  for (const dorong of S.dorong) {
    const biasa = dorong.v0 * jepit(Math.sqrt(dorong.m / dorong.D), 1, FAKTOR_MAKS);
    if (dorong.m > biasa * TUNGGU_MAKS) dorong.buru = Math.max(dorong.buru, dorong.m / TUNGGU_MAKS);
    const laju = Math.min(LAJU_MAKS, Math.max(biasa, dorong.buru));
    const m = Math.min(dorong.m, laju * dt);
    dorong.m -= m;
    S.mJalan += m;
    hasil[dorong.tim].m += m;
    hasil[dorong.tim].koin += m * dorong.r;
    if (dorong.m > RECEH) S.dorong[sisa++] = dorong;
  }
  S.dorong.length = sisa;
  S.dorongLapar = lapar.m > 0;
  S.dorongKebun = kebun.m > 0;
  S.matiRintangan = S.dorongLapar || S.dorongKebun ? KEBAL_SESUDAH : hitungMundur(S.matiRintangan, dt);
}

function lukai(S: KeadaanZombi, sisi: 'pintu' | 'tenaga', lebih: number, { m, koin }: HasilDorong['lapar']) {
  if (m <= 0) return;
  const medan = sisi === 'pintu' ? 'hpPintu' : 'tenaga';
  const maks = sisi === 'pintu' ? S.hpPintuMax : S.tenagaMax;
  const sebelum = S[medan];
  const sisa = Math.max(0, sebelum - (Math.min(lebih, m) * koin) / m);
  // Hundreds of small blows must add up to the gift's whole coins.
  S[medan] = Math.abs(sisa - Math.round(sisa)) < RECEH ? Math.round(sisa) : sisa;
  for (const p of AMBANG) {
    if (sebelum / maks > p && S[medan] / maks <= p) S.ev.push({ t: 'ambang', sisi, p });
  }
}

/** Keeps a position on the road. Pushed metres beyond an end cost that end their coins; walking costs nothing. */
export function benturUjung(S: KeadaanZombi, pos: number, hasil: HasilDorong): number {
  if (pos > JARAK_LARI_ZOMBI) lukai(S, 'pintu', pos - JARAK_LARI_ZOMBI, hasil.lapar);
  if (pos < 0) lukai(S, 'tenaga', -pos, hasil.kebun);
  return jepit(pos, 0, JARAK_LARI_ZOMBI);
}
