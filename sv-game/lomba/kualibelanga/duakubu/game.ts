/*
 * Puts the two-camp race together: the shared builder gets this game's id, presets, input cleaner
 * and scene, and the object it returns is widened with a few handles for the page. The scene is
 * one record D, made by adding the director, display, view state, visuals, cinema and sounds to
 * the stage record it is given. Every step moves that state on, and drawing then reads it from D.
 * Gifts and likes reach the scene through the core's events.
 */
import { createTampilDuaKubu } from '../../../runtime/kanvas/dua-kubu';
import type { TugasPemanasan } from '../../../runtime/kanvas/pemanasan';
import { cleanOverlay, GAME_ID } from '../../../shared/kualibelanga';
import { DAFTAR_TIM, perTim } from '../../../shared/tim';
import { BEDA_DUAKUBU } from '../../dua-kubu/beda';
import { buatGameDuaKubu } from '../../dua-kubu/halaman/game';
import type { OpsiGameDuaKubu, PentasDuaKubu } from '../../dua-kubu/halaman/tipe';
import { tulisPasDuaKubu } from '../../dua-kubu/teks';
import { panaskanHurufLomba } from '../../mesin/halaman/pemanasan';
import { type Ctx, ukurTeksLomba } from '../../mesin/kanvas';
import { WARNA_TIM_KUALIBELANGA as WARNA } from '../palet';
import { PRESET_KUALITAS_KUALIBELANGA, type PresetKualibelanga } from '../rupa';
import { daftarPemanasanKualibelanga, ID_ATLAS_KUALIBELANGA, panaskanSpriteLomba } from '../seni';
import { muatSeniDuaKubuKualibelanga } from './benda/seni';
import { gambarSplashTingkatDuaKubu, stikerTingkatDuaKubu } from './benda/tingkat';
import { gambarBingkaiDuaKubu } from './bingkai';
import { tandaiKartuTahan } from './hud/kartu';
import { catatLike } from './hud/like';
import { adeganAwal, type KonteksDuaKubuKualibelanga } from './konteks';
import { masukanGabung, normalkanMasukanDuaKubu } from './masukan';
import { langkahAdeganDuaKubu } from './pelari/pose';
import { buangPotretPelari, potretPelariDuaKubu } from './pelari/potret';
import { buatSinemaDuaKubuKualibelanga } from './sinema/atur';
import { buatSuaraBaru } from './suara/berkas';
import { pasangIsyaratSuara } from './suara/isyarat';
import { NAMA_PELARI_DUAKUBU } from './tetapan';
import { buatVisualDuaKubuKualibelanga } from './visual';

export type GameDuaKubuKualibelanga = ReturnType<typeof buatGameDuaKubuKualibelanga>;

/**
 * The text sizes that are warmed up in advance. A size that a drawing uses but this list lacks is
 * not warmed by this task.
 */
const UKURAN_ANGKA = [15, 16, 18, 19, 20, 22, 24, 26, 30, 32, 44, 54];

/**
 * Every entry is a function, so building the list draws nothing and the caller can spread the
 * work. A team adds twelve: stickers for tiers 1 to 5, splashes for 5 to 10, and its portrait.
 * Tier 5 has both a sticker and a splash.
 */
const tugasPemanasan = (ctx: Ctx): TugasPemanasan[] => [
  ...daftarPemanasanKualibelanga(),
  ...DAFTAR_TIM.flatMap((tim) => [
    ...[1, 2, 3, 4, 5].map((tingkat) => () => stikerTingkatDuaKubu(tingkat, tim)),
    ...[5, 6, 7, 8, 9, 10].map((tingkat) => () => gambarSplashTingkatDuaKubu(ctx, tingkat, 0, { tim })),
    () => potretPelariDuaKubu(ctx, tim, 0, 0),
  ]),
  () => panaskanHurufLomba(ctx, UKURAN_ANGKA),
  () => panaskanSpriteLomba(ctx, ID_ATLAS_KUALIBELANGA),
];

const buatTampil = () =>
  createTampilDuaKubu({
    tulis: tulisPasDuaKubu,
    lebarTeks: ukurTeksLomba,
    palet: perTim((tim) => ({ a: WARNA[tim].utama, b: WARNA[tim].terang, c: WARNA[tim].gelap })),
    label: BEDA_DUAKUBU[GAME_ID].label,
    tim: { maju: 'Tim Kuali', mundur: 'Tim Belanga' },
    pelari: NAMA_PELARI_DUAKUBU,
    ikon: potretPelariDuaKubu,
  });

/**
 * The parts are built in the order of their needs: the cinema takes the visuals, and the cue
 * player takes the new sounds. The listeners read D, so they are added after it is filled.
 */
function buatAdegan(pentas: PentasDuaKubu<PresetKualibelanga>) {
  const { ctx, inti, S, sutradara: A, suara } = pentas;
  const vis = buatVisualDuaKubuKualibelanga(inti, A);
  const sinema = buatSinemaDuaKubuKualibelanga(inti, A, vis);
  const suaraBaru = buatSuaraBaru(suara);
  // The same record, since the game object keeps its quality up to date.
  const D: KonteksDuaKubuKualibelanga = Object.assign(pentas, {
    A,
    T: buatTampil(),
    V: adeganAwal(),
    vis,
    sinema,
    suaraBaru,
  });
  // Without a sound engine this stays empty, and the optional call in langkah then does nothing.
  const langkahSuara = suara && pasangIsyaratSuara(inti, A, suara, suaraBaru);
  inti.on('like', (like) => catatLike(D.V.like, like, S.now));
  // The mark goes on a card that A already holds, so it takes effect only if the gift's card is
  // there when this listener runs.
  inti.on('gift', (gift) => tandaiKartuTahan(A, gift));
  return {
    D,
    // Visuals and cinema move first, since the runners' step gets D with both in it and should see
    // this step's state, not the last one's. The cues come at the end.
    langkah(dt: number) {
      vis.langkah();
      sinema.langkah();
      langkahAdeganDuaKubu(D, dt);
      langkahSuara?.(dt);
    },
    gambar: () => gambarBingkaiDuaKubu(D),
    tugasPemanasan: () => tugasPemanasan(ctx),
  };
}

/** The two-camp race as a sack race through the night market. */
export function buatGameDuaKubuKualibelanga({ simpanWin = true, ...opsi }: OpsiGameDuaKubu) {
  // simpanWin is pulled out for its default and put back here, so the shared builder gets true
  // when the caller leaves it out.
  const game = buatGameDuaKubu(
    { ...opsi, simpanWin },
    { id: GAME_ID, preset: PRESET_KUALITAS_KUALIBELANGA, cleanOverlay, normalkan: normalkanMasukanDuaKubu, buatAdegan },
  );
  // The handles are added to the game object itself, not to a copy, so A and D are the very
  // records that the running game uses.
  return Object.assign(game, {
    A: game.sutradara,
    D: game.adegan.D,
    // A viewer without a valid team or name becomes null, and terima is handed that null.
    gabung: (penonton: unknown) => game.terima(masukanGabung(penonton)),
    /** After the art was put together anew. */
    segarkanSeni: buangPotretPelari,
    // The quality is read at the moment of the call, so a preset changed since the game was built
    // counts.
    muatSeniDk: () => muatSeniDuaKubuKualibelanga({ kualitas: game.pentas.preset.aset }),
  });
}
