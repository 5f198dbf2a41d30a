import { htmlAvatar } from '../../shared/hud';
import type { Kotak } from '../../shared/tanjakan/tabel';
import type { LabelOrang } from '../tipe';
import { amankanTeksHud, fmtAngka, potongNama } from './ikon';
import type { KonteksHud } from './konteks';
import { kotakKartu, kotakSesekali, kotakTetap } from './rintangan';
import { buatTempatLabel, type LabelBertempat } from './tempat-label';

const JEDA_TULIS_MS = 150;
/** Boxes are read at most this often: each reading may cost a layout. */
const JEDA_PERIKSA_MS = 250;
/** A label that jumps further than this many pixels fades in at its new place: on a glide it would cross others. */
const LOMPAT = 30;
const MUNCUL: Keyframe[] = [{ opacity: 0.3 }, { opacity: 1 }];
const MUNCUL_MS = 150;

interface Baris {
  el: HTMLElement;
  av: string;
  n: HTMLElement;
}

interface Label extends LabelBertempat {
  el: HTMLElement;
  atas: HTMLElement;
  baris: Map<string, Baris>;
  /** What the label last showed, and when that was written. */
  isi: string;
  ditulis: number;
  ukur: boolean;
  segar: boolean;
  /** Where the view wants it: shares of the screen, centre and lower edge. */
  inginX: number;
  inginY: number;
  /** Where its element stands. */
  elX: number;
  elY: number;
  baru: boolean;
  /** A frame ago: its place, and whether it showed. */
  lamaX: number;
  lamaY: number;
  tampil: boolean;
}

const kunciIsi = ({ tim, baris, lain, aksi, n, sisa }: LabelOrang) => {
  let kunci = `${tim}|${lain}|${sisa ?? ''}`;
  for (const { nama, av, n } of baris) kunci += `|${nama}\n${av}\n${n}`;
  return baris.length > 0 ? kunci : `${kunci}|${aksi}\n${n}`;
};

/** A transform costs neither a layout nor a new painting of the label. */
function geser(satu: Label, x: number, y: number) {
  if (x === satu.elX && y === satu.elY) return;
  satu.elX = x;
  satu.elY = y;
  satu.el.style.transform = `translate(${x}px,${y}px)`;
}

