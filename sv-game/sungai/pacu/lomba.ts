import { Vector3 } from 'three';
import { jepit } from '../../shared/bersih/saring';
import type { DasarSungai } from '../bersama/halaman';
import { panaskan } from '../bersama/pemanasan';
import type { HudPacu } from './hud';
import { buatIntiPacu } from './inti';
import type { TombolIrama } from './inti/irama';
import type { PentasLomba } from './inti/tipe';
import { pasangKendaliPacu } from './kendali';
import { buatCipratan, buatGambarKayu } from './tampilan/air';
import { buatKameraPacu } from './tampilan/kamera';
import { buatPanggungPacu } from './tampilan/panggung';

export interface OpsiLombaPacu
  extends Pick<DasarSungai, 'info' | 'scene' | 'camera' | 'rend' | 'bus' | 'demo' | 'suara'> {
  hud: HudPacu;
}

const NOT_TAMPIL = 6;
const KOSONG = [] as const;
/** The loop lets no frame stand for more seconds. */
const SUSUL_MAKS = 0.25;
/** The drum is asked for so many seconds ahead, longer than most frames; the sound engine itself takes a moment. */
const GENDANG_DULU = 0.1;
const SIAP_BUNYI = 0.02;

/** The boat race on a page: its rules, its keys and its frame. */
export function buatLombaPacu({ info, scene, camera, rend, bus, hud, demo, suara }: OpsiLombaPacu) {
  const cip = buatCipratan(scene, rend.q.partikel);
  const { cipratkan } = cip;
  const pentas: PentasLomba = {
    mulai: (entri) => panggung.aksi.mulai(entri),
    ulang: (entri) => void panggung.aksi.siap.then(() => panggung.aksi.mulai(entri)),
    like: (tim, n) => panggung.aksi.like(tim, n),
    tabrak: (x, z) => cipratkan(new Vector3(x, 0, z), 1.5),
    kilau: (tim, nama, lv) => panggung.kilau(tim, nama, lv),
    pesta: (pemenang) => panggung.rayakan(pemenang),
  };
  const inti = buatIntiPacu({ bus, hud, pentas, demo, suara });
  const { S, G, tampak } = inti;
  let perluPanas = false;
  function mintaPanas() {
    perluPanas = true;
  }
  const panggung = buatPanggungPacu({ inti, scene, rend, suara, cipratkan, onDuniaBaru: mintaPanas });
  const gambarKayu = buatGambarKayu(scene, inti.kayu);
  const kamera = buatKameraPacu(camera, inti);
  /** The frame up to which the race has run, on the page's clock in seconds. */
  let bingkai = 0;
  /** A stroke counts from when it was made, in ms of the page: a slow frame costs no beat. Stepped by hand, the race has no clock. */
  const tekanPada = (tombol: TombolIrama, saat: number) =>
    inti.tekan(tombol, info.langkah ? 0 : jepit(saat / 1000 - bingkai, -SUSUL_MAKS, SUSUL_MAKS));
  pasangKendaliPacu({ tekanPada, kemudiTombol: inti.kemudiTombol });
  // Not earlier: the sky's light changes every shader.
  const siap = Promise.allSettled([panggung.dunia.siap, panggung.aksi.siap]).then(mintaPanas);

  /** Heard on its beat, which seldom falls on a frame: the streamer's strokes are judged by it. */
  function pukulGendang() {
    const pukulan = S.jeda ? null : inti.irama.ketuk(GENDANG_DULU);
    if (!pukulan) return;
    const lewat = info.langkah ? 0 : performance.now() / 1000 - bingkai;
    suara?.bunyi('gendang', { aksen: pukulan.aksen, tunda: Math.max(0, pukulan.tunda - lewat - SIAP_BUNYI) });
  }

  function render(dt: number, waktu = bingkai) {
    bingkai = waktu;
    pukulGendang();
    tampak.jam += dt;
    // Spray is only seen, so once a frame is often enough.
    cip.step(dt);
    panggung.update(dt);
    gambarKayu(tampak.jam);
    kamera.update(dt, panggung.aksi);
    camera.updateMatrixWorld();
    hud.labelAksi(panggung.aksi.label(camera));
    hud.irama(S.fase === 'main' && !S.jeda ? inti.irama.not(NOT_TAMPIL) : KOSONG);
    if (perluPanas) panaskan(rend, scene, camera, panggung.aksi.grup);
    perluPanas = false;
    rend.render(dt);
    G.setelahRender?.();
  }

  return {
    ...inti,
    siap,
    tekanPada,
    render,
    ukur: kamera.ukur,
    aturRuangAtas: kamera.aturRuangAtas,
    get dunia() {
      return panggung.dunia;
    },
    kawan: panggung.kawan,
    lawan: panggung.lawan,
    aksi: panggung.aksi,
    pesta: panggung.pesta,
    cip: cip.points,
    effects: { count: () => panggung.aksi.count() },
  };
}

export type LombaPacu = ReturnType<typeof buatLombaPacu>;
