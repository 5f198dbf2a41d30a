/*
 * Plays a stink attack on one timeline: a cloud with a bunch below it comes in until 1.5 s, shakes
 * between about 3 and 5 s and then leaves, while ribbons and fog stay round the zombie. Each frame
 * update first puts the group at the zombie, then works out one strength from the joins and passes
 * it to the cloud and the fog; the ribbons go by time alone. The two particle counters live on
 * between frames and are zeroed at each start.
 */
import { Group, NormalBlending } from 'three';
import { campur } from '../../../../shared/kurva';
import { pasangMesh, pasangPoros, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { buatJalurKamera, type KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI, kemajuan, kemajuanKurva } from '../../kurva';
import {
  type AktorKebun,
  buatAktorKebun,
  type KeadaanAktorKebun,
  menjelang,
  muncul,
  selama,
  takNol,
  tutup,
} from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanAwan, bahanProp, buatBahanCincin, buatBahanTabir, URUTAN_CAHAYA } from '../model/bahan';
import {
  BIJI_MAKS,
  bagianTangkai,
  geometriAwan,
  geometriKabutBola,
  geometriPitaBau,
  geometriTandan,
} from '../model/jengkol';
import { gambarSebagian, pasangProp } from '../model/pahat';
import { antara, kurangLebih } from '../undi';

const { limau } = WARNA_PARTIKEL_ZOMBI;
const { sin } = Math;

/**
 * The shots meet without a gap at 1.5 and 3 s, when the cloud has arrived and when its shaking
 * begins, so a change of those times in terbangkan has to be made here too.
 */
const KAMERA: readonly KunciKamera[] = [
  { t0: 0, t1: 1.5, pos0: [1, 1.6, 10], pos1: [0.9, 1.6, 9], lihat0: [0.6, 3.4, -4], lihat1: [0.6, 3.2, -4] },
  { t0: 1.5, t1: 3, orbit: { r: 3.8, y: 1.9, a0: 0.4, a1: 2.7 }, lihat0: [0, 1.4, 0] },
  { t0: 3, t1: 5, pos0: [2, 3.6, -9], pos1: [1.5, 4.1, -10.2], lihat0: [0, 2.2, 0] },
];

/**
 * x, y and z from the zombie, then the ball's own size, which kabutkan reads by the same index.
 */
const BOLA_KABUT = [
  [0, 0.8, -0.2, 0.95],
  [0.75, 0.55, -0.7, 0.75],
  [-0.8, 0.6, -0.5, 0.8],
  [0.35, 1.3, -1.3, 0.75],
  [-0.45, 0.45, 0.55, 0.6],
] as const;

