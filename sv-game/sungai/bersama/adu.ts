import type { EntriBusGift } from '../../runtime/bus-gift';
import { buatPeta, jepitNilai, jepitNilaiBulat, NAMA_MAKS, type Peta } from '../../runtime/keadaan/jepit';
import { adalahRekam, jepit, keRekam } from '../../shared/bersih/saring';
import { tigaTeratas } from './peringkat';

/** Seconds of pushes that count, the least ratio of the weaker to the stronger, a clash's length and the rest after it. */
const BATAS_ADU = { jendela: 6, rasio: 0.6, lama: 8, jeda: 12 } as const;

/** By level, from 1. */
const NAMA_PANAS_ADU = ['', 'PANAS', 'SENGIT', 'GEMURUH', 'DAHSYAT', 'LEGENDA'] as const;

/** Level 1 to 5: one more with each doubling of `dasar` metres. */
export const tingkatPanas = (meter: number, dasar: number): number =>
  jepit(1 + Math.floor(Math.log2(Math.max(1, meter / dasar))), 1, 5);

/** A running clash: under each side's word its metres, in `top` those of its viewers. */
export type AduKuat<G extends string> = { t: number; lv: number; top: Record<G, Peta<number>> } & Record<G, number>;

export interface Dorongan<G extends string> {
  t: number;
  g: G;
  m: number;
}

export const perSisi = <G extends string, T>(sisi: readonly G[], isi: (g: G) => T) =>
  Object.fromEntries(sisi.map((g) => [g, isi(g)])) as Record<G, T>;

export interface OpsiAdu<G extends string> {
  sisi: readonly [G, G];
  /** The round's state, which holds the clash and the rest after it. */
  S: { adu: AduKuat<G> | null; aduJeda: number };
  /** Metres that each side must have pushed. */
  ambang: number;
  tingkat(meter: number): number;
  /** Whether a clash may begin now. */
  boleh(): boolean;
  onMulai(): void;
  onNaik(): void;
  /** No winner after a tie or a forced end. */
  onSelesai(menang: G | null, meter: number): void;
}

/** The clash ("adu kuat"), which begins when both sides push about equally hard. */
export function buatAduKuat<G extends string>(opsi: OpsiAdu<G>) {
  const { sisi, S, ambang, tingkat } = opsi;
  const [a, b] = sisi;
  const jendela: Dorongan<G>[] = [];

  /** Notes a push of `meterSatuan` for each unit of an entry. */
  function catat(jam: number, g: G, meterSatuan: number, { n, per }: Pick<EntriBusGift, 'n' | 'per'>) {
    jendela.push({ t: jam, g, m: meterSatuan * n });
    if (!S.adu) return;
    const meter: Record<G, number> = S.adu;
    const top: Peta<number> = S.adu.top[g];
    meter[g] += meterSatuan * n;
    for (const nama in per) top[nama] = (top[nama] ?? 0) + meterSatuan * per[nama].n;
  }

  function akhiri(paksa = true) {
    const { adu } = S;
    if (!adu) return;
    S.adu = null;
    S.aduJeda = BATAS_ADU.jeda;
    jendela.length = 0;
    const menang = adu[a] > adu[b] ? a : b;
    opsi.onSelesai(paksa || adu[a] === adu[b] ? null : menang, adu[menang]);
  }

  function lanjutkan(adu: AduKuat<G>, dt: number) {
    adu.t += dt;
    const lv = tingkat(adu[a] + adu[b]);
    if (lv > adu.lv) {
      adu.lv = lv;
      opsi.onNaik();
    }
    if (adu.t >= BATAS_ADU.lama) akhiri(false);
  }

  function step(dt: number, jam: number) {
    while (jendela.length > 0 && jam - jendela[0].t > BATAS_ADU.jendela) jendela.shift();
    if (S.adu) return lanjutkan(S.adu, dt);
    S.aduJeda = Math.max(0, S.aduJeda - dt);
    if (S.aduJeda > 0 || !opsi.boleh()) return;
    let mA = 0;
    let mB = 0;
    for (const { g, m } of jendela) {
      if (g === a) mA += m;
      else mB += m;
    }
    // Ten pushes of 0.1 m are a metre, although their sum falls just short of it.
    const lemah = Math.min(mA, mB) + 1e-9;
    if (lemah < ambang || lemah / Math.max(mA, mB) < BATAS_ADU.rasio) return;
    const top = perSisi(sisi, () => buatPeta<number>());
    S.adu = { t: 0, lv: tingkat(mA + mB), top, ...perSisi(sisi, (g) => (g === a ? mA : mB)) };
    opsi.onMulai();
  }

  return { jendela, catat, step, akhiri };
}

/** What the HUDs of both games show alike of a clash. */
export const ringkasAdu = ({ lv, t }: { lv: number; t: number }) => ({
  lv,
  nama: NAMA_PANAS_ADU[lv],
  sisa: Math.max(0, BATAS_ADU.lama - t),
});

export const teratasAdu = (top: Peta<number>): string[] => tigaTeratas(top, Number);

const meter = (nilai: unknown) => jepitNilai(nilai, 0, 0, 1e12);

function bersihkanTop(masuk: unknown): Peta<number> {
  const baris = Object.entries(keRekam(masuk)).filter(
    (isi): isi is [string, number] => isi[0] !== '' && Number.isFinite(isi[1]),
  );
  const top = buatPeta<number>();
  for (const [nama, m] of baris.sort((x, y) => y[1] - x[1]).slice(0, 100)) top[nama.slice(0, NAMA_MAKS)] = m;
  return top;
}

/** The clash of a snapshot. */
export function bersihkanAdu<G extends string>(masuk: unknown, sisi: readonly G[]): AduKuat<G> | null {
  if (!adalahRekam(masuk)) return null;
  return {
    t: jepitNilai(masuk.t, 0, 0, 1e6),
    lv: jepitNilaiBulat(masuk.lv, 1, 1, 5),
    top: perSisi(sisi, (g) => bersihkanTop(keRekam(masuk.top)[g])),
    ...perSisi(sisi, (g) => meter(masuk[g])),
  };
}

/** The window of a snapshot. */
export const bersihkanJendelaAdu = <G extends string>(masuk: unknown, sisi: readonly G[]): Dorongan<G>[] =>
  (Array.isArray(masuk) ? masuk.filter(adalahRekam) : [])
    .filter(({ g }) => sisi.includes(g as G))
    .slice(-2000)
    .map(({ t, g, m }) => ({ t: jepitNilai(t), g: g as G, m: meter(m) }));
