/*
 * Rolls a wave through a field of rice towards the zombie, with scarecrows riding it and hats
 * thrown from it. The crest is one shared object, ombak: cariOmbak works it out afresh each frame
 * from the time, and rice, riders and dust then read it, so it has to be called before them. The
 * thrown hats take their start from the crest once and fly on by their own speed. All of them are
 * placed in a group on the middle of the road, level with the zombie, where negative z is ahead.
 */
import { Group, Vector3 } from 'three';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { buatAcak, jepit } from '../../../../runtime/tiga-d/kit';
import { campur } from '../../../../shared/kurva';
import { JARAK_LARI_ZOMBI } from '../../../../shared/zombi/aksi';
import { buatInstans, DUA_SISI, deret, nilaiKualitas, tempelInstans } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { buatJalurKamera, type KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI, kemajuan, kemajuanKurva } from '../../kurva';
import { type AktorKebun, buatAktorKebun, type KeadaanAktorKebun, menjelang, muncul, selama } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanPadi, bahanPropInstans } from '../model/bahan';
import { geometriCaping, geometriOranganBadan, geometriPadi, TINGGI_CAPING } from '../model/sawah';
import { antara, kurangLebih, salahSatu, sudutAcak } from '../undi';

const { halus, keluar, linear } = KURVA_ZOMBI;
const { sin, cos, PI } = Math;

/**
 * The cuts at 1.3, 2.6, 3.8 and 5 s are those at which cariOmbak changes stage, so the two lists
 * of times have to change together.
 */
const KAMERA: readonly KunciKamera[] = [
  { t0: 0, t1: 1.3, pos0: [1.2, 2.6, 8], pos1: [2, 5, 9.5], lihat0: [0.7, -0.5, -22], lihat1: [0.7, -1.5, -16] },
  { t0: 1.3, t1: 2.6, pos0: [2, 5, 9.5], pos1: [3.4, 6, 9], lihat0: [0.7, -1.5, -16], lihat1: [0.4, -1, -15] },
  { t0: 2.6, t1: 3.8, pos0: [7, 6.5, -17], pos1: [6, 6, -9], lihat0: [-0.5, 3.4, -14], lihat1: [-0.5, 3.4, -5] },
  { t0: 3.8, t1: 5, pos0: [1.5, 1, 5], pos1: [1.2, 0.9, 4], lihat0: [0, 3, -3] },
  { t0: 5, t1: 8, pos0: [12, 6, 0], pos1: [11, 7, 4], lihat0: [0, 2, -1.8] },
];

const SEPARUH_LEBAR = 8;
const TINGGI_MAKS = 5;
/** No rice grows nearer to the kitchen. */
const METER_TERJAUH = 888;
/**
 * Taken from the front: three ride without a join, and the first join brings the fourth.
 */
const X_PENUNGGANG = [-4.2, 3.6, -1.9, 5.8] as const;
/**
 * The moment at which the crest has rolled up to z -5.
 */
const SAAT_LEMPAR = 3.8;

/** The crest: how far ahead of the zombie it is (negative), and its height. */
interface Ombak {
  z: number;
  tinggi: number;
}

/**
 * At 0 this leaves the crest alone and at 1 it puts the target in place of all that came before.
 * That lets the stages be called in a row, with those still to come doing nothing.
 */
function geser(ombak: Ombak, z: number, tinggi: number, bagian: number) {
  ombak.z = campur(ombak.z, z, bagian);
  ombak.tinggi = campur(ombak.tinggi, tinggi, bagian);
}

