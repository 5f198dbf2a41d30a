// The push duel: heat at the bumpers while both teams push, and the staged duel's close-up and result.
import { type Ctx, jalurElips } from '../../../../runtime/kanvas/jalur';
import { LABEL_ADU } from '../../../inti/adu';
import {
  ADEGAN_25,
  buatAcak,
  formatAngka,
  type Gradien,
  gambarPendar,
  gradienBulat,
  isiBergaris,
  type KartuSplash,
  PX_PER_M,
  RENDER_25,
  TANDA_TIM,
} from '../../../kanvas';
import type { KaitAdu, MomenAdu } from '../../../tipe';
import type { KonteksMomen } from '../konteks';
import type { OpsiPartikel } from '../partikel';

/** Who won: 1 for maju, −1 for mundur. */
type Arah = 1 | 0 | -1;

const UMUR_CINCIN = 0.9;
const MIRING = -0.46;
const PERCIK_BELAKANG: OpsiPartikel = { ukuran: 6, warna: '#D8FF9A', grav: 14 };
const PERCIK_DEPAN: OpsiPartikel = { ...PERCIK_BELAKANG, warna: '#FFC38A' };

const bara = (rgb: string) =>
  gradienBulat([
    [0, `rgba(${rgb},1)`],
    [0.45, `rgba(${rgb},0.4)`],
    [1, `rgba(${rgb},0)`],
  ]);
const BARA = { belakang: bara('150,255,140'), depan: bara('255,120,90') };

const arahMenang = ({ menang }: MomenAdu): Arah => (menang === 'maju' ? 1 : menang === 'mundur' ? -1 : 0);
const warnaArah = (arah: Arah) => (arah > 0 ? '#C8FFD8' : arah < 0 ? '#FFD0C8' : '#FFF0C8');

/**
 * Joins two flows: `kait` reacts to single events of the duel, while `perbarui` and `gambar` read
 * its running state from `inti.adu.st`. They meet in `cincin`: `ledak` adds a ring, `perbarui`
 * ages and drops it, `gambar` draws it, and `reset` empties the list.
 */
