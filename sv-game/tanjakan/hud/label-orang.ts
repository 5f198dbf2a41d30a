import { jepit } from '../../shared/bersih/saring';
import { htmlAvatar } from '../../shared/hud';
import type { Kotak } from '../../shared/tanjakan/tabel';
import type { LabelOrang } from '../tipe';
import { amankanTeksHud, fmtAngka, potongNama } from './ikon';
import type { KonteksHud } from './konteks';
import { kotakKartu, kotakSesekali, kotakTetap } from './rintangan';

const JEDA_TULIS_MS = 150;
const SELA = 4;
const MAKS_NAIK = 12;
/** Names on all labels together: in a crowd each names fewer, so that the scene stays in view. */
const MAKS_BARIS = 5;
/** Further away than this share of the longer side a name no longer belongs to its vehicle. */
const JAUH = 0.12;
/** Boxes are read at most this often: each reading may cost a layout. */
const JEDA_PERIKSA_MS = 250;
/** A label that would jump further than this many pixels glides instead; so much of its way is left after a frame. */
const LOMPAT = 16;
const SISA_LUNCUR = 0.75;

interface Baris {
  el: HTMLElement;
  av: string;
  n: HTMLElement;
}

interface Label {
  el: HTMLElement;
  atas: HTMLElement;
  baris: Map<string, Baris>;
  /** What the label last showed, and when that was written. */
  isi: string;
  ditulis: number;
  ukur: boolean;
  w: number;
  h: number;
  segar: boolean;
  /** Centre and bottom edge: as fractions, then in pixels. */
  x: number;
  y: number;
  px: number;
  py: number;
  /** What is left of its way there. */
  sisaX: number;
  sisaY: number;
  /** Where its element stands. */
  elX: number;
  elY: number;
  baru: boolean;
  sembunyi: boolean;
}

/** What the label shows, with the rows from `dari` on. */
const kunciIsi = ({ tim, baris, lain, aksi, n, sisa }: LabelOrang, dari: number) => {
  let kunci = `${tim}|${lain + dari}|${sisa ?? ''}`;
  for (let i = dari; i < baris.length; i++) kunci += `|${baris[i].nama}\n${baris[i].av}\n${baris[i].n}`;
  return baris.length > 0 ? kunci : `${kunci}|${aksi}\n${n}`;
};

/** A transform costs neither a layout nor a new painting of the label. */
function taruh(satu: Label, x: number, y: number) {
  if (x === satu.elX && y === satu.elY) return;
  satu.elX = x;
  satu.elY = y;
  satu.el.style.transform = `translate(${x}px,${y}px)`;
}

