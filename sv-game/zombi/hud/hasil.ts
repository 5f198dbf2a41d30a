/*
 * Builds the result card once and returns the function that fills it, so showing a round only
 * rewrites texts and rows in elements that already exist.
 */
import { DAFTAR_TIM_ZOMBI, TIM_ZOMBI } from '../../shared/zombi/aksi';
import type { HasilZombi } from '../../shared/zombi/hasil';
import { tambah } from './elemen';
import { htmlBaris } from './papan';

/** The card with a round's winner and both podiums; null fades it out. */
export function buatKartuHasil(akar: HTMLElement) {
  const el = tambah(akar, 'zb-hasil');
  const judul = tambah(el, 'zb-hasil-judul');
  const keterangan = tambah(el, 'zb-hasil-ronde');
  tambah(el, 'zb-hasil-podium', 'PODIUM PER TIM');
  const tabel = tambah(el, 'zb-hasil-tabel');
  const kolom = DAFTAR_TIM_ZOMBI.map((tim) => {
    const wadah = tambah(tabel, `zb-hasil-kolom zb-${tim}`, `<div class="zb-hasil-tim">${TIM_ZOMBI[tim].nama}</div>`);
    return { golongan: TIM_ZOMBI[tim].golongan, isi: tambah(wadah, 'zb-hasil-isi') };
  });

  return (hasil: HasilZombi | null, avatarDari?: (nama: string) => string): void => {
    el.classList.toggle('on', hasil !== null);
    // The last result's text stays in place, so the card does not go blank while it fades.
    if (!hasil) return;
    // Assigning the whole class drops the team class of the former winner.
    judul.className = `zb-hasil-judul zb-${hasil.pemenang}`;
    judul.textContent = `${TIM_ZOMBI[hasil.pemenang].nama.toUpperCase()} MENANG`;
    keterangan.textContent = `Ronde ${hasil.ronde} · WIN ${hasil.win}${hasil.juara ? ' · TARGET TERCAPAI!' : ''}`;
    for (const { golongan, isi } of kolom) {
      // A missing podium yields no rows, so the placeholder shows; an empty address from
      // avatarDari falls back to the av stored with the result.
      const baris = (hasil.podium?.[golongan] ?? []).map(({ peringkat, nama, koin, av }) =>
        htmlBaris(peringkat, nama, koin, avatarDari?.(nama) || av),
      );
      isi.innerHTML = baris.join('') || '<div class="zb-baris zb-kosong">belum ada pemberi gift</div>';
    }
  };
}
