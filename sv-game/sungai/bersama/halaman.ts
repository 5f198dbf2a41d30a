// What the pages of the boat race and the dam do alike, before and after their game is built.
import { PerspectiveCamera, Scene } from 'three';
import { buatBusGift } from '../../runtime/bus-gift';
import {
  ambilElemen,
  bacaHalaman,
  buatLoopHalaman,
  type GameHalaman,
  ikutiUkuran,
  jalankanHalaman,
  type KirimAksi,
  type OperasiGame,
  pasangSuaraHalaman,
  simpanPoster,
  tungguHuruf,
} from '../../runtime/halaman';
import { buatInput } from '../../runtime/input';
import { rekamKanvas, simpanBerkas } from '../../runtime/kanvas/simpan';
import type { BahanPanel } from '../../runtime/panel-uji';
import { buatRender3d } from '../../runtime/tiga-d/penggambar';
import { keRekam, type Rekam } from '../../shared/bersih/saring';
import type { HasilGame } from '../../shared/live/pesan';
import { GRUP_SUARA_SUNGAI } from '../../shared/suara/katalog';
import { createSuara } from '../../shared/suara/mesin';

const TUNGGU_HURUF_MS = 1000;
const BITRATE_PRATINJAU = 1_100_000;

/** What a game is built on. Gates and name tags are painted once, so the letters are waited for. */
export async function siapkanHalamanSungai(id: string, judul: string, { fov, jauh }: { fov: number; jauh: number }) {
  const info = bacaHalaman(id, { judul, alat: 'selalu' });
  const elemen = ambilElemen();
  await tungguHuruf(TUNGGU_HURUF_MS);
  // The phone app changes the sound of these games by loading them anew.
  const suara = info.q.get('suara') === '0' ? null : createSuara({ grup: GRUP_SUARA_SUNGAI });
  suara?.sumber(info.srv);
  pasangSuaraHalaman(info, suara).buka();
  return {
    info,
    elemen,
    suara,
    demo: info.demo,
    rend: buatRender3d(elemen.kanvas, info.q.get('kualitas')),
    scene: new Scene(),
    camera: new PerspectiveCamera(fov, 9 / 16, 0.1, jauh),
    input: buatInput(),
    bus: buatBusGift(),
  };
}

export type DasarSungai = Awaited<ReturnType<typeof siapkanHalamanSungai>>;

/** The hooks that a game calls and its page sets. */
export interface KaitSungai<H> {
  onHasil?(hasil: H): void;
  gerakLambat?(skala: number, detik: number): void;
  setelahRender?(): void;
}

export interface GameSungai<H> extends GameHalaman {
  G: KaitSungai<H>;
  step(dt: number): void;
  /** Frame time and time stamp in seconds. */
  render(dt: number, waktu: number): void;
  /** Runs after the renderer was fitted, which resets the projection. */
  ukur(): void;
  atur(pesan: Rekam): void;
  potret(): object | null;
  dariPotret(data: unknown): boolean;
  statPanel(): string;
}

export interface OpsiHalamanSungai<H>
  extends Pick<OperasiGame, 'set' | 'onTim' | 'onKt' | 'penahan' | 'pesanSiap' | 'pegangan'> {
  game: GameSungai<H>;
  kirim: KirimAksi;
  /** The fields of a result for the service. */
  hasil(hasil: H): HasilGame;
  /** The game's own media tools, beside `poster` and `rekam`. */
  alat?: object;
  panel: Pick<BahanPanel, 'efek' | 'urut' | 'judul' | 'kunci'>;
}

function buatAlatMedia<H>({ info, elemen: { kanvas } }: DasarSungai, G: KaitSungai<H>) {
  const bingkaiBerikut = () =>
    new Promise<void>((jadi) => {
      G.setelahRender = () => {
        G.setelahRender = undefined;
        jadi();
      };
    });
  return {
    poster: (nama?: string) => simpanPoster(kanvas, info.id, nama, bingkaiBerikut()),
    rekam: async (detik: number) =>
      simpanBerkas(`${info.id}/pratinjau.webm`, await rekamKanvas(kanvas, detik, { bitrate: BITRATE_PRATINJAU })),
  };
}

/** Restores the round, connects the game to the service and the parent page, and lets it run. */
export async function jalankanHalamanSungai<H>(dasar: DasarSungai, opsi: OpsiHalamanSungai<H>): Promise<void> {
  const { info, elemen, suara, rend, scene, camera, input, bus } = dasar;
  const { game, hasil, alat, panel, pegangan, ...kait } = opsi;
  const loop = buatLoopHalaman(info, {
    step: game.step,
    render: (dt, waktu): void => game.render(dt * loop.timeScale, waktu),
  });

  rend.setup(scene, camera);
  const halaman = jalankanHalaman(info, {
    ...{ ...kait, game, bus, loop },
    atur(pesan) {
      game.atur(pesan);
      const level = keRekam(pesan.aturan).suara;
      if (level) suara?.atur(level);
    },
    potret: { ambil: game.potret, pakai: game.dariPotret },
    pegangan: { rend, scene, camera, alat: { ...buatAlatMedia(dasar, game.G), ...alat }, ...pegangan },
  });
  game.G.gerakLambat = loop.gerakLambat;
  game.G.onHasil = (isi) => halaman.kirimHasil(hasil(isi));
  ikutiUkuran(elemen.panggung, () => {
    rend.resize(camera);
    game.ukur();
  });
  loop.start();

  if (info.q.get('panel') !== '1') return;
  const { createDevPanel } = await import('../../runtime/panel-uji');
  createDevPanel(elemen.panel, { ...panel, bus, game, loop, input });
}
