import { bilaBerubah, penulisKelas, tambah, tulisAkhirNama } from '../../runtime/hud/penulis';
import { jepit } from '../../shared/bersih/saring';
import type { PinNama } from '../barisan';
import { buatWajah, htmlMahkota } from './bagian';
import type { LayarHud } from './tipe';

const BANYAK_PIN = 4;
/** In HUD units: the margins, the top in landscape, a pin's height before it is measured, the gap between pins. */
const JARAK = { kiri: 2, kanan: 11, atasDatar: 20, tinggiAwal: 3, sela: 0.3 };
const UMUR_KOTAK = 2;
const PERCOBAAN = 4;

/** A pin on the screen. (x, y) is the middle of its lower edge, in pixels. */
export interface LetakPin {
  aktif: boolean;
  nama: string;
  /** The edge at which it is held while its figure is out of view. */
  tepi: '' | 'kiri' | 'kanan';
  x: number;
  y: number;
  w: number;
  h: number;
}

interface Slot extends LetakPin {
  /** The highest that it may stand. */
  yMin: number;
  isi(pin: PinNama): void;
  ukur(): void;
  tulis(): void;
}

/** Moves an element so that the middle of its lower edge is at a point. */
export function penulisLetak(el: HTMLElement): (x: number, y: number) => void {
  let xKini = Number.NaN;
  let yKini = Number.NaN;
  return (x, y) => {
    if (Math.abs(x - xKini) < 0.25 && Math.abs(y - yKini) < 0.25) return;
    xKini = x;
    yKini = y;
    el.style.transform = `translate(${x.toFixed(1)}px,${y.toFixed(1)}px) translate(-50%,-100%)`;
  };
}

function buatSlot(lapis: HTMLElement): Slot {
  const el = tambah(lapis, 'pd-nama mati', htmlMahkota());
  const wajah = buatWajah(el);
  const teks = tambah(el, 'pd-nama-teks akhir-nama');
  const mati = penulisKelas(el, 'mati');
  const letak = penulisLetak(el);
  const tepi = bilaBerubah<string>((sisi) => el.setAttribute('data-tepi', sisi));
  let raja = false;
  let mahkota = false;

  const slot: Slot = {
    ...{ aktif: false, nama: '', tepi: '', x: 0, y: 0, w: 0, h: 0, yMin: 0 },
    isi(pin) {
      if (!wajah(pin.nama, pin.av) && pin.raja === raja && pin.mahkota === mahkota) return;
      ({ raja, mahkota } = pin);
      slot.nama = pin.nama;
      slot.w = 0;
      el.classList.toggle('raja', raja);
      el.classList.toggle('mahkota', mahkota || raja);
      tulisAkhirNama(teks, raja ? 'Raja Oyen · ' : '', pin.nama);
    },
    ukur() {
      slot.w = el.offsetWidth;
      slot.h = el.offsetHeight;
    },
    tulis() {
      mati(!slot.aktif);
      if (!slot.aktif) return;
      tepi(slot.tepi);
      letak(slot.x, slot.y);
    },
  };
  return slot;
}

const bertumpuk = (a: LetakPin, b: LetakPin, sela: number) =>
  Math.abs(a.x - b.x) < (a.w + b.w) / 2 && Math.abs(a.y - b.y) < Math.max(a.h, b.h) + sela - 1e-6;

const terendahDulu = (a: LetakPin, b: LetakPin) => Number(b.aktif) - Number(a.aktif) || b.y - a.y;

