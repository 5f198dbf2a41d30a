import type { BarisPanduan } from '../../shared/aturan/event';
import { adalahRekam, ambilMilik } from '../../shared/bersih/saring';
import { amankanHtml, fmtAngka, IKON_SVG, saringUrlGambar } from '../../shared/hud';
import type { Tim } from '../../shared/tim';

type Sisi = 'kiri' | 'kanan';

/** The overlay switches of a game that the panels read. */
export interface SetelanPanduan {
  /** The panels show until the streamer's key says otherwise. */
  panduan: boolean;
  /** Size in percent. */
  ukPanduan: number;
  /** Captions, gift pictures and highlights. */
  ket: boolean;
  gift: boolean;
  sorot: boolean;
}

export interface OpsiPanduan {
  /** Which team each side shows. */
  tim?: Record<Sisi, Tim>;
  judul?: Partial<Record<Sisi, string>>;
  /** Picture address of an action kind. */
  gambar?(kind: string): string;
  ket?(baris: BarisPanduan): string;
  /**
   * The height in HUD units at which an entry can be read. With it no entry is smaller; those for which a panel has no
   * room take turns.
   */
  tinggiBaca?(): number;
}

export interface PanelPanduan {
  setOverlay(setelan?: Partial<SetelanPanduan> | null, baris?: readonly BarisPanduan[] | null): void;
  /** Lights up the entry of a row that just fired. */
  sorot(id: string, kali?: number): void;
  /** Shows the panels or hides them, whatever the settings say; true when they show. */
  alih(): boolean;
  /** The panels show as soon as they have rows. */
  terbuka(): boolean;
  /** Fits the entries to the panels' height. */
  ukur(): void;
}

const SOROT_MS = 1800;
/** Pixels of a HUD unit where the HUD has none of its own. */
const U_BAWAAN = 5.4;
const TINGGI_MIN = 14;
/** HUD units between two entries, and of a panel's title. */
const CELAH = 0.6;
const JUDUL = 4;
/** How long a panel shows the same entries, unless a gift turns to its own. */
const GILIR_MS = 5000;
/** So much larger than readable an entry may grow where there is room. */
const LONGGAR = 1.2;

/** How many likes a row asks for, as its name says; "" for a single one and for all other rows. */
export const banyakLike = ({ ikon, nama }: BarisPanduan): string =>
  (ikon === 'like' && /\d[\d.]*/.exec(nama)?.[0]) || '';

