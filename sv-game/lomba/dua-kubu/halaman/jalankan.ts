/*
 * Boots a two-camp page from a game's recipe and hands it to the common race runner. The order
 * matters: page info, sound and elements first, then the HUD, then the game that draws on it, then
 * the built-in settings, and last the loop and the connection, which both need the finished game.
 * The built-in settings go through the same setters as later ones. A test handle and two globals
 * let tools step the page and see that its boot is over.
 */
import type { InfoHalaman, LoopHalaman, PeganganUji } from '../../../runtime/halaman';
import { pasangTombolHud } from '../../../runtime/hud/lapis-main';
import type { OpsiMuat } from '../../../runtime/kanvas/sprite/pemuat';
import { type AturanDuaKubu, GIFT_GABUNG, type GameDuaKubu as IdGame } from '../../../shared/dua-kubu';
import type { OverlayLomba } from '../../../shared/lomba';
import {
  aturanAwalLomba,
  bacaHalamanLomba,
  buatLoopLomba,
  mainkanLomba,
  siapkanLomba,
} from '../../mesin/halaman/halaman';
import { type HudDasarLomba, pasangHudDasarLomba, type RupaHudLomba } from '../../mesin/halaman/hud-dasar';
import type { GudangLomba } from '../../mesin/potret';
import type { MesinSuaraLomba } from '../../mesin/suara';
import { DETIK_LANGKAH_LOMBA, TOLERANSI } from '../../mesin/tetapan';
import { BEDA_DUAKUBU } from '../beda';
import type { IntiDuaKubu } from '../inti';
import { giftGabung } from './cara';
import type { GameDuaKubu } from './game';
import { type SambunganDuaKubu, sambungDuaKubu } from './sambung';
import type { CaraDuaKubu, OpsiGameDuaKubu } from './tipe';

/** All that a game brings to its two-camp page. */
export interface ResepHalamanDuaKubu<Game extends GameDuaKubu, Suara extends MesinSuaraLomba> {
  id: IdGame;
  judul: string;
  /** The game's built-in settings, which hold until the streamer's arrive. */
  bawaan: {
    aturan: { duakubu: AturanDuaKubu; suara: object };
    overlay: OverlayLomba;
    /**
     * Words and the comment switch alone; the gifts are worked out from the ladder at boot.
     */
    join: Pick<CaraDuaKubu, 'kataMaju' | 'kataMundur' | 'komentar'>;
  };
  gudang: GudangLomba;
  hud: Omit<RupaHudLomba, 'awalan' | 'tips'> & { tips(cara: CaraDuaKubu): readonly string[] };
  buatSuara(opsi: { musik: boolean }): Suara;
  buatGame(opsi: OpsiGameDuaKubu<Suara>): Game;
  /** Loads the pictures of a quality and puts the art together, at the start and after each change. Never rejects. */
  muatSeni(game: Game, opsi: OpsiMuat): Promise<unknown>;
  /** Attaches demo and tester; what it returns joins the test handle. `panel` is null unless one is asked for. */
  pasangAlat(game: Game, alat: { info: InfoHalaman; loop: LoopHalaman; panel: HTMLElement | null }): object;
}

/** The test handle `SV` of a two-camp page. */
export type PeganganDuaKubu<Game extends GameDuaKubu = GameDuaKubu> = PeganganUji &
  Pick<GameDuaKubu, 'terima' | 'status'> & {
    cara: 'duakubu';
    game: Game;
    inti: IntiDuaKubu;
    hud: HudDasarLomba;
    suara: MesinSuaraLomba | null;
    sambungan: SambunganDuaKubu;
  };

declare global {
  /** Steps a two-camp page by hand, and draws it. */
  var TM_maju: ((detik?: number) => unknown) | undefined;
  /** Its boot is over. */
  var DK_SIAP: boolean | undefined;
}

const DURASI_DEMO = 60;

