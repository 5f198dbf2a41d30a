// The scenes of the two top tiers: the animals and the bono.
import { MathUtils, type Object3D, Vector3 } from 'three';
import { profilOmbakBono } from '../../profil-bono';
import { LEBAR_SUNGAI_PACU } from '../../tetapan';
import { buatOmbakBonoPacu } from './ombak-bono';
import { type Lakon, naikkan, type Panggung, tundukkan } from './panggung';
import { sebar } from './percikan';
import type { buatGajahPacu, buatNagaPacu } from './satwa';
import { buatGajahSederhanaPacu, buatNagaSederhanaPacu, gerakkanNagaSederhanaPacu } from './satwa-sederhana';

const { PI, sin, abs, min, max, random: r } = Math;
const { smoothstep, clamp } = MathUtils;
/**
 * Scratch vectors that both elephant scenes rewrite in each frame; a value in them must not be
 * relied on later.
 */
const dari = new Vector3();
const ke = new Vector3();

/** From almost nothing to 1: a scale of 0 has no inverse. */
const muncul = (t: number, lama: number) => clamp(t / lama, 0.01, 1);

function bunyiGajah(P: Panggung) {
  P.bunyi('gajah', { tunda: 0.5 });
  P.bunyi('ciprat', { tunda: 1 });
}

/**
 * An elephant beside the stern that sprays the boat. `mulai` resets the model and queues the
 * sounds, `langkah` then places everything from the boat's present position, so the animal keeps
 * up with it. z falls towards the bow.
 */
export function lakonGajah(P: Panggung, gajah: ReturnType<typeof buatGajahPacu>): Lakon {
  const { obj } = gajah;
  const K = P.kawan;
  obj.rotation.y = -1.05;
  return {
    benda: [obj],
    mulai() {
      gajah.ulang();
      bunyiGajah(P);
    },
    langkah({ t, anchor }, a) {
      // No further out, or an upright picture would cut it off.
      const { x, y, z } = obj.position.set(K.x - 3.9, -0.75 + 0.04 * sin(2.4 * t), K.buritan - 5);
      // Grows from 0.4 to full size in 0.35 s; halfway, at 0.175 s, the scale is 0.7.
      obj.scale.setScalar(0.4 + 0.6 * min(1, t / 0.35));
      if (t < 0.05) P.ciprat(x, max(0, y), z, 2);
      gajah.update(P.dt, t);
      anchor.set(x, 5.4, z);
      if (t < 1 || a >= 0.9) return;
      ke.set(K.x - 0.2 + sebar(0.8), 1.5, K.buritan - 2.5 - 3 * r());
      // The number of drops follows the frame time: at 1/60 s and `partikel` 1, 3.67 rounds to 4,
      // and with the extra one 5 leave the trunk. The extra one keeps the jet from breaking off in
      // short frames.
      P.semburan.pancar(gajah.ujung(dari), ke, Math.round(P.dt * 220 * P.partikel) + 1, 0.55, 0.6);
      if (P.sesekali(12)) P.ciprat(K.x, 0, K.buritan - 3, 1.1);
      naikkan(K, 'angkat', 0.1);
      naikkan(K, 'roll', 0.03 * sin(7 * t));
    },
  };
}

/**
 * The same scene with a simpler model and no jet: splashes strung along an arc stand for the
 * water.
 */