/** The panels at both edges of the HUD that say which gift or free action does what for a team. */
export function buatPanduan(
  hud: HTMLElement,
  {
    tim = { kiri: 'maju', kanan: 'mundur' },
    judul = {},
    gambar = () => '',
    ket = (b) => b.ket,
    tinggiBaca,
  }: OpsiPanduan = {},
): PanelPanduan {
  const setelan: SetelanPanduan = { panduan: true, ukPanduan: 100, ket: true, gift: true, sorot: true };
  let baris: readonly BarisPanduan[] = [];
  let dipilih: boolean | undefined;
  const waktuSorot = new Map<string, ReturnType<typeof setTimeout>>();

  const panel = (['kiri', 'kanan'] as const).map((sisi) => {
    const elemen = document.createElement('div');
    elemen.className = `kit-pg ${sisi}`;
    elemen.hidden = true;
    return { sisi, elemen, sebanyak: 0, lembar: 0, sejak: 0 };
  });
  hud.prepend(...panel.map(({ elemen }) => elemen));
  addEventListener('resize', ukur);
  if (tinggiBaca) {
    setInterval(() => {
      for (const satu of panel) if (performance.now() - satu.sejak > GILIR_MS - 100) buka(satu, satu.lembar + 1);
    }, GILIR_MS);
  }

  function htmlLencana({ ikon, img }: BarisPanduan) {
    if (ikon) return `<i class="kit-pg-ik">${ambilMilik(IKON_SVG, ikon) ?? ''}</i>`;
    const alamat = setelan.gift && saringUrlGambar(img);
    return alamat ? `<img class="kit-pg-gift" src="${amankanHtml(alamat)}" alt="">` : '';
  }

  function htmlBaris(b: BarisPanduan) {
    const aksi = gambar(b.kind);
    const like = banyakLike(b);
    const isi = [
      aksi && `<img class="kit-pg-aksi" src="${amankanHtml(aksi)}" alt="">`,
      htmlLencana(b),
      b.koin > 0 && !b.ikon && `<b class="kit-pg-koin">${fmtAngka(b.koin)}</b>`,
      like && `<b class="kit-pg-koin suka">${like}</b>`,
      '<b class="kit-pg-n"></b>',
    ];
    const teks = setelan.ket ? `<span class="kit-pg-ket">${amankanHtml(ket(b))}</span>` : '';
    return `<div class="kit-pg-i" data-id="${amankanHtml(b.id)}"><div class="kit-pg-gbr">${isi.filter(Boolean).join('')}</div>${teks}</div>`;
  }

  const terbuka = () => dipilih ?? setelan.panduan;

  /** Closed panels have no entries, so that no picture is made and nothing lit for them. */
  function gambarUlang() {
    const tampil = terbuka();
    for (const { sisi, elemen } of panel) {
      const milik = tampil ? baris.filter((b) => b.tim === tim[sisi]) : [];
      elemen.hidden = milik.length === 0;
      elemen.dataset.n = String(milik.length);
      elemen.innerHTML = `<div class="kit-pg-judul">${amankanHtml(judul[sisi])}</div>${milik.map(htmlBaris).join('')}`;
    }
    hud.style.setProperty('--ph', String(setelan.ukPanduan / 100));
    hud.classList.toggle('ada-pg', tampil && baris.length > 0);
    ukur();
  }

  /** Shows the entries of one turn. */
  function buka(satu: (typeof panel)[number], lembar: number) {
    const semua = [...satu.elemen.querySelectorAll<HTMLElement>('.kit-pg-i')];
    const sebanyak = satu.sebanyak || semua.length;
    satu.lembar = semua.length > 0 ? lembar % Math.ceil(semua.length / sebanyak) : 0;
    satu.sejak = performance.now();
    for (const [i, entri] of semua.entries()) entri.hidden = Math.floor(i / sebanyak) !== satu.lembar;
  }

  /** Fits as many entries of a readable height as there is room for, evenly spread over the turns. */
  function bagi(satu: (typeof panel)[number], tinggi: number, u: number) {
    const n = Math.max(1, Number(satu.elemen.dataset.n));
    const muat = Math.floor((satu.elemen.clientHeight - JUDUL * u) / (tinggi + CELAH * u));
    satu.sebanyak = Math.ceil(n / Math.ceil(n / Math.max(1, muat)));
    const penuh = (satu.elemen.clientHeight - JUDUL * u) / satu.sebanyak - CELAH * u;
    satu.elemen.style.setProperty('--t', `${Math.max(tinggi, Math.min(LONGGAR * tinggi, penuh))}px`);
    buka(satu, satu.lembar);
  }

  function ukur() {
    const u = Number.parseFloat(hud.style.getPropertyValue('--u')) || U_BAWAAN;
    for (const satu of panel) {
      const { elemen } = satu;
      if (elemen.hidden) continue;
      if (tinggiBaca) {
        bagi(satu, (u * tinggiBaca() * setelan.ukPanduan) / 100, u);
        continue;
      }
      const n = Math.max(1, Number(elemen.dataset.n));
      const muat = (elemen.clientHeight - JUDUL * u - n * CELAH * u) / n;
      const t = Math.min((u * 9 * setelan.ukPanduan) / 100, muat);
      elemen.style.setProperty('--t', `${Math.max(TINGGI_MIN, t)}px`);
    }
  }

  /** The entries of a row; ids come from outside, so they are compared and never built into a selector. */
  const entri = (id: string) =>
    panel.flatMap(({ elemen }) =>
      [...elemen.querySelectorAll<HTMLElement>('.kit-pg-i')].filter((e) => e.dataset.id === id),
    );

  function perlihatkan(e: HTMLElement) {
    const satu = panel.find(({ elemen }) => elemen === e.parentElement);
    if (satu) buka(satu, Math.floor([...satu.elemen.querySelectorAll('.kit-pg-i')].indexOf(e) / satu.sebanyak));
  }

  function tulisKali(e: HTMLElement, teks: string) {
    const lencana = e.querySelector('.kit-pg-n');
    if (lencana) lencana.textContent = teks;
  }

  function sorot(id: string, kali = 1) {
    if (!setelan.sorot || !id) return;
    for (const e of entri(id)) {
      if (e.hidden) perlihatkan(e);
      e.classList.remove('nyala');
      // Reading the layout in between makes the animation start anew.
      void e.offsetWidth;
      e.classList.add('nyala');
      tulisKali(e, kali > 1 ? `×${fmtAngka(kali)}` : '');
    }
    clearTimeout(waktuSorot.get(id));
    waktuSorot.set(
      id,
      setTimeout(() => {
        waktuSorot.delete(id);
        for (const e of entri(id)) {
          e.classList.remove('nyala');
          tulisKali(e, '');
        }
      }, SOROT_MS),
    );
  }

  return {
    setOverlay(baru, barisBaru) {
      if (adalahRekam(baru)) Object.assign(setelan, baru);
      if (Array.isArray(barisBaru)) baris = barisBaru;
      gambarUlang();
    },
    sorot,
    alih() {
      dipilih = !terbuka();
      gambarUlang();
      return dipilih;
    },
    terbuka,
    ukur,
  };
}
