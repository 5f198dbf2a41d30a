import { buatBusGift } from '../../../runtime/bus-gift';
import {
  ambilElemen,
  buatLoopHalaman,
  buatPenahan,
  type InfoHalaman,
  ikutiUkuran,
  jalankanHalaman,
  type LoopHalaman,
  type OperasiGame,
  type PeganganUji,
  type PotretGame,
  pasangSuaraHalaman,
  simpanPoster,
} from '../../../runtime/halaman';
import type { LaporanAset } from '../../../runtime/kanvas/sprite/kabar';
import type { OpsiMuat } from '../../../runtime/kanvas/sprite/pemuat';
import { createDevPanel } from '../../../runtime/panel-uji';
import type { BarisPanduan, SetelanJoin } from '../../../shared/aturan/event';
import { keRekam, type Rekam } from '../../../shared/bersih/saring';
import { keAksiLama } from '../../../shared/dua-kubu';
import { type AturanLomba, LANGKAH_PER_DETIK, type OverlayLomba } from '../../../shared/lomba';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { umumkanLanjutLomba } from '../hud/reaksi';
import { kosongkanCacheTeksLomba } from '../kanvas';
import type { AmbilStiker } from '../kanvas/stiker';
import { presetKualitasLomba } from '../pentas';
import { type RupaLomba, URUT_PANDUAN_LOMBA } from '../pentas/rupa';
import type { MesinSuaraLomba } from '../suara';
import { MAKS_LANGKAH_LOMBA } from '../tetapan';
import type { AlatPenguji } from '../uji/penguji';
import type { GameLomba } from './game';
import { buatInputLomba, type KendaliLomba } from './masukan';
import { nyalakanLomba } from './nyalakan';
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
  seni: { muat(opsi: OpsiMuat): Promise<LaporanAset>; rakit(): unknown; stiker: AmbilStiker };
  buatSuara(opsi: { musik: boolean }): Suara;
  buatGame(opsi: OpsiGameLomba<Suara>): Game;
  potret(game: Game): PotretGame;
  pasangPenguji(game: Game, alat: AlatPenguji): unknown;
  buatAlat(bahan: BahanAlatLomba<Game>): AlatMediaLomba;
  /** The key help of the developer panel. */
  bantuanTombol: string;
  /** Follows the rules into another play mode. */
  pindah?: OperasiGame['pindah'];
}

/** The test handle `SV` of a race. */
export interface PeganganLomba<Game extends GameLomba = GameLomba> extends PeganganUji {
  game: Game;
  hud: AntarmukaLomba;
  kendali: KendaliLomba;
  suara: MesinSuaraLomba | null;
  alat: { poster(nama?: string): Promise<unknown> };
}

const DURASI_DEMO = 90;

function aturanAwal({ q, demo, uji }: InfoHalaman, bawaan: AturanLomba): AturanLomba {
  const diminta = Number(q.get('durasi'));
  if ((demo || uji) && diminta > 0) return { ...bawaan, durasi: diminta };
  return demo ? { ...bawaan, durasi: DURASI_DEMO } : bawaan;
}

/** The page's parts, with the built-in settings in force. */
function bangun<Game extends GameLomba, Suara extends MesinSuaraLomba>(
  info: InfoHalaman,
  resep: ResepHalamanLomba<Game, Suara>,
) {
  const { q } = info;
  const { rupa, halaman, bawaan } = resep;
  const elemen = ambilElemen();
  const bus = buatBusGift();
  const musik = !info.pratinjau && q.get('musik') !== '0' && !(info.alatBoleh && q.has('foto'));
  const suara = info.bersuara ? resep.buatSuara({ musik }) : null;
  const saklar = pasangSuaraHalaman(info, suara);
  const kendali = buatInputLomba({ panggung: elemen.panggung, onTekan: saklar.buka });
  const hud = pasangOverlayDomLomba(elemen.hud, {
    q,
    rupa,
    halaman,
    kendali,
    onSentuh: saklar.buka,
    stiker: resep.seni.stiker,
    tips: () => halaman.muat.tips(game.S.A),
  });
  const game: Game = resep.buatGame({
    kanvas: elemen.kanvas,
    antarmuka: hud,
    bus,
    kendali,
    suara,
    demo: info.demo,
    kualitas: q.get('kualitas') ?? undefined,
    kurangGerak: matchMedia('(prefers-reduced-motion: reduce)').matches,
    simpanWin: info.main,
    aturan: aturanAwal(info, bawaan.aturan),
  });
  game.setOverlay(bawaan.overlay, bawaan.panduan);
  game.setCara(bawaan.cara);
  game.onGift = ({ ev, n }) => ev && hud.sorot(ev, n);
  const loop = buatLoopHalaman(info, {
    step: game.step,
    render: game.render,
    hz: LANGKAH_PER_DETIK,
    maxSteps: MAKS_LANGKAH_LOMBA,
    saatFps(fps) {
      game.S.fps = fps;
    },
  });
  game.pasangLoop(loop);
  return { elemen, bus, suara, saklar, kendali, hud, game, loop };
}