/** Each stage takes the crest on from where the one before has left it. */
function cariOmbak(ombak: Ombak, zAwal: number, j: KeadaanAktorKebun) {
  const { t, lama } = j;
  ombak.z = zAwal;
  ombak.tinggi = t < 1.3 ? 0 : 0.8;
  // At t 3.2 this stage is complete and gives -16 and 3.4; the next is halfway and makes it -10.5
  // and 3.65; the later ones are at 0.
  geser(ombak, -16, 3.4, kemajuanKurva(t, 1.3, 2.6));
  geser(ombak, -5, 3.9, kemajuanKurva(t, 2.6, 3.8, linear));
  geser(ombak, -1.3, 4.1, kemajuanKurva(t, 3.8, 5));
  geser(ombak, -3.2, 2.2, kemajuanKurva(t, 5, lama - 3));
  // Hovers by the zombie and sinks to nothing at the end. It is blended in over 0.2 s, so the
  // crest doesn't jump to the bobbing height.
  geser(ombak, -2.8 + 0.3 * sin(3 * t), 2.4 * (1 - halus(menjelang(j, 1, 0.15))), kemajuan(t, lama - 3, lama - 2.8));
  // Three joins reach the limit, and 4.1 * 1.12 = 4.59 still lies below TINGGI_MAKS.
  ombak.tinggi *= Math.min(1.12, 1 + 0.04 * j.g);
}

/** The wave is highest over the middle of the road. */
const tinggiDi = (ombak: Ombak, x: number) => ombak.tinggi * (1 - 0.5 * (x / SEPARUH_LEBAR) ** 2);

function tataRumpun(banyak: number) {
  const acak = buatAcak(61);
  // Nothing grows within 3.3 of the middle, low rice up to 4.1 and full rice beyond. Clumps with a
  // base of 0 show only where the wave lifts them.
  const tinggiSawah = (jarak: number) => (jarak > 4.1 ? antara(0.75, 0.95, acak) : jarak > 3.3 ? 0.35 : 0);
  return deret(banyak, (i) => {
    // The first 35%, 140 of 400, travel with the crest to keep it dense; the others stand in the
    // field and the wave passes through them.
    const diPuncak = i < Math.round(0.35 * banyak);
    const sisi = salahSatu(DUA_SISI, acak);
    // The power shifts the spread: a draw of 0.5 lands at 4.3 for a clump on the crest and at 3.4
    // for one in the field.
    const jarak = SEPARUH_LEBAR * acak() ** (diPuncak ? 0.9 : 1.25);
    return {
      diPuncak,
      x: sisi * jarak,
      /** From the crest for those that ride it, else from the zombie. */
      z: diPuncak ? 1.1 - 5.2 * acak() ** 1.6 : 7 - 53 * acak(),
      dasar: diPuncak ? 0 : tinggiSawah(jarak),
      lebar: antara(0.85, 1.35, acak),
      arah: sudutAcak(acak),
      miring: kurangLebih(0.1, acak),
      fase: sudutAcak(acak),
      terang: antara(0.82, 1.12, acak),
      /** How golden it was last painted, 0 to 20. */
      emas: -1,
    };
  });
}

