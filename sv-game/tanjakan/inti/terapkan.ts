/*
 * Carries out a live action on the round. `apply` sends likes and pushes on to the push stream and
 * handles the rest here: timed effects, fuel, wall repair and the WIN counter. `meterAksi` splits
 * likes from other kinds by the same test, so both agree on what a like is.
 */
import { AKSI_TANJAKAN, DASAR_TANJAKAN, hitungMeterAksi, JENIS_LIKE } from '../../shared/tanjakan/tabel';
import type { RuangInti } from '../tipe';
import type { AliranDorong } from './dorong';
import type { PenghitungWin } from './win';

/** What an action does to the round at the moment it acts. */
export function buatTerapkan(
  G: RuangInti,
  aliran: AliranDorong,
  win: PenghitungWin,
): Pick<RuangInti, 'apply' | 'hantam' | 'meterAksi'> {
  const { S } = G;

  function efek(kind: string, n: number, names: readonly string[]) {
    // `apply` has already turned away kinds without a table entry, so the lookup is not checked
    // again.
    const aksi = AKSI_TANJAKAN[kind];
    // The shield keeps off whatever the other team sends.
    if (G.perisai && G.timDari(kind) === 'musuh' && !aksi.win) return;
    // Durations add up: 5 s on top of 5 s left make 10 s.
    if (kind === 'nitro') S.nitroS += aksi.detik * n;
    else if (kind === 'perisai') S.perisaiS += aksi.detik * n;
    else if (kind === 'lumpur') S.lumpurS += aksi.detik * n;
    else if (aksi.bensin) S.bensin = Math.min(DASAR_TANJAKAN.bensin, Math.max(0, S.bensin + aksi.bensin * n));
    else if (aksi.tembok && !S.jebol) S.hp = Math.min(S.hpMax, S.hp + aksi.tembok * n * G.FISIK);
    else if (aksi.win) win.ubah(aksi.win * n, names);
  }

  return {
    apply(kind, n, names = [], koin, av = '') {
      // Counted before the lookup, so kinds that the table lacks count too.
      S.diterapkan += n;
      const aksi = AKSI_TANJAKAN[kind];
      if (!aksi) return null;
      if (JENIS_LIKE.has(kind)) return aliran.suka(kind, n, names, av);
      if (aksi.dorong) return aliran.dorong(kind, n, names, koin);
      efek(kind, n, names);
      return null;
    },
    hantam(g, tingkat, kuat = 1) {
      if (!G.car || S.fase !== 'main' || tingkat <= 0 || g !== 'musuh' || G.perisai) return;
      // The stronger jolt stays and hits do not add up; tier 3 at `kuat` 1 gives 0.35 + 0.24 =
      // 0.59.
      S.kejutS = Math.max(S.kejutS, (0.35 + 0.08 * tingkat) * kuat);
    },
    meterAksi: (kind, n, koin) => (JENIS_LIKE.has(kind) ? aliran.meterLike(n) : hitungMeterAksi(kind, n, koin)),
  };
}
