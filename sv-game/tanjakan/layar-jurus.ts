import './layar-jurus.css';
import { lebihDariSemua } from '../runtime/terbesar';
import { ADEGAN_25 } from '../shared/tanjakan/adegan-25d';
import { JURUS_WILAYAH } from '../shared/tanjakan/jurus';

const LAMA_MS = 3600;
/** Its giver's next gifts keep it up to here. */
const LAMA_MAKS_MS = 7200;
/** Who finds no place here still has a ribbon. */
const MAKS_TUNGGU = 3;
const WARNA = { maju: '#7CFFC4', mundur: '#FF7A2A' } as const;
const KABUT = { maju: '6 48 34', mundur: '64 22 8' } as const;

interface Pengumuman {
  id: string;
  nama: string;
  n: number;
  /** Coins of all its gifts. */
  nilai: number;
}

function ambilLayar() {
  let layar = document.getElementById('tn-jurus');
  if (!layar) {
    layar = document.createElement('div');
    layar.id = 'tn-jurus';
    layar.innerHTML = '<img alt=""><b></b><span></span>';
    document.body.append(layar);
  }
  return layar;
}

/**
 * Announces special moves over the whole screen, for views that do not stage them themselves. While the announcement shows
 * the game can't be seen: the next one waits for as long as the last one has covered it, unless it outdoes them all.
 */
export function buatLayarJurus() {
  const tunggu: Pengumuman[] = [];
  let keadaan: 'kosong' | 'tampil' | 'istirahat' = 'kosong';
  /** The one that shows, or has shown last. */
  let kini: Pengumuman | null = null;
  let sejak = 0;
  let jam: ReturnType<typeof setTimeout> | undefined;

  function tulis({ id, nama, n }: Pengumuman) {
    const jurus = JURUS_WILAYAH[id];
    const layar = ambilLayar();
    const sisi = jurus.golongan === 'maju' ? 'maju' : 'mundur';
    const [gambar, judul, ket] = layar.children;
    const alamat = `./tanjakan2d/wilayah/${sisi}-jurus.webp`;
    if (gambar.getAttribute('src') !== alamat) gambar.setAttribute('src', alamat);
    judul.textContent = jurus.jurus;
    const pengirim = nama.replace(/[<>&"]/g, '') || 'penonton';
    ket.textContent = `${jurus.label} · ${pengirim}${n > 1 ? ` ×${n}` : ''}`;
    layar.style.setProperty('--warna', WARNA[sisi]);
    layar.style.setProperty('--kabut', KABUT[sisi]);
    // The first showing fades in too: the element has to be laid out once in its hidden state.
    layar.getBoundingClientRect();
    layar.classList.add('tampil');
  }

  function nanti(ms: number, kerja: () => void) {
    clearTimeout(jam);
    jam = setTimeout(kerja, ms);
  }

  function tampilkan(satu: Pengumuman) {
    keadaan = 'tampil';
    kini = satu;
    sejak = performance.now();
    ADEGAN_25.jurus = satu.nama;
    tulis(satu);
    nanti(LAMA_MS, sembunyikan);
  }

  function sembunyikan() {
    ambilLayar().classList.remove('tampil');
    keadaan = 'istirahat';
    ADEGAN_25.jurus = null;
    nanti(performance.now() - sejak, () => {
      keadaan = 'kosong';
      const berikut = tunggu.shift();
      if (berikut) tampilkan(berikut);
    });
  }

  return (id: string, nama = '', n = 1, koin = 0): void => {
    if (!JURUS_WILAYAH[id]) return;
    const baru = { id, nama, n, nilai: n * koin };
    const tampak = keadaan === 'tampil' ? kini : null;
    const ada = [tampak, ...tunggu].find((satu) => satu?.id === id && satu.nama === nama);
    if (ada) {
      ada.n += n;
      ada.nilai += baru.nilai;
      if (ada !== tampak) return;
      tulis(ada);
      const sisa = LAMA_MAKS_MS - (performance.now() - sejak);
      if (tunggu.length === 0) nanti(Math.min(LAMA_MS, sisa), sembunyikan);
      return;
    }
    const lain = tunggu.reduce((jumlah, { nilai }) => jumlah + nilai, kini?.nilai ?? 0);
    if (keadaan === 'kosong' || lebihDariSemua(baru.nilai, lain)) tampilkan(baru);
    else if (tunggu.length < MAKS_TUNGGU) tunggu.push(baru);
  };
}
