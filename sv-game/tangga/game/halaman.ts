import { type BusGift, buatBusGift } from '../../runtime/bus-gift';
import {
  ambilElemen,
  bacaHalaman,
  buatLoopHalaman,
  type Halaman,
  type InfoHalaman,
  ikutiUkuran,
  jalankanHalaman,
  type LoopHalaman,
  type OperasiGame,
  type PeganganUji,
  pasangSuaraHalaman,
  tempatBawaan,
} from '../../runtime/halaman';
import type { BahanPanel } from '../../runtime/panel-uji';
import { adalahRekam, type Rekam } from '../../shared/bersih/saring';
import { ATURAN_TANGGA_BAWAAN, GAME_ID_TANGGA, NAMA_TANGGA, type VersiTangga } from '../../shared/tangga/aturan';
import { buatHudTangga, type HudTangga } from '../hud/elemen';
import { keadaanTangga as S } from '../keadaan';
import { buatKendali, type KendaliTangga } from '../kendali';
import { type SimpananVersi, simpanBawa } from '../simpan/bawa';
import { kemasBawa } from '../simpan/kemas';
import { hapusSemuaPotret } from '../simpan/potret';
import { potretKartu } from '../splash';
import { buatSuaraTangga, type SuaraTangga } from '../suara';
import { JUDUL_TIM } from '../tabel-gift';
import { LANGKAH_DT } from '../tetapan';
import { cekPindahVersi } from '../versi';
import type { BawaanHalaman } from './bawaan.tetap';
import { muatAsetKini, muatAwal } from './muat';
import type { AksiGame, GameTangga, OpsiGame } from './tipe';

/** The built page, as the test hooks and the tools see it. */
export interface BagianHalaman<Game extends GameTangga = GameTangga> {
  info: InfoHalaman;
  kanvas: HTMLCanvasElement;
  game: Game;
  bus: BusGift;
  loop: LoopHalaman;
  hud: HudTangga;
  kendali: KendaliTangga;
  suara: SuaraTangga | null;
}

/** All in which the two versions' pages differ. */
export interface ResepTangga<Game extends GameTangga> {
  versi: VersiTangga;
  bawaan: BawaanHalaman;
  buatGame(opsi: OpsiGame): Game;
  /** Where its round is kept, and how it takes over that of the other version. */
  simpanan(game: Game): SimpananVersi;
  /** The loading screen's first words. */
  teksMuat: string;
  /** The buttons of the developer panel. */
  panel: Pick<BahanPanel, 'efek' | 'urut'>;
  /** Sets the version's test hooks; what it returns is added to `SV`. */
  pasangUji(bagian: BagianHalaman<Game>): object;
  /** An action of the service that the game refused. */
  aksiAsing?(aksi: AksiGame, halaman: Halaman): void;
  tanpaMusik?(info: InfoHalaman): boolean;
  setelahMuat?(bagian: BagianHalaman<Game>): void;
}

/** The test handle `SV` of both versions. */
export interface PeganganTangga<Game extends GameTangga = GameTangga> extends PeganganUji {
  game: Game;
  hud: HudTangga;
  kendali: KendaliTangga;
  suara: SuaraTangga | null;
  keadaan: PeganganUji['keadaan'] & Partial<SimpananVersi['catatan']>;
}

const MAKS_LANGKAH = 8;
const JEDA_LAPOR_BAWA_MS = 1500;
const BANTUAN_TOMBOL = 'D / → maju · Spasi / W / ↑ lompat · A / ← mundur · K kredit · G panduan gift';

/** `langkah` only chooses the version here: such a page runs and stores like any other. */
function bacaInfo(): InfoHalaman {
  const info = bacaHalaman(GAME_ID_TANGGA, { judul: NAMA_TANGGA, kelas: 'tg' });
  return { ...info, langkah: false, main: !(info.demo || info.pratinjau || info.uji) };
}

/** In the phone app the streamer has to climb himself. */
const untukHalaman = ({ hp }: InfoHalaman, aturan: Rekam): Rekam => (hp ? { ...aturan, bantuJalan: false } : aturan);

/** The page's parts, with the built-in settings in force. */
function bangun<Game extends GameTangga>(info: InfoHalaman, resep: ResepTangga<Game>) {
  const { q } = info;
  const { kanvas, ...elemen } = ambilElemen();
  const bus = buatBusGift();
  const musik = !info.pratinjau && q.get('musik') !== '0' && !resep.tanpaMusik?.(info);
  const suara = info.bersuara ? buatSuaraTangga({ musik }) : null;
  const saklar = pasangSuaraHalaman(info, suara);
  const kendali = buatKendali({ onTekan: saklar.buka });
  kendali.auto = !info.hp && q.get('auto') === '1';
  const hud = buatHudTangga(elemen.hud, { kendali, onSentuh: saklar.buka });

  const bentuk = q.get('bentuk') === 'lurus' ? 'lurus' : ATURAN_TANGGA_BAWAAN.bentuk;
  const game = resep.buatGame({
    ...{ kanvas, antarmuka: hud, bus, kendali, suara, demo: info.demo, simpanWin: info.main },
    kualitas: q.get('kualitas') ?? undefined,
    aturan: untukHalaman(info, { ...ATURAN_TANGGA_BAWAAN, bentuk, versi: resep.versi }),
  });
  game.setOverlay(resep.bawaan.overlay, resep.bawaan.panduan);
  game.setCara(resep.bawaan.cara);
  game.onGift = ({ ev, n }) => ev && hud.sorot(ev, n);
  game.onKualitas = () => muatAsetKini().then(game.pemanasan);

  const loop = buatLoopHalaman(info, {
    ...{ step: game.step, render: game.render, hz: 1 / LANGKAH_DT, maxSteps: MAKS_LANGKAH },
    saatFps(fps) {
      S.fps = fps;
      hud.arah(S.vis.arah);
    },
  });
  return { info, kanvas, elemen, bus, suara, saklar, kendali, hud, game, loop };
}

