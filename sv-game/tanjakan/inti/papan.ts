import { namaUji } from '../../shared/aturan/penonton';
import { hitungMeterAksi, JENIS_LIKE, MAKS_PAPAN_POTRET } from '../../shared/tanjakan/tabel';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import type {
  BarisPapan,
  BarisPotretPapan,
  KeadaanPapan,
  MvpTim,
  PapanPendorong,
  PerTim,
  PotretPapan,
  RuangInti,
  SeparuhPapan,
} from '../tipe';
import { pilihTeratas } from './teratas';

/** Entries of a snapshot that keep their avatar. */
const MAKS_FOTO_POTRET = 20;
/** More entries than this of a team are cut down to the better half. Viewers come and go for hours. */
const MAKS_ENTRI = 1000;

interface EntriPapan {
  nama: string;
  tim: Tim;
  /** Display metres and units. */
  m: number;
  n: number;
  /** Units by event id. */
  ev: Map<string, number>;
  /** Order of the last credit. */
  t: number;
  av: string;
}

/** One board: the round's, or that of the whole live. */
interface Papan {
  entri: PerTim<Map<string, EntriPapan>>;
  /** Metres of entries that were left out. */
  sisa: PerTim<number>;
  /** The first few and the metres of all, kept up with every credit: the HUD asks for them in every frame. */
  atas: PerTim<EntriPapan[]>;
  total: PerTim<number>;
}

const BANYAK_ATAS = 5;

const papanBaru = (): Papan => ({
  entri: { maju: new Map(), mundur: new Map() },
  sisa: { maju: 0, mundur: 0 },
  atas: { maju: [], mundur: [] },
  total: { maju: 0, mundur: 0 },
});

const diAtas = (a: EntriPapan, b: EntriPapan) => a.m > b.m || (a.m === b.m && a.t < b.t);
const peringkat = (papan: Papan, tim: Tim, n: number) => pilihTeratas(papan.entri[tim].values(), n, diAtas);

/** Moves an entry that just gained metres up to its place; entries never lose any. */
function naikkan(atas: EntriPapan[], e: EntriPapan) {
  let i = atas.indexOf(e);
  if (i < 0) {
    if (atas.length < BANYAK_ATAS) atas.push(e);
    else if (!diAtas(e, atas[BANYAK_ATAS - 1])) return;
    i = atas.length - 1;
  }
  for (; i > 0 && diAtas(e, atas[i - 1]); i--) atas[i] = atas[i - 1];
  atas[i] = e;
}

function ringkas(papan: Papan, tim: Tim) {
  const tetap = peringkat(papan, tim, MAKS_ENTRI / 2);
  papan.entri[tim] = new Map(tetap.map((e) => [e.nama, e]));
  papan.sisa[tim] = papan.total[tim] - tetap.reduce((jumlah, { m }) => jumlah + m, 0);
}

function tambah(papan: Papan, tim: Tim, nama: string, m: number, n: number, ev: string, av: string, t: number) {
  let e = papan.entri[tim].get(nama);
  if (!e) {
    e = { nama, tim, m: 0, n: 0, ev: new Map(), t, av: '' };
    papan.entri[tim].set(nama, e);
  }
  e.m += m;
  e.n += n;
  e.t = t;
  if (ev) e.ev.set(ev, (e.ev.get(ev) ?? 0) + n);
  if (av) e.av = av;
  papan.total[tim] += m;
  naikkan(papan.atas[tim], e);
  if (papan.entri[tim].size > MAKS_ENTRI) ringkas(papan, tim);
}

function mvpTim(papan: Papan, tim: Tim, baris: (entri: EntriPapan) => BarisPapan): MvpTim | null {
  const [pertama, ...lain] = peringkat(papan, tim, 7);
  if (!pertama) return null;
  let ev = '';
  let evN = 0;
  for (const [id, n] of pertama.ev) if (n > evN) [ev, evN] = [id, n];
  return { ...baris(pertama), nGift: pertama.n, ev, evN, lain: lain.map(baris) };
}

