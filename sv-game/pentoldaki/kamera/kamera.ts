import { dekati } from '../../runtime/kanvas/easing';
import { jepit } from '../../shared/bersih/saring';
import { AKHIR_PENTOLDAKI, type KeadaanPentoldaki } from '../inti';
import type { LerengPentoldaki } from '../lereng';
import { hitungTataPentoldaki, KAMERA_PENTOLDAKI as KAMERA } from '../rupa';
import type { KameraPentoldaki } from './tipe';

/** Metres by which the camera's point lies behind what it frames. */
const MUNDUR = 0.5;
/** In the race it is never further than this from its aim; from `JARAK_POTONG` on it cuts. */
const JARAK_IKUT = 1.2;
const JARAK_POTONG = 30;
/** An end comes into view when the cart is this near to it and its HP is down to this share. */
const GENTING = { jarak: 4, hp: 0.3 };
/** From here both the cart at its end and the pond are in view. */
const TEPI_KOLAM = -2.4;
/** Metres to either side that a figure covers, with arms, tail and lean. */
const JANGKAU_TOKOH = 1.1;
/** In landscape the gate's roof fits only from this far. */
const ZOOM_GERBANG_DATAR = 0.75;

/** Follows the cart with a lead, frames the end that is about to fall, and turns metres into pixels. */
export function buatKameraPentoldaki(lereng: Pick<LerengPentoldaki, 'P' | 'tinggiTanah'>): KameraPentoldaki {
  const bidikan = { x: 0, z: 1 };
  const bidikanSinema = { x: 0, z: 1 };
  // Every painted point needs the ground under the camera, so it is worked out once for each place.
  const pijakan = { x: 0, tinggi: 0 };

  const skala = () => kam.K * kam.z;
  const keX = (x: number) => kam.CX + (x - kam.x) * skala() + kam.gx;

  function keY(tinggi: number) {
    if (pijakan.x !== kam.x) {
      pijakan.x = kam.x;
      pijakan.tinggi = lereng.tinggiTanah(kam.x);
    }
    return kam.CY - (tinggi - pijakan.tinggi) * skala() + kam.gy;
  }

  function ukur(W: number, H: number, atas = kam.atas) {
    const tata = hitungTataPentoldaki(W, H, atas);
    const tegak = H >= W;
    const K = (tegak ? W / KAMERA.tegakK : H / KAMERA.datarK) * tata.sAtas;
    const CX = W * (tegak ? KAMERA.tegakX : KAMERA.datarX);
    Object.assign(kam, { W, H, tata, tegak, atas: tata.atas, K, CX0: CX, CX, CY: tata.tanah });
  }

  function dekat(zoom: number = KAMERA.dekat, detik = 2.4, x: number | null = null) {
    kam.zTo = Math.max(kam.zTo, Math.min(KAMERA.dekat, zoom));
    kam.dekatSampai = Math.max(kam.dekatSampai, kam.tv + detik);
    kam.dekatX = x;
  }

  /** A close-up that is still running goes too: it would hold the cinematic's zoom. */
  function lepasSinema() {
    if (kam.sin) kam.dekatSampai = 0;
    kam.sin = null;
  }

  function sinema(x: number | null = null, zoom = 1.4, potong = false) {
    if (x === null) return lepasSinema();
    if (potong || !kam.sin) kam.x = x - MUNDUR;
    bidikanSinema.x = x;
    bidikanSinema.z = jepit(zoom, 0.7, 2.2);
    kam.sin = bidikanSinema;
  }

  function ikutSinema(dt: number, { x, z }: typeof bidikanSinema) {
    kam.x = dekati(kam.x, x - MUNDUR, 6, dt);
    kam.zTo = z;
    kam.z = dekati(kam.z, z, 4, dt);
    kam.CX = dekati(kam.CX, kam.W / 2, 6, dt);
    kam.v = 0;
  }

  function bidik(x: number, zoomTegak = 1, zoomDatar = 1) {
    bidikan.x = x;
    bidikan.z = kam.tegak ? zoomTegak : zoomDatar;
  }

  function bidikUjung(S: KeadaanPentoldaki) {
    if (S.fase === 'akhir' || S.fase === 'hasil') {
      if (S.hasil?.pemenang === 'maju') bidik(lereng.P - 0.8, 1.08, ZOOM_GERBANG_DATAR);
      else {
        // The cart still stands beside the pond while the end is counted.
        const menunggu = S.fase === 'akhir' && S.akhirT < AKHIR_PENTOLDAKI.brak;
        bidik(menunggu ? TEPI_KOLAM : KAMERA.akhirKolam, 0.72, 0.85);
        // The slow motion would hold a close-up all that time.
        kam.dekatSampai = 0;
      }
    }
    if (S.fase !== 'main') return;
    if (S.pos < GENTING.jarak && S.hpGerobak <= GENTING.hp * S.hpGerobakMax) {
      bidik(Math.min(bidikan.x, TEPI_KOLAM), 0.85, 0.95);
    } else if (S.pos > lereng.P - GENTING.jarak && S.hpGerbang <= GENTING.hp * S.hpGerbangMax) {
      bidik(Math.max(bidikan.x, lereng.P - 1.2));
    }
  }

  function bidikDekat(berlomba: boolean) {
    if (kam.tv >= kam.dekatSampai) {
      kam.zTo = bidikan.z;
      kam.dekatX = null;
    } else if (berlomba && kam.dekatX !== null) bidikan.x = kam.dekatX - MUNDUR;
  }

  /** A close-up moves the cart towards the middle, so that the cats stay in view. */
  function perbaruiZoom(dt: number) {
    kam.z = dekati(kam.z, kam.zTo, 3.2, dt);
    const rapat = jepit((kam.z - 1) / (KAMERA.dekat - 1), 0, 1);
    const tengah = Math.min(kam.CX0, KAMERA.dekatTemu * kam.W - MUNDUR * skala());
    kam.CX = kam.CX0 + (tengah - kam.CX0) * rapat;
  }

  function ikutGerobak(dt: number, S: KeadaanPentoldaki) {
    lepasSinema();
    const berlomba = S.fase === 'main';
    kam.v = dekati(kam.v, berlomba ? S.vMaju : 0, 5, dt);
    const laju = KAMERA.ikut + 0.8 * Math.abs(kam.v);
    bidik(S.pos - MUNDUR + (berlomba ? kam.v / laju : 0));
    bidikUjung(S);
    bidikDekat(berlomba);

    if (Math.abs(bidikan.x - kam.x) > JARAK_POTONG) kam.x = bidikan.x;
    else kam.x = dekati(kam.x, bidikan.x, S.fase === 'akhir' ? 6 : laju, dt);
    if (berlomba) kam.x = jepit(kam.x, bidikan.x - JARAK_IKUT, bidikan.x + JARAK_IKUT);
    perbaruiZoom(dt);
  }

  function perbaruiGetar(dt: number) {
    kam.getar *= Math.exp(-5 * dt);
    const ayun = kam.getar * kam.K * 0.12;
    const terasa = ayun > 0.3;
    kam.gx = terasa ? ayun * Math.sin(53 * kam.tv) : 0;
    kam.gy = terasa ? 0.7 * ayun * Math.cos(41 * kam.tv) : 0;
  }

  // biome-ignore format: a line for each group
  const kam: KameraPentoldaki = {
    W: 0, H: 0, tegak: true, tata: hitungTataPentoldaki(540, 960), atas: 0, K: 1, CX0: 0, CX: 0, CY: 0,
    x: 0, z: 1, zTo: 1, v: 0, dekatSampai: 0, dekatX: null, sin: null, getar: 0, gx: 0, gy: 0, tv: 0,
    ukur, keX, keY, skala, dekat, sinema,
    tampak: (x, meter) => x > -JANGKAU_TOKOH * meter && x < kam.W + JANGKAU_TOKOH * meter,
    kiri: () => kam.x - (kam.CX + 40) / skala() - 1,
    kanan: () => kam.x + (kam.W - kam.CX + 40) / skala() + 1,
    yPita: (bagian) => kam.H * (kam.atas + bagian * (1 - kam.atas)),
    guncang(kuat) {
      kam.getar = Math.max(kam.getar, kuat);
    },
    potong(x) {
      kam.x = x;
      kam.v = 0;
    },
    perbarui(dt, S) {
      kam.tv += dt;
      if (S.fase === 'sinema' && kam.sin) ikutSinema(dt, kam.sin);
      else ikutGerobak(dt, S);
      perbaruiGetar(dt);
    },
  };
  ukur(540, 960);
  return kam;
}