/**
 * Turns free amounts of time into whole steps and carries the rest over to the next call. With a
 * step of 0.1, two calls of 0.25 advance 0.2 and then 0.3, as 0.05 was left from the first. A game
 * that steps on each call needs no carry: its own maju raises a short time to one step.
 */
function majuTangan(game: GameDuaKubu): (detik?: number) => unknown {
  if (BEDA_DUAKUBU[game.id].selaluMelangkah) return (detik) => game.maju(detik);
  let sisa = 0;
  return (detik = 0) => {
    // The tolerance keeps a sum that lies a hair under a whole step, through floating-point
    // rounding, from losing that step.
    const utuh = Math.floor((sisa + detik + TOLERANSI) / DETIK_LANGKAH_LOMBA) * DETIK_LANGKAH_LOMBA;
    sisa += detik - utuh;
    return game.maju(utuh);
  };
}

/** A race's two-camp page; resolves when the loading screen is gone. */
export async function mulaiDuaKubu<Game extends GameDuaKubu, Suara extends MesinSuaraLomba>(
  resep: ResepHalamanDuaKubu<Game, Suara>,
): Promise<void> {
  const { id, bawaan } = resep;
  const { awalan, suaraSaatLangkah, loopMenunggu } = BEDA_DUAKUBU[id];
  const info = bacaHalamanLomba(id, resep.judul, awalan);
  // Has to come before siapkanLomba, which prepares the sound from this same info.
  if (info.langkah && !suaraSaatLangkah) info.bersuara = false;
  const { opsiGame, ...dasar } = siapkanLomba(info, resep.buatSuara);
  const { elemen, suara } = dasar;
  const panel = info.alatBoleh && info.q.get('panel') === '1' ? elemen.panel : null;
  const hud = pasangHudDasarLomba(elemen.hud, {
    ...resep.hud,
    awalan,
    // game is declared further down, so this may run only after the game is built. A call while
    // the HUD is still being attached would throw.
    tips: () => resep.hud.tips(game.pentas.cara),
  });
  pasangTombolHud(info.q, hud.kredit);

  // The ladder travels apart from the other rules, because the game takes the two as separate
  // options.
  const { tangga, ...aturan } = aturanAwalLomba(info, bawaan.aturan.duakubu, DURASI_DEMO);
  const game = resep.buatGame({ ...opsiGame, hud, aturan, tangga });
  const { giftMaju, giftMundur } = giftGabung(tangga);
  game.atur({ suara: bawaan.aturan.suara });
  // A demo or an open panel also switches on the hint about gifts, over what the built-in overlay
  // says.
  game.setOverlay(info.demo || panel ? { ...bawaan.overlay, caraGift: true } : bawaan.overlay);
  // The gifts come from the ladder in use, and a team for which it names none gets the default
  // gift. The words and the comment switch come from the recipe.
  game.setCara({
    ...bawaan.join,
    giftMaju: giftMaju || GIFT_GABUNG.maju,
    giftMundur: giftMundur || GIFT_GABUNG.mundur,
  });
  const loop = buatLoopLomba(info, game, game.pentas);
  const { operasi, sambungan, saatTersambung } = sambungDuaKubu(info, game, resep.gudang);
  globalThis.TM_maju = majuTangan(game);

  // Later fields win in these spreads. In the handle, what pasangAlat returns comes first, so a
  // tool can add entries but can't replace game, inti or the others listed after it.
  await mainkanLomba(info, {
    ...dasar,
    ...operasi,
    lomba: game,
    loop,
    muat: hud.muat,
    muatSeni: (opsi) => resep.muatSeni(game, opsi),
    bersihTeks: game.bersihTeks,
    pegangan: {
      ...resep.pasangAlat(game, { info, loop, panel }),
      cara: 'duakubu',
      game,
      inti: game.inti,
      terima: game.terima,
      status: game.status,
      hud,
      suara,
      sambungan,
    },
    saatTersambung,
    loopMenunggu,
  });
  // Set only once the runner has resolved; a boot that fails leaves it unset.
  globalThis.DK_SIAP = true;
}