export function buatMomenAdu(k: KonteksMomen, kartu: Pick<KartuSplash, 'aduVS'>) {
  const { G, S, inti, host, partikel } = k;
  const { proj } = RENDER_25;
  const acak = buatAcak(23);
  const cincin: { t: number; arah: Arah }[] = [];
  const titik = { x: 0, y: 0 };
  const putus = [0, 0];
  let tabungan = 0;

  function pop(teks: string, naik: number, skala: number, kelas: string) {
    const { x, y } = host.jangkar('label', titik);
    // The place is passed on as a share of the screen, so a larger `naik` puts the words higher
    // and a negative one lower.
    k.hud?.pop?.(teks, x / RENDER_25.W, y / RENDER_25.H - naik, skala, kelas);
  }

  const kait = {
    mulai(momen) {
      k.dekat(1.12, 2.8);
      kartu.aduVS(momen);
      k.bunyi('tnWus2', { kuat: 0.9 });
      k.guncang?.(0.2);
    },
    ledak(momen) {
      const arah = arahMenang(momen);
      // The burst sits at the end of the car on the winner's side: for a length of 4 that is 2
      // ahead for maju and 2 behind for mundur. A draw bursts in the middle.
      const tempat = { u: host.u() + (arah * host.panjang()) / 2, v: 0.4 };
      k.kilat?.(0.4, warnaArah(arah));
      k.guncang?.(0.6);
      G.gerakLambat?.(0.35, 0.5);
      cincin.push({ t: 0, arah });
      const percik = { z: 1, laju: 7, du: 4 * arah, umur: 0.55, ukuran: 8, warna: '#FFE27A', grav: 12 };
      const debu = {
        z: 0.2,
        sebar: 1,
        laju: 3,
        du: 2 * arah,
        umur: 1,
        ukuran: 16,
        warna: '#CDAE84',
        a: 0.5,
        grav: -0.2,
      };
      partikel?.sembur('percik', 26, { ...tempat, ...percik });
      partikel?.sembur('debu', 16, { ...tempat, ...debu });
    },
    bonus(momen, meter) {
      const maju = momen.menang === 'maju';
      pop(
        `BONUS ${TANDA_TIM[maju ? 'maju' : 'mundur']}${formatAngka(meter)} m`,
        0.05,
        1.25,
        maju ? 'bantuan' : 'musuh',
      );
    },
    lvNaik(lv) {
      // Below the car: above it are the words of both impacts, the names and a cinema's metres. The polished look's
      // ribbons stand there, which a cinema has not.
      const diBawah = ADEGAN_25.adaSinema || !ADEGAN_25.polesDunia;
      // The difference cancels the label's height inside `pop`, leaving the road plus 0.14 of the
      // screen. With the label at 300, the road at 420 and `H` 600, `naik` is -0.34 and the words
      // stand at 0.84.
      const naik = diBawah ? (host.jangkar('label', titik).y - proj.keLayar(host.u(), 0).y) / RENDER_25.H - 0.14 : 0.08;
      pop(LABEL_ADU[lv] ?? '', naik, 0.95 + 0.12 * lv, '');
      k.guncang?.(0.12 + 0.06 * lv);
      k.sintesis('naikLv');
    },
    reset() {
      // Emptied in place, since the other functions hold this same array.
      cincin.length = 0;
    },
  } satisfies KaitAdu;

  function perbarui(dt: number) {
    for (const satu of cincin) satu.t += dt;
    // Rings age equally and join at the end, so the oldest is in front. On an empty list the
    // comparison with undefined is false and the loop stops.
    while (cincin[0]?.t >= UMUR_CINCIN) cincin.shift();
    const { I, fmHalus } = inti.adu.st;
    // Stands after the ageing, so that rings still run out when the pushing or the round has
    // ended.
    if (I < 0.03 || !partikel || S.fase !== 'main') return;
    // Keeps the fraction for the next step, so the number of sparks doesn't hang on the frame
    // rate: `I` 0.5 over 0.1 s saves 1.3, which is one spark now and 0.3 kept.
    for (tabungan += 26 * I * dt; tabungan >= 1; tabungan--) {
      // `fmHalus` is the rear's share of the sparks: at 0.7 about seven in ten come from the rear
      // bumper.
      const belakang = acak() < fmHalus;
      const u = belakang ? host.belakangU() : host.depanU();
      const b = partikel.pancarDi(
        'percik',
        belakang ? PERCIK_BELAKANG : PERCIK_DEPAN,
        u,
        0.3 + 0.8 * acak(),
        0.5 + 0.4 * acak(),
      );
      // The particle is altered after it has been sent out: sparks leave the car's ends outwards,
      // at 2 to 6 along the road.
      b.du = (belakang ? -1 : 1) * (2 + 4 * acak());
      b.dv = 3 * (acak() - 0.5);
      b.dz = 2 + 4 * acak();
      b.umur = 0.35 + 0.2 * acak();
    }
  }

  function gambarBara(ctx: Ctx, gradien: Gradien, u: number, kuat: number, fase: number) {
    if (kuat < 0.02) return;
    const r = (40 + 50 * kuat) * proj.zoom * (1 + 0.08 * Math.sin(16 * RENDER_25.waktu + fase));
    proj.keLayar(u, 0.6, 0.8, titik);
    // Added over a white car at full heat, it would leave nothing of it.
    gambarPendar(ctx, gradien, titik.x, titik.y, r, 0.75 * kuat * (1 - 0.65 * inti.adu.st.I));
  }

  function gambarGelanggang(ctx: Ctx, panas: number) {
    const { zoom } = proj;
    const r = (0.5 * host.panjang() + 1.2) * PX_PER_M * zoom;
    putus[0] = 18 * zoom;
    putus[1] = 12 * zoom;
    proj.keLayar(host.u(), 0, 1.1, titik);
    ctx.save();
    // Here the alpha is replaced, not multiplied, and the cap of 0.85 holds at full heat.
    ctx.globalAlpha = Math.min(0.85, panas);
    ctx.setLineDash(putus);
    // The offset follows the clock, so the dashes run around the ring at 90 pixels a second.
    ctx.lineDashOffset = -90 * RENDER_25.waktu;
    jalurElips(ctx, titik.x, titik.y, r, 0.42 * r, MIRING);
    isiBergaris(ctx, '', (2 + 3 * panas) * zoom, '#FFE9A0');
    ctx.restore();
  }

  function gambar(ctx: Ctx) {
    const { I, fmHalus } = inti.adu.st;
    // Rings outlive the heat, so calm alone isn't enough to skip the drawing.
    if (I < 0.02 && !cincin.length) return;
    ctx.save();
    ctx.globalCompositeOperation = 'lighter';
    if (I >= 0.02) {
      // The two weights add up to 1.8: evenly matched teams get 0.9 each, and an `fmHalus` of 0.8
      // gives 1.2 behind and 0.6 in front.
      gambarBara(ctx, BARA.belakang, host.belakangU(), I * (0.4 + fmHalus), 0);
      gambarBara(ctx, BARA.depan, host.depanU(), I * (1.4 - fmHalus), 2);
      gambarGelanggang(ctx, I);
    }
    for (const { t, arah } of cincin) {
      // At 0.45 s `j` is 0.5: the radius is 160 times zoom, the alpha 0.425, and the ring has
      // moved 2 towards the winner's side.
      const j = t / UMUR_CINCIN;
      const r = (30 + 260 * j) * proj.zoom;
      proj.keLayar(host.u() + 4 * j * arah, 0, 0.8, titik);
      ctx.globalAlpha = 0.85 * (1 - j);
      jalurElips(ctx, titik.x, titik.y, r, r / 2, MIRING);
      isiBergaris(ctx, '', (10 * (1 - j) + 2) * proj.zoom, warnaArah(arah));
    }
    ctx.restore();
  }

  return { kait, perbarui, gambar };
}
