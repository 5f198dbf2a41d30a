import { PerspectiveCamera, Scene } from 'three';
import { buatEfekPartikel } from '../../runtime/tiga-d/partikel';
import { buatPengolah3d } from '../../runtime/tiga-d/penggambar';
import { DAFTAR_TIM_ZOMBI } from '../../shared/zombi/aksi';
import type { SuaraZb } from '../../shared/zombi/suara';
import type { KonteksAksiZombi } from '../aksi';
import { buatAksiKebun } from '../aksi/kebun';
import { buatAksiLapar } from '../aksi/lapar';
import { buatDuniaZombi, buatTokohZombi } from '../dunia';
import type { HudZombi } from '../hud';
import { buatKartuAksiZombi } from '../hud/kartu';
import type { KeadaanZombi } from '../inti';
import { bersihkanKualitasZombi } from '../kit';
import { buatPendukungZombi } from '../pendukung';
import { buatAvatarZombi } from './avatar';
import { BIDANG_PANDANG, buatRigKameraZombi } from './kamera';
import type { PentasZombi } from './tipe';
import { urutkanPerShader } from './urutan-gambar';

export interface OpsiPentasZombi {
  kanvas: HTMLCanvasElement;
  hud: HudZombi;
  kualitas?: string | null;
  suara?: SuaraZb | null;
  /** The address of a kind's sticker; without one the cards draw their own. */
  gambarAksi?(kind: string): string;
}

const BUAT_AKSI = { lapar: buatAksiLapar, kebun: buatAksiKebun };

/** Builds all that shows a round. */
export function bangunPentasZombi(S: KeadaanZombi, opsi: OpsiPentasZombi) {
  const { kanvas, hud, suara = null, gambarAksi = () => '' } = opsi;
  const kualitas = bersihkanKualitasZombi(opsi.kualitas);
  const rend = buatPengolah3d(kanvas, kualitas);
  urutkanPerShader(rend.renderer);
  const scene = new Scene();
  const camera = new PerspectiveCamera(BIDANG_PANDANG, 9 / 16, 0.1, 4000);
  const fx = buatEfekPartikel(scene, rend.q.partikel);
  // No flash is shown at the lowest level, and even a dark light costs every lit pixel.
  for (const lampu of fx.lights) lampu.visible = kualitas !== 'rendah';
  const dunia = buatDuniaZombi(scene, { kualitas, fx });
  const zombi = buatTokohZombi();
  scene.add(zombi.obj);
  dunia.siapkan(S.rintangan, S.bonus);
  const ctx: KonteksAksiZombi = { scene, fx, camera, rend, zombi, dunia, S, kualitas, suara };
  const pentas: PentasZombi = {
    S,
    ctx,
    dunia,
    hud,
    suara,
    kamera: buatRigKameraZombi(camera, S, dunia, hud.atas),
    aksi: { lapar: buatAksiLapar(ctx), kebun: buatAksiKebun(ctx) },
    pendukung: buatPendukungZombi(ctx),
    splash: buatKartuAksiZombi(hud.el, { gambar: gambarAksi }),
    avatar: buatAvatarZombi(),
  };
  // Last, so that it compiles the supporters too.
  rend.setup(scene, camera);
  return { pentas, rend, scene, fx };
}

/** Takes away what the last round left, and shows the course of the state. */
export function bersihkanPentasZombi({ S, ctx, dunia, hud, kamera, splash, aksi, avatar }: PentasZombi) {
  dunia.siapkan(S.rintangan, S.bonus);
  dunia.pintu.reset();
  hud.hasil(null, avatar.dari);
  kamera.lompat();
  splash.akhiriJeda();
  for (const tim of DAFTAR_TIM_ZOMBI) {
    if (aksi[tim].jumlah() === 0) continue;
    aksi[tim].bersih();
    aksi[tim] = BUAT_AKSI[tim](ctx);
  }
}
