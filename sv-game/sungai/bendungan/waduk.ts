/*
 * Joins the dam's rules, scene, effects, camera and HUD, and draws them one frame at a time. The
 * rules act on the scene through `pentas`, while `render` reads their shared state `S` back.
 * `ukur` fixes the camera's place from the screen's shape and the HUD's width, so it has to run
 * again when either changes; `render` only aims from that place.
 */
import { Vector3 } from 'three';
import type { DasarSungai } from '../bersama/halaman';
import { panaskan } from '../bersama/pemanasan';
import { buatAktorAksiBendungan } from './aksi';
import { buatDuniaBendungan } from './dunia';
import type { HudBendungan } from './hud';
import { buatIntiBendungan } from './inti';
import { GUNCANG_MAKS } from './inti/keadaan';
import type { PentasBendungan } from './inti/tipe';
import { buatGambarBocor } from './tampilan/bocor';
import { buatGambarDerek } from './tampilan/derek';
import { buatKameraBendungan } from './tampilan/kamera';

export interface OpsiWaduk extends Pick<DasarSungai, 'scene' | 'camera' | 'rend' | 'input' | 'bus' | 'demo' | 'suara'> {
  hud: HudBendungan;
}

/** The dam on a page: its rules, its scene and its frame. */
export function buatWaduk({ scene, camera, rend, input, bus, hud, demo, suara }: OpsiWaduk) {
  const dunia = buatDuniaBendungan(scene, rend.renderer, rend.q);
  const aksi = buatAktorAksiBendungan(dunia, rend.q, suara);
  const pentas: PentasBendungan = {
    mulai: aksi.mulai,
    adu: aksi.adu,
    // Any result other than 'menang' plays the burst.
    akhir(hasil) {
      if (hasil === 'menang') return dunia.mulaiSorak();
      dunia.mulaiJebol();
      aksi.jebol();
    },
    pulihkan() {
      aksi.pulihkan();
      dunia.pulihkan();
    },
  };
  const inti = buatIntiBendungan({ input, bus, hud, pentas, demo, suara });
  const { S, G } = inti;
  const gambarBocor = buatGambarBocor(dunia, inti.bocor, rend.q.partikel);
  const gambarDerek = buatGambarDerek(dunia.dunia, inti.derek);
  const layar = new Vector3();
  const kamera = buatKameraBendungan(camera);
  let jam = 0;
  let perluPanas = false;
  // Not earlier: the sky's light changes every shader.
  const siap = Promise.allSettled([dunia.siap, aksi.siap]).then(() => {
    // `allSettled` gets here even when a load fails. The next `render` spends the flag, so warming
    // up happens once.
    perluPanas = true;
  });

  const arahkanKamera = () => kamera.arahkan(jam, Math.min(GUNCANG_MAKS, S.guncang));

  function ukur() {
    dunia.pandangDari(kamera.ukur(hud.lebarPanduan()));
    arahkanKamera();
  }

  function tandaiBidikan() {
    const titik = gambarDerek.titikBidik();
    if (!titik) return hud.bidik(null);
    const { x, y } = layar.copy(titik).project(camera);
    // Projection gives -1 to 1 with y up, the HUD takes 0 to 1 with y down: (0, 0.5) becomes (0.5,
    // 0.25).
    hud.bidik(layar.set((x + 1) / 2, (1 - y) / 2, 0));
  }

  function render(dt: number) {
    jam += dt;
    // Aim first: the labels and the crane's mark below are placed with this camera.
    arahkanKamera();
    dunia.air = S.air;
    dunia.update(dt, jam);
    gambarBocor(dt, jam);
    gambarDerek.update(jam);
    // The stronger shake wins; they do not add up. It moves the camera from the next frame on.
    S.guncang = Math.min(GUNCANG_MAKS, Math.max(S.guncang, aksi.update(dt, jam)));
    hud.labelAksi(aksi.label(camera));
    suara?.hujanLatar(S.hasil === 'menang' ? 0 : 1);
    // Level 1 rumbles at 0.48, level 5 at 1.
    suara?.gemuruh(S.adu ? 0.35 + 0.13 * S.adu.lv : 0);
    tandaiBidikan();
    if (perluPanas) panaskan(rend, scene, camera, dunia.dunia);
    perluPanas = false;
    rend.render(dt);
    G.setelahRender?.();
  }

  ukur();
  return { ...inti, dunia, aksi, siap, render, ukur };
}

export type Waduk = ReturnType<typeof buatWaduk>;