function potretSeparuh(papan: Papan): SeparuhPapan {
  const o: BarisPotretPapan[] = [];
  const sisa = { ...papan.sisa };
  const foto = { maju: 0, mundur: 0 };
  for (const tim of DAFTAR_TIM) {
    const disimpan = new Set(peringkat(papan, tim, MAKS_PAPAN_POTRET));
    for (const { nama, m, n, t, av, ev } of disimpan) {
      o.push([tim, nama, m, n, t, foto[tim]++ < MAKS_FOTO_POTRET ? av : '', Object.fromEntries(ev)]);
    }
    for (const e of papan.entri[tim].values()) if (!disimpan.has(e)) sisa[tim] += e.m;
  }
  return { o, sisa };
}

function pulihkanSeparuh({ o, sisa }: SeparuhPapan): Papan {
  const papan = papanBaru();
  for (const [tim, nama, m, n, t, av, ev] of o) {
    papan.entri[tim].set(nama, { nama, tim, m, n, ev: new Map(Object.entries(ev)), t, av });
  }
  papan.sisa = { ...sisa };
  for (const tim of DAFTAR_TIM) {
    papan.atas[tim] = peringkat(papan, tim, BANYAK_ATAS);
    papan.total[tim] = sisa[tim];
    for (const { m } of papan.entri[tim].values()) papan.total[tim] += m;
  }
  return papan;
}

/** Credits every push to its sender, for the round and for the whole live. */
export function buatPapanPendorong(G: RuangInti): PapanPendorong {
  let ronde = papanBaru();
  let live = papanBaru();
  let modeLive = false;
  let urutan = 0;
  let basi = true;
  const keadaan: KeadaanPapan = { live: false, maju: [], mundur: [], tJ: 0, tM: 0 };

  /** Whole metres of the world, which are what is told: a like may be a fraction of the board's own metre. */
  const utuh = (m: number) => Math.round(m * G.FISIK) / G.FISIK;
  const baris = ({ nama, m, av }: EntriPapan): BarisPapan => ({ nama, m: utuh(m), av });

  function kredit(tim: Tim, nama: string, m: number, n: number, ev: string, av: string) {
    if (namaUji(nama)) return;
    urutan++;
    tambah(ronde, tim, nama, m, n, ev, av, urutan);
    tambah(live, tim, nama, m, n, ev, av, urutan);
    basi = true;
  }

  return {
    gift(kind, pengirim, koin) {
      if (!pengirim || JENIS_LIKE.has(kind)) return;
      const satuan = hitungMeterAksi(kind, 1, koin);
      if (satuan <= 0) return;
      const tim = G.timDari(kind) === 'musuh' ? 'mundur' : 'maju';
      for (const nama in pengirim) {
        const { n, ev = '', av = '' } = pengirim[nama];
        if (nama && n > 0) kredit(tim, nama, satuan * n, n, ev, av);
      }
    },
    suka(tim, nama, meter, n, av = '') {
      if (nama && meter > 0) kredit(tim, nama, meter, n, '', av);
    },
    keadaan() {
      if (!basi) return keadaan;
      basi = false;
      const papan = modeLive ? live : ronde;
      keadaan.live = modeLive;
      keadaan.maju = papan.atas.maju.map(baris);
      keadaan.mundur = papan.atas.mundur.map(baris);
      keadaan.tJ = utuh(papan.total.maju);
      keadaan.tM = utuh(papan.total.mundur);
      return keadaan;
    },
    mvp: () => ({
      maju: mvpTim(ronde, 'maju', baris),
      mundur: mvpTim(ronde, 'mundur', baris),
      tJ: utuh(ronde.total.maju),
      tM: utuh(ronde.total.mundur),
    }),
    resetRonde() {
      ronde = papanBaru();
      basi = true;
    },
    potret: (): PotretPapan => ({ ronde: potretSeparuh(ronde), live: potretSeparuh(live), urutan, modeLive }),
    pulihkan(potret) {
      ronde = pulihkanSeparuh(potret.ronde);
      live = pulihkanSeparuh(potret.live);
      urutan = Math.max(urutan, potret.urutan);
      modeLive = potret.modeLive;
      basi = true;
    },
    atur(baru) {
      if (typeof baru !== 'boolean' || baru === modeLive) return;
      modeLive = baru;
      basi = true;
    },
  };
}