/** The names over the leading figures. They stay in the play band, clear of each other and of the `penghalang`. */
export function buatPin(layar: LayarHud, penghalang: readonly HTMLElement[]) {
  const lapis = tambah(layar.akar, 'pd-label');
  const semua = Array.from({ length: BANYAK_PIN }, () => buatSlot(lapis));
  const urut = [...semua];
  const batas = { kiri: 0, kanan: 0, atas: 0, bawah: 0 };
  let kotak: { kiri: number; kanan: number; bawah: number }[] = [];
  let kotakT = Number.NEGATIVE_INFINITY;

  function ukur() {
    const { u, datar, atas, pitaAtas, pitaBawah } = layar.tata;
    batas.kiri = JARAK.kiri * u;
    batas.kanan = layar.lebar - JARAK.kanan * u;
    batas.atas = datar ? atas * layar.tinggi + JARAK.atasDatar * u : pitaAtas;
    batas.bawah = pitaBawah;
    for (const slot of semua) slot.w = 0;
    kotak = [];
    kotakT = Number.NEGATIVE_INFINITY;
  }

  function ukurPenghalang(t: number) {
    kotakT = t;
    kotak = penghalang
      .filter((el) => el.offsetWidth > 0)
      .map((el) => ({
        kiri: el.offsetLeft,
        kanan: el.offsetLeft + el.offsetWidth,
        bawah: el.offsetTop + el.offsetHeight,
      }));
  }

  /** The lower edge of the `penghalang` that stand over a stretch of the width, 0 without any. */
  function bawahPenghalang(x: number, separuh: number): number {
    let terbawah = 0;
    for (const { kiri, kanan, bawah } of kotak) {
      if (x + separuh > kiri && x - separuh < kanan) terbawah = Math.max(terbawah, bawah);
    }
    return terbawah;
  }

  function tempatkan(slot: Slot, { sx, sy }: PinNama, sela: number) {
    const separuh = slot.w / 2;
    slot.x = jepit(sx, batas.kiri + separuh, batas.kanan - separuh);
    slot.tepi = sx < 0 ? 'kiri' : sx > layar.lebar ? 'kanan' : '';
    slot.yMin = slot.h + Math.max(batas.atas, bawahPenghalang(slot.x, separuh) + sela);
    slot.y = jepit(sy, slot.yMin, batas.bawah);
  }

  /** Moves the pin at a place of `urut` off those before it: up, and where there is no room left, only down from then on. */
  function hindar(ke: number, sela: number) {
    const slot = urut[ke];
    let turun = false;
    for (let coba = 0, i = 0; coba < PERCOBAAN && i < ke; i++) {
      const lain = urut[i];
      if (!bertumpuk(slot, lain, sela)) continue;
      const diAtas = lain.y - lain.h - sela;
      turun ||= diAtas < slot.yMin;
      slot.y = turun ? Math.min(batas.bawah, lain.y + slot.h + sela) : diAtas;
      coba++;
      i = -1;
    }
  }

  function perbarui(pin: readonly PinNama[], t: number) {
    const { u, datar } = layar.tata;
    const sela = JARAK.sela * u;
    for (let i = 0; i < BANYAK_PIN; i++) {
      const slot = semua[i];
      slot.aktif =
        layar.overlay.label && i < pin.length && pin[i].sy <= batas.bawah + 2 * (slot.h || JARAK.tinggiAwal * u);
      if (slot.aktif) slot.isi(pin[i]);
    }
    // Boxes are read only after all texts are written, so the page is laid out once.
    if (datar && t - kotakT >= UMUR_KOTAK) ukurPenghalang(t);
    for (let i = 0; i < BANYAK_PIN; i++) {
      if (!semua[i].aktif) continue;
      if (semua[i].w === 0) semua[i].ukur();
      tempatkan(semua[i], pin[i], sela);
    }
    urut.sort(terendahDulu);
    for (let i = 0; i < BANYAK_PIN; i++) {
      if (urut[i].aktif) hindar(i, sela);
      urut[i].tulis();
    }
  }

  /** A viewer's pin while it stands over his head. */
  function cari(nama: string): LetakPin | null {
    for (const slot of semua) if (slot.aktif && slot.nama === nama && !slot.tepi) return slot;
    return null;
  }

  return { batas, ukur, perbarui, cari, bawahPenghalang };
}

export type PinHud = ReturnType<typeof buatPin>;
