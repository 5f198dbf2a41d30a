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
import { buatInstans3d, type ItemInstans } from '../../../runtime/tiga-d/instans';
import { type Acak, buatAcak, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { fmtAngka } from '../../../shared/angka';
import type { Lintasan, TemaArena } from '../../tipe';
import { HURUF_PAPAN, taruh } from '../bantu';
import type { Bukit3d } from './jalan';
import { GEOMETRI } from './tumbuhan';

/** The scenery is cut into stretches of this many metres: what is out of sight is not drawn. */
const PANJANG_RUAS = 160;
/** Stretches further away than this are not even looked at, m. */
const JANGKAUAN = 260;

interface Pohon extends ItemInstans {
  /** Chooses form and colour, 0 to 1. */
  v: number;
}

/** A lane beside the road: its edge, how far it reaches from there, and how deep the pieces sink in. */
type Jalur = readonly [z: number, lebar: number, tenggelam: number];

/** Where the pieces of a theme go, and what draws them. */
interface Penata {
  r: Acak;
  /** Trees beside the road and on the hills. */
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
  pasang(bentuk: () => BufferGeometry, items: readonly ItemInstans[], bayangan?: boolean): void;
}

const a = new Color();
const b = new Color();
const antara = (dari: number, ke: number, f: number) => a.set(dari).lerp(b.set(ke), f).getHex();

/** What turns a piece that is painted in `terang` into a colour between `gelap` and that one. */
function rona(gelap: number, terang: number, f: number) {
  a.set(gelap).lerp(b.set(terang), f);
  return a.setRGB(a.r / b.r, a.g / b.g, a.b / b.b).getHex();
}

const warnai = <T extends ItemInstans>(items: readonly T[], warna: (item: T) => number) =>
  items.map((item) => ({ ...item, c: warna(item) }));

const WARNA_BUNGA = [0xff6b9a, 0xffd23f, 0xffffff, 0xb07cff, 0xff8a3d];
const KECIL = false;

/** Deals trees out by their chance: each form takes the share that stands beside it. */
function bagikan(pohon: readonly Pohon[], pasang: Penata['pasang'], ...bentuk: [number, () => BufferGeometry][]) {
  let dari = 0;
  for (const [bagian, buat] of bentuk) {
    const sampai = dari + bagian;
    const awal = dari;
    pasang(
      buat,
      pohon.filter(({ v }) => v >= awal && v < sampai),
    );
    dari = sampai;
  }
}

function hiasRumput({ r, pohon, batu, sebar, tepi, bahu, pasang }: Penata) {
  const semak = sebar(9, 20, (x) => ({
    ...tepi(x, 0.5, [6.3, 2.8, 0.35], [-8.3, -3, 0.15]),
    s: 0.5 + 0.6 * r(),
    ry: 6 * r(),
    c: rona(0x3f9a3f, 0x7ad05a, r()),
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
    c: rona(0x58b04a, 0x9ad66a, r()),
  }));
  // Round crowns first, then tall ones.
  bagikan(
    // A tree in bloom keeps its red.
    warnai(pohon, ({ v }) => (v >= 0.42 && v < 0.52 ? 0xffffff : rona(0x3a8a36, 0x6cc25a, (7 * v) % 1))),
    pasang,
    [0.42, GEOMETRI.rindang],
    [0.1, GEOMETRI.flamboyan],
    [0.1, GEOMETRI.pisang],
    [0.2, GEOMETRI.jangkung],
    [0.18, GEOMETRI.kelapa],
  );
  pasang(GEOMETRI.semak, semak);
  pasang(
    GEOMETRI.tangkai,
    warnai(bunga, () => 0xffffff),
    KECIL,
  );
  pasang(GEOMETRI.bunga, bunga, KECIL);
  pasang(GEOMETRI.rumput, rumput, KECIL);
  pasang(GEOMETRI.batu, batu);
}

function hiasSalju({ r, pohon, batu, sebar, tepi, pasang }: Penata) {
  const semak = sebar(9, 20, (x) => ({
    ...tepi(x, 0.5, [6.3, 2.8, 0.35], [-8.3, -3, 0.15]),
    s: 0.5 + 0.6 * r(),
    ry: 6 * r(),
  }));
  pasang(
    GEOMETRI.pinus,
    warnai(pohon, ({ v }) => rona(0x2a5a44, 0x3b7a58, v)),
  );
  pasang(GEOMETRI.semakSalju, semak);
  pasang(GEOMETRI.batuSalju, batu);
}

function hiasGurun({ r, pohon, batu, sebar, tepi, bahu, pasang }: Penata) {
  const semak = sebar(8, 18, (x) => ({
    ...tepi(x, 0.5, [6.3, 2.8, 0.2], [-8.3, -4, 0]),
    s: 0.45 + 0.5 * r(),
    ry: 6 * r(),
    c: rona(0xb59a62, 0xd8c08a, r()),
  }));
  const rumput = sebar(1.4, 3, (x) => ({
    ...bahu(x),
    s: 0.5 + 0.6 * r(),
    rz: (r() - 0.5) * 0.7,
    ry: 6 * r(),
    c: rona(0xc9b36a, 0xe6d59a, r()),
  }));
  pasang(
    GEOMETRI.kaktus,
    warnai(pohon, ({ v }) => rona(0x4f8a3a, 0x6fa84a, v)),
  );
  pasang(GEOMETRI.semakGurun, semak);
  pasang(GEOMETRI.rumputKering, rumput, KECIL);
  pasang(GEOMETRI.batuGurun, batu);
}

function hiasBulan({ r, pohon, batu, tinggi, jajar, pasang }: Penata) {
  const kawah = jajar(20, 40, (x) => {
    const z = -14 - 40 * r();
    // Flat on the slope, or one half would sink into it.
    const rx = Math.atan((tinggi(x, z - 1) - tinggi(x, z + 1)) / 2);
    const rz = Math.atan((tinggi(x + 1, z) - tinggi(x - 1, z)) / 2);
    return { x, y: tinggi(x, z) + 0.05, z, sx: 1.2 + 2.2 * r(), sy: 0.6, sz: 1.2 + 2.2 * r(), rx, rz };
  });
  pasang(
    GEOMETRI.bongkah,
    warnai(pohon, ({ v }) => rona(0x6e7484, 0x8d93a3, v)),
  );
  pasang(GEOMETRI.batuBulan, batu);
  pasang(GEOMETRI.kawah, kawah, KECIL);
}

const HIASAN_TEMA: Record<TemaArena['kunci'], { hias(penata: Penata): void; pagar?: number }> = {
  rumput: { hias: hiasRumput, pagar: 0x8a5a33 },
  gurun: { hias: hiasGurun, pagar: 0x9a6b3a },
  salju: { hias: hiasSalju, pagar: 0x6b4a2e },
  bulan: { hias: hiasBulan },
};

// The renderer's one shadow material would look its shader up anew at each change between these and a plain mesh.
const BAYANGAN = new MeshDepthMaterial();

const JARAK_TIANG = 5.5;
const Z_PAGAR = 4.6;

export interface Pemandangan3d extends Group {
  userData: {
    /** Leaves out of the frame the stretches that are far from this place on the road. */
    sekitar(x: number): void;
  };
}

/** Everything that stands beside the road. One seed and one theme always give the same scenery. */
export function buatPemandangan3d(
  track: Lintasan,
  tema: TemaArena,
  bukit: Bukit3d,
  fromX: number,
  toX: number,
): Pemandangan3d {
  const ruas = Array.from({ length: Math.ceil((toX - fromX) / PANJANG_RUAS) + 1 }, () => new Group());
  const sekitar = (x: number) => {
    for (let i = 0; i < ruas.length; i++) {
      ruas[i].visible = Math.abs(fromX + (i + 0.5) * PANJANG_RUAS - x) < JANGKAUAN + PANJANG_RUAS / 2;
    }
  };
  const grup: Pemandangan3d = Object.assign(new Group(), { userData: { sekitar } });
  grup.add(...ruas);
  const bahan = new MeshLambertMaterial({ vertexColors: true });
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

  function pasang(bentuk: () => BufferGeometry, items: readonly ItemInstans[], bayangan = true) {
    const geometri = bentuk();
    const isi = new Map<Group, ItemInstans[]>();
    for (const item of items) {
      const di = ruas[Math.floor((item.x - fromX) / PANJANG_RUAS)];
      const daftar = isi.get(di);
      if (daftar) daftar.push(item);
      else isi.set(di, [item]);
    }
    for (const [di, daftar] of isi) {
      const mesh = buatInstans3d(geometri, bahan, daftar, { bayangan, warna: true });
      mesh.customDepthMaterial = BAYANGAN;
      di.add(mesh);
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
    const c = hiasan.pagar;
    const terang = antara(c, 0xffffff, 0.12);
    const tiang: ItemInstans[] = [];
    const bilah: ItemInstans[] = [];
    for (let n = Math.ceil(fromX / JARAK_TIANG); n * JARAK_TIANG < toX; n++) {
      const x = n * JARAK_TIANG;
      // The stretch of the start wall stays free.
      if (diFinish(x) || (x >= -2 && x <= 12)) continue;
      const y = track.h(x) - 0.15;
      const lalu = tiang.at(-1);
      tiang.push({ x, y, z: Z_PAGAR, ry: (r() - 0.5) * 0.3, rz: (r() - 0.5) * 0.06, c });
      if (!lalu || x - lalu.x >= 6) continue;
      const letak = { c: terang, x: (x + lalu.x) / 2, z: Z_PAGAR, rz: Math.atan2(y - lalu.y, x - lalu.x) };
      const sx = Math.hypot(x - lalu.x, y - lalu.y);
      for (const naik of [0.5, 0.92]) bilah.push({ ...letak, y: (y + lalu.y) / 2 + naik, sx, sy: 1, sz: 1 });
    }
    pasang(GEOMETRI.tiangPagar, tiang);
    pasang(GEOMETRI.bilahPagar, bilah, KECIL);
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
