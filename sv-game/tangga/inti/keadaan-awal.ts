/*
 * Builds the state of a core from its rules. `awalRonde` gives the fields that a round starts
 * with; `keadaanAwal` spreads them first and adds the rest, so a core and a later round begin from
 * the same values. Moments such as `gesekT` start at -9, long before `now` 0, or a test like `now
 * - gesekT < 0.12` would hold in the first ticks.
 */
import { buatPeta } from '../../runtime/keadaan/jepit';
import type { AturanTangga, VersiTangga } from '../../shared/tangga/aturan';
import type { PerSisi } from '../../shared/tangga/sisi';
import type { HitungPuncak, KeadaanInti, Sumbangan, TembokTangga } from './tipe';

/** Who sent a push when nobody is named. */
export const TANPA_NAMA = 'penonton';

/**
 * A new object at each call: `koin`, `lajuNow`, `lajuRamp` and `tangki` all start from it and must
 * not count into one another.
 */
export const nolPerSisi = (): PerSisi => ({ naik: 0, turun: 0 });
export const topKosong = (): KeadaanInti['top'] => ({ naik: buatPeta<Sumbangan>(), turun: buatPeta<Sumbangan>() });
/**
 * `hpVis` starts level with `hp`, and a wall made with 0 hp is broken from the start.
 */
export const tembokBaru = (hp: number): TembokTangga => ({ hp, hpVis: hp, jebol: hp <= 0, getar: 0 });
const hitungBaru = (A: AturanTangga): HitungPuncak => ({ aktif: false, angka: A.hitung, t: 0, pulsa: 0 });

/** The fields with which every round begins anew. */
export const awalRonde = (A: AturanTangga) =>
  ({
    pos: 1,
    hx: 0,
    hop: null,
    gesekT: -9,
    tembok: [null, tembokBaru(A.hpTembok), tembokBaru(A.hpTembok)],
    hitung: hitungBaru(A),
    rayakan: 0,
    rayakanJenis: null,
    koin: nolPerSisi(),
    top: topKosong(),
  }) satisfies Partial<KeadaanInti>;

/** A core's fields before its first round. */
export const keadaanAwal = (A: AturanTangga, versi: VersiTangga): KeadaanInti => ({
  ...awalRonde(A),
  ...{ A, now: 0, win: 0, streak: 0, ronde: 0, rondeMulai: 0, sisaGeser: 0 },
  ...{ jedaLompat: 0, bufferLompat: 0, ujungT: 0, tLompatAkhir: -9, jalan: false, berusaha: false, diamT: 0 },
  sim: { kanan: false, tL: 0 },
  topNanti: topKosong(),
  ...{ arus: [], acara: [], antre: {}, seq: 0 },
  adu: { on: false, mulai: 0, padam: 0, kuat: 0, puncakLaju: 0 },
  laju: { naik: 0, turun: 0, host: 0, net: 0 },
  ...{ lajuNow: nolPerSisi(), lajuRamp: nolPerSisi(), netNow: 0, netHalus: 0, tangki: nolPerSisi() },
  namaTurunKuat: null,
  akun: {
    ...{ terimaNaik: 0, terimaTurun: 0, masukNaik: 0, masukTurun: 0, alirNaik: 0, alirTurun: 0, host: 0, geser: 0 },
    ...{ serapPuncak: 0, serapTembok: 0, serapBawah: 0, gift: 0, lanjutNaik: 0, lanjutTurun: 0 },
  },
  ...{ sinema: null, sinemaAkhir: -99, sinemaN: nolPerSisi(), sinemaLalu: -99 },
  ...{ roster: buatPeta(), versi, podium: null, kuasaiBawa: nolPerSisi() },
});
