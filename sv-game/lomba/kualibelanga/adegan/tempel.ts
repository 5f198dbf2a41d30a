import { EASING } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import type { KindLomba } from '../../../shared/lomba';
import { pergiTempelLomba, salinanTempelLomba } from '../../mesin/efek';
import { type Ctx, isiGarisLomba, PUTARAN, taruhLomba } from '../../mesin/kanvas';
import type { Titik } from '../../mesin/pentas';
import type { PoseKuali } from '../keadaan';
import type { PentasKualibelanga } from '../pentas';
import { Y_TANAH_PELARI_LOMBA as TANAH, X_PELARI_LOMBA } from '../tetapan';
import * as Tokoh from '../tokoh';
import { SKALA_KOMODO } from './pelari';

// The props that stay with the runner while their streams push.

/** On the ground, behind the runner, over his feet, and in front of him. */
type LapisTempel = 'tanah' | 'belakang' | 'bawah' | 'depan';

/** The prop that is being drawn. */
const kini = {
  /** The runner's anchor. */
  x: 0,
  y: 0,
  now: 0,
  /** Seconds since its entry, and how far it has left, from 0 to 1. */
  umur: 0,
  pergi: 0,
  salinan: 1,
};

/** The context is saved before a painter and restored after it. */
type Pelukis = (ctx: Ctx, benda: Readonly<typeof kini>, vis: PoseKuali) => void;

const masukDalam = (umur: number, lama: number) => EASING.outCubic(Math.min(1, umur / lama));

const genangan: Pelukis = (ctx, { umur, pergi, salinan }) => {
  ctx.globalAlpha *= 1 - pergi;
  ctx.translate(X_PELARI_LOMBA + 6, TANAH + 4);
  ctx.scale(campur(0.4, 1, Math.min(1, umur / 0.25)), 1);
  Tokoh.gambarMinyakKualibelanga(ctx, 14 + 3 * salinan, true);
};

const kerupuk: Pelukis = (ctx, { x, y, pergi, salinan }) => {
  ctx.globalAlpha *= 1 - pergi;
  for (let i = 0; i < salinan; i++) {
    taruhLomba(ctx, x + (i === 0 ? -30 : 34), y + 4 + 40 * pergi);
    Tokoh.gambarKerupukKualibelanga(ctx, 26, 0.7 * i + 0.2, i);
    ctx.restore();
  }
};

const bakiak: Pelukis = (ctx, { x, y, now, pergi }) => {
  ctx.globalAlpha *= 1 - 0.6 * pergi;
  // The sprite's wheels stand on its origin: they go down by what the clogs lift him, as far as the ground lets them.
  const turun = Math.max(14, Tokoh.tinggiBakiakKualibelanga());
  ctx.translate(x - 160 * pergi, Math.min(y + turun, TANAH + 14));
  Tokoh.gambarBakiakKualibelanga(ctx, 130, now);
};

const tampah: Pelukis = (ctx, { x, y, now, pergi }, vis) => {
  if (pergi === 0 && Math.floor(20 * now) % 2 === 0) {
    ctx.beginPath();
    for (let i = 0; i < 3; i++) {
      ctx.moveTo(x - 160 - 30 * i, y + 26 + 10 * i);
      ctx.lineTo(x - 90 - 30 * i, y + 26 + 10 * i);
    }
    isiGarisLomba(ctx, null, 3, 'rgba(255,255,255,.55)');
  }
  ctx.globalAlpha *= 1 - pergi;
  ctx.translate(x, y + 8 + 60 * pergi);
  ctx.rotate(0.6 * vis.rot);
  Tokoh.gambarTampahKualibelanga(ctx, 200);
};

const kipas: Pelukis = (ctx, { x, y, now, pergi, salinan }, vis) => {
  ctx.globalAlpha *= 1 - pergi;
  for (let i = 0; i < salinan; i++) {
    taruhLomba(ctx, x - 92 - 26 * i - 200 * pergi, y - 120 - 18 * i - 120 * pergi, 1, vis.rot - 0.5);
    Tokoh.gambarKipasKualibelanga(ctx, 90 - 8 * i, now + 0.13 * i);
    ctx.restore();
  }
};

