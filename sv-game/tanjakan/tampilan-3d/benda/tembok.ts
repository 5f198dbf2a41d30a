/*
 * Shows hit points as a brick wall that crumbles from the top. Calling set turns them into a
 * number of cells that should stand, throws debris for those that fall and writes the label;
 * update then eases the bricks towards that state over the following frames. Both rely on one
 * split of the breaking order: its first sel.length - tegak entries are gone, the rest stand.
 * While tegak jumps at once, hadir holds how much of each cell is still to be seen, and bergerak
 * lets update skip the bricks when nothing moves.
 */
import {
  BoxGeometry,
  Color,
  DoubleSide,
  DynamicDrawUsage,
  Group,
  InstancedMesh,
  Mesh,
  PlaneGeometry,
  type Scene,
} from 'three';
import { bahanStandar, buatAcak, buatTeksturKanvas, jepit, pasangBayangan } from '../../../runtime/tiga-d/kit';
import type { EfekPartikel } from '../../../runtime/tiga-d/partikel';
import { fmtAngka } from '../../../shared/angka';
import type { Lintasan } from '../../tipe';
import { hidup, kotak, padatkan, silinder, taruh, tulis } from '../bantu';
import { kibarkan } from './kain';
import { buatLabelTeks3d } from './label';

/** The pools that broken bricks go to. */
export interface PuingTembok {
  debris: Pick<EfekPartikel['debris'], 'emit'>;
  dust: Pick<EfekPartikel['dust'], 'emit'>;
}

export interface TembokStart3d {
  readonly group: Group;
  readonly hpMax: number;
  /** Shows the damage; `skala` turns hit points into the metres on the label. */
  set(hp: number, hpMax: number, jebol?: boolean, skala?: number): void;
  /** Whether its strength is written on it. */
  tulisKuat(on: boolean): void;
  /** Whole again at once. */
  reset(hpMax: number): void;
  /** Once a drawn frame; `t` is the game time. */
  update(dt: number, t: number): void;
}

const BARIS = 14;
const TINGGI_BATA = 0.3;
const LEBAR_BATA = 0.8;
const KIRI = -1;
const KANAN = 0.6;
/** The wall is three bricks thick. */
const LAPIS = [
  [-2.9, -0.95],
  [-0.95, 0.95],
  [0.95, 2.9],
] as const;
/** Gap that shows the mortar. */
const SELA = 0.035;
const WARNA_BATA = 0xb5523a;

/** Bricks that stand and fall together: one piece of a row, across the whole wall. */
interface Sel {
  x: number;
  y: number;
  lebar: number;
}

function susunSel(): Sel[] {
  const sel: Sel[] = [];
  for (let baris = 0; baris < BARIS; baris++) {
    // Odd rows start half a brick early and are clipped to the wall. Even rows give two cells of
    // 0.8, odd rows 0.4, 0.8 and 0.4, which makes 35 cells in 14 rows.
    for (let x = KIRI - (baris % 2) * (LEBAR_BATA / 2); x < KANAN; x += LEBAR_BATA) {
      const dari = Math.max(x, KIRI);
      const lebar = Math.min(x + LEBAR_BATA, KANAN) - dari;
      // Drops slivers, such as one that rounding could leave at the right edge.
      if (lebar < 0.15) continue;
      sel.push({ x: dari + lebar / 2, y: (baris + 0.5) * TINGGI_BATA, lebar });
    }
  }
  return sel;
}

/** Cell numbers from the first to break to the last: row by row from the top, mixed within a row. */
function urutanJebol(sel: readonly Sel[]): number[] {
  const acak = buatAcak(77);
  // Rows are 10 apart and the random part stays below 9, so rows never mix: the top row, 13, gets
  // keys from -130 to under -121, the next from -120 to under -111.
  const kunci = sel.map(({ y }) => -10 * Math.floor(y / TINGGI_BATA) + 9 * acak());
  return sel.map((_, i) => i).sort((a, b) => kunci[a] - kunci[b]);
}

const teksturBata = () =>
  buatTeksturKanvas(64, 32, (ctx) => {
    ctx.fillStyle = '#b5523a';
    ctx.fillRect(0, 0, 64, 32);
    const acak = buatAcak(5);
    for (let i = 0; i < 40; i++) {
      const warna = acak() < 0.5 ? '60,20,10' : '255,200,170';
      ctx.fillStyle = `rgba(${warna},${0.08 + 0.1 * acak()})`;
      ctx.fillRect(64 * acak(), 32 * acak(), 2 + 5 * acak(), 2 + 4 * acak());
    }
  });

