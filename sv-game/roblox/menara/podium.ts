/*
 * Paints the best givers of each side into a slot and decides how long they stay. `buatPodium`
 * asks `barisSisi` whether a side has a named row and only then builds the panel, whose rows come
 * through the same function, so check and picture agree. One timer, with classes on slot and root,
 * holds the state between calls.
 */
import { fmtAngka } from '../../shared/angka';
import { SISI_M, type Sisi } from '../../shared/menara/aksi';
import { fmtJam } from '../../shared/tangga/dorong';
import { fotoPenonton, namaPenonton, podium, tempatPodium } from '../bersama/penonton';
import { el, kotak, lukis, type Simpul } from '../bersama/simpul';
import type { Hasil } from './pesan';
import { judulSisi } from './sisi';

const TAMPIL_MS = 15_000;

/**
 * A side's own list wins even when it is empty, as `??` passes only null and undefined on to the
 * filtered common list.
 */
const barisSisi = (hasil: Hasil, sisi: Sisi) =>
  (hasil.podiumTim[sisi] ?? hasil.podium.filter((baris) => baris.sisi === sisi)).filter(({ nama }) => nama);

const podiumSisi = (hasil: Hasil, sisi: Sisi): Simpul =>
  kotak(
    [sisi, 'tim'],
    judulSisi(sisi, 'TIM '),
    podium(barisSisi(hasil, sisi), (baris) =>
      tempatPodium(
        baris.peringkat,
        fotoPenonton(baris),
        namaPenonton(baris.nama),
        kotak('koin', `${fmtAngka(baris.koin)} koin`),
      ),
    ),
  );

function panelPodium(hasil: Hasil): Simpul {
  const akhir = hasil.hasil === 'kalah' ? 'Tembok jebol' : 'Menang di puncak';
  const ronde = hasil.ronde > 0 ? ` · Ronde ${fmtAngka(hasil.ronde)}` : '';
  const bawa = Math.max(hasil.kuasaiBawa.naik, hasil.kuasaiBawa.turun);
  return kotak(
    'hasil panel',
    el('b', 'judul', '🏆 PODIUM PER TIM'),
    kotak('ket', `${akhir}${ronde} · pemberi gift terbanyak tiap tim`),
    kotak('dua-tim', ...SISI_M.map((sisi) => podiumSisi(hasil, sisi))),
    bawa > 0 && kotak('kaki', `sisa MENGUASAI ${fmtJam(bawa, 'atas')} lanjut di ronde berikut`),
  );
}

/** Both sides' best givers of a round. With `tetap` a podium stays until the next. The root's class makes room for it. */
export function buatPodium(root: HTMLElement, slot: HTMLElement, tetap: boolean) {
  let jadwal: ReturnType<typeof setTimeout> | undefined;

  // The old timer goes first: a podium that follows another after 10 s gets its full 15 s, not the
  // 5 s left.
  function atur(ada: boolean) {
    clearTimeout(jadwal);
    slot.classList.toggle('sembunyi', !ada);
    root.classList.toggle('ada-podium', ada && !tetap);
    if (ada && !tetap) jadwal = setTimeout(atur, TAMPIL_MS, false);
  }

  return {
    tampilkan(hasil: Hasil) {
      const ada = SISI_M.some((sisi) => barisSisi(hasil, sisi).length > 0);
      if (ada) lukis(slot, panelPodium(hasil));
      // With `tetap` an empty result leaves the former podium standing; without it the slot is
      // hidden at once.
      if (ada || !tetap) atur(ada);
    },
    sembunyikan: () => atur(false),
  };
}
