/*
 * Moves a cart with its bowls and mini zombies through three stretches of time: in from the side,
 * alongside the zombie, and off again. A frame starts with kemudikan, because the dust and steam
 * read the position it leaves on gerobak. Bowls and pushers are children of gerobak, so their
 * coordinates are cart-local and they follow its turns, sway and scale. sisi, picked in mulai,
 * fixes which side the run uses.
 */
import { Group, Vector3 } from 'three';
import { buatKerumunMini, pasangMesh, pasangPoros, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { sekali } from '../../bantu';
import { buangSemua, buatKemudi, bukit, keluar, loncat, masuk, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR, pasangModel, pasangSalinan, type TabelTitik } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, min, floor } = Math;
const { debu, laparTerang, uap } = WARNA_PARTIKEL_ZOMBI;
const MANGKUK_MAKS = 6;
/**
 * Pairs of x and z in cart space. The order counts, because taruhPendorong takes entries from the
 * front: with g = 0 just the inner pair pushes.
 */
const PENDORONG: TabelTitik = [
  [-0.22, 1.5],
  [0.22, 1.5],
  [-0.58, 1.15],
  [0.58, 1.15],
];

/** Mini zombies wheel a meatball cart up beside the zombie. */
export const buatBakso: PembuatAdegan = (_ctx, { sembur, laju }) => {
  const obj = new Group();
  const gerobak = pasangPoros(obj);
  pasangModel(gerobak, model.gerobak());
  pasangMesh(gerobak, model.etalase(), BAHAN_LAPAR.etalase()).renderOrder = 2;
  const roda = pasangMesh(gerobak, model.rodaGerobak(), BAHAN_LAPAR.cat(), 0, 0.27, 0.15);
  const mangkuk = pasangSalinan(gerobak, model.mangkukKecil(), MANGKUK_MAKS);
  const pendorong = buatKerumunMini(gerobak, PENDORONG.length);
  const kemudi = buatKemudi(gerobak);
  const panci = new Vector3();
  let sisi = 1;

  function kemudikan({ t, lama, x, z, sz, ada }: KeadaanAktorLapar) {
    // A bigger zombie needs more room: at sz = 1 the cart keeps 0.9 to the side, at sz = 2 it
    // keeps 1.2.
    const xIring = x + sisi * (0.9 + 0.3 * (sz - 1));
    const zIring = z + 0.95 + 0.4 * (sz - 1);
    // The curve ends at xIring, zIring, where the straight stretch takes over, so the cart does
    // not jump at 0.8 s.
    if (t < 0.8) kemudi.belok(x + 4.5 * sisi, z + 3, x + 0.6 * sisi, z + 3.6, xIring, zIring, keluar(t, 0, 0.8));
    else if (t < lama - 0.6) kemudi.lurus(xIring, zIring - 0.18 * bukit(t, 0.8, 1.15));
    else kemudi.belok(xIring, zIring, xIring, zIring - 0.9, x + 3 * sisi, z + 0.4, masuk(t, lama - 0.6, lama));
    roda.rotation.x = kemudi.putarRoda(0.27);
    gerobak.position.y = 0.015 * loncat(13 * t);
    gerobak.rotation.z = 0.015 * sin(11 * t);
    gerobak.scale.setScalar(takNol(0.9 * sz * ada));
  }

  function taruhMangkuk({ t, g }: KeadaanAktorLapar) {
    const banyak = min(MANGKUK_MAKS, 3 + g);
    const lambung = bukit(t, 0.82, 1.25);
    for (let i = 0; i < banyak; i++) {
      // Later bowls are tossed higher: bowl 0 gets 0.3 of lambung and bowl 5 gets 0.55. After 1.2
      // s a small hop, shifted by i, takes over.
      const y = 1.42 + lambung * (0.3 + 0.05 * i) + (t > 1.2 ? 0.05 * loncat(6.3 * t + 1.3 * i) : 0);
      // Fills rows of three: bowl 4 lands in column 0 (x = 0) of the second row, at z = -0.22.
      mangkuk.taruh(i, ((i % 3) - 1) * 0.24, y, -0.5 + 0.28 * floor(i / 3), (i % 2 ? 0.5 : -0.5) * lambung, i);
    }
    mangkuk.selesai(banyak);
  }

  function taruhPendorong({ t, g }: KeadaanAktorLapar) {
    const banyak = min(PENDORONG.length, 2 + g);
    for (let i = 0; i < banyak; i++) {
      pendorong.taruh(i, PENDORONG[i][0], 0.07 * loncat(9 * t + 1.7 * i), PENDORONG[i][1], 0, 0.7, -0.3);
    }
    pendorong.selesai(banyak);
  }

  function semburkan(keadaan: KeadaanAktorLapar, dt: number) {
    const { x, z } = gerobak.position;
    if (sekali(keadaan, 1, keadaan.t >= 0.82)) {
      sembur.kilau(keadaan.x, 1, keadaan.z + 0.35, 8, laparTerang, 2.5);
      sembur.debu(x, 0.1, z - 0.7, 8, 0, debu, 0.7);
    }
    for (let i = laju(keadaan, 'uap', dt, 3); i > 0; i--) {
      // Steam is emitted in world space, so the point above the cart is converted first; this way
      // it follows the lean and the scale.
      gerobak.localToWorld(panci.set(0, 1.35, 0.4));
      sembur.uap(panci.x, panci.y, panci.z, 1, uap, 0.8, 0.9, 0.4);
    }
    for (let i = laju(keadaan, 'debu', dt, 4); i > 0; i--) sembur.debu(x, 0.1, z + 0.2, 1, 1);
    if (sekali(keadaan, 2, keadaan.tutup > 0)) sembur.debu(x, 0.1, z, 6, 0, debu, 0.6);
  }

  return {
    obj,
    ukuran: { pangkat: 0.5, laju: 5 },
    mulai({ x, z }) {
      // With the zombie beyond x = 1.2 the cart takes the side of lower x, otherwise the other
      // one. The start point below equals the first point of the curve in kemudikan.
      sisi = x > 1.2 ? -1 : 1;
      kemudi.mulai(x + 4.5 * sisi, z + 3);
    },
    gerak(keadaan, dt) {
      kemudikan(keadaan);
      taruhMangkuk(keadaan);
      taruhPendorong(keadaan);
      semburkan(keadaan, dt);
    },
    buang: buangSemua(mangkuk, pendorong),
  };
};
