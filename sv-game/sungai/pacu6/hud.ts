/*
 * Draws the race's overlay: the ranking, the progress bar, a timed banner, the camera's name and
 * the result board. Ranking cells are fixed by place, and update moves boats through them from the
 * order and distances in the race state. Banner, camera label and result change by calls of their
 * own, except that update also feeds the countdown to the banner.
 */
import { buatElemen } from '../../runtime/elemen';
import { bilaBerubah } from '../../runtime/hud/penulis';
import { type KeadaanLombaPacu6, PANJANG_LOMBA_PACU6, WARNA_PERAHU_PACU6 } from './balap';
import './hud.css';
import { NAMA_SUDUT, type Sudut } from './kamera';

const tulisan = (tag: 'b' | 'i' | 'span' | 'h2', textContent = '') =>
  Object.assign(document.createElement(tag), { textContent });

function buatSel(peringkat: number) {
  const [nomor, ket] = [tulisan('i'), tulisan('span')];
  const el = buatElemen('div', '', [tulisan('b', String(peringkat)), nomor, ket]);
  return {
    el,
    perahu: bilaBerubah<number>((k) => {
      el.style.setProperty('--warna', WARNA_PERAHU_PACU6[k].warna);
      nomor.textContent = String(k + 1);
      if (peringkat === 1) ket.textContent = WARNA_PERAHU_PACU6[k].nama;
    }),
    tertinggal: bilaBerubah<number>((meter) => {
      // The sign depends on the rounded gap: 7.6 m behind reads "-8 m", but 0.4 m reads "0 m". The
      // first cell keeps the boat's name instead.
      if (peringkat > 1) ket.textContent = `${meter > 0 ? '-' : ''}${meter} m`;
    }),
  };
}

export function buatHudPacu6(induk: HTMLElement) {
  const sel = WARNA_PERAHU_PACU6.map((_, j) => buatSel(j + 1));
  const judul = buatElemen('div', 'p6-judul', [tulisan('span', 'LOMBA PERAHU '), tulisan('b', 'AKBAR')]);
  const [klasemen, maju, teksSpanduk, label, kotakHasil] = ['klasemen', 'maju', 'spanduk', 'kamera', 'hasil'].map(
    (nama) => buatElemen('div', `p6-${nama}`),
  );
  const isi = maju.appendChild(tulisan('i'));
  induk.append(buatElemen('div', 'p6', [judul, klasemen, maju, teksSpanduk, label, kotakHasil]));
  // Takes whole thousandths, so 500 fills half the bar.
  const tulisMaju = bilaBerubah<number>((permil) => {
    isi.style.transform = `scaleX(${permil / 1000})`;
  });
  let sembunyi: ReturnType<typeof setTimeout> | undefined;

  function spanduk(teks: string, singkat = false) {
    if (teksSpanduk.textContent !== teks) teksSpanduk.textContent = teks;
    teksSpanduk.classList.toggle('tampil', true);
    // Without this, the timer of an earlier text would hide the new one too soon. During the
    // countdown each update restarts it, so the banner stays up between numbers.
    clearTimeout(sembunyi);
    sembunyi = setTimeout(() => teksSpanduk.classList.remove('tampil'), singkat ? 600 : 1400);
  }

  function update({ fase, t, rata, urut, pos }: KeadaanLombaPacu6) {
    // The ranking stays empty until the first update; later ones reuse the same cells.
    if (!klasemen.firstElementChild) klasemen.append(...sel.map(({ el }) => el));
    for (let j = 0; j < sel.length; j++) {
      sel[j].perahu(urut[j]);
      sel[j].tertinggal(Math.round(pos[urut[0]] - pos[urut[j]]));
    }
    // Follows the fleet's mean and not the leader, so it can stop short of full at the finish: a
    // mean of 880 m gives 978.
    tulisMaju(Math.round(1000 * Math.min(1, rata / PANJANG_LOMBA_PACU6)));
    // Rounded up, so 2.3 seconds left shows 3 and the last second shows 1, not 0.
    if (fase === 'hitung') spanduk(String(Math.ceil(t)), true);
  }

  // Null empties the board; an order fills it afresh, with the winner in the heading.
  function hasil(urutan: readonly number[] | null) {
    if (!urutan) return kotakHasil.replaceChildren();
    const perahu = urutan.map((k) => WARNA_PERAHU_PACU6[k]);
    const baris = perahu.map(({ nama, warna }, j) => {
      const el = buatElemen('div', '', [tulisan('b', String(j + 1)), tulisan('i'), tulisan('span', nama)]);
      el.style.setProperty('--warna', warna);
      return el;
    });
    kotakHasil.replaceChildren(tulisan('h2', `${perahu[0].nama.toUpperCase()} MENANG!`), ...baris);
  }

  function sudut(nama: Sudut) {
    label.textContent = `Kamera · ${NAMA_SUDUT[nama]}`;
  }

  return { update, spanduk, sudut, hasil };
}

export type HudPacu6 = ReturnType<typeof buatHudPacu6>;
