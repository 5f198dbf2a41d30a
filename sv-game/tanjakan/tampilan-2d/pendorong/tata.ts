// Where the pushers stand: on the ground bumper to bumper along the slope, in the air within sight of the host.
import { ingatUntuk } from '../../../runtime/kanvas/hafalan';
import { jepit } from '../../../shared/bersih/saring';
import { adalahJurus } from '../../../shared/tanjakan/jurus';
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { RENDER_25 } from '../../kanvas';
import type { AktorPendorong, Lintasan } from '../../tipe';
import { type Pentas2d, posisiHost, setengahHost } from '../keadaan';
import {
  ambilKendaraan2d,
  buatPantul,
  jenisKendaraan2d,
  kendaraanTerbang,
  normalTim,
  type Pantul,
  type PoseKendaraan,
  panjangKendaraan,
} from '../kendaraan';
import { pxPerMeter, type Titik2d } from '../kuas';
import { SKALA_TINGGI_2D } from '../tetapan';

/** An actor as this view shows it; the record lives as long as the actor. Lengths are metres. */
export interface Pendorong2d {
  readonly a: AktorPendorong;
  readonly jenis: string;
  readonly tim: Tim;
  /** Which way it faces. */
  readonly dir: 1 | -1;
  readonly len: number;
  readonly pantul: Pantul;
  /** The view time until which it stays, though it has nothing left to push. */
  tahanSampai: number;
  x: number;
  alfa: number;
  /** On the ground: its place's distance from the host's centre, and how far it is from that place. */
  tujuan: number;
  ekstra: number;
  /** In the air: its height above its flying line. */
  angkat: number;
  /** Its pose in the bumper chain, which it has fully joined when `nempel`. */
  pose: PoseKendaraan | null;
  nempel: boolean;
  /** A vehicle without a rig takes no pose: this is where its painter puts it, to be moved onto `pose` from there. */
  diJalan: PoseKendaraan | null;
  /** Where its label stands; null while it is not drawn. */
  jangkar: Titik2d | null;
}

export interface Tata2d {
  /** Each team's in the order of `tujuan`. */
  readonly darat: Pendorong2d[];
  readonly udara: Pendorong2d[];
  /** How far the pushing ground vehicles reach from the host's centre. */
  span: number;
}

/** Between two pushers, and between the host and the first. */
const JARAK_ANTRE = 0.18;
const JARAK_HOST = 0.1;
const LANGKAH = 0.25;
const LANGKAH_MAKS = 400;
const URUT_FASE = { dorong: 0, pergi: 1, datang: 2 };

const menurutGiliran = ({ a }: Pendorong2d, { a: b }: Pendorong2d) =>
  URUT_FASE[a.fase] - URUT_FASE[b.fase] || a.urut - b.urut;
const menurutJarak = (a: Pendorong2d, b: Pendorong2d) => a.tujuan + a.ekstra - b.tujuan - b.ekstra;

const ingatPendorong = ingatUntuk((a: AktorPendorong, _: null): Pendorong2d => {
  const jenis = jenisKendaraan2d(a.kind, KENDARAAN_TINGKAT[a.kind]?.tingkat ?? 1);
  const tim = normalTim(a.tim);
  return {
    a,
    jenis,
    tim,
    dir: tim === 'maju' ? 1 : -1,
    len: panjangKendaraan(jenis),
    pantul: buatPantul(),
    tahanSampai: 0,
    x: 0,
    alfa: 1,
    tujuan: 0,
    ekstra: 0,
    angkat: 0,
    pose: null,
    nempel: false,
    diJalan: null,
    jangkar: null,
  };
});

export const pendorongDari = (a: AktorPendorong): Pendorong2d => ingatPendorong(a, null);

/** The road position `jarak` metres on, measured along the slope as it is drawn. */
function jalanSepanjangLereng(track: Pick<Lintasan, 'h'> | undefined, dari: number, dir: number, jarak: number) {
  let x = dari;
  let sisa = jarak;
  if (!track || sisa <= 0) return x + dir * sisa;
  let tinggi = track.h(x);
  for (let i = 0; i < LANGKAH_MAKS; i++) {
    const berikut = track.h(x + dir * LANGKAH);
    const panjang = Math.sqrt(LANGKAH ** 2 + ((berikut - tinggi) * SKALA_TINGGI_2D) ** 2);
    if (panjang >= sisa) return x + (dir * LANGKAH * sisa) / panjang;
    sisa -= panjang;
    x += dir * LANGKAH;
    tinggi = berikut;
  }
  return x + dir * sisa;
}

/** How much of its run-up is still ahead, 1 to 0. */
const sisaDatang = (a: AktorPendorong, lamaMin: number) =>
  a.fase === 'datang' ? 1 - jepit(a.t / Math.max(lamaMin, a.tunda), 0, 1) : 0;
const lamaPergi = (a: AktorPendorong) => (a.fase === 'pergi' ? (a.pt ?? 0) : 0);

/** The result lays the pushers out anew, in a record that it keeps. */
export function buatTataAktor(pentas: Pentas2d): () => Tata2d {
  const { G, P, antre } = pentas;
  const tata: Tata2d = { darat: [], udara: [], span: 0 };
  const setim: Pendorong2d[] = [];

  function terbangkan(p: Pendorong2d, tumpuk: number) {
    const muat = Math.max(1.4, RENDER_25.W / 2 / pxPerMeter(P) - p.len / 2 - 0.5);
    const jarak = Math.min(ambilKendaraan2d(p.jenis)?.jarak ?? muat, muat);
    const datang = sisaDatang(p.a, 0.5) ** 3;
    const pergi = lamaPergi(p.a) ** 2;
    p.x = posisiHost(pentas) + p.dir * (jarak + 26 * datang + 14 * pergi);
    p.angkat = 4 * datang + 8 * pergi + 1.6 * Math.min(3, tumpuk) + (p.tim === 'mundur' ? 0.8 : 0);
    tata.udara.push(p);
  }

  function tataTim(tim: Tim) {
    setim.length = 0;
    for (const a of antre.aktor) {
      if (!a.selesai && !adalahJurus(a.kind) && normalTim(a.tim) === tim) setim.push(pendorongDari(a));
    }
    setim.sort(menurutGiliran);
    let jarak = setengahHost(pentas) + JARAK_HOST;
    let terbang = 0;
    let darat = 0;
    for (const p of setim) {
      p.alfa = jepit(1 - lamaPergi(p.a) / 1.2, 0, 1);
      if (kendaraanTerbang(p.jenis)) {
        terbangkan(p, terbang++);
        continue;
      }
      p.tujuan = jarak + p.len / 2;
      p.ekstra = 28 * sisaDatang(p.a, 0.4) ** 2 + 14 * lamaPergi(p.a) ** 2;
      if (p.a.fase === 'dorong') tata.span = Math.max(tata.span, jarak + p.len);
      jarak += p.len + JARAK_ANTRE;
      tata.darat.push(p);
      setim[darat++] = p;
    }
    setim.length = darat;
    setim.sort(menurutJarak);
    let x = posisiHost(pentas);
    let ditempuh = 0;
    for (const p of setim) {
      x = p.x = jalanSepanjangLereng(G.track, x, -p.dir, p.tujuan + p.ekstra - ditempuh);
      ditempuh = p.tujuan + p.ekstra;
    }
  }

  return () => {
    tata.darat.length = tata.udara.length = tata.span = 0;
    for (const tim of DAFTAR_TIM) tataTim(tim);
    return tata;
  };
}