/** Follows the service's rules into the other version, and takes the round along. */
function pindahVersi({ info, game, loop }: BagianHalaman, dari: VersiTangga, aturan: Rekam, halaman: Halaman): boolean {
  const { link } = halaman;
  const { penyimpanan } = tempatBawaan(info);
  const pindah = cekPindahVersi(aturan, dari, {
    link,
    token: info.token,
    lapor: halaman.laporGalat,
    serap() {
      link?.siram();
      game.serap();
    },
    tulisBawa(ke) {
      // As in any change of rules, a wall that nobody has touched gets the new strength.
      const baru = game.inti.atur(untukHalaman(info, aturan));
      const { sesi, wseq } = link?.keadaan() ?? {};
      const data = { ...kemasBawa(S), kartu: potretKartu() };
      return simpanBawa({ penyimpanan, dari, ke, sesi, wseq, data, aturan: baru });
    },
    hapusPotret: () => hapusSemuaPotret(penyimpanan),
  });
  if (pindah) loop.stop();
  return pindah;
}

/** What the messages of the service and of the parent page do, but for the viewers' actions. */
const penerima = ({ info, game, suara }: BagianHalaman): Pick<OperasiGame, 'atur' | 'set' | 'onTim' | 'onKt'> => ({
  atur({ aturan }) {
    if (!adalahRekam(aturan)) return;
    game.atur({ aturan: untukHalaman(info, aturan) });
    if (aturan.suara) suara?.atur(S.A.suara);
  },
  set: ({ overlay, items }) => game.setOverlay(overlay, items),
  onTim: game.setTim,
  onKt: game.koinPenonton,
});

/** Tells the viewers that a round goes on, and the service why one does not. True when one does. */
function umumkanLanjut(game: GameTangga, halaman: Halaman, { bawa, galatBawa }: SimpananVersi['catatan']): boolean {
  if (halaman.pulihan) game.pulihVisual();
  else if (bawa) game.pulihVisual('TANGGA MELAYANG', `Ronde ${S.ronde} lanjut · semua dorongan dibawa`);
  if (galatBawa)
    setTimeout(halaman.laporGalat, JEDA_LAPOR_BAWA_MS, 'bawa', 'bawaan pindah versi tidak dipakai', galatBawa);
  return halaman.pulihan !== null || bawa !== null;
}

async function pasangPanelPengembang(
  elemen: HTMLElement,
  bagian: BagianHalaman,
  tombol: Pick<BahanPanel, 'efek' | 'urut'>,
) {
  const { createDevPanel } = await import('../../runtime/panel-uji');
  const fx = { count: () => S.jumlahPartikel };
  createDevPanel(elemen, { ...bagian, ...tombol, input: bagian.kendali, fx, judul: JUDUL_TIM, kunci: BANTUAN_TOMBOL });
}

/** Builds a version's page, restores its round, connects it and loads it; resolves when the game runs. */
export async function mulaiTangga<Game extends GameTangga>(resep: ResepTangga<Game>): Promise<void> {
  const bagian = bangun(bacaInfo(), resep);
  const { info, elemen, game, bus, loop, hud, kendali, suara } = bagian;
  const { gudang, catatan } = resep.simpanan(game);
  let siap = false;
  ikutiUkuran(elemen.panggung, game.ukur);

  const halaman: Halaman = jalankanHalaman(info, {
    ...{ ...penerima(bagian), game, bus, loop, kirim: game.kirim },
    aksi(aksi, asal) {
      if (asal === 'induk') game.kirimAksi({ ...aksi, av: '' });
      else if (!game.kirimAksi(aksi)) resep.aksiAsing?.(aksi, halaman);
    },
    pindah: (aturan, kini) => pindahVersi(bagian, resep.versi, aturan, kini),
    potret: {
      ...{ ambil: game.potret, pakai: game.dariPotret, gudang, pesanGagal: 'potret ronde gagal disimpan' },
      koinPenonton: () => S.kt,
    },
    host: { setKualitas: game.setKualitas, setSuara: bagian.saklar.setSuara },
    pegangan: {
      ...{ hud, kendali, suara, ...resep.pasangUji(bagian) },
      get siap() {
        return siap;
      },
    },
  });
  Object.assign(SV?.keadaan ?? {}, catatan);
  S.onHasil = halaman.kirimHasil;
  suara?.atur(S.A.suara);
  const lanjut = umumkanLanjut(game, halaman, catatan);
  if (info.alatBoleh && info.q.get('panel') === '1') void pasangPanelPengembang(elemen.panel, bagian, resep.panel);

  await muatAwal(game, {
    ...{ q: info.q, layar: lanjut ? null : hud.muat, teks: resep.teksMuat },
    mulai() {
      // The rules may have asked for the other version while this one was loading.
      if (halaman.pindah) return;
      siap = true;
      loop.start();
    },
  });
  resep.setelahMuat?.(bagian);
}