/** A stink cloud flies in with a bunch of jengkol under it; ribbons of smell wind round the zombie and a fog sinks. */
export function buatJengkol(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur } = alat;
  const grup = new Group();
  const pusat = grup.position;
  const langit = pasangPoros(grup);
  const awan = pasangProp(langit, geometriAwan(), bahanAwan());
  const tandan = pasangProp(langit, geometriTandan(), bahanProp());
  const tangkai = bagianTangkai();
  // This material and the next are made for this actor alone because their opacity changes from
  // frame to frame, so buang has to dispose of them.
  const bahanPita = buatBahanTabir('#c8f07a');
  const bahanKabut = buatBahanCincin('#b8e070', 0);
  bahanKabut.blending = NormalBlending;
  const pita = [-0.04, 0.04, 0.12].map((y) => pasangMesh(grup, geometriPitaBau(), bahanPita, 0, y));
  for (const mesh of pita) mesh.renderOrder = URUTAN_CAHAYA;
  const kabut = BOLA_KABUT.map(([x, y, z]) => pasangMesh(grup, geometriKabutBola(), bahanKabut, x, y, z));
  for (const mesh of kabut) mesh.renderOrder = 9;
  const kamera = buatJalurKamera(alat.ctx, KAMERA);
  const asap = { a: 0 };
  const kilau = { a: 0 };

  function terbangkan(j: KeadaanAktorKebun, jam: number, kuat: number) {
    const { t } = j;
    const ada = tutup(j, 0.6);
    const tiba = kemajuanKurva(t, 0, 1.5, KURVA_ZOMBI.keluar);
    const pergi = kemajuanKurva(t, 5, 6);
    const hujan = selama(t, 3, 3.3, 4.8, 5.1);
    // set returns the position itself, so x, y and z are the new place within the group. Sways
    // aside, it goes from y 9.5, z -16 to y 6.4, z -1, and pergi then takes it to y 3.9, z -5.5.
    const { x, y, z } = langit.position.set(
      0.4 * (1 - tiba) + 0.08 * sin(1.3 * jam),
      campur(9.5, 6.4, tiba) - 2.5 * pergi + 0.12 * sin(1.7 * jam) + 2 * (1 - ada),
      campur(-16, -1, tiba) - 4.5 * pergi,
    );
    const getar = sin(15 * t) * hujan;
    // At getar 1 the size grows by 6% and the height gives 5% back, 1.06 * 0.95 = 1.007, so the
    // shake shows in the width and hardly in the height. A kuat of 1.8 makes the cloud 24% larger.
    const besar = takNol((0.6 + 0.4 * tiba) * (1 + 0.06 * getar) * ada * (1 + 0.3 * (kuat - 1)));
    awan.scale.set(besar, besar * (1 - 0.05 * getar), besar);

    const turun = muncul(t, 0.6, 1.5);
    tandan.position.y = campur(-0.4, -0.9, turun) * ada;
    tandan.scale.setScalar(takNol(1.15 * (0.4 + 0.6 * turun) * ada));
    tandan.rotation.set(0, 0.3 * sin(0.9 * t), 0.12 * sin(2.2 * t) + 0.06 * sin(11 * t) * hujan);
    // The stalk's share is drawn at any count; beans follow, 12 and 4 more for each join. The 1e-6
    // makes up for a share that rounding has left just short of a whole bean.
    gambarSebagian(tandan.geometry, campur(tangkai, 1, (12 + 4 * j.g) / BIJI_MAKS) + 1e-6);
    if (hujan > 0 && Math.random() < 0.15) {
      sembur.kilau(pusat.x + x + kurangLebih(1.5), y - 0.6, pusat.z + z, 2, limau, 1.5, 0.15);
    }
  }

  function kabutkan(j: KeadaanAktorKebun, dt: number, jam: number, kuat: number) {
    // Thickens from 1.4 to 2.6 s, then from 6 s thins to 35% before tutup takes the rest away.
    const pekat = kemajuan(j.t, 1.4, 2.6) * (1 - 0.65 * kemajuan(j.t, 6, j.akhir - 0.4)) * tutup(j, 0.6);
    bahanKabut.opacity = 0.15 * pekat * Math.min(1.4, kuat);
    for (let i = 0; i < kabut.length; i++) {
      const besar = BOLA_KABUT[i][3] * (0.6 + 0.5 * pekat) * (1 + 0.08 * sin(2 * jam + i));
      kabut[i].scale.set(1.2 * besar, besar, 1.2 * besar);
      kabut[i].visible = pekat > 0.01;
    }
    for (let i = pekat > 0 ? alat.laju(asap, 20 * kuat, dt) : 0; i > 0; i--) {
      const z = pusat.z - 0.3 + kurangLebih(1);
      alat.semprot('smoke', 1, pusat.x + kurangLebih(1.1), antara(1.4, 3), z, 0, -0.9, 0, alat.PS.kabut);
    }
    if (pekat > 0.2 && alat.laju(kilau, 4, dt) > 0) sembur.kilau(pusat.x, 1.3, pusat.z, 1, limau, 1.4, 0.12);
  }

  function lilitkan(j: KeadaanAktorKebun, jam: number) {
    const tampak = kemajuan(j.t, 1.6, 2.4) * (1 - menjelang(j, 1.5, 0.3));
    bahanPita.opacity = 0.85 * tampak;
    gambarSebagian(pita[0].geometry, kemajuan(j.t, 1.6, 2.5) + 0.02);
    for (let i = 0; i < pita.length; i++) {
      const lebar = 1 + 0.12 * sin(3 * jam + i);
      pita[i].visible = tampak > 0.01;
      // The three ribbons stand a third of a turn apart and keep that distance, as the same 1.6 *
      // jam turns them all.
      pita[i].rotation.y = (i * 2 * Math.PI) / 3 + 1.6 * jam;
      pita[i].scale.set(lebar, 1, lebar);
    }
  }

  return buatAktorKebun(alat, 'jengkol', grup, {
    ekor: 1.5,
    mulai() {
      asap.a = kilau.a = 0;
      return kamera;
    },
    update(dt, j, jam) {
      // Has to come first: the particle calls below add pusat, which is this group's own position.
      taruhDiJalur(grup, S);
      const kuat = Math.min(1.8, 1 + 0.25 * j.g);
      terbangkan(j, jam, kuat);
      kabutkan(j, dt, jam, kuat);
      lilitkan(j, jam);
    },
    buang() {
      bahanPita.dispose();
      bahanKabut.dispose();
    },
  });
}