export function lakonGajahSederhana(P: Panggung): Lakon {
  const gajah = buatGajahSederhanaPacu();
  const { kepala, ujung }: Record<string, Object3D> = gajah.userData;
  const K = P.kawan;
  gajah.rotation.y = -1.15;
  return {
    benda: [gajah],
    mulai: () => bunyiGajah(P),
    langkah({ t, anchor }, a) {
      gajah.position.set(K.x - 5.6, -0.7 + 0.05 * sin(3 * t), K.buritan - 5);
      gajah.scale.setScalar(1.3 * muncul(t, 0.4));
      kepala.rotation.x = -0.25 + 0.06 * sin(5 * t);
      anchor.copy(gajah.position).setY(5.6);
      if (t < 0.5 || a >= 0.88) return;
      // Also renews the matrices of the parents, so the tip is where this frame has just put it.
      ujung.getWorldPosition(dari);
      for (let i = 0; i < 3; i++) {
        const u = r();
        // Picks a random place between boat (u = 0) and trunk (u = 1); the sine below lifts it by
        // up to 2.2 in the middle.
        ke.set(K.x - 0.4, 1.2, K.buritan - 1).lerp(dari, u);
        P.ciprat(ke.x, ke.y + 2.2 * sin(PI * u), ke.z, 0.7);
      }
      naikkan(K, 'angkat', 0.12);
      tundukkan(K, -0.03);
    },
  };
}

export function lakonBuaya(
  P: Panggung,
  { wadah, panjangX } = { wadah: buatGajahSederhanaPacu(), panjangX: false },
): Lakon {
  const K = P.kawan;
  return {
    benda: [wadah],
    mulai() {
      P.bunyi('cicit', { tunda: 0.2 });
      P.bunyi('benturan', { T: 2, tunda: 0.25 });
    },
    langkah({ t, anchor }) {
      const gigit = sin(8 * t);
      wadah.position.set(K.x + 0.6, 0.05 + 0.15 * abs(gigit), K.buritan + 2.6 + 0.25 * gigit);
      // A model built along x is turned a quarter so that it lies along the boat.
      wadah.rotation.set(0.12 * gigit, panjangX ? -PI / 2 : 0, 0.08 * sin(5 * t));
      wadah.scale.setScalar(muncul(t, 0.3));
      // `abs` makes both halves of the swing pull down, so the boat dips twice in each period of
      // 0.79 s.
      tundukkan(K, -0.06 * abs(gigit));
      naikkan(K, 'yaw', 0.05 * sin(6 * t));
      P.guncang(0.18);
      if (P.sesekali(10)) P.ciprat(K.x, 0, K.buritan + 1.5, 1.2);
      anchor.set(K.x + 0.6, 2.8, K.buritan + 2.6);
    },
  };
}

/**
 * A wave that comes from behind and lifts the boat. One state object, `st`, is kept for the whole
 * scene: `langkah` fills it from the profile at `t` and from the boats, and must do so before
 * `bentuk` builds the shape from it.
 */
export function lakonBono(P: Panggung): Lakon {
  const ombak = buatOmbakBonoPacu(P);
  const { st } = ombak;
  const K = P.kawan;
  st.xKiri = -(LEBAR_SUNGAI_PACU + 1);
  // Seen from behind, a longer slope would be a hill that fills the picture.
  st.belakang = 0.4;
  return {
    benda: [ombak.grup, ombak.partikel],
    mulai() {
      // What the last wave left in the air.
      st.H = 0;
      ombak.langkah(10);
      P.bunyi('ombak', { besar: true });
      P.bunyi('sorak', { tunda: 1.2 });
    },
    langkah({ t, anchor }) {
      const { H, gulung, busa, jarak, tangkap: c } = profilOmbakBono(t);
      st.H = H;
      st.gulung = gulung;
      st.busa = busa;
      st.t = P.T;
      st.x = K.x - 2.5;
      st.z = K.buritan + jarak;
      // The crest ends 1.2 past the middle between the boats: with them at -3 and 3 it stops at
      // 1.2, short of the rival.
      st.xKanan = (K.x + P.lawan.x) / 2 + 1.2;
      ombak.bentuk(st);
      ombak.langkah(P.dt);
      naikkan(K, 'angkat', 0.75 * c);
      tundukkan(K, -0.05 * c);
      naikkan(K, 'roll', 0.025 * c * sin(4 * P.T));
      P.guncang(0.18 * c + 0.25 * busa);
      if (c > 0.3 && P.sesekali(25)) P.ciprat(K.x + sebar(1.6), 0, K.buritan - 4 * r(), 1.4);
      anchor.set(st.x, H + 2.4, st.z);
    },
  };
}

