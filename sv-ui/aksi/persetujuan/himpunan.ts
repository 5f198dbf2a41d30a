import type { CatatanIzin, KunciDaun } from './sidik';

// What is approved on this PC and what came from outside, by hash. Grows for as long as the page lives.

export const disetujui = {
  sidik: new Set<string>(),
  mentah: new Set<string>(),
  /** Contents and origins of steps. */
  daun: new Set<string>(),
};

/** Contents and origins of steps that were changed elsewhere. */
const dariLuar = new Set<string>();

/** Steps without an origin that came from outside: no step here may pass for one of them. */
let milikLuar = new Set<string>();

export const cekSetuju = ({ sidik }: CatatanIzin): boolean => disetujui.sidik.has(sidik);

export function setujuiDaun({ isi, isiA }: CatatanIzin): void {
  for (const hash of [...isi, ...isiA]) disetujui.daun.add(hash);
}

export function setujuiCatatan(catatan: CatatanIzin): void {
  disetujui.sidik.add(catatan.sidik);
  disetujui.mentah.add(catatan.mentah);
  setujuiDaun(catatan);
}

/** Marks steps as changed from outside, except what is approved; true when that is news. */
export function tandaiDariLuar(daun: readonly KunciDaun[]): boolean {
  const sebelum = dariLuar.size;
  for (const { isi, asal } of daun) {
    for (const hash of [isi, asal]) if (!disetujui.daun.has(hash)) dariLuar.add(hash);
  }
  return dariLuar.size > sebelum;
}

const lolos = (hash: string): boolean => disetujui.daun.has(hash) || !dariLuar.has(hash);

const daunDiterima = ({ isi, asal, nol }: KunciDaun): boolean =>
  lolos(isi) && lolos(asal) && (disetujui.daun.has(asal) || disetujui.daun.has(nol) || !milikLuar.has(nol));

const daunDitolak = ({ kunci }: CatatanIzin): KunciDaun[] => kunci.filter((daun) => !daunDiterima(daun));

/** All that the action does on the PC and the phone was made or approved here. */
export const catatanDiterima = ({ kunci }: CatatanIzin): boolean => kunci.every(daunDiterima);

// ---------------------------------------------------------------- finding copies of changed steps

function kumpulkanMilikLuar(tunda: readonly CatatanIzin[]): void {
  const tanpaAsal = tunda
    .flatMap(({ kunci }) => kunci)
    .filter(({ asal, nol }) => asal === nol && dariLuar.has(asal) && !disetujui.daun.has(asal));
  milikLuar = new Set(tanpaAsal.map(({ nol }) => nol));
}

/** A game's copy of an action carries its id with more behind it, and has the same steps. */
function tandaiSalinan(tunda: readonly CatatanIzin[], semua: readonly CatatanIzin[]): void {
  for (const catatan of tunda) {
    const ditolak = new Set(daunDitolak(catatan).map(({ nol }) => nol));
    if (!ditolak.size) continue;
    const awalan = [catatan.id, catatan.from].filter(Boolean).map((id) => `${id}-`);
    for (const lain of semua) {
      if (lain === catatan || !awalan.some((isi) => lain.id.startsWith(isi))) continue;
      const belum = ({ asal, nol }: KunciDaun) =>
        ditolak.has(nol) && !disetujui.daun.has(asal) && !disetujui.daun.has(nol);
      tandaiDariLuar(lain.kunci.filter(belum));
    }
  }
}

/** Marks whatever the unapproved actions share with steps that were changed outside. */
export function sebarkanTanda(tunda: readonly CatatanIzin[], semua: readonly CatatanIzin[]): void {
  kumpulkanMilikLuar(tunda);
  tandaiSalinan(tunda, semua);
  let adaBaru = true;
  while (adaBaru) adaBaru = tunda.map(daunDitolak).map(tandaiDariLuar).some(Boolean);
}
