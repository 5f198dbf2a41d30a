/*
 * Builds the banner as page elements and takes it away again, either after its time or when the
 * caller asks. At most one stands at a time, and the page mark 'war' is set for as long as it
 * does.
 */
import { tandaiHalaman } from '../../hud/tanda-halaman';
import './judul.css';

const PERGI_MS = 1700;
const HILANG_MS = 2300;

function buat(kelas: string, isi: string | HTMLElement[]) {
  const elemen = document.createElement('div');
  elemen.className = kelas;
  elemen.append(...(typeof isi === 'string' ? [isi] : isi));
  return elemen;
}

const kotakTim = (tim: string, judul: string, nama: string) => {
  const oleh = document.createElement('b');
  oleh.textContent = nama;
  oleh.dir = 'auto';
  const kotak = buat(`sn-tim ${tim}`, judul);
  if (nama) kotak.append(oleh);
  return kotak;
};

/** The banner that calls out a war, with the strongest sender of each team. */
export function buatJudulPerang() {
  let judul: HTMLElement | null = null;
  let jam: ReturnType<typeof setTimeout>[] = [];

  function hapus() {
    // Does nothing without a banner, so the caller may ask on every frame.
    if (!judul) return;
    for (const satu of jam) clearTimeout(satu);
    jam = [];
    judul.remove();
    judul = null;
    tandaiHalaman('war', false);
  }

  return {
    tampilkan(maju: string, mundur: string) {
      // Also stops the old timers, which would otherwise act on the new banner and remove it too
      // early.
      hapus();
      const baru = buat('sn-judul', [
        buat('sn-pita', [kotakTim('maju', 'TIM MAJU', maju), kotakTim('mundur', 'TIM MUNDUR', mundur)]),
        buat('sn-war', 'WAR!'),
      ]);
      judul = baru;
      tandaiHalaman('war', true);
      (document.getElementById('hud')?.parentElement ?? document.body).append(baru);
      jam = [setTimeout(() => baru.classList.add('pergi'), PERGI_MS), setTimeout(hapus, HILANG_MS)];
    },
    hapus,
  };
}
