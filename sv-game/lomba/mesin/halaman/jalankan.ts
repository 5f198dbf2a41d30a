/*
 * Builds a classic race's page from a recipe and plays it. A settings document is first cut down
 * to rules, overlay, guide rows and join texts. The start function then makes sound, input, HUD,
 * game, loop and media tools in that order, as later parts are handed the earlier ones. Everything
 * goes into one bundle, which `mainkanLomba` connects and boots; messages reach the game through
 * the bundle's functions, and results and errors leave through hooks set once the page is
 * connected. A media run comes last, after the loading screen.
 */
import { buatBusGift } from '../../../runtime/bus-gift';
import {
  type InfoHalaman,
  type LoopHalaman,
  type PeganganUji,
  type PotretGame,
  simpanPoster,
} from '../../../runtime/halaman';
import type { LaporanAset } from '../../../runtime/kanvas/sprite/kabar';
import type { OpsiMuat } from '../../../runtime/kanvas/sprite/pemuat';
import { createDevPanel } from '../../../runtime/panel-uji';
import type { BarisPanduan, SetelanJoin } from '../../../shared/aturan/event';
import { keRekam, type Rekam } from '../../../shared/bersih/saring';
import { keAksiLama } from '../../../shared/dua-kubu';
import type { AturanLomba, OverlayLomba } from '../../../shared/lomba';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { umumkanLanjutLomba } from '../hud/reaksi';
import { kosongkanCacheTeksLomba } from '../kanvas';
import type { AmbilStiker } from '../kanvas/stiker';
import { type RupaLomba, URUT_PANDUAN_LOMBA } from '../pentas/rupa';
import { denganKartu, type GudangLomba } from '../potret';
import type { MesinSuaraLomba } from '../suara';
import type { AlatPenguji } from '../uji/penguji';
import { ikutiCara } from './cara';
import type { GameLomba } from './game';
import { aturanAwalLomba, type BahanHalamanLomba, buatLoopLomba, mainkanLomba, siapkanLomba } from './halaman';
import { buatInputLomba, type KendaliLomba } from './masukan';
import { type AntarmukaLomba, pasangOverlayDomLomba } from './overlay';
import type { RupaHalaman } from './rupa';
import type { OpsiGameLomba } from './tipe';

export interface BahanAlatLomba<Game> {
  info: InfoHalaman;
  game: Game;
  kanvas: HTMLCanvasElement;
  loop: LoopHalaman;
}

/** A race's media tools, and the run of them that its address asks for. */
export interface AlatMediaLomba {
  /**
   * Spread into the test handle beside `poster`, which wins over a tool of the same name.
   */
  alat: object;
  diminta?(): Promise<unknown>;
}

interface BawaanLomba {
  aturan: AturanLomba;
  overlay: OverlayLomba;
  panduan: BarisPanduan[];
  cara: Rekam;
}

/** What a page needs of a race's settings document: its rules, its gift guide, and how viewers join. */
export function bawaanLomba<Dok extends { aturan: AturanLomba; overlay: OverlayLomba; join: SetelanJoin }>(
  dok: Dok,
  panduan: (dok: Dok) => BarisPanduan[],
  giftUtama: (dok: Dok, tim: Tim) => { gift: string },
): BawaanLomba {
  const { komentar, kataMaju, kataMundur } = dok.join;
  // Taken by position: the first team of DAFTAR_TIM fills `giftMaju` and the second `giftMundur`,
  // so the order of that list matters here.
  const [giftMaju, giftMundur] = DAFTAR_TIM.map((tim) => giftUtama(dok, tim).gift);
  const cara = { komentar, kataMaju, kataMundur, giftMaju, giftMundur };
  return { aturan: dok.aturan, overlay: dok.overlay, panduan: panduan(dok), cara };
}

/** All that a classic race brings to its page. */
export interface ResepHalamanLomba<Game extends GameLomba, Suara extends MesinSuaraLomba> {
  rupa: RupaLomba;
  halaman: RupaHalaman;
  /** What holds until the streamer's settings arrive. */
  bawaan: BawaanLomba;
  /**
   * `rakit` runs after each finished `muat`; `stiker` supplies the guide's pictures, which are
   * then made again.
   */
  seni: { muat(opsi: OpsiMuat): Promise<LaporanAset>; rakit(): unknown; stiker: AmbilStiker };
  buatSuara(opsi: { musik: boolean }): Suara;
  buatGame(opsi: OpsiGameLomba<Suara>): Game;
  gudang: GudangLomba;
  potret(game: Game): PotretGame;
  pasangPenguji(game: Game, alat: AlatPenguji): unknown;
  buatAlat(bahan: BahanAlatLomba<Game>): AlatMediaLomba;
  /** The key help of the developer panel. */
  bantuanTombol: string;
}

/** The test handle `SV` of a race. */
export interface PeganganLomba<Game extends GameLomba = GameLomba> extends PeganganUji {
  game: Game;
  hud: AntarmukaLomba;
  kendali: KendaliLomba;
  suara: MesinSuaraLomba | null;
  alat: { poster(nama?: string): Promise<unknown> };
}

/**
 * Used when a demo's address gives no positive `durasi`: a missing one or `durasi=0` leaves 90,
 * while `durasi=30` gives 30.
 */
const DURASI_DEMO = 90;

/**
 * Called once the page is connected, when game, bus and loop exist. The particle count goes in as
 * a function, so that a reader gets the present number and not the one at creation.
 */
