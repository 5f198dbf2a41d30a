/*
 * Sets up ranks of scarecrows on both sides of the road once, then poses each of them every frame
 * from the time and its own distance. That distance, jauh, shifts the rise, the hop, the hat's
 * greeting and the sinking, so each of these runs through the ranks as a wave. Joins only raise
 * the number of ranks drawn, from reserves that were placed with the rest. Birds and puffs of
 * straw run beside this on their own clocks.
 */
import { Group } from 'three';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { type Acak, buatAcak } from '../../../../runtime/tiga-d/kit';
import { campur } from '../../../../shared/kurva';
import { buatInstans, deret, nilaiKualitas, sudutHadap, tempelInstans, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { buatJalurKamera, type KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI, kemajuan, kemajuanKurva } from '../../kurva';
import { type AktorKebun, buatAktorKebun, type KeadaanAktorKebun, menjelang, muncul } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanBurung, bahanPropInstans } from '../model/bahan';
import { geometriBurung, geometriCaping, geometriOranganBadan, TINGGI_CAPING } from '../model/sawah';
import { antara, kurangLebih, sudutAcak } from '../undi';

const { masuk, pegas, bukit } = KURVA_ZOMBI;
const { sin, cos } = Math;

/** The second shot keeps to the road's middle: beside it the camera would stand among the scarecrows. */
const kunciKamera = (S: AlatAksiKebun['S']): KunciKamera[] => [
  { t0: 0, t1: 1.2, pos0: [1, 3.4, 9], pos1: [0.8, 2.8, 6.5], lihat0: [0.5, -0.4, -22] },
  {
    acuan: (titik) => titik.set(0, 0, -S.pos),
    t0: 1.2,
    t1: 2.3,
    pos0: [1.2, 2.6, -22],
    pos1: [0.9, 2.2, -15],
    lihat0: [0, 1.2, 0],
  },
  { t0: 2.3, t1: 3.5, pos0: [-1.9, 2.6, -17], pos1: [-1.9, 2.4, -3], lihat0: [3.8, 1.3, -9], lihat1: [3.8, 1.3, 1.5] },
  { t0: 3.5, t1: 6, pos0: [0, 4.5, -14], pos1: [0, 5, -17], lihat0: [0, 1, 2] },
];

/** How many more the joins can call up, four at a time. */
const CADANGAN = 8;
const BANYAK_BURUNG = 12;
/** They are tall and stand close, so that an upright screen shows an army and not two at its edges. */
const BESAR = 2.6;
const BENTANG = 36;
const X_BARIS = [2.9, 4.1] as const;

function tataBarisan(inti: number, acak: Acak) {
  // The index of the last row, two scarecrows to a row. A core of 16 and 8 reserves give 12 rows,
  // so index 11, and z runs from 4 to -32. The floor of 1 keeps the division below from dividing
  // by 0.
  const barisTerakhir = Math.max(1, Math.ceil((inti + CADANGAN) / 2) - 1);
  return deret(inti + CADANGAN, (i) => {
    const sisi = i % 2 ? 1 : -1;
    const baris = Math.floor(i / 2);
    // Rows take the two distances in turn, so that a scarecrow isn't hidden right behind the one
    // before it.
    const x = sisi * X_BARIS[baris % 2] + kurangLebih(0.15, acak);
    const z = 4 - (BENTANG * baris) / barisTerakhir + kurangLebih(0.4, acak);
    /** 0 for the nearest, 1 for the farthest. */
    const jauh = jepitSatu(Math.abs(z + 2) / (BENTANG - 2));
    // The core rises in the first second, the nearest first. Reserves have the highest indices and
    // so fill the farthest rows; their times go from 1.2 to 1.9 s.
    return { sisi, x, z, jauh, fase: sudutAcak(acak), lahir: i < inti ? jauh : 1.2 + 0.1 * (i - inti), keluar: false };
  });
}

const tataBurung = (acak: Acak) =>
  deret(BANYAK_BURUNG, (i) => ({
    arah: i % 2 ? 1 : -1,
    lahir: 3.4 + 0.22 * (i % 6) + 0.2 * acak(),
    y: antara(3, 5.2, acak),
    z: antara(-2, -9, acak),
    laju: antara(7, 10, acak),
    fase: sudutAcak(acak),
  }));

/** One wave from the far end, and a cheer of waves before they leave. */
function lompatan({ t, lama, ditahan }: KeadaanAktorKebun, jauh: number) {
  // The farthest, at jauh 1, hop at 2.3 s and the nearest at 3.2 s, for 0.45 s each.
  const ombak = bukit((t - 2.3 - 0.9 * (1 - jauh)) / 0.45);
  const sorak = t - (lama - ditahan - 3.5);
  // The cheer repeats every 1.1 s. The nearest start 0.6 s into it and are done at 1.05 s, so the
  // next round cuts no hop short. A longer hop or delay needs a longer round.
  return sorak < 0 ? ombak : Math.max(ombak, bukit(((sorak % 1.1) - 0.6 * (1 - jauh)) / 0.45));
}

