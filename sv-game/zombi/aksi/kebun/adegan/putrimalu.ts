/*
 * Lays out a fixed bed of leaves and flowers once, then animates them by rewriting instance
 * matrices. At the start each leaf is given the moment at which it shuts, from where the zombie
 * stands then. In a frame the clock gives every leaf a size and a fold, and a leaf whose rounded
 * values are unchanged is skipped, since one leaf means rewriting a stalk and all its leaflets.
 * Leaves that pass half shut feed the dust puffs. The flowers are simpler and are rewritten each
 * frame.
 */
import { Group } from 'three';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { type Acak, buatAcak, jepit } from '../../../../runtime/tiga-d/kit';
import { buatInstans, DUA_SISI, deret, nilaiKualitas, tempelInstans, warnaPartikel } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { buatJalurKamera, type KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI, kemajuanKurva } from '../../kurva';
import { type AktorKebun, buatAktorKebun, type KeadaanAktorKebun, muncul, selama, tutup } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanAnakDaun, bahanBolaBunga, bahanTangkai } from '../model/bahan';
import {
  geometriAnakDaun,
  geometriBolaBunga,
  geometriTangkai,
  lebarPasang,
  letakPasang,
  PASANG_DAUN,
} from '../model/putrimalu';
import { antara, kurangLebih, salahSatu, sudutAcak } from '../undi';

const { keluar, bukit } = KURVA_ZOMBI;

/**
 * The shots follow one another without a gap, each t0 being the previous t1, and end at 7 s.
 */
const KAMERA: readonly KunciKamera[] = [
  { t0: 0, t1: 1.3, pos0: [0, 14, -5.5], pos1: [0, 10, -5.5], lihat0: [0, 0, -6], samping: -0.2 },
  { t0: 1.3, t1: 2.5, pos0: [2.3, 0.95, -3.2], pos1: [1.9, 0.8, -2.6], lihat0: [0, 0.35, 0] },
  { t0: 2.5, t1: 4, pos0: [2, 7, -29], pos1: [2, 6, -11], lihat0: [0, 0, -20], lihat1: [0, 0, -2] },
  { t0: 4, t1: 7, pos0: [4.6, 5.6, -7.5], pos1: [3.9, 4.7, -5.5], lihat0: [0.4, 0.8, -0.8] },
];

/** Metres of road that the leaves cover. */
const BENTANG = 24;
/**
 * Also the capacity of the flower instances, so the count drawn is held to it.
 */
const BUNGA_MAKS = 21;
const WARNA_ANAK_DAUN = ['#8fd15a', '#8fd15a', '#7cc24a', '#9edb68'];
const DEBU_HIJAU = warnaPartikel('#6fc24a', 1.1);
const MERAH_MUDA = warnaPartikel('#ff8fc8', 1.3);

function tataDaun(banyak: number, acak: Acak) {
  // The size goes by the square root, so that fewer leaves cover about the same area: 15 leaves
  // are 1.41 times as large, 30 keep their size and 40 shrink to 0.87.
  const besar = jepit(Math.sqrt(30 / banyak), 0.85, 1.45);
  return deret(banyak, (i) => ({
    x: kurangLebih(2.7, acak),
    z: 1.5 - ((i + 0.8 * acak()) / banyak) * BENTANG,
    arah: sudutAcak(acak),
    y: antara(0.04, 0.12, acak),
    panjang: antara(2.8, 3.8, acak) * besar,
    lebar: antara(1.25, 1.6, acak) * besar,
    saatLipat: 0,
    lipat: 0,
    /** Size and fold as last written. */
    kunci: -1,
  }));
}
type Daun = ReturnType<typeof tataDaun>[number];

/**
 * Flowers alternate between the two sides and run from near to far. The update draws a prefix of
 * this list, so joins lengthen the rows away from the zombie.
 */
const tataBunga = (acak: Acak) =>
  deret(BUNGA_MAKS, (i) => ({
    x: (i % 2 ? 1 : -1) * antara(2.75, 3.45, acak),
    z: 4 - (i / BUNGA_MAKS) * 28 + acak(),
    fase: sudutAcak(acak),
    tinggi: antara(0.6, 1.2, acak),
  }));