type Bagian = ReturnType<typeof bangun<GameLomba, MesinSuaraLomba>>;

/** What the messages of the service and of the parent page do. */
const penerima = ({
  game,
  suara,
}: Bagian): Pick<OperasiGame, 'kirim' | 'aksi' | 'atur' | 'set' | 'onTim' | 'onKt'> => ({
  kirim: game.kirim,
  aksi(aksi, asal) {
    const { kind, n, by, ev, av, koin } = keAksiLama(aksi);
    game.kirim(kind, n, by, ev, asal === 'layanan' ? av : '', koin);
  },
  atur(pesan) {
    game.atur(pesan);
    if (keRekam(pesan.aturan).suara) suara?.atur(game.S.A.suara);
  },
  set: ({ overlay, items }) => game.setOverlay(overlay, items),
  onTim: game.setTim,
  onKt: game.koinPenonton,
});

function pasangPanelPengembang({ elemen, bus, game, loop }: Bagian, kunci: string) {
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

/** Builds a classic race, restores it, connects it and boots it; resolves when the loading screen is gone. */
export async function mulaiLomba<Game extends GameLomba, Suara extends MesinSuaraLomba>(
  info: InfoHalaman,
  resep: ResepHalamanLomba<Game, Suara>,
): Promise<void> {
  const { q } = info;
  const bagian = bangun(info, resep);
  const { elemen, bus, suara, kendali, hud, game, loop } = bagian;
  const penahan = buatPenahan(game.inti.tahanSiap);
  const media = resep.buatAlat({ info, game, kanvas: elemen.kanvas, loop });
  let siap = false;

  async function muatSeni(onProgres?: OpsiMuat['onProgres']) {
    const kualitas = presetKualitasLomba(game.pentas).aset;
    game.S.asetLaporan = await resep.seni.muat({ kualitas, audio: suara?.ctx, onProgres });
    resep.seni.rakit();
    hud.segarkanGambar();
  }

  // Before the phone app gets its hooks: it names its quality at once.
  game.onKualitas = () => muatSeni().then(game.pemanasan);
  ikutiUkuran(elemen.panggung, game.ukur);
  document.fonts.addEventListener('loadingdone', kosongkanCacheTeksLomba);

  const halaman = jalankanHalaman(info, {
    ...penerima(bagian),
    game,
    bus,
    loop,
    penahan,
    pindah: resep.pindah,
    potret: resep.potret(game),
    host: { setKualitas: game.setKualitas, setSuara: bagian.saklar.setSuara },
    pegangan: {
      hud,
      kendali,
      suara,
      alat: { ...media.alat, poster: (nama?: string) => simpanPoster(elemen.kanvas, info.id, nama) },
      get siap() {
        return siap;
      },
    },
  });
  game.onHasil = halaman.kirimHasil;
  game.onGalat = (galat) => halaman.laporGalat(galat.jenis, galat.pesan, galat.info);
  suara?.atur(game.S.A.suara);
  if (halaman.pulihan) {
    game.pulihVisual();
    umumkanLanjutLomba(game.pentas);
    // There is no loading screen, and the loop waits for the pictures: viewers see the round as it is drawn without.
    game.render();
  }

  const berpanel = q.get('panel') === '1';
  resep.pasangPenguji(game, { kendali, loop, bus, suara, berpanel });
  if (berpanel && info.alatBoleh) pasangPanelPengembang(bagian, resep.bantuanTombol);

  // Round 1 does not count down behind the loading screen.
  const lepas = halaman.pulihan ? undefined : penahan.tahan();
  await nyalakanLomba({
    q,
    layar: halaman.pulihan ? null : hud.muat,
    muatSeni,
    pemanasan: game.pemanasan,
    mulai() {
      suara?.musik(true);
      siap = true;
      loop.start();
    },
  });
  lepas?.();
  if (!info.alatBoleh || !media.diminta) return;
  // Play may have begun without its pictures; a recording waits for them.
  await muatSeni().then(game.pemanasan, () => {});
  await media.diminta();
}
