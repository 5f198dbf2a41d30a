import { NAMA_MAKS, potongTeks, saringUrlHttps } from '../../runtime/keadaan/jepit';
import { type PodiumPendukung, podiumTimDariDaftar } from '../../shared/aturan/penonton';
import { bulatkan } from '../../shared/bersih/saring';
import { timSahM } from '../../shared/tangga/melayang';
import { DAFTAR_SISI, type Sisi, timDariSisi } from '../../shared/tangga/sisi';
import type { Tim } from '../../shared/tim';
import { TANPA_NAMA } from './keadaan-awal';
import type { EntriRosterM, KeadaanInti } from './tipe';

// The viewers whom the melayang version knows in each team.

export const ROSTER_MAKS_M = 240;

/** The clock as the roster keeps it: short, since every snapshot holds hundreds of these. */
export const jamRoster = (S: KeadaanInti): number => bulatkan(S.now, 2);

function sapa(S: KeadaanInti, nama: string, tim: Tim, av: unknown): EntriRosterM {
  const t = jamRoster(S);
  S.roster[nama] ??= { tim, av: '', koin: 0, t, g: -1, gabung: t };
  const entri = S.roster[nama];
  entri.av = saringUrlHttps(av) || entri.av;
  entri.t = t;
  return entri;
}

/** Notes a push's sender. Unless the service names his team, a new one is in that for which he pushes. */
export function catatRoster(
  S: KeadaanInti,
  nama: string,
  { sisi, tp, av, koin = 0 }: { sisi: Sisi; tp?: Tim | ''; av: string; koin?: number },
) {
  if (nama === '' || nama === TANPA_NAMA) return;
  const entri = sapa(S, nama, timDariSisi(sisi), av);
  if (tp) entri.tim = tp;
  if (koin <= 0) return;
  entri.koin += koin;
  entri.g = S.ronde;
}

/** Those with the fewest coins go first, and of these the ones who were quiet longest. */
export function pangkasRoster({ roster }: KeadaanInti) {
  const semua = Object.keys(roster);
  if (semua.length <= ROSTER_MAKS_M) return;
  semua.sort((a, b) => roster[a].koin - roster[b].koin || roster[a].t - roster[b].t);
  for (const nama of semua.slice(0, -ROSTER_MAKS_M)) delete roster[nama];
}

/** Puts a viewer into a team; `baru` tells that he was in the other. */
export function setTim(
  S: KeadaanInti,
  siapa: unknown,
  ke: unknown,
  av?: unknown,
): { nama: string; baru: boolean } | null {
  const nama = potongTeks(siapa, NAMA_MAKS);
  const tim = timSahM(ke);
  if (!nama || !tim) return null;
  const entri = sapa(S, nama, tim, av);
  const baru = entri.tim !== tim;
  entri.tim = tim;
  pangkasRoster(S);
  return { nama, baru };
}

/** The three who gave the most coins for each side in this round, whatever their own team. */
export const podiumSekarang = (S: KeadaanInti): Record<Tim, PodiumPendukung[]> =>
  podiumTimDariDaftar(
    DAFTAR_SISI.flatMap((sisi) =>
      Object.entries(S.top[sisi]).map(([nama, { koin, t }]) => ({
        ...{ nama, koin, t, tim: timDariSisi(sisi) },
        av: S.roster[nama]?.av,
      })),
    ),
  );
