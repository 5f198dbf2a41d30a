/*
 * Writes the catalogue as the source text of a Luau module. `tulis` turns values into Luau
 * literals, `tetapan` and `barisAksi` make lines of them, and `katalogLuauM` joins those lines
 * with a fixed block of Luau functions. That block reads fields of K by name, so a key renamed in
 * the tables must be renamed there as well.
 */
import { bulatkan } from '../bersih/saring';
import { tanggaDariKoin } from '../tangga/aksi';
import { SINEMA_WAKTU } from '../tangga/aturan';
import { durDorong, LAJU_MAKS_M } from '../tangga/dorong';
import { KOIN_TINGKAT_M, TINGKAT_KUASAI_M, TINGKAT_SINEMA_M } from '../tangga/melayang';
import { AKSI_M, AKSI_SISI_M, NAMA, URUT_M, VERSI_M } from './aksi';
import { TINGKAT_GRATIS_MAKS_M } from './setelan';
import { MAKS_PENDUKUNG_BESAR_M, MAKS_PENDUKUNG_M } from './tim';

type Nilai = string | number | boolean | null | readonly Nilai[] | { readonly [kunci: string]: Nilai };

/** A value as Luau writes it. */
function tulis(nilai: Nilai): string {
  // Has to come first: `typeof null` is 'object', so null would otherwise reach Object.entries,
  // which throws on it.
  if (nilai === null) return 'nil';
  if (typeof nilai !== 'object') return JSON.stringify(typeof nilai === 'number' ? bulatkan(nilai, 6) : nilai);
  // List entries go without a key, as Luau numbers them itself: [1, 2] becomes { 1, 2 }. Keys of a
  // record are written bare, so each must be a valid Luau name.
  const isi = Object.entries(nilai).map(([kunci, satu]) => (Array.isArray(nilai) ? '' : `${kunci} = `) + tulis(satu));
  return `{ ${isi.join(', ')} }`;
}

/**
 * Each line assigns to K, so they must come after `local K = {}` in the module.
 */
const tetapan = (tabel: Record<string, Nilai>) =>
  Object.entries(tabel).map(([nama, nilai]) => `K.${nama} = ${tulis(nilai)}`);

function barisAksi(id: (typeof URUT_M)[number]): string {
  const { label, pendek, sisi, tingkat, koin, tangga, dur, aset, model, sinema, kuasai } = AKSI_M[id];
  // An action without a model gets `model = nil`, which in Luau leaves the field unset.
  return `\t${id} = ${tulis({ id, label, pendek, sisi, tingkat, koin, tangga, dur, aset, model, sinema, kuasai })},`;
}

/** In the syntax that plain Lua shares. */
const FUNGSI = `function K.tanggaDariKoin(koin)
\tlocal k = math.max(1, math.floor(tonumber(koin) or 1))
\tif k >= 100 then
\t\treturn 2000 + (k - 100) * 20
\tend
\treturn K.TANGGA_KOIN[k]
end
function K.lamaDariKoin(koin)
\tlocal k = math.max(1, math.floor(tonumber(koin) or 1))
\tif k >= 100 then
\t\treturn K.tanggaDariKoin(k) / K.LAJU_MAKS
\tend
\treturn K.LAMA_KOIN[k]
end
-- tingkat 1..10: tingkat terbesar yang koinnya <= koin (koin dibulatkan, dijepit 1..1000000)
function K.tingkatDariKoin(koin)
\tlocal k = math.min(1000000, math.max(1, math.floor((tonumber(koin) or 0) + 0.5)))
\tfor i = #K.KOIN_TINGKAT, 2, -1 do
\t\tif k >= K.KOIN_TINGKAT[i] then
\t\t\treturn i
\t\tend
\tend
\treturn 1
end
function K.aksiKoin(koin, sisi)
\tlocal daftar = sisi == "turun" and K.SISI.turun or K.SISI.naik
\treturn daftar[K.tingkatDariKoin(koin)]
end`;

/** The catalogue as a module of the Roblox game, so that both sides have the same tiers, actions and curves. */
export function katalogLuauM(): string {
  // Index 0 holds the steps for 1 coin; Luau counts from 1, so TANGGA_KOIN[k] is the entry for k
  // coins. The list can stop at 99 because the Luau functions calculate from 100 on: 150 coins
  // give 2000 + 50 * 20 = 3000 steps. That formula is written out in FUNGSI, so a change of the
  // curve has to be made there too.
  const tangga = Array.from({ length: 99 }, (_, i) => tanggaDariKoin(i + 1));
  return [
    '-- DIBUAT OTOMATIS dari shared/menara katalogLuauM() oleh tools/tulis-katalog.mjs. JANGAN edit tangan.',
    `-- @@KATALOG-MELAYANG v${VERSI_M}@@ Katalog ${NAMA} "Tangga melayang": 10 tingkat per sisi, 20 aksi, kurva koin -> tangga & lama.`,
    '-- Angka gift di game diambil dari pesan server (mn_gift.tangga / .dur); katalog ini untuk panel uji, cek & tampilan.',
    'local K = {}',
    '',
    ...tetapan({
      VERSI: VERSI_M,
      KOIN_TINGKAT: KOIN_TINGKAT_M,
      TINGKAT_SINEMA: TINGKAT_SINEMA_M,
      TINGKAT_KUASAI: TINGKAT_KUASAI_M,
      TINGKAT_GRATIS_MAKS: TINGKAT_GRATIS_MAKS_M,
      LAJU_MAKS: LAJU_MAKS_M,
      MAKS_PENDUKUNG: MAKS_PENDUKUNG_M,
      MAKS_PENDUKUNG_BESAR: MAKS_PENDUKUNG_BESAR_M,
      SINEMA: SINEMA_WAKTU,
    }),
    '',
    'K.AKSI = {',
    ...URUT_M.map(barisAksi),
    '}',
    ...tetapan({ SISI: AKSI_SISI_M, URUT: URUT_M }),
    '',
    '-- tangga & lama (dtk) untuk 1..99 koin; >= 100 koin: 2000 + (koin - 100) * 20 tangga, lama = tangga / LAJU_MAKS',
    ...tetapan({ TANGGA_KOIN: tangga, LAMA_KOIN: tangga.map((langkah) => durDorong(langkah)) }),
    '',
    FUNGSI,
    '',
    'return K',
    '',
  ].join('\n');
}