function buatSawah(grup: Group, banyak: number) {
  const semua = tataRumpun(banyak);
  const padi = buatInstans(grup, geometriPadi(), bahanPadi(), banyak);
  // Its pitch comes after its yaw, unlike `taruh`: rice bows along the road however it is turned.
  const pose = new Group();

  function sepuh(i: number, angkat: number) {
    // In 20 steps, so that a colour is written only when its step changes. A lift of 1.5 is step
    // 10, which makes red 1.75, green 1.325 and blue 0.775 times terang.
    const emas = Math.round(20 * jepitSatu(angkat / 3));
    // The stored step starts at -1, which rounding can't give here, so the first call for a clump
    // always paints it.
    if (emas === semua[i].emas) return;
    semua[i].emas = emas;
    const { terang } = semua[i];
    padi.warnai(
      i,
      terang * (1 + (1.5 * emas) / 20),
      terang * (1 + (0.65 * emas) / 20),
      terang * (1 - (0.45 * emas) / 20),
    );
  }

  function update(ombak: Ombak, j: KeadaanAktorKebun, jam: number) {
    const tumbuh = 0.72 + 0.28 * kemajuanKurva(j.t, 0, 1.3, keluar) * (1 - halus(menjelang(j, 0.6, 0)));
    const gigil = 0.08 * selama(j.t, 0, 0.2, 1, 1.6);
    for (let i = 0; i < banyak; i++) {
      const { diPuncak, x, dasar, lebar, arah, miring, fase } = semua[i];
      const z = semua[i].z + (diPuncak ? ombak.z : 0);
      const diMuka = z > ombak.z;
      // A bell with a steep front and a long back: 1.5 in front of the crest 37% of the height is
      // left, 1.5 behind it still 90%.
      const lereng = Math.exp(-(((z - ombak.z) / (diMuka ? 1.5 : 4.6)) ** 2));
      const angkat = tinggiDi(ombak, x) * lereng;
      const tinggi = Math.min(TINGGI_MAKS, dasar * tumbuh + angkat);
      if (grup.position.z + z < -METER_TERJAUH || (dasar === 0 && angkat < 0.05)) {
        // Shrunk to 0 and not left out, because slot i also keeps this clump's colour; packing the
        // slots would mix the colours up.
        padi.taruh(i, x, 0, z, 0, 0, 0, 0);
        continue;
      }
      // Rice in front of the crest bows forward and that behind leans slightly back; both weaken
      // as the wave drops below 3.
      const tunduk = (diMuka ? 0.55 : -0.12) * lereng * jepitSatu(ombak.tinggi / 3);
      // A clump on the bare road widens with its lift, from a tenth at 0.05 to full width at 0.5,
      // so that it doesn't pop up.
      const besar = lebar * (0.9 + 0.22 * angkat) * (dasar > 0 ? 1 : Math.min(1, 2 * angkat));
      pose.position.set(x, 0, z);
      pose.rotation.set(tunduk + gigil * sin(9 * jam + fase) + 0.05 * sin(1.6 * jam + fase + 0.2 * z), arah, miring);
      pose.scale.set(besar, tinggi, besar);
      pose.updateMatrix();
      padi.mesh.setMatrixAt(i, pose.matrix);
      sepuh(i, angkat);
    }
    padi.selesai(banyak);
  }

  return { update, buang: padi.buang };
}

/** Scarecrows that surf the crest on upturned hats. */
function buatPenunggang(grup: Group) {
  const badan = buatInstans(grup, geometriOranganBadan(), bahanPropInstans(), X_PENUNGGANG.length);
  // Two hats to a rider: slot 2 * i is the upturned one underfoot, 2 * i + 1 the one on the head.
  const caping = buatInstans(grup, geometriCaping(), bahanPropInstans(), 2 * X_PENUNGGANG.length);
  return {
    update(ombak: Ombak, j: KeadaanAktorKebun, jam: number) {
      const ada = muncul(j.t, 2.6, 3) * (1 - kemajuan(j.t, j.lama - 3.4, j.lama - 2.8));
      const banyak = ada > 0.001 ? Math.min(X_PENUNGGANG.length, 3 + j.g) : 0;
      for (let i = 0; i < banyak; i++) {
        const x = X_PENUNGGANG[i];
        // A little under the crest's top at this x: with a crest of 4 at x 4.2 the wave is 3.45
        // high and the rider stands at 3.2.
        const y = 0.1 + 0.9 * tinggiDi(ombak, x);
        const oleng = sin(2.6 * jam + 1.7 * i);
        badan.taruh(i, x, y, ombak.z + 0.4, 0.15 * oleng, PI + 0.4 * sin(0.8 * jam + i), 0.12 * oleng, 1.1 * ada);
        caping.taruh(2 * i, 0, -0.03, 0, PI, 0, 0, 1.5, 1, 2.2);
        caping.taruh(2 * i + 1, 0, TINGGI_CAPING, 0);
        // Both hats are set in the body's frame, so the body has to be placed first.
        tempelInstans(caping, 2 * i, badan, i);
        tempelInstans(caping, 2 * i + 1, badan, i);
      }
      badan.selesai(banyak);
      caping.selesai(2 * banyak);
    },
    buang() {
      badan.buang();
      caping.buang();
    },
  };
}

