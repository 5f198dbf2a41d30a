/*
 * Builds the scene of the long-boat race and hands it to the shared two-camp game. The scene's
 * parts share one context object, `D`, which each step changes in a fixed order and which drawing
 * then reads together with the action animations and the effects. The step also decides whether
 * the running splash gets a cinema, so that choice is settled before the frame is drawn. A
 * separate list of warm-up tasks asks for both teams' stickers before play needs them.
 */
import type { TugasPemanasan } from '../../../runtime/kanvas/pemanasan';
import { TINGKAT_SPLASH } from '../../../shared/dua-kubu';
import { cleanOverlay, GAME_ID } from '../../../shared/pacu3';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { buatGameDuaKubu } from '../../dua-kubu/halaman/game';
import type { OpsiGameDuaKubu } from '../../dua-kubu/halaman/tipe';
import { panaskanHurufLomba } from '../../mesin/halaman/pemanasan';
import { RUPA_PACU3 } from '../rupa';
import { daftarPemanasanPacu3 } from '../seni';
import type { SuaraPacu3 } from '../suara';
import { gambarBingkaiDuaKubuPacu3 } from './adegan/bingkai';
import {
  ambilAduDuaKubuPacu3,
  antreKabarDuaKubuPacu3,
  buatUkurRamai,
  gerakPerahuDuaKubuPacu3,
  perbaruiAcuanDuaKubuPacu3,
} from './adegan/gerak';
import { buatAnimasiAksiDuaKubuPacu3 } from './aksi';
import { buatVisualDuaKubuPacu3 } from './efek';
import { HEWAN_DUAKUBU_PACU3, TINGKAT_EMAS, tinggiModelDuaKubuPacu3 } from './hewan';
import { buatAntreanKartuDuaKubuPacu3 } from './hud/antrean-kartu';
import { aturSinemaDuaKubuPacu3, jenisSinema } from './hud/atur-sinema';
import { geserKartuDuaKubuPacu3, stikerKartuDuaKubuPacu3 } from './hud/kartu';
import { stikerOmbakNaik } from './hud/sinema';
import { stikerModel } from './hud/splash';
import { SKALA_SINEMA_HARIMAU } from './hud/tata-splash';
import { buatKonteksDuaKubuPacu3, type PentasDuaKubuPacu3, splashKini } from './konteks';
import { buatSuaraDuaKubuPacu3 } from './suara';
import { buatTeksCaraDuaKubuPacu3 } from './teks';

/** Every sticker that a team's cards, splashes and cinemas ask for. */
const pemanasanStiker = (tim: Tim): TugasPemanasan[] => [
  ...HEWAN_DUAKUBU_PACU3.map((_, i) => i + 1).flatMap((tingkat) => [
    () => stikerKartuDuaKubuPacu3(tingkat, tim),
    () => tingkat >= TINGKAT_SPLASH && stikerModel(tingkat, tim, tinggiModelDuaKubuPacu3(tingkat)),
  ]),
  () => stikerModel(TINGKAT_EMAS, tim, SKALA_SINEMA_HARIMAU * tinggiModelDuaKubuPacu3(TINGKAT_EMAS)),
  () => stikerOmbakNaik(tim),
];

function buatAdegan(pentas: PentasDuaKubuPacu3) {
  const { ctx, inti, sutradara, suara } = pentas;
  const antreanKartu = buatAntreanKartuDuaKubuPacu3(inti, sutradara);
  const suaraDK = buatSuaraDuaKubuPacu3(suara);
  const D = buatKonteksDuaKubuPacu3(pentas, suaraDK.bunyi);
  const K = buatAnimasiAksiDuaKubuPacu3(D);
  const efek = buatVisualDuaKubuPacu3(D, suara);
  const ukurRamai = buatUkurRamai(D);
  const perbaruiKabar = antreKabarDuaKubuPacu3(D);
  let splashLalu: object | null = null;

  // Moves the scene on by `dt` seconds. The order matters: `ukurRamai` comes before the cinema's
  // decision, which reads `ramai` from `D`, and `splashLalu` is replaced only after it has been
  // compared.
  function langkah(dt: number) {
    ukurRamai(dt);
    perbaruiKabar();
    geserKartuDuaKubuPacu3(D, dt);
    ambilAduDuaKubuPacu3(D);
    gerakPerahuDuaKubuPacu3(D, dt);
    K.perbarui(dt);
    const splash = splashKini(D);
    // Splashes are compared by identity, so one counts as new just in the first step that sees it.
    // Its cinema is granted then; later steps can only end it. A step without a splash sets
    // `splashLalu` to null.
    if (splash) aturSinemaDuaKubuPacu3(splash, splash !== splashLalu, D, sutradara.umur(splash));
    splashLalu = splash;
    perbaruiAcuanDuaKubuPacu3(D, dt);
    efek.perbarui(dt);
    suara?.perbarui(dt);
  }

  // The first frame is drawn before the first step.
  perbaruiAcuanDuaKubuPacu3(D, 0);

  return {
    ...{ D, K, efek, suaraDK, antreanKartu, langkah },
    gambar: () => gambarBingkaiDuaKubuPacu3(ctx, D, K, efek),
    // An empty kind means no cinema, and a missing splash gives that too, so this holds only while
    // a cinema runs.
    tutupKomentar: () => jenisSinema(splashKini(D)) !== '',
    aturSuara: suaraDK.atur,
    saatCara() {
      D.teksCara = buatTeksCaraDuaKubuPacu3(pentas);
      D.tampilCara = pentas.ov.cara && pentas.cara.komentar;
    },
    // These are functions, so listing them draws nothing yet. A sticker asked for here with
    // another size or team than in play would not spare play the work.
    tugasPemanasan: () => [
      ...daftarPemanasanPacu3(ctx),
      ...K.tugasPemanasan(),
      ...DAFTAR_TIM.flatMap(pemanasanStiker),
      () => panaskanHurufLomba(ctx),
    ],
  };
}

export type GameDuaKubuPacu3 = ReturnType<typeof buatGameDuaKubuPacu3>;

/** Two long boats that the viewers alone push and hold. It lives as long as its page. */
export const buatGameDuaKubuPacu3 = (opsi: OpsiGameDuaKubu<SuaraPacu3>) =>
  buatGameDuaKubu(opsi, { id: GAME_ID, preset: RUPA_PACU3.preset, cleanOverlay, buatAdegan });
