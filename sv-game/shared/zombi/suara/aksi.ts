import { ambilMilik, jepit } from '../../bersih/saring';
import { adaBerkasSuara } from '../../suara/berkas';
import { AKSI_ZOMBI, type AksiZombi, kunciZb, lamaJedaZombi } from '../aksi';
import { putarBerkasZb } from './berkas';
import type { MesinZb, SaluranZb } from './graf';
import { type KolamSuaraZb, kuatkanSuaraZb, type SuaraAktifZb } from './kolam';
import type { MusikZb } from './musik';
import { RESEP_KEBUN_ZB } from './resep/kebun';
import { RESEP_LAPAR_ZB } from './resep/lapar';
import { bunyiAksiUmumZb, type ResepAksiZb } from './resep/umum';

/** The two cracker kinds have none: likes are silent. */
const RESEP_AKSI_ZB: Readonly<Record<string, ResepAksiZb>> = { ...RESEP_LAPAR_ZB, ...RESEP_KEBUN_ZB };

const TOKEN_MAKS = 8;
/** A big gift's accent takes the voice of a small one's sound, never that of another big one. */
const PRIO_AKSEN = { besar: 10, kecil: 0 };

interface CatatanAksiZb {
  /** Time of the last full sound or accent. */
  t: number;
  /** The last full sound: its voice, start and length. */
  v: SuaraAktifZb | null;
  tU: number;
  lama: number;
}

function mainResep(v: SaluranZb, t: number, resep: ResepAksiZb, { tim, khusus }: AksiZombi, tingkat: number): number {
  const lamaUmum = khusus ? 0 : bunyiAksiUmumZb(v, t, tim, tingkat);
  resep.khas(v, t, 0.85 + 0.035 * tingkat);
  return Math.max(lamaUmum, resep.lama);
}

/** Sounds the viewers' actions. A repeat swells the running sound or adds a short accent to it. */
export function buatBunyiAksi({ graf, bisaMain, terdengar }: MesinZb, kolam: KolamSuaraZb, musik: MusikZb) {
  const catatan = new Map<string, CatatanAksiZb>();
  let token = TOKEN_MAKS;
  let tokenTerakhir = 0;

  function tokenAksenZb(kini: number): boolean {
    token = Math.min(TOKEN_MAKS, token + (kini - tokenTerakhir) * TOKEN_MAKS);
    tokenTerakhir = kini;
    if (token < 1) return false;
    token--;
    return true;
  }

  function redam(kind: string, besar: boolean, tingkat: number) {
    if (!besar) musik.redamMusikZb(-6, 1.5);
    // Grandmother's call plays the tune itself, in another tempo.
    else if (kind === 'nenek') musik.redamMusikZb(-22, lamaJedaZombi(tingkat) + 3.3);
    else musik.redamMusikZb(-10, lamaJedaZombi(tingkat));
  }

  function ulangi(kind: string, besar: boolean, resep: ResepAksiZb, lalu: CatatanAksiZb, kini: number) {
    if (kini - lalu.t < 0.25 || adaBerkasSuara(kunciZb(kind)) || !tokenAksenZb(kini))
      return kuatkanSuaraZb(lalu.v, kini);
    const v = kolam.ambilSuaraZb('splash', PRIO_AKSEN[besar ? 'besar' : 'kecil'], 0, 1.3);
    if (!v) return;
    lalu.t = kini;
    resep.aksen(v, kini + 0.005);
    v.akhir = kini + resep.lamaAksen + 0.5;
  }

  return (kind: string, diminta?: number): void => {
    const aksi = ambilMilik<AksiZombi>(AKSI_ZOMBI, kind);
    const resep = ambilMilik(RESEP_AKSI_ZB, kind);
    if (!aksi || !resep || !bisaMain()) return;
    const tingkat = jepit(Math.round(Number(diminta) || aksi.tingkat), 1, 10);
    const besar = !aksi.khusus && tingkat >= 6;
    musik.catatAksi();
    if (!aksi.khusus) redam(kind, besar, tingkat);
    if (!terdengar('splash')) return;

    const kini = graf.ctx.currentTime;
    const lalu = catatan.get(kind);
    if (lalu && (kini - lalu.t < 0.25 || kini < lalu.tU + lalu.lama * (besar ? 1 : 0.6))) {
      ulangi(kind, besar, resep, lalu, kini);
      return;
    }
    const v = kolam.ambilSuaraZb(
      'splash',
      besar ? PRIO_AKSEN.besar + tingkat : tingkat,
      besar ? 0.32 : 0.16,
      resep.gain,
    );
    if (!v) return;
    const mulai = kini + 0.01;
    const lama = putarBerkasZb(v, mulai, kind) ?? mainResep(v, mulai, resep, aksi, tingkat);
    v.akhir = mulai + lama + 0.8;
    catatan.set(kind, { t: kini, v, tU: kini, lama });
  };
}