/** The senders' names over the vehicles that push. The views say where each of them stands, frame by frame. */
export function buatLabelOrang(k: KonteksHud) {
  const lapis = k.el('h-orang-lapis');
  const label = new Map<string | number, Label>();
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
      x: 0,
      y: 0,
      px: 0,
      py: 0,
      sisaX: 0,
      sisaY: 0,
      elX: Number.NaN,
      elY: Number.NaN,
      baru: true,
      sembunyi: false,
    };
  }

  function buatBaris(nama: string, av: string, aksi: string): Baris {
    const el = document.createElement('div');
    el.className = aksi ? 'ho-baris aksi' : 'ho-baris';
    const kepala = aksi ? '' : `<span class="ho-av">${htmlAvatar(nama, av, 'av')}</span>`;
    const teks = amankanTeksHud(potongNama(aksi || nama, 18));
    el.innerHTML = `${kepala}<span class="ho-nama">${teks}</span><b class="ho-n"></b>`;
    return { el, av, n: el.lastElementChild as HTMLElement };
  }

  function tulis(satu: Label, isi: LabelOrang, dari: number) {
    satu.el.className = `h-orang ${isi.tim === 'musuh' ? 'mundur' : 'maju'}`;
    const lain = isi.lain + dari;
    satu.atas.textContent = [lain > 0 && `+${fmtAngka(lain)} lainnya`, isi.sisa].filter(Boolean).join(' · ');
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
    for (const { nama, av, n } of isi.baris.slice(dari)) tampilkan(nama, nama, av, '', n);
    if (isi.baris.length === 0) tampilkan(`aksi:${isi.aksi}`, '', '', isi.aksi, isi.n);
    for (const kunci of sisa) {
      satu.baris.get(kunci)?.el.remove();
      satu.baris.delete(kunci);
    }
    satu.ukur = true;
  }

  let rintangan: Kotak[] = [];
  let diperiksa = Number.NEGATIVE_INFINITY;
  // One label is placed at a time: what the search for its place goes by stands here, since it runs every frame.
  let batas = { w: 0, h: 0 };
  /** Number of labels that are already placed. */
  let sampai = 0;
  /** Where it would stand if nothing were in its way, and where it stood a frame ago. */
  let asalX = 0;
  let asalY = 0;
  let laluX = 0;
  let laluY = 0;
  let terbaik = 0;

  /** Raises a label until it stands clear of those that are already placed. */
  function hindari(satu: Label) {
    for (let kali = 0; kali < MAKS_NAIK; kali++) {
      let halangan: Label | null = null;
      for (let i = 0; i < sampai && !halangan; i++) {
        const lain = urut[i];
        if (lain.sembunyi) continue;
        const dekat = Math.abs(satu.px - lain.px) < (satu.w + lain.w) / 2 + SELA;
        if (dekat && satu.py > lain.py - lain.h && satu.py - satu.h < lain.py) halangan = lain;
      }
      if (!halangan) return;
      satu.py = halangan.py - halangan.h - SELA;
    }
  }

  /** Whether a label would cover something at a place. */
  function menutup({ w, h }: Label, px: number, py: number): boolean {
    for (const kotak of rintangan) {
      const samping = px + w / 2 > kotak.x && px - w / 2 < kotak.x + kotak.w;
      if (samping && py > kotak.y && py - h < kotak.y + kotak.h) return true;
    }
    return false;
  }
  function menutupLabel({ w, h }: Label, px: number, py: number): boolean {
    for (let i = 0; i < sampai; i++) {
      const lain = urut[i];
      if (lain.sembunyi) continue;
      if (Math.abs(px - lain.px) < (w + lain.w) / 2 && py > lain.py - lain.h && py - h < lain.py) return true;
    }
    return false;
  }

  function coba(satu: Label, x: number, y: number) {
    const { w, h } = satu;
    if (x < w / 2 || x > batas.w - w / 2 || y < h || y > batas.h) return;
    const jauh = Math.abs(x - asalX) + Math.abs(y - asalY);
    // Of two places that are about as near it keeps the one that it has.
    const harga = jauh + 0.5 * (Math.abs(x - laluX) + Math.abs(y - laluY));
    if (jauh > JAUH * Math.max(batas.w, batas.h) || harga >= terbaik) return;
    if (menutup(satu, x, y) || menutupLabel(satu, x, y)) return;
    terbaik = harga;
    satu.px = x;
    satu.py = y;
  }

  /** Moves a label that covers something to the nearest free place; without one it stays, and the answer is false. */
  function minggir(satu: Label): boolean {
    const { px, py, w, h } = satu;
    asalX = px;
    asalY = py;
    if (!menutup(satu, px, py)) return true;
    terbaik = Number.POSITIVE_INFINITY;
    for (const kotak of rintangan) {
      coba(satu, kotak.x - SELA - w / 2, py);
      coba(satu, kotak.x + kotak.w + SELA + w / 2, py);
      coba(satu, px, kotak.y - SELA);
      coba(satu, px, kotak.y + kotak.h + SELA + h);
    }
    return terbaik < Number.POSITIVE_INFINITY;
  }

  function tata(mobil?: Kotak) {
    batas = ukuran();
    const { w: W, h: H } = batas;
    const kini = performance.now();
    if (kini - diperiksa >= JEDA_PERIKSA_MS) {
      diperiksa = kini;
      rintangan = [...kotakTetap(k), ...kotakSesekali(k), ...kotakKartu(k)];
      if (mobil) rintangan.push({ x: mobil.x * W, y: mobil.y * H, w: mobil.w * W, h: mobil.h * H });
    }
    urut.length = 0;
    for (const satu of label.values()) {
      if (satu.ukur) {
        satu.w = satu.el.offsetWidth;
        satu.h = satu.el.offsetHeight;
        satu.ukur = false;
      }
      urut.push(satu);
    }
    urut.sort((a, b) => b.y - a.y);
    for (let i = 0; i < urut.length; i++) {
      const satu = urut[i];
      const { px, py } = satu;
      satu.px = jepit(satu.x * W, satu.w / 2 + 2, W - satu.w / 2 - 2);
      satu.py = satu.y * H;
      if (k.tampilan === '2.5d') satu.py = Math.max(satu.py, satu.h + 0.1 * H);
      laluX = satu.baru ? satu.px : px;
      laluY = satu.baru ? satu.py : py;
      sampai = i;
      hindari(satu);
      const bebas = minggir(satu);
      if (bebas === satu.sembunyi) {
        satu.sembunyi = !bebas;
        satu.el.style.visibility = bebas ? '' : 'hidden';
      }
      const lompat = !satu.baru && Math.hypot(satu.px - px, satu.py - py) > LOMPAT;
      satu.baru = false;
      satu.sisaX = SISA_LUNCUR * (satu.sisaX + (lompat ? px - satu.px : 0));
      satu.sisaY = SISA_LUNCUR * (satu.sisaY + (lompat ? py - satu.py : 0));
      taruh(satu, Math.round(satu.px + satu.sisaX), Math.round(satu.py + satu.sisaY));
    }
  }

  return {
    orang(id: string | number, isi: LabelOrang) {
      let satu = label.get(id);
      if (!satu) {
        satu = buat();
        label.set(id, satu);
      }
      satu.segar = true;
      satu.x = isi.x;
      satu.y = isi.y;
      // The latest senders come last.
      const dari = Math.max(0, isi.baris.length - Math.max(1, Math.floor(MAKS_BARIS / label.size)));
      const kunci = kunciIsi(isi, dari);
      if (kunci === satu.isi) return;
      const kini = performance.now();
      if (k.tampilan === '2.5d' && kini - satu.ditulis < JEDA_TULIS_MS) return;
      satu.isi = kunci;
      satu.ditulis = kini;
      tulis(satu, isi, dari);
    },
    selesai(mobil?: Kotak) {
      if (label.size === 0) return;
      for (const [id, satu] of label) {
        if (!satu.segar) {
          satu.el.remove();
          label.delete(id);
        }
        satu.segar = false;
      }
      if (label.size > 0) tata(mobil);
    },
  };
}
