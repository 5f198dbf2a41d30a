import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { angkaAman } from '../../../inti/dasar/angka';
import { samaIsi } from '../../../inti/dasar/banding';
import { ubahSetelanRoyale } from '../../../inti/dokumen/setelan-royale';
import { ambilTanggaKoin, minTingkatEnam, simpanTanggaKoin, tanggaKoinBawaan } from '../../../inti/dokumen/tangga-koin';
import { ambilKeadaan, pantauKeadaan } from '../../../inti/toko';
import type { DokTangga, KeadaanAplikasi } from '../../../inti/toko/keadaan';

// Keeps the minimum coins of royale's gift tiers equal to the account's coin ladder.

declare global {
  /** Ends the running watcher. On the window, so that code loaded a second time finds the first one's. */
  var __svTanggaRoyaleStop: (() => void) | undefined;
}

/** A profile that cannot take the ladder would be written for ever. */
const BATAS = { tulis: 10, ms: 60_000 };

let riwayatSelarasRoyale: { key: string; at: number }[] = [];
const sudahDicoba = new Set<string>();

export const ambilRoyaleRoblox = ({ royale }: Pick<KeadaanAplikasi, 'royale'>) => royale?.roblox?.royale ?? null;

const minTingkatDari = ({ tiers }: Readonly<Record<string, unknown>>): number[] =>
  Array.isArray(tiers) ? tiers.map((tingkat) => angkaAman(keRekam(tingkat).min)) : [];

const kunciAkun = ({ me }: KeadaanAplikasi): string => String(me?.account?.id || me?.account?.email || '');

/** Tiers that were set before the account had a ladder become its ladder, instead of being overwritten by the default. */
function pindahkanTingkatRoyaleSekali(keadaan: KeadaanAplikasi, dok: DokTangga, min: readonly number[]): boolean {
  const akun = kunciAkun(keadaan);
  if (!akun || sudahDicoba.has(akun)) return false;
  sudahDicoba.add(akun);
  if ((dok.tiers ?? null) !== null || dok.games?.royale) return false;
  if (min.length !== 6 || samaIsi(min, minTingkatEnam(tanggaKoinBawaan))) return false;
  return simpanTanggaKoin(tanggaKoinBawaan.map((tingkat, i) => ({ ...tingkat, min: min[i] })));
}

/** Whether it changed royale's tiers. */
function selaraskanTingkatRoyale(keadaan = ambilKeadaan()): boolean {
  const royale = ambilRoyaleRoblox(keadaan);
  const dok = keadaan.docs.tangga;
  if (!royale || !dok?.data || dok.state === 'memuat') return false;
  const kini = minTingkatDari(royale);
  if (dok.state === 'siap' && pindahkanTingkatRoyaleSekali(keadaan, dok.data, kini)) return false;
  const tuju = minTingkatEnam(ambilTanggaKoin(keadaan, 'royale'));
  if (samaIsi(kini, tuju)) return false;

  const [key, at] = [`${kunciAkun(keadaan)}|${tuju}`, Date.now()];
  riwayatSelarasRoyale = riwayatSelarasRoyale.filter((satu) => at - satu.at <= BATAS.ms);
  if (riwayatSelarasRoyale.filter((satu) => satu.key === key).length >= BATAS.tulis) return false;
  riwayatSelarasRoyale.push({ key, at });
  ubahSetelanRoyale((setelan) => {
    if (!Array.isArray(setelan.tiers)) return;
    setelan.tiers = setelan.tiers.map((tingkat, i) => (i < tuju.length ? { ...tingkat, min: tuju[i] } : tingkat));
  });
  return true;
}

/** Syncs after every change of the profile or the ladder; a burst of changes gives one sync. */
export function pantauTingkatRoyale(): void {
  globalThis.__svTanggaRoyaleStop?.();
  let terakhir: unknown[] = [];
  let antre = false;
  function lihat({ royale, docs: { tangga } }: KeadaanAplikasi) {
    // A reload that brings the same ladder keeps its object, but may have held a sync back.
    const kini = [royale, tangga?.data, tangga?.state === 'memuat'];
    if (kini.every((isi, i) => isi === terakhir[i])) return;
    terakhir = kini;
    if (antre) return;
    antre = true;
    queueMicrotask(() => {
      antre = false;
      selaraskanTingkatRoyale();
    });
  }
  globalThis.__svTanggaRoyaleStop = pantauKeadaan(lihat);
  lihat(ambilKeadaan());
}