function pasangPanelPengembang(game: GameLomba, { elemen, bus, loop }: BahanHalamanLomba, kunci: string) {
  const { info, teks } = game.pentas.rupa;
  createDevPanel(elemen.panel, {
    bus,
    game,
    loop,
    // A race has no throttle to leave on.
    input: { auto: false },
    fx: { count: () => game.S.jumlahPartikel },
    efek: info,
    urut: URUT_PANDUAN_LOMBA,
    judul: teks.judulPanduan,
    kunci,
  });
}

/** The classic race's page; resolves when the loading screen is gone. */
export async function mulaiLomba<Game extends GameLomba, Suara extends MesinSuaraLomba>(
  info: InfoHalaman,
  resep: ResepHalamanLomba<Game, Suara>,
): Promise<void> {
  const { rupa, halaman, bawaan, seni } = resep;
  // `opsiGame` is for the game alone; the remainder stays together because the bundle below
  // spreads it whole.
  const { opsiGame, ...dasar } = siapkanLomba(info, resep.buatSuara);
  const { elemen, suara, saklar } = dasar;
  const bus = buatBusGift();
  const kendali = buatInputLomba({ panggung: elemen.panggung, onTekan: saklar.buka });
  const hud = pasangOverlayDomLomba(elemen.hud, {
    q: info.q,
    rupa,
    halaman,
    kendali,
    onSentuh: saklar.buka,
    stiker: seni.stiker,
    // Reads `game`, which is declared further down, so no tip may be asked for before that line
    // has run: it would throw. Asking anew each time lets the tips follow the rules then in force.
    tips: () => halaman.muat.tips(game.S.A),
  });
  const game: Game = resep.buatGame({
    ...opsiGame,
    antarmuka: hud,
    bus,
    kendali,
    kurangGerak: matchMedia('(prefers-reduced-motion: reduce)').matches,
    aturan: aturanAwalLomba(info, bawaan.aturan, DURASI_DEMO),
  });
  // The recipe's defaults go in before the page connects, so that guide and join texts have
  // content until the streamer's settings arrive.
  game.setOverlay(bawaan.overlay, bawaan.panduan);
  game.setCara(bawaan.cara);
  game.onGift = ({ ev, n }) => ev && hud.sorot(ev, n);
  // The game's state stands in as `layar`: the loop writes its frame rate to `game.S.fps`.
  const loop = buatLoopLomba(info, game, game.S);
  const media = resep.buatAlat({ info, game, kanvas: elemen.kanvas, loop });

  // The order counts: load, assemble, then remake the guide's pictures, which are cached per
  // action and would otherwise still show the earlier art. Used at the start, after a change of
  // quality and before a media run.
  async function muatSeni(opsi: OpsiMuat) {
    game.S.asetLaporan = await seni.muat(opsi);
    seni.rakit();
    hud.segarkanGambar();
  }

  const bahan: BahanHalamanLomba = {
    ...dasar,
    kirim: game.kirim,
    // Unpacks the action into the game's positional arguments. `av` is passed on only when the
    // action comes from the service; from elsewhere it becomes an empty string.
    aksi(aksi, asal) {
      const { kind, n, by, ev, av, koin, kg } = keAksiLama(aksi);
      game.kirim(kind, n, by, ev, asal === 'layanan' ? av : '', koin, kg);
    },
    // The game takes the message first, because the sound is then set from the game's own rules
    // and not from the raw message. A message without a `suara` rule leaves the sound alone.
    atur(pesan) {
      game.atur(pesan);
      if (keRekam(pesan.aturan).suara) suara?.atur(game.S.A.suara);
    },
    set: ({ overlay, items }) => game.setOverlay(overlay, items),
    onTim: game.setTim,
    onKt: game.koinPenonton,
    game,
    lomba: game,
    bus,
    loop,
    muat: hud.muat,
    muatSeni,
    bersihTeks: kosongkanCacheTeksLomba,
    ...ikutiCara({
      ...{ info, kini: 'lama', gudang: resep.gudang, inti: game.inti, serap: game.serap },
      potret: { ...denganKartu(game.pentas, resep.potret(game)), koinPenonton: () => game.S.kt },
    }),
    pegangan: {
      hud,
      kendali,
      suara,
      alat: { ...media.alat, poster: (nama?: string) => simpanPoster(elemen.kanvas, info.id, nama) },
    },
    // The hooks need functions that exist only after connecting. `mainkanLomba` calls this before
    // it loads the art and starts the loop. The sound is set from the rules as they stand now,
    // which a restore may have changed.
    saatTersambung({ kirimHasil, laporGalat, pulihan }) {
      game.onHasil = kirimHasil;
      game.onGalat = (galat) => laporGalat(galat.jenis, galat.pesan, galat.info);
      suara?.atur(game.S.A.suara);
      // A restored round was not played on this page, so visuals, music and announcement must
      // catch up with its state. The closing music is asked for only if the phase is already
      // `akhir`.
      if (pulihan) {
        game.pulihVisual();
        suara?.musikAkhir(game.S.fase === 'akhir');
        umumkanLanjutLomba(game.pentas);
      }
      const { alatBoleh } = info;
      const berpanel = info.q.get('panel') === '1';
      // Installed on every page and told what is allowed, whereas the developer panel needs both
      // `panel=1` and `alatBoleh`.
      resep.pasangPenguji(game, { kendali, loop, bus, suara, berpanel, alatBoleh });
      if (berpanel && alatBoleh) pasangPanelPengembang(game, bahan, resep.bantuanTombol);
    },
  };
  await mainkanLomba(info, bahan);

  if (!info.alatBoleh || !media.diminta) return;
  // Play may have begun without its pictures; a recording waits for them.
  await muatSeni({ kualitas: game.preset.aset, audio: suara?.ctx }).then(game.pemanasan, () => {});
  // A failed load is swallowed and the run still starts; an error from `pemanasan` is not caught
  // there and would end the function first.
  await media.diminta();
}
