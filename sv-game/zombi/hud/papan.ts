/*
 * Shows the three top supporters and the coin total of both teams. The state's `mvpV` tells that
 * something has changed; then each board picks its live or round figures by the same rule and
 * hands one entry to each row. A row rebuilds its HTML only for a new name and otherwise touches
 * just the coin text.
 */
import { amankanHtml } from '../../shared/hud/teks';
import { TIM_ZOMBI, type TimZombi } from '../../shared/zombi/aksi';
import { teratasZombi } from '../inti/nama';
import type { KeadaanZombi } from '../inti/tipe';
import { bilaBerubah, penulisTeks, tambah } from './elemen';
import { IKON_HUD_ZOMBI } from './ikon';
import { fmtKeAtas } from './meter';

const JEDA_PAPAN = 0.25;
const BARIS_KOSONG = '<div class="zb-baris zb-kosong">belum ada</div>';

/** A row of a board or of the podium. */
export function htmlBaris(peringkat: number, nama: string, koin: number, av = ''): string {
  // Destructuring takes a whole code point, so an emoji at the start is not cut in half; an empty
  // name gives '?'.
  const [huruf = '?'] = nama;
  // The photo is added after the letter and removes itself when it fails to load, which leaves the
  // letter.
  const foto = av.startsWith('https://')
    ? `<img src="${amankanHtml(av)}" alt="" referrerpolicy="no-referrer" onerror="this.remove()">`
    : '';
  return (
    `<div class="zb-baris"><b class="zb-peringkat zb-ke-${amankanHtml(peringkat)}">${amankanHtml(peringkat)}</b>` +
    `<i class="zb-av">${amankanHtml(huruf.toUpperCase())}${foto}</i><span class="zb-nama" dir="auto">${amankanHtml(nama)}</span>` +
    `${peringkat === 1 ? '<em>♛</em>' : ''}<b class="zb-koin">${fmtKeAtas(koin)}</b></div>`
  );
}

/** Writes a row anew only for another name; coins change far more often. */
function buatBaris(induk: HTMLElement, peringkat: number) {
  const el = tambah(induk, 'zb-tempat');
  const tulisNama = bilaBerubah((nama: string) => {
    // The 0 is a placeholder that the caller replaces at once. Without a name only the first place
    // says that nobody is there yet.
    el.innerHTML = nama ? htmlBaris(peringkat, nama, 0) : peringkat === 1 ? BARIS_KOSONG : '';
  });
  // A place without a supporter arrives as undefined and falls back to the empty name, which
  // clears the row.
  return ([nama, koin]: readonly [string, number] = ['', 0]) => {
    tulisNama(nama);
    // Looked up each time, because a new name replaces the element.
    const angka = el.querySelector('.zb-koin');
    if (angka && angka.textContent !== fmtKeAtas(koin)) angka.textContent = fmtKeAtas(koin);
  };
}

function buatPapanTim(akar: HTMLElement, tim: TimZombi, ikon: string) {
  const el = tambah(akar, `zb-papan zb-${tim}`);
  const kepala = tambah(el, 'zb-papan-kepala', `${ikon}<span>${TIM_ZOMBI[tim].nama.toUpperCase()}</span>`);
  const tulisJumlah = penulisTeks(tambah(kepala, 'zb-koin'), (koin: number) => (koin > 0 ? fmtKeAtas(koin) : ''));
  const isi = tambah(el, 'zb-papan-isi');
  const baris = [1, 2, 3].map((peringkat) => buatBaris(isi, peringkat));
  baris[0]();
  return (S: KeadaanZombi) => {
    tulisJumlah((S.aturan.papanLive ? S.koinLive : S.koinRonde)[tim]);
    const teratas = teratasZombi((S.aturan.papanLive ? S.mvpLive : S.mvp)[tim], baris.length);
    for (const [i, tulis] of baris.entries()) tulis(teratas[i]);
  };
}

/** Both leaderboards, rebuilt at most four times a second. */
export function buatPapan(akar: HTMLElement): (S: KeadaanZombi, dt: number) => void {
  const papan = [
    buatPapanTim(akar, 'lapar', IKON_HUD_ZOMBI.mangkuk),
    buatPapanTim(akar, 'kebun', IKON_HUD_ZOMBI.tunas),
  ];
  let versi = -1;
  let tunggu = 0;
  return (S, dt) => {
    tunggu -= dt;
    // The version is stored only when the boards are written, so a change during the wait is not
    // lost. The totals wait for it as well: coins that change without a new `mvpV` stay unwritten.
    if (S.mvpV === versi || tunggu > 0) return;
    versi = S.mvpV;
    tunggu = JEDA_PAPAN;
    for (const tulis of papan) tulis(S);
  };
}
