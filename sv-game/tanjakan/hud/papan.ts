/*
 * Keeps the three strongest pushers of each side as rows that slide between places, marks those
 * who overtake, and gives way while the duel's bar covers the board. An update treats both sides
 * alike: first the total, then up to three entries, then the release of rows whose names are gone.
 * Rows live in a map by name, so an element survives a change of place, and a leaving row stays in
 * that map until its timer removes it.
 */
import { htmlAvatar, SVG_MAHKOTA } from '../../shared/hud';
import { luasTumpang } from '../../shared/tanjakan/tabel';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import type { BarisPapan, KeadaanPapan } from '../tipe';
import { amankanTeksHud, fmtAngka, potongNama } from './ikon';
import type { KonteksHud } from './konteks';
import { saatBerubah } from './saat-berubah';

/**
 * Also the place given to new and leaving rows: visible places run from 0 to 2, so 3 lies just
 * below them.
 */
const TEMPAT = 3;
/** Height of a row in units. */
const TINGGI_BARIS = 7.6;
const LAMA_PERGI_MS = 450;
const LAMA_SALIP_MS = 1700;
/** The duel's bar takes the board's place when it covers more than this share of it. */
const BAGIAN_TERTUTUP = 0.3;
/** Boxes are read at most this often: each reading may cost a layout. */
const JEDA_PERIKSA_MS = 250;

interface Baris {
  el: HTMLElement;
  /** Place from 0; after the last one while it leaves. */
  urut: number;
  /**
   * Set once an avatar was given. A row made without one gets it later, but a later change of
   * avatar is not drawn.
   */
  av: boolean;
  pergi: boolean;
  jamSalip: ReturnType<typeof setTimeout> | undefined;
  meter(m: number): void;
  isi(persen: number): void;
}

interface Sisi {
  daftar: HTMLElement;
  baris: Map<string, Baris>;
  total(m: number): void;
}

