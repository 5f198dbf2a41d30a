import { gambarSpanduk, type OpsiSpanduk } from '../../runtime/kanvas/gambar-spanduk';
import type { Ctx } from '../../runtime/kanvas/jalur';
import { ambilMilik } from '../../shared/bersih/saring';
import type { KeadaanPentoldaki } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import { buatLerengPentoldaki, type LerengPentoldaki } from '../lereng';
import { KUALITAS_PENTOLDAKI, PALET_TEMA_PENTOLDAKI, type PresetKualitasPentoldaki } from '../rupa';
import { gambarBukit } from './bukit';
import { gambarGerbang, gambarSiKuali, type KeadaanGerbangPentoldaki } from './gerbang';
import { gambarJalan } from './jalan';
import { gambarKolam } from './kolam';
import { gambarLangit } from './langit';
import type { Lukisan } from './lukisan';
import { gambarPemandangan } from './pemandangan';
import { buatPelukisRintangan, type JenisTanda } from './rintangan';
import { gambarRumputDepan } from './rumput-depan';

type Gerbang = KeadaanGerbangPentoldaki | null;

/** The slope and all that stands on and behind it. Each piece is a sprite where that is loaded, else a vector drawing. */
export interface DuniaPentoldaki extends LerengPentoldaki {
  /** An obstacle was hit or swept away at `t`, on the clock that the painters are given. */
  tandai(i: number, jenis: JenisTanda, t: number): void;
  /** The first thing in a frame: it covers the whole canvas, and sets the theme for the others. */
  gambarBelakang(
    ctx: Ctx,
    kam: KameraPentoldaki,
    S: KeadaanPentoldaki,
    t: number,
    preset: PresetKualitasPentoldaki,
  ): void;
  gambarGerbang(ctx: Ctx, kam: KameraPentoldaki, S: KeadaanPentoldaki, t: number, gerbang: Gerbang): void;
  gambarSiKuali(ctx: Ctx, kam: KameraPentoldaki, t: number, gerbang: Gerbang, takut: boolean): void;
  gambarDepan(ctx: Ctx, kam: KameraPentoldaki, S: KeadaanPentoldaki, preset: PresetKualitasPentoldaki): void;
}

const spanduk: OpsiSpanduk = { W: 0, y: 0, skala: 1, jam: 0 };

function gambarSpandukMerek({ ctx, kam, t }: Lukisan) {
  const skala = (kam.tegak ? 0.4 : 0.36) * kam.tata.sAtas;
  spanduk.W = kam.W;
  spanduk.y = kam.tegak ? Math.max(0.29 * kam.H, kam.tata.pitaAtas + 130 * skala) : (0.2 + kam.atas) * kam.H;
  spanduk.skala = skala;
  spanduk.jam = t;
  gambarSpanduk(ctx, t, spanduk);
}

function aturTema(lukisan: Lukisan, { tema }: KeadaanPentoldaki): Lukisan {
  lukisan.tema = ambilMilik(PALET_TEMA_PENTOLDAKI, tema) ? tema : 'kampung';
  lukisan.palet = PALET_TEMA_PENTOLDAKI[lukisan.tema];
  lukisan.malam = lukisan.palet.malam === true;
  return lukisan;
}

export function buatDuniaPentoldaki({ panjang }: { panjang?: number } = {}): DuniaPentoldaki {
  const lereng = buatLerengPentoldaki(panjang);
  const rintangan = buatPelukisRintangan();
  let lukisan: Lukisan | undefined;

  function siapkan(ctx: Ctx, kam: KameraPentoldaki, t = 0): Lukisan {
    if (lukisan?.ctx !== ctx || lukisan.kam !== kam) {
      const palet = PALET_TEMA_PENTOLDAKI.kampung;
      lukisan = { ctx, kam, lereng, t, tema: 'kampung', palet, malam: false, preset: KUALITAS_PENTOLDAKI.sedang };
    }
    lukisan.t = t;
    return lukisan;
  }

  return {
    ...lereng,
    tandai: rintangan.tandai,
    gambarBelakang(ctx, kam, S, t, preset) {
      const kini = aturTema(siapkan(ctx, kam, t), S);
      kini.preset = preset;
      // Sprites are shown at a fifth of their size and less; the default smoothing makes them shimmer.
      ctx.imageSmoothingQuality = 'medium';
      gambarLangit(kini);
      gambarBukit(kini);
      gambarPemandangan(kini);
      if (S.fase !== 'sinema') gambarSpandukMerek(kini);
      gambarJalan(kini);
      gambarKolam(kini);
      rintangan.gambar(kini, S);
    },
    gambarGerbang: (ctx, kam, S, t, gerbang) => gambarGerbang(aturTema(siapkan(ctx, kam, t), S), gerbang?.buka ?? 0),
    gambarSiKuali: (ctx, kam, t, gerbang, takut) => gambarSiKuali(siapkan(ctx, kam, t), gerbang?.sambut ?? 0, takut),
    gambarDepan(ctx, kam, S, preset) {
      if (preset.depan) gambarRumputDepan(aturTema(siapkan(ctx, kam), S));
    },
  };
}