/** The senders' names over the vehicles that push. The views say where each of them stands, frame by frame. */
export function buatLabelOrang(k: KonteksHud) {
  const lapis = k.el('h-orang-lapis');
  const label = new Map<string | number, Label>();
  /** In the order in which they get their places. */
  const urut: Label[] = [];
  let ukuranLapis: { w: number; h: number } | null = null;

  /** The layer's size is reported to us, so that no frame has to ask for a layout. */
  function ukuran() {
    if (!ukuranLapis) {
      ukuranLapis = { w: lapis.clientWidth, h: lapis.clientHeight };
      const kini = ukuranLapis;
      new ResizeObserver(([{ contentRect }]) => {
        kini.w = contentRect.width;
        kini.h = contentRect.height;
        // The letters grow with the screen.
        for (const satu of label.values()) satu.ukur = true;
      }).observe(lapis);
    }
    return ukuranLapis;
  }

  function buat(): Label {
    const el = document.createElement('div');
    el.className = 'h-orang';
    el.innerHTML = '<div class="ho-lain"></div>';
    lapis.append(el);
    const atas = el.firstElementChild as HTMLElement;
    return {
      el,
      atas,
      baris: new Map(),
      isi: '',
      ditulis: Number.NEGATIVE_INFINITY,
      ukur: true,
      w: 0,
      h: 0,
      segar: false,
      inginX: 0,
      inginY: 0,
      x: 0,
      y: 0,
      laluX: 0,
      giliran: 0,
      elX: Number.NaN,
      elY: Number.NaN,
      baru: true,
      muat: true,
      lamaX: 0,
      lamaY: 0,
      tampil: false,
    };
  }

  function buatBaris(nama: string, av: string, aksi: string): Baris {
    const el = document.createElement('div');
    el.className = aksi ? 'ho-baris aksi' : 'ho-baris';
    const kepala = aksi ? '' : `<span class="ho-av">${htmlAvatar(nama, av, 'av')}</span>`;
    const teks = amankanTeksHud(potongNama(aksi || nama, 18));
    el.innerHTML = `${kepala}<span class="ho-nama" dir="auto">${teks}</span><b class="ho-n"></b>`;
    return { el, av, n: el.lastElementChild as HTMLElement };
  }

  function tulis(satu: Label, isi: LabelOrang) {
    satu.el.className = `h-orang ${isi.tim === 'musuh' ? 'mundur' : 'maju'}${satu.muat ? '' : ' sesak'}`;
    satu.atas.textContent = [isi.lain > 0 && `+${fmtAngka(isi.lain)} lainnya`, isi.sisa].filter(Boolean).join(' · ');
    const sisa = new Set(satu.baris.keys());
    const tampilkan = (kunci: string, nama: string, av: string, aksi: string, n: number) => {
      let baris = satu.baris.get(kunci);
      if (!baris || baris.av !== av) {
        baris?.el.remove();
        baris = buatBaris(nama, av, aksi);
        satu.baris.set(kunci, baris);
      }
      baris.n.textContent = n > 1 ? `×${fmtAngka(n)}` : '';
      satu.el.append(baris.el);
      sisa.delete(kunci);
    };
    for (const { nama, av, n } of isi.baris) tampilkan(nama, nama, av, '', n);
    if (isi.baris.length === 0) tampilkan(`aksi:${isi.aksi}`, '', '', isi.aksi, isi.n);
    for (const kunci of sisa) {
      satu.baris.get(kunci)?.el.remove();
      satu.baris.delete(kunci);
    }
    satu.ukur = true;
  }

  const tempat = buatTempatLabel();
  let sesekali: Kotak[] = [];
  let tetap: Kotak[] = [];
  let diperiksa = Number.NEGATIVE_INFINITY;

  function tata(bebas: readonly Kotak[]) {
    const { w: W, h: H } = ukuran();
    const kini = performance.now();
    if (kini - diperiksa >= JEDA_PERIKSA_MS) {
      diperiksa = kini;
      sesekali = [...kotakSesekali(k), ...kotakKartu(k)];
      tetap = kotakTetap(k);
    }
    for (const satu of urut) {
      if (satu.ukur) {
        satu.w = satu.el.offsetWidth;
        satu.h = satu.el.offsetHeight;
        satu.ukur = false;
      }
      satu.lamaX = satu.x;
      satu.lamaY = satu.y;
      satu.tampil = satu.muat && !satu.baru;
      satu.x = satu.inginX * W;
      satu.y = satu.inginY * H;
      if (k.tampilan === '2.5d') satu.y = Math.max(satu.y, satu.h + 0.1 * H);
      satu.laluX = satu.tampil ? satu.lamaX : satu.x;
    }
    tempat.mulai(W, H, sesekali, tetap);
    for (const { x, y, w, h } of bebas) tempat.halangi(x * W, y * H, w * W, h * H);
    tempat.tata(urut);
    for (const satu of urut) {
      const { x, y, lamaX, lamaY, muat, tampil } = satu;
      if (satu.baru || muat !== tampil) satu.el.classList.toggle('sesak', !muat);
      satu.baru = false;
      if (!muat) continue;
      if (!tampil || Math.hypot(x - lamaX, y - lamaY) > LOMPAT) satu.el.animate(MUNCUL, MUNCUL_MS);
      geser(satu, Math.round(x), Math.round(y));
    }
  }

  return {
    orang(id: string | number, isi: LabelOrang) {
      let satu = label.get(id);
      if (!satu) {
        satu = buat();
        label.set(id, satu);
        urut.push(satu);
      }
      satu.segar = true;
      satu.inginX = isi.x;
      satu.inginY = isi.y;
      const kunci = kunciIsi(isi);
      if (kunci === satu.isi) return;
      const kini = performance.now();
      if (k.tampilan === '2.5d' && kini - satu.ditulis < JEDA_TULIS_MS) return;
      satu.isi = kunci;
      satu.ditulis = kini;
      tulis(satu, isi);
    },
    selesai(bebas: readonly Kotak[] = []) {
      if (label.size === 0) return;
      for (const [id, satu] of label) {
        if (!satu.segar) {
          satu.el.remove();
          label.delete(id);
          urut.splice(urut.indexOf(satu), 1);
        }
        satu.segar = false;
      }
      if (label.size > 0) tata(bebas);
    },
  };
}
