import './layar-jurus.css';
import { JURUS_WILAYAH } from '../shared/tanjakan/jurus';

const LAMA_MS = 3600;
const WARNA = { maju: '#7CFFC4', mundur: '#FF7A2A' } as const;
const KABUT = { maju: '6 48 34', mundur: '64 22 8' } as const;

let sembunyi: ReturnType<typeof setTimeout> | undefined;

/** Announces a special move over the whole screen, for views that do not stage it themselves. */
export function tampilkanJurus(id: string, nama = '', n = 1): void {
  const jurus = JURUS_WILAYAH[id];
  if (typeof document === 'undefined' || !jurus) return;
  let layar = document.getElementById('tn-jurus');
  if (!layar) {
    layar = document.createElement('div');
    layar.id = 'tn-jurus';
    layar.innerHTML = '<img alt=""><b></b><span></span>';
    document.body.append(layar);
  }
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
  clearTimeout(sembunyi);
  sembunyi = setTimeout(() => layar.classList.remove('tampil'), LAMA_MS);
}
