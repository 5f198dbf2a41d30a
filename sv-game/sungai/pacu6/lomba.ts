/*
 * Joins the river, the race, the camera and the display into one running show. buatLombaPacu6 sets
 * up the river and the race at once and starts siapkan, which loads boats and crowds in the
 * background. Until that ends, render draws the river alone; afterwards it also moves boats,
 * camera, crowds, flags and display from the race state.
 */
import { type Camera, MathUtils, type Scene, Vector3 } from 'three';
import { tungguHuruf } from '../../runtime/halaman';
import type { Render3d } from '../../runtime/tiga-d/penggambar';
import { muatModel } from '../aset/pemuat';
import { buatDuniaSungai } from '../bersama/dunia';
import { buatArmada } from './armada';
import { buatBalapPacu6, type KeadaanLombaPacu6, PANJANG_LOMBA_PACU6 } from './balap';
import type { HudPacu6 } from './hud';
import { buatKameraPacu6 } from './kamera';
import { muatSetKarakter } from './karakter/set';
import { pasangLintasanPacu6 } from './lintasan';
import { buatPenontonPacu6 } from './penonton';

const muat = async (jalur: string) => (await muatModel(`./pustaka/${jalur}.glb`)).scene;
/**
 * A missing ornament becomes undefined and is skipped, while a missing boat rejects `siap`.
 */
const muatHiasan = (nama: string) => muat(`properti/${nama}`).catch(() => undefined);

function keriuhan({ fase, rata }: KeadaanLombaPacu6): number {
  // Excitement climbs towards the finish: 75 units before it the value is 0.5, and further back
  // than 112.5 it stays at 0.25.
  if (fase === 'main') return MathUtils.clamp((rata - PANJANG_LOMBA_PACU6 + 150) / 150, 0.25, 1);
  return fase === 'hasil' ? 1 : 0.15;
}

/** Six boats that race by themselves, again and again. */
export function buatLombaPacu6({
  scene,
  camera,
  rend,
  hud,
}: {
  scene: Scene;
  camera: Camera;
  rend: Render3d;
  hud: HudPacu6;
}) {
  const { q } = rend;
  const dunia = buatDuniaSungai({
    scene,
    q,
    panjang: PANJANG_LOMBA_PACU6,
    penonton: false,
    gapura: false,
    umbul: false,
  });
  // onHasil uses `kamera`, which is declared below, so it must not fire while the race is being
  // built.
  const { S, step, mulaiRonde } = buatBalapPacu6({
    onMulai: () => hud.spanduk('DAYUNG!'),
    onHasil(urutan) {
      hud.hasil(urutan);
      if (urutan) kamera.gantiSudut('depan');
    },
  });
  const kamera = buatKameraPacu6(camera, S, hud.sudut);
  const fokus = new Vector3();
  let gerakkan: ((dt: number) => void) | undefined;
  // The river shows while the rest loads.
  kamera.update(0);

  async function siapkan() {
    const [set, perahu, gapura, umbul] = await Promise.all([
      muatSetKarakter(),
      muat('perahu/jalur'),
      muatHiasan('gapura'),
      muatHiasan('umbul'),
      dunia.siap,
      tungguHuruf(1000),
    ]);
    const jamUmbul = pasangLintasanPacu6(scene, gapura, umbul);
    const armada = buatArmada(scene, set, perahu);
    const pria = buatPenontonPacu6(scene, set, 'penontonPria', '#b57a4e', q.partikel);
    const wanita = buatPenontonPacu6(scene, set, 'penontonWanita', '#c98a5e', q.partikel);
    mulaiRonde();
    // Assigned last, so render can't reach half-built parts. The camera moves before the crowds,
    // which read where it looks.
    gerakkan = (dt) => {
      armada(dt, S);
      kamera.update(dt);
      pria(dt, kamera.pandang.z, keriuhan(S));
      wanita(dt, kamera.pandang.z, keriuhan(S));
      jamUmbul.value = S.waktu;
      hud.update(S);
    };
  }

  function render(dt: number) {
    gerakkan?.(dt);
    dunia.update(dt, S.waktu, fokus.setZ(-S.rata), S.fase === 'hasil' ? 1 : 0.4);
    rend.render(dt);
  }

  return { siap: siapkan(), step, render, S, gantiSudut: kamera.gantiSudut };
}
