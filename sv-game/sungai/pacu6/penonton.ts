/*
 * Fills a moving stretch of both banks with instances of one character baked to textures. Each
 * person gets fixed traits at the start, and the returned function then picks clip, phase and
 * place per frame. Nobody is added or removed: a person left behind the camera reappears at the
 * far end.
 */
import { MathUtils, Matrix4, type Scene, Vector3 } from 'three';
import { tinggiTepiSungai } from '../bersama/dunia/medan';
import { BAJU_PENONTON } from '../bersama/dunia/penonton';
import { LEBAR_SUNGAI_PACU } from '../pacu/tetapan';
import { buatKarakter } from './karakter/karakter';
import { buatKerumunanVat } from './karakter/kerumunan';
import { panggangVat } from './karakter/panggang';
import type { JenisKarakter, SetKarakter } from './karakter/set';

const r = Math.random;
/** Metres of bank that the crowd fills, and how far behind the camera's aim it begins. */
const JENDELA = 230;
const BELAKANG = 60;
/** Cycles a second. */
const TEMPO = { diam: 0.35, ngobrol: 0.35, lompat: 0.4, tari: 0.9 };
const BAJU = [...BAJU_PENONTON, 0x9e9e9e];
const CELANA = [0x1b1f2a, 0x2b2b2b, 0x3e3527, 0x22304a, 0x5a4636];

/**
 * At excitement 1, picks below 0.4 give `lompat` and those from there to 0.75 give `tari`; at 0.15
 * the same limits shrink to 0.06 and 0.1125.
 */
function pilihKlip(pilih: number, riuh: number): keyof typeof TEMPO {
  if (pilih < 0.75 * riuh) return pilih < 0.4 * riuh ? 'lompat' : 'tari';
  if (pilih < 0.55) return 'diam';
  return pilih < 0.9 ? 'ngobrol' : 'tari';
}

/** A crowd that keeps up with the camera. Returns what moves it, by the z that is looked at and the excitement. */
export function buatPenontonPacu6(
  scene: Scene,
  set: SetKarakter,
  jenis: JenisKarakter,
  kulit: string,
  partikel: number,
) {
  const length = Math.round(260 * Math.max(0.5, partikel));
  const contoh = buatKarakter(set, { jenis, ikat: '' });
  const kerumunan = buatKerumunanVat(panggangVat(contoh, Object.keys(TEMPO), { bingkai: 20 }), length, { kulit });
  kerumunan.mesh.castShadow = false;
  scene.add(kerumunan.mesh);
  const orang = Array.from({ length }, (_, i) => {
    kerumunan.dandani(i, BAJU[Math.floor(r() * BAJU.length)], CELANA[Math.floor(r() * CELANA.length)], '#111111');
    const sisi = r() < 0.5 ? -1 : 1;
    const x = sisi * (LEBAR_SUNGAI_PACU + 3.4 + 0.95 * Math.floor(r() * 3.2) + (r() - 0.5) * 0.4);
    // The baked vertices leave out the sample's scale, so `s` brings it back with some variation.
    return {
      sisi,
      x,
      z: 40 - r() * JENDELA,
      s: contoh.obj.scale.x * (0.9 + 0.16 * r()),
      pilih: r(),
      fase: r(),
      laju: 0.85 + 0.3 * r(),
    };
  });
  const [m, skala] = [new Matrix4(), new Vector3()];

  return (dt: number, zPandang: number, riuh: number) => {
    const awal = zPandang + BELAKANG;
    for (let i = 0; i < length; i++) {
      const o = orang[i];
      // Folds z into the 230 units from `awal` down: looking at -500, `awal` is -440 and a person
      // at 0 stands at -460.
      const z = awal - MathUtils.euclideanModulo(awal - o.z, JENDELA);
      const klip = pilihKlip(o.pilih, riuh);
      // The phase is summed up frame by frame, so a change of clip or tempo doesn't make it jump.
      o.fase += dt * o.laju * TEMPO[klip];
      m.makeRotationY((-o.sisi * Math.PI) / 2).scale(skala.setScalar(o.s));
      kerumunan.atur(i, m.setPosition(o.x, tinggiTepiSungai(o.x, z), z), klip, o.fase);
    }
    kerumunan.segarkan();
  };
}