/** The board of the strongest pushers of both teams. */
export function buatPapan(k: KonteksHud, aduAktif: () => boolean) {
  const papan = k.el('h-papan');
  const label = k.el('pp-label');
  const tampil = saatBerubah((on: boolean) => void papan.classList.toggle('tampil', on));
  // Kept from the last state that was not null, because ronde needs it when no state is at hand.
  let live = false;
  let ronde = 1;

  const tulisLabel = saatBerubah((sepanjangLive: boolean, nomor: number) => {
    label.textContent = sepanjangLive ? 'Sepanjang live' : `Ronde ${nomor}`;
  });

  const buatSisi = (tim: Tim): Sisi => {
    const el = papan.querySelector(`.pp-sisi.${tim}`)!;
    const total = el.querySelector('.pp-total')!;
    return {
      daftar: el.querySelector('.pp-daftar')!,
      baris: new Map(),
      total: saatBerubah((m: number) => {
        total.textContent = `${tim === 'maju' ? '+' : '−'}${fmtAngka(m)} m`;
      }),
    };
  };
  const sisi: Record<Tim, Sisi> = { maju: buatSisi('maju'), mundur: buatSisi('mundur') };

  function buatBaris(nama: string, av: string): Baris {
    const el = document.createElement('div');
    el.className = 'pp-baris';
    // The name is cut before amankanTeksHud gets it, so the cut cannot fall inside what that
    // function returns.
    el.innerHTML = `<span class="pp-rank"><span class="pp-mahkota">${SVG_MAHKOTA}</span><b></b></span><span class="pp-av">${htmlAvatar(nama, av, 'av')}</span><span class="pp-isi"><span class="pp-nama" dir="auto">${amankanTeksHud(potongNama(nama, 16))}<em>MENYALIP!</em></span><span class="pp-bar"><i></i></span></span><b class="pp-m"></b>`;
    const angka = el.querySelector<HTMLElement>('.pp-m')!;
    const bar = el.querySelector<HTMLElement>('.pp-bar i')!;
    return {
      el,
      urut: TEMPAT,
      av: Boolean(av),
      pergi: false,
      jamSalip: undefined,
      meter: saatBerubah((m: number) => {
        const pertama = angka.textContent === '';
        angka.textContent = `${fmtAngka(m)} m`;
        if (!pertama) k.ulang(angka, 'baru');
      }),
      isi: saatBerubah((persen: number) => {
        bar.style.width = `${persen}%`;
      }),
    };
  }

  function tandaiSalip(baris: Baris) {
    k.ulang(baris.el, 'salip');
    // Without this an earlier timer would end the mark too soon: overtaking at 0 and again at 1000
    // ms has to last until 2700, not 1700.
    clearTimeout(baris.jamSalip);
    baris.jamSalip = setTimeout(() => k.lepas(baris.el, 'salip'), LAMA_SALIP_MS);
  }

  function taruh(baris: Baris, urut: number) {
    baris.urut = urut;
    baris.el.style.top = `calc(${(urut * TINGGI_BARIS).toFixed(1)}*var(--u))`;
  }

  function perbaruiBaris(
    { daftar, baris }: Sisi,
    { nama, m, av }: BarisPapan,
    urut: number,
    teratas: number,
    adaLain: boolean,
  ) {
    let satu = baris.get(nama);
    if (!satu) {
      satu = buatBaris(nama, av);
      baris.set(nama, satu);
      daftar.append(satu.el);
      if (adaLain) tandaiSalip(satu);
    } else if (urut < satu.urut) tandaiSalip(satu);
    if (av && !satu.av) {
      satu.av = true;
      satu.el.querySelector('.pp-av')!.innerHTML = htmlAvatar(nama, av, 'av');
    }
    if (satu.pergi) {
      satu.pergi = false;
      satu.el.classList.remove('pergi');
    }
    if (satu.urut !== urut || !satu.el.dataset.rank) {
      taruh(satu, urut);
      satu.el.dataset.rank = String(urut + 1);
      satu.el.querySelector('.pp-rank b')!.textContent = String(urut + 1);
    }
    satu.meter(Math.round(m * k.skala));
    // With the leader at 1000, a pusher with 250 gets 25%, and one with 10 gets 1, raised to 4 so
    // that a bar stays visible.
    satu.isi(Math.max(4, Math.round((m / teratas) * 100)));
  }

  function lepas({ baris }: Sisi, nama: string, satu: Baris) {
    satu.pergi = true;
    satu.el.classList.add('pergi');
    taruh(satu, TEMPAT);
    setTimeout(() => {
      // The name came back while its row was leaving, and perbaruiBaris has taken the row over
      // again.
      if (!satu.pergi) return;
      satu.el.remove();
      // After ronde cleared the map the same name may own a new row, which this old timer must not
      // delete.
      if (baris.get(nama) === satu) baris.delete(nama);
    }, LAMA_PERGI_MS);
  }

  function perbaruiSisi(satu: Sisi, isi: readonly BarisPapan[], total: number) {
    satu.total(Math.round(total * k.skala));
    // Expects the strongest first. No entries, or a zero at the top, gives 1, so that no width is
    // divided by zero.
    const teratas = isi[0]?.m || 1;
    const banyak = Math.min(TEMPAT, isi.length);
    // Read before the loop adds rows; otherwise the second row of a fresh board would already be
    // marked as overtaking.
    const adaLain = satu.baris.size > 0;
    for (let i = 0; i < banyak; i++) perbaruiBaris(satu, isi[i], i, teratas, adaLain);
    for (const [nama, baris] of satu.baris) {
      if (baris.pergi) continue;
      let ada = false;
      for (let i = 0; i < banyak; i++) if (isi[i].nama === nama) ada = true;
      if (!ada) lepas(satu, nama, baris);
    }
  }

  let tertutup = false;
  let diperiksa = Number.NEGATIVE_INFINITY;
  function tertutupAdu(): boolean {
    if (!aduAktif() || !k.terlihat('tarik') || !k.terlihat('papan')) return false;
    const kini = performance.now();
    if (kini - diperiksa < JEDA_PERIKSA_MS) return tertutup;
    diperiksa = kini;
    const kotak = k.kotak(k.bungkus.papan);
    // A board box of 100 by 50 counts as covered once the overlap exceeds 1500.
    tertutup = luasTumpang(k.kotak(k.bungkus.tarik), kotak) > BAGIAN_TERTUTUP * kotak.w * kotak.h;
    return tertutup;
  }

  return {
    update(isi: KeadaanPapan | null) {
      if (isi) live = isi.live;
      const ada = isi !== null && isi.maju.length + isi.mundur.length > 0;
      tampil(k.mode === 'atur' || (ada && !tertutupAdu()));
      if (!isi) return;
      tulisLabel(live, ronde);
      perbaruiSisi(sisi.maju, isi.maju, isi.tJ);
      perbaruiSisi(sisi.mundur, isi.mundur, isi.tM);
    },
    /** A new round begins: its board starts empty, but one of the whole live goes on. */
    ronde(nomor: number, baru: boolean) {
      // Stored even when the rows stay; the label shows it at the next update that brings a state.
      ronde = nomor;
      if (!baru || live) return;
      for (const tim of DAFTAR_TIM) {
        for (const { el } of sisi[tim].baris.values()) el.remove();
        sisi[tim].baris.clear();
      }
    },
  };
}