function buatCapingTerbang(grup: Group) {
  // umur is the time a hat has left; at 0 or less it neither moves nor shows, which is how reset
  // clears them.
  const semua = deret(10, () => ({ letak: new Vector3(), laju: new Vector3(), pusing: 0, sudut: 0, umur: 0 }));
  const caping = buatInstans(grup, geometriCaping(), bahanPropInstans(), semua.length);
  return {
    reset() {
      for (const topi of semua) topi.umur = 0;
    },
    lempar(z: number) {
      for (const topi of semua) {
        topi.letak.set(kurangLebih(4.5), antara(3.5, 4.5), z);
        topi.laju.set(kurangLebih(1.5), antara(5, 9), antara(1.5, 4));
        topi.pusing = antara(4, 9);
        topi.sudut = sudutAcak();
        topi.umur = antara(4.2, 5.2);
      }
    },
    update(dt: number) {
      let tampak = 0;
      for (const topi of semua) {
        topi.umur -= dt;
        if (topi.umur <= 0) continue;
        const { letak, laju } = topi;
        // Sideways speed dies down, while the fall stops gaining at 1.6, so hats float down. One
        // thrown up at 9 climbs for 1.5 s.
        laju.set(laju.x * (1 - 0.6 * dt), Math.max(-1.6, laju.y - 6 * dt), laju.z * (1 - 0.6 * dt));
        // The call on the left runs before the right side is read, so it is the new height that is
        // kept above the ground.
        letak.addScaledVector(laju, dt).y = Math.max(0.05, letak.y);
        // Once down it has 0.3 s at most, within the last third of a second in which besar shrinks
        // it away.
        if (letak.y <= 0.05) topi.umur = Math.min(topi.umur, 0.3);
        topi.sudut += topi.pusing * dt;
        const { sudut, umur } = topi;
        const besar = 1.7 * Math.min(1, 3 * umur);
        caping.taruh(tampak++, letak.x, letak.y, letak.z, 0.6 * sin(sudut), sudut, 0.5 * cos(0.7 * sudut), besar);
      }
      caping.selesai(tampak);
    },
    buang: caping.buang,
  };
}

/** A wave of rice rolls down the road and turns gold at its crest; scarecrows surf in on it and throw their hats. */
export function buatPadi(alat: AlatAksiKebun): AktorKebun {
  const { S, ctx } = alat;
  const grup = new Group();
  const sawah = buatSawah(grup, nilaiKualitas(alat.kual, [400, 800, 1400]));
  const penunggang = buatPenunggang(grup);
  const capingTerbang = buatCapingTerbang(grup);
  const kamera = buatJalurKamera(ctx, KAMERA);
  const ombak: Ombak = { z: 0, tinggi: 0 };
  const debu = { a: 0 };
  let zAwal = 0;
  let terlempar = false;

  return buatAktorKebun(alat, 'padi', grup, {
    ekor: 1,
    mulai() {
      // The wave starts at the metres left in the run less 15, held between 8 and 42: 30 left
      // gives -15, 100 left gives -42.
      zAwal = -jepit(JARAK_LARI_ZOMBI - S.pos - 15, 8, 42);
      terlempar = false;
      debu.a = 0;
      capingTerbang.reset();
      return kamera;
    },
    update(dt, j, jam) {
      taruhDiJalur(grup, S, 0, 0, 0);
      cariOmbak(ombak, zAwal, j);
      sawah.update(ombak, j, jam);
      penunggang.update(ombak, j, jam);
      if (j.t >= SAAT_LEMPAR && j.t < SAAT_LEMPAR + 0.05) ctx.rend?.pulseBloom(0.4);
      // A flag and not a short window as for the bloom: a long frame may delay the throw but can't
      // skip it.
      if (j.t >= SAAT_LEMPAR && !terlempar) {
        terlempar = true;
        capingTerbang.lempar(ombak.z + 0.5);
      }
      capingTerbang.update(dt);
      const y = Math.min(TINGGI_MAKS, 1 + ombak.tinggi) - 0.2;
      // Dust rises only while the crest is over 1 high. It goes out in world coordinates, hence
      // the - S.pos.
      for (let i = ombak.tinggi > 1 ? alat.laju(debu, 30, dt) : 0; i > 0; i--) {
        alat.semprot('dust', 1, kurangLebih(6), y, ombak.z + 0.6 - S.pos, 0, 1.4, 2.5, alat.PS.jerami);
      }
    },
    buang() {
      for (const bagian of [sawah, penunggang, capingTerbang]) bagian.buang();
    },
  });
}
