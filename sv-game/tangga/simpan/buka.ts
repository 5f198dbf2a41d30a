/*
 * Turns the stored, untyped data of a carried round into typed fields for a core's state. Numbers
 * are held to a range, texts are cut to length, and a missing wall or countdown falls back to the
 * rules' own value. The round's fields are read against the rules passed in, so these must be the
 * rules the round was played under. The pushes are read separately, and those without steps left
 * are dropped.
 */
import { jepitNilai, jepitNilaiBulat, NAMA_MAKS, potongTeks } from '../../runtime/keadaan/jepit';
import { keRekam, type Rekam } from '../../shared/bersih/saring';
import type { AturanTangga } from '../../shared/tangga/aturan';
import type { PerSisi } from '../../shared/tangga/sisi';
import { TANPA_NAMA, tembokBaru } from '../inti/keadaan-awal';
import { bacaDaftar, bacaPeta } from '../inti/saring-potret';
import type { KeadaanInti } from '../inti/tipe';
import type { SisaBawa } from './kemas';

// What both versions read out of a carried round. It was stored, so every number is checked.

const TAK_HINGGA = Number.POSITIVE_INFINITY;
const positif = (nilai: unknown): number => jepitNilai(nilai, 0, 0, TAK_HINGGA);

export const bacaPerSisi = (isi: unknown): PerSisi => ({
  naik: positif(keRekam(isi).naik),
  turun: positif(keRekam(isi).turun),
});

/** The result's pause, or else the countdown; and the slide with which the next round begins. */
function bawaSetelahHasil(data: Rekam, A: AturanTangga) {
  // A pause above 0 rules out the countdown: with 3 seconds of pause left, a stored active
  // countdown is ignored and its number goes back to `A.hitung`.
  const rayakan = jepitNilai(data.rayakan, 0, 0, 10);
  const jenis = data.rayakanJenis === 'kalah' ? 'kalah' : 'menang';
  const { aktif, angka, t } = keRekam(data.hitung);
  const menghitung = rayakan === 0 && aktif === true;
  return {
    rayakan,
    rayakanJenis: rayakan > 0 ? jenis : null,
    hitung: menghitung
      ? { aktif: true, angka: jepitNilaiBulat(angka, A.hitung, 1, A.hitung), t: jepitNilai(t, 0, 0, 5), pulsa: 0 }
      : { aktif: false, angka: A.hitung, t: 0, pulsa: 0 },
    sisaGeser: jepitNilai(data.sisaGeser, 0, -TAK_HINGGA, 0),
  } satisfies Partial<KeadaanInti>;
}

/** The round's own fields, within the rules. */
export function rondeDariBawa(data: Rekam, A: AturanTangga) {
  // The stored list counts the walls from 0, the state from 1 with null in front. With `hpTembok`
  // at 5000, a stored 1200 stays, 6000 becomes 5000, and a missing list gives two full walls.
  const hp: unknown[] = Array.isArray(data.tembok) ? data.tembok : [];
  const tembok = (i: number) => tembokBaru(jepitNilai(hp[i], A.hpTembok, 0, A.hpTembok));
  const sumbangan = ({ koin, tangga }: Rekam) => ({ koin: positif(koin), tangga: positif(tangga) });
  const top = (isi: unknown) => ({
    naik: bacaPeta(keRekam(isi).naik, sumbangan),
    turun: bacaPeta(keRekam(isi).turun, sumbangan),
  });
  // Under a `puncak` of 3000 a position of 2400 is kept; under one of 1000 it would be cut to
  // 1000.
  return {
    pos: jepitNilai(data.pos, 1, -A.bawah, A.puncak),
    ...{
      win: jepitNilaiBulat(data.win),
      streak: jepitNilaiBulat(data.streak),
      ronde: jepitNilaiBulat(data.ronde, 1, 1),
    },
    tembok: [null, tembok(0), tembok(1)],
    koin: bacaPerSisi(data.koin),
    ...{ top: top(data.top), topNanti: top(data.topNanti) },
    ...bawaSetelahHasil(data, A),
  } satisfies Partial<KeadaanInti>;
}

/** The pushes that have steps left. A `dur` of 0 was not told. */
export const sisaDariBawa = (daftar: unknown[]): Required<SisaBawa>[] =>
  bacaDaftar(
    daftar,
    (isi): Required<SisaBawa> => ({
      sisi: isi.sisi === 'turun' ? 'turun' : 'naik',
      ...{ nama: potongTeks(isi.nama, NAMA_MAKS) || TANPA_NAMA, av: potongTeks(isi.av, 600) },
      ...{ kind: potongTeks(isi.kind), km: potongTeks(isi.km), koin: positif(isi.koin) },
      ...{ tangga: positif(isi.tangga), dur: positif(isi.dur), gratis: isi.gratis === true, like: isi.like === true },
    }),
  ).filter(({ tangga }) => tangga > 0);