function buatBata(sel: readonly Sel[]): InstancedMesh {
  const bahan = bahanStandar(0xffffff, { roughness: 0.9, map: teksturBata() });
  const bata = new InstancedMesh(new BoxGeometry(), bahan, sel.length * LAPIS.length);
  bata.instanceMatrix.setUsage(DynamicDrawUsage);
  const warna = new Color();
  for (let i = 0; i < bata.count; i++) {
    // The division gives the cell number, so all layers of a cell share a shade: cell 0 gets 0.82,
    // cell 1 gets 0.82 + 11 / 13 * 0.34 = 1.11. It counts on the instance order that letakkanBata
    // uses, cell by cell and layer by layer.
    const v = 0.82 + (((37 * Math.floor(i / LAPIS.length)) % 13) / 13) * 0.34;
    bata.setColorAt(i, warna.setRGB(v, 0.97 * v, 0.95 * v));
  }
  bata.castShadow = bata.receiveShadow = true;
  return bata;
}

const teksturStart = () =>
  buatTeksturKanvas(256, 150, (ctx) => {
    ctx.fillStyle = '#ffd23f';
    ctx.fillRect(0, 0, 256, 150);
    tulis(ctx, 'START', 128, 79, { ukuran: 72, warna: '#1d2530', berat: 'normal' });
  });

/**
 * The cloth is 2.2 wide around its centre, so -1.1 is its edge at the pole; the two change
 * together.
 */
const KIBARAN = { tepi: -1.1, ayun: 0.12, rapat: 3, miring: 0 };