/** A leaf under the zombie shuts at its touch; the others in a wave from the far end. */
function saatLipat({ x, z, arah, panjang }: Daun, xZombi: number) {
  // Tests the leaf's base, middle and tip against a box round the zombie, as a leaf rooted well
  // away may still reach under him.
  const terinjak = [0, panjang / 2, panjang].some((jarak) => {
    const zTitik = z + jarak * Math.cos(arah);
    return zTitik > -1.8 && zTitik < 1.5 && Math.abs(x + jarak * Math.sin(arah) - xZombi) < 1.6;
  });
  if (terinjak) return 1.4;
  // The far end has the smaller z and shuts first: z = -12 gives 3.25 s and z = 0 gives 4 s.
  // Leaves behind 0 add 0.05 s a metre, as the clamped part stops growing there.
  return 2.5 + 1.5 * jepitSatu((z + BENTANG) / BENTANG) + 0.05 * Math.max(0, z);
}

/** 0 open, 1 shut. Towards the end waves run outwards, and after a join also inwards. */
function lipatan({ z, saatLipat }: Daun, j: KeadaanAktorKebun) {
  const dariUjung = z + BENTANG;
  // Reopening also starts at the far end: a leaf 12 m from it waits 0.36 s, so it opens from 4.96
  // to 5.76 s.
  const bukaLagi = kemajuanKurva(j.t - 0.03 * dariUjung, 4.6, 5.4);
  const malu = kemajuanKurva(j.t, saatLipat, saatLipat + 0.22, keluar) * (1 - bukaLagi);
  // Counts from 3.8 s before the planned end. Time added by holds is taken out, or the growing
  // lama would keep pushing the start of the waves away.
  const ombak = j.t - (j.lama - j.ditahan - 3.8);
  if (ombak < 0) return malu;
  // A wave leaves every 1.5 s and reaches farther leaves later: 0.24 s at z = 0, 0.72 s at z =
  // -12.
  const keLuar = bukit(((ombak % 1.5) - 0.04 * (6 - z)) / 0.9);
  const keDalam = j.g > 0 ? bukit((((ombak - 0.8) % 1.5) - 0.035 * dariUjung) / 0.9) : 0;
  return Math.max(malu, keLuar, keDalam);
}

