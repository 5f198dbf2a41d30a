/*
 * Grows potted plants in pairs beside the road and lets them scold the zombie with flapping
 * blades, balloons and flying arcs. The start plants one pair and the first join the other; the
 * length of lahirPot is the number of pots standing and bounds what is drawn and who may speak.
 * Each join also raises cerewet, up to a limit, which quickens flaps, balloons and volleys alike.
 * Volleys take their arcs in turn from a fixed pool, and an arc's birth time alone decides whether
 * it shows.
 */
import { Group, Sprite } from 'three';
import { buatAcak } from '../../../../runtime/tiga-d/kit';
import { campur } from '../../../../shared/kurva';
import { buatInstans, deret, pasangMesh, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { KURVA_ZOMBI, kemajuan, kemajuanKurva } from '../../kurva';
import { type AktorKebun, buatAktorKebun, type KeadaanAktorKebun, menjelang, muncul, takNol } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanBalon, bahanBilah, bahanKusamInstans, buatBahanTabir, URUTAN_CAHAYA } from '../model/bahan';
import { geometriBilah, geometriBusur, geometriPot } from '../model/perabot';
import { antara, kurangLebih, sudutAcak } from '../undi';

const { halus, keluar } = KURVA_ZOMBI;
const { kebunTerang } = WARNA_PARTIKEL_ZOMBI;
const { sin, cos } = Math;

/** x from the camera's line, z from the zombie. */
const TEMPAT_POT = [
  { x: -2, z: -4.5 },
  { x: 2, z: -4.5 },
  { x: -2.6, z: -8.2 },
  { x: 2.6, z: -8.2 },
] as const;
/**
 * Pot i owns the blades from 7 * i to 7 * i + 6, in tata and in the instances alike; pot 2 has 14
 * to 20.
 */
const BILAH_SEPOT = 7;
/** Narrower blades are lost against the rice on a phone. */
const LEBAR_BILAH = 2.6;
const LAMA_BUSUR = 0.95;
/** The words fly past the zombie, to here. */
const Z_BUSUR = 2.6;

/**
 * Blade 0 of each pot is the tall one, nearly upright; the other six are shorter and lean out
 * round it. The leaf directions are spread evenly and then shifted by up to 0.4 rad.
 */
function tataBilah() {
  const acak = buatAcak(29);
  return deret(TEMPAT_POT.length * BILAH_SEPOT, (nomor) => {
    const i = nomor % BILAH_SEPOT;
    return {
      arah: (i / BILAH_SEPOT) * 2 * Math.PI + 0.4 * acak(),
      panjang: i === 0 ? 2.2 : antara(1.55, 2.1, acak),
      condong: i === 0 ? 0.08 : antara(0.2, 0.36, acak),
      fase: sudutAcak(acak) + 1.7 * i,
    };
  });
}

