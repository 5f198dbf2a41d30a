/*
 * Shows the breach: a wall with a gap, water shooting through it, spray, tumbling logs and a
 * rising river. All of it is built once and kept hidden; mulai puts it back to its first moment
 * and shows it, and update then moves it frame by frame. The river's level links the parts, since
 * the logs fall until they meet it and then ride on it.
 */
import { DoubleSide, Group, Mesh, type Object3D, type Texture, Vector3 } from 'three';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import type { PresetGambar } from '../../../runtime/tiga-d/penggambar';
import { acakAntara } from '../../../shared/acak';
import { pasangGrup, satukan } from '../../bersama/dunia/alat';
import { buatAcakBendungan, GRAVITASI } from '../tetapan';
import { buatPermukaan, sisiCermin } from './air';
import { type BahanKayu, buatLembarAir, salinPeta } from './bahan';
import { bangunTembok, pasangKayu } from './tembok';
import { buatAwanTitik, UMUR_TITIK } from './titik';

const CELAH = 4.2;
/**
 * From -0.4 to 0.12 at 0.12 m/s the river takes about 4.3 s to rise.
 */
const HILIR = { awal: -0.4, akhir: 0.12, laju: 0.12 };
const TINGGI_SEMBUR = 7.4;

function buatSembur(normalMap: Texture) {
  const geometri = buatLembarAir([9, 20, 40], '#2F5F72', (titik, d) => {
    // Read before `x` is widened, so the edge stays at 1 all the way down. With `d` from 0 to 1
    // the sheet falls from 7.4 to about -0.1, runs from z 1 to 10, and spreads from 4.5 to about
    // 6.1 on each side.
    const tepi = Math.abs(titik.x) / 4.5;
    const x = titik.x * (1 + 0.35 * d);
    titik.x = x;
    titik.y = TINGGI_SEMBUR - 7.1 * d * d - 0.4 * d + 0.08 * Math.sin(2.3 * x + 9 * d);
    titik.z = 1 + 9 * d + 0.25 * d * Math.sin(1.7 * x);
    return Math.max((1 - d) ** 6, d ** 5, 0.8 * tepi ** 4, (0.18 * (Math.sin(9 * x + 21 * d) + 1)) / 2);
  });
  const setelan = {
    emissive: '#1C4E68',
    vertexColors: true,
    roughness: 0.12,
    metalness: 0.05,
    normalMap,
    transparent: true,
  };
  // Three.js would draw a transparent, double-sided sheet twice, back and then front;
  // forceSinglePass keeps it to one draw.
  const bahan = bahanStandar('#fff', { ...setelan, side: DoubleSide, forceSinglePass: true });
  bahan.normalScale.set(1.2, 2.4);
  return new Mesh(geometri, bahan);
}

/** The lost round: the torn wall, the gush through it, flying logs and the flooded valley. */
export function buatJebol(induk: Object3D, q: PresetGambar, kayu: BahanKayu, normal: Texture) {
  const grup = pasangGrup(induk);
  grup.visible = false;
  const arus = salinPeta(normal, 9, 1.4);
  const sembur = buatSembur(arus);
  const hilir = buatPermukaan({ ukuran: [140, 60], warna: '#2A5A6F', cermin: sisiCermin(q, 512), normal });
  // `set` returns the position itself, so writing `sungai.y` moves the river, and index.ts reads
  // its level from the same vector.
  const sungai = hilir.mesh.position.set(0, HILIR.awal, 33);
  const percik = buatAwanTitik(grup, Math.round(9000 * q.partikel), '#EAF6FF', 0.2, 0.6);
  const { ac, reset } = buatAcakBendungan(41);
  const terbang = Array.from({ length: 9 }, () => {
    const benda = new Group();
    pasangKayu(benda, kayu, { panjang: ac(3, 6), jari: 0.4 });
    // With the turn about y outermost, a log can settle on its side through x and z and keep its
    // heading.
    benda.rotation.order = 'YXZ';
    return { benda: satukan(benda), laju: new Vector3(), putar: new Vector3(), terapung: false };
  });
  grup.add(bangunTembok(kayu, CELAH), sembur, hilir.mesh, ...terbang.map(({ benda }) => benda));
  let t = 0;

  function mulai() {
    t = 0;
    grup.visible = true;
    sungai.y = HILIR.awal;
    // A step of one whole lifetime clears the drops left from an earlier breach.
    percik.step(UMUR_TITIK);
    reset(41);
    for (const satu of terbang) {
      satu.benda.position.set(ac(-3.5, 3.5), ac(2, 8), 2);
      satu.benda.rotation.set(0, 0, 0);
      satu.laju.set(ac(-5, 5), ac(6, 13), ac(6, 12));
      satu.putar.set(ac(-3, 3), ac(-3, 3), ac(-3, 3));
      satu.terapung = false;
    }
  }

  function gerakkanKayu(satu: (typeof terbang)[number], dt: number, jam: number) {
    const { position: letak, rotation: arah } = satu.benda;
    const { laju, putar } = satu;
    // Once afloat, a log stays afloat until mulai clears the flag.
    satu.terapung ||= letak.y <= sungai.y + 0.2;
    if (satu.terapung) {
      // A log floats on its side, however it came down.
      const k = Math.min(1, 5 * dt);
      // Each angle goes to a near resting place, x to a multiple of PI and z to an odd half of it:
      // from 4 they go to 3.14 and 4.71. The cap on `k` keeps a long frame from overshooting.
      arah.x += (Math.round(arah.x / Math.PI) * Math.PI - arah.x) * k;
      arah.z += ((Math.floor(arah.z / Math.PI) + 0.5) * Math.PI - arah.z) * k;
      letak.y = sungai.y + 0.15 + 0.05 * Math.sin(2 * jam + letak.x);
      letak.z += 0.6 * dt;
      return;
    }
    laju.y -= GRAVITASI * dt;
    letak.addScaledVector(laju, dt);
    arah.set(arah.x + putar.x * dt, arah.y + putar.y * dt, arah.z + putar.z * dt);
  }

  function update(dt: number, jam: number, air: number) {
    t += dt;
    // The gush sinks with the reservoir that feeds it.
    const tinggi = Math.min(1, Math.max(3, air) / TINGGI_SEMBUR);
    // A level of 5 gives 0.68 of the full height; below 3 it stays at 0.41.
    sembur.scale.y = tinggi;
    arus.offset.y = (2.2 * t) % 1;
    // Holds 0.86 for 6 s, then thins to 0.35 by about 12.4 s.
    sembur.material.opacity = Math.max(0.35, 0.86 - 0.08 * Math.max(0, t - 6));
    sungai.y = Math.min(HILIR.akhir, sungai.y + HILIR.laju * dt);
    hilir.alirkan(1.6 * jam, 0, 0.08 * jam);
    percik.step(dt);
    for (let i = Math.round(2500 * q.partikel * dt); i > 0; i--) {
      percik.lepas(
        acakAntara(-4, 4),
        acakAntara(1, TINGGI_SEMBUR) * tinggi,
        1.5,
        acakAntara(-0.6, 0.6),
        acakAntara(0.5, 2.2),
        acakAntara(7, 12),
        UMUR_TITIK,
      );
    }
    // Comes after the river has risen, so floating logs ride on this frame's level.
    for (const satu of terbang) gerakkanKayu(satu, dt, jam);
  }

  return { grup, sungai, mulai, update };
}
