// The hill: a seeded row of straight slopes, with a level bridge and a gentle tunnel.
import { buatAcak } from '../../../shared/acak';
import { bulatkan, jepit } from '../../../shared/bersih/saring';
import { hitungBerhentiHost } from '../../../shared/tanjakan/tabel-25d';

export interface RentangU {
  u0: number;
  u1: number;
}

/**
 * U rises strictly, and U, H and S have the same length. S[m] holds from U[m] to U[m + 1], and
 * H[m] is the height at U[m], so heights join without a step.
 */
export interface ProfilJalan {
  finish: number;
  /** The breakpoints, the height at each, and the slope from each on. */
  U: number[];
  H: number[];
  S: number[];
  jembatan: RentangU;
  terowongan: RentangU;
  /** Length of a zone. */
  zonaL: number;
  seed: number;
}

/** Rise a metre. */
export const MIRING_T2 = { curam: [0.15, 0.22], landai: [0.04, 0.09], turun: [-0.1, -0.06] } as const;
const PANJANG_RUAS = { curam: [35, 65], landai: [40, 85], turun: [22, 36] } as const;
export const JUMLAH_ZONA = 6;
/**
 * The level ends reach this far both ways, so a position before the start or past the finish still
 * finds a slope.
 */
const UJUNG_DUNIA = 1e7;
const AWAL = 30;
const PANJANG_JEMBATAN = 26;
const PANJANG_TEROWONGAN = 30;
export const U_GERBANG_START = 11;
const JARAK_GERBANG_FINIS = 11;

type Ruas = RentangU & { s: number };

export const uGerbangFinis = (track: Parameters<typeof hitungBerhentiHost>[0]): number =>
  hitungBerhentiHost(track) - JARAK_GERBANG_FINIS;

const buatAcakProfil = (seed: number) => buatAcak(Math.imul(seed, 2654435761) ^ 2654435769);
const sekitar = (tengah: number, panjang: number) => ({ u0: tengah - panjang / 2, u1: tengah + panjang / 2 });

/**
 * Lays slopes end to end from AWAL to akhir, steep and gentle in turn. After three climbs in a row
 * each further one has a 0.3 chance of being a descent instead. The order of the calls to acak is
 * part of the result: one more or one fewer changes the road of a given seed.
 */
function undiRuas(akhir: number, zonaL: number, seed: number): Ruas[] {
  const acak = buatAcakProfil(seed);
  const antara = ([a, b]: readonly [number, number]) => a + (b - a) * acak();
  const ruas: Ruas[] = [];
  let curam = acak() < 0.5;
  let menanjak = 0;
  let sudahDipaksa = false;
  for (let u = AWAL; u < akhir; ) {
    // The road always comes down to the beach.
    const dipaksa: boolean = !sudahDipaksa && u >= 3 * zonaL - 10 && u < 3.5 * zonaL;
    // A forced descent skips the draw. With a finish of 1200 a zone is 200 m, so the first slope
    // that starts from 590 up to 700 is forced down.
    const turun = dipaksa || (menanjak >= 3 && acak() < 0.3);
    const jenis = turun ? 'turun' : curam ? 'curam' : 'landai';
    const panjang = antara(PANJANG_RUAS[jenis]);
    ruas.push({ u0: u, u1: Math.min(akhir, u + panjang), s: bulatkan(antara(MIRING_T2[jenis]), 3) });
    u += panjang;
    sudahDipaksa ||= dipaksa;
    menanjak = turun ? 0 : menanjak + 1;
    // A descent leaves the turn as it was, so the alternation goes on after it.
    if (!turun) curam = !curam;
  }
  return ruas;
}

export function buatProfilJalan(jarak: number | undefined, seed: number): ProfilJalan {
  // A missing or zero distance counts as 1000, and nothing is shorter than 200.
  const finish = Math.max(200, jarak || 1000);
  const akhir = finish - 25;
  const zonaL = finish / JUMLAH_ZONA;
  // With a finish of 1200, akhir is 1175 and a zone 200: the bridge centres on 300 and spans 287
  // to 313, the tunnel centres on 500 and spans 485 to 515.
  const jembatan = sekitar(Math.max(90, Math.min(akhir - 120, 1.5 * zonaL)), PANJANG_JEMBATAN);
  const terowongan = sekitar(Math.max(jembatan.u1 + 60, Math.min(akhir - 60, 2.5 * zonaL)), PANJANG_TEROWONGAN);
  // The first that holds a position gives its slope.
  const ruas = [
    { u0: jembatan.u0 - 8, u1: jembatan.u1 + 8, s: 0 },
    { u0: terowongan.u0 - 6, u1: terowongan.u1 + 6, s: 0.05 },
    ...undiRuas(akhir, zonaL, seed),
  ];
  // Every edge of every slope, kept between AWAL and akhir and sorted. Between two neighbouring
  // edges the slope can't change, so testing the middle is enough.
  const batas = ruas.flatMap(({ u0, u1 }) => [jepit(u0, AWAL, akhir), jepit(u1, AWAL, akhir)]).sort((a, b) => a - b);
  const U = [-UJUNG_DUNIA];
  const S = [0];
  for (let i = 1; i < batas.length; i++) {
    // Edges that coincide, as where one slope ends and the next begins, would give a stretch
    // without length.
    if (batas[i] - batas[i - 1] < 1e-6) continue;
    const tengah = (batas[i - 1] + batas[i]) / 2;
    const s = ruas.find(({ u0, u1 }) => tengah >= u0 && tengah < u1)?.s ?? 0;
    // Equal neighbours merge into one. The test on the length lets the first stretch in even if it
    // is level like the run-up, so a breakpoint stands at AWAL.
    if (U.length > 1 && s === S.at(-1)) continue;
    U.push(batas[i - 1]);
    S.push(s);
  }
  U.push(akhir, UJUNG_DUNIA);
  // Level from akhir on; the second 0 belongs to the last breakpoint and only keeps the lengths
  // equal.
  S.push(0, 0);
  const H = [0];
  // A slope of 0.2 from 30 to 80 adds 10 m to the height at 30.
  for (let i = 1; i < U.length; i++) H.push(H[i - 1] + S[i - 1] * (U[i] - U[i - 1]));
  return { finish, U, H, S, jembatan, terowongan, zonaL, seed };
}

/**
 * Binary search for the last breakpoint at or before u. It stops at U.length - 2, as the last
 * breakpoint starts no slope.
 */
export function cariRuas({ U }: ProfilJalan, u: number): number {
  let bawah = 0;
  let atas = U.length - 2;
  while (bawah < atas) {
    // Rounded up: with two candidates left, rounding down would pick bawah again and never end.
    const tengah = (bawah + atas + 1) >> 1;
    if (U[tengah] <= u) bawah = tengah;
    else atas = tengah - 1;
  }
  return bawah;
}

export function tinggiProfil(profil: ProfilJalan, u: number): number {
  const m = cariRuas(profil, u);
  return profil.H[m] + profil.S[m] * (u - profil.U[m]);
}

/**
 * Exactly on a breakpoint this is the slope that begins there.
 */
export const miringProfil = (profil: ProfilJalan, u: number): number => profil.S[cariRuas(profil, u)];

/** The index of the zone at u. */
export const zonaDi = ({ zonaL }: ProfilJalan, u: number): number => jepit(Math.floor(u / zonaL), 0, JUMLAH_ZONA - 1);
