/*
 * Checks the melayang catalogue against its own tables and the price curves and returns the
 * problems as texts, an empty list meaning none. Checks are pairs of a failure flag and a text,
 * which yangSalah reduces to the texts of those that failed. Each team is walked from the cheapest
 * tier up, so that an action can be compared with the one before it, and then the teams are
 * compared tier by tier.
 */
import { DAFTAR_TIM, type Tim } from '../tim';
import { AKSI_TANGGA, tanggaDariKoin } from './aksi';
import { durDorong } from './dorong';
import {
  AKSI_M,
  type AksiMelayang,
  JUMLAH_TINGKAT_M,
  KIND_LAMA_KE_MELAYANG,
  KIND_MELAYANG,
  KOIN_TINGKAT_M,
} from './melayang';

type Katalog = Readonly<Record<string, Readonly<AksiMelayang> | undefined>>;
type Periksa = readonly [salah: boolean, teks: string];

/**
 * Leeway for quotients of floating-point numbers, which need not come out exactly equal.
 */
const SELISIH = 1e-9;
const yangSalah = (daftar: readonly Periksa[]) => daftar.filter(([salah]) => salah).map(([, teks]) => teks);
/**
 * Gives 0 without an action, so the first tier has nothing to fall short of.
 */
const perKoin = (aksi?: AksiMelayang) => (aksi ? aksi.tangga / aksi.koin : 0);

function periksaAksi(id: string, aksi: AksiMelayang, tim: Tim, i: number, sebelum?: AksiMelayang): string[] {
  const { lama, koin, tangga, dur } = aksi;
  // Applies to dominating tiers: 199 coins must give 3,980 steps and last 39.8 seconds, give or
  // take 0.25.
  const kuasaiMeleset = Math.abs(perKoin(aksi) - 20) > SELISIH || Math.abs(dur - koin * 0.2) > 0.25;
  const lamaMeleset = lama !== null && (AKSI_TANGGA[lama]?.label !== aksi.label || KIND_LAMA_KE_MELAYANG[lama] !== id);
  return yangSalah([
    [aksi.golongan !== tim || aksi.tingkat !== i + 1 || koin !== KOIN_TINGKAT_M[i], 'tim / tingkat / koin salah'],
    [tangga !== tanggaDariKoin(koin), 'tangga ≠ kurva'],
    [Math.abs(dur - durDorong(tangga)) > SELISIH, 'lama ≠ kurva'],
    [perKoin(aksi) < perKoin(sebelum) - SELISIH, 'lebih rugi per koin'],
    [aksi.laju < (sebelum?.laju ?? 0) - SELISIH, 'laju turun'],
    [aksi.kuasai && kuasaiMeleset, 'MENGUASAI bukan 20 tangga/koin, koin × 0,2 dtk'],
    [lamaMeleset, `kind lama ${lama} tidak cocok`],
  ]).map((teks) => `${id}: ${teks}`);
}

function periksaTim(katalog: Katalog, tim: Tim, label: Set<string>): string[] {
  const masalah = yangSalah([[KIND_MELAYANG[tim].length !== JUMLAH_TINGKAT_M, `${tim}: bukan 10 aksi`]]);
  let sebelum: AksiMelayang | undefined;
  for (const [i, id] of KIND_MELAYANG[tim].entries()) {
    const aksi = katalog[id];
    if (!aksi) {
      masalah.push(`${id} tidak ada`);
      // `sebelum` keeps the last action found, so the next tier is still compared across the gap.
      continue;
    }
    masalah.push(...periksaAksi(id, aksi, tim, i, sebelum));
    // The set is shared by both teams, so a label used once in each is reported too.
    if (label.has(aksi.label)) masalah.push(`label ganda ${aksi.label}`);
    label.add(aksi.label);
    sebelum = aksi;
  }
  return masalah;
}

function timpang(katalog: Katalog, i: number): boolean {
  const maju = katalog[KIND_MELAYANG.maju[i]];
  const mundur = katalog[KIND_MELAYANG.mundur[i]];
  // A missing action has already been reported by periksaTim.
  if (!maju || !mundur) return false;
  return maju.koin !== mundur.koin || maju.tangga !== mundur.tangga || maju.dur !== mundur.dur;
}

/** What is wrong with the melayang catalogue; nothing when a dearer gift is never the worse buy and the teams are equal. */
export function validasiKatalogTangga(katalog: Katalog = AKSI_M): string[] {
  const label = new Set<string>();
  const semua = Object.values(katalog);
  // For the first tier the comparison is with undefined, which is false, so it passes.
  return [
    ...yangSalah(KOIN_TINGKAT_M.map((koin, i) => [koin <= KOIN_TINGKAT_M[i - 1], `koin tingkat ${i + 1} tidak naik`])),
    ...DAFTAR_TIM.flatMap((tim) => periksaTim(katalog, tim, label)),
    ...yangSalah(KOIN_TINGKAT_M.map((_, i) => [timpang(katalog, i), `tingkat ${i + 1} tidak seimbang`])),
    ...yangSalah([
      [semua.length !== 22, 'AKSI_M bukan 20 aksi + 2 like'],
      [semua.filter((aksi) => aksi?.baru).length !== 12, 'aksi baru bukan 12'],
    ]),
  ];
}
