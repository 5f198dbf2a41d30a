import {
  ambilElemen,
  bacaHalaman,
  buatLoopHalaman,
  buatPenahan,
  type InfoHalaman,
  ikutiUkuran,
  type LoopHalaman,
  type PeganganUji,
  pasangSuaraHalaman,
} from '../../../runtime/halaman';
import type { OpsiMuat } from '../../../runtime/kanvas/sprite/pemuat';
import { type AturanDuaKubu, GIFT_GABUNG, type GameDuaKubu as IdGame } from '../../../shared/dua-kubu';
import { LANGKAH_PER_DETIK, type OverlayLomba } from '../../../shared/lomba';
import { nyalakanLomba } from '../../mesin/halaman/nyalakan';
import type { GudangLomba } from '../../mesin/potret';
import type { MesinSuaraLomba } from '../../mesin/suara';
import { DETIK_LANGKAH_LOMBA, MAKS_LANGKAH_LOMBA, TOLERANSI } from '../../mesin/tetapan';
import { BEDA_DUAKUBU } from '../beda';
import type { IntiDuaKubu } from '../inti';
import { giftGabung } from './cara';
import type { GameDuaKubu } from './game';
import { type HudDuaKubu, pasangHudDuaKubu, type RupaHudDuaKubu } from './hud';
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
    join: Pick<CaraDuaKubu, 'kataMaju' | 'kataMundur' | 'komentar'>;
  };
  gudang: GudangLomba;
  hud: RupaHudDuaKubu;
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
    hud: HudDuaKubu;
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

/** The phone app's live game cannot be turned into a page that is stepped by hand either. */
function bacaInfo(id: IdGame, judul: string): InfoHalaman {
  const info = bacaHalaman(id, { judul, kelas: BEDA_DUAKUBU[id].awalan });
  return info.alatBoleh ? info : { ...info, langkah: false, main: !info.pratinjau && !info.uji };
}

function aturanAwal({ q, demo, uji, langkah }: InfoHalaman, bawaan: AturanDuaKubu): AturanDuaKubu {
  const diminta = Number(q.get('durasi'));
  if ((demo || uji || langkah) && diminta > 0) return { ...bawaan, durasi: diminta };
  return demo ? { ...bawaan, durasi: DURASI_DEMO } : bawaan;
}

/** The page's parts, with the built-in settings in force. */
function bangun<Game extends GameDuaKubu, Suara extends MesinSuaraLomba>(
  info: InfoHalaman,
  resep: ResepHalamanDuaKubu<Game, Suara>,
) {
  const { q } = info;
  const { aturan, overlay, join } = resep.bawaan;
  const { awalan, suaraSaatLangkah } = BEDA_DUAKUBU[resep.id];
  const elemen = ambilElemen();
  const panel = info.alatBoleh && q.get('panel') === '1' ? elemen.panel : null;
  const musik = !info.pratinjau && !info.langkah && q.get('musik') !== '0';
  const suara = info.bersuara && (suaraSaatLangkah || !info.langkah) ? resep.buatSuara({ musik }) : null;
  const saklar = pasangSuaraHalaman(info, suara);
  const hud = pasangHudDuaKubu(elemen.hud, q, awalan, resep.hud);
  const { tangga, ...angka } = aturanAwal(info, aturan.duakubu);
  const game = resep.buatGame({
    kanvas: elemen.kanvas,
    hud,
    suara,
    kualitas: q.get('kualitas') ?? undefined,
    aturan: angka,
    tangga,
    demo: info.demo,
    simpanWin: info.main,
  });
  const { giftMaju, giftMundur } = giftGabung(tangga);
  game.atur({ suara: aturan.suara });
  game.setOverlay(info.demo || panel ? { ...overlay, caraGift: true } : overlay);
  game.setCara({ ...join, giftMaju: giftMaju || GIFT_GABUNG.maju, giftMundur: giftMundur || GIFT_GABUNG.mundur });
  const loop = buatLoopHalaman(info, {
    step: game.step,
    render: game.render,
    hz: LANGKAH_PER_DETIK,
    maxSteps: MAKS_LANGKAH_LOMBA,
    saatFps(fps) {
      game.pentas.fps = fps;
    },
  });
  game.pasangLoop(loop);
  return { panggung: elemen.panggung, panel, suara, saklar, hud, game, loop };
}

function majuTangan(game: GameDuaKubu): (detik?: number) => unknown {
  if (BEDA_DUAKUBU[game.id].selaluMelangkah) return (detik) => game.maju(detik);
  let sisa = 0;
  return (detik = 0) => {
    const utuh = Math.floor((sisa + detik + TOLERANSI) / DETIK_LANGKAH_LOMBA) * DETIK_LANGKAH_LOMBA;
    sisa += detik - utuh;
    return game.maju(utuh, true);
  };
}

/** Builds a race's two-camp page, restores it, connects it and boots it; resolves when the loading screen is gone. */
export async function mulaiDuaKubu<Game extends GameDuaKubu, Suara extends MesinSuaraLomba>(
  resep: ResepHalamanDuaKubu<Game, Suara>,
): Promise<void> {
  const { mulaiDini } = BEDA_DUAKUBU[resep.id];
  const info = bacaInfo(resep.id, resep.judul);
  const { panggung, panel, suara, saklar, hud, game, loop } = bangun(info, resep);
  const penahan = buatPenahan(game.inti.tahanSiap);
  let siap = false;

  const muatSeni = (onProgres?: OpsiMuat['onProgres']) =>
    resep.muatSeni(game, { kualitas: game.pentas.preset.aset, audio: suara?.ctx, onProgres });

  function main() {
    suara?.musik(true);
    siap = true;
    loop.start();
  }

  // Before the phone app gets its hooks: it names its quality at once.
  game.onKualitas = () => muatSeni().then(game.pemanasan);
  ikutiUkuran(panggung, game.ukur);
  document.fonts.addEventListener('loadingdone', game.bersihTeks);
  globalThis.TM_maju = majuTangan(game);

  const sambungan: SambunganDuaKubu = sambungDuaKubu(info, {
    game,
    gudang: resep.gudang,
    loop,
    penahan,
    host: { setKualitas: game.setKualitas, setSuara: saklar.setSuara },
    pegangan: {
      ...resep.pasangAlat(game, { info, loop, panel }),
      cara: 'duakubu',
      game,
      inti: game.inti,
      terima: game.terima,
      status: game.status,
      hud,
      suara,
      get sambungan() {
        return sambungan;
      },
      get siap() {
        return siap;
      },
    },
  });

  const berlayar = !sambungan.dipulihkan && !(mulaiDini && info.langkah);
  // Round 1 does not count down behind the loading screen.
  const lepas = berlayar ? penahan.tahan() : undefined;
  // A round that goes on has no loading screen, and the loop waits for the pictures: it shows as it is drawn without.
  if (sambungan.dipulihkan) game.render();
  await nyalakanLomba({
    q: info.q,
    layar: {
      ...hud.muat,
      tampil: () => berlayar && hud.muat.tampil(),
      selesai() {
        game.render();
        return hud.muat.selesai();
      },
    },
    muatSeni,
    pemanasan: game.pemanasan,
    mulai() {
      game.bersihTeks();
      if (mulaiDini) main();
    },
  });
  lepas?.();
  if (!mulaiDini) main();
  globalThis.DK_SIAP = true;
}