/** The brick wall that the streamer's car is pushed back into. */
export function buatTembokStart3d(scene: Scene, fx: PuingTembok, track: Pick<Lintasan, 'h'>): TembokStart3d {
  const group = new Group();
  const sel = susunSel();
  const urutan = urutanJebol(sel);
  /** By cell: 1 = whole, 0 = gone. */
  const hadir = new Float32Array(sel.length);
  const bata = buatBata(sel);

  const beton = bahanStandar(0x8d8f94, { roughness: 0.95 });
  const tiang = bahanStandar(0xdddddd, { metalness: 0.8, roughness: 0.3 });
  const rangka = new Group();
  // Slightly smaller than the block of bricks, so it shows only in their gaps. It goes through
  // hidup because update scales it by itself.
  const mortar = taruh(rangka, hidup(kotak(bahanStandar(0xcfc6b8, { roughness: 1 }), 1.54, 4.16, 5.7)), -0.2, 2.1);
  taruh(rangka, kotak(beton, 2.2, 0.5, 6.4), -0.2, -0.2);
  taruh(rangka, kotak(beton, 2, 4.7, 0.5), -0.2, 2.15, -3.15);
  taruh(rangka, silinder(tiang, 0.06, 0.06, 7, 8), -3.4, 3.5, -2.5);
  const kain = new PlaneGeometry(2.2, 1.3, 12, 1);
  const bendera = new Mesh(kain, bahanStandar(0xffffff, { side: DoubleSide, map: teksturStart() }));
  bendera.castShadow = bendera.receiveShadow = true;
  const label = buatLabelTeks3d(0.9);
  group.add(bata, padatkan(pasangBayangan(rangka)));
  taruh(group, bendera, -2.25, 6.3, -2.5);
  // Between the bricks and the flag, clear of both.
  taruh(group, label, -0.2, 5.05);
  scene.add(group);

  let hpMax = 1000;
  let tegak = sel.length;
  let bergerak = true;
  // A rounded value is never below 0, so -1 forces the next label to be written.
  let nilaiLama = -1;
  let jebolLama = false;
  const debu = {
    ...{ x: 0, y: 0, z: 2.5, vx: -1.5, vy: 0.5, vz: 0, life: 1.2, s0: 1, s1: 2.8 },
    ...{ c0: [0.75, 0.6, 0.5] as const, a: 0.6, drag: 1.5, grav: -0.3 },
  };

  function hancurkan({ x, y }: Sel, jebol: boolean) {
    const px = group.position.x + x;
    const py = y + track.h(0);
    // When the whole wall bursts, many cells can fall in one call, so each throws two pieces
    // instead of three, but at up to 17 instead of 8 towards -x.
    for (let k = 0; k < (jebol ? 2 : 3); k++) {
      const vx = -3 - (jebol ? 14 : 5) * Math.random();
      const vy = 2 + 5 * Math.random();
      const vz = 4 * (Math.random() - 0.3);
      fx.debris.emit(px, py, 2.4 - 1.6 * k, vx, vy, vz, 0.25 + 0.2 * Math.random(), WARNA_BATA, 3);
    }
    debu.x = px;
    debu.y = py;
    fx.dust.emit(debu);
  }

  function tulisLabel(hp: number, jebol: boolean, skala: number) {
    const nilai = Math.round(Math.max(0, hp * skala));
    if (nilai === nilaiLama && jebol === jebolLama) return;
    nilaiLama = nilai;
    jebolLama = jebol;
    const isi = hp / hpMax;
    // Both limits belong to the lower colour: exactly half is already yellow, exactly a quarter
    // already red.
    const warna = isi > 0.5 ? '#ffffff' : isi > 0.25 ? '#ffd23f' : '#ff7a5a';
    if (jebol) label.set('JEBOL!', '#ff5a4a');
    else label.set(`${fmtAngka(nilai)} m`, warna);
  }

  /** Bricks shrink and lift away as their cell goes, and settle as it comes back. */
  function letakkanBata() {
    const m = bata.instanceMatrix.array;
    for (let i = 0, o = 0; i < sel.length; i++) {
      const { x, y, lebar } = sel[i];
      const p = hadir[i];
      for (const [z0, z1] of LAPIS) {
        // Writes the matrices in place, column by column: 0, 5 and 10 are the scale, 12 to 14 the
        // position. The other elements stay zero, as bricks never turn. At p = 0 the brick has no
        // size and so vanishes.
        m[o] = p * (lebar - SELA);
        m[o + 5] = p * (TINGGI_BATA - SELA);
        m[o + 10] = p * (z1 - z0 - SELA);
        m[o + 12] = x;
        m[o + 13] = y + 0.4 * (1 - p);
        m[o + 14] = (z0 + z1) / 2;
        m[o + 15] = 1;
        o += 16;
      }
    }
    bata.instanceMatrix.needsUpdate = true;
  }

  const tembok: TembokStart3d = {
    group,
    get hpMax() {
      return hpMax;
    },
    set(hp, maks, jebol = false, skala = 1) {
      hpMax = maks;
      // Rounds up, so one cell stands until the hit points reach 0: of 35 cells, 500 of 1000
      // leaves 18 and 1 of 1000 leaves 1. The test of maks also keeps the division from a zero.
      const mau = jebol || maks <= 0 ? 0 : Math.ceil((sel.length * jepit(hp, 0, maks)) / maks);
      // Covers only the cells that fall in this call, 0 to 16 when 35 become 18. If the wall grows
      // back the loop does not run and nothing is thrown.
      for (let i = sel.length - tegak; i < sel.length - mau; i++) hancurkan(sel[urutan[i]], jebol);
      if (mau !== tegak) bergerak = true;
      tegak = mau;
      tulisLabel(hp, jebol, skala);
    },
    tulisKuat(on) {
      label.visible = on;
    },
    reset(maks) {
      // Must come before the call of set, which would otherwise compare with the old count. As set
      // then sees no change for a positive maks, bergerak is raised here by hand.
      tegak = sel.length;
      hadir.fill(1);
      bergerak = true;
      nilaiLama = -1;
      tembok.set(maks, maks);
    },
    update(dt, t) {
      if (bergerak) {
        // Lowered first and raised again by any cell still off its target, so the bricks rest one
        // frame after the last has arrived.
        bergerak = false;
        for (let i = 0; i < sel.length; i++) {
          const nomor = urutan[i];
          const tujuan = i < sel.length - tegak ? 0 : 1;
          if (hadir[nomor] === tujuan) continue;
          bergerak = true;
          // Covers a share of what is left: at 60 frames a second half for a falling cell, a tenth
          // for a returning one. The cap of 1 prevents overshooting after a long frame.
          hadir[nomor] += (tujuan - hadir[nomor]) * Math.min(1, (tujuan ? 6 : 30) * dt);
          // Easing alone only comes close, so the rest is snapped to exactly 0 or 1, which the
          // comparison above needs.
          if (Math.abs(tujuan - hadir[nomor]) < (tujuan ? 0.002 : 0.02)) hadir[nomor] = tujuan;
        }
        letakkanBata();
      }
      const isi = tegak ? Math.max(0.01, tegak / sel.length) : 0;
      mortar.scale.y = isi;
      // Half the mortar's height is 2.08, so its foot stays at 0.02 while its top sinks.
      mortar.position.y = 0.02 + 2.08 * isi;
      kibarkan(kain, KIBARAN, 6 * t);
    },
  };
  tembok.reset(hpMax);
  letakkanBata();
  // Has to follow the placing of the whole wall: three keeps this sphere for culling and does not
  // renew it when the matrices change.
  bata.computeBoundingSphere();
  return tembok;
}