/** An army of scarecrows rises from the fields, turns to the zombie, hops, tips its hats and sinks again. */
export function buatOrangan(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur, kual } = alat;
  const grup = new Group();
  const acak = buatAcak(41);
  const inti = nilaiKualitas(kual, [16, 24, 36]);
  const pasukan = tataBarisan(inti, acak);
  const badan = buatInstans(grup, geometriOranganBadan(), bahanPropInstans(), pasukan.length, kual !== 'rendah');
  const caping = buatInstans(grup, geometriCaping(), bahanPropInstans(), pasukan.length, kual !== 'rendah');
  const burung = buatInstans(grup, geometriBurung(), bahanBurung(), BANYAK_BURUNG);
  const kamera = buatJalurKamera(alat.ctx, kunciKamera(S));
  const debu = { a: 0 };
  let kawanan: ReturnType<typeof tataBurung> = [];

  function taruhOrangan(i: number, j: KeadaanAktorKebun, jam: number) {
    const { t } = j;
    const { sisi, x, z, jauh, fase, lahir, keluar } = pasukan[i];
    // The flag lets the soil fly just once for each rise, and mulai clears it for the next run.
    if (!keluar && t >= lahir) {
      pasukan[i].keluar = true;
      sembur.tanah(x, z - S.pos, 1);
    }
    // The share still to rise plus the share already sunk: at 1 the body lies 1.1 * 2.6 = 2.86
    // below its place. The farthest begin to sink first.
    const tenggelam = 1 - muncul(t, lahir, lahir + 0.4) + masuk(menjelang(j, 0.4 + jauh, jauh));
    // The group stands on the middle of the road here, so the zombie is at x S.x and z 0, not at
    // the origin.
    const hadap = campur((-sisi * Math.PI) / 2, Math.atan2(x - S.x, z), kemajuanKurva(t, 1.2, 2, pegas));
    const lompat = lompatan(j, jauh);
    const miring = -0.28 * lompat * sisi + 0.03 * sin(1.4 * jam + fase);
    badan.taruh(i, x, 0.38 * lompat - 1.1 * BESAR * tenggelam, z, 0, hadap, miring, BESAR);
    const salam = bukit(kemajuan(t - 1.2 * jauh, 3.6, 4.5));
    // Placed in the body's own frame and then joined to it, so the hat follows hop, turn and lean.
    // The body has to be placed before tempelInstans.
    caping.taruh(i, 0, TINGGI_CAPING + 0.28 * salam, -0.08 * salam, -0.55 * salam);
    tempelInstans(caping, i, badan, i);
  }

  function terbangkan(t: number, jam: number) {
    // Birds in flight are packed into the first slots, so the count alone tells selesai how many
    // to draw.
    let tampak = 0;
    for (const { arah, lahir, y, z, laju, fase } of kawanan) {
      const umur = t - lahir;
      if (umur < 0 || umur > 2.4) continue;
      // Each starts 9 to one side and crosses over the zombie. At a speed of 8 it is above it
      // after 1.1 s and 10.2 past it when its 2.4 s are over.
      const x = S.x + arah * (laju * umur - 9);
      // Goes from 1.4 down to -0.56 as the height scale; below zero the wings are mirrored and
      // point down.
      const kepak = 1.4 * (0.3 + 0.7 * cos(22 * jam + fase));
      burung.taruh(tampak++, x, y + 0.3 * sin(4 * umur + fase), z, 0, sudutHadap(arah, 0), 0, 1.4, kepak, 1.4);
    }
    burung.selesai(tampak);
  }

  function hembuskan({ t, lama }: KeadaanAktorKebun, dt: number) {
    const akhir = t > lama - 3 ? 6 : 0;
    for (let i = alat.laju(debu, t >= 2.3 && t < 3.6 ? 10 : akhir, dt); i > 0; i--) {
      sembur.hembus(S.x + kurangLebih(1), 1, -S.pos - 2.5, 1, 1, WARNA_PARTIKEL_ZOMBI.jerami, 6, 2);
    }
  }

  return buatAktorKebun(alat, 'orangan', grup, {
    ekor: 1.4,
    mulai() {
      for (const orangan of pasukan) orangan.keluar = false;
      // Drawn anew from the running generator, so the birds differ from run to run while the ranks
      // stay the same.
      kawanan = tataBurung(acak);
      debu.a = 0;
      return kamera;
    },
    update(dt, j, jam) {
      taruhDiJalur(grup, S, 0, 0, 0);
      // Two joins use up the reserves; later ones add none.
      const banyak = inti + Math.min(CADANGAN, 4 * j.g);
      for (let i = 0; i < banyak; i++) taruhOrangan(i, j, jam);
      badan.selesai(banyak);
      caping.selesai(banyak);
      terbangkan(j.t, jam);
      hembuskan(j, dt);
    },
    buang() {
      for (const instans of [badan, caping, burung]) instans.buang();
    },
  });
}
