import {
  type BufferGeometry,
  Color,
  CylinderGeometry,
  Group,
  Mesh,
  MeshDepthMaterial,
  MeshLambertMaterial,
  PlaneGeometry,
} from 'three';
import { buatInstans3d, type ItemInstans, type OpsiInstans } from '../../../runtime/tiga-d/instans';
import { type Acak, buatAcak, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { fmtAngka } from '../../../shared/angka';
import type { Lintasan, TemaArena } from '../../tipe';
import { HURUF_PAPAN, taruh } from '../bantu';
import type { Bukit3d } from './jalan';
import { GEOMETRI } from './tumbuhan';

/** The scenery is cut into stretches of this many metres: what is out of sight is not drawn. */
const PANJANG_RUAS = 500;

interface Pohon extends ItemInstans {
  /** Chooses form and colour, 0 to 1. */
  v: number;
}

/** Where the pieces of a theme go, and what draws them. */
interface Penata {
  r: Acak;
  pohon: readonly Pohon[];
  batu: readonly ItemInstans[];
  tinggi: Bukit3d['userData']['tinggi'];
  /** Walks the whole track in steps of `tetap` to `tetap + acak` metres; `sebar` leaves out the finish. */
  jajar(tetap: number, acak: number, buat: (x: number) => ItemInstans): ItemInstans[];
  sebar(tetap: number, acak: number, buat: (x: number) => ItemInstans): ItemInstans[];
  /** In front of the road with the given chance, else behind it. */
  tepi(x: number, peluang: number, dekat: Jalur, jauh: Jalur): ItemInstans;
  /** On the verge of the road itself. */
  bahu(x: number): ItemInstans;
  pasang(bentuk: () => BufferGeometry, items: readonly ItemInstans[], opsi: OpsiSet): void;
}

/** A lane beside the road: its edge, how far it reaches from there, and how deep the pieces sink in. */
type Jalur = readonly [z: number, lebar: number, tenggelam: number];

interface OpsiSet extends OpsiInstans {
  /** Colour of all pieces, white unless given. */
  cat?: number;
  /** Facets instead of a smooth surface. */
  datar?: boolean;
}

const a = new Color();
const b = new Color();
const antara = (dari: number, ke: number, f: number) => a.set(dari).lerp(b.set(ke), f).getHex();

const warnai = <T extends ItemInstans>(items: readonly T[], warna: (item: T) => number) =>
  items.map((item) => ({ ...item, c: warna(item) }));

/** Facets in each item's own colour; small pieces cast no shadows. */
const BERWARNA = { datar: true, warna: true };
const KECIL = { ...BERWARNA, bayangan: false };

const WARNA_BUNGA = [0xff6b9a, 0xffd23f, 0xffffff, 0xb07cff, 0xff8a3d];

function hiasRumput({ r, pohon, batu, sebar, tepi, bahu, pasang }: Penata) {
  const semak = sebar(9, 20, (x) => ({
    ...tepi(x, 0.5, [6.3, 2.8, 0.35], [-8.3, -3, 0.15]),
    s: 0.5 + 0.6 * r(),
    ry: 6 * r(),
    c: antara(0x3f9a3f, 0x7ad05a, r()),
  }));
  const bunga = sebar(1.6, 4, (x) => ({
    ...tepi(x, 0.55, [6.1, 3.2, 0.4], [-7.9, -4.5, 0.1]),
    s: 0.7 + 0.6 * r(),
    rz: (r() - 0.5) * 0.4,
    c: WARNA_BUNGA[Math.floor(5 * r())],
  }));
  const rumput = sebar(0.9, 2.2, (x) => ({
    ...bahu(x),
    s: 0.6 + 0.7 * r(),
    rz: (r() - 0.5) * 0.7,
    ry: 6 * r(),
    c: antara(0x58b04a, 0x9ad66a, r()),
  }));

  const rindang = warnai(pohon, ({ v }) => antara(0x3a8a36, 0x6cc25a, (7 * v) % 1));
  const bulat = rindang.filter(({ v }) => v < 0.62);
  const tinggi = rindang.filter(({ v }) => v >= 0.62);
  const kayu = { cat: 0x6b4a2e };
  pasang(GEOMETRI.batangBulat, bulat, kayu);
  pasang(GEOMETRI.batangTinggi, tinggi, kayu);
  pasang(GEOMETRI.tajukBulat, bulat, BERWARNA);
  pasang(GEOMETRI.tajukTinggi, tinggi, BERWARNA);
  pasang(GEOMETRI.semak, semak, BERWARNA);
  pasang(GEOMETRI.tangkai, bunga, { cat: 0x3f8f3a, bayangan: false });
  pasang(GEOMETRI.bunga, bunga, { warna: true, bayangan: false });
  pasang(GEOMETRI.rumput, rumput, KECIL);
  pasang(GEOMETRI.batuPadang, batu, { cat: 0x8a8f99, datar: true });
}

function hiasSalju({ r, pohon, batu, sebar, tepi, pasang }: Penata) {
  const semak = sebar(9, 20, (x) => ({
    ...tepi(x, 0.5, [6.3, 2.8, 0.35], [-8.3, -3, 0.15]),
    s: 0.5 + 0.6 * r(),
    ry: 6 * r(),
    c: 0xeef3f8,
  }));
  const pinus = warnai(pohon, ({ v }) => antara(0x2a5a44, 0x3b7a58, v));
  pasang(GEOMETRI.batangBulat, pohon, { cat: 0x5a4030 });
  pasang(GEOMETRI.pinus, pinus, BERWARNA);
  pasang(GEOMETRI.topiSalju, pohon, { datar: true });
  pasang(GEOMETRI.semak, semak, BERWARNA);
  pasang(GEOMETRI.batuPadang, batu, { cat: 0xe9f0f8, datar: true });
}

function hiasGurun({ r, pohon, batu, sebar, tepi, bahu, pasang }: Penata) {
  const semak = sebar(8, 18, (x) => ({
    ...tepi(x, 0.5, [6.3, 2.8, 0.2], [-8.3, -4, 0]),
    s: 0.45 + 0.5 * r(),
    ry: 6 * r(),
    c: antara(0xb59a62, 0xd8c08a, r()),
  }));
  const rumput = sebar(1.4, 3, (x) => ({
    ...bahu(x),
    s: 0.5 + 0.6 * r(),
    rz: (r() - 0.5) * 0.7,
    ry: 6 * r(),
    c: antara(0xc9b36a, 0xe6d59a, r()),
  }));
  const kaktus = warnai(pohon, ({ v }) => antara(0x4f8a3a, 0x6fa84a, v));
  pasang(GEOMETRI.kaktus, kaktus, { warna: true });
  pasang(GEOMETRI.semakGurun, semak, BERWARNA);
  pasang(GEOMETRI.rumputKering, rumput, KECIL);
  pasang(GEOMETRI.batuGurun, batu, { cat: 0xb98a55, datar: true });
}

function hiasBulan({ r, pohon, batu, tinggi, jajar, pasang }: Penata) {
  const kawah = jajar(20, 40, (x) => {
    const z = -14 - 40 * r();
    // Flat on the slope, or one half would sink into it.
    const rx = Math.atan((tinggi(x, z - 1) - tinggi(x, z + 1)) / 2);
    const rz = Math.atan((tinggi(x + 1, z) - tinggi(x - 1, z)) / 2);
    return { x, y: tinggi(x, z) + 0.05, z, sx: 1.2 + 2.2 * r(), sy: 0.6, sz: 1.2 + 2.2 * r(), rx, rz };
  });
  const bongkah = warnai(pohon, ({ v }) => antara(0x6e7484, 0x8d93a3, v));
  pasang(GEOMETRI.bongkah, bongkah, BERWARNA);
  pasang(GEOMETRI.batuBulan, batu, { cat: 0x8b91a0, datar: true });
  pasang(GEOMETRI.kawah, kawah, { cat: 0x9aa0ae, datar: true, bayangan: false });
}

const HIASAN_TEMA: Record<TemaArena['kunci'], { hias(penata: Penata): void; pagar?: number }> = {
  rumput: { hias: hiasRumput, pagar: 0x8a5a33 },
  gurun: { hias: hiasGurun, pagar: 0x9a6b3a },
  salju: { hias: hiasSalju, pagar: 0x6b4a2e },
  bulan: { hias: hiasBulan },
};

// The renderer's one shadow material would look its shader up anew at each change between these two and a plain mesh.
const BAYANGAN_POLOS = new MeshDepthMaterial();
const BAYANGAN_BERWARNA = new MeshDepthMaterial();

const JARAK_TIANG = 5.5;
const Z_PAGAR = 4.6;

/** Everything that stands beside the road. One seed and one theme always give the same scenery. */
export function buatPemandangan3d(track: Lintasan, tema: TemaArena, bukit: Bukit3d, fromX: number, toX: number): Group {
  const grup = new Group();
  const r = buatAcak(track.seed * 7 + 3);
  const { tinggi } = bukit.userData;
  const diFinish = (x: number) => x >= track.finish - 4 && x <= track.ujung + 8;

  /** One list after the other draws from the same source, so their order is part of the layout. */
  function jajar<T extends ItemInstans>(tetap: number, acak: number, buat: (x: number) => T, lewati?: typeof diFinish) {
    const hasil: T[] = [];
    for (let x = fromX; x < toX; x += tetap + acak * r()) if (!lewati?.(x)) hasil.push(buat(x));
    return hasil;
  }

  const buatPohon = (dekat: number, lebar: number, kecil: number, ragam: number) => (x: number) => {
    const z = dekat - lebar * r();
    return { x, y: tinggi(x, z), z, s: kecil + ragam * r(), ry: 6 * r(), v: r() };
  };

  function pasang(
    bentuk: () => BufferGeometry,
    items: readonly ItemInstans[],
    { cat = 0xffffff, datar = false, ...opsi }: OpsiSet,
  ) {
    const geometri = bentuk();
    const bahan = new MeshLambertMaterial({
      color: cat,
      flatShading: datar,
      vertexColors: geometri.hasAttribute('color'),
    });
    const ruas: ItemInstans[][] = [[]];
    for (const item of items) {
      const i = Math.floor((item.x - fromX) / PANJANG_RUAS);
      ruas[i] ??= [];
      ruas[i].push(item);
    }
    for (const isi of ruas) {
      if (!isi) continue;
      const mesh = buatInstans3d(geometri, bahan, isi, opsi);
      mesh.customDepthMaterial = mesh.instanceColor ? BAYANGAN_BERWARNA : BAYANGAN_POLOS;
      grup.add(mesh);
    }
  }

  const hiasan = HIASAN_TEMA[tema.kunci];
  hiasan.hias({
    r,
    pohon: [...jajar(7, 12, buatPohon(-9.5, 7, 0.75, 0.5)), ...jajar(3, 7, buatPohon(-18, 48, 0.8, 1))],
    batu: jajar(14, 30, (x) => ({ x, y: track.h(x) - 0.3, z: 6.4 + 2.6 * r(), s: 0.3 + 0.45 * r(), ry: 6 * r() })),
    tinggi,
    jajar,
    sebar: (tetap, acak, buat) => jajar(tetap, acak, buat, diFinish),
    tepi(x, peluang, dekat, jauh) {
      const diDepan = r() < peluang;
      const [tepi, lebar, tenggelam] = diDepan ? dekat : jauh;
      const z = tepi + lebar * r();
      return { x, y: (diDepan ? track.h(x) : tinggi(x, z)) - tenggelam, z };
    },
    bahu: (x) => ({ x, z: r() < 0.5 ? 3.55 + 0.9 * r() : -3.6 - 1.1 * r(), y: track.h(x) - 0.12 }),
    pasang,
  });

  if (hiasan.pagar !== undefined) {
    const tiang: ItemInstans[] = [];
    const bilah: ItemInstans[] = [];
    for (let n = Math.ceil(fromX / JARAK_TIANG); n * JARAK_TIANG < toX; n++) {
      const x = n * JARAK_TIANG;
      // The stretch of the start wall stays free.
      if (diFinish(x) || (x >= -2 && x <= 12)) continue;
      const y = track.h(x) - 0.15;
      const lalu = tiang.at(-1);
      tiang.push({ x, y, z: Z_PAGAR, ry: (r() - 0.5) * 0.3, rz: (r() - 0.5) * 0.06 });
      if (!lalu || x - lalu.x >= 6) continue;
      const letak = { x: (x + lalu.x) / 2, z: Z_PAGAR, rz: Math.atan2(y - lalu.y, x - lalu.x) };
      const sx = Math.hypot(x - lalu.x, y - lalu.y);
      for (const naik of [0.5, 0.92]) bilah.push({ ...letak, y: (y + lalu.y) / 2 + naik, sx, sy: 1, sz: 1 });
    }
    pasang(GEOMETRI.tiangPagar, tiang, { cat: hiasan.pagar });
    pasang(GEOMETRI.bilahPagar, bilah, { cat: antara(hiasan.pagar, 0xffffff, 0.12), bayangan: false });
  }

  pasangPapanJarak(grup, track);
  // Nothing of it ever moves.
  grup.updateMatrixWorld();
  grup.updateMatrixWorld = () => {};
  return grup;
}

/** Signs that count the metres, at every tenth of the track. */
function pasangPapanJarak(grup: Group, track: Lintasan) {
  const geometriTiang = new CylinderGeometry(0.08, 0.08, 2.6, 6);
  const geometriPapan = new PlaneGeometry(1.8, 0.9);
  const kayu = new MeshLambertMaterial({ color: 0x5a3b22 });
  for (let n = 1; (n * track.panjang) / 10 < track.panjang - 1; n++) {
    const x = (n * track.panjang) / 10;
    const map = buatTeksturKanvas(256, 128, (ctx) => {
      ctx.fillStyle = '#ffd23f';
      ctx.fillRect(0, 0, 256, 128);
      ctx.strokeStyle = ctx.fillStyle = '#1d2530';
      ctx.lineWidth = 10;
      ctx.strokeRect(5, 5, 246, 118);
      ctx.font = `bold 64px ${HURUF_PAPAN}`;
      ctx.textAlign = 'center';
      ctx.textBaseline = 'middle';
      ctx.fillText(`${fmtAngka(x)} m`, 128, 68, 226);
    });
    const papan = taruh(grup, new Group(), x, track.h(x), -3.4);
    const tiang = taruh(papan, new Mesh(geometriTiang, kayu), 0, 1.3);
    tiang.castShadow = true;
    // In front of its pole, which would cross out the figures.
    taruh(papan, new Mesh(geometriPapan, new MeshLambertMaterial({ map })), 0, 2.55, 0.09);
  }
}