/** Potted snake plants pop out of the road and nag: their blades flap, balloons pop, arcs of words fly at the zombie. */
export function buatMertua(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur } = alat;
  const grup = new Group();
  const pusat = grup.position;
  const tata = tataBilah();
  const pot = buatInstans(grup, geometriPot(), bahanKusamInstans(), TEMPAT_POT.length, true);
  const bilah = buatInstans(grup, geometriBilah(), bahanBilah(), tata.length, true);
  const balon = TEMPAT_POT.map(() => new Sprite(bahanBalon()));
  for (const satu of balon) satu.renderOrder = URUTAN_CAHAYA + 1;
  grup.add(...balon);
  // Six are enough: volleys of two come at least 0.75 / 1.8 = 0.42 s apart, so the fourth starts
  // 1.25 s after the first, whose later arc has ended at 0.06 + 0.95 = 1.01 s. Each arc has its
  // own material because each fades by itself.
  const semuaBusur = deret(6, () => {
    const mesh = pasangMesh(grup, geometriBusur(), buatBahanTabir('#8fd63a'));
    mesh.renderOrder = URUTAN_CAHAYA;
    return { mesh, lahir: 0, dari: 0 };
  });
  /** When each of the pots that stand popped. */
  const lahirPot: number[] = [];
  const kilau = { a: 0 };
  let cerewet = 1;
  let rentetBerikut = 0;
  let busurTerbang = 0;

  // The pots keep to the camera's line but the group stands at the zombie's x. With the camera at
  // 0.5 and the zombie at 1.5, a pot at -2 gets -3 here and stands at -1.5 in the world.
  const xPot = (i: number) => alat.kamX() - S.x + TEMPAT_POT[i].x;

  function tambahDuaPot(t: number) {
    for (const tunda of [0, 0.08]) {
      // The length is the index of the next free place, so it has to be read before the push.
      // Callers make sure that two places are left.
      const { x, z } = TEMPAT_POT[lahirPot.length];
      lahirPot.push(t + tunda);
      sembur.tanah(alat.kamX() + x, z - S.pos, 5);
      alat.riak(alat.kamX() + x, z - S.pos, 1, 0.7);
    }
  }

  function taruhPot(i: number, t: number, layu: number) {
    const umur = t - lahirPot[i];
    const x = xPot(i);
    const { z } = TEMPAT_POT[i];
    // Comes up from 0.6 below the road and goes back down by as much when it wilts.
    const y = -0.6 * (1 - muncul(umur, 0, 0.5)) - 0.6 * layu;
    pot.taruh(i, x, y, z, 0, 0, 0, 1.15);
    const omel = kemajuan(t, 0.6, 0.8) * (1 - layu);
    const tumbuh = kemajuanKurva(umur, 0.2, 0.75, keluar) * (1 - 0.3 * layu);
    const keZombi = Math.atan2(-x, -z);
    for (let nomor = i * BILAH_SEPOT; nomor < (i + 1) * BILAH_SEPOT; nomor++) {
      const { arah, panjang, condong, fase } = tata[nomor];
      const kibas = condong + 0.3 * sin(13 * cerewet * t + fase) * omel + 0.9 * layu;
      // Turns each blade towards the zombie by 0.35 rad at most. The sine picks the shorter way
      // round and needs no wrapping of angles; a blade that faces the zombie already stays as it
      // is.
      const hadap = arah + 0.35 * sin(keZombi - arah) * omel;
      // A little into the soil, which lies at 0.575.
      const yKaki = y + 0.55;
      bilah.taruh(
        nomor,
        x + 0.19 * sin(arah),
        yKaki,
        z + 0.19 * cos(arah),
        kibas,
        hadap,
        0,
        LEBAR_BILAH,
        takNol(panjang * tumbuh),
        1.35,
      );
    }
  }

  function taruhBalon(i: number, { t, akhir }: KeadaanAktorKebun) {
    const giliran = 0.5 / cerewet;
    // Odd pots speak a little after even ones and the back pair 0.17 s after the front. At cerewet
    // 1 a cycle lasts 1 s: pot 0 shows its balloon from 0.65 to 1.25 s and again from 1.65 s.
    const waktu = t - 0.65 - 0.25 * giliran * (i % 2) - 0.17 * Math.floor(i / 2);
    const fase = (waktu / (2 * giliran)) % 1;
    // Before its first turn waktu is negative, and so is the remainder in fase, hence the separate
    // test for waktu > 0.
    balon[i].visible = i < lahirPot.length && waktu > 0 && t < akhir - 0.8 && fase < 0.6;
    const besar = muncul(fase, 0, 0.18) * (1 - kemajuan(fase, 0.45, 0.6)) * (i < 2 ? 1 : 0.85);
    balon[i].position.set(0.82 * xPot(i), 2.55 + 0.08 * sin(7 * t + i), TEMPAT_POT[i].z);
    balon[i].scale.set(1.05 * besar, 0.84 * besar, 1);
  }

  function rentet(t: number) {
    rentetBerikut = t + antara(0.75, 1.4) / cerewet;
    for (let i = 0; i < 2; i++, busurTerbang++) {
      const busur = semuaBusur[busurTerbang % semuaBusur.length];
      busur.lahir = t + 0.06 * i;
      // The count goes up by two a volley, so with four pots the front and the back pair take
      // turns, and with two both speak each time.
      busur.dari = busurTerbang % lahirPot.length;
      const z = pusat.z + TEMPAT_POT[busur.dari].z + 0.5;
      sembur.hembus(pusat.x + 0.8 * xPot(busur.dari), 1.3, z, 3, 1, kebunTerang, 5, 0.6);
    }
  }

  function terbangkanBusur(t: number) {
    for (const { mesh, lahir, dari } of semuaBusur) {
      const bagian = (t - lahir) / LAMA_BUSUR;
      mesh.visible = bagian >= 0 && bagian < 1;
      if (!mesh.visible) continue;
      // The arc is over the zombie's line at 0.8 of its flight and flies on straight to Z_BUSUR.
      // One from z -4.1 passes the zombie at 4.1 / 6.7, about 0.6 of the way.
      const x = 0.85 * xPot(dari) * (1 - kemajuan(bagian, 0, 0.8));
      const z = campur(TEMPAT_POT[dari].z + 0.4, Z_BUSUR, bagian);
      mesh.position.set(x, 1.15 + 0.2 * sin(3 * bagian), z);
      // Aimed at the end point at first, then turned back to face straight along the road.
      mesh.rotation.y = Math.atan2(-x, Z_BUSUR - z) * (1 - bagian);
      mesh.scale.setScalar(0.6 + 1.1 * bagian);
      mesh.material.opacity = 0.85 * kemajuanKurva(bagian, 0, 0.15, keluar) * (1 - bagian ** 2);
    }
  }

  return buatAktorKebun(alat, 'mertua', grup, {
    ekor: 1,
    mulai() {
      // Setting the length to 0 empties the list, which tambahDuaPot needs to begin again at place
      // 0.
      lahirPot.length = busurTerbang = kilau.a = 0;
      cerewet = 1;
      rentetBerikut = 0.6;
      // With Infinity as its birth an arc's share of flight is -Infinity, so it stays hidden until
      // a volley takes it.
      for (const busur of semuaBusur) busur.lahir = Infinity;
      tambahDuaPot(0);
    },
    gabung(_, j) {
      cerewet = Math.min(1.8, 1 + 0.2 * j.g);
      if (lahirPot.length < TEMPAT_POT.length) tambahDuaPot(j.t);
    },
    update(dt, j) {
      const { t, akhir } = j;
      taruhDiJalur(grup, S);
      for (let i = 0; i < lahirPot.length; i++) taruhPot(i, t, halus(menjelang(j, 0.8, 0.05)));
      pot.selesai(lahirPot.length);
      bilah.selesai(lahirPot.length * BILAH_SEPOT);
      for (let i = 0; i < balon.length; i++) taruhBalon(i, j);
      if (t >= rentetBerikut && t < akhir - 0.9) rentet(t);
      terbangkanBusur(t);
      for (let i = t < akhir - 0.8 ? alat.laju(kilau, 6, dt) : 0; i > 0; i--) {
        sembur.kilau(pusat.x + kurangLebih(0.6), 1.2, pusat.z - 0.2, 1, kebunTerang, 1.2, 0.1);
      }
    },
    buang() {
      pot.buang();
      bilah.buang();
      for (const { mesh } of semuaBusur) mesh.material.dispose();
    },
  });
}