const komodo: Pelukis = (ctx, { x, now, umur, pergi }) => {
  ctx.translate(campur(-260, x - 10, masukDalam(umur, 0.3)) + 520 * pergi, TANAH + 6);
  Tokoh.gambarKomodoKualibelanga(ctx, SKALA_KOMODO, now, 1, umur < 0.7);
};

const DI_UJUNG = { jangkar: 'ujung' } as const;

const cabai: Pelukis = (ctx, { x, y, now, pergi }, vis) => {
  const goyang = 0.08 * Math.sin(20 * now);
  ctx.globalAlpha *= 1 - pergi;
  if (Tokoh.adaSeniKualibelanga('aksi-mundur')) {
    ctx.translate(x + 9, y - 118);
    // The sprite stands almost upright, and would lie over his eye.
    ctx.rotate(goyang + 0.8);
    Tokoh.gambarCabaiKualibelanga(ctx, 0.8, 0, DI_UJUNG);
  } else {
    ctx.translate(x + 34 + 0.2 * vis.dx, y - 120);
    Tokoh.gambarCabaiKualibelanga(ctx, 0.7, goyang - 0.25);
  }
};

const soang: Pelukis = (ctx, { x, now, umur, pergi, salinan }) => {
  const sayap = 0.6 * Math.abs(Math.sin(6 * now));
  for (let i = 0; i < salinan; i++) {
    const patuk = Math.max(0, Math.sin(PUTARAN * (3 * now + 0.33 * i)));
    taruhLomba(ctx, campur(840, x + 120 + 60 * i, masukDalam(umur, 0.35)) + 420 * pergi, TANAH + 2 - 4 * i);
    Tokoh.gambarSoangKualibelanga(ctx, 1 - 0.1 * i, now + i, patuk, sayap);
    ctx.restore();
  }
};

const gerobak: Pelukis = (ctx, { x, now, umur, pergi }) => {
  ctx.translate(campur(980, x + 136, masukDalam(umur, 0.35)) - 640 * pergi, TANAH + 4);
  Tokoh.gambarGerobakKualibelanga(ctx, 1, now, 9 * now);
};

/** The wok goes by its own clock: it tosses him once and leaves, however long its streams run. */
const oseng: Pelukis = (ctx, { now, umur }) => {
  const x = campur(1020, 650, masukDalam(umur, 0.3)) + 600 * Math.max(0, umur - 1.6);
  if (x > 1040) return;
  ctx.translate(x, TANAH);
  Tokoh.gambarOsengKualibelanga(ctx, 0.85, now, 1);
  Tokoh.gambarSutilKualibelanga(ctx, -150, -120, 1.3, -1.2 - 1.4 * Math.sin(Math.PI * Math.min(1, umur / 0.6)));
};

/** Each layer's props, from the back. */
const LAPIS: Readonly<Record<LapisTempel, readonly { kind: KindLomba; lukis: Pelukis }[]>> = {
  tanah: [{ kind: 'mundur1', lukis: genangan }],
  belakang: [
    { kind: 'maju3', lukis: kipas },
    { kind: 'maju5', lukis: komodo },
    { kind: 'maju4', lukis: tampah },
  ],
  bawah: [
    { kind: 'maju1', lukis: kerupuk },
    { kind: 'maju2', lukis: bakiak },
  ],
  depan: [
    { kind: 'mundur5', lukis: oseng },
    { kind: 'mundur4', lukis: gerobak },
    { kind: 'mundur3', lukis: soang },
    { kind: 'mundur2', lukis: cabai },
  ],
};

export function gambarTempelKualibelanga({ keadaan, konteks }: PentasKualibelanga, lapis: LapisTempel, jangkar: Titik) {
  const { tempel, vis, now } = keadaan;
  for (const { kind, lukis } of LAPIS[lapis]) {
    const benda = tempel[kind];
    if (!benda) continue;
    kini.x = jangkar.x;
    kini.y = jangkar.y;
    kini.now = now;
    kini.umur = now - benda.t0;
    kini.pergi = pergiTempelLomba(benda, now);
    kini.salinan = salinanTempelLomba(benda);
    konteks.ctx.save();
    lukis(konteks.ctx, kini, vis);
    konteks.ctx.restore();
  }
}
