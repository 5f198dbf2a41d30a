import { MathUtils, Vector3 } from 'three';
import type { DasarSungai } from '../bersama/halaman';
import { panaskan } from '../bersama/pemanasan';
import { buatAktorAksiBendungan } from './aksi';
import { buatDuniaBendungan } from './dunia';
import { pisahkanBahanBayangan } from './dunia/model';
import type { HudBendungan } from './hud';
import { buatIntiBendungan } from './inti';
import { GUNCANG_MAKS } from './inti/keadaan';
import type { PentasBendungan } from './inti/tipe';
import { buatGambarBocor } from './tampilan/bocor';
import { buatGambarDerek } from './tampilan/derek';

export interface OpsiWaduk extends Pick<DasarSungai, 'scene' | 'camera' | 'rend' | 'input' | 'bus' | 'demo' | 'suara'> {
  hud: HudBendungan;
}

const TEGAK = { letak: new Vector3(0, 17, 38), lihat: new Vector3(0, 7.5, -6), fov: 56 };
const DATAR = { letak: new Vector3(0, 13, 36), lihat: new Vector3(0, 7.2, -4), fov: 40 };

/** The dam on a page: its rules, its scene and its frame. */
export function buatWaduk({ scene, camera, rend, input, bus, hud, demo, suara }: OpsiWaduk) {
  const dunia = buatDuniaBendungan(scene, rend.renderer, rend.q);
  const aksi = buatAktorAksiBendungan(dunia, rend.q, suara);
  const pentas: PentasBendungan = {
    mulai: aksi.mulai,
    adu: aksi.adu,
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
  let sudut = TEGAK;
  let jam = 0;
  let perluPanas = false;
  // Not earlier: the sky's light changes every shader.
  const siap = Promise.allSettled([dunia.siap, aksi.siap]).then(() => {
    pisahkanBahanBayangan(dunia.dunia);
    perluPanas = true;
  });

  function ukur() {
    sudut = camera.aspect < 1 ? TEGAK : DATAR;
    // A screen narrower than 9 : 16 keeps that frame's width, or the outer leaks would lie beyond its edges.
    const lebih = Math.max(1, 9 / 16 / camera.aspect);
    camera.fov = 2 * MathUtils.radToDeg(Math.atan(lebih * Math.tan(MathUtils.degToRad(sudut.fov / 2))));
    camera.updateProjectionMatrix();
    arahkanKamera();
  }

  function arahkanKamera() {
    const a = 0.35 * Math.min(GUNCANG_MAKS, S.guncang);
    camera.position.set(Math.sin(37 * jam) * a, Math.sin(41 * jam + 1) * a * 0.7, 0).add(sudut.letak);
    camera.lookAt(sudut.lihat);
    camera.updateMatrixWorld();
  }

  function tandaiBidikan() {
    const titik = gambarDerek.titikBidik();
    if (!titik) return hud.bidik(null);
    const { x, y } = layar.copy(titik).project(camera);
    hud.bidik(layar.set((x + 1) / 2, (1 - y) / 2, 0));
  }

  function render(dt: number) {
    jam += dt;
    arahkanKamera();
    dunia.air = S.air;
    dunia.update(dt, jam);
    gambarBocor(dt, jam);
    gambarDerek.update(jam);
    S.guncang = Math.min(GUNCANG_MAKS, Math.max(S.guncang, aksi.update(dt, jam)));
    hud.labelAksi(aksi.label(camera));
    suara?.hujanLatar(S.hasil === 'menang' ? 0 : 1);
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
