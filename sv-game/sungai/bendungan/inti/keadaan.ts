/*
 * Builds the dam's state, with the values of a single round kept apart so that `rondeBaru` can lay
 * them over the running state while the wins stay. The helpers turn that state into stored wins, a
 * clash strength for the scene and a clash display for the HUD.
 */
import { buatPeta } from '../../../runtime/keadaan/jepit';
import type { AturanBendungan } from '../../../shared/bendungan';
import { perSisi, ringkasAdu, teratasAdu } from '../../bersama/adu';
import type { Sumbangan } from '../../bersama/peringkat';
import { DAFTAR_SISI } from '../tetapan';
import type { KeadaanBendungan, KonteksBendungan } from './tipe';

const AYO_DETIK_BENDUNGAN = 1.6;
export const GUNCANG_MAKS = 1.2;

/** The part of the state that every round begins anew. */
export const awalRonde = ({ airAwal, durasi }: AturanBendungan) =>
  ({
    ...{ air: airAwal, hp: 100, sisa: durasi, ayo: AYO_DETIK_BENDUNGAN },
    ...{ dataHasil: null, bocorT: 0, adu: null, aduJeda: 0, hitung: 0 },
    fase: 'main',
    hasil: '',
    mvp: perSisi(DAFTAR_SISI, buatPeta<Sumbangan>),
    koinTim: perSisi(DAFTAR_SISI, buatPeta<Sumbangan>),
  }) satisfies Partial<KeadaanBendungan>;

export const keadaanAwal = (aturan: AturanBendungan, win: number): KeadaanBendungan => ({
  ...awalRonde(aturan),
  ...{ ronde: 1, win, winSebelum: 0, masuk: 0, diterapkan: 0, hasilT: 0, guncang: 0, laju: 0, kritisT: 0 },
});

/**
 * State and store change together here, so a new count has to come through this function to reach
 * both.
 */
export function tulisWin({ S, simpananWin }: KonteksBendungan, win: number): void {
  S.win = win;
  simpananWin.tulis(win);
}

/**
 * 0 stands for no clash; level 3 gives 0.4 + 0.12 * 3 = 0.76.
 */
export const kuatAdu = ({ adu }: KeadaanBendungan): number => (adu ? 0.4 + 0.12 * adu.lv : 0);

export function tampilkanAdu({ S: { adu }, hud }: KonteksBendungan): void {
  if (!adu) return;
  const { jaga, banjir, top } = adu;
  hud.adu({ ...ringkasAdu(adu), jaga, banjir, topJaga: teratasAdu(top.jaga), topBanjir: teratasAdu(top.banjir) });
}
