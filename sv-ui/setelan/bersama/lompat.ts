import './lompat.css';
import { useEffect } from 'react';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';

// Opens a long page at one of its sections, which lights up for a moment.

/** On the window: a page that was opened at a section jumps there again. */
export const PERISTIWA_LOMPAT_ULANG = 'sv-lompat-ulang';

const WAKTU_SOROT_MS = 2700;
const JEDA_COBA_MS = 80;
/** Long enough for a section that waits for its data. */
const COBA_MAKS = 21;
const JARAK_ATAS = 16;
const JARAK_BILAH = 8;

const pemadam = new WeakMap<Element, ReturnType<typeof setTimeout>>();

function sorotBagian(elemen: HTMLElement): void {
  const padam = () => elemen.classList.remove('lompat-sorot', 'lompat-rel');
  padam();
  // A layout in between starts the animation anew.
  void elemen.offsetWidth;
  if (getComputedStyle(elemen).position === 'static') elemen.classList.add('lompat-rel');
  elemen.classList.add('lompat-sorot');
  clearTimeout(pemadam.get(elemen));
  pemadam.set(elemen, setTimeout(padam, WAKTU_SOROT_MS));
}

/** The desktop's pages scroll inside `.main`; on the phone the document does, under its header. */
function gulirKeBagian(id: string, halus = true): boolean {
  const elemen = document.getElementById(id);
  if (!elemen) return false;
  const wadah = elemen.closest<HTMLElement>('.main');
  const tinggi = (pemilih: string) => (wadah ?? document).querySelector<HTMLElement>(pemilih)?.offsetHeight ?? 0;
  const { top } = elemen.getBoundingClientRect();
  let letak = top + scrollY - tinggi('.hp-kepala');
  if (wadah) {
    const kotak = wadah.getBoundingClientRect();
    // Under a zoom, drawn pixels are not those that it scrolls by.
    const skala = (kotak.height && wadah.offsetHeight / kotak.height) || 1;
    letak = (top - kotak.top) * skala + wadah.scrollTop;
  }
  const bilah = tinggi('.kontrol-jump');
  const tujuan = Math.max(0, letak - (bilah && bilah + JARAK_BILAH) - JARAK_ATAS);
  (wadah ?? window).scrollTo({ top: tujuan, behavior: halus ? 'smooth' : 'instant' });
  sorotBagian(elemen);
  return true;
}

/** `peta` gives the element id of each section key; a key that it lacks leaves the page where it is. */
export function pakaiLompatBagian(kunci: string | undefined, peta?: Readonly<Record<string, string>>): void {
  const tujuan = peta && ambilMilik(peta, kunci);
  // biome-ignore lint/correctness/useExhaustiveDependencies: two keys may share a section, and each new address starts at the top.
  useEffect(() => {
    if (!tujuan) return;
    const lompat = () => gulirKeBagian(tujuan);
    let sisa = COBA_MAKS;
    const coba = setInterval(() => {
      if (lompat() || --sisa === 0) clearInterval(coba);
    }, JEDA_COBA_MS);
    addEventListener(PERISTIWA_LOMPAT_ULANG, lompat);
    return () => {
      clearInterval(coba);
      removeEventListener(PERISTIWA_LOMPAT_ULANG, lompat);
    };
  }, [kunci, tujuan]);
}
