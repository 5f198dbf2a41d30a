import { type EntriKartu, kartuSama, membawaJeda, pengirimSama } from './permintaan';

export const MAKS_PER_TIM = 8;

/** Below 0 when the first of two says more: by its tier, its name and its count. */
const banding = (a: EntriKartu, b: EntriKartu) =>
  b.tingkat - a.tingkat || Number(b.nama !== '') - Number(a.nama !== '') || b.n - a.n;

export type Putusan = 'tampil' | 'selesai' | 'tunggu';

/** The gifts that wait for a card: eight a team, and what comes beyond is counted among the others. */
export function buatAntrean() {
  const daftar: EntriKartu[] = [];

  function masukkan(baru: EntriKartu) {
    const setim = daftar.filter(({ tim }) => tim === baru.tim).sort((a, b) => a.masuk - b.masuk);
    if (setim.length < MAKS_PER_TIM) {
      daftar.push(baru);
      return;
    }
    const lemah = setim.reduce((terlemah, entri) => (banding(terlemah, entri) < 0 ? entri : terlemah));
    if (banding(baru, lemah) < 0) {
      daftar.splice(daftar.indexOf(lemah), 1);
      baru.lain += lemah.n + lemah.lain;
      daftar.push(baru);
      return;
    }
    const penampung = setim.findLast(({ tingkat }) => tingkat === baru.tingkat) ?? setim[setim.length - 1];
    penampung.lain += baru.n + baru.lain;
  }

  /** Has the entries decided, a pause first and then the highest tier, until `batas` of them were shown. */
  function salurkan(batas: number, putuskan: (entri: EntriKartu) => Putusan) {
    if (daftar.length === 0) return;
    daftar.sort((a, b) => Number(membawaJeda(b)) - Number(membawaJeda(a)) || banding(a, b) || a.masuk - b.masuk);
    for (let i = 0, tampil = 0; i < daftar.length && tampil < batas; ) {
      const putusan = putuskan(daftar[i]);
      if (putusan === 'tampil') tampil++;
      if (putusan === 'tunggu') i++;
      else daftar.splice(i, 1);
    }
  }

  return {
    daftar: daftar as readonly EntriKartu[],
    masukkan,
    salurkan,
    /** A held gift that still waits now runs. */
    jalankan(baru: EntriKartu): boolean {
      const entri = daftar.find((lama) => lama.ditunda && pengirimSama(lama, baru));
      if (entri) Object.assign(entri, { ditunda: false, n: baru.n, jeda: baru.jeda, av: baru.av || entri.av });
      return entri !== undefined;
    },
    gabung(baru: EntriKartu): boolean {
      const entri = daftar.find((lama) => kartuSama(lama, baru));
      if (!entri) return false;
      entri.n += baru.n;
      entri.av = baru.av || entri.av;
      return true;
    },
    hapusJeda(kind?: string) {
      for (const entri of daftar) if (!kind || entri.kind === kind) entri.jeda = 0;
    },
  };
}
