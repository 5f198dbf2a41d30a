/*
 * Compares the catalogue with tangga's table and with the fixed lists beside it, and returns a
 * text for each fault instead of throwing. `validasiMelayangMn` passes on tangga's own faults,
 * sends each side's ids in tier order through `periksaAksi`, then checks model names and old
 * kinds. A changed copy can be handed in, but the id lists and old-kind tables stay the module's
 * own.
 */
import { AKSI_M as AKSI_MELAYANG, JUMLAH_TINGKAT_M, KOIN_TINGKAT_M } from '../tangga/melayang';
import { validasiKatalogTangga } from '../tangga/periksa-katalog';
import {
  AKSI_M,
  AKSI_SISI_M,
  type AksiMenara,
  type IdAksiMenara,
  LAMA_KE_M,
  MODEL_AI_M,
  SISI_M,
  type Sisi,
  URUT_M,
} from './aksi';

type Katalog = Readonly<Partial<Record<IdAksiMenara, AksiMenara>>>;

/** What the Roblox game calls the old kinds: a change of tangga's labels would part the two. */
export const LABEL_KIND_LAMA_M: Readonly<Record<string, string>> = {
  naik1: 'Balon Peri',
  naik2: 'Sepatu Pegas',
  naik3: 'Jimat Angin',
  naik4: 'Roket Langit',
  turun1: 'Kulit Pisang',
  turun2: 'Seruduk Badak',
  turun3: 'Jimat Bayang',
  turun4: 'Naga Merah',
};

/**
 * Compared with `!==`, so a field added here must hold a plain value and have the same name in
 * both catalogues.
 */
const SAMA_DENGAN_TANGGA = ['label', 'tingkat', 'koin', 'tangga', 'dur', 'sinema', 'kuasai'] as const;
/**
 * Written out, not counted from the lists, so that an action lost from them shows. Adding one
 * means changing this number.
 */
const JUMLAH_AKSI = 20;
const JUMLAH_MODEL_AI = 6;

/**
 * Gives one text or none, ready to be spread into a list. The text is built even when nothing is
 * wrong.
 */
const bila = (salah: unknown, teks: string) => (salah ? [teks] : []);

function periksaAksi(katalog: Katalog, id: IdAksiMenara, sisi: Sisi, i: number): string[] {
  const aksi = katalog[id];
  // The comparisons below read both entries and would throw without them, so a missing action gets
  // this one text only.
  if (!aksi || !AKSI_MELAYANG[id]) return [`${id} tidak ada`];
  const { lama, label, pendek, desk } = aksi;
  return [
    ...bila(
      aksi.sisi !== sisi || aksi.tingkat !== i + 1 || aksi.koin !== KOIN_TINGKAT_M[i],
      `${id}: sisi / tingkat / koin salah`,
    ),
    ...SAMA_DENGAN_TANGGA.flatMap((medan) =>
      bila(aksi[medan] !== AKSI_MELAYANG[id][medan], `${id}.${medan} ≠ shared/tangga`),
    ),
    ...bila(
      lama && (LABEL_KIND_LAMA_M[lama] !== label || LAMA_KE_M[lama] !== id),
      `${id}: kind lama ${lama} tidak cocok`,
    ),
    ...bila(/[^A-Za-z ]/.test(label + pendek), `${id}: label bukan ASCII`),
    ...bila(/si kuali/i.test(desk) || !desk.includes('host'), `${id}: deskripsi bukan untuk host avatar`),
    ...bila((aksi.aset === 'ai') !== Boolean(aksi.model), `${id}: aset / model tidak cocok`),
  ];
}

/** What is wrong with the catalogue, or differs from tangga's; empty when it is sound. */
export function validasiMelayangMn(katalog: Katalog = AKSI_M): string[] {
  const semua = Object.values(katalog);
  const model = Object.values(MODEL_AI_M);
  // Counted in the catalogue handed in, whereas `model` comes from the fixed table; both must give
  // six.
  const aksiAi = semua.filter(({ aset }) => aset === 'ai');
  return [
    ...validasiKatalogTangga().map((masalah) => `tangga: ${masalah}`),
    ...bila(URUT_M.length !== JUMLAH_AKSI || semua.length !== JUMLAH_AKSI, 'bukan 20 aksi'),
    ...SISI_M.flatMap((sisi) => [
      ...bila(AKSI_SISI_M[sisi].length !== JUMLAH_TINGKAT_M, `${sisi}: bukan 10 tingkat`),
      ...AKSI_SISI_M[sisi].flatMap((id, i) => periksaAksi(katalog, id, sisi, i)),
    ]),
    ...bila(model.length !== JUMLAH_MODEL_AI || aksiAi.length !== JUMLAH_MODEL_AI, 'model AI bukan 6'),
    ...bila(new Set(model).size !== model.length, 'nama model AI ganda'),
    ...Object.entries(LAMA_KE_M).flatMap(([kind, id]) =>
      bila(!LABEL_KIND_LAMA_M[kind] || katalog[id]?.label !== LABEL_KIND_LAMA_M[kind], `kind lama ${kind} tidak cocok`),
    ),
    ...bila(Object.keys(LABEL_KIND_LAMA_M).length !== Object.keys(LAMA_KE_M).length, 'kind lama tidak lengkap'),
  ];
}