function bunyiNaga(P: Panggung, raung: number) {
  P.bunyi('raung', { tunda: raung });
  P.bunyi('ombak', { besar: true, tunda: 0.6 });
  P.bunyi('momen', { tunda: 0.4 });
}

/**
 * Dips, rolls and shakes in proportion to `dekat`, which both dragons pass as 0 for far away up to
 * 1 at the bow.
 */
function hadang(P: Panggung, dekat: number, tunduk: number) {
  tundukkan(P.kawan, -tunduk * dekat);
  naikkan(P.kawan, 'roll', 0.06 * dekat * sin(5 * P.T));
  P.guncang(0.3 * dekat);
}

export function lakonNaga(P: Panggung, naga: ReturnType<typeof buatNagaPacu>): Lakon {
  const K = P.kawan;
  let beriak = false;
  naga.obj.rotation.y = 0.18;
  return {
    benda: [naga.obj],
    mulai() {
      beriak = false;
      naga.ulang();
      bunyiNaga(P, 1.6);
    },
    langkah({ t, anchor }, a) {
      const naik = smoothstep(t, 0, 0.8);
      const turun = smoothstep(a, 0.84, 1);
      // The height climbs from -7 to -0.8 in the first 0.8 s and sinks to -9.8 while `a` goes from
      // 0.84 to 1.
      const { x, z } = naga.obj.position.set(K.x + 0.6, -7 + 6.2 * naik - 9 * turun, K.haluan - 17 + 4 * a);
      naga.update(P.dt, t);
      // `anchor` is handed over to be filled; its lift for the label comes last, after `h` has
      // been used.
      const h = naga.kepala(anchor);
      if (P.sesekali(naik < 1 || turun > 0 ? 70 : 25)) P.ciprat(x + sebar(9), 0, z + sebar(9), 1.6);
      if (h.y < 1.2 && P.sesekali(20)) P.ciprat(h.x, 0, h.z, 1.4);
      // True in one frame only, when `t` passes 0.3, as the next line then sets the flag.
      if (!beriak && t > 0.3) P.riak(x, z, 14, 1.4);
      beriak = t > 0.3;
      // A head 11 from the bow gives 0.5, one 22 or more away gives 0; diving fades the rest out.
      hadang(P, max(0, 1 - abs(h.z - K.haluan) / 22) * (1 - turun), 0.06);
      anchor.y += 2.2;
    },
  };
}

export function lakonNagaSederhana(P: Panggung): Lakon {
  const naga = buatNagaSederhanaPacu();
  const K = P.kawan;
  let lama = 1;

  // The dragon's path at the moment `s`. It comes from 38 ahead of the bow to 4 ahead; the two
  // `max` terms hold it 2.4 lower at the start and 4 lower at the end, so that it rises out of the
  // water and goes under again.
  function jalur(s: number, keluar: Vector3) {
    const f = clamp(s / lama, 0, 1);
    return keluar.set(
      K.x + 3.2 * sin(2.4 * s),
      1.8 + 1.4 * sin(3.1 * s) - 30 * max(0, 0.08 - f) - 40 * max(0, f - 0.9),
      K.haluan - 38 + 34 * f,
    );
  }

  return {
    benda: [naga.g],
    mulai: () => bunyiNaga(P, 0.25),
    langkah({ t, umur, anchor }) {
      // `jalur` divides by `lama`, so this must be set before the dragon is moved along the path.
      lama = umur;
      const h = gerakkanNagaSederhanaPacu(naga, jalur, t);
      if (P.sesekali(40)) P.ciprat(h.x + sebar(1), 0, h.z + 6 * r(), 1.2);
      hadang(P, max(0, 1 - abs(h.z - K.haluan) / 18), 0.07);
      anchor.copy(h).y += 2.2;
    },
  };
}