/** Giant shy plants unfold along the road and fold shut leaflet by leaflet, while their flowers bounce beside it. */
export function buatPutriMalu(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur } = alat;
  const grup = new Group();
  // The seed is fixed, so the bed looks the same at each build. Leaves, colours and flowers draw
  // from this one sequence in turn, so another order or an extra draw changes what follows.
  const acak = buatAcak(53);
  const semua = tataDaun(nilaiKualitas(alat.kual, [15, 30, 40]), acak);
  const warna = deret(2 * PASANG_DAUN * semua.length, () => salahSatu(WARNA_ANAK_DAUN, acak));
  const semuaBunga = tataBunga(acak);
  const anakDaun = buatInstans(grup, geometriAnakDaun(), bahanAnakDaun(), warna.length, false, warna);
  const tangkai = buatInstans(grup, geometriTangkai(), bahanTangkai(), semua.length);
  const bunga = buatInstans(grup, geometriBolaBunga(), bahanBolaBunga(), BUNGA_MAKS);
  const kamera = buatJalurKamera(alat.ctx, KAMERA);
  const kilau = { a: 0 };
  let lipatTerhitung = 0;

  function tulisDaun(i: number, besar: number) {
    const { x, y, z, arah, panjang, lebar, lipat } = semua[i];
    // The leaflets hang on the stalk before it is stretched. Its pitch lifts the tip: lowered, it would be in the road.
    tangkai.taruh(i, x, y, z, -0.08 * lipat, arah, 0, besar);
    // Leaf i owns a block of 2 * PASANG_DAUN leaflets, the same layout by which the colours were
    // counted.
    let nomor = 2 * PASANG_DAUN * i;
    for (let pasang = 0; pasang < PASANG_DAUN; pasang++) {
      const anak = lebar * lebarPasang(pasang);
      const letak = panjang * letakPasang(pasang);
      for (const sisi of DUA_SISI) {
        // Turned round rather than mirrored, which would light the left ones from below.
        anakDaun.taruh(
          nomor,
          0,
          0.02,
          letak,
          0,
          0.45 * sisi * lipat,
          1.38 * sisi * lipat,
          sisi * anak,
          anak,
          sisi * anak,
        );
        tempelInstans(anakDaun, nomor++, tangkai, i);
      }
    }
    // Now the stalk gets its length. The leaflets' places already include panjang, so attaching
    // them after this write would count the length twice.
    tangkai.taruh(i, x, y, z, -0.08 * lipat, arah, 0, besar, besar, besar * panjang);
  }

  function gerakkanDaun(j: KeadaanAktorKebun) {
    let berubah = false;
    let melipat = 0;
    for (let i = 0; i < semua.length; i++) {
      const daun = semua[i];
      // Leaves open outwards from the zombie: at 0.05 s for z = 0 and at 0.6 s for z = -12.
      const saatBuka = 0.05 + 1.1 * jepitSatu(-daun.z / BENTANG);
      const besar = kemajuanKurva(j.t, saatBuka, saatBuka + 0.35, keluar) * tutup(j, 0.5);
      const lipat = lipatan(daun, j);
      // Packs size and fold, in steps of 1/200, into one number: full size and half shut give
      // 200100. The factor 1000 keeps them apart, as the fold part stays near 200 at most. The
      // starting key of -1 forces a first write.
      const kunci = 1000 * Math.round(200 * besar) + Math.round(200 * lipat);
      if (kunci === daun.kunci) continue;
      // Needs the fold of the last write, so it must come before daun.lipat is replaced.
      if (daun.lipat < 0.5 && lipat >= 0.5) melipat++;
      daun.kunci = kunci;
      daun.lipat = lipat;
      tulisDaun(i, besar);
      berubah = true;
    }
    if (berubah) {
      tangkai.selesai(semua.length);
      anakDaun.selesai(warna.length);
    }
    // In this window the leaves that shut are the trodden ones, due at 1.4 s; the wave starts
    // after 2.5 s.
    if (melipat > 0 && j.t > 1.3 && j.t < 1.6) alat.riak(S.x, -S.pos - 0.3, 1, 0.5);
    // One puff for three folded leaves, with the rest carried over: 7 folds give two puffs and
    // leave 1.
    for (lipatTerhitung += melipat; lipatTerhitung >= 3; lipatTerhitung -= 3) {
      sembur.debu(S.x + kurangLebih(2), 0.1, -S.pos - antara(0, 20), 2, 0, DEBU_HIJAU, 0.6);
    }
  }

  function pantulkanBunga(j: KeadaanAktorKebun, dt: number, jam: number) {
    // 12 flowers for a single gift and 3 more for a join, so the third join reaches the limit.
    const banyak = Math.min(BUNGA_MAKS, 12 + 3 * j.g);
    const riang = selama(j.t, 4, 4.2, 7, 7.4);
    for (let i = 0; i < banyak; i++) {
      const { x, z, fase, tinggi } = semuaBunga[i];
      const besar = 1.5 * muncul(j.t - 0.05 * i, 0.6, 1) * tutup(j, 0.5);
      const lompat = Math.abs(Math.sin(3.2 * jam + fase)) * tinggi * riang;
      // On the ground at full bounce this is 0.82, so the flower is flatter and wider; from a hop
      // of 0.25 up it is back to 1.
      const pipih = 1 - 0.18 * riang * (1 - Math.min(1, 4 * lompat));
      bunga.taruh(i, x, 0.5 + lompat, z, 0, 0.5 * jam + fase, 0, besar / pipih, besar * pipih, besar / pipih);
    }
    bunga.selesai(banyak);
    if (riang > 0 && alat.laju(kilau, 4, dt) > 0) {
      sembur.kilau(S.x + kurangLebih(2.8), 0.8, -S.pos - antara(0, 12), 1, MERAH_MUDA, 1.5, 0.13);
    }
  }

  return buatAktorKebun(alat, 'putrimalu', grup, {
    mulai() {
      // The shutting times are fixed here for the whole play, even if the zombie moves sideways
      // later.
      for (const daun of semua) Object.assign(daun, { saatLipat: saatLipat(daun, S.x), lipat: 0, kunci: -1 });
      lipatTerhitung = kilau.a = 0;
      return kamera;
    },
    update(dt, j, jam) {
      taruhDiJalur(grup, S, 0, 0, 0);
      gerakkanDaun(j);
      pantulkanBunga(j, dt, jam);
    },
    buang() {
      for (const instans of [anakDaun, tangkai, bunga]) instans.buang();
    },
  });
}
